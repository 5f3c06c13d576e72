#!/usr/bin/env python3
"""The bingo: what there is to collect in each season, and the pictures of it. Run it after changing an item or a reward,
to write the tables of the bingo into content/settings; the pictures are drawn by pictures.py."""
import json
from pathlib import Path

from drawing import Canvas, both, light, line, oval, poly, rect, ring, smooth, star
from icons import cat_head
from things import capsule_half
from wardrobe import FIRE, GOLD, GREEN, ICE, NAVY, NIGHT, RED, SKY, STEEL, WHITE, WOOD, gem

SETTINGS = Path(__file__).resolve().parent.parent / "settings"
LILAC, ROSE, TEAL, INK, SAND = "#B99AEC", "#F07FA8", "#63C7B2", "#3B2735", "#F6DDA8"
COMMON, UNCOMMON, RARE, MYSTIC, LEGENDARY = range(5)    # EBingoItemRarity


def eye(c, x, y, size=5):
    c.flat(oval(x, y, size), INK)
    c.flat(oval(x - size * .3, y - size * .35, size * .35), "#FFFFFF")


def smile(c, x, y, size=7):
    c.stroke(line((x - size, y), (x, y + size * .6), (x + size, y)), INK, 3)


# Items lie on a field of 96 x 96, as icons do. First those of the sea.

def seashell(c):
    c.solid(smooth([(48, 84), (20, 66), (8, 40), (20, 22), (48, 12), (76, 22), (88, 40), (76, 66)]), "#FFC9A3")
    for x, top in ((-26, 30), (-13, 20), (0, 17), (13, 20), (26, 30)):
        c.stroke(line((48 + x * .2, 78), (48 + x * 1.15, top)), "#E58F6B", 4.5)
    c.solid(poly([(32, 76), (64, 76), (58, 88), (38, 88)], 5), "#E58F6B")


def crab(c):
    for side in (-1, 1):
        with c.moved(48, 0, wide=side):
            for y in (62, 72, 81):
                c.tube(line((24, y - 6), (38, y)), RED, 4)
            c.tube(line((24, 50), (34, 36)), RED, 6)
            c.solid(smooth([(26, 34), (24, 18), (34, 8), (37, 22), (46, 14), (46, 30), (36, 38)]), RED)
            c.tube(line((9, 44), (10, 32)), RED, 4)
            c.solid(oval(10, 28, 7), WHITE, 0)
            eye(c, 10, 28, 3.5)
    c.solid(oval(48, 62, 30, 21), RED)
    smile(c, 48, 66)


def seahorse(c):
    c.solid(smooth([(66, 42), (84, 48), (80, 62), (66, 58)]), GOLD)
    c.tube(smooth([(56, 60), (58, 76), (48, 87), (35, 80), (40, 70), (47, 75)], closed=False), "#FFA33D", 9)
    c.solid(smooth([(44, 34), (64, 34), (72, 50), (64, 68), (50, 70), (50, 56), (42, 48)]), "#FFA33D")
    c.solid(poly([(10, 30), (32, 24), (34, 36), (10, 39)], 4), "#FFA33D")
    c.solid(smooth([(28, 28), (36, 12), (54, 10), (62, 24), (54, 38), (38, 38)]), "#FFA33D")
    c.solid(poly([(46, 12), (52, 2), (57, 10), (66, 8), (63, 20)], 3), GOLD)
    for y in (46, 55, 63):
        c.stroke(line((54, y), (66, y - 1)), "#FFE0A8", 4)
    eye(c, 42, 24, 4.5)


def starfish(c):
    c.solid(star(48, 50, 44, 24, radius=13), ROSE)
    for x, y in ((48, 22), (22, 42), (74, 42), (33, 72), (63, 72)):
        c.flat(oval(x, y, 4), "#FFD3E2")
    eye(c, 40, 46)
    eye(c, 56, 46)
    smile(c, 48, 55)


