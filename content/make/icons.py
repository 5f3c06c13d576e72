"""The icons: one family on a 96 x 96 field. Their outlines let them stand on either theme."""
from cats import HEADS, draw_ear, draw_eyes, mouth
from drawing import Canvas, light, line, oval, poly, rect, ring, shade, smooth, star
from wardrobe import GOLD, STEEL, WOOD

MILK, PLUM, RED, ORANGE, GREEN = "#FFF7EC", "#5B4A63", "#F0705F", "#FFA33D", "#86CF63"
TEAL, SKY, LILAC, ROSE = "#63C7B2", "#7CC8E6", "#B99AEC", "#F07FA8"
ICONS = {}


def icon(draw):
    ICONS[draw.__name__.strip("_").replace("_", "-")] = draw
    return draw


def cat_head(c, x, y, scale, fur="#F4A65C", eyes="big"):
    with c.moved(x, y + 128 * scale, scale):
        for mirror in (True, False):
            with c.moved(mirror=mirror):
                draw_ear(c, "point", fur, "")
        c.solid(HEADS["round"], fur, .1)
        draw_eyes(c, eyes)
        c.flat(poly([(-10, -108, 3), (10, -108, 3), (0, -96, 3)]), "#D9606B")
        c.stroke(mouth(), "#3B2735", 2.5)


def arrow_head(c, points, color=MILK):
    c.tube(poly(points, closed=False), color, 10)


# The tabs

@icon
def home(c):
    c.solid(poly([(12, 84), (12, 44), (20, 24), (48, 12), (76, 24), (84, 44), (84, 84)], 14), RED)
    c.solid(poly([(24, 84), (24, 52), (48, 34), (72, 52), (72, 84)], 11), "#FFE9B8")
    cat_head(c, 48, 68, .2)


@icon
def shop(c):
    c.solid(rect(16, 38, 64, 46, 7), "#FFE9B8")
    c.solid(rect(24, 52, 20, 32, 4), SKY)
    c.solid(rect(52, 54, 20, 16, 4), SKY)
    c.solid(poly([(18, 12), (78, 12), (88, 40), (8, 40)], 5), RED)
    for x in (28, 58):
        c.flat(poly([(x, 14.5), (x + 10, 14.5), (x + (10 if x < 40 else 14), 37),
                     (x - (4 if x < 40 else -1), 37)]), MILK)
    for x in (18, 38, 58, 78):
        c.solid(oval(x, 41, 10, 8), MILK if x in (38, 78) else RED, 0)


@icon
def events(c):
    c.solid(rect(12, 18, 72, 68, 10), MILK)
    c.solid(rect(12, 18, 72, 22, 8), RED)
    for x in (28, 60):
        c.solid(rect(x, 8, 9, 19, 4), STEEL)
    c.solid(star(48, 63, 20, 10), GOLD)


@icon
def quest(c):
    c.solid(rect(16, 14, 64, 72, 9), WOOD)
    c.solid(rect(24, 24, 48, 54, 4), MILK, 0)
    c.solid(rect(32, 8, 32, 18, 7), STEEL)
    for y, paint in ((39, GREEN), (53, GREEN), (67, "#D9C1A0")):
        c.stroke(poly([(30, y), (34, y + 4), (41, y - 4)], closed=False), paint, 5)
        c.stroke(line((50, y), (64, y)), "#CDB9C2", 5)


@icon
def tournament(c):
    for x in (-1, 1):
        with c.moved(48, 0, wide=x):
            c.tube(line((20, 24), (38, 22), (36, 42), (18, 48)), GOLD, 5)
    c.solid(poly([(22, 12), (74, 12), (72, 40), (58, 60), (38, 60), (24, 40)], 8), GOLD)
    c.solid(rect(41, 58, 14, 14, 2), GOLD)
    c.solid(rect(26, 70, 44, 16, 6), WOOD)
    c.flat(star(48, 34, 14), MILK)


@icon
def withdraw(c):
    c.solid(smooth([(66, 20), (28, 12), (14, 26), (20, 40), (70, 36)]), shade(WOOD))
    c.solid(rect(10, 26, 74, 58, 13), WOOD)
    c.stroke(line((20, 38), (74, 38)), light(WOOD), 4)
    c.solid(rect(56, 44, 34, 24, 11), "#8C5A3C")
    c.solid(oval(69, 56, 7), GOLD)


