"""What stands in each place of the world. A landmark stands on (0, 0), about 300 wide and 260 high."""
from drawing import light, line, oval, poly, rect, ring, shade, smooth
from wardrobe import GOLD, STEEL, WOOD, pair

MILK, RED, SKY, GLASS = "#FFF7EC", "#EC6A5B", "#7CC8E6", "#A9DDF0"


def tree(c, x, y, size, color="#6DB36A"):
    with c.moved(x, y, size):
        c.tube(line((0, 0), (0, -34)), "#A9714A", 9)
        c.solid(smooth([(-36, -44), (-34, -78), (0, -104), (34, -78), (36, -44), (0, -30)]), color)


def pine(c, x, y, size, color="#6FA79A", snow=True):
    with c.moved(x, y, size):
        c.tube(line((0, 0), (0, -16)), "#A9714A", 9)
        for top, half in ((-20, 38), (-52, 30), (-82, 21)):
            c.solid(poly([(-half, top), (0, top - 48), (half, top)], 6), color)
            if snow:
                c.flat(poly([(-half * .42, top - 26), (0, top - 45), (half * .42, top - 26), (0, top - 20)],
                            4), "#FFFFFF")


def palm(c, x, y, size):
    with c.moved(x, y, size):
        c.tube(line((0, 0), (6, -50), (20, -96)), "#B98556", 10)
        for turn in (-150, -105, -60, -20, 24):
            with c.moved(20, -98, turn=turn):
                c.solid(smooth([(0, -5), (30, -16), (66, 2), (34, 6), (2, 7)]), "#6CB56C")


def windsock(c, x, y):
    c.tube(line((x, y), (x, y - 92)), STEEL, 4)
    c.solid(poly([(x, y - 92), (x + 54, y - 80), (x + 54, y - 70), (x, y - 64)], 4), RED)
    c.flat(poly([(x + 18, y - 85), (x + 34, y - 81), (x + 34, y - 70), (x + 18, y - 68)]), MILK)


def hall(c, x, y, size, color):
    """A hangar with its door open."""
    with c.moved(x, y, size):
        c.solid(poly([(-70, 0, 6), (-70, -100, 56), (70, -100, 56), (70, 0, 6)]), color)
        c.solid(poly([(-46, 0, 3), (-46, -70, 36), (46, -70, 36), (46, 0, 3)]), "#FFE9B8")


def airfield(c):
    tree(c, -140, 4, .9)
    hall(c, -70, 0, .95, RED)
    c.solid(poly([(38, 0), (46, -116), (82, -116), (90, 0)], 4), MILK)
    c.solid(poly([(24, -160), (104, -160), (94, -112), (34, -112)], 7), GLASS)
    c.solid(rect(18, -176, 92, 20, 9), RED)
    c.tube(line((64, -178), (64, -206)), STEEL, 3)
    windsock(c, 126, 4)


def desert(c):
    c.solid(poly([(-170, 0), (-150, -96), (-70, -104), (-40, 0)], 14), "#E39A66")
    c.stroke(line((-144, -66), (-66, -70)), "#EDB98A", 8)
    hall(c, 20, 0, .9, "#F2C078")
    for x, y, size in ((112, 4, 1), (-24, 8, .6)):
        with c.moved(x, y, size):
            c.tube(line((0, 0), (0, -104)) + poly([(0, -36), (-32, -36), (-32, -70)], 12, closed=False)
                   + poly([(0, -50), (30, -50), (30, -86)], 12, closed=False), "#7DB57A", 17)


def harbour(c):
    c.solid(poly([(-96, 0), (-84, -150), (-44, -150), (-32, 0)], 5), MILK)
    for y, half in ((-46, 28), (-104, 23)):
        c.flat(poly([(-64 - half, y), (-64 + half, y), (-64 + half - 2, y - 26), (-64 - half + 2, y - 26)]),
               RED)
    c.solid(rect(-92, -162, 56, 16, 6), RED)
    c.solid(rect(-80, -192, 32, 34, 5), "#FFE37A")
    c.solid(poly([(-92, -188), (-64, -216), (-36, -188)], 5), RED)
    c.tube(line((86, -26), (86, -132)), WOOD, 5)
    c.solid(poly([(92, -126), (148, -44), (92, -40)], 6), MILK)
    c.solid(poly([(80, -116), (80, -42), (36, -42)], 6), GOLD)
    c.solid(poly([(14, -30), (158, -30), (134, 6), (40, 6)], 10), SKY)


