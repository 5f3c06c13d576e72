"""What lies on the board besides cats, and the effects that make it sparkle."""
import math

import icons
from drawing import Canvas, Path, both, light, line, oval, poly, rect, shade, smooth, star
from wardrobe import GOLD, STEEL, pair

MILK, RED = "#FFF7EC", "#EC6A5B"


def paw(c, x, y, size, color):
    for dx, dy in ((-13, -9), (-5, -18), (5, -18), (13, -9)):
        c.flat(oval(x + dx * size, y + dy * size, 4.6 * size, 5.8 * size), color)
    c.flat(smooth([(x, y - 9 * size), (x + 9 * size, y), (x + 10 * size, y + 8 * size), (x, y + 7 * size),
                   (x - 10 * size, y + 8 * size), (x - 9 * size, y)]), color)


def glow(c, x, y):
    """What shines out of an open box or capsule."""
    paint = c.gradient(("#FFF0A8", 0), ("#FFF0A8", .8))
    for end in (-88, -44, 0, 44, 88):
        c.flat(poly([(x - 9, y), (x + end - 20, y - 134), (x + end + 20, y - 134), (x + 9, y)]), paint)
    c.flat(star(x - 54, y - 84, 17, 6, 4), "#FFFFFF")
    c.flat(star(x + 46, y - 104, 20, 7, 4), "#FFFFFF")


def simple_box(c):
    color = "#DDA869"
    c.solid(poly([(-78, -108), (78, -108), (70, 2), (-70, 2)], 8), color)
    c.solid(poly([(-66, -138), (66, -138), (84, -104), (-84, -104)], 7), light(color))
    c.flat(poly([(-15, -135.5), (15, -135.5), (17, -74), (-17, -74)], 3), "#FFF0CE")
    paw(c, 0, -38, 1.35, shade(shade(color)))


def store_box(c):
    color = "#7DB7EA"
    c.solid(rect(-74, -106, 148, 108, 10), color)
    c.solid(rect(-17, -104, 34, 104, 3), RED, 0)
    for x in (-46, 46):
        c.flat(star(x, -48, 15), light(color))
    c.solid(rect(-86, -136, 172, 38, 10), light(color))
    c.solid(rect(-18, -134, 36, 34, 3), RED, 0)
    pair(c, lambda: c.solid(smooth([(4, -138), (24, -178), (62, -176), (54, -142)]), RED))
    c.solid(oval(0, -142, 14, 12), RED)


def gold_box(c, opened=False):
    if opened:
        c.solid(poly([(-82, -100), (-86, -154), (-60, -176), (60, -176), (86, -154), (82, -100)], 12), GOLD)
        c.flat(poly([(-70, -100), (-72, -146), (-54, -160), (54, -160), (72, -146), (70, -100)], 8),
               "#8C5A3C")
        glow(c, 0, -96)
        for x, paint in ((-42, "#F07FA8"), (-14, GOLD), (14, "#7CC8E6"), (42, GOLD)):
            c.solid(oval(x, -98, 19), paint)
    else:
        c.solid(poly([(-86, -74), (-86, -124, 46), (86, -124, 46), (86, -74)], 6), GOLD)
        pair(c, lambda: c.stroke(line((54, -118), (54, -80)), "#FFF0B0", 11))
    c.solid(rect(-84, -92, 168, 94, 12), GOLD)
    pair(c, lambda: c.stroke(line((54, -74), (54, -8)), "#FFF0B0", 11))
    c.solid(rect(-90, -94, 180, 19, 7), "#FFE08A")
    c.solid(star(0, -66, 33), RED)
    c.flat(star(-2, -69, 18), "#FFB6A6")


def trash_bin(c):
    c.solid(poly([(-60, -122), (60, -122), (48, 2), (-48, 2)], 12), STEEL)
    for x in (-28, 0, 28):
        c.stroke(line((x, -98), (x * .86, -22)), shade(shade(STEEL)), 7)
    c.solid(oval(0, -122, 60, 12), "#5B4A63")
    with c.moved(-20, -46, turn=-18):
        c.solid(rect(-20, -160, 40, 26, 9), STEEL)
        c.solid(rect(-74, -142, 148, 25, 11), light(STEEL))


BOXES = {"simple": simple_box, "store": store_box, "gold": gold_box, "gold-open": lambda c: gold_box(c, True),
         "bin-open": trash_bin}


def box(name):
    return Canvas(256, 256, -128, -246).fit(BOXES[name])


# Lootboxes: capsules that crack open

CAPSULES = {"common": "#86CF63", "rare": "#7CC8E6", "epic": "#B99AEC", "legendary": "#FFB640"}