# Currencies

@icon
def coin(c):
    c.solid(oval(48, 48, 40), GOLD)
    c.solid(oval(48, 48, 29), "#FFDE7A", 0, 3.5, "#DB9726")
    c.flat(poly([(30, 60, 12), (29, 30, 3), (41, 37, 2), (55, 37, 2), (67, 30, 3), (66, 60, 12),
                 (48, 68, 12)]), "#E39B2C")
    c.stroke(ring(48, 48, 34.5, 200, 250), "#FFF6D2", 5)


@icon
def science(c):
    c.solid(poly([(36, 12), (60, 12), (60, 38), (84, 78), (76, 88), (20, 88), (12, 78), (36, 38)], 7),
            "#E6F5F4")
    c.flat(poly([(31, 54), (65, 54), (79, 78), (74, 84.5), (22, 84.5), (17, 78)], 5), TEAL)
    c.flat(oval(40, 70, 6), "#B8EBDF")
    c.flat(oval(56, 64, 4), "#B8EBDF")
    c.flat(oval(60, 76, 4.5), "#B8EBDF")
    c.solid(rect(29, 7, 38, 12, 5), STEEL)


@icon
def hard(c):
    c.solid(poly([(26, 14), (70, 14), (90, 40), (48, 88), (6, 40)], 5), ROSE)
    c.flat(poly([(31, 40), (65, 40), (48, 80)]), "#F9A9C6")
    c.flat(poly([(28, 19), (46, 19), (32, 36), (14, 36)]), "#FFD6E5")
    c.flat(poly([(50, 19), (68, 19), (80, 36), (64, 36)]), "#F9A9C6")
    c.flat(poly([(48, 20), (61, 36), (35, 36)]), "#FFEAF2")


@icon
def freeze(c):
    for turn in (0, 60, 120):
        with c.moved(48, 48, turn=turn):
            c.tube(line((0, -36), (0, 36)) + poly([(-11, -33), (0, -22), (11, -33)], closed=False)
                   + poly([(-11, 33), (0, 22), (11, 33)], closed=False), "#BDEBF7", 7, "#3E7FB0")
    for turn in (0, 60, 120):
        with c.moved(48, 48, turn=turn):
            c.stroke(line((0, -36), (0, 36)), "#BDEBF7", 7)
    c.flat(oval(48, 48, 6), "#FFFFFF")


# Things of the game

@icon
def gift(c):
    c.solid(rect(16, 42, 64, 44, 6), LILAC)
    c.solid(rect(10, 28, 76, 20, 6), light(LILAC))
    c.solid(rect(40, 29, 16, 57, 2), GOLD, 0)
    for x in (-1, 1):
        with c.moved(48, 0, wide=x):
            c.solid(smooth([(2, 26), (12, 8), (30, 8), (26, 24)]), GOLD)
    c.solid(oval(48, 25, 7), GOLD)


@icon
def cat(c):
    cat_head(c, 48, 54, .56)


@icon
def cats(c):
    cat_head(c, 30, 36, .34, "#AEB6CC")
    cat_head(c, 66, 36, .34, "#FFF7EC")
    cat_head(c, 48, 62, .4)


PADS = [oval(x, y, 10, 13, turn) for x, y, turn in ((20, 42, -24), (38, 24, -8), (60, 24, 8), (77, 42, 24))]
PADS.append(smooth([(48, 44), (66, 56), (74, 76), (60, 86), (48, 82), (36, 86), (22, 76), (30, 56)]))


@icon
def paw(c):
    for pad in PADS:
        c.solid(pad, "#F5A3BC")


@icon
def paw_white(c):  # for any tint
    for pad in PADS:
        c.flat(pad, "#FFFFFF")


@icon
def box(c):
    c.solid(poly([(14, 34), (82, 34), (76, 86), (20, 86)], 6), "#D9A468")
    c.solid(poly([(8, 30), (24, 14), (72, 14), (88, 30), (84, 42), (12, 42)], 5), "#EBC48E")
    c.flat(rect(41, 16.5, 14, 38, 2), "#FFF0CE")


