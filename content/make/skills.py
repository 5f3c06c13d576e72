#!/usr/bin/env python3
"""Writes what skills do, and how long coaches work and rest, into content/settings.

The game reads the tables alone. A feature that applies a skill adds its rows here: the id belongs to it alone, and there is
a row for every level that it may ask for.

    1 to 9        the boosts, and what the player switches on
    10 to 99      memberships, the wheel, offers and other presents
    100 + id      the card with this id
"""
import json
from decimal import Decimal
from pathlib import Path

SETTINGS = Path(__file__).resolve().parent.parent / "settings"

# ESkillStrategy
(DEFAULT, LIMITED, DROP_BOX, TIME_TRAVEL, CURRENCY, TIME_TRAVEL_OFFER, AUTO_MERGE, OFFER_AUTO_MERGE, LOOTBOX, CARD,
 BINGO_ITEM, DISABLE_ADS, THIRD_DIE, ONE_MORE_ROLL) = range(14)
# EParameterType. PLACE_INCOME belongs to the location, which overwrites what a skill adds to it.
SPEED, INCOME, DISCOUNT, OFFLINE, LUCK_AMOUNT, LUCK_CHANCE, PLACE_INCOME, HANGARS = range(8)
# EOperationType
ADD, MULTIPLY = range(2)
AUTO_MERGE_SWITCH = 1   # ESwitchableSkillType
GAME, SCIENCE = 1, 3   # ECurrencyType

CARD_LEVELS = range(1, 11)

skills = []
variables = []


def skill(id, name, level, strategy, parameters=(), **values):
    skills.append({"id": id, "skillName": name, "level": level, "skillStrategy": strategy, "parametersVo": [
        {"type": kind, "operationType": operation, "value": float(value)} for kind, operation, value in parameters]})
    if values:
        variables.append({"skillId": id, "level": level, "variables": json.dumps(values, separators=(",", ":"))})


# The boosts come free, for a video and for gems. Whoever adds time to a running one keeps its strength, so that it is the
# same for all three.
for level, minutes in enumerate((10, 15, 30), 1):
    skill(1, "Speed boost", level, LIMITED, [(SPEED, MULTIPLY, 1)], Duration=minutes * 60, MaxDuration=3600)
for level, minutes in enumerate((5, 10, 20), 1):
    skill(2, "Income boost", level, LIMITED, [(INCOME, MULTIPLY, 1)], Duration=minutes * 60, MaxDuration=3600)
for level, boxes in enumerate((2, 4, 8), 1):
    skill(3, "Golden boxes", level, DROP_BOX, BoxType="Gold", Amount=boxes)
skill(4, "Merging by itself", 1, AUTO_MERGE)
switches = [{"OfferKey": "auto_merge", "Interval": 3, "Type": AUTO_MERGE_SWITCH, "SkillId": 4, "SkillLevel": 1}]

# Packs of gems, in price units.
for level, amount in enumerate((500_000, 2_750_000, 6_000_000, 13_000_000, 35_000_000), 1):
    skill(10, "A pack of gems", level, CURRENCY, CurrencyType=GAME, Amount=amount)

# The prizes of the wheel. Its speed boost is the usual one, its income boost a stronger one.
for level, amount in enumerate((10_000, 50_000, 500_000, 300_000, 2_000_000), 1):
    skill(20, "Gems from the wheel", level, CURRENCY, CurrencyType=GAME, Amount=amount)
for level, minutes in enumerate((2, 5), 1):
    skill(21, "Income boost from the wheel", level, LIMITED, [(INCOME, MULTIPLY, 4)], Duration=minutes * 60, MaxDuration=1800)
for level, hours in enumerate((1, 4), 1):
    skill(22, "Time warp", level, TIME_TRAVEL, Seconds=hours * 3600)
for level, (capsule, amount) in enumerate(((2, 1), (3, 1)), 1):
    skill(23, "Capsules from the wheel", level, LOOTBOX, LootBoxId=capsule, Amount=amount)

# What each status adds to the income, in percent, while the player is away and while he plays. The level is the status's id.
for level, percent in enumerate((25, 0, 25, 50, 100, 25), 1):
    skill(11, "A status's income while away", level, DEFAULT, [(OFFLINE, MULTIPLY, Decimal(percent) / 100)])
    skill(12, "A status's income", level, DEFAULT, [(INCOME, MULTIPLY, Decimal(percent) / 100)])