def pufferfish(c):
    for turn in range(0, 360, 30):
        with c.moved(46, 48, turn=turn):
            c.solid(poly([(-6, -30), (0, -43), (6, -30)], 1), "#E0A24A", 0)
    c.solid(poly([(76, 46), (92, 34), (90, 50), (92, 64)], 4), FIRE)
    c.solid(oval(46, 48, 33), GOLD)
    c.flat(smooth([(18, 58), (46, 52), (74, 58), (62, 76), (46, 80), (30, 76)]), "#FFF3D6")
    eye(c, 30, 42, 6.5)
    eye(c, 56, 42, 6.5)
    c.solid(oval(43, 58, 6, 5), "#C7657A", 0, 3)


def coral(c):
    arms = [smooth(points, closed=False) for points in (
        [(48, 78), (47, 58), (32, 40), (30, 20)], [(46, 62), (64, 46), (68, 18)], [(33, 42), (16, 34), (14, 22)],
        [(62, 48), (80, 44), (84, 32)], [(48, 62), (48, 36), (50, 14)])]
    for arm in arms:
        c.tube(arm, "#FF8A7A", 10)
    for arm in arms:
        c.stroke(arm, "#FF8A7A", 10)
    c.solid(smooth([(14, 88), (22, 76), (48, 72), (74, 76), (82, 88)]), SAND)


def bottle_message(c):
    with c.moved(48, 50, turn=32):
        c.solid(rect(-8, -47, 16, 15, 4), WOOD)
        c.solid(both([(0, -34), (9, -34), (9, -20), (21, -8), (21, 36), (14, 42), (0, 42)]), "#BFE9DC")
        c.solid(rect(-12, -2, 24, 34, 4), SAND, 0, 3)
        for y in (6, 14, 22):
            c.stroke(line((-6, y), (6, y)), "#B98A4E", 3)
        c.stroke(line((-15, -2), (-15, 24)), "#FFFFFF", 4, .9)


def octopus(c):
    for side in (-1, 1):
        with c.moved(48, 0, wide=side):
            c.tube(smooth([(20, 52), (34, 66), (42, 58), (40, 50)], closed=False), LILAC, 9)
            c.tube(smooth([(14, 58), (24, 78), (36, 82), (38, 74)], closed=False), LILAC, 9)
            c.tube(smooth([(6, 58), (8, 78), (16, 88)], closed=False), LILAC, 9)
    c.solid(smooth([(20, 54), (14, 28), (28, 8), (48, 4), (68, 8), (82, 28), (76, 54), (62, 66), (34, 66)]), LILAC)
    for x, y in ((30, 18), (42, 12), (24, 28)):
        c.flat(oval(x, y, 3.5), light(LILAC))
    eye(c, 36, 40, 7)
    eye(c, 60, 40, 7)
    smile(c, 48, 52, 6)
    for x in (26, 70):
        c.flat(oval(x, 50, 5, 3.5), ROSE)


def sea_turtle(c):
    c.solid(smooth([(30, 60), (14, 84), (26, 88), (44, 68)]), GREEN)
    c.solid(smooth([(62, 62), (80, 82), (88, 74), (76, 56)]), GREEN)
    c.solid(smooth([(8, 46), (6, 30), (18, 22), (32, 28), (34, 44), (22, 52)]), GREEN)
    c.solid(smooth([(24, 56), (32, 30), (54, 20), (78, 30), (90, 58), (58, 68)]), "#B9804E")
    for points in ([(44, 34), (58, 30), (66, 40), (56, 50), (42, 46)], [(72, 40), (80, 52), (66, 56), (62, 51)],
                   [(36, 50), (50, 56), (40, 61), (31, 57)]):
        c.flat(poly(points, 4), "#E0B27A")
    eye(c, 16, 34, 5)
    c.stroke(line((10, 43), (17, 45), (23, 42)), INK, 3)


def anchor(c):
    c.tube(ring(48, 17, 9, 0, 359), STEEL, 5)
    c.tube(smooth([(12, 54), (20, 76), (48, 85), (76, 76), (84, 54)], closed=False), STEEL, 9)
    c.tube(line((48, 30), (48, 82)), STEEL, 9)
    c.tube(line((28, 38), (68, 38)), STEEL, 8)
    for side in (-1, 1):
        with c.moved(48, 0, wide=side):
            c.solid(poly([(25, 58), (38, 40), (47, 60)], 3), STEEL)
    c.stroke(smooth([(42, 10), (64, 30), (36, 50), (62, 66)], closed=False), SAND, 6)