@icon
def hangar(c):
    c.solid(poly([(8, 86), (8, 46), (18, 22), (48, 10), (78, 22), (88, 46), (88, 86)], 14), SKY)
    c.solid(poly([(22, 86), (22, 54), (48, 34), (74, 54), (74, 86)], 13), "#FFE9B8")
    c.tube(line((48, 50), (48, 76)) + line((35, 63), (61, 63)), GREEN, 7)


@icon
def place(c):
    c.tube(rect(16, 22, 64, 52, 24), "#7C7A92", 15)
    c.stroke(rect(16, 22, 64, 52, 24), MILK, 2.5)
    c.solid(rect(42, 62, 12, 24, 2), MILK)
    c.tube(line((48, 38), (48, 58)) + line((38, 48), (58, 48)), GREEN, 5)


@icon
def medal(c):
    c.solid(poly([(32, 6), (46, 6), (52, 42), (38, 42)], 2), RED)
    c.solid(poly([(64, 6), (50, 6), (44, 42), (58, 42)], 2), SKY)
    c.solid(oval(48, 60, 28), GOLD)
    c.solid(star(48, 60, 17), MILK, 0)


@icon
def _star(c):
    c.solid(star(48, 51, 44, 23), GOLD)
    c.flat(oval(36, 38, 8, 5, -40), "#FFF6D2")


@icon
def clock(c):
    c.solid(oval(48, 50, 37), SKY)
    c.solid(oval(48, 50, 27), MILK, 0)
    c.stroke(poly([(48, 33), (48, 51), (60, 58)], closed=False), PLUM, 6)
    c.solid(rect(40, 4, 16, 11, 4), GOLD)


@icon
def speed(c):
    c.solid(poly([(56, 6), (16, 54), (42, 54), (34, 90), (80, 38), (53, 38), (66, 8)], 4), GOLD)
    c.flat(poly([(55, 14), (28, 48), (40, 48)], 2), "#FFF6D2")


@icon
def magnet(c):
    c.tube(line((22, 78), (22, 40), (48, 16), (74, 40), (74, 78)), RED, 17)
    for x in (22, 74):
        c.solid(rect(x - 11, 66, 22, 20, 3), MILK)


@icon
def merge(c):
    cat_head(c, 23, 68, .25)
    cat_head(c, 73, 68, .25)
    cat_head(c, 48, 26, .3, "#FFCB45")
    arrow_head(c, [(40, 62), (48, 54), (56, 62)], GREEN)


@icon
def energy(c):
    c.solid(rect(18, 16, 60, 72, 12), MILK)
    c.solid(rect(34, 7, 28, 12, 4), STEEL)
    c.flat(rect(25, 44, 46, 37, 6), GREEN)
    c.flat(poly([(52, 26), (32, 56), (46, 56), (42, 78), (64, 46), (50, 46)], 2), PLUM)


@icon
def spin(c):
    c.solid(oval(48, 52, 37), GOLD)
    colors = (RED, MILK, SKY, MILK, GREEN, MILK, LILAC, MILK)
    for i, color in enumerate(colors):
        with c.moved(48, 52, turn=45 * i):
            c.flat(poly([(0, 0), (-11.5, -27.5), (0, -30), (11.5, -27.5)]), color)
    c.solid(oval(48, 52, 9), GOLD)
    c.solid(poly([(36, 4), (60, 4), (48, 28)], 4), RED)


@icon
def dice(c):
    with c.moved(48, 48, turn=-10):
        c.solid(rect(-34, -34, 68, 68, 15), MILK)
        for x, y in ((-16, -16), (16, -16), (0, 0), (-16, 16), (16, 16)):
            c.flat(oval(x, y, 7), RED if x == 0 else PLUM)


@icon
def bingo(c):
    c.solid(rect(12, 12, 72, 74, 10), ROSE)
    for i in range(9):
        x, y = 19 + i % 3 * 20, 24 + i // 3 * 19
        c.flat(rect(x, y, 17, 16, 3), GOLD if i in (0, 4, 8) else MILK)
    c.stroke(line((26, 18), (70, 18)), MILK, 4)


@icon
def cards(c):
    for turn, color in ((-16, SKY), (4, LILAC)):
        with c.moved(48, 56, turn=turn):
            c.solid(rect(-26, -42, 50, 68, 8), color)
    with c.moved(56, 54, turn=14):
        c.solid(rect(-25, -36, 50, 68, 8), MILK)
        c.solid(star(0, -2, 18), GOLD)


