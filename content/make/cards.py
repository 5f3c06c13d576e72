#!/usr/bin/env python3
"""The cards: who coaches the cats, and what lies in the collection. Run it after changing a card, to write the tables of
the cards into content/settings; their pictures are drawn by pictures.py, the skills behind them stand in skills.py."""
import json
from pathlib import Path

from cats import Cat, draw_cat
from drawing import Canvas, both, light, line, oval, poly, rect, ring, shade, smooth, star
from wardrobe import (FIRE, GOLD, GREEN, ICE, NAVY, NIGHT, RED, SKY, STEEL, WHITE, WOOD, clover_leaves, gem,
                      horseshoe_shape, percent_sign)

SETTINGS = Path(__file__).resolve().parent.parent / "settings"
LILAC, ROSE, TEAL = "#B99AEC", "#F07FA8", "#63C7B2"

COACH, ARTIFACT = range(2)                  # ECardType
COMMON, RARE, EPIC = range(3)               # ECardRarity
INCOME, SPEED, LUCK, BIG_LUCK, DISCOUNT, AWAY = "Income", "Speed", "Luck", "BigLuck", "Discount", "Away"
MAX_LEVEL = 10


# id, name, rarity, the location where it can be found first, what it does, and its face
COACHES = [
    (1, COMMON, 1, INCOME, Cat("Coach Whistle", "ginger", "round", "point", 1.1, "up", "tabby", "keen",
                               ["track_suit #EC6A5B", "coach_cap #EC6A5B", "whistle", "megaphone"], 1, "hold",
                               sleeve="#EC6A5B")),
    (2, COMMON, 1, SPEED, Cat("Zippy", "sky", "slim", "big", .9, "long", "blaze", "big",
                              ["track_suit #63C7B2", "sweat_band #FFCB45", "stop_watch"], 1, "hold", sleeve="#63C7B2")),
    (3, COMMON, 1, LUCK, Cat("Lucky Clover", "cream", "kitten", "round", 1.1, "bob", "spots", "happy",
                             ["sweater #86CF63", "bow_tie #4C9440", "clover"], 1, "hold", sleeve="#86CF63")),
    (4, COMMON, 2, DISCOUNT, Cat("Auntie Coupon", "white", "fluffy", "fold", 1.25, "fluff", "calico", "glass",
                                 ["robe #E8679B", "scarf #FFCB45", "coupon"], 1, "hold", sleeve="#E8679B")),
    (5, RARE, 2, INCOME, Cat("Ranger Moss", "brown", "square", "tuft", 1.1, "curl", "tiger", "round",
                            ["backpack", "jacket #6C9A62", "ranger_hat", "whistle", "spyglass"], 1, "hold",
                            sleeve="#6C9A62")),
    (6, RARE, 3, BIG_LUCK, Cat("Jackpot Jack", "black", "slim", "point", 1, "hook", "tuxedo", "wink",
                               ["uniform #6A4B6E", "bow_tie", "eye_shade", "big_dice"], 1, "hold", sleeve="#6A4B6E")),
    (7, RARE, 3, SPEED, Cat("Madame Bolt", "lilac", "slim", "wide", .95, "long", "blaze", "keen",
                            ["flying_scarf #FFCB45", "flight_suit #4F4C8C", "sweat_band #FFCB45", "lightning"], 1, "hold",
                            sleeve="#4F4C8C")),
    (8, RARE, 4, INCOME, Cat("Champ Goldpaw", "sand", "square", "fold", 1.3, "bob", "patch", "keen",
                             ["cape #FFCB45", "track_suit #56639E", "medal", "boxing_gloves"], 1, "up",
                             sleeve="#56639E")),
    (9, EPIC, 4, LUCK, Cat("Granny Horseshoe", "grey", "fluffy", "round", 1.2, "fluff", "tabby", "glass",
                           ["royal_cape #8558B8", "sweater #BCA4EC", "fur_collar", "lucky_horseshoe"], .97, "hold",
                           sleeve="#BCA4EC")),
    (10, EPIC, 5, DISCOUNT, Cat("Captain Bargain", "red", "square", "none", 1.15, "hook", "blaze", "patch",
                                ["jacket #4F4C8C", "tricorn #4F4C8C", "coupon #FFCB45"], .98, "hold",
                                sleeve="#4F4C8C")),
    (11, EPIC, 6, SPEED, Cat("Marathon Max", "mint", "kitten", "big", .95, "up", "tabby", "happy",
                             ["running_bib", "sweat_band #EC6A5B", "race_flag"], 1, "hold")),
    (12, EPIC, 7, INCOME, Cat("The Golden Roar", "gold", "square", "round", 1.2, "long", "", "keen",
                              ["fire_mane #C9762F", "track_suit #FFFAF0", "whistle", "megaphone #EC6A5B"], .95, "hold",
                              sleeve="#FFFAF0")),
]