def purrmaid(c):
    c.solid(smooth([(74, 40), (66, 14), (80, 20), (86, 28), (96, 22), (94, 44), (82, 52)]), GOLD)
    c.solid(smooth([(22, 60), (50, 58), (62, 66), (72, 58), (74, 38), (86, 42), (88, 66), (72, 86), (44, 90), (24, 80)]), TEAL)
    for x, y in ((34, 71), (46, 71), (58, 75), (40, 80), (52, 82), (70, 72), (80, 60)):
        c.stroke(ring(x, y, 4.5, 10, 170), light(TEAL), 3)
    cat_head(c, 36, 44, .42, "#FFD9A0")
    c.solid(poly([(22, 18), (17, 0), (28, 8), (36, -4), (44, 8), (55, 0), (50, 18)], 3), GOLD)
    gem(c, 36, 11, 4, RED)


def jellyfish(c):
    for i, x in enumerate((24, 36, 48, 60, 72)):
        end = 90 if i % 2 == 0 else 82
        c.tube(smooth([(x, 46), (x + 6, 58), (x - 5, 70), (x + 3, end)], closed=False), "#F9B7D4", 4)
    c.solid(smooth([(8, 50), (12, 24), (30, 8), (48, 5), (66, 8), (84, 24), (88, 50), (74, 56), (61, 50), (48, 56), (35, 50),
                    (22, 56)], tension=.8), "#F59CC3")
    c.flat(oval(30, 22, 9, 6, -35), "#FFE3EF")
    eye(c, 37, 36)
    eye(c, 59, 36)
    smile(c, 48, 41, 5)


def snorkel(c):
    c.tube(poly([(82, 6), (82, 66), (56, 76)], 14, closed=False), FIRE, 8)
    c.solid(rect(6, 20, 68, 42, 16), NAVY)
    c.solid(rect(13, 27, 54, 28, 11), ICE, 0, 3)
    c.stroke(line((22, 46), (34, 32)), "#FFFFFF", 5)
    c.stroke(line((33, 48), (41, 38)), "#FFFFFF", 4)
    c.solid(smooth([(32, 58), (48, 58), (50, 70), (30, 70)]), NAVY)


def whale(c):
    for side in (-1, 1):
        c.tube(smooth([(36, 26), (36 + 4 * side, 12), (36 + 14 * side, 12)], closed=False), SKY, 4)
    c.solid(smooth([(78, 50), (72, 30), (80, 22), (86, 30), (94, 24), (94, 38), (86, 54)]), "#5E92D6")
    c.solid(smooth([(6, 56), (12, 36), (36, 26), (60, 34), (74, 48), (90, 44), (84, 68), (62, 84), (26, 84), (10, 74)]),
            "#5E92D6")
    c.flat(smooth([(10, 66), (34, 70), (62, 66), (70, 70), (56, 80), (28, 80), (13, 74)]), "#E5F1FF")
    for x in (24, 36, 48):
        c.stroke(line((x, 72), (x + 1, 79)), "#A9C6EC", 3)
    eye(c, 26, 54, 5.5)


def anglerfish(c):
    c.tube(smooth([(44, 28), (40, 8), (22, 8), (16, 20)], closed=False), NIGHT, 4)
    c.flat(oval(15, 24, 14), "#FFF0A8", .6)
    c.solid(oval(15, 24, 7), "#FFE37A", 0)
    c.solid(poly([(74, 54), (92, 38), (90, 56), (92, 76)], 5), NIGHT)
    c.solid(smooth([(8, 58), (20, 34), (46, 26), (70, 38), (80, 56), (68, 76), (42, 84), (18, 78)]), "#7A74C4")
    c.solid(smooth([(8, 60), (26, 58), (46, 62), (40, 74), (20, 76)]), INK, 0, 3)
    for x in (14, 24, 34):
        c.flat(poly([(x - 4, 59), (x + 4, 59), (x, 68)]), WHITE)
    c.solid(oval(42, 44, 8), WHITE, 0, 3)
    eye(c, 40, 45, 4.5)


