// The steps of the show. What they show belongs to the player already.
#pragma once

#include "features/bingo/IBingoNftCardViewerView.h"
#include "features/lootboxes/LootboxStyles.h"
#include "features/lootboxes/view/AnimationLootboxOpenView.h"
#include "features/lootboxes/view/AnimationSequence.h"
#include "features/lootboxes/view/LootboxRewardPainter.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace lootboxes {

// What all of them work with.
struct LootboxStage {
  // These are references to objects shared by the steps. Whatever one step changes here, such as
  // visibility or speed, is what the next one finds.
  AnimationLootboxOpenView& View;
  ui::ISoundsPoolManager& Sounds;
  engine::Tweens& Tweens;
  bingo::IBingoNftCardViewerView& CardViewer;
};

// A step that plays one clip on the stage's animator, with a sound at its start if one is given.
// Derived steps add their own work in OnPlay and pass a clip name and a state that says whether
// they bring something in or take it away.
class ALootboxProcess : public ACompletableAnimationProcessor {
 public:
  ALootboxProcess(LootboxStage& stage, EAnimationState state, const char* clip, const char* sound = nullptr)
      : ACompletableAnimationProcessor(state, stage.View.Animator, clip), Stage(stage), _sound(sound) {}

 protected:
  // An override that leaves out this call plays no sound, even if one was passed to the
  // constructor.
  void OnPlay() override {
    if (_sound) Stage.Sounds.PlaySound(_sound);
  }
  // Kept by reference, so the stage must outlive its steps.
  LootboxStage& Stage;

 private:
  // Only the pointer is kept, so it must point to text that lives as long as the step; string
  // literals do. Null means silence.
  const char* const _sound;
};

// The lootbox falls in, still closed. It leaves the skeleton loaded and stopped, which
// OpenLootboxProcess relies on.
class DropLootboxProcess : public ALootboxProcess {
 public:
  DropLootboxProcess(LootboxStage& stage, std::string asset, const LootboxStyleVo& style)
      : ALootboxProcess(stage, EAnimationState::Open, "LootboxDrop", "LootboxLanding"),
        _asset(std::move(asset)),
        _style(style) {}

 private:
  void OnPlay() override {
    ui::Skeleton& lootbox = Stage.View.LootboxAnimation;
    // The asset comes first, as the skin and the animation belong to it.
    lootbox.Load(_asset);
    lootbox.SetSkin(_style.OpenAnimationSkinName);
    lootbox.Play(_style.OpenAnimationName);
    // The opening animation is started but held at speed 0, so the lootbox stays shut until the
    // next step sets the speed to 1.
    lootbox.SetSpeed(0);
    ALootboxProcess::OnPlay();
  }

  const std::string _asset;
  // A copy, so the step does not depend on the style passed in staying alive.
  const LootboxStyleVo _style;
};

// Lets the frozen skeleton run while the window's own clip plays, and tells its creator through
// onPlay that the opening has begun.
class OpenLootboxProcess : public ALootboxProcess {
 public:
  OpenLootboxProcess(LootboxStage& stage, std::function<void()> onPlay)
      : ALootboxProcess(stage, EAnimationState::Close, "LootboxOpening", "Thunder"),
        _onPlay(std::move(onPlay)) {}
  void Skip() override {
    ALootboxProcess::Skip();
    // The skeleton runs apart from the animator's clip, so it has to be sped up on its own, or the
    // lootbox would still be opening after the clip.
    Stage.View.LootboxAnimation.SetSpeed(SkippingSpeed);
  }

 private:
  void OnPlay() override {
    Stage.View.LootboxAnimation.SetSpeed(1);
    ALootboxProcess::OnPlay();
    _onPlay();
  }

  const std::function<void()> _onPlay;
};

// Brings in one reward. The panel is filled by a callback when the step plays, not when it is
// built, because the steps share one panel and an early fill would overwrite the reward still on
// screen.
class ShowCardRewardProcess : public ALootboxProcess {
 public:
  ShowCardRewardProcess(LootboxStage& stage, std::function<void(LootboxRewardView&)> setRewardData)
      : ALootboxProcess(stage, EAnimationState::Open, "RewardAppearance", "CardLanding"),
        _setRewardData(std::move(setRewardData)) {}

 private:
  void OnPlay() override {
    ALootboxProcess::OnPlay();
    _setRewardData(*Stage.View.LootboxRewardView);
  }