def capsule_half(c, color, lower):
    c.solid(both([(0, 0), (74, 0), (72, 40), (44, 78), (0, 88)]) if lower
            else both([(0, -96), (46, -84), (74, -42), (74, 0), (0, 2)]),
            color if lower else light(color))
    c.solid(poly([(-82, -12), (82, -12), (82, 4), (-82, 4)], 8) if lower
            else poly([(-82, -14), (82, -14), (82, 4), (-82, 4)], 8), MILK)
    if not lower:
        c.flat(oval(-36, -58, 12, 19, 32), "#FFFFFF", .75)


def seal(c):
    c.solid(oval(0, -2, 21), GOLD)
    paw(c, 0, 3, .62, "#8C5A1E")


def halo(c, color):
    """Fills the room when the capsule bursts."""
    c.flat(oval(0, 0, 260), c.gradient((light(color), .9), (color, .4), (color, 0), round=True))


CAPSULE_MIDDLE = -88


def capsule(color):
    def draw(c):
        with c.moved(0, CAPSULE_MIDDLE):
            capsule_half(c, color, True)
            capsule_half(c, color, False)
            seal(c)
    return Canvas(256, 256, -128, -246).fit(draw)


def capsule_side(color, left):
    """One half of the picture; side by side they show it whole."""
    half = capsule(color)
    half.left, half.width = left, 128
    return half


# What the shop sells: heaps that grow

def heap(name, count):
    """Coins, tokens or flasks in a heap."""
    spots = [(0, 0), (-30, 4), (30, 4), (-15, -20), (15, -20), (-54, 8), (54, 8), (0, -42), (-42, -16),
             (42, -16), (-24, -42), (24, -42), (0, -66)][:count]

    def draw(c):
        for x, y in sorted(spots, key=lambda spot: spot[1]):
            with c.moved(x * 1.15, y * 1.05, .62 if count > 1 else 1):
                with c.moved(-48, -48):
                    icons.ICONS[name](c)
    return Canvas(192, 160, -96, -98, 4.5).fit(draw)


HEAPS = {"coin": 5, "hard": 5, "science": 5, "freeze": 3}


# What offers give: icons, each with its place, from the back to the front

OFFERS = {
    "welcome": (("science", -38, 10, .8), ("hard", 38, 12, .8), ("gift", 0, -6, 1.15)),
    "auto-merge": (("merge", 0, -4, 1.35),),
    "income": (("coin", -30, -10, .95), ("coin", 30, -10, .95), ("up", 0, 20, .8)),
    "night": (("coin", -34, 14, .8), ("coin", 34, 14, .8), ("clock", 0, -8, 1.1)),
    "no-ads": (("ads", 0, -4, 1.25), ("check", 42, 24, .75)),
    "hangar": (("hangar", 0, -4, 1.35),),
    "time": (("clock", -24, -4, 1.05), ("coin", 32, 12, .95)),
    "coach": (("science", -40, 12, .8), ("cards", 40, 10, .85), ("coach", 0, -6, 1.15)),
    "gems": (("hard", -40, 10, .8), ("hard", 40, 10, .8), ("hard", 0, -8, 1.2)),
    "dice": (("dice", -30, 4, .95), ("dice", 32, -2, 1.05)),
    "cup": (("coin", -40, 18, .75), ("coin", 40, 18, .75), ("tournament", 0, -6, 1.2)),
}


def offer(name):
    def draw(c):
        for icon, x, y, size in OFFERS[name]:
            with c.moved(x, y, size):
                with c.moved(-48, -48):
                    icons.ICONS[icon](c)
    return Canvas(192, 160, -96, -80, 4.5).fit(draw)


def pointer():
    """A paw that shows where to tap; the tip is at the upper left."""
    def draw(c):
        with c.moved(64, 64, turn=-38):
            c.tube(line((0, 56), (0, 10)), "#F4A65C", 42)
            c.solid(smooth([(-30, 10), (-32, -20), (-16, -40), (16, -40), (32, -20), (30, 10), (0, 20)]),
                    "#FFF7EC")
            for x, y in ((-19, -21), (0, -29), (19, -21)):
                c.flat(oval(x, y, 6.5, 8), "#F5A3BC")
            c.flat(oval(0, -3, 14, 10), "#F5A3BC")
    return Canvas(128, 128, line_width=5).fit(draw)


def ribbon(color):
    """A band for a title; the middle 200 can be stretched."""
    c = Canvas(400, 96, -200, -48, 5)
    pair(c, lambda: c.solid(poly([(130, -18), (196, -18), (178, 10), (196, 40), (130, 40)], 3), shade(color)))
    c.solid(poly([(-160, -40), (160, -40), (160, 26), (-160, 26)], 7), color, .08)
    c.stroke(line((-146, -28), (146, -28)), light(color), 4)
    return c