@icon
def capsule(c):
    c.solid(oval(48, 48, 32, 42), GREEN)
    c.flat(oval(36, 27, 5, 9, 32), "#FFFFFF", .75)
    c.solid(rect(11, 41, 74, 14, 6), MILK)
    c.solid(oval(48, 48, 12), GOLD)


# A card of each rarity

def card(c, color):
    with c.moved(48, 50, turn=8):
        c.solid(rect(-27, -40, 54, 80, 10), color)
        c.solid(rect(-18, -31, 36, 62, 6), MILK)
        c.solid(star(0, 0, 15), color)


@icon
def card_common(c):
    card(c, GREEN)


@icon
def card_rare(c):
    card(c, SKY)


@icon
def card_epic(c):
    card(c, LILAC)


@icon
def coach(c):
    c.tube(line((52, 30), (62, 12), (80, 16)), RED, 5)
    c.solid(poly([(8, 30), (62, 30), (62, 44), (8, 50)], 5), SKY)
    c.solid(oval(60, 56, 27), SKY)
    c.solid(oval(60, 56, 11), "#3E7FB0", 0)


@icon
def friends(c):
    cat_head(c, 32, 54, .4, "#AEB6CC")
    cat_head(c, 66, 58, .4)
    c.solid(oval(50, 20, 10, 9), RED)


@icon
def crown(c):
    c.solid(poly([(16, 80), (8, 30), (30, 46), (48, 14), (66, 46), (88, 30), (80, 80)], 4), GOLD)
    c.stroke(line((22, 70), (74, 70)), "#FFF6D2", 6)
    c.solid(oval(48, 53, 8), RED)
    for x, y in ((9, 27), (48, 12), (87, 27)):
        c.solid(oval(x, y, 6), SKY)


@icon
def fish(c):
    c.solid(poly([(62, 48), (90, 26), (84, 48), (90, 70)], 6), SKY)
    c.solid(smooth([(8, 50), (28, 28), (56, 28), (74, 48), (56, 68), (28, 70)]), SKY)
    c.flat(oval(25, 44, 5), PLUM)
    for x in (42, 54):
        c.stroke(line((x, 38), (x + 5, 48), (x, 58)), light(SKY), 4)


@icon
def bell(c):
    c.solid(oval(48, 80, 11), ORANGE)
    c.solid(smooth([(48, 10), (70, 22), (74, 54), (86, 74), (48, 77), (10, 74), (22, 54), (26, 22)],
                   tension=.8), GOLD)
    c.stroke(line((36, 30), (34, 52)), "#FFF6D2", 6)


@icon
def envelope(c):
    c.solid(rect(9, 20, 78, 58, 9), MILK)
    c.stroke(poly([(14, 28), (48, 54), (82, 28)], 6, closed=False), "#C9B4B0", 5)
    c.solid(oval(48, 54, 10), RED)


@icon
def globe(c):
    c.solid(oval(48, 48, 39), SKY)
    c.flat(smooth([(20, 34), (36, 16), (52, 22), (44, 36), (50, 48), (36, 56), (34, 70), (20, 56)]), GREEN)
    c.flat(smooth([(62, 44), (80, 42), (78, 60), (64, 74), (56, 60)]), GREEN)


@icon
def settings(c):
    with c.moved(48, 48):
        c.solid(star(0, 0, 43, 31, 8, radius=7), STEEL)
        c.solid(oval(0, 0, 14), PLUM, 0)


@icon
def sound(c):
    c.solid(poly([(10, 34), (28, 34), (50, 14), (50, 82), (28, 62), (10, 62)], 6), SKY)
    c.tube(ring(46, 48, 18, -42, 42) + ring(46, 48, 34, -42, 42), MILK, 5)


@icon
def music(c):
    c.tube(poly([(34, 70), (34, 22), (76, 14), (76, 62)], 3, closed=False), LILAC, 7)
    c.solid(oval(25, 72, 14, 11, -15), LILAC)
    c.solid(oval(67, 64, 14, 11, -15), LILAC)


@icon
def vibration(c):
    c.solid(rect(30, 10, 36, 76, 8), TEAL)
    c.flat(rect(36, 21, 24, 46, 3), MILK)
    c.flat(oval(48, 76, 3.5), MILK)
    for x in (-1, 1):
        with c.moved(48, 48, wide=x):
            c.tube(line((31, -15), (31, 15)), MILK, 4)


