// The map: islands above each other, the last location at the top, with paw prints from one to the next.
#pragma once

#include "engine/Spline.h"
#include "engine/ui/Animation.h"
#include "features/profile/LevelLocationsDatabase.h"
#include "features/tutorial/ElementViews.h"
#include "ui/UiCollections.h"

namespace profile {

// One paw print. The paws go to both sides of the path.
class HatchView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image Image{this, "image"};
};

class LevelLocationItemView : public ui::UiView {
 public:
  LevelLocationItemView(ui::Node* parent, engine::Tweens& tweens, int level);

  void SetLocationSetting(const LocationSettingVo& setting);
  void SetPositionX(double x) { LocationButton.SetPosition({x, 0}); }
  // The rest of the path follows from where it begins.
  void SetPath(engine::Vector2 start);
  void SetLocationActive(bool isOpen);
  void SetLocationActiveAnimation(std::function<void()> complete);
  void SetActiveLocationOpenNotification(bool isActive) { LevelNotification.SetActive(isActive); }

  const int Level;
  ui::Button LocationButton{this, "locationButton"};
  tutorial::SelectElementView SelectElementView{&LocationButton};
  ui::Text LocationName{this, "locationName"};
  ui::Object LevelNotification{this, "levelNotification"};  // the player can move here now
  ui::Image Island{this, "island"};
  ui::Image IslandClose{this, "islandClose"};  // while the player hasn't been here
  ui::UiListCollection<HatchView> Hatches{this, "hatches"};
  ui::Animation Motion;
  std::optional<engine::Spline> Path;  // in the space of the hatches, which is three times as fine

 private:
  engine::Subscription _opening;
};

class LevelLocationsView : public ui::UiView {
 public:
  using UiView::UiView;

  LevelLocationItemView& GetItem(int level) const;
  // Where the map is scrolled to, from 0 at the bottom to 1 at the top.
  double VerticalNormalizedPosition() const;
  void SetPosition(double position);

  ui::UiListCollection<LevelLocationItemView> Collection{this, "collection"};
  ui::Button CloseButton{this, "closeButton"};
  ui::ScrollArea VerticalScrollRectView{this, "verticalScrollRectView"};

 private:
  double Range() const;
};

}  // namespace profile