def submarine(c):
    c.tube(poly([(56, 24), (56, 8), (70, 8)], 4, closed=False), STEEL, 5)
    for turn in (20, 160):
        with c.moved(88, 56, turn=turn):
            c.solid(oval(0, -9, 4.5, 10), STEEL, 0)
    c.solid(rect(38, 22, 28, 22, 6), FIRE)
    c.solid(oval(45, 56, 40, 25), GOLD)
    for x in (22, 44, 66):
        c.solid(oval(x, 54, 8.5), ICE, 0)
        c.stroke(line((x - 4, 55), (x + 1, 50)), "#FFFFFF", 3)
    c.stroke(line((14, 68), (76, 68)), "#D58B1F", 4)


# Those of space.

def shooting_star(c):
    for dx, dy, paint in ((-8, 6, RED), (0, 0, GOLD), (8, -6, SKY)):
        c.tube(line((50 + dx * .5, 42 + dy), (12 + dx, 82 + dy)), paint, 5)
    with c.moved(62, 34, turn=12):
        c.solid(star(0, 0, 32), GOLD)
        eye(c, -7, 0, 4)
        eye(c, 7, 0, 4)
        smile(c, 0, 6, 5)


def space_helmet(c):
    c.solid(rect(18, 74, 60, 15, 6), STEEL)
    c.solid(oval(48, 45, 38), WHITE)
    c.solid(rect(19, 26, 58, 40, 18), NAVY)
    c.flat(smooth([(26, 44), (32, 33), (50, 31), (36, 46), (30, 56)]), "#A9B6EE")
    c.flat(star(62, 54, 6, 2.5, 4), "#FFFFFF")
    for x in (8, 88):
        c.solid(rect(x - 5, 38, 10, 20, 4), RED)


def ringed_planet(c):
    with c.moved(48, 48, turn=-20):
        c.tube(smooth([(-44, 2), (-30, -12), (0, -16), (30, -12), (44, 2)], closed=False), "#FFE0A8", 6)
        c.solid(oval(0, 0, 28), "#F2946B")
        for y, half in ((-12, 22), (3, 26), (15, 20)):
            c.stroke(line((-half + 3, y), (half - 6, y)), "#FFC39A", 5)
        c.tube(smooth([(-44, 2), (-28, 13), (0, 17), (28, 13), (44, 2)], closed=False), "#FFE0A8", 6)
    c.flat(star(82, 18, 9, 3.5, 4), "#FFF0A8")


def moon_cheese(c):
    c.solid(smooth([(58, 6), (32, 10), (12, 32), (12, 62), (34, 86), (62, 90), (80, 80), (56, 70), (46, 48), (52, 24)]),
            "#FFDB6E")
    for x, y, size in ((28, 34, 7), (24, 56, 5), (38, 70, 7.5), (40, 20, 4.5), (56, 80, 4)):
        c.solid(oval(x, y, size), "#F0B93A", 0, 3)
    c.flat(star(74, 36, 11, 4.5, 4), "#FFF0A8")


def satellite(c):
    with c.moved(48, 48, turn=-28):
        for side in (-1, 1):
            with c.moved(wide=side):
                c.tube(line((12, 0), (20, 0)), STEEL, 4)
                c.solid(rect(19, -15, 27, 30, 3), NAVY)
                c.stroke(line((32, -11), (32, 11)), SKY, 3)
                c.stroke(line((23, 0), (42, 0)), SKY, 3)
        c.solid(rect(-13, -18, 26, 36, 6), GOLD)
        c.tube(line((0, -20), (0, -28)), STEEL, 4)
        c.solid(smooth([(-14, -40), (14, -40), (8, -28), (-8, -28)]), WHITE)
        c.flat(oval(0, 2, 6), RED)


def meteorite(c):
    c.solid(smooth([(36, 30), (62, 4), (60, 18), (82, 8), (72, 26), (92, 26), (68, 58)]), FIRE)
    c.flat(smooth([(44, 34), (62, 18), (62, 28), (76, 24), (68, 36), (78, 38), (62, 54)]), GOLD)
    c.solid(smooth([(8, 60), (18, 38), (42, 30), (64, 42), (68, 66), (50, 86), (24, 84)]), "#9A8698")
    for x, y, size in ((30, 50, 7), (50, 60, 5.5), (30, 70, 6)):
        c.flat(oval(x, y, size), "#6F5B70")