# Artifacts lie on a field of 96 x 96, as icons do.

def lucky_penny(c):
    c.solid(oval(48, 48, 39), "#D98A4E")
    c.solid(oval(48, 48, 28), light("#D98A4E"), 0, 3.5, "#A55F2C")
    c.flat(star(48, 49, 19), "#B96C35")
    c.stroke(ring(48, 48, 33.5, 200, 250), "#FFF0D8", 4)


def old_sneakers(c):
    c.solid(smooth([(12, 28), (34, 26), (46, 44), (74, 52), (88, 66), (84, 76), (12, 76)], tension=.8), SKY)
    c.solid(rect(8, 70, 80, 13, 6), WHITE)
    for x in (44, 54, 64):
        c.stroke(line((x, 40 + (x - 44) * .45), (x - 9, 52 + (x - 44) * .3)), WHITE, 5)
    c.flat(star(24, 54, 10), GOLD)


def alarm_clock(c):
    for x in (-1, 1):
        with c.moved(48, 0, wide=x):
            c.tube(line((20, 78), (28, 88)), STEEL, 5)
            c.solid(oval(26, 18, 15, 11, 35), GOLD)
    c.solid(oval(48, 52, 34), RED)
    c.flat(oval(48, 52, 24), WHITE)
    c.stroke(poly([(48, 36), (48, 53), (60, 59)], closed=False), NIGHT, 5)


def four_leaf_clover(c):
    c.tube(line((48, 46), (54, 70), (66, 88)), shade(GREEN), 4)
    with c.moved(46, 42):
        clover_leaves(c, 26, GREEN)


def fish_bank(c):
    c.solid(poly([(64, 52), (90, 28), (86, 52), (90, 76)], 6), ROSE)
    c.solid(oval(42, 54, 35, 29), ROSE)
    c.solid(rect(32, 27, 24, 7, 3), "#8C3F60", 0)
    c.solid(oval(44, 14, 11), GOLD)
    c.flat(oval(24, 48, 5.5), "#3B2735")
    c.stroke(line((46, 44), (51, 55), (46, 66)), light(ROSE), 4)


def horseshoe(c):
    with c.moved(48, 48, turn=10):
        horseshoe_shape(c, STEEL, 1.12)


def pocket_map(c):
    c.solid(poly([(10, 22), (34, 14), (62, 22), (86, 14), (86, 74), (62, 84), (34, 74), (10, 82)], 3), "#F6DDA8")
    c.flat(poly([(34, 18), (60, 25), (60, 78), (34, 70)]), "#E5C283")
    c.stroke(line((20, 66), (32, 50), (46, 56), (56, 42)), RED, 5)
    c.stroke(line((62, 28), (74, 42)), RED, 6)
    c.stroke(line((74, 28), (62, 42)), RED, 6)