@icon
def theme(c):
    c.solid(oval(48, 48, 38), GOLD)
    c.flat(smooth([(48, 13), (70, 21), (83, 48), (70, 75), (48, 83), (62, 48)], tension=.9), "#4F4C8C")
    c.flat(star(70, 42, 7), MILK)


@icon
def user(c):
    c.solid(oval(48, 48, 41), SKY)
    cat_head(c, 48, 54, .4)


# Signs

@icon
def close(c):
    c.tube(line((24, 24), (72, 72)) + line((72, 24), (24, 72)), RED, 13)


@icon
def back(c):
    c.tube(line((24, 48), (76, 48)) + poly([(46, 22), (20, 48), (46, 74)], 3, closed=False), SKY, 12)


@icon
def arrow(c):
    c.tube(poly([(36, 20), (64, 48), (36, 76)], 4, closed=False), SKY, 13)


@icon
def up(c):
    c.solid(poly([(48, 8), (84, 46), (64, 46), (64, 86), (32, 86), (32, 46), (12, 46)], 6), GREEN)


@icon
def plus(c):
    c.solid(poly([(36, 12), (60, 12), (60, 36), (84, 36), (84, 60), (60, 60), (60, 84), (36, 84), (36, 60),
                  (12, 60), (12, 36), (36, 36)], 5), GREEN)


@icon
def minus(c):
    c.solid(rect(12, 36, 72, 24, 7), RED)


@icon
def check(c):
    c.tube(poly([(18, 50), (40, 72), (78, 26)], 4, closed=False), GREEN, 15)


@icon
def lock(c):
    c.tube(line((30, 48), (30, 28), (48, 14), (66, 28), (66, 48)), STEEL, 9)
    c.solid(rect(16, 42, 64, 44, 11), GOLD)
    c.flat(oval(48, 60, 7), PLUM)
    c.stroke(line((48, 62), (48, 74)), PLUM, 6)


@icon
def eye(c):
    c.solid(smooth([(6, 48), (26, 24), (48, 17), (70, 24), (90, 48), (70, 72), (48, 79), (26, 72)]), MILK)
    c.solid(oval(48, 48, 19), GREEN, 0)
    c.flat(oval(48, 48, 7, 15), PLUM)
    c.flat(oval(55, 40, 4), MILK)


@icon
def eye_off(c):
    eye(c)
    c.tube(line((16, 16), (80, 80)), RED, 8)


@icon
def ads(c):
    c.solid(rect(8, 18, 80, 60, 12), RED)
    c.solid(poly([(38, 32), (64, 48), (38, 64)], 4), MILK, 0)


@icon
def visitor(c):
    c.solid(oval(48, 38, 27, 28), "#D5F0F7")
    cat_head(c, 48, 55, .26, "#B99AEC")
    c.solid(oval(48, 62, 42, 17), TEAL)
    for x, y in ((20, 60), (38, 69), (58, 69), (76, 60)):
        c.flat(oval(x, y, 4.5), GOLD)


@icon
def info(c):
    c.solid(oval(48, 48, 39), SKY)
    c.flat(oval(48, 28, 7), MILK)
    c.stroke(line((48, 45), (48, 68)), MILK, 12)


@icon
def warning(c):
    c.solid(poly([(48, 6), (92, 86), (4, 86)], 12), GOLD)
    c.stroke(line((48, 36), (48, 56)), PLUM, 10)
    c.flat(oval(48, 71, 6), PLUM)


@icon
def percent(c):
    c.solid(star(48, 48, 44, 37, 12, radius=6), RED)
    c.stroke(line((34, 62), (62, 34)), MILK, 6)
    for x in (36, 60):
        c.stroke(oval(x, x, 5), MILK, 5)


@icon
def swap(c):
    for turn in (0, 180):
        with c.moved(48, 48, turn=turn):
            c.tube(line((-18, 30), (-18, -22)), SKY, 11)
            c.solid(poly([(-18, -42), (1, -18), (-37, -18)], 4), SKY)


# The streak is a flame with whiskers

