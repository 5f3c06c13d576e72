# Every src/**/X.ecs gives the classes of context X, made before the game is compiled. Afterwards the game is compiled with
# them, and everybody who links the game can include them.
if(CMAKE_CROSSCOMPILING)
  # It runs here, not where the game will.
  set(ecs_generator ${CMAKE_BINARY_DIR}/ecs-generator)
  add_custom_command(OUTPUT ${ecs_generator}
    COMMAND c++ -std=c++20 ${CMAKE_SOURCE_DIR}/src/ecs/generator/Main.cpp -o ${ecs_generator}
    DEPENDS src/ecs/generator/Main.cpp VERBATIM)
else()
  add_executable(ecs-generator src/ecs/generator/Main.cpp)
  set(ecs_generator ecs-generator)
endif()

function(generate_contexts target)
  set(output ${CMAKE_BINARY_DIR}/generated)
  file(GLOB_RECURSE pages CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR}/src src/*.ecs)
  list(REMOVE_ITEM pages ecs/Common.ecs)
  foreach(page ${pages})
    string(REPLACE ".ecs" "Context" name ${page})
    add_custom_command(
      OUTPUT ${output}/${name}.h ${output}/${name}.cpp
      COMMAND ${ecs_generator} ${CMAKE_SOURCE_DIR}/src ${output} ${page}
      DEPENDS ${ecs_generator} src/${page} src/ecs/Common.ecs
      COMMENT "Making ${name} from src/${page}"
      VERBATIM)
    target_sources(${target} PRIVATE ${output}/${name}.h ${output}/${name}.cpp)
  endforeach()
  target_include_directories(${target} PUBLIC ${output})
endfunction()
