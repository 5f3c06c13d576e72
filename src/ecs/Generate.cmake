# Every src/**/X.ecs gives the classes of context X, made before the game is compiled. Afterwards the game is compiled with
# them, and everybody who links the game can include them.
add_executable(ecs-generator src/ecs/generator/Main.cpp)

function(generate_contexts target)
  set(output ${CMAKE_BINARY_DIR}/generated)
  file(GLOB_RECURSE pages CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR}/src src/*.ecs)
  list(REMOVE_ITEM pages ecs/Common.ecs)
  foreach(page ${pages})
    string(REPLACE ".ecs" "Context" name ${page})
    add_custom_command(
      OUTPUT ${output}/${name}.h ${output}/${name}.cpp
      COMMAND ecs-generator ${CMAKE_SOURCE_DIR}/src ${output} ${page}
      DEPENDS ecs-generator src/${page} src/ecs/Common.ecs
      COMMENT "Making ${name} from src/${page}"
      VERBATIM)
    target_sources(${target} PRIVATE ${output}/${name}.h ${output}/${name}.cpp)
  endforeach()
  target_include_directories(${target} PUBLIC ${output})
endfunction()
