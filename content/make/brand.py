"""The game's face: its name, the picture it starts with, and its icon."""
import json
import math
import random
from pathlib import Path

from cats import CATS, FUR, HEADS, draw_cat, draw_ear, draw_eyes, mouth
from drawing import Canvas, line, oval, poly, rect, smooth, star
from drawing import Path as Shape
from landmarks import trees, windsock
from places import HEIGHT, WIDTH, cloud, ridge
from wardrobe import GOLD, THINGS, pair

# Outlines of the letters we need, taken from the game's typeface: 1000 units to a line, y downwards
LETTERS = json.loads((Path(__file__).parent / "letters.json").read_text())
PLUM = "#4A2B45"


def word(text, size, bend, squeeze=.94):
    """Every letter of the word, standing on a hill of the given height."""
    widths = [LETTERS[letter]["Width"] * size / 1000 * squeeze for letter in text]
    x, letters = -sum(widths) / 2, []
    for letter, width in zip(text, widths):
        share = (x + width / 2) / (sum(widths) / 2)
        shape = Shape([(step, [tuple(point) for point in points]) for step,
                       points in LETTERS[letter]["Steps"]])
        shape = shape.scaled(size / 1000).moved(-width / 2, 0).turned(share * bend * .22)
        letters.append(shape.moved(x + width / 2, bend * share * share))
        x += width
    return letters


def pilot(c, fur="ginger"):
    """The head of the cat on the icon and above the name."""
    color = FUR[fur]
    pair(c, lambda: draw_ear(c, "point", color, ""))
    c.solid(HEADS["round"], color, .1)
    c.flat(smooth([(0, -160), (9, -136), (18, -118), (36, -104), (32, -84), (0, -75), (-32, -84), (-36, -104),
                   (-18, -118), (-9, -136)]), "#FFF7EC")
    draw_eyes(c, "big")
    pair(c, lambda: c.flat(oval(47, -102, 10, 6.5), "#F58B86", .55))
    c.flat(poly([(-8, -109, 3), (8, -109, 3), (0, -100, 3)]), "#D9606B")
    c.stroke(mouth(), "#3B2735", 4.5 * c.line_width / 5)
    THINGS["goggles"][1](c, "#7CC8E6")


def logo():
    def draw(c):
        with c.moved(0, -60, 2.1):
            with c.moved(0, 52):
                THINGS["card_wings"][1](c, "#EC6A5B")
        with c.moved(0, 84, 1.62):
            pilot(c)
        names = [(word("HANGAR", 176, 22), 38, "#FFF7EC", "#C7B3C4"),
                 (word("CATS", 268, 20), 232, "#FFB640", "#DB7A24")]
        for letters, y, _, _ in names:
            for letter in letters:
                c.solid(letter.moved(0, y + 8), PLUM, 0, 40, PLUM)
        for letters, y, face, edge in names:
            for letter in letters:
                c.solid(letter.moved(0, y + 9), edge, 0, 7, edge)
                c.solid(letter.moved(0, y), face, 0, 7, face)
        for x, y, size in ((-262, 60, 26), (270, 210, 22)):
            c.flat(star(x, y, size, size * .28, 4), "#FFFFFF")
    return Canvas(800, 566, -400, -310, 7).fit(draw)


def app_icon():
    c = Canvas(512, 512, -256, -256, 10)
    c.flat(rect(-256, -256, 512, 512, 112), c.gradient("#8FD6F2", "#4FA9D8"))
    c.flat(oval(0, 20, 226), "#FFFFFF", .18)
    c.flat(oval(0, 20, 186), "#FFFFFF", .18)
    with c.moved(0, 394, 2.68):
        pilot(c)
    return c


# Who waits on the field: the number of the cat, where it stands, and its size
CREW = [(22, 400, 1660, 1.35), (25, 690, 1650, 1.3), (9, 250, 1760, 1.35), (14, 840, 1765, 1.4),
        (15, 545, 1800, 1.6), (1, 390, 1900, 1.45), (2, 700, 1910, 1.4)]
FLYER = (20, 280, 1130, 1.25, -8)    # with its turn
CLOUDS = [(170, 260, 170), (900, 190, 150), (110, 960, 150), (960, 1080, 180), (620, 60, 120)]


def airfield(c):
    """At sunrise; the sky is left free for the name, the foot for the progress."""
    c.flat(rect(0, 0, WIDTH, HEIGHT), c.gradient("#6FC0E8", "#BFE6F0", "#FFE9BF", "#FFF3D6"))
    for i in range(14):
        a, b = math.radians(180 + 13 * i - 3.4), math.radians(180 + 13 * i + 3.4)
        c.flat(poly([(540, 1420), (540 + 1700 * math.cos(a), 1420 + 1700 * math.sin(a)),
                     (540 + 1700 * math.cos(b), 1420 + 1700 * math.sin(b))]), "#FFFFFF", .15)
    chance = random.Random(7)
    ridge(c, 1560, 190, 4, "#A8D8B8", chance)
    ridge(c, 1600, 100, 3, "#94CF94", chance)
    with c.hazy("#CDEBD6", .2):
        for x, y, size in ((110, 1590, 1.5), (985, 1585, 1.4)):
            with c.moved(x, y, size):
                trees(c)
    c.flat(smooth([(-60, 1600), (300, 1570), (780, 1570), (1140, 1600), (1140, 2600), (-60, 2600)],
                  tension=.6), "#A9D88E")
    c.flat(poly([(330, 1600), (750, 1600), (1300, 2520), (-220, 2520)]), "#A7A0B8")
    for y, width, height in ((1700, 10, 60), (1850, 15, 90), (2060, 22, 130), (2330, 32, 170)):
        c.flat(poly([(540 - width, y), (540 + width, y), (540 + width * 1.4, y + height),
                     (540 - width * 1.4, y + height)], 6), "#FFF7EC")
    with c.moved(540, 1640):
        c.solid(poly([(-400, 0, 16), (-400, -470, 300), (400, -470, 300), (400, 0, 16)]), "#EC7A62", .05)
        c.stroke(poly([(-372, -8), (-372, -444, 280), (372, -444, 280), (372, -8)], closed=False), "#F7A48C",
                 12)
        c.solid(poly([(-312, 0, 8), (-312, -372, 240), (312, -372, 240), (312, 0, 8)]), "#D9966B", 0)
        c.flat(poly([(-304, -4), (-304, -340, 236), (304, -340, 236), (304, -4)]),
               c.gradient("#FFD98A", "#FFF3D0"))
        c.solid(oval(0, -424, 42), GOLD)
        c.flat(star(0, -424, 26), "#FFF7EC")
    with c.moved(930, 1690, 1.9):
        windsock(c, 0, 0)


def shadow(c, x, y, size):
    c.flat(oval(x, y - 4, 78 * size, 15 * size), "#4A3340", .18)


def flight_lines(c):
    x = FLYER[1] - 30
    for dx in (-92, 92):
        c.stroke(line((x + dx, 1110), (x - 100 + dx, 1180), (x - 310 + dx, 1200)), "#FFFFFF", 16, .6)


def splash():
    c = Canvas(WIDTH, HEIGHT, line_width=7)
    airfield(c)
    for x, y, size in CLOUDS:
        cloud(c, x, y, size, "#FFFFFF", .85)
    for number, x, y, size in CREW:
        shadow(c, x, y, size)
        with c.moved(x, y, size):
            draw_cat(c, CATS[number - 1])
    flight_lines(c)
    number, x, y, size, turn = FLYER
    with c.moved(x, y, size, turn):
        draw_cat(c, CATS[number - 1])
    return c
