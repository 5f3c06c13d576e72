"""The places of the world: the ground under the board, its hangars, its track, and the island on the map."""
import random
from dataclasses import dataclass

import icons
import landmarks
from drawing import Canvas, light, line, mix, outline, oval, poly, rect, shade, smooth, star
from wardrobe import GOLD

WIDTH, HEIGHT = 1080, 2520     # 9:21; the middle 1920 are seen on a 9:16 screen
HORIZON = 600
SKY = 480                      # down to here things drift by
FRONT = 330, 630               # between these lies what stands before them


@dataclass
class Place:
    name: str
    landmark: object
    company: object
    sky: tuple
    far: str          # hills at the horizon
    near: str
    ground: str
    road: str
    hangar: str
    marker: str       # the markers of the track places
    finish: str = "#FFF7EC"
    sun: str = "#FFF3C4"
    cloud: str = "#FFFFFF"
    rock: str = "#B98A66"


PLACES = [
    Place("meadow", landmarks.airfield, landmarks.trees, ("#8FD0EC", "#DDF3EE"), "#A8D8B8", "#94CF94",
          "#A9D88E", "#8F8BA6", "#E98B72", "#FFFFFF"),
    Place("desert", landmarks.desert, landmarks.cactuses, ("#F7C98E", "#FDEBCB"), "#F0BE92", "#EBB27E",
          "#F4D19B", "#B08E86", "#6FB3A8", "#FFFFFF"),
    Place("harbour", landmarks.harbour, landmarks.quay, ("#86C5EA", "#E2F3F7"), "#9CCBE0", "#7FBFD9",
          "#E9D9B4", "#8A93AE", "#5F9CCB", "#FFFFFF"),
    Place("snow", landmarks.snow, landmarks.pines, ("#A9C9EC", "#EAF3FA"), "#C3D9EC", "#D3E5F2", "#E6F0F7",
          "#93A5C4", "#7C93D0", "#56639E"),
    Place("jungle", landmarks.jungle, landmarks.palms, ("#9ADBC4", "#E4F5D6"), "#8CCBA0", "#74B886",
          "#93C883", "#8E8378", "#D9A04F", "#FFFFFF"),
    Place("city", landmarks.city, landmarks.roofs, ("#B9A3E3", "#FBD9C9"), "#CDB3DB", "#BBA2CC", "#CFC3D3",
          "#847C9C", "#E58FA5", "#FFFFFF"),
    Place("moon", landmarks.moon, landmarks.lander, ("#3E3A72", "#7E74B4"), "#8F88BE", "#A29CCB", "#B9B5D6",
          "#77709F", "#69B5C9", "#FFFFFF", sun="#7CC8E6", cloud="#8F88C6", rock="#8D87B5"),
    Place("clouds", landmarks.clouds, landmarks.cloudlets, ("#F5B5C8", "#FFF0D8"), "#F9D3DA", "#FBE2E2",
          "#FDF0EA", "#B7A3CF", "#A98BDB", "#8558B8", rock="#F3D9E4"),
]


def cloud(c, x, y, size, color, opacity=.8):
    c.flat(smooth([(x - size, y), (x - size * .72, y - size * .3), (x - size * .3, y - size * .34),
                   (x, y - size * .56), (x + size * .36, y - size * .34),
                   (x + size * .76, y - size * .28), (x + size, y), (x + size * .5, y + size * .07),
                   (x - size * .5, y + size * .07)]), color, opacity)


def ridge(c, base, height, steps, color, chance):
    points = [(WIDTH * i / steps, base - height * chance.uniform(.2, 1)) for i in range(-1, steps + 2)]
    path = smooth(points, closed=False)
    path.steps += [("L", [(WIDTH * 1.2, base + 90), (-WIDTH * .2, base + 90)]), ("Z", [])]
    c.flat(path, color)


def sky(place):
    """What drifts over the sky. Its right edge goes on at the left one."""
    c, chance = Canvas(WIDTH, SKY), random.Random(place.name)
    if place.name == "moon":
        for _ in range(46):
            c.flat(star(chance.uniform(10, WIDTH - 10), chance.uniform(10, SKY - 10), chance.uniform(3, 9), 2, 4),
                   "#FFF7DC", .8)
    else:
        for x, y, size in ((210, 150, 150), (760, 210, 120), (190, 410, 110), (560, 470, 80), (970, 90, 100),
                           (880, 380, 70)):
            cloud(c, x, y, size, place.cloud, .7)
    return c


def horizon(place):
    """What the sky drifts behind; the background has the same at the same place."""
    c = Canvas(WIDTH, FRONT[1] - FRONT[0], 0, FRONT[0])
    if place.name == "moon":
        earth(c, place)
    land(c, place, random.Random(place.name))
    return c


def earth(c, place):
    c.flat(oval(850, 400, 66), place.sun)
    c.flat(smooth([(812, 380), (846, 352), (872, 372), (856, 404), (826, 420)]), "#9BD68E", .9)