def snow(c):
    pine(c, -126, 4, 1.15)
    pine(c, 128, 4, 1.3)
    pine(c, 84, 8, .8)
    c.solid(smooth([(-84, 0), (-80, -54), (-36, -96), (16, -96), (58, -54), (62, 0), (-10, 4)], tension=.9),
            "#F4FAFD")
    for a, b in (((-74, -36), (52, -36)), ((-56, -68), (36, -68)), ((-14, -96), (-14, -70)),
                 ((26, -66), (26, -38)), ((-50, -66), (-50, -38))):
        c.stroke(line(a, b), "#BFD9E8", 4)
    c.solid(poly([(-36, 2, 2), (-36, -52, 24), (14, -52, 24), (14, 2, 2)]), "#7FA3C4")


def jungle(c):
    palm(c, -128, 4, 1.25)
    for half, y in ((96, 0), (72, -42), (48, -84)):
        c.solid(rect(-half, y - 44, half * 2, 46, 6), "#C9BE93")
    pair(c, lambda: c.solid(poly([(12, -122), (40, -162), (46, -118)], 5), "#C9BE93"))
    c.solid(rect(-46, -136, 92, 20, 6), "#DDD3A8")
    pair(c, lambda: c.flat(oval(18, -104, 7, 8), "#6B6242"))
    c.solid(poly([(-22, 2, 2), (-22, -56, 18), (22, -56, 18), (22, 2, 2)]), "#6B6242")
    palm(c, 100, 6, 1.05)


def city(c):
    for x, width, height, color in ((-140, 62, 150, "#B7A3D0"), (70, 66, 176, "#F2B38C"),
                                    (-84, 70, 214, "#8FB7DA"), (0, 76, 128, "#F6D28B")):
        c.solid(rect(x, -height, width, height, 6), color)
        for row in range(int(height / 34)):
            for column in range(2):
                c.flat(rect(x + 12 + column * (width - 38), -height + 14 + row * 32, 15, 17, 3),
                       "#FFF3C4" if (row + column + x) % 3 else light(color))
    c.solid(poly([(18, -128), (58, -128), (54, -150), (22, -150)], 3), WOOD)
    c.solid(poly([(14, -148), (38, -172), (62, -148)], 4), RED)
    c.tube(line((-49, -216), (-49, -248)), STEEL, 3)


def moon(c):
    c.solid(poly([(-140, 0, 4), (-140, -74, 66), (-10, -74, 66), (-10, 0, 4)]), GLASS)
    c.solid(rect(-148, -16, 146, 20, 8), MILK)
    c.flat(oval(-100, -50, 12, 16, 30), "#FFFFFF", .8)
    tree(c, -72, -14, .5)
    with c.moved(76, 0):
        pair(c, lambda: c.solid(poly([(18, -70), (52, -18), (50, 0), (20, -20)], 5), RED))
        c.solid(smooth([(-30, -20), (-36, -90), (0, -190), (36, -90), (30, -20), (0, -14)]), MILK)
        c.flat(smooth([(-20, -142), (0, -184), (20, -142), (0, -136)], tension=.7), RED)
        c.solid(oval(0, -94, 16), SKY)
    c.tube(line((146, 0), (146, -74)), STEEL, 3)
    c.solid(poly([(148, -76), (190, -66), (148, -46)], 4), GOLD)