def fuel_can(c):
    c.tube(line((62, 20), (78, 12)), STEEL, 8)
    c.solid(poly([(20, 24), (62, 18), (78, 34), (78, 86), (20, 86)], 7), GREEN)
    c.solid(rect(26, 14, 26, 11, 4), shade(GREEN))
    c.stroke(line((32, 46), (64, 76)), light(GREEN), 7)
    c.stroke(line((64, 46), (32, 76)), light(GREEN), 7)


def sleepy_pillow(c):
    c.solid(smooth([(10, 30), (30, 28), (48, 24), (70, 26), (88, 26), (84, 52), (88, 78), (66, 76), (46, 80), (26, 76),
                    (8, 80), (13, 54)]), LILAC)
    c.stroke(line((30, 52), (37, 58), (44, 52)), "#3B2735", 4.5)
    c.stroke(line((54, 52), (61, 58), (68, 52)), "#3B2735", 4.5)
    c.stroke(line((44, 66), (49, 69), (54, 66)), "#3B2735", 4)


def golden_fish(c):
    c.solid(poly([(60, 48), (88, 22), (83, 48), (88, 74)], 7), FIRE)
    c.solid(smooth([(8, 50), (26, 28), (54, 28), (74, 48), (54, 68), (26, 70)]), GOLD)
    c.flat(oval(25, 44, 5), "#3B2735")
    for x in (40, 52):
        c.stroke(line((x, 38), (x + 5, 48), (x, 58)), "#FFF6D2", 4)
    c.flat(star(78, 16, 10, 4, 4), WHITE)


def coupon_book(c):
    for turn, color in ((-12, FIRE), (4, RED)):
        with c.moved(46, 50, turn=turn):
            c.solid(rect(-36, -26, 74, 52, 7), color)
    with c.moved(47, 50, turn=4):
        percent_sign(c, WHITE, 1.25)


def silver_propeller(c):
    for turn in (0, 120, 240):
        with c.moved(48, 50, turn=turn):
            c.solid(smooth([(-4, -4), (-15, -26), (-3, -44), (11, -30), (5, -4)]), STEEL)
    c.solid(oval(48, 50, 11), GOLD)


def compass(c):
    c.solid(oval(48, 12, 9), GOLD)
    c.solid(oval(48, 52, 38), GOLD)
    c.flat(oval(48, 52, 28), WHITE)
    with c.moved(48, 52, turn=32):
        c.flat(poly([(-9, 0), (0, -25), (9, 0)]), RED)
        c.flat(poly([(-9, 0), (0, 25), (9, 0)]), NAVY)


def magic_dice(c):
    for x, y, turn, color in ((32, 34, -12, LILAC), (62, 62, 12, ROSE)):
        with c.moved(x, y, turn=turn):
            c.solid(rect(-24, -24, 48, 48, 10), color)
            for dx in (-10, 10):
                c.flat(oval(dx, dx, 5), WHITE)
                c.flat(oval(-dx, dx, 5), WHITE)
    c.flat(star(74, 20, 12, 5, 4), GOLD)


def treasure_chest(c):
    c.solid(poly([(12, 46), (16, 24), (32, 14), (64, 14), (80, 24), (84, 46)], 9), WOOD)
    c.solid(rect(12, 46, 72, 38, 5), WOOD)
    for x in (24, 64):
        c.solid(rect(x, 16, 9, 66, 2), GOLD, 0)
    c.solid(rect(38, 38, 20, 22, 5), GOLD)
    c.flat(oval(48, 48, 4), "#3B2735")


def night_lantern(c):
    c.tube(ring(48, 22, 14, 180, 360), STEEL, 4)
    c.solid(poly([(28, 32), (36, 18), (60, 18), (68, 32)], 4), NIGHT)
    c.solid(rect(27, 32, 42, 44, 6), "#FFE9A8")
    c.solid(smooth([(48, 40), (57, 56), (54, 68), (42, 68), (39, 56)]), FIRE, 0)
    c.solid(rect(22, 75, 52, 12, 5), NIGHT)


