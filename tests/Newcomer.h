#pragma once

#include "tests/GameDriver.h"

namespace board {
class ItemEntity;
}

// Plays as somebody does who sees the game for the first time: closes what asks to be closed, merges what is
// equal, sends the others to the track, and buys what the home screen offers. In a boss fight it merges.
class Newcomer {
 public:
  explicit Newcomer(GameDriver& game);

  void Play(double seconds);
  int BestCat();
  // Drags a cat onto an equal one, if there are two.
  bool Merge();
  int Purchases() const { return _purchases; }
  // The longest time without anything to do but watch.
  double LongestWait() const { return _longestWait; }

 private:
  bool CloseWindow();
  bool SendOut();
  bool Buy();
  bool GiveAway();

  bool IsFighting();
  // The way to a boss or to a new location.
  bool IsWatching();
  std::vector<board::ItemEntity*> Cats();
  std::string Place(const board::ItemEntity& cat);

  GameDriver& _game;
  double _lastDeed;
  double _lastOffer = 0;
  int _purchases = 0;
  double _longestWait = 0;
};