def tuna_tube(c):
    with c.moved(48, 48, turn=24):
        c.solid(rect(-9, 32, 18, 13, 3), RED)
        c.solid(poly([(-25, -38), (25, -38), (17, 34), (-17, 34)], 4), ICE)
        c.solid(rect(-28, -45, 56, 11, 3), STEEL, 0)
        c.flat(smooth([(-16, 0), (-4, -10), (9, 0), (17, -8), (17, 9), (9, 1), (-4, 10)], tension=.7), FIRE)
        eye(c, -8, -1, 2.5)
        c.stroke(line((-10, 20), (10, 20)), NAVY, 4)


def ufo(c):
    c.flat(poly([(30, 60), (66, 60), (84, 94), (12, 94)], 4), "#BFF5B0", .65)
    c.solid(smooth([(26, 44), (28, 20), (48, 8), (68, 20), (70, 44)]), ICE)
    cat_head(c, 48, 42, .2, "#9BD98A")
    c.solid(smooth([(4, 52), (24, 40), (48, 37), (72, 40), (92, 52), (72, 65), (48, 69), (24, 65)]), LILAC)
    for x, y, paint in ((20, 53, GOLD), (39, 58, RED), (58, 58, GOLD), (77, 53, RED)):
        c.flat(oval(x, y, 4.5), paint)


def rocket(c):
    with c.moved(48, 46, turn=32):
        c.solid(smooth([(-9, 32), (0, 50), (9, 32)], tension=.6), FIRE)
        c.flat(smooth([(-4, 32), (0, 42), (4, 32)], tension=.6), "#FFF0A8")
        for side in (-1, 1):
            with c.moved(wide=side):
                c.solid(poly([(13, 6), (29, 24), (27, 35), (12, 27)], 4), RED)
        c.solid(both([(0, -46), (13, -28), (18, -4), (12, 32), (0, 33)]), WHITE)
        c.solid(both([(0, -46), (8, -37), (13, -25), (0, -23)]), RED, 0)
        c.solid(oval(0, -6, 8.5), SKY, 0)
        c.stroke(line((-4, -6), (1, -11)), "#FFFFFF", 3)


def floating_yarn(c):
    c.tube(smooth([(66, 66), (84, 72), (76, 86), (90, 90)], closed=False), ROSE, 4)
    c.solid(oval(44, 46, 34), ROSE)
    for turn in (-35, 25):
        with c.moved(44, 46, turn=turn):
            for y in (-16, 0, 16):
                half = 28 - abs(y) * .5
                c.stroke(line((-half, y + 3), (0, y - 5), (half, y + 3)), "#FFB9D1" if turn < 0 else "#C9507E", 3.5)
    c.flat(star(82, 20, 10, 4, 4), "#FFF0A8")


def astro_cat(c):
    c.tube(smooth([(66, 74), (86, 76), (90, 60)], closed=False), WHITE, 7)
    c.solid(rect(18, 50, 60, 30, 9), STEEL)
    c.solid(both([(0, 54), (22, 58), (24, 80), (18, 92), (0, 90)]).moved(48, 0), WHITE)
    c.solid(rect(37, 68, 22, 13, 3), NAVY, 0, 3)
    for x, paint in ((43, RED), (53, GREEN)):
        c.flat(oval(x, 74.5, 3), paint)
    c.solid(oval(48, 34, 33), GOLD)
    c.solid(oval(48, 34, 27), "#DCF4FB", 0, 3)
    cat_head(c, 48, 57, .38)
    c.stroke(ring(48, 34, 21, 195, 240), "#FFFFFF", 5)


def telescope(c):
    for x in (24, 48, 70):
        c.tube(line((47, 56), (x, 88)), WOOD, 5)
    with c.moved(48, 44, turn=-28):
        c.solid(rect(-42, -7, 22, 14, 3), NAVY)
        c.solid(rect(-24, -10, 34, 20, 4), NAVY)
        c.solid(rect(6, -14, 34, 28, 5), NAVY)
        c.solid(rect(34, -17, 9, 34, 3), GOLD, 0)
        c.stroke(line((-18, -3), (28, -5)), "#9AA6DC", 4)
    c.solid(oval(47, 52, 7), GOLD, 0)


