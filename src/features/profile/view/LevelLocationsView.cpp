/*
 * Turns a location's state into what the map shows: sprites, the path's points, the locked or open
 * picture and the scroll offset. Positions are fractions counted from the bottom, while the scroll
 * area's offset counts from the top, so both position methods flip the value and scale it by
 * Range.
 */
#include "features/profile/view/LevelLocationsView.h"

namespace profile {

LevelLocationItemView::LevelLocationItemView(ui::Node* parent, engine::Tweens& tweens, int level)
    : UiView(parent),
      Level(level),
      Motion(this, "motion", tweens, {{.Name = "Idle"}, {.Name = "OpenLocation", .Seconds = 0.9}}) {
  LevelNotification.SetActive(false);
}

void LevelLocationItemView::SetLocationSetting(const LocationSettingVo& setting) {
  Island.Set(setting.LocationSprite);
  IslandClose.Set(setting.LocationLockedSprite);
}

void LevelLocationItemView::SetPath(engine::Vector2 start) {
  // First up, then in from the side.
  const double side = start.X > 0 ? 1 : -1;
  // A start at X = 100 gives side 1 and the points (230, 170) and (45, 30); a negative X mirrors
  // both.
  Path.emplace(std::vector<engine::Vector2>{start, {side * 230, 170}, {side * 45, 30}});
}

void LevelLocationItemView::SetLocationActive(bool isOpen) {
  Island.SetActive(isOpen);
  IslandClose.SetActive(!isOpen);
}

void LevelLocationItemView::SetLocationActiveAnimation(std::function<void()> complete) {
  Island.SetActive(true);
  // Both pictures stay active for the length of the clip; the locked one goes when it has
  // finished.
  IslandClose.SetActive(true);
  _opening = Motion->OnFinished("OpenLocation", [this, complete = std::move(complete)] {
    complete();
    IslandClose.SetActive(false);
    Motion->Play("Idle");
  });
  Motion->Play("OpenLocation");
}

LevelLocationItemView& LevelLocationsView::GetItem(int level) const {
  for (const auto& item : Collection) {
    if (item->Level == level) return *item;
  }
  throw std::out_of_range("[LevelLocationsCollectionView] Item view with level " + std::to_string(level) +
                          " not found");
}

double LevelLocationsView::Range() const {
  // Zero when the islands fit into the scroll area, so there is nothing to scroll.
  return std::max(0.0, Collection.ScreenSize().Y - VerticalScrollRectView.ScreenSize().Y);
}

double LevelLocationsView::VerticalNormalizedPosition() const {
  const double range = Range();
  // With a range of 600 and an offset of 150 this is 0.75, and SetPosition(0.75) leads back to
  // 150.
  return range > 0 ? 1 - VerticalScrollRectView.Offset().Y / range : 0;
}

void LevelLocationsView::SetPosition(double position) {
  VerticalScrollRectView.ScrollTo({0, (1 - position) * Range()});
}

}  // namespace profile
