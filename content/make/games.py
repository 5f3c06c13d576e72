"""The games of chance: dice, and the wheel of fortune."""
import math

from drawing import PLUM, Canvas, light, oval, poly, rect, ring, shade
from wardrobe import GOLD

MILK, RED = "#FFF7EC", "#EC6A5B"

# Where the pips of each side are, in thirds of it.
PIPS = {
    1: [(0, 0)],
    2: [(-1, -1), (1, 1)],
    3: [(-1, -1), (0, 0), (1, 1)],
    4: [(-1, -1), (1, -1), (-1, 1), (1, 1)],
    5: [(-1, -1), (1, -1), (0, 0), (-1, 1), (1, 1)],
    6: [(-1, -1), (1, -1), (-1, 0), (1, 0), (-1, 1), (1, 1)],
}


def die_side(number, color=MILK):
    """Square to the edges, so that no gap is left where two sides of a die meet."""
    c = Canvas(128, 128, -64, -64)
    c.flat(rect(-64, -64, 128, 128, 12), shade(color))
    c.flat(rect(-59, -59, 118, 118, 26), color)
    for x, y in PIPS[number]:
        c.flat(oval(34 * x, 34 * y, 19 if number == 1 else 13.5), RED if number == 1 else PLUM)
    return c


# The wheel. It has eight segments; the first has its middle at the top, the others follow clockwise.

SEGMENTS = 8
SIMPLE = ("#FFE3B3", "#F7A79B", "#FFF7EC", "#9ED8EE", "#FFE3B3", "#B7E29E", "#FFF7EC", "#D2BAF2")
GOLDEN = ("#FFD873", "#FFF3CF", "#FFC04A", "#FFF3CF", "#FFD873", "#FFF3CF", "#FFC04A", "#FFF3CF")


def wheel(colors, rim, bulb):
    c = Canvas(512, 512, -256, -256, 6)
    c.solid(oval(0, 0, 248), rim, 0)
    c.flat(oval(0, 0, 226), shade(shade(rim)))
    for i, color in enumerate(colors):
        with c.moved(turn=360 / SEGMENTS * i):
            half = math.radians(180 / SEGMENTS)
            arc = [(219 * math.sin(half * step / 6), -219 * math.cos(half * step / 6)) for step in range(-6, 7)]
            c.flat(poly([(0, 0)] + arc), color)
            inner = [(132 * math.sin(half * step / 6), -132 * math.cos(half * step / 6)) for step in range(-6, 7)]
            c.flat(poly([(0, 0)] + inner), shade(color), .35)
    for i in range(SEGMENTS):
        angle = math.radians(360 / SEGMENTS * (i + .5) - 90)
        x, y = math.cos(angle), math.sin(angle)
        c.stroke(poly([(30 * x, 30 * y), (219 * x, 219 * y)], closed=False), "#FFFFFF", 5, .75)
        c.solid(oval(236 * x, 236 * y, 10), bulb, 0, 4)
    c.stroke(ring(0, 0, 237, 195, 255), "#FFFFFF", 6, .6)
    return c


def wheel_hub():
    c = Canvas(128, 128, -64, -64, 5)
    c.solid(oval(0, 0, 56), GOLD)
    c.solid(oval(0, 0, 36), light(GOLD), 0)
    for dx, dy in ((-13, -6), (-5, -16), (5, -16), (13, -6)):
        c.flat(oval(dx * 1.15, dy * 1.15, 5, 6.4), "#8C5A1E")
    c.flat(oval(0, 8, 12, 10), "#8C5A1E")
    return c


def wheel_pointer():
    """Swings about the middle of its upper end."""
    c = Canvas(96, 128, -48, -24, 5)
    c.solid(poly([(-26, 2, 20), (-26, -20, 20), (26, -20, 20), (26, 2, 20), (0, 92, 6)], 10), RED)
    c.solid(oval(0, 0, 11), GOLD, 0, 4)
    return c


def pictures():
    for number in PIPS:
        yield f"dice/{number}", die_side(number)
    for number in (1, 2):
        yield f"dice/bonus-{number}", die_side(number, GOLD)
    yield "wheel/simple", wheel(SIMPLE, "#E8794F", "#FFF0B0")
    yield "wheel/gold", wheel(GOLDEN, "#8558B8", "#FFE08A")
    yield "wheel/hub", wheel_hub()
    yield "wheel/pointer", wheel_pointer()