def land(c, place, chance):
    """From the hills to where the ground begins."""
    ridge(c, HORIZON - 20, 130, 5, place.far, chance)
    ridge(c, HORIZON, 60, 4, place.near, chance)
    if place.name == "harbour":
        c.flat(rect(0, HORIZON - 34, WIDTH, 80), "#6FB4D8")
        for i in range(14):
            x, y = chance.uniform(0, WIDTH), HORIZON - 26 + i % 3 * 11
            c.stroke(line((x, y), (x + 40, y)), "#CDEAF3", 4)
    with c.hazy(mix(place.sky[1], place.far, .5), .24):
        with c.moved(250, HORIZON + 6, 1):
            place.landmark(c)
        with c.moved(860, HORIZON + 4, .9):
            place.company(c)

    edge = smooth([(-40, HORIZON), (220, HORIZON - 14), (560, HORIZON + 10), (860, HORIZON - 12),
                   (1120, HORIZON + 4)], closed=False)
    edge.steps += [("L", [(1120, HEIGHT), (-40, HEIGHT)]), ("Z", [])]
    c.flat(edge, place.ground)


def background(place):
    """Scenery round the edges; calm where the board stands."""
    c, chance = Canvas(WIDTH, HEIGHT), random.Random(place.name)
    c.flat(rect(0, 0, WIDTH, HORIZON + 60), c.gradient(*place.sky))
    c.flat(oval(850, 400, 92), place.sun, .35)
    if place.name == "moon":
        earth(c, place)
    else:
        c.flat(oval(850, 400, 66), place.sun, .9)
    land(c, place, chance)
    pale, dark = mix(place.ground, "#FFFFFF", .16), mix(place.ground,
                                                        place.near if place.name != "harbour" else "#C9A97A",
                                                        .34)
    for y in range(HORIZON + 90, HEIGHT, 150):
        x, width = chance.uniform(60, WIDTH - 60), chance.uniform(150, 330)
        c.flat(smooth([(x - width, y), (x - width * .4, y - 34), (x + width * .5, y - 26), (x + width, y + 6),
                       (x + width * .3, y + 34), (x - width * .5, y + 28)]), pale, .7)
    for i in range(26):
        x, y = chance.uniform(20, WIDTH - 20), chance.uniform(HORIZON + 60, HEIGHT - 40)
        tuft(c, place, x, y, dark)
    with c.hazy(place.ground, .3):
        for x, y, size in ((70, 2040, 1.1), (1010, 2010, 1), (940, 2420, 1.7), (130, 2460, 1.9)):
            with c.moved(x, y, size):
                place.company(c)
    return c


def tuft(c, place, x, y, color):
    """The little things on the ground."""
    if place.name in ("meadow", "jungle"):
        for dx, dy in ((-9, -14), (0, -20), (9, -14)):
            c.stroke(line((x, y), (x + dx, y + dy)), color, 5)
    elif place.name == "moon":
        c.flat(oval(x, y, 26, 12), color, .6)
        c.flat(oval(x, y + 3, 20, 8), mix(place.ground, "#FFFFFF", .12))
    elif place.name == "city":
        c.stroke(line((x - 26, y), (x + 26, y)), color, 4, .6)
    elif place.name in ("snow", "clouds"):
        c.stroke(line((x - 22, y + 5), (x, y - 3), (x + 22, y + 5)), color, 5, .7)
    else:
        c.flat(oval(x, y, 9, 5), color, .8)
        c.flat(oval(x + 17, y + 5, 5, 3), color, .8)


# The track: a loop round the board, on the 1080 x 1920 middle of the background. Cats run to the right from
# the finish line.

LEFT, TOP, RIGHT, BOTTOM, CORNER, ROAD, FINISH = 66, 372, 1014, 1530, 150, 92, 540
LOOP = poly([(FINISH, BOTTOM, 0), (RIGHT, BOTTOM), (RIGHT, TOP), (LEFT, TOP), (LEFT, BOTTOM)], CORNER)


def track(place):
    c = Canvas(1080, 1920, line_width=6)
    c.flat(LOOP, mix(place.ground, "#FFFFFF", .45), .6)
    c.stroke(LOOP.moved(0, 8), shade(shade(place.ground)), ROAD + 18, .35)
    c.stroke(LOOP, mix(place.road, "#FFFFFF", .62), ROAD + 12)
    c.stroke(LOOP, place.road, ROAD)
    c.stroke(LOOP, mix(place.road, "#FFFFFF", .1), ROAD - 26)
    dashes = []
    for x in range(LEFT + CORNER + 20, RIGHT - CORNER - 40, 74):
        dashes += [((x, y), (x + 34, y)) for y in (TOP, BOTTOM)]
    for y in range(TOP + CORNER + 20, BOTTOM - CORNER - 40, 74):
        dashes += [((x, y), (x, y + 34)) for x in (LEFT, RIGHT)]
    for a, b in dashes:
        if not (a[1] == BOTTOM and abs(a[0] + 17 - FINISH) < 70):
            c.stroke(line(a, b), mix(place.road, "#FFFFFF", .5), 5)
    for i in range(3):
        for j in range(6):
            size = ROAD / 6
            c.flat(rect(FINISH - size * 1.5 + i * size, BOTTOM - ROAD / 2 + j * size, size,
                        size), place.finish if (i + j) % 2 else "#5B4A63")
    return c