def clouds(c):
    for radius, color in ((150, "#F5A3BC"), (132, "#FFD27C"), (114, "#A5DDA0"), (96, "#94C8EE")):
        c.stroke(ring(0, -10, radius, 180, 360), color, 19)
    for x, height in ((-70, 96), (70, 96), (0, 140)):
        c.solid(rect(x - 25, -height, 50, height, 4), "#FFF3E2")
        c.solid(poly([(x - 34, -height + 4), (x, -height - 52), (x + 34, -height + 4)], 5), "#B99AEC")
        c.flat(oval(x, -height + 26, 8, 11), "#8C7FC0")
    c.solid(rect(-62, -58, 124, 58, 4), "#FFFAF0")
    c.solid(poly([(-20, 0, 2), (-20, -44, 18), (20, -44, 18), (20, 0, 2)]), "#8C7FC0")
    c.solid(smooth([(-150, 4), (-130, -30), (-96, -26), (-70, -40), (-40, -14), (0, -10), (40, -14),
                    (70, -40), (96, -26), (130, -30), (150, 4), (80, 22), (0, 14), (-80, 22)]), "#FFFFFF")


# Smaller company for them; it also stands at the lower edge of a background

def trees(c):
    tree(c, -70, 0, 1.2, "#7CBF74")
    tree(c, 8, 6, .8)
    tree(c, 70, 2, 1)


def cactuses(c):
    for x, size in ((-50, 1), (40, .7)):
        with c.moved(x, 0, size):
            c.tube(line((0, 0), (0, -104)) + poly([(0, -36), (-32, -36), (-32, -70)], 12, closed=False)
                   + poly([(0, -50), (30, -50), (30, -86)], 12, closed=False), "#7DB57A", 17)
    c.solid(smooth([(60, 4), (66, -24), (96, -30), (116, 4)]), "#D99A6C")


def quay(c):
    for x, y, color in ((-92, 0, RED), (-20, 0, SKY), (-56, -44, GOLD)):
        c.solid(rect(x, y - 44, 72, 44, 4), color)
        for i in (18, 36, 54):
            c.stroke(line((x + i, y - 34), (x + i, y - 10)), shade(color), 4)
    c.solid(rect(74, -50, 22, 50, 7), WOOD)
    c.tube(line((64, -34), (106, -34)), MILK, 5)


def pines(c):
    pine(c, -64, 0, 1.1)
    pine(c, 60, 2, 1.25)
    pine(c, 0, 8, .75)


def palms(c):
    palm(c, -40, 0, 1.15)
    palm(c, 44, 4, .85)
    c.solid(smooth([(-20, 6), (-10, -26), (14, -38), (40, -24), (46, 6)]), "#6CB56C")


def roofs(c):
    """What stands on a flat roof: a water tank, an air conditioner, flowers."""
    pair(c, lambda: c.tube(line((20, -34), (26, 0)), STEEL, 5))
    c.solid(poly([(-34, -30), (34, -30), (30, -86), (-30, -86)], 4), WOOD)
    c.stroke(line((-31, -58), (31, -58)), shade(WOOD), 5)
    c.solid(poly([(-42, -82), (0, -112), (42, -82)], 5), RED)
    c.solid(rect(56, -44, 60, 44, 6), STEEL)
    c.solid(oval(86, -22, 14), "#7C7A92")
    c.solid(rect(-112, -22, 62, 22, 4), "#D9956F")
    for x, color in ((-98, "#F07FA8"), (-81, GOLD), (-64, "#F07FA8")):
        c.tube(line((x, -22), (x, -34)), "#7DB57A", 3)
        c.solid(oval(x, -42, 9), color)


def lander(c):
    pair(c, lambda: c.tube(line((26, -40), (58, 0)), STEEL, 5))
    c.solid(poly([(-44, -28), (44, -28), (34, -84), (-34, -84)], 10), GOLD)
    c.solid(oval(0, -84, 30, 26), MILK)
    c.flat(oval(0, -84, 13), SKY)
    c.solid(oval(104, -6, 30, 15), "#8D87B5")


def cloudlets(c):
    for x, y, size in ((-60, 0, 60), (40, 8, 84)):
        c.solid(smooth([(x - size, y), (x - size * .7, y - size * .45), (x - size * .2, y - size * .5),
                        (x + size * .1, y - size * .8), (x + size * .5, y - size * .5),
                        (x + size * .9, y - size * .35), (x + size, y + size * .05), (x, y + size * .12)]),
                "#FFFFFF")
