#pragma once

#include "engine/HttpServer.h"

namespace server {

constexpr const char* StatusPath = "/status/";
constexpr const char* PicturesPath = "/pictures/";
constexpr const char* ExternalIpPath = "/ip";
constexpr const char* LogPath = "/inputs/";

// What the game asks for beside its WebSocket: whether the server is in maintenance, the caller's address,
// the game's pictures, and a place to send the log to.
engine::HttpAnswer AnswerHttp(const engine::HttpQuery& query);

}  // namespace server