def flame(c, outside, inside, eyes):
    c.solid(smooth([(48, 6), (58, 24), (74, 22), (80, 44), (82, 64), (68, 84), (48, 89), (28, 84), (14, 64),
                    (16, 44), (20, 24), (37, 27)]), outside)
    c.solid(smooth([(49, 38), (62, 50), (68, 66), (60, 79), (48, 82), (36, 79), (28, 66), (35, 50)]), inside, 0, 1)
    with c.moved(48, 122, .46):
        draw_eyes(c, eyes)
        c.stroke(mouth(), "#3B2735", 2.2)
    for x in (-1, 1):
        with c.moved(48, 0, wide=x):
            c.stroke(line((25, 70), (37, 67)), PLUM, 2.5)
            c.stroke(line((25, 75), (36, 77)), PLUM, 2.5)


@icon
def streak(c):
    flame(c, "#FF7A3D", "#FFD65C", "round")


@icon
def streak_off(c):
    flame(c, "#A9A2B5", "#D9D3E0", "sleepy")


@icon
def streak_frozen(c):
    flame(c, "#6DBDE3", "#D3F1FB", "happy")


# A pilot's wings tell his status

def wings(c, metal, stone):
    for x in (-1, 1):
        with c.moved(48, 0, wide=x):
            c.solid(poly([(4, 44), (44, 22), (46, 40), (38, 54), (28, 64), (4, 68)], 8), metal)
            c.stroke(line((14, 54), (38, 40)), light(metal), 4)
    c.solid(star(48, 50, 27, 14), metal)
    c.solid(oval(48, 50, 9), stone)


@icon
def status_standard(c):
    wings(c, WOOD, MILK)


@icon
def status_silver(c):
    wings(c, STEEL, SKY)


@icon
def status_gold(c):
    wings(c, GOLD, RED)


@icon
def status_platinum(c):
    wings(c, LILAC, ROSE)


@icon
def status_weekly_silver(c):
    wings(c, STEEL, TEAL)
    c.solid(oval(74, 74, 17), MILK)
    c.stroke(poly([(74, 64), (74, 75), (81, 79)], closed=False), PLUM, 5)


# The medals of the first places

DIGITS = {
    0: [oval(0, 0, 8, 15)],
    1: [poly([(-6, -8), (2, -15), (2, 15)], closed=False)],
    2: [smooth([(-9, -8), (0, -15), (8, -8), (3, 3), (-9, 15)], closed=False), line((-9, 15), (10, 15))],
    3: [smooth([(-8, -12), (1, -15), (7, -8), (-1, -1)], closed=False),
        smooth([(-1, -1), (9, 6), (1, 15), (-9, 11)], closed=False)],
    4: [poly([(4, 15), (4, -15), (-10, 6), (10, 6)], closed=False)],
    5: [poly([(8, -15), (-6, -15), (-7, -2)], closed=False),
        smooth([(-7, -2), (3, -4), (9, 5), (1, 15), (-8, 11)], closed=False)],
    6: [smooth([(6, -15), (-5, -5), (-8, 6)], closed=False), oval(0, 6, 8, 9)],
    7: [poly([(-9, -15), (9, -15), (-2, 15)], closed=False)],
    8: [oval(0, -8, 6.5, 7), oval(0, 7, 8.5, 8)],
    9: [oval(0, -6, 8, 9), smooth([(8, -6), (5, 5), (-6, 15)], closed=False)],
}


def leader(place):
    metal, band = {1: (GOLD, RED), 2: (STEEL, SKY), 3: ("#E39A62", GREEN)}.get(place, (MILK, LILAC))

    def draw(c):
        for x in (-1, 1):
            with c.moved(48, 0, wide=x):
                c.solid(poly([(2, 48), (24, 56), (22, 92), (12, 82), (2, 90)], 2), band)
        c.solid(star(48, 42, 40, 34, 14, radius=5), metal)
        c.solid(oval(48, 42, 27), light(metal), 0)
        digits = [int(digit) for digit in str(place)]
        for i, digit in enumerate(digits):
            with c.moved(48 + 20 * (i - (len(digits) - 1) / 2), 42, .78 if len(digits) > 1 else 1):
                for stroke in DIGITS[digit]:
                    c.stroke(stroke, PLUM, 7)
    return draw


for _place in range(1, 11):
    ICONS[f"leader-{_place}"] = leader(_place)


def make(name):
    return Canvas(96, 96, line_width=4.5).fit(lambda c: ICONS[name](c))
