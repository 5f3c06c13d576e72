"""What cats don't like. One guards the way on from every place, in their order."""
from drawing import Canvas, both, light, line, oval, poly, rect, shade, smooth
from wardrobe import GOLD, STEEL, WOOD, pair

INK, MILK, RED, SKY, GREEN = "#3B2735", "#FFF7EC", "#EC6A5B", "#7CC8E6", "#86CF63"


def grump(c, x, y, size=1, teeth=True):
    """The face they all share: cross, but not really bad."""
    with c.moved(x, y, size):
        for side in (-1, 1):
            c.flat(oval(side * 27, 0, 15, 17), MILK)
            c.flat(oval(side * 24, 3, 8, 10), INK)
            c.flat(oval(side * 24 - 3, -1, 3), "#FFFFFF")
            c.stroke(line((side * 8, -13), (side * 27, -21), (side * 44, -24)), INK, 8 * size)
        if teeth:
            c.flat(smooth([(-27, 36), (0, 28), (27, 36), (22, 48), (0, 42), (-22, 48)]), INK)
            pair(c, lambda: c.flat(poly([(8, 31), (20, 34), (14, 44)], 1), MILK))
        else:
            c.stroke(line((-20, 40), (0, 32), (20, 40)), INK, 6 * size)


def vacuum(c):
    c.tube(line((52, -64), (104, -104), (106, -172), (64, -206), (28, -196)), "#7C7A92", 15)
    c.solid(poly([(-26, -222), (36, -214), (30, -176), (-36, -178)], 8), "#5E5876")
    for x in (-22, -6, 10, 26):
        c.flat(poly([(x - 6, -181), (x + 8, -181), (x + 1, -166)], 1), MILK)
    pair(c, lambda: c.solid(oval(62, -16, 24), "#5E5876"))
    c.solid(smooth([(-88, -34), (-80, -104), (-30, -146), (36, -144), (82, -100), (90, -34), (0, -12)],
                   tension=.9), RED)
    c.solid(rect(-96, -46, 192, 24, 11), STEEL)
    grump(c, 0, -96)


def cucumber(c):
    c.tube(line((-44, -84), (-86, -100), (-92, -136)), GREEN, 14)
    c.tube(line((44, -84), (88, -76), (96, -40)), GREEN, 14)
    c.solid(smooth([(-50, -20), (-58, -110), (-40, -206), (0, -226), (40, -206), (58, -110), (50, -20),
                    (0, 0)], tension=.9), "#6DB36A")
    for x, y in ((-34, -40), (30, -52), (0, -22), (-36, -176), (34, -180), (2, -200), (38, -24)):
        c.solid(oval(x, y, 6, 5), light("#6DB36A"), 0, 3)
    c.solid(oval(0, -196, 84, 17), GOLD)
    c.solid(both([(0, -240), (26, -234), (38, -200), (0, -192)]), GOLD)
    c.stroke(line((-34, -204), (0, -199), (34, -204)), RED, 8)
    grump(c, 0, -128, .9)


def bathtub(c):
    c.tube(line((88, -92), (92, -196), (50, -222), (28, -196)), STEEL, 9)
    c.solid(poly([(4, -196), (52, -196), (60, -176), (-4, -176)], 5), STEEL)
    for x, y in ((6, -156), (28, -146), (48, -158), (18, -128), (42, -126)):
        c.flat(smooth([(x, y - 10), (x + 6, y + 3), (x, y + 9), (x - 6, y + 3)]), SKY)
    pair(c, lambda: c.solid(oval(62, -8, 16, 13), GOLD))
    for x, y, size in ((-66, -108, 24), (-30, -120, 30), (8, -112, 25), (44, -116, 26), (74, -106, 18)):
        c.solid(oval(x, y, size), "#E3F4FB", .1, 4)
    c.solid(poly([(-98, -96), (98, -96), (78, -8, 40), (-78, -8, 40)], 12), MILK)
    c.solid(rect(-110, -108, 220, 22, 11), light(SKY))
    grump(c, 0, -62, .85)


