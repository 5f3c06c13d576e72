/*
 * Exercises entities, their groups, keys and references, and the systems that react to their
 * changes, mostly on cards. A change to a component updates groups and keys at once, whereas
 * reactive systems and listeners hear of it only at their next Update. The tests therefore
 * alternate between changing cards and updating, and compare lists of ids to see who was reached
 * and in which order. Destroyed entities go back for reuse, but only when nothing holds them any
 * longer, which several tests check by comparing addresses.
 */
#include <gmock/gmock.h>

#include "ecs/Blueprint.h"
#include "ecs/EventSystems.h"
#include "ecs/LinkableView.h"
#include "ecs/ReactiveSystemPooled.h"
#include "engine/Subscription.h"
#include "features/bingo/BingoNFTRecipeContext.h"
#include "features/board/GameContext.h"
#include "features/cards/CardContext.h"

namespace {

using bingo::BingoNFTRecipeEntity;
using cards::CardEntity;
using cards::CardMatcher;
using testing::ElementsAre;
using testing::HasSubstr;

// Gives an empty text when nothing is thrown, so a check for part of a message also fails if the
// error doesn't come.
std::string ErrorOf(const std::function<void()>& action) {
  try {
    action();
  } catch (const std::exception& error) {
    return error.what();
  }
  return "";
}

template <class TEntities>
std::vector<int> IdsOf(const TEntities& entities) {
  std::vector<int> ids;
  // A card without an id is noted as -1, since reading a component that isn't there throws.
  // Destroyed cards show up this way.
  for (const CardEntity& card : entities) ids.push_back(card.HasId() ? card.Id().Value : -1);
  return ids;
}

// Notes the cards of each run.
class WatchCardsSystem : public ecs::ReactiveSystemPooled<CardEntity> {
 public:
  using ReactiveSystemPooled::ReactiveSystemPooled;
  std::vector<std::vector<int>> Runs;
  // Both hooks can be swapped by a test; by default every card passes and nothing is done to it.
  std::function<bool(const CardEntity&)> Accepts = [](const CardEntity&) { return true; };
  std::function<void(CardEntity&)> Does = [](CardEntity&) {};

 private:
  bool Filter(const CardEntity& card) override { return Accepts(card); }
  void Execute(const ecs::Batch<CardEntity>& cards) override {
    // The ids are noted before the cards are handled, because handling may change or destroy them.
    // The base class then passes the batch on card by card, which ends in Does.
    Runs.push_back(IdsOf(cards));
    ReactiveSystemPooled::Execute(cards);
  }
  void Execute(CardEntity& card) override { Does(card); }
};

class EntitiesTest : public testing::Test {
 protected:
  CardEntity& MakeCard(int id) { return _cards.CreateEntity().AddId(id); }