# Hangars: a cat stands in each, or a free place waits

SHELL = poly([(8, 246, 16), (8, 14, 112), (248, 14, 112), (248, 246, 16)])
ROOM = poly([(28, 232, 8), (28, 36, 92), (228, 36, 92), (228, 232, 8)])


def hangar(color):
    c = Canvas(256, 256)
    c.solid(SHELL, color, .05)
    c.stroke(poly([(18, 226), (18, 25, 102), (238, 25, 102), (238, 226)], closed=False), light(color), 4, .7)
    inside = mix(mix(color, "#5B4A63", .2), "#FFF3E2", .42)
    c.solid(ROOM, shade(inside), 0)
    c.flat(poly([(31, 229, 7), (31, 52, 86), (225, 52, 86), (225, 229, 7)]), inside)
    c.flat(oval(128, 214, 84, 13), mix(inside, "#FFFFFF", .3))
    return c


def gamble_hangar():
    c = hangar("#A57FE0")
    with c.moved(62, 78, 1.4):
        icons.ICONS["dice"](c)
    return c


def hangar_light():
    """Lies over the room of a hangar whose cat is at home."""
    c = Canvas(256, 256)
    c.flat(poly([(31, 229, 7), (31, 39, 89), (225, 39, 89), (225, 229, 7)]), c.gradient("#FFE3A3", "#FFF3D6"))
    c.flat(oval(128, 214, 84, 13), "#E9C48A", .8)
    return c


def hangar_border():
    c = Canvas(256, 256)
    c.stroke(SHELL, "#FFFFFF", 15)
    c.stroke(SHELL, GOLD, 9)
    return c


def boss_platform(color):
    """What cats and boss stand on in a fight."""
    c = Canvas(256, 256)
    c.solid(oval(128, 217, 120, 33), shade(color), 0)
    c.solid(oval(128, 204, 120, 33), color, 0)
    c.flat(oval(128, 203, 98, 24), mix(color, "#FFFFFF", .45))
    c.stroke(oval(128, 203, 74, 17), color, 6)
    return c


# The island on the map

def island(place):
    c = Canvas(512, 460, -256, -290, 5)
    c.solid(smooth([(-214, 20), (-170, 74), (-110, 92), (-60, 138), (0, 160), (56, 132), (104, 96), (168, 76),
                    (214, 20), (0, 60)]), place.rock, .16)
    for x, y in ((-96, 72), (-20, 112), (66, 84), (126, 56)):
        c.stroke(line((x - 16, y), (x + 14, y - 3)), shade(place.rock), 7)
    c.solid(smooth([(-236, 0), (-190, -48), (-90, -70), (0, -74), (90, -70), (190, -48), (236, 0), (200, 44),
                    (130, 54), (70, 74), (0, 66), (-70, 78), (-130, 56), (-200, 46)]), place.ground, .1)
    c.flat(smooth([(-130, 16), (0, 2), (130, 16), (120, 40), (0, 30), (-120, 40)]), place.road)
    for x in (-84, -42, 0, 42, 84):
        c.stroke(line((x - 9, 20 + abs(x) * .045), (x + 9, 20 + abs(x) * .045)), "#FFFFFF", 4)
    with c.moved(0, -14, 1.08):
        place.landmark(c)
    return c


def fog():
    """Hides an island that isn't found yet."""
    c = Canvas(512, 460, -256, -290, 5)
    cloud = smooth([(-230, 30), (-236, -40), (-180, -84), (-130, -150), (-50, -160), (0, -200), (70, -170),
                    (130, -150), (176, -90), (236, -50), (232, 30), (160, 86),
                    (70, 90), (0, 110), (-80, 90), (-170, 86)])
    c.solid(cloud, "#E9E3F2", .03)
    c.stroke(cloud, outline("#E9E3F2"))  # its light side lies over the line
    for x, y, r in ((-90, -40, 60), (60, -70, 70), (40, 30, 56)):
        c.stroke(smooth([(x - r, y), (x - r * .6, y - r * .6), (x, y - r * .4), (x + r * .5, y - r * .7),
                         (x + r, y - r * .1)], closed=False), "#CFC4DF", 9)
    return c


def looks():
    """The colours that code needs of each place."""
    return {place.name: {"TrackPlaceColor": place.marker, "FinishColor": place.finish, "Sky": place.sky[0]}
            for place in PLACES}
