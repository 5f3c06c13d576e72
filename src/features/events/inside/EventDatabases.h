/*
 * Holds the hub's settings as read from JSON: which event buttons there are, with their icons and
 * names, and which colours belong to each button style.
 */
#pragma once

#include "engine/Color.h"
#include "engine/Json.h"
#include "features/events/EventStyles.h"
#include "settings/Rows.h"

namespace events {

enum class EEventElementType { Spin, Bingo, Tournament };

struct EventTypeVo {
  EEventElementType eventElementType = EEventElementType::Spin;
  std::string EventIcon;
  std::string EventName;  // a text's key

  // A new member has to be listed here as well as declared.
  JSON_FIELDS(eventElementType, EventIcon, EventName)
};

// The hub's buttons, from top to bottom.
struct EventsTypeDatabase {
  std::vector<EventTypeVo> Types;

  void Describe(engine::json::Fields& f) { f("types", Types); }
};

struct EventStyleButtonVo {
  EEventStyleButton EventStyleButton = EEventStyleButton::OpenState;
  engine::Color ButtonCollor;
  engine::Color TextShadowCollor;
  engine::Color EventIconColor;

  JSON_FIELDS(EventStyleButton, ButtonCollor, TextShadowCollor, EventIconColor)
};

struct EventsStyleDatabase {
  std::vector<EventStyleButtonVo> Styles;

  // Finds the row by its style, so the data needs a row for each style that is painted. The result
  // refers into Styles and holds only while that vector is unchanged.
  const EventStyleButtonVo& GetStyleByType(EEventStyleButton type) const {
    return settings::FindRow(Styles, &EventStyleButtonVo::EventStyleButton, type,
                             "[EventsStyleDatabase] Style not found: ");
  }

  void Describe(engine::json::Fields& f) { f("styles", Styles); }
};

}  // namespace events