def robot_mouse(c):
    c.tube(smooth([(72, 68), (88, 70), (84, 54), (94, 50)], closed=False), ROSE, 4)
    for x in (30, 60):
        c.solid(oval(x, 80, 9), INK, 0)
    c.solid(smooth([(6, 66), (22, 42), (48, 32), (72, 42), (80, 70), (74, 78), (14, 76)], tension=.9), STEEL)
    for x in (34, 54):
        c.solid(oval(x, 32, 12), STEEL)
        c.flat(oval(x, 32, 6.5), ROSE)
    c.solid(oval(8, 66, 5.5), RED, 0)
    c.solid(rect(19, 50, 15, 11, 4), GREEN, 0, 3)
    c.solid(poly([(62, 50), (70, 44), (76, 52), (68, 58)], 1), GOLD, 0, 3)


def alien(c):
    for x, y in ((28, 8), (68, 8)):
        c.tube(line((48 + (x - 48) * .5, 26), (x, y + 2)), GREEN, 4)
        c.solid(oval(x, y, 6), ROSE, 0)
    c.solid(both([(0, 60), (17, 64), (24, 88), (0, 90)]).moved(48, 0), GREEN)
    c.solid(smooth([(8, 42), (22, 20), (48, 16), (74, 20), (88, 42), (70, 64), (48, 70), (26, 64)]), GREEN)
    for x, y in ((28, 42), (48, 36), (68, 42)):
        c.solid(oval(x, y, 9.5), WHITE, 0, 3)
        eye(c, x, y + 1, 5)
    smile(c, 48, 55, 8)


def moon_rover(c):
    c.tube(line((72, 44), (76, 18)), STEEL, 4)
    c.solid(smooth([(62, 8), (90, 12), (84, 24), (68, 22)]), WHITE)
    c.solid(rect(30, 22, 24, 22, 7), ICE)
    cat_head(c, 42, 42, .16)
    c.solid(rect(10, 42, 74, 24, 8), GOLD)
    c.stroke(line((20, 54), (52, 54)), "#FFF0B8", 5)
    for x in (20, 47, 74):
        c.solid(oval(x, 74, 12), NAVY)
        c.flat(oval(x, 74, 5), STEEL)


def cool_sun(c):
    c.solid(star(48, 48, 45, 33, 12, radius=4), FIRE)
    c.solid(oval(48, 48, 30), GOLD, 0)
    for x in (34, 62):
        c.solid(rect(x - 12, 36, 24, 16, 7), INK, 0, 3)
        c.stroke(line((x - 6, 46), (x, 40)), "#8FA6D8", 3.5)
    c.stroke(line((44, 41), (52, 41)), INK, 5)
    smile(c, 48, 60, 9)


# The items by cell, row after row. All seasons have their rarities in the same cells: the first row is the easiest, the
# third the hardest, and the columns likewise.
# In each the first row is found soonest, and the last corner is the treasure.
SEASONS = [
    [("Seashell", seashell), ("Crab", crab), ("Coral", coral), ("Starfish", starfish),
     ("BottleMessage", bottle_message), ("Anchor", anchor), ("Pufferfish", pufferfish), ("Seahorse", seahorse),
     ("Snorkel", snorkel), ("Jellyfish", jellyfish), ("SeaTurtle", sea_turtle), ("Octopus", octopus),
     ("Anglerfish", anglerfish), ("Submarine", submarine), ("Whale", whale), ("Purrmaid", purrmaid)],
    [("ShootingStar", shooting_star), ("MoonCheese", moon_cheese), ("Meteorite", meteorite),
     ("SpaceHelmet", space_helmet), ("TunaTube", tuna_tube), ("FloatingYarn", floating_yarn),
     ("Satellite", satellite), ("RingedPlanet", ringed_planet), ("RobotMouse", robot_mouse), ("Telescope", telescope),
     ("Rocket", rocket), ("Ufo", ufo), ("MoonRover", moon_rover), ("CoolSun", cool_sun), ("Alien", alien),
     ("AstroCat", astro_cat)],
]
SIDE = 4
RARITY = [COMMON, COMMON, COMMON, COMMON,
          UNCOMMON, UNCOMMON, UNCOMMON, RARE,
          UNCOMMON, UNCOMMON, RARE, MYSTIC,
          UNCOMMON, RARE, MYSTIC, LEGENDARY]