  const std::function<void(LootboxRewardView&)> _setRewardData;
};

// Also pours the reward to what the player has of it.
class ShowCurrencyRewardProcess : public ShowCardRewardProcess {
 public:
  using Pour = std::function<void(engine::Vector2 from, engine::Vector2 to, std::function<void()> landed)>;

  // The balance is what the counter shows once the currency has landed, so it is the amount to end
  // at, not the amount won.
  ShowCurrencyRewardProcess(LootboxStage& stage, std::function<void(LootboxRewardView&)> setRewardData,
                            Pour pour, core::BigInteger balance)
      : ShowCardRewardProcess(stage, std::move(setRewardData)),
        _pour(std::move(pour)),
        _balance(std::move(balance)) {}

 private:
  void OnCompleted() override {
    Stage.Sounds.PlaySound("Bottle1");
    // HideRewardProcess switches this container off, so it has to be on again before each pour.
    Stage.View.FxContainer.SetActive(true);
    LootboxRewardView& panel = *Stage.View.LootboxRewardView;
    // Flies from the reward's icon to the icon of what the player has; both positions are read
    // now.
    _pour(panel.RewardIcon.ScreenPosition(), panel.CurrencyHaveImage.ScreenPosition(),
          [step = weak_from_this(), &panel, balance = _balance] {
            // The landing can come after this step is gone or closed. The weak pointer and the
            // check keep a late landing from writing this balance over the panel of another
            // reward. It needs the step to be held by a shared_ptr.
            const auto own = step.lock();
            if (own && !own->IsClosed()) panel.CurrencyScoreCounter.SetScore(balance);
          });
  }

  const Pour _pour;
  // Copied into the callback above, so the landing does not read it through the step.
  const core::BigInteger _balance;
};

class HideRewardProcess : public ALootboxProcess {
 public:
  explicit HideRewardProcess(LootboxStage& stage)
      : ALootboxProcess(stage, EAnimationState::Close, "RewardDisappeare", "CardOut") {}

 private:
  // What still pours out of it goes with it, or it would fly over the next one.
  void OnCompleted() override { Stage.View.FxContainer.SetActive(false); }
};

// Spins the reel while the panel appears. It passes no sound to the base, as the ticks and the
// final sound come from the reel itself.
class ShowJackpotProcess : public ALootboxProcess {
 public:
  ShowJackpotProcess(LootboxStage& stage, JackpotReel reel, core::Random& random)
      : ALootboxProcess(stage, EAnimationState::Open, "JackpotAppearance"),
        _reel(std::move(reel)),
        _random(random) {}
  void Skip() override {
    ALootboxProcess::Skip();
    // The reel is a tween of its own, beside the clip, so a skip must speed up both.
    _spinning.SetSpeed(SkippingSpeed);
  }

 private:
  void OnPlay() override {
    LootboxJackpotView& view = *Stage.View.LootboxJackpotView;
    // Sets the reel back to its start, which has to happen before Spin is asked for its tween.
    view.SetData(_reel, _random);
    _spinning =
        Stage.Tweens.Play(view.Spin([this] { Stage.Sounds.PlaySound("ReelTick"); }).Then([this, &view] {
          // Played when the reel has stopped, so the sound does not give the result away early.
          Stage.Sounds.PlaySound(_reel.HasJackpot ? "Jackpot" : "NuvelSound");
          view.PlayNuvelWaterfall();
        }));
  }

  const JackpotReel _reel;
  core::Random& _random;
  // Kept so that Skip can change the speed of the reel while it turns.
  engine::PlayingTween _spinning;
};

struct HideJackpotProcess : ALootboxProcess {
  explicit HideJackpotProcess(LootboxStage& stage)
      : ALootboxProcess(stage, EAnimationState::Close, "JackpotDisappeare") {}
};

// A bingo item shows its back first.
class ShowCardBackNftProcess : public ALootboxProcess {
 public:
  // The colour is that of the card's back, handed to the viewer when the step plays.
  ShowCardBackNftProcess(LootboxStage& stage, engine::Color back)
      : ALootboxProcess(stage, EAnimationState::Open, "ShowCardBackNft", "CardLanding"), _back(back) {}

