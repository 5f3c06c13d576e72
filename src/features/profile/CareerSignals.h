#pragma once

// Requests to the career window, from everywhere in the game scene.
namespace profile {

// These two choose what the window shows when it opens next: who the player is, or what the cats are worth.
struct SignalOpenProfileCareerTab {};
struct SignalOpenStatusProfileCareerTab {};
// Opens the window at the settings.
struct SignalOpenCareerSettingsTab {};

}  // namespace profile
