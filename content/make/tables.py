#!/usr/bin/env python3
"""Settings as the tables of a spreadsheet.

  tables.py export FOLDER      writes each settings database that is a table as FOLDER/<table>.json: its rows,
                               or all its parts if it has several
  tables.py get TABLE          prints a table of the spreadsheet service as it comes

The service is named by SPREADSHEET_URL and SPREADSHEET_ID; its password stands in SPREADSHEET_PASSWORD.
"""
import json
import os
import pathlib
import sys
import urllib.parse
import urllib.request

SETTINGS = pathlib.Path(__file__).resolve().parent.parent / "settings"
TABLES = {
    "InAppDatabase": "inapps_config",
    "StatusesMembershipDatabase": "statuses",
    "SpinRewardsDatabase": "spin_settings_config",
    "SkillPurchaseDatabase": "skill_purchase_config",
    "SkillsDatabase": "skills_config",
    "SkillsVariablesDatabase": "skills_variables_config",
    "TestSkillsVariablesDatabase": "test_skills_variables_config",
    "ScienceExchangeDatabase": "science_exchange_config",
    "QuestsDatabase": "quests_config",
    "QuestsRewardsDatabase": "quest_rewards_config",
    "OfflineEarningDatabase": "offline_earning_config",
    "OfferSettingsDatabase": "offer_settings_config",
    "LootboxSettingsDatabase": "lootbox_settings_config",
    "LeaderboardSettingDatabase": "leaderboard_config",
    "JackpotsDatabase": "jackpots_config",
    "ShopCategoryDatabase": "shop_categories_config",
    "GameSettingsDatabase": "game_settings_config",
    "GameRewardsDatabase": "game_rewards_config",
    "ServerGameRewardsDatabase": "test_game_rewards_config",
    "GameplayBonusesDatabase": "gameplay_bonuses_config",
    "DependentOffersDatabase": "dependent_offers_config",
    "NuvelValuesDatabase": "nuvel_values_config",
    "CardSettingsDatabase": "cards_settings_config",
    "CardsUpgradeDatabase": "cards_upgrade_config",
    "CoachTimersDatabase": "coach_timers_config",
    "BossFightSettingsDatabase": "boss_fight_settings_config",
    "BossInfoDatabase": "boss_info_config",
    "UnitsDamageDatabase": "units_damage_config",
    "BingoItemsDatabase": "bingo_items_config",
    "BingoItemWeightsDatabase": "bingo_item_weights_config",
    "BingoSeasonsDatabase": "bingo_seasons_config",
    "AuraDatabase": "auras_config",
}
HEADER_END = "_ENDTYPE\n"


def content(database):
    """A database of one part is that part's rows; a record counts as one."""
    if len(database) > 1:
        return database
    (value,) = database.values()
    return value if isinstance(value, list) else [value]


def export(folder):
    folder.mkdir(parents=True, exist_ok=True)
    for name, table in TABLES.items():
        source = SETTINGS / f"{name}.json"
        if not source.exists():
            continue
        text = json.dumps(content(json.loads(source.read_text())), ensure_ascii=False, indent=2)
        (folder / f"{table}.json").write_text(text + "\n")


def get(table):
    form = {
        "action": "GetTableMapped",
        "type": table,
        "ssid": os.environ["SPREADSHEET_ID"],
        "pass": os.environ["SPREADSHEET_PASSWORD"],
    }
    body = urllib.parse.urlencode(form).encode()
    with urllib.request.urlopen(os.environ["SPREADSHEET_URL"], body, timeout=20) as reply:
        return reply.read().decode().split(HEADER_END, 1)[-1]


if __name__ == "__main__":
    match sys.argv[1:]:
        case ["export", folder]:
            export(pathlib.Path(folder))
        case ["get", table]:
            print(get(table))
        case _:
            sys.exit(__doc__)