 private:
  void OnPlay() override {
    ALootboxProcess::OnPlay();
    // The viewer's card is one shared object. It is moved under this window's node and made
    // visible before its back is set.
    Stage.CardViewer.CardTransform().SetParent(&Stage.View.LootboxBingoNftCardView);
    Stage.CardViewer.CardTransform().SetActive(true);
    Stage.CardViewer.SetBackCardData(_back);
    Stage.CardViewer.SetBackActive(true);
    // Hides the amount left from an earlier item until ShowCardNftProcess writes the new one.
    Stage.View.BingoAmountText.SetActive(false);
  }

  const engine::Color _back;
};

// Turns the card over with the viewer's animation instead of a clip of the stage's animator. This
// is why it derives from AAnimationProcess directly and has to call Complete itself.
class HideCardBackNftProcess : public AAnimationProcess {
 public:
  explicit HideCardBackNftProcess(LootboxStage& stage)
      : AAnimationProcess(EAnimationState::Close), _viewer(stage.CardViewer) {}

  void Play() override {
    AAnimationProcess::Play();
    // Subscribed before the animation is started, so its end cannot be missed.
    _turning = _viewer.OnAnimationEnd(bingo::IBingoNftCardViewerView::LootboxOpening, [this] {
      _turning = {};
      // A skip may have sped up the viewer, which the next steps share; without this reset they
      // would run fast too.
      _viewer.SetAnimationSpeed(1);
      Complete();
    });
    _viewer.PlayAnimation(bingo::IBingoNftCardViewerView::LootboxOpening);
  }
  void Skip() override {
    AAnimationProcess::Skip();
    _viewer.SetAnimationSpeed(SkippingSpeed);
  }

 private:
  bingo::IBingoNftCardViewerView& _viewer;
  engine::Subscription _turning;
};

// Shows the face of the card after the turn, with the number of items won.
class ShowCardNftProcess : public ALootboxProcess {
 public:
  ShowCardNftProcess(LootboxStage& stage, BingoItemLook look, int amount)
      : ALootboxProcess(stage, EAnimationState::Open, "ShowCardNft", "Reward"),
        _look(std::move(look)),
        _amount(amount) {}

 private:
  void OnPlay() override {
    ALootboxProcess::OnPlay();
    // The back goes before the face is set, so the two are not shown together.
    Stage.CardViewer.SetBackActive(false);
    Stage.CardViewer.PlayAnimation(bingo::IBingoNftCardViewerView::LootboxOpened);
    Stage.CardViewer.SetCardData(_look.Icon, _look.Color);
    // An amount of 2 is shown as "+2".
    Stage.View.BingoAmountText.Set("+" + std::to_string(_amount));
    Stage.View.BingoAmountText.SetActive(true);
  }

  const BingoItemLook _look;
  const int _amount;
};

struct HideCardNftProcess : ALootboxProcess {
  explicit HideCardNftProcess(LootboxStage& stage)
      : ALootboxProcess(stage, EAnimationState::Close, "HideCardNft", "CardOut") {}
};

// All rewards come, or go, one after another.
class AAllRewardsProcess : public AAnimationProcess {
 public:
  // Takes no clip name: the flights are tweens built in Play, one for each item of the view's
  // AllRewards.
  AAllRewardsProcess(LootboxStage& stage, EAnimationState state) : AAnimationProcess(state), Stage(stage) {}

  // Builds the whole chain first and then plays it as one tween, so one speed controls all
  // flights. OnPlay comes before the flights are built, and OnCompleted runs before Complete, so
  // the view is ready when the step reports its end.
  void Play() override {
    AAnimationProcess::Play();
    OnPlay();
    engine::Tween flights;
    const auto& items = Stage.View.AllRewards;
    for (int i = 0; i < items.Count(); ++i) {
      // The last item makes no sound on landing: of 3 items, the first two do.
      const auto land = [this, isLast = i + 1 == items.Count()] {
        if (!isLast) Stage.Sounds.PlaySound("CardLanding");
      };
      AddFlight(flights, items[i], land);
    }
    _flights = Stage.Tweens.Play(std::move(flights.Then([this] {
      OnCompleted();
      Complete();
    })));
  }
  void Skip() override {
    AAnimationProcess::Skip();
    // Speeds up the chain as a whole, with the flights that have not begun yet.
    _flights.SetSpeed(SkippingSpeed);
  }

