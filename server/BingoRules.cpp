#include "server/BingoSeasons.h"
#include "server/Rules.h"

namespace server {

void AddBingoRules(Rules& rules) {
  const BingoSeasons seasons;
  rules.Add(session::calls::GetBingoData,
            [seasons](Call& call, auto&, auto& reply) { reply.BingoSeasonInfo = seasons.At(call.Now); });
}

}  // namespace server
