#pragma once

#include "tests/GameDriver.h"

namespace board {
class ItemEntity;
}

// Plays as somebody does who sees the game for the first time: closes what asks to be closed, merges what is
// equal, sends the others to the track, and buys what the home screen offers.
class Newcomer {
 public:
  explicit Newcomer(GameDriver& game);

  void Play(double seconds);
  int BestCat();
  // The longest time without anything to do but watch.
  double LongestWait() const { return _longestWait; }

 private:
  bool CloseWindow();
  bool Merge();
  bool SendOut();
  bool Buy();
  bool GiveAway();

  std::vector<board::ItemEntity*> Cats();
  std::string Place(const board::ItemEntity& cat);

  GameDriver& _game;
  int _firstHangar = 0;
  double _lastDeed;
  double _lastOffer = 0;
  double _longestWait = 0;
};
