"""The crests of the leagues, each prouder than the one before."""
from drawing import Canvas, light, line, oval, poly, smooth, star
from icons import cat_head
from wardrobe import GOLD, STEEL, pair

BRONZE, PLATINUM, DIAMOND = "#D98A55", "#9FB7F0", "#7FE0F2"
LEAGUES = {"bronze": BRONZE, "silver": STEEL, "gold": GOLD, "platinum": PLATINUM, "diamond": DIAMOND}


def wing(c, color, feathers):
    for i in range(feathers):
        with c.moved(30, -14 + i * 17, turn=-26 + i * 13):
            c.solid(smooth([(0, -9), (30, -13), (54 - 7 * i, -7), (36, 7), (0, 9)]), color, .1)


def crown(c, color):
    c.solid(poly([(-25, -50), (-31, -80), (-13, -66), (0, -86), (13, -66), (31, -80), (25, -50)], 3), color)
    for x, y in ((-31, -82), (0, -88), (31, -82)):
        c.solid(oval(x, y, 5), "#F0705F", 0)


def crest(league):
    rank, color = list(LEAGUES).index(league), LEAGUES[league]

    def draw(c):
        if rank >= 1:
            pair(c, lambda: wing(c, light(color), min(3, rank + 1)))
        if rank >= 2:
            crown(c, GOLD if rank > 2 else "#FFE08A")
        if rank == 4:
            for x, y, size in ((-62, -58, 15), (62, -58, 15), (-50, 46, 12), (50, 46, 12)):
                c.solid(star(x, y, size, size * .4, 4, radius=1), "#FFFFFF", 0, 3)
        c.solid(poly([(-42, -46, 8), (0, -54, 10), (42, -46, 8), (40, 14, 26), (0, 52, 8), (-40, 14, 26)]), color)
        c.solid(poly([(-30, -35, 6), (0, -41, 8), (30, -35, 6), (29, 9, 20), (0, 37, 6), (-29, 9, 20)]),
                light(light(color)), 0, 3)
        cat_head(c, 0, 3, .33, ("#F4A65C", "#B9B4C4", "#FFD98C", "#FFF3E2", "#FFFFFF")[rank])
        c.stroke(line((-34, -39), (-33, 6)), light(light(color)), 4)
    return Canvas(192, 160, -96, -94, 4.5).fit(draw)


def glow(league):
    """Shines behind the crest of the player's own league."""
    c = Canvas(192, 192, -96, -96)
    color = LEAGUES[league]
    c.flat(oval(0, 0, 94), c.gradient(("#FFFFFF", .95), (light(color), .75), (color, 0), round=True))
    return c