NEEDED = [2, 1, 1, 1,
          1, 2, 1, 1,
          1, 1, 1, 1,
          1, 1, 1, 1]
WEIGHT = {COMMON: 27, UNCOMMON: 9.5, RARE: 4, MYSTIC: 1.5, LEGENDARY: 0.8}
# In price units, 100,000 to a gem. The last is for the whole card, on top of the jackpot.
LINE_REWARDS, CARD_REWARD = (500000, 800000, 1500000, 4000000), 2500000
DAY = 24 * 60 * 60 * 1000
PAUSE, LENGTH = DAY, 27 * DAY
# The card, the badge with the amount, and the text on that.
COLORS = {COMMON: ("#A5DB88", "#4C9440", "#FFFFFF"), UNCOMMON: ("#8ED2EE", "#2F7396", "#FFFFFF"),
          RARE: ("#C9A5F0", "#7545A6", "#FFFFFF"), MYSTIC: ("#F79BBE", "#A8396A", "#FFFFFF"),
          LEGENDARY: ("#FFC95C", "#9C5410", "#FFFFFF")}
BACK = ("#7E6BC4", "#4F4C8C", "#FFFFFF")


def item_id(season, cell):
    return season * 100 + cell + 1


# Other pictures

def card_grid(c, x, y, size, golden):
    """A small card with some cells filled."""
    gap = size * .05
    cell = (size - 5 * gap) / SIDE
    c.solid(rect(x, y, size, size, size * .1), ROSE)
    for i in range(SIDE * SIDE):
        left, top = x + gap + i % SIDE * (cell + gap), y + gap + i // SIDE * (cell + gap)
        c.flat(rect(left, top, cell, cell, cell * .25), GOLD if i in golden else "#FFF7EC")


def help_collect(c):
    with c.moved(80, 112, .5):
        capsule_half(c, SKY, True)
    with c.moved(136, 112, .5, 40):
        capsule_half(c, SKY, False)
    for x, y, scale, turn, draw in ((36, 58, .56, -14, starfish), (80, 40, .66, 4, octopus), (125, 60, .56, 16, crab)):
        with c.moved(x, y, scale, turn):
            with c.moved(-48, -48):
                draw(c)
    for x, y in ((14, 26), (148, 24), (52, 92), (106, 92)):
        c.flat(star(x, y, 9, 3.5, 4), GOLD)


def help_line(c):
    card_grid(c, 8, 26, 96, range(4, 8))
    c.tube(line((110, 62), (126, 62)), GREEN, 7)
    c.solid(poly([(122, 48), (140, 62), (122, 76)], 4), GREEN)
    with c.moved(112, 84, .58):
        gem_pile(c)


def gem_pile(c):
    for x, y, paint in ((18, 60, SKY), (62, 62, LILAC), (40, 34, ROSE)):
        c.solid(poly([(x - 16, y - 18), (x + 16, y - 18), (x + 26, y - 4), (x, y + 26), (x - 26, y - 4)], 3), paint)
        c.flat(poly([(x - 12, y - 14), (x, y - 14), (x - 6, y - 5), (x - 19, y - 5)]), "#FFFFFF", .8)


def help_card(c):
    card_grid(c, 12, 14, 96, range(16))
    with c.moved(80, 72, .8):
        c.solid(poly([(12, 46), (6, 14), (24, 4), (72, 4), (90, 14), (84, 46)], 8), GOLD)
        c.solid(rect(8, 46, 80, 40, 6), GOLD)
        for x, paint in ((24, SKY), (40, ROSE), (56, LILAC), (72, SKY)):
            c.solid(oval(x, 44, 10), paint, 0)
        c.solid(star(48, 66, 15), RED)


