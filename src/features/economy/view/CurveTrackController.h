#pragma once

#include "ecs/LinkableView.h"
#include "engine/Spline.h"
#include "features/board/DropTargetView.h"
#include "features/board/SpriteUnitsDatabase.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/view/TrackController.h"
#include "features/tutorial/ElementViews.h"
#include "ui/effects/FxPool.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace economy {

// A cat on the track, seen from above.
class TrackUnitItemView : public ui::UiView,
                          public ecs::LinkableView<WorkingUnitEntity>,
                          public IProgressAddedListener {
 public:
  // The path is measured in the pixels of its picture, as everything that lies on the track is placed.
  TrackUnitItemView(ui::Node* parent, const engine::Spline& path, const board::SpriteUnitsDatabase& looks,
                    int level);
  void OnProgressAdded(WorkingUnitEntity&, float progress) override;

 private:
  void Appear() override;
  void Listen(WorkingUnitEntity& unit) override;
  void Clear() override {}

  const engine::Spline& _path;
  ui::Image _image{this, "image"};
};

// The track, with the cats on it. It lies below the board.
class CurveTrackView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image Track{this, "track"};
  board::DropTargetView Runway{this, "runway", board::EDragTargetType::Runway};
  tutorial::SelectElementView SelectRunway{&Runway};
  ui::UiListCollection<TrackUnitItemView> Units{this, "units"};
};

// Lets the cats run, and shows what each lap brings in.
class CurveTrackController : public ui::UiController<CurveTrackView>, public engine::IInitializable {
 public:
  CurveTrackController(CurveTrackView& view, TrackView& track, engine::SignalBus& bus, engine::Timers& timers,
                       const profile::PlacesDatabase& places, const board::SpriteUnitsDatabase& looks,
                       ui::ISoundsPoolManager& sounds, ui::FxPool<ui::CoinsGainFxView>& gains);

  void Initialize() override;

 private:
  void OnTrackUnit(const SignalTrackUnit& signal);
  void OnItemProfit(const SignalItemProfit& signal);
  void ShowGain();

  TrackView& _track;
  engine::SignalBus& _bus;
  engine::Timers& _timers;
  const board::SpriteUnitsDatabase& _looks;
  ui::ISoundsPoolManager& _sounds;
  ui::FxPool<ui::CoinsGainFxView>& _gains;
  const engine::Spline _path;
  core::BigInteger _gain;  // not shown yet
  bool _isCrit = false;
  engine::Subscription _gainPause;
  engine::Subscriptions _subscriptions;
};

}  // namespace economy