def waving_paw(c):
    c.solid(rect(28, 70, 40, 18, 6), RED)
    c.solid(smooth([(32, 74), (30, 40), (22, 26), (32, 10), (56, 8), (72, 20), (68, 40), (64, 74)]), WHITE)
    c.flat(oval(48, 36, 11, 9), ROSE)
    for x, y in ((32, 24), (44, 17), (58, 20)):
        c.flat(oval(x, y, 5, 6), ROSE)
    c.solid(oval(48, 70, 9), GOLD)


def turbo_engine(c):
    c.solid(poly([(70, 30), (90, 40), (90, 60), (70, 70)], 4), FIRE)
    c.solid(smooth([(14, 22), (48, 18), (74, 28), (74, 72), (48, 82), (14, 78)], tension=.8), STEEL)
    c.solid(oval(22, 50, 16, 31), NAVY)
    for turn in range(0, 180, 45):
        with c.moved(22, 50, turn=turn):
            c.stroke(line((0, -12), (0, 12)), SKY, 3)
    c.stroke(line((54, 30), (54, 70)), shade(shade(STEEL)), 5)


def tiny_globe(c):
    c.solid(rect(28, 80, 40, 10, 4), WOOD)
    c.tube(ring(46, 44, 37, -60, 110), GOLD, 5)
    c.solid(oval(46, 44, 29), SKY)
    c.flat(smooth([(24, 36), (36, 21), (50, 24), (44, 38), (48, 48), (36, 54), (32, 62), (24, 50)]), GREEN)
    c.flat(smooth([(56, 42), (70, 40), (66, 56), (58, 62)]), GREEN)


def golden_ticket(c):
    with c.moved(48, 48, turn=-14):
        c.solid(poly([(-42, -24), (42, -24), (42, -9), (35, 0), (42, 9), (42, 24), (-42, 24), (-42, 9), (-35, 0),
                      (-42, -9)], 3), GOLD)
        c.stroke(line((-20, -18), (-20, 18)), "#C7811F", 3)
        c.flat(star(9, 1, 17), WHITE)


def rainbow_gem(c):
    c.solid(poly([(26, 14), (70, 14), (90, 40), (48, 88), (6, 40)], 5), LILAC)
    c.flat(poly([(31, 40), (65, 40), (48, 80)]), "#FFD27C")
    c.flat(poly([(28, 19), (46, 19), (32, 36), (14, 36)]), ICE)
    c.flat(poly([(50, 19), (68, 19), (80, 36), (64, 36)]), "#F9A9C6")
    c.flat(poly([(48, 20), (61, 36), (35, 36)]), WHITE)
    c.flat(poly([(14, 42), (28, 42), (41, 72)]), "#A6E3B4")


def storm_in_a_jar(c):
    c.solid(both([(0, 24), (24, 26), (33, 42), (33, 78), (24, 88), (0, 90)]).moved(48, 0), "#9FC4EE")
    c.flat(smooth([(24, 46), (34, 38), (48, 42), (62, 37), (73, 48), (64, 56), (34, 56)]), NIGHT)
    c.solid(poly([(52, 50), (38, 68), (48, 68), (43, 84), (62, 63), (51, 63), (58, 50)], 2), GOLD)
    c.solid(rect(26, 10, 44, 16, 5), WOOD)


def royal_crown(c):
    c.solid(poly([(16, 82), (6, 28), (30, 46), (48, 12), (66, 46), (90, 28), (80, 82)], 4), GOLD)
    c.stroke(line((21, 70), (75, 70)), "#FFF6D2", 6)
    gem(c, 48, 52, 10, RED)
    for x, y in ((8, 25), (48, 11), (88, 25)):
        gem(c, x, y, 6.5, SKY)


