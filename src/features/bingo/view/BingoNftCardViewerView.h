/*
 * Shows one card by its front or its back and plays named clips on it. Callers fill in the picture
 * and the colours, choose the side with SetBackActive and then start a clip.
 */
#pragma once

#include "engine/ui/Animation.h"
#include "features/bingo/IBingoNftCardViewerView.h"
#include "ui/UiView.h"

namespace bingo {

class BingoNftCardViewerView : public ui::UiView, public IBingoNftCardViewerView {
 public:
  BingoNftCardViewerView(ui::Node* parent, engine::Tweens& tweens)
      : UiView(parent),
        _cardAnimator(this, "cardAnimator", tweens,
                      {{.Name = "Idle"},
                       {.Name = Detail, .Seconds = 0.6},
                       {.Name = LootboxOpening, .Seconds = 0.9},
                       {.Name = LootboxOpened, .Seconds = 0.7}}) {
    // The card starts with its front up; with false no clip is started.
    SetBackActive(false);
  }

  ui::Node& CardTransform() override { return *this; }
  void SetCardData(const std::string& icon, engine::Color color) override {
    _cardIcon.Set(icon);
    _cardBackground.SetColor(color);
  }
  void SetBackCardData(engine::Color color) override { _backPattern.SetColor(color); }
  void SetBackActive(bool isActive) override {
    _backPattern.SetActive(isActive);
    _cardBackground.SetActive(!isActive);
    // Turning to the back replaces the running clip with Idle, so a clip meant for the back has to
    // be started after this call.
    if (isActive) _cardAnimator->Play("Idle");
  }
  void PlayAnimation(const std::string& clip) override {
    // A caller needn't make the card visible before playing a clip.
    Show();
    _cardAnimator->Play(clip);
  }
  void SetAnimationSpeed(double speed) override { _cardAnimator->SetSpeed(speed); }
  // The subscription goes to the caller; nothing here keeps it.
  engine::Subscription OnAnimationEnd(const std::string& clip, std::function<void()> callback) override {
    return _cardAnimator->OnFinished(clip, std::move(callback));
  }

 private:
  ui::Image _backPattern{this, "backPattern"};        // only its colour
  ui::Image _cardBackground{this, "cardBackground"};  // the same; the paw mark has it too
  ui::Image _cardIcon{this, "cardIcon"};
  ui::Animation _cardAnimator;
};

}  // namespace bingo
