/*
 * Joins the FeatureWorld to gtest and runs one frame after its start.
 */
#pragma once

#include <gmock/gmock.h>

#include "tests/features/FeatureWorld.h"

class FeatureTest : public testing::Test, public FeatureWorld {
 protected:
  void Start() {
    FeatureWorld::Start();
    Frame();
  }
};
