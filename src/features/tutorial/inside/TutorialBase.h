#pragma once

#include "engine/Json.h"

namespace tutorial {

struct GameEventVo {
  std::string Key;  // of a counter, see quests/inside/GameEventsCollector.cpp
  int Count = 0;    // of the session; 1 means the next time

  JSON_FIELDS(Key, Count)
};

struct StepVo {
  std::string Window;  // opens first, if there is one
  std::string Name;
  std::string ElementHighlight;     // what the finger points at
  std::vector<std::string> Filter;  // the only elements that take touches; all do when it is empty
  GameEventVo Event;                // ends the step
  bool WithCircle = false;

  JSON_FIELDS(Window, Name, ElementHighlight, Filter, Event, WithCircle)
};

struct TutorialDataVo {
  std::string Name;
  std::vector<StepVo> Steps;

  JSON_FIELDS(Name, Steps)
};

struct TutorialBase {
  std::vector<TutorialDataVo> Tutorials;

  const TutorialDataVo& Get(const std::string& name) const { return Find(Tutorials, name, name); }
  bool HasCircle(const std::string& name, const std::string& stepName) const {
    return Find(Get(name).Steps, stepName, name).WithCircle;
  }

  void Describe(engine::json::Fields& f) { f("_tutorials", Tutorials); }

 private:
  template <class TRow>
  static const TRow& Find(const std::vector<TRow>& rows, const std::string& name,
                          const std::string& tutorial) {
    const auto found =
        std::find_if(rows.begin(), rows.end(), [&](const TRow& row) { return row.Name == name; });
    if (found != rows.end()) return *found;
    throw std::out_of_range("[TutorialBase] Can't find tutorial with name: " + tutorial);
  }
};

}  // namespace tutorial