  cards::CardContext _cards;
};

TEST_F(EntitiesTest, ComponentsAreReadAndChangedUnderTheirNames) {
  CardEntity& card = MakeCard(3).AddLevel(1).IsActive(true);
  card.ReplaceLevel(2).ReplaceName("Tabby");
  EXPECT_EQ(card.Level().Value, 2);
  EXPECT_EQ(card.Name().Value, "Tabby");
  // Components are listed in a fixed order and not in the order they were added: Id came first
  // here but stands behind Level.
  EXPECT_EQ(card.ToString(), "Card_0(Active, Level, Id, Name)");

  card.RemoveName();
  EXPECT_FALSE(card.HasName());
  EXPECT_THAT(ErrorOf([&] { card.Name(); }), HasSubstr("Card_0(Active, Level, Id) has no Name"));
  EXPECT_THAT(ErrorOf([&] { card.RemoveName(); }), HasSubstr("has no Name"));
  EXPECT_THAT(ErrorOf([&] { card.AddLevel(5); }), HasSubstr("already has Level"));
  // The refused AddLevel(5) must leave the old value alone.
  EXPECT_EQ(card.Level().Value, 2);
}

TEST_F(EntitiesTest, GroupsFollowTheirMatcherAndAreSharedByEqualOnes) {
  // An idle card has an id and is neither active nor selected. Card 2 starts outside the group and
  // card 1 inside; the changes below swap them without the group being fetched again.
  const auto matcher = CardMatcher::AllOf(CardMatcher::Id).NoneOf(CardMatcher::Active, CardMatcher::Selected);
  MakeCard(1);
  MakeCard(2).IsActive(true);
  const ecs::Group<CardEntity> idle = _cards.GetGroup(matcher);
  EXPECT_THAT(IdsOf(idle), ElementsAre(1));
  _cards.GetEntityWithId(2)->IsActive(false);
  _cards.GetEntityWithId(1)->IsSelected(true);
  MakeCard(3);
  EXPECT_THAT(IdsOf(idle), ElementsAre(2, 3));
  // Equal matchers must lead to the very same group, not to a second one with the same members.
  EXPECT_EQ(&_cards.FindGroup(matcher), &_cards.FindGroup(matcher));

  const auto either = _cards.GetGroup(CardMatcher::AnyOf(CardMatcher::Active, CardMatcher::Selected));
  EXPECT_THAT(IdsOf(either), ElementsAre(1));
}

TEST_F(EntitiesTest, WalkingAGroupIsSafeWhileItsMembersChange) {
  for (int id = 0; id < 40; ++id) MakeCard(id);
  std::vector<int> met;
  // Every round destroys the next card, adds a new one and destroys the current card. The walk
  // must skip the cards that died ahead of it and must not run into those added on the way, so it
  // meets 0, 2, 4 and so on up to 38, which makes 20. The 20 new cards remain, with 100 in front.
  for (CardEntity& card : _cards.GetGroup(CardMatcher::Id)) {
    const int id = card.Id().Value;
    met.push_back(id);
    if (id + 1 < 40) _cards.GetEntityWithId(id + 1)->Destroy();
    MakeCard(100 + id);
    card.Destroy();
  }
  ASSERT_EQ(met.size(), 20u);
  EXPECT_EQ(met.back(), 38);
  EXPECT_EQ(_cards.GetGroup(CardMatcher::Id).Count(), 20);
  EXPECT_EQ(IdsOf(_cards.GetGroup(CardMatcher::Id)).front(), 100);
}

TEST_F(EntitiesTest, AKeyFindsItsEntityUntilItIsTakenOffOrReplaced) {
  CardEntity& card = MakeCard(7);
  CardEntity& other = MakeCard(8);
  EXPECT_EQ(_cards.GetEntityWithId(7), &card);
  EXPECT_EQ(_cards.GetEntityWithId(9), nullptr);

  card.ReplaceId(9);
  // The old key has to be given up along with the component, or 7 would still lead to this card.
  EXPECT_EQ(_cards.GetEntityWithId(7), nullptr);
  EXPECT_EQ(_cards.GetEntityWithId(9), &card);
  // Card 8 holds that key. A refused change must leave both the component and the lookup as they
  // were, which the lines below check for 9 and 10.
  EXPECT_THAT(ErrorOf([&] { card.ReplaceId(8); }), HasSubstr("can't have the key 8"));
  EXPECT_THAT(ErrorOf([&] { card.AddId(10); }), HasSubstr("already has Id"));
  EXPECT_EQ(card.Id().Value, 9);
  EXPECT_EQ(_cards.GetEntityWithId(9), &card);
  EXPECT_EQ(_cards.GetEntityWithId(10), nullptr);

  // The flag alone changes nothing for the lookup; the card goes when DestroyFlagged runs.
  card.IsDestroyed(true);
  EXPECT_EQ(_cards.GetEntityWithId(9), &card);
  _cards.DestroyFlagged();
  EXPECT_EQ(_cards.GetEntityWithId(9), nullptr);
  other.RemoveId();
  EXPECT_EQ(_cards.GetEntityWithId(8), nullptr);
  // 7 has been free since the first card took 9, so another entity may have it.
  other.AddId(7);
  EXPECT_EQ(_cards.GetEntityWithId(7), &other);
}

TEST(ContextTest, SpeaksForTheEntityWithAUniqueComponent) {
  board::GameContext game;
  EXPECT_FALSE(game.HasGameState());
  EXPECT_THAT(ErrorOf([&] { game.GameState(); }), HasSubstr("Game has no entity with GameState"));
  // The first call has no entity to change and makes one; the second changes that same entity,
  // hence the count of 1.
  game.ReplaceGameState(board::EGameState{1});
  game.ReplaceGameState(board::EGameState{2});
  EXPECT_EQ(game.GameState().Value, board::EGameState{2});
  EXPECT_EQ(game.Count(), 1);
  // SetGameState insists on being the first, and the whole message is compared, including its line
  // break.
  EXPECT_EQ(
      ErrorOf([&] { game.SetGameState(board::EGameState{0}); }),
      "Could not set GameState!\nGame already has an entity with Ecs.Game.Components.GameStateComponent!");

  game.IsActive(true);
  game.IsActive(true);
  EXPECT_EQ(game.Count(), 2);
  // For a moment two entities carry GameState. Switching Active off destroys its entity with
  // everything on it, so RemoveGameState finds a single one again and the context ends up empty.
  game.ActiveEntity()->AddGameState(board::EGameState{0});
  game.IsActive(false);
  game.RemoveGameState();
  EXPECT_EQ(game.Count(), 0);
}

TEST_F(EntitiesTest, ASystemHandlesWhatChangedOncePerRun) {
  WatchCardsSystem levels(_cards, {CardMatcher::Level.Added()});
  WatchCardsSystem lost(_cards, {CardMatcher::Level.Removed()});
  CardEntity& a = MakeCard(1).AddLevel(1);
  CardEntity& b = MakeCard(2).AddLevel(1);
  b.ReplaceLevel(2);
  a.IsActive(true);
  // What changes while it runs is for the next run.
  levels.Does = [](CardEntity& card) {
    if (card.Level().Value < 3) card.ReplaceLevel(3);
  };
  for (int i = 0; i < 3; ++i) levels.Update();
  // Card 2 got its level and then a new one, but appears only once in the first run. An update
  // without changes adds no run at all.
  EXPECT_THAT(levels.Runs, ElementsAre(ElementsAre(1, 2), ElementsAre(1, 2)));

  // A replaced component counts as removed too.
  lost.Update();
  a.RemoveLevel();
  lost.Update();
  // Card 2 comes first because its level was replaced before the first update, that of card 1 only
  // during it.
  EXPECT_THAT(lost.Runs, ElementsAre(ElementsAre(2, 1), ElementsAre(1)));
}

TEST_F(EntitiesTest, ADestroyedEntityReachesTheFilterWithoutComponentsAndIsReusedOnlyAfterwards) {
  WatchCardsSystem lost(_cards, {CardMatcher::Id.Removed()});
  WatchCardsSystem idle(_cards, {CardMatcher::AllOf(CardMatcher::Id).NoneOf(CardMatcher::Active).Added()});
  CardEntity& card = MakeCard(1).IsActive(true);
  // The card had an id before it was active and so counted as idle for a moment; this forgets it.
  idle.Clear();
  card.Destroy();
  // The system still has to handle the destroyed card, so the new one must be another object.
  EXPECT_NE(&MakeCard(2), &card);
  lost.Accepts = [](const CardEntity& entity) { return entity.IsDestroyed() && !entity.HasId(); };
  lost.Update();
  EXPECT_THAT(lost.Runs, ElementsAre(ElementsAre(-1)));
  idle.Update();
  // The destroyed card was active. It must not pass as idle because Active is taken off it along
  // the way.
  EXPECT_THAT(idle.Runs, ElementsAre(ElementsAre(2)));
  // Once both systems have run, nothing holds the old object and it is handed out again.
  EXPECT_EQ(&_cards.CreateEntity(), &card);
}

TEST_F(EntitiesTest, OneEntityThatFailsDoesNotKeepTheOthersFromTheirTurn) {
  WatchCardsSystem levels(_cards, {CardMatcher::Level.Added()});
  std::vector<int> done;
  levels.Does = [&](CardEntity& card) {
    // Card 1 throws in the middle of the batch. The error is caught for that card alone and logged
    // under the system's class name, and card 2 still gets its turn.
    if (card.Id().Value == 1) throw std::runtime_error("no such coach");
    done.push_back(card.Id().Value);
  };
  std::vector<std::string> log;
  const auto listening =
      engine::Log::Listen([&](const engine::LogEntry& entry) { log.push_back(entry.Text); });
  for (int id = 0; id < 3; ++id) MakeCard(id).AddLevel(1);
  levels.Update();
  EXPECT_THAT(done, ElementsAre(0, 2));
  EXPECT_THAT(log, ElementsAre(HasSubstr("WatchCardsSystem] no such coach")));
}

TEST_F(EntitiesTest, ARefKeepsADestroyedEntityFromBeingReused) {
  ecs::Ref<CardEntity> held = MakeCard(1);
  const ecs::Ref<CardEntity> second = held;
  held->Destroy();
  // One of two references is let go; the other must be enough to keep the object out of reuse.
  held = {};
  EXPECT_TRUE(second->IsDestroyed());
  EXPECT_NE(&MakeCard(1), second.Get());
  // A destroyed entity can still be asked about its state but takes no new components.
  EXPECT_THAT(ErrorOf([&] { second->AddLevel(1); }), HasSubstr("can't get Level any more"));
}

TEST_F(EntitiesTest, CopiesLeaveOutWhatIsThereUnlessToldToReplace) {
  CardEntity& from = MakeCard(1).AddLevel(5).AddName("Tabby").IsActive(true);
  CardEntity& to = MakeCard(2).AddLevel(1);
  // Id is left out on purpose, as two cards can't share a key.
  const auto which = CardMatcher::AllOf(CardMatcher::Level, CardMatcher::Name, CardMatcher::Active);
  EXPECT_THAT(ErrorOf([&] { from.CopyTo(to); }), HasSubstr("Cannot copy component 'Level'"));
  // Without replacing, Level stays 1 because it is already there, while the missing Name is
  // copied. With replacing, Level becomes 5.
  from.CopyTo(to, false, which);
  EXPECT_EQ(to.Level().Value, 1);
  EXPECT_EQ(to.Name().Value, "Tabby");
  from.CopyTo(to, true, which);
  EXPECT_EQ(to.Level().Value, 5);
  EXPECT_TRUE(to.IsActive());

  EXPECT_EQ(_cards.CloneEntity(from, which).Name().Value, "Tabby");
  EXPECT_THAT(ErrorOf([&] { _cards.CloneEntity(from); }), HasSubstr("can't have the key 1"));
  // These are both cards and the first clone. The clone refused for its key must not leave a
  // half-made entity behind.
  EXPECT_EQ(_cards.Count(), 3);

  ecs::Blueprint<cards::CardContext> rookie;
  rookie.Entity().AddLevel(9);
  // Applying a blueprint replaces what is there: 5 becomes 9.
  rookie.ApplyToEntity(to);
  EXPECT_EQ(to.Level().Value, 9);
}

// Shows a card's level and whether it is active.
class CardView : public ecs::LinkableView<CardEntity>,
                 public cards::ILevelAddedListener,
                 public cards::IActiveAddedListener,
                 public cards::IActiveRemovedListener {
 public:
  std::string Shown;
  // Runs in the middle of a pass over the listeners, which lets a test remove one of them at that
  // point.
  std::function<void()> OnLevel = [] {};

  void OnLevelAdded(CardEntity&, int value) override {
    Shown += std::to_string(value);
    OnLevel();
  }
  void OnActiveAdded(CardEntity&) override { Shown += "+"; }
  void OnActiveRemoved(CardEntity&) override { Shown += "-"; }

 private:
  void Listen(CardEntity& card) override {
    card.AddLevelAddedListener(*this);
    card.AddActiveAddedListener(*this);
    card.AddActiveRemovedListener(*this);
    // Listeners hear of later changes only, so the present level is shown right away. Whether the
    // card is active is not shown on linking.
    if (card.HasLevel()) OnLevelAdded(card, card.Level().Value);
  }
  void Clear() override { Shown = ""; }
};

class ComponentEventsTest : public EntitiesTest {
 protected:
  // The cards live in the base class and are therefore made before the event systems that refer to
  // them.
  ecs::EventSystems _events{_cards};
};

TEST_F(ComponentEventsTest, AViewFollowsItsEntityUntilItIsUnlinked) {
  CardEntity& card = MakeCard(1).AddLevel(1);
  CardEntity& other = MakeCard(2).AddLevel(7);
  // Forgets the levels given above. Otherwise the next update would tell the view about them after
  // linking had already shown them.
  _events.Clear();
  CardView view;
  view.Link(card);
  EXPECT_EQ(view.Shown, "1");

  card.ReplaceLevel(2).IsActive(true);
  other.ReplaceLevel(8);
  _events.Update();
  // Off and on again before the events are told: only the present state counts.
  card.IsActive(false).IsActive(true);
  _events.Update();
  card.IsActive(false);
  _events.Update();
  // Linking shows 1, the first update adds + and 2, the second only +, as the card is active again
  // by then, and the third -.
  EXPECT_EQ(view.Shown, "1+2+-");

  EXPECT_THAT(ErrorOf([&] { view.Link(other); }), HasSubstr("is still linked to Card_0"));
  // Relink lets go of the old card first, which empties the text, and then shows the new one. Link
  // refuses to do so while the view is still linked.
  view.Relink(other);
  EXPECT_EQ(view.Shown, "8");
  card.ReplaceLevel(3);
  _events.Update();
  EXPECT_EQ(view.Shown, "8");

  other.Destroy();
  // Destroying the card unlinks the view at once, without waiting for an update.
  EXPECT_FALSE(view.IsLinked());
  EXPECT_EQ(view.Shown, "");
}

TEST_F(ComponentEventsTest, AListenerThatLeftDuringAPassIsNotCalledAnyMore) {
  CardEntity& card = MakeCard(1);
  // Held by a pointer so that it can be deleted while the listeners are being called.
  auto second = std::make_unique<CardView>();
  CardView first, third;
  for (CardView* view : {&first, second.get(), &third}) view->Link(card);
  // The first view is told first and deletes the second, which is next in line. Calling it then
  // would reach a dead object, and skipping it must not cost the third its turn.
  first.OnLevel = [&] { second.reset(); };
  card.AddLevel(4);
  _events.Update();
  EXPECT_EQ(first.Shown + third.Shown, "44");

  // Leaving twice, or without having joined, does nothing.
  card.RemoveLevelAddedListener(first);
  card.RemoveLevelAddedListener(first);
  card.ReplaceLevel(5);
  _events.Update();
  // The first view left with 4 while the third went on to 45.
  EXPECT_EQ(first.Shown + third.Shown, "445");
}

class RecipeListener : public bingo::IAnyReadyForCraftJackpotRecipeAddedListener {
 public:
  std::vector<int> Heard;
  void OnAnyReadyForCraftJackpotRecipeAdded(BingoNFTRecipeEntity& recipe) override {
    Heard.push_back(recipe.Id().Value);
  }
};

TEST(AnyEventsTest, ReachListenersOnAnyEntity) {
  bingo::BingoNFTRecipeContext recipes;
  ecs::EventSystems events(recipes);
  RecipeListener listener;
  // The listener sits on an entity of its own that is never ready itself, yet it hears of the
  // others.
  recipes.CreateEntity().AddAnyReadyForCraftJackpotRecipeAddedListener(listener);
  // Recipe 1 is set to false, which it was already, so there is nothing to tell.
  for (int id = 0; id < 3; ++id) recipes.CreateEntity().AddId(id).IsReadyForCraftJackpotRecipe(id != 1);
  events.Update();
  EXPECT_THAT(listener.Heard, ElementsAre(0, 2));
}

}  // namespace