 protected:
  virtual void OnPlay() = 0;
  virtual void OnCompleted() {}
  // Must append the item's move and join the rest to it, so that items follow one another, and
  // must add land after them.
  virtual void AddFlight(engine::Tween& flights, CardViewItemLootboxView& item,
                         std::function<void()> land) = 0;
  // Where a place of the window lies for what flies in the item.
  static engine::Vector2 In(const CardViewItemLootboxView& item, const ui::Node& place) {
    // A distance on the screen is divided by the item's scale, since its content is moved in
    // scaled units. A place 300 to the left at a scale of 1.5 gives -200. PlayScale must therefore
    // be set before this is called, and must not be 0.
    return (place.ScreenPosition() - item.ScreenPosition()) * (1 / item.PlayScale);
  }
  // The tween refers to the item, so the list of rewards must not be rebuilt while it runs.
  static engine::Tween Fade(CardViewItemLootboxView& item, double from, double to, double seconds) {
    return engine::Tween(from, to, seconds, [&item](double alpha) { item.SetOpacity(alpha); });
  }
  LootboxStage& Stage;

 private:
  engine::PlayingTween _flights;
};

class ShowAllLootboxRewardProcess : public AAllRewardsProcess {
 public:
  // The times are kept by reference, so they must outlive the step.
  ShowAllLootboxRewardProcess(LootboxStage& stage, const ui::RewardAnimationVo& times)
      : AAllRewardsProcess(stage, EAnimationState::Open), _times(times) {}

 private:
  void OnPlay() override {
    // Stands for the landing that the last item leaves out: 3 items give this sound and two more.
    Stage.Sounds.PlaySound("CardLanding");
    Stage.View.Animator->Play("AllRewardsAppearance");
  }
  void OnCompleted() override {
    // The two buttons are swapped once everything has arrived; HideAllLootboxRewardProcess swaps
    // them back when it starts.
    Stage.View.AllRewardsContinueButton.SetActive(true);
    Stage.View.ContinueButton.SetInteractable(false);
  }
  void AddFlight(engine::Tween& flights, CardViewItemLootboxView& item, std::function<void()> land) override {
    // Items fly in one and a half times their size. Set first, as In divides by it.
    item.PlayScale = 1.5;
    const engine::Vector2 start = In(item, Stage.View.StartPositionContainer);
    flights.Append(ui::FxCardAnimation::DOMoveItem(item, start, {}, _times.MoveDurationSec));
    flights.Join(Fade(item, 0, 1, _times.AlphaDurationSec));
    // An item from the left starts turned by -70 degrees, any other by 70, and both straighten out
    // on the way.
    flights.Join(engine::Tween(start.X < 0 ? -70.0 : 70.0, 0, _times.RotateDurationSec,
                               [&item](double degrees) { item.CardContainer.SetRotation(degrees); }));
    flights.Then(std::move(land));
    // It lands while the next one is on its way.
    flights.Then([this, &item] {
      // Shrinking back to full size is played apart from the chain, so the next flight does not
      // wait for it. The tweens are collected in _landing, as several can run at once.
      _landing += Stage.Tweens.Play(ui::FxCardAnimation::DOScaleItem(item, 1, _times.ScaleDurationSec));
    });
  }

  const ui::RewardAnimationVo& _times;
  engine::Subscriptions _landing;
};

// Sends the rewards away one by one and gives the usual continue button back at the start.
class HideAllLootboxRewardProcess : public AAllRewardsProcess {
 public:
  explicit HideAllLootboxRewardProcess(LootboxStage& stage)
      : AAllRewardsProcess(stage, EAnimationState::Close) {}

 private:
  void OnPlay() override {
    Stage.View.AllRewardsContinueButton.SetActive(false);
    Stage.View.ContinueButton.SetInteractable(true);
  }
  void AddFlight(engine::Tween& flights, CardViewItemLootboxView& item, std::function<void()> land) override {
    // For each item, so 5 items take half a second in all.
    constexpr double seconds = 0.1;
    // At a scale of 1 the offset to the end position is the plain distance on the screen.
    item.PlayScale = 1;
    const engine::Vector2 end = In(item, Stage.View.EndPositionContainer);
    flights.Append(ui::FxCardAnimation::DOMoveItem(item, {}, end, seconds));
    // Fades over the same time as the move, so the item is gone just as it arrives.
    flights.Join(Fade(item, 1, 0, seconds));
    flights.Then(std::move(land));
  }
};

}  // namespace lootboxes