def closed_card(c):
    card_grid(c, 34, 42, 100, ())
    cat_head(c, 84, 62, .5, "#AEB6CC", "sleepy")
    for x, y, size in ((118, 34, 8), (132, 20, 11), (150, 4, 14)):
        c.stroke(poly([(x - size / 2, y), (x + size / 2, y), (x - size / 2, y + size), (x + size / 2, y + size)],
                      closed=False), "#8F7BC8", 4.5)


def pictures():
    for season, items in enumerate(SEASONS, 1):
        for cell, (_, draw) in enumerate(items):
            yield f"bingo/{item_id(season, cell)}", Canvas(96, 96, line_width=4).fit(draw)
    for name, draw in (("help-collect", help_collect), ("help-line", help_line), ("help-card", help_card),
                       ("closed", closed_card)):
        yield f"bingo/{name}", Canvas(170, 150, line_width=4).fit(draw)


# The tables

def recipes(season):
    """Those of the rows, of the columns, and of the whole card."""
    def recipe(index, cells, reward, is_jackpot=False):
        return {"RecipeId": season * 100 + index + 1, "Index": index, "CraftReward": str(reward),
                "RecipeItemVos": [{"ItemId": item_id(season, cell), "NeededAmount": NEEDED[cell]}
                                  for cell in cells], "IsJackpot": is_jackpot}
    for i in range(SIDE):
        yield recipe(i, [i * SIDE + j for j in range(SIDE)], LINE_REWARDS[i])
    for i in range(SIDE):
        yield recipe(SIDE + i, [j * SIDE + i for j in range(SIDE)], LINE_REWARDS[i])
    yield recipe(2 * SIDE, range(SIDE * SIDE), CARD_REWARD, True)


def style(rarity, colors):
    return {"BackColor": colors[0], "AmountColor": colors[1], "AmountTextColor": colors[2], "BingoItemColor": colors[0],
            "Rarity": rarity}


def tables():
    seasons = list(enumerate(SEASONS, 1))
    cells = [(season, cell, name) for season, items in seasons for cell, (name, _) in enumerate(items)]
    yield "BingoSeasonsDatabase", {"bingoSeasonsSettings": [
        {"SeasonId": season, "StartDelayMs": PAUSE, "DurationMs": LENGTH, "RecipeVos": list(recipes(season))}
        for season, _ in seasons]}
    yield "BingoItemsDatabase", {"BingoItemVos": [
        {"Id": item_id(season, cell), "Name": name, "Season": season, "QuotKey": f"BingoItem.{name}.Quote",
         "Index": cell, "Rarity": RARITY[cell]} for season, cell, name in cells]}
    yield "BingoItemWeightsDatabase", {"SeasonWeights": [
        {"Season": season, "Weights": [{"Id": item_id(season, cell), "Weight": WEIGHT[rarity]}
                                       for cell, rarity in enumerate(RARITY)]} for season, _ in seasons]}
    yield "BingoItemIconsDatabase", {"Icons": [
        {"Id": item_id(season, cell), "Icon": f"bingo/{item_id(season, cell)}"} for season, cell, _ in cells]}
    yield "BingoItemStyleDatabase", {"DefaultStyle": style(COMMON, BACK),
                                     "Styles": [style(rarity, colors) for rarity, colors in COLORS.items()]}
    yield "BingoInfoContentDatabase", {"Infos": [
        {"InfoSprite": f"bingo/help-{name.lower()}", "HeaderText": f"Ui.Bingo.Info.{name}",
         "InfoText": f"Ui.Bingo.Info.{name}.Text"} for name in ("Collect", "Line", "Card")]}


def to_text(value, depth=0):
    """A line for each row, as a hand would write it."""
    flat = json.dumps(value)
    if depth > 5 or len(flat) + 2 * depth < 120 or not isinstance(value, (dict, list)):
        return flat
    inner = "  " * (depth + 1)
    if isinstance(value, dict):
        rows = [f"{json.dumps(key)}: {to_text(item, depth + 1)}" for key, item in value.items()]
        return "{\n" + ",\n".join(inner + row for row in rows) + "\n" + "  " * depth + "}"
    return "[\n" + ",\n".join(inner + to_text(item, depth + 1) for item in value) + "\n" + "  " * depth + "]"


if __name__ == "__main__":
    for table, content in tables():
        (SETTINGS / f"{table}.json").write_text(to_text(content) + "\n")