RIBBONS = {"main": "#FFB640", "good": "#86CF63", "calm": "#7CC8E6", "special": "#B99AEC", "danger": "#F58B78"}


# Effects, round (0, 0) on a 128 x 128 field

def field():
    return Canvas(128, 128, -64, -64, 4)


def sparkle():
    c = field()
    c.flat(star(0, 0, 60, 13, 4, radius=3), "#FFE37A", .6)
    c.flat(star(0, 0, 44, 11, 4, radius=3), "#FFFFFF")
    return c


def burst():
    c = field()
    c.flat(star(0, 0, 62, 36, 11, radius=4), "#FFB03B")
    c.flat(star(0, 0, 48, 28, 11, radius=3), "#FFE37A")
    c.flat(star(0, 0, 30, 18, 11, radius=2), "#FFFFFF")
    return c


def fireball():
    c = field()
    c.flat(star(0, 0, 63, 44, 9, radius=5), "#E8472E")
    c.flat(star(0, 0, 52, 38, 9, radius=5), "#FF8A2B")
    c.flat(oval(0, 0, 32), "#FFD65A")
    c.flat(oval(-4, -5, 17), "#FFFFFF")
    return c


def puff():
    c = field()
    c.flat(smooth([(-54, 12), (-50, -22), (-22, -30), (-4, -50), (24, -42), (34, -20), (56, -8), (48, 26),
                   (20, 30), (-2, 46), (-28, 32)]), "#E3DAE9")
    c.flat(smooth([(-48, 4), (-44, -22), (-20, -28), (-4, -46), (20, -38), (28, -18), (44, -10), (36, 14),
                   (10, 18), (-8, 28), (-28, 20)]), "#FFFFFF")
    return c


def hoop():
    c = field()
    c.stroke(oval(0, 0, 52), "#FFE37A", 14, .5)
    c.stroke(oval(0, 0, 52), "#FFFFFF", 6)
    return c


def light_spot():
    c = field()
    c.flat(oval(0, 0, 64), c.gradient(("#FFF6D2", .95), ("#FFE9A8", .5), ("#FFE08A", 0), round=True))
    return c


def spotlight():
    """Falls on a stage, whose middle is the middle of its lower edge."""
    c = Canvas(256, 512, -128, -512)
    paint = c.gradient(("#FFF3C4", .45), ("#FFE9A8", 0))
    for top, bottom in ((28, 124), (18, 92)):
        c.flat(poly([(-top, -512), (top, -512), (bottom, 0), (-bottom, 0)]), paint)
    return c


def rays():
    """Turns slowly behind a new cat."""
    c = Canvas(512, 512, -256, -256)
    paint = c.gradient(("#FFF3C4", .9), ("#FFE08A", .45), ("#FFE08A", 0), round=True)
    wedges = []
    for i in range(12):
        a, b = math.radians(30 * i - 8), math.radians(30 * i + 8)
        wedges += poly([(0, 0), (255 * math.cos(a), 255 * math.sin(a)),
                        (255 * math.cos(b), 255 * math.sin(b))]).steps
    c.flat(Path(wedges), paint)
    return c


def confetti(color):
    c = Canvas(32, 32, -16, -16)
    c.flat(rect(-11, -7, 22, 14, 3).turned(24), color)
    return c


def coin():
    """Half turned: others fly beside it that show their face."""
    c = Canvas(96, 96, -48, -48, 4.5)
    with c.moved(wide=math.sqrt(.5)):
        with c.moved(-48, -48):
            icons.ICONS["coin"](c)
    return c


# The parts of a switch, white: its style gives them their colours

def switch_background():
    c = Canvas(112, 64)
    c.flat(rect(0, 0, 112, 64, 32), "#FFFFFF")
    return c


def switch_fill():
    c = Canvas(112, 64)
    c.flat(rect(4, 4, 104, 56, 28), c.gradient("#E2E2E2", "#FFFFFF"))
    return c


def switch_handle():
    c = Canvas(52, 52)
    c.flat(oval(26, 28, 24), "#4A2B45", .3)
    c.flat(oval(26, 25, 24), "#E9E2EC")
    c.flat(oval(26, 24, 22), "#FFFFFF")
    return c


SWITCH = {"background": switch_background, "fill": switch_fill, "handle": switch_handle}
EFFECTS = {"sparkle": sparkle, "burst": burst, "fireball": fireball, "puff": puff, "ring": hoop, "glow": light_spot,
           "rays": rays, "spotlight": spotlight, "coin": coin}
CONFETTI = ["#F0705F", "#FFCB45", "#86CF63", "#7CC8E6", "#B99AEC"]
