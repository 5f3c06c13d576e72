/*
 * Plays the opening of one prepared lootbox frame by frame and reports how long the frames take.
 * The reward and its cards are set up first, then the show runs twice in the same game: the first
 * run only warms up, and the times of the second are sorted for the two reports.
 */
#include "benchmarks/Benchmark.h"
#include "benchmarks/GameOffScreen.h"
#include "features/cards/ICardRecoverySequence.h"
#include "features/lootboxes/view/AnimationLootboxOpenController.h"
#include "ui/WindowSignals.h"

namespace {

void Run() {
  GameOffScreen game;
  engine::Scope& scope = game.Scope();

  lootboxes::OpenLootboxValue opened;
  opened.LootboxId = 4;
  opened.ScienceReward = 2000;
  opened.HardReward = 1'000'000;
  opened.JackpotReward = "512.5";
  auto& cards = scope.Get<cards::ICardRecoverySequence>();
  cards.CreateCards();
  for (const int card : {1, 3, 105}) {
    opened.CardRewards.push_back({card, 40});
    cards.UpdateCards({{.cardId = card, .experience = 40, .level = 1}});
  }
  const auto& view = scope.Get<lootboxes::AnimationLootboxOpenView>();
  const auto play = [&] {
    ui::OpenWindow<lootboxes::AnimationLootboxOpenWindow>(scope.Signals());
    scope.Get<lootboxes::IAnimationLootboxOpenController>().StartLootboxAnimations(opened);
    std::vector<double> frames;
    while (view.IsShow()) {
      frames.push_back(game.Frame());
      // Whoever plays taps once a second, and in the end on the button.
      if (frames.size() % 60 > 0) continue;
      // Reached after 60, 120, 180 frames and so on. Without these taps the show could wait for a
      // button and the loop would go on.
      const ui::Button& last = view.AllRewardsContinueButton;
      (last.IsActive() ? last : view.ContinueButton).PointerOrNull()->Click.Call({});
    }
    return frames;
  };
  play();  // its templates are made
  std::vector<double> frames = play();
  std::sort(frames.begin(), frames.end());
  Report("An average frame of the show",
         std::accumulate(frames.begin(), frames.end(), 0.0) / static_cast<double>(frames.size()), 1, "ms");
  // Needs the sorted order: of 300 frames it takes index 297, so only two can be slower.
  Report("99 of 100 take at most", frames[frames.size() * 99 / 100], 4, "ms");
}

const Benchmark benchmark("opening", Run);

}  // namespace
