#!/usr/bin/env python3
"""Writes the economy's tables into content/settings from the formulas below. `./bench economy` plays them.

The game reads the tables alone. A number may be changed there by hand, until this is run again.
"""
import json
from decimal import Decimal
from pathlib import Path

SETTINGS = Path(__file__).resolve().parent.parent / "settings"
LEVELS = range(1, 51)   # of cats and of players
BY_GEMS, FREE, LOCKED, FAST_BUY = 2, 3, 4, 6   # EShopItemType


def plain(value, digits=2):
    """The number as a person would write it: 1234567 becomes 1200000."""
    return int(Decimal(f"{value:.{digits - 1}e}"))


# Cats. Two equal ones make one that earns a little more than both.
def speed(level):
    return Decimal(50 + level - 1) / 200   # laps per second


def profit(level):
    return plain(10 * 2 ** (level - 1), 3)


def price(level):
    """From the 25th cat on the steps are higher, or whoever has bought every bonus would soon have the last cat."""
    return plain(100 * 2.8 ** (level - 1) * 1.07 ** max(0, level - 24))


def price_in_gems(level):
    """In hundred-thousandths. The last cats cost more, or two weeks of free gems would be enough for all of them."""
    return level * 10000 if level <= 32 else round(2 * 3.2 * 1.16 ** (level - 32)) * 50000


# Boxes stay a level behind what the home screen sells, or coins would buy what comes for nothing.
def box(best):
    return max(1, fast_buy(best) - 1)


# Players.
def merge_experience(level):
    return plain(4 * 1.5 ** (level - 1), 3)


def player_experience(level):
    """The second level comes with the third merge, since the game saves from there on. The next ones leave time
    to look at what each of them opens."""
    first = 0, 3 * merge_experience(1), 45, 90, 150, 225, 330, 490, 730, 1080
    return first[level - 1] if level <= len(first) else plain(24 * 1.6 ** (level - 2))


def reward(level):
    """Three of the cats that the home screen sells when the best one has this level; later more."""
    return plain(max(3 * price(fast_buy(level)), price(max(1, level - 4)))) if level > 1 else 0


def hangars(level):
    return min(4 + level, 12) if level < 12 else min(9 + level // 4, 20)


def new_track_places(level):
    return 3 if level == 1 else int(level <= 6 or level in (8, 10, 12, 15, 18, 21, 24, 28, 32, 36, 40, 45))


def fast_buy(best):
    """The home screen's cat, as long as better ones cost more. Prices grow faster than the income, so it falls slowly
    behind the best one. Much nearer to that, coins would buy cats faster than hangars can be emptied."""
    return max(1, best - max(3, min(2 + best // 4, 12)))


def sale(best):
    """What isn't simply sold for coins. The best three cats are to be merged, or two of them paid with gems."""
    rows = [(max(best - 5, box(best)), FREE), (fast_buy(best), FAST_BUY)]
    rows += [(cat, BY_GEMS if best > 5 else LOCKED) for cat in (best - 2, best - 1) if cat > 1]
    if best > 1:
        rows.append((best, LOCKED))
    return [{"Id": cat, "Type": kind} for cat, kind in rows]


# Boss fights. A fight has cats of three levels, each of which hits twice as hard as the one below; the next boss's
# cats hit five times as hard.
BOSSES = ("Growling Vacuum", "Don Cucumber", "Grim Bathtub", "Bully Snowman", "Captain Squirt",
          "Sergeant Bulldog", "Moon Washer")


def fights():
    """For each boss the lowest level of its cats, and the damage of that level."""
    conditions = [row["Condition"] for row in read("LevelLocationsDatabase", "_locations")]
    lowest = read("BossFightSettingsDatabase", "bossFight")["MinLevelDifference"]
    return [(condition - lowest, 5 ** number) for number, condition in enumerate(conditions) if number]


def damage(level):
    known = [(1, 1)] + [point for first, least in fights() for point in
                        ((first, least), (first + 1, 2 * least), (first + 2, 4 * least))]
    known.append((LEVELS[-1], known[-1][1] * 2))
    for (a, low), (b, high) in zip(known, known[1:]):
        if a <= level <= b:
            return int(low * (high / low) ** ((level - a) / (b - a)) + .5)


def health(number):
    """Who only watches loses, who merges a pair every ten seconds wins."""
    setting = read("BossFightSettingsDatabase", "bossFight")
    _, least = fights()[number]
    watching = (4 * setting["BattlePlatformsCount"] + setting["CommonPlatformsCount"]) * least
    return plain(watching * setting["BossFightDurationTimeS"] * 1.15)


def read(name, field):
    return json.loads((SETTINGS / f"{name}.json").read_text())[field]


def write(name, field, rows, **others):
    lines = ",\n".join("    " + json.dumps(row, ensure_ascii=False) for row in rows)
    head = "".join(f'  "{key}": {json.dumps(value)},\n' for key, value in others.items())
    (SETTINGS / f"{name}.json").write_text(f'{{\n{head}  "{field}": [\n{lines}\n  ]\n}}\n')


def main():
    cats = read("ItemsDatabase", "Items")
    free_levels = read("GameplayBonusesDatabase", "bonuses")["UnitFreeUpgradeBonus"]["FreeLevelUpgradeAmount"]
    for cat in cats:
        cat["Parameters"] = {"Speed": float(speed(cat["Level"])), "Profit": profit(cat["Level"])}
        cat["Prices"][0]["Value"] = str(price(cat["Level"]))
        cat["Prices"][1]["Value"] = str(price_in_gems(cat["Level"]))
        cat["UpgradeLevel"] = min(cat["Level"] + free_levels, len(cats))
    write("ItemsDatabase", "Items", cats)
    write("UnitExperienceDatabase", "_unitExperiences",
          [{"Level": level, "Experience": merge_experience(level)} for level in LEVELS])
    write("LevelsDatabase", "_levelsModel",
          [{"Experience": str(player_experience(level)), "Level": level, "Reward": str(reward(level))}
           for level in LEVELS])
    write("BoxesSettings", "Boxes", [{"MaxLevelUnit": best, "DropBox": box(best)} for best in LEVELS])
    write("HangarsSettings", "Level",
          [{"Level": level, "MinimalAmount": hangars(level), "MaximalAmount": hangars(level) + 4}
           for level in LEVELS])
    write("IncomeSettings", "_levels", [{"Level": level, "Place": new_track_places(level)} for level in LEVELS],
          _maxPlaces=20)
    write("ShopDatabase", "_shopItems", [{"Id": best, "ItemStatuses": sale(best)} for best in LEVELS])
    write("UnitsDamageDatabase", "_array",
          [{"level": level, "damagePerSecond": damage(level)} for level in LEVELS])
    write("BossInfoDatabase", "_array",
          [{"id": number + 1, "bossName": name, "hpBoss": health(number)} for number, name in enumerate(BOSSES)])


if __name__ == "__main__":
    main()