def snowman(c):
    pair(c, lambda: c.tube(line((58, -80), (98, -112), (116, -104)) + line((98, -112), (104, -136)), WOOD, 6))
    c.solid(oval(0, -54, 76, 60), "#F4FAFD")
    for y in (-62, -36):
        c.flat(oval(0, y, 7), INK)
    c.solid(oval(0, -138, 58, 52), "#F4FAFD")
    c.solid(both([(0, -102), (48, -104), (54, -88), (0, -78)]), RED)
    c.solid(poly([(20, -96), (44, -98), (50, -50), (28, -48)], 5), RED)
    grump(c, 0, -144, .85, teeth=False)
    c.solid(poly([(-8, -134, 3), (52, -122, 5), (-6, -118, 3)]), "#FF9A3D")
    c.solid(poly([(-34, -182), (-38, -238), (38, -238), (34, -182)], 6), "#5B4A78")
    c.solid(rect(-62, -192, 124, 16, 8), "#5B4A78")


def sprayer(c):
    for x, y, size in ((-96, -206, 9), (-112, -180, 7), (-116, -222, 7), (-90, -176, 6)):
        c.solid(oval(x, y, size), SKY, .1, 3.5)
    c.solid(poly([(-24, -196), (20, -196), (28, -136), (-28, -136)], 5), "#5E5876")
    c.tube(line((-22, -176), (-44, -166), (-44, -142)), GOLD, 9)
    c.solid(poly([(-70, -222), (44, -226), (62, -190), (20, -184), (-70, -196)], 8), RED)
    c.solid(smooth([(-30, -146), (30, -146), (74, -96), (70, -14), (0, -2), (-70, -14), (-74, -96)],
                   tension=.9), "#A9DDF0")
    c.flat(smooth([(-68, -50), (0, -40), (68, -56), (64, -17), (0, -7), (-64, -17)], tension=.8), "#6FB4D8")
    grump(c, 0, -92)


def bulldog(c):
    color = "#C79A77"
    pair(c, lambda: c.solid(oval(40, -12, 28, 15), color))
    c.solid(both([(0, -104), (62, -100), (82, -56), (62, -8), (0, -4)]), color)
    c.flat(both([(0, -80), (34, -74), (36, -30), (0, -14)]), MILK)
    pair(c, lambda: c.solid(poly([(50, -206), (104, -212, 12), (96, -150, 12), (62, -150)], 6),
                            shade(shade(color))))
    c.solid(both([(0, -220), (56, -210), (84, -160), (92, -112), (56, -86), (0, -82)]), color)
    c.tube(line((-64, -84), (0, -70), (64, -84)), RED, 13)
    for x in (-44, -15, 15, 44):
        c.solid(poly([(x - 8, -70 - abs(x) * .12), (x + 8, -70 - abs(x) * .12), (x, -50 - abs(x) * .12)], 1),
                STEEL, 0, 3.5)
    grump(c, 0, -164, 1, teeth=False)
    c.solid(smooth([(0, -142), (46, -138), (66, -112), (44, -92), (0, -104), (-44, -92), (-66, -112),
                    (-46, -138)]), light(color))
    c.solid(oval(0, -138, 19, 13), INK)
    pair(c, lambda: c.solid(poly([(24, -96), (40, -98), (34, -118)], 2), MILK, 0, 3.5))


def washer(c):
    pair(c, lambda: c.tube(line((40, -216), (62, -240)), STEEL, 4))
    pair(c, lambda: c.solid(oval(64, -240, 8), RED))
    pair(c, lambda: c.solid(rect(42, -14, 30, 18, 5), "#5E5876"))
    c.solid(rect(-88, -220, 176, 210, 20), "#DCE3F0")
    c.solid(rect(-72, -206, 144, 28, 8), "#7C7A92", 0)
    for x, paint in ((-52, GOLD), (-28, GREEN), (46, RED)):
        c.flat(oval(x, -192, 8), paint)
    grump(c, 0, -140, .92, teeth=False)
    c.solid(oval(0, -62, 50, 42), STEEL)
    c.solid(oval(0, -62, 36, 29), "#4F6E9C", 0)
    c.flat(smooth([(-33, -56), (-14, -66), (8, -54), (33, -62), (24, -42), (0, -34), (-24, -42)]), SKY)
    c.flat(oval(8, -72, 6), MILK)


BOSSES = [vacuum, cucumber, bathtub, snowman, sprayer, bulldog, washer]


def boss(draw):
    return Canvas(256, 256, -128, -246).fit(draw)