# What offers give for good; each has an id of its own, since one id is in force only once.
skill(40, "No videos", 1, DISABLE_ADS)
skill(41, "A first hangar more", 1, DEFAULT, [(HANGARS, ADD, 1)])
skill(42, "A second hangar more", 1, DEFAULT, [(HANGARS, ADD, 1)])
skill(43, "The switch for merging by itself", 1, OFFER_AUTO_MERGE, SkillId=4)
skill(44, "Time away", 1, DEFAULT, [(OFFLINE, MULTIPLY, Decimal("0.5"))])
skill(45, "Double income", 1, DEFAULT, [(INCOME, MULTIPLY, 1)])
skill(46, "A third die", 1, THIRD_DIE)
skill(47, "One more throw", 1, ONE_MORE_ROLL)
# And what they give once.
for level, hours in enumerate((8, 24), 1):
    skill(50, "Hours of income", level, TIME_TRAVEL_OFFER, Hours=hours)
for level, amount in enumerate((2_000_000, 6_000_000), 1):
    skill(51, "Gems", level, CURRENCY, CurrencyType=GAME, Amount=amount)
for level, amount in enumerate((50, 200), 1):
    skill(52, "Science points", level, CURRENCY, CurrencyType=SCIENCE, Amount=amount)
for level, (card, amount) in enumerate(((2, 20), (3, 40)), 1):
    skill(53, "Cards of a coach", level, CARD, CardId=card, Amount=amount)
skill(54, "A gold capsule", 1, LOOTBOX, LootBoxId=3, Amount=1)

# Cards: what they change, in percent at level 1 and more with each level. Coaches also work for some minutes and then rest.
COACHES = {
    1: ("Income", INCOME, 50, 10, 10, 20),
    2: ("Speed", SPEED, 30, 5, 10, 20),
    3: ("Lucky laps", LUCK_CHANCE, 30, 2, 15, 30),
    4: ("Cheaper cats", DISCOUNT, -10, -1, 5, 25),
    5: ("Income, a long shift", INCOME, 50, 10, 20, 30),
    6: ("Richer lucky laps", LUCK_AMOUNT, 400, 25, 15, 30),
    7: ("Speed, a sprint", SPEED, 80, 10, 5, 25),
    8: ("Income, a sprint", INCOME, 120, 20, 5, 25),
    9: ("Lucky laps, many", LUCK_CHANCE, 50, 2, 10, 30),
    10: ("Cats for a song", DISCOUNT, -20, -1, 5, 40),
    11: ("Speed, a marathon", SPEED, 70, 10, 30, 45),
    12: ("Income, a marathon", INCOME, 150, 25, 30, 45),
}
ARTIFACTS = {
    101: ("Income", INCOME, 2, 1),
    102: ("Speed", SPEED, 2, 1),
    103: ("Time away", OFFLINE, 5, 2),
    104: ("Lucky laps", LUCK_CHANCE, 1, 1),
    105: ("Income", INCOME, 3, 1),
    106: ("Richer lucky laps", LUCK_AMOUNT, 10, 5),
    107: ("Income", INCOME, 3, 1),
    108: ("Speed", SPEED, 3, 1),
    109: ("Time away", OFFLINE, 8, 3),
    110: ("Income", INCOME, 4, 2),
    111: ("Cheaper cats", DISCOUNT, -1, -1),
    112: ("Speed", SPEED, 4, 2),
    113: ("Lucky laps", LUCK_CHANCE, 2, 1),
    114: ("Richer lucky laps", LUCK_AMOUNT, 20, 10),
    115: ("Income", INCOME, 6, 3),
    116: ("Time away", OFFLINE, 12, 4),
    117: ("Lucky laps", LUCK_CHANCE, 2, 1),
    118: ("Speed", SPEED, 6, 3),
    119: ("Lucky laps", LUCK_CHANCE, 3, 1),
    120: ("Cheaper cats", DISCOUNT, -5, -1),
    121: ("Richer lucky laps", LUCK_AMOUNT, 40, 20),
    122: ("Speed", SPEED, 10, 5),
    123: ("Income", INCOME, 12, 6),
    124: ("Time away", OFFLINE, 25, 10),
}
for id, (name, parameter, first, step, *_) in (COACHES | ARTIFACTS).items():
    for level in CARD_LEVELS:
        skill(100 + id, name, level, DEFAULT, [(parameter, MULTIPLY, Decimal(first + step * (level - 1)) / 100)])

# A better coach also holds out a little longer.
timers = [{"CardId": id, "Levels": [
    {"Level": level, "ActiveTime": work * 60 + 30 * (level - 1), "Cooldown": rest * 60} for level in CARD_LEVELS]}
    for id, (*_, work, rest) in COACHES.items()]


def write(name, field, rows):
    lines = ",\n".join("    " + json.dumps(row, ensure_ascii=False) for row in rows)
    (SETTINGS / f"{name}.json").write_text(f'{{\n  "{field}": [\n{lines}\n  ]\n}}\n')


write("SkillsDatabase", "skills", skills)
write("SkillsVariablesDatabase", "variables", variables)
write("SwitchableSkillsSettings", "_skillsVo", switches)
write("CoachTimersDatabase", "coachTimersVos", timers)