def endless_hourglass(c):
    c.solid(poly([(22, 18), (74, 18), (74, 30), (54, 48), (74, 66), (74, 78), (22, 78), (22, 66), (42, 48), (22, 30)], 6),
            ICE)
    c.flat(poly([(32, 30), (64, 30), (48, 46)], 3), FIRE)
    c.flat(poly([(48, 54), (66, 74), (30, 74)], 3), FIRE)
    for y in (10, 74):
        c.solid(rect(16, y, 64, 13, 5), LILAC)


ARTIFACTS = [
    (101, COMMON, 1, INCOME, "Lucky Penny", lucky_penny),
    (102, COMMON, 1, SPEED, "Old Sneakers", old_sneakers),
    (103, COMMON, 1, AWAY, "Alarm Clock", alarm_clock),
    (104, COMMON, 1, LUCK, "Four-Leaf Clover", four_leaf_clover),
    (105, COMMON, 1, INCOME, "Fish Bank", fish_bank),
    (106, COMMON, 2, BIG_LUCK, "Horseshoe", horseshoe),
    (107, COMMON, 2, INCOME, "Pocket Map", pocket_map),
    (108, COMMON, 2, SPEED, "Fuel Can", fuel_can),
    (109, COMMON, 2, AWAY, "Sleepy Pillow", sleepy_pillow),
    (110, COMMON, 3, INCOME, "Golden Fish", golden_fish),
    (111, RARE, 2, DISCOUNT, "Coupon Book", coupon_book),
    (112, RARE, 3, SPEED, "Silver Propeller", silver_propeller),
    (113, RARE, 3, LUCK, "Compass", compass),
    (114, RARE, 3, BIG_LUCK, "Magic Dice", magic_dice),
    (115, RARE, 4, INCOME, "Treasure Chest", treasure_chest),
    (116, RARE, 4, AWAY, "Night Lantern", night_lantern),
    (117, RARE, 4, LUCK, "Waving Paw", waving_paw),
    (118, RARE, 5, SPEED, "Turbo Engine", turbo_engine),
    (119, EPIC, 5, LUCK, "Tiny Globe", tiny_globe),
    (120, EPIC, 5, DISCOUNT, "Golden Ticket", golden_ticket),
    (121, EPIC, 6, BIG_LUCK, "Rainbow Gem", rainbow_gem),
    (122, EPIC, 6, SPEED, "Storm in a Jar", storm_in_a_jar),
    (123, EPIC, 7, INCOME, "Royal Crown", royal_crown),
    (124, EPIC, 8, AWAY, "Endless Hourglass", endless_hourglass),
]


def pictures(shadow):
    for id, *_, cat in COACHES:
        for name, silhouette in (("", None), ("-locked", shadow)):
            yield f"cards/{id:03}{name}", Canvas(256, 256, -128, -246, 5, silhouette).fit(lambda c: draw_cat(c, cat))
    for id, *_, draw in ARTIFACTS:
        for name, silhouette in (("", None), ("-locked", shadow)):
            yield f"cards/{id:03}{name}", Canvas(96, 96, line_width=4, silhouette=silhouette).fit(draw)


# What it takes to come to a level from the one below: experience, and science for each rarity.
UPGRADES = {
    2: (20, 50, 80, 120),
    3: (50, 140, 220, 350),
    4: (100, 320, 500, 800),
    5: (200, 700, 1100, 1800),
    6: (400, 1500, 2400, 3800),
    7: (800, 3200, 5000, 8000),
    8: (1500, 6500, 10000, 16000),
    9: (3000, 13000, 20000, 32000),
    10: (6000, 26000, 40000, 65000),
}
SKILLS = {  # its picture, and the name of the parameter that it changes
    INCOME: ("Coin", "Income"),
    SPEED: ("Speed", "Speed"),
    LUCK: ("Clover", "TrackEarningCritChance"),
    BIG_LUCK: ("Dice", "TrackEarningCritAmount"),
    DISCOUNT: ("Percent", "UnitShopDiscount"),
    AWAY: ("Clock", "OfflineEarning"),
}
# A rarity has the colour of a kind of button, from its edge to its lightest.
RARITIES = {
    "Common": ("#4C9440", "#86CF63", "#CDEFB9", "#EDF9E4", "#173F1B"),
    "Rare": ("#3E8CB2", "#7CC8E6", "#BFE7F6", "#E6F6FC", "#123C52"),
    "Epic": ("#8558B8", "#C39AEB", "#E1CCF8", "#F4ECFD", "#35195A"),
}


def cards():
    for id, rarity, place, effect, cat in COACHES:
        yield id, cat.name, COACH, rarity, place, effect
    for id, rarity, place, effect, name, _ in ARTIFACTS:
        yield id, name, ARTIFACT, rarity, place, effect


def write(name, **fields):
    def value(content):
        if not isinstance(content, list):
            return json.dumps(content)
        return "[\n" + ",\n".join("    " + json.dumps(row) for row in content) + "\n  ]"
    text = ",\n".join(f'  "{key}": {value(content)}' for key, content in fields.items())
    (SETTINGS / f"{name}.json").write_text("{\n" + text + "\n}\n")


def main():
    write("CardSettingsDatabase", cardSettingsVos=[
        {"Id": id, "Name": name, "Type": kind, "Rarity": rarity, "MaxLevel": MAX_LEVEL, "RequiredMapLevel": place,
         "SkillId": 100 + id, "Notification": False} for id, name, kind, rarity, place, _ in cards()])
    write("CardsUpgradeDatabase", cardUpgradeVos=[
        {"Level": level, "Experience": experience, "Rarities": [
            {"Rarity": rarity, "Science": price} for rarity, price in enumerate(prices)]}
        for level, (experience, *prices) in UPGRADES.items()])
    write("CardStyleDatabase",
          defaultExperienceScaleColor="#7CC8E6",
          upgradableExperienceScaleColor="#86CF63",
          maxLevelLocalizatioinKey="Ui.Card.MaxLevel",
          cardRarityStyleVos=[
              {"Rarity": number, "HeaderRibbonColor": face, "FrameColor": edge,
               "BackgroundColor": soft, "ItemBackground": face, "ItemPanel": pale,
               "SkillDescriptionBackgroundColor": pale, "SkillDescriptionTextColor": text,
               "SkillImageBackgroundColor": face, "LocalizationKey": f"Ui.Card.Rarity.{name}",
               "RewardLocalizationKey": f"Ui.Card.Reward.{name}", "SingleCardIconColor": face}
              for number, (name, (edge, face, soft, pale, text)) in enumerate(RARITIES.items())],
          cardStyleVos=[
              {"Id": id, "CardImage": f"Card{id}", "CardImageLocked": f"Card{id}Locked", "CardProfileImage": f"Card{id}",
               "DescriptionKey": f"Card.{name}.Words", "SkillStyle": {
                   "ImageKey": SKILLS[effect][0], "SkillName": effect, "CardSkillImageKey": SKILLS[effect][0],
                   "DescriptionKey": f"Ui.Card.{'Coach' if kind == COACH else 'Artifact'}.{effect}",
                   "ShortDescriptionKey": f"Ui.SelectCoach.Skill.{effect}"}}
              for id, name, kind, _, _, effect in cards()])
    icons = json.loads((SETTINGS / "IconsDatabase.json").read_text())
    for id, *_ in cards():
        icons["sprites"][f"Card{id}"] = f"cards/{id:03}"
        icons["sprites"][f"Card{id}Locked"] = f"cards/{id:03}-locked"
    icons["sprites"] = dict(sorted(icons["sprites"].items()))
    (SETTINGS / "IconsDatabase.json").write_text(json.dumps(icons, indent=2) + "\n")


if __name__ == "__main__":
    main()
