"""What cats wear, hold and ride. Each thing is a function that draws itself in a colour, on a layer of the cat:
far, behind, body, neck, hat, hand or front.

The cat stands on y = 0 and looks at us; x = 0 is its middle. Its head is an oval round (0, -128), 140 wide and
114 high; hats sit on y = -166, scarves on y = -78, the body ends at x = 44, the right paw holds things at HAND.
"""
import math

from drawing import both, light, line, oval, poly, rect, ring, shade, smooth, star

HAND = (76, -62)
THINGS = {}

GOLD, STEEL, WOOD, LEATHER = "#FFCB45", "#C3CCDC", "#C08A55", "#A9683F"
WHITE, RED, NAVY = "#FFFAF0", "#EC6A5B", "#56639E"
SKY, GREEN, NIGHT, ICE, FIRE = "#7CC8E6", "#86CF63", "#4F4C8C", "#BDEBF7", "#FF9A3D"


def thing(layer, color):
    def register(draw):
        THINGS[draw.__name__] = (layer, draw, color)
        return draw
    return register


def pair(c, draw):
    """Draws the left one as the mirror of the right one."""
    with c.moved(mirror=True):
        draw()
    draw()


def gem(c, x, y, size, color):
    c.solid(oval(x, y, size), color)
    c.flat(oval(x - size * .25, y - size * .3, size * .35), "#FFFFFF", .8)


# Hats

@thing("hat", WHITE)
def paper_hat(c, color):
    c.solid(poly([(-46, -170), (0, -234), (46, -170)], 6), color)
    c.solid(poly([(-72, -156), (-44, -184), (44, -184), (72, -156), (0, -166)], 5), color)
    for x in (-30, -8, 14):
        c.stroke(line((x, -176), (x + 15, -177)), "#B9AFC0", 3)
    c.stroke(line((-14, -194), (12, -194)), "#B9AFC0", 3)


@thing("hat", RED)
def beanie(c, color):
    c.tube(line((0, -206), (0, -226)), STEEL, 3)
    pair(c, lambda: c.solid(oval(27, -229, 27, 8, -6), GOLD))
    c.solid(oval(0, -229, 7), RED)
    c.solid(both([(0, -214), (34, -204), (56, -170), (52, -158), (0, -152)]), color)
    c.flat(both([(0, -210), (13, -204), (20, -176), (18, -160), (0, -158)]), SKY)
    c.flat(smooth([(38, -196), (50, -176), (50, -163), (38, -161)]), GOLD)
    c.flat(smooth([(-38, -196), (-50, -176), (-50, -163), (-38, -161)]), GOLD)


@thing("hat", RED)
def bandana(c, color):
    c.solid(poly([(58, -160), (94, -178), (92, -156), (100, -140)], 5), color)
    c.solid(both([(0, -200), (40, -192), (64, -160), (62, -150), (0, -162)]), color)
    for x, y in ((-30, -178), (0, -184), (30, -178), (-14, -170), (15, -170)):
        c.flat(oval(x, y, 4), WHITE)


@thing("hat", GOLD)
def hard_hat(c, color):
    c.solid(both([(0, -222), (42, -210), (62, -170), (0, -160)]), color)
    c.solid(rect(-11, -228, 22, 58, 9), light(color))
    c.solid(rect(-78, -174, 156, 17, 8), color)


@thing("hat", RED)
def ear_defenders(c, color):
    c.tube(ring(0, -126, 70, 180, 360), "#5E5876", 8)
    pair(c, lambda: (c.solid(oval(74, -124, 15, 24), color), c.flat(oval(72, -130, 5, 10), light(color))))


@thing("hat", "#D9A95F")
def ranger_hat(c, color):
    c.solid(oval(0, -166, 90, 17), color)
    c.solid(both([(0, -216), (30, -224), (46, -200), (48, -170), (0, -162)]), color)
    c.solid(both([(0, -184), (47, -182), (48, -170), (0, -164)]), LEATHER, 0)


@thing("hat", SKY)
def goggles(c, color):
    c.tube(line((-66, -146), (0, -164), (66, -146)), LEATHER, 9)
    pair(c, lambda: c.solid(oval(24, -164, 23, 19), GOLD))
    for x in (-24, 24):
        c.flat(oval(x, -164, 15, 11), color)
        c.flat(oval(x - 5, -168, 5, 3, -20), "#FFFFFF", .9)


@thing("hat", LEATHER)
def flying_cap(c, color):
    c.solid(both([(0, -194), (46, -186), (76, -148), (80, -104), (62, -84), (52, -112), (46, -144),
                  (0, -156)]), color)
    c.stroke(line((0, -190), (0, -160)), shade(color), 3)
    goggles(c, SKY)


@thing("hat", NAVY)
def side_cap(c, color):
    c.solid(poly([(-50, -164), (-30, -214), (56, -196), (54, -160)], 9), color)
    c.solid(poly([(-56, -156), (-50, -182), (60, -176), (58, -154)], 6), light(color))
    c.solid(star(22, -186, 11), GOLD)


@thing("hat", WHITE)
def captain_cap(c, color):
    c.solid(both([(0, -226), (52, -220), (80, -196), (58, -176), (0, -172)]), color)
    c.solid(both([(0, -188), (56, -184), (58, -162), (0, -158)]), NAVY, 0)
    c.stroke(line((-54, -176), (0, -180), (54, -176)), GOLD, 5)
    c.solid(both([(0, -166), (56, -164), (44, -147), (0, -142)]), "#4A4563")
    c.solid(star(0, -194, 16), GOLD)


def shell(c, color, top=-200, ears=True):
    """A helmet that leaves room for ears."""
    if ears:
        pair(c, lambda: c.solid(poly([(14, -184), (62, -228, 14), (80, -146)]), color))
    c.solid(both([(0, top), (56, -190), (88, -148), (86, -102), (62, -80), (58, -110), (56, -142),
                  (0, -158)]), color)


@thing("hat", WHITE)
def jet_helmet(c, color):
    shell(c, color)
    c.solid(both([(0, -192), (44, -186), (66, -152), (56, -138), (0, -150)]), NIGHT)
    c.stroke(line((-42, -172), (-20, -181)), "#FFFFFF", 7, .8)
    c.tube(line((66, -96), (40, -76), (10, -72)), "#7C7A92", 10)
    c.solid(star(77, -122, 10), RED)


@thing("hat", RED)
def race_helmet(c, color):
    shell(c, color, -206, ears=False)
    c.solid(poly([(-9, -196), (-5, -236), (30, -228), (12, -190)], 6), GOLD)
    c.flat(both([(0, -202), (10, -200), (12, -162), (0, -160)]), WHITE)
    c.flat(poly([(18, -199), (24, -197), (28, -160), (20, -161)]), WHITE)
    c.flat(poly([(-18, -199), (-24, -197), (-28, -160), (-20, -161)]), WHITE)
    c.solid(poly([(-62, -152), (-50, -172), (50, -172), (62, -152), (0, -160)], 6), "#4A4563")
    c.solid(oval(-76, -118, 12), WHITE)


@thing("hat", NAVY)
def bicorne(c, color):
    c.solid(smooth([(-98, -164), (-70, -192), (-30, -228), (30, -228), (70, -192), (98, -164), (50, -166),
                    (0, -158), (-50, -166)]), color)
    c.stroke(line((-88, -168), (-46, -173), (0, -166), (46, -173), (88, -168)), GOLD, 6)
    c.solid(oval(0, -196, 15), RED)
    c.flat(oval(0, -196, 6), WHITE)


@thing("far", WHITE)
def plume(c, color):
    c.solid(smooth([(4, -190), (14, -226), (48, -238), (84, -220), (74, -206), (88, -190), (60, -186),
                    (36, -176)]), color)


@thing("hat", ICE)
def bubble(c, color):
    c.glass(both([(0, -212), (36, -212), (70, -244), (92, -200), (98, -136), (74, -72), (0, -46)]), color,
            .16)
    c.solid(both([(0, -64), (54, -68), (62, -58), (50, -48), (0, -42)]), WHITE)


@thing("hat", SKY)
def night_cap(c, color):
    c.solid(smooth([(-58, -158), (-34, -206), (24, -226), (86, -196), (100, -150), (80, -172), (54, -176),
                    (56, -156), (0, -162)]), color)
    c.solid(both([(0, -176), (50, -172), (66, -158), (54, -146), (0, -152)]), WHITE)
    c.solid(oval(100, -142, 14), GOLD)
    c.flat(star(-4, -196, 11), GOLD)


@thing("hat", "#7A63C8")
def wizard_hat(c, color):
    c.solid(smooth([(-54, -164), (-30, -204), (-8, -236), (34, -234), (50, -216), (24, -212), (36, -192),
                    (54, -164), (0, -156)]), color)
    c.solid(oval(0, -164, 88, 16), color)
    c.solid(both([(0, -184), (42, -182), (52, -168), (0, -162)]), GOLD, 0)
    c.flat(star(-6, -206, 11), GOLD)


@thing("hat", RED)
def samurai_helmet(c, color):
    c.solid(smooth([(-10, -176), (-52, -198), (-66, -238), (-34, -208), (0, -196), (34, -208), (66, -238),
                    (52, -198), (10, -176)], tension=.8), GOLD)
    c.solid(both([(0, -202), (44, -192), (62, -164), (98, -128), (78, -114), (56, -146), (0, -156)]), color)
    c.stroke(line((-62, -160), (-80, -130)), GOLD, 4)
    c.stroke(line((62, -160), (80, -130)), GOLD, 4)
    c.solid(oval(0, -174, 12), GOLD)


@thing("hat", STEEL)
def knight_helmet(c, color):
    c.solid(smooth([(-6, -196), (-2, -230), (40, -240), (92, -214), (104, -170), (78, -190), (48, -196),
                    (10, -190)]), RED)
    shell(c, color, -204)
    c.solid(both([(0, -180), (50, -174), (70, -150), (54, -138), (0, -146)]), light(color))
    for x in (-30, -10, 10, 30):
        c.stroke(line((x, -168), (x, -156)), "#5E5876", 5)


@thing("hat", "#5B4A78")
def tricorn(c, color):
    c.solid(smooth([(-98, -176), (-62, -192), (-34, -222), (34, -222), (62, -192), (98, -176), (60, -156),
                    (0, -150), (-60, -156)]), color)
    c.stroke(line((-88, -176), (-50, -176), (0, -190), (50, -176), (88, -176)), GOLD, 6)
    pair(c, lambda: c.flat(poly([(3, -202), (14, -218), (17, -200)], 2), WHITE))
    c.flat(oval(0, -199, 16, 12), WHITE)
    pair(c, lambda: c.flat(oval(6, -200, 3.5), color))


@thing("hat", "#6A4B6E")
def top_hat(c, color):
    c.solid(poly([(-42, -168), (-50, -236), (50, -236), (42, -168)], 8), color)
    c.solid(both([(0, -190), (45, -188), (43, -168), (0, -164)]), RED, 0)
    c.solid(oval(0, -166, 76, 13), color)
    with c.moved(26, -190):
        gear(c, 19, GOLD)


def gear(c, size, color):
    c.solid(star(0, 0, size * 1.15, size * .8, 9, radius=size * .12), color)
    c.flat(oval(0, 0, size * .36), shade(shade(color)))


@thing("hat", "#8A93A8")
def horned_helmet(c, color):
    pair(c, lambda: c.solid(smooth([(46, -182), (78, -184), (94, -206), (92, -238), (116, -204), (110, -168),
                                    (84, -152), (56, -154)], tension=.9), WHITE))
    c.solid(both([(0, -214), (44, -202), (66, -160), (60, -148), (0, -156)]), color)
    c.solid(both([(0, -180), (60, -172), (66, -154), (60, -146), (0, -160)]), GOLD, 0)
    c.solid(poly([(-9, -208), (9, -208), (9, -150), (0, -138), (-9, -150)], 4), GOLD, 0)


@thing("hat", ICE)
def ice_crown(c, color):
    for x, height, turn in ((-50, 44, -24), (50, 44, 24), (-27, 60, -12), (27, 60, 12), (0, 76, 0)):
        with c.moved(x, -160, turn=turn):
            c.solid(poly([(-13, 4), (-14, -height * .6), (0, -height), (14, -height * .6), (13, 4)], 2),
                    color)
            c.flat(poly([(-7, -4), (-7, -height * .55), (0, -height * .82), (0, -4)]), "#FFFFFF", .7)
    c.solid(both([(0, -170), (52, -160), (58, -150), (50, -146), (0, -154)]), WHITE)
    gem(c, 0, -164, 9, "#6FA8F0")


@thing("far", "#FFE2A0")
def dragon_horns(c, color):
    pair(c, lambda: c.solid(smooth([(16, -170), (26, -208), (16, -240), (44, -216), (48, -172)], tension=.9),
                            color))


@thing("hat", GOLD)
def pharaoh_cloth(c, color):
    c.solid(both([(0, -200), (50, -190), (92, -140), (98, -74), (62, -62), (58, -104), (52, -144),
                  (0, -158)]), color)
    for x0, y0, x1, y1 in ((70, -160, 54, -146), (82, -138, 60, -126), (90, -114, 62, -104),
                           (94, -90, 64, -82)):
        pair(c, lambda: c.stroke(line((x0, y0), (x1, y1)), "#4B7CC9", 8))
    c.solid(both([(0, -174), (50, -164), (58, -146), (0, -156)]), "#4B7CC9", 0)
    c.solid(smooth([(-8, -164), (-14, -196), (0, -216), (14, -196), (8, -164)]), GREEN)
    c.flat(oval(-5, -198, 2.5), "#3B2735")
    c.flat(oval(5, -198, 2.5), "#3B2735")


@thing("hat", GOLD)
def winged_helmet(c, color):
    def wing():
        c.solid(smooth([(54, -152), (64, -196), (100, -238), (102, -210), (122, -206), (108, -186),
                        (116, -176), (86, -150), (64, -142)], tension=.8), WHITE)
        c.stroke(line((70, -160), (96, -198)), "#C9BFD2", 3)
        c.stroke(line((78, -154), (104, -182)), "#C9BFD2", 3)
    pair(c, wing)
    c.solid(both([(0, -216), (40, -204), (70, -160), (78, -118), (64, -106), (52, -144), (0, -150)]), color)
    c.stroke(line((-50, -152), (0, -164), (50, -152)), light(color), 7)
    c.stroke(line((0, -210), (0, -176)), shade(color), 5)
    gem(c, 0, -166, 11, RED)


@thing("hat", GOLD)
def crown(c, color):
    c.solid(poly([(-56, -156), (-66, -212), (-34, -188), (0, -232), (34, -188), (66, -212), (56, -156),
                  (0, -164)], 4), color)
    for x, y in ((-66, -213), (0, -233), (66, -213)):
        c.solid(oval(x, y, 7), RED)
    c.stroke(line((-52, -164), (0, -172), (52, -164)), light(color), 6)
    gem(c, 0, -187, 10, SKY)
    gem(c, -32, -178, 7, RED)
    gem(c, 32, -178, 7, RED)


@thing("hat", GOLD)
def great_crown(c, color):
    c.solid(both([(0, -226), (44, -216), (56, -190), (44, -168), (0, -166)]), "#D9587A")
    pair(c, lambda: c.tube(line((0, -222), (40, -214), (54, -176)), color, 8))
    c.tube(line((0, -222), (0, -176)), color, 8)
    c.solid(both([(0, -184), (56, -176), (66, -158), (58, -146), (0, -156)]), WHITE)
    for x in (-42, -21, 0, 21, 42):
        c.flat(oval(x, -167 + abs(x) * .12, 4, 6), "#5B4A63")
    gem(c, 0, -230, 10, SKY)


@thing("far", GOLD)
def halo(c, color):
    c.tube(oval(0, -228, 46, 11), color, 7)


# On the neck

@thing("neck", RED)
def bell(c, color):
    c.tube(line((-38, -76), (0, -68), (38, -76)), color, 8)
    c.solid(oval(0, -58, 12), GOLD)
    c.stroke(line((-7, -56), (7, -56)), shade(shade(GOLD)), 3)
    c.flat(oval(0, -51, 2.5), "#3B2735")


@thing("neck", RED)
def scarf(c, color):
    c.solid(poly([(14, -70), (38, -66), (42, -26), (22, -24)], 6), color)
    c.stroke(line((22, -35), (41, -37)), light(color), 5)
    c.solid(both([(0, -82), (42, -84), (50, -70), (38, -56), (0, -50)]), color)


@thing("behind", RED)
def flying_scarf(c, color):
    c.solid(smooth([(30, -84), (70, -96), (94, -84), (122, -100), (124, -72), (96, -58), (70, -68),
                    (40, -58)], tension=.9), color)
    c.stroke(line((110, -92), (112, -68)), light(color), 5)


@thing("neck", RED)
def bow_tie(c, color):
    pair(c, lambda: c.solid(poly([(2, -64), (30, -78), (30, -50)], 5), color))
    c.solid(oval(0, -64, 8), color)


@thing("neck", WHITE)
def fur_collar(c, color):
    c.solid(smooth([(-56, -78), (-46, -58), (-30, -56), (-16, -46), (0, -50), (16, -46), (30, -56), (46, -58),
                    (56, -78), (0, -88)]), color)


@thing("neck", GOLD)
def broad_collar(c, color):
    c.solid(both([(0, -86), (54, -82), (62, -62), (34, -44), (0, -38)]), color)
    c.stroke(line((-50, -66), (0, -50), (50, -66)), "#4B7CC9", 7)
    c.stroke(line((-42, -74), (0, -62), (42, -74)), RED, 5)


@thing("neck", GOLD)
def medal(c, color):
    c.solid(poly([(8, -66), (26, -66), (20, -44), (14, -44)], 2), RED, 0)
    c.solid(star(17, -38, 13), color)


@thing("neck", "#C98A4B")
def beard(c, color):
    c.solid(smooth([(-52, -98), (-50, -66), (-28, -58), (-18, -36), (0, -44), (18, -36), (28, -58), (50, -66),
                    (52, -98), (0, -90)]), color)


# On the body: the body is 88 wide, from y = -92 to -4

def trunk(c, color, top=-92):
    if top == -92:
        c.solid(both([(0, -92), (32, -87), (43, -50), (45, -18), (30, -5), (0, -4)]), color)
    else:
        c.solid(poly([(-41, top), (41, top), (46, -20, 16), (32, -4, 12), (-32, -4, 12), (-46, -20, 16)], 5),
                color)


@thing("body", "#5D86C4")
def overalls(c, color):
    trunk(c, color, -44)
    c.solid(rect(-24, -66, 48, 32, 6), color)
    pair(c, lambda: c.stroke(line((20, -62), (30, -84)), color, 9))
    pair(c, lambda: c.flat(oval(18, -59, 4), GOLD))
    c.stroke(line((-10, -42), (10, -42)), shade(color), 4)


@thing("body", FIRE)
def safety_vest(c, color):
    trunk(c, color, -82)
    c.flat(poly([(-10, -80), (10, -80), (0, -50)]), WHITE)
    c.stroke(line((-40, -32), (40, -32)), "#FFF3A0", 9)
    pair(c, lambda: c.stroke(line((26, -78), (26, -36)), "#FFF3A0", 8))


@thing("body", LEATHER)
def jacket(c, color):
    trunk(c, color)
    c.flat(poly([(-12, -86), (12, -86), (5, -8), (-5, -8)], 2), WHITE)
    pair(c, lambda: c.stroke(line((20, -34), (32, -36)), shade(shade(color)), 4))
    c.stroke(line((-40, -12), (40, -12)), shade(color), 6)


@thing("body", NAVY)
def uniform(c, color):
    trunk(c, color)
    c.flat(poly([(-16, -88), (16, -88), (0, -50)]), WHITE)
    c.flat(poly([(-5, -80), (5, -80), (4, -58), (0, -52), (-4, -58)]), "#3B3358")
    for y in (-46, -30):
        pair(c, lambda: c.flat(oval(12, y, 4.5), GOLD))
    pair(c, lambda: c.solid(rect(26, -90, 26, 11, 5), GOLD))


@thing("body", SKY)
def sweater(c, color):
    trunk(c, color, -86)
    for y in (-66, -44, -22):
        c.stroke(line((-38, y), (0, y + 3), (38, y)), WHITE, 9)


@thing("body", RED)
def flight_suit(c, color):
    trunk(c, color)
    c.stroke(line((0, -80), (0, -10)), GOLD, 4)
    pair(c, lambda: c.stroke(line((36, -76), (30, -12)), WHITE, 7))
    c.solid(rect(-40, -30, 80, 10, 4), "#5E5876", 0)


@thing("body", WHITE)
def space_suit(c, color):
    trunk(c, color)
    c.solid(rect(-24, -48, 48, 30, 7), STEEL)
    for x, paint in ((-12, RED), (0, GOLD), (12, GREEN)):
        c.flat(oval(x, -38, 4.5), paint)
    c.stroke(line((-14, -27), (14, -27)), "#7C7A92", 4)


@thing("body", "#7A63C8")
def robe(c, color):
    c.solid(both([(0, -92), (34, -86), (48, -46), (62, -4), (0, 2)]), color)
    c.stroke(line((-56, -8), (0, -2), (56, -8)), GOLD, 7)
    for x, y, size in ((-24, -32, 10), (22, -44, 8), (6, -22, 7)):
        c.flat(star(x, y, size), GOLD)


@thing("body", STEEL)
def armour(c, color):
    trunk(c, color)
    c.stroke(line((0, -80), (0, -34)), shade(color), 4)
    c.stroke(line((-40, -32), (0, -26), (40, -32)), shade(color), 5)
    pair(c, lambda: c.solid(oval(42, -76, 20, 15), light(color)))


@thing("body", RED)
def lamellar(c, color):
    trunk(c, color)
    for y in (-66, -48, -30, -14):
        c.stroke(line((-38, y), (0, y + 4), (38, y)), GOLD, 4)
    pair(c, lambda: c.solid(poly([(26, -88), (62, -80), (60, -48), (34, -54)], 5), color))


@thing("body", "#B4BED2")
def metal_body(c, color):
    c.solid(rect(-44, -88, 88, 82, 14), color)
    c.solid(rect(-26, -60, 52, 34, 6), "#3F5E75", 0)
    c.stroke(line((-20, -42), (-10, -42), (-4, -54), (4, -32), (10, -42), (20, -42)), "#8FF0C8", 4)


# Behind the back

@thing("behind", RED)
def cape(c, color):
    c.solid(both([(0, -90), (40, -86), (66, -44), (84, 0), (40, 6), (0, 2)]), color)


@thing("behind", "#D9587A")
def royal_cape(c, color):
    c.solid(both([(0, -94), (50, -88), (84, -40), (104, 4), (50, 10), (0, 6)]), color)
    c.stroke(line((-98, 0), (-50, 5), (0, 1), (50, 5), (98, 0)), WHITE, 12)
    for x in (-88, -66, 66, 88):
        c.flat(oval(x, 1.5, 2.5, 4), "#5B4A63")


@thing("behind", "#6C9A62")
def backpack(c, color):
    c.tube(line((-62, -100), (62, -100)), "#D9A95F", 17)
    c.solid(rect(-66, -92, 132, 78, 20), color)
    pair(c, lambda: c.solid(rect(50, -56, 26, 36, 8), light(color)))


def flame(c, x, y, size):
    for share, color in ((1, "#FF7A45"), (.66, "#FFB03B"), (.36, "#FFF0A8")):
        path = smooth([(x - size * .36 * share, y), (x - size * .3 * share, y + size * .5 * share),
                       (x, y + size * share),
                       (x + size * .3 * share, y + size * .5 * share), (x + size * .36 * share, y)])
        (c.solid(path, color, 0) if share == 1 else c.flat(path, color))


@thing("behind", RED)
def jetpack(c, color):
    def tank():
        flame(c, 66, -26, 44)
        c.solid(poly([(54, -30), (78, -30), (84, -18), (48, -18)], 3), "#7C7A92")
        c.solid(smooth([(46, -40), (46, -84), (66, -114), (86, -84), (86, -40), (66, -30)], tension=.8),
                color)
        c.stroke(line((50, -60), (82, -60)), WHITE, 9)
    pair(c, tank)


@thing("far", STEEL)
def rotor(c, color):
    c.tube(line((0, -160), (0, -228)), "#7C7A92", 6)
    pair(c, lambda: c.solid(smooth([(4, -230), (60, -238), (122, -234), (122, -224), (60, -222)]), color))
    c.solid(oval(0, -230, 11), RED)


@thing("behind", "#C9935A")
def card_wings(c, color):
    def wing():
        c.solid(poly([(26, -84), (120, -112), (126, -70), (30, -44)], 7), color)
        c.stroke(line((52, -84), (55, -58)), WHITE, 6)
        c.solid(star(96, -88, 14), RED)
    pair(c, wing)


def half_wing(c, color):
    c.solid(smooth([(20, -56), (38, -108), (84, -150), (124, -160), (122, -128), (116, -104), (104, -84),
                    (86, -66), (64, -52), (40, -42)]), color)
    for way in (((60, -102), (90, -118), (114, -126)), ((56, -84), (84, -92), (106, -100)),
                ((52, -68), (72, -72), (90, -78))):
        c.stroke(line(*way), shade(color), 4)


@thing("behind", WHITE)
def feather_wings(c, color):
    pair(c, lambda: half_wing(c, color))


@thing("behind", "#8E6BD0")
def dragon_wings(c, color):
    def wing():
        c.solid(smooth([(18, -64), (52, -132), (84, -158), (122, -172), (114, -134), (126, -96), (104, -90),
                        (94, -58), (70, -66), (44, -38)], tension=.5), color)
        for end in ((118, -166), (122, -98), (92, -62)):
            c.stroke(line((30, -68), (66, -110 if end[1] < -80 else -82), end), shade(shade(color)), 4)
    pair(c, wing)


@thing("behind", FIRE)
def fire_wings(c, color):
    def wing():
        path = smooth([(16, -50), (34, -108), (70, -150), (64, -176), (94, -160), (112, -190), (126, -150),
                       (116, -126), (128, -104), (106, -92),
                       (112, -62), (84, -66), (78, -34), (50, -42)], tension=.75)
        c.solid(path, "#F26B3F")
        c.flat(path.scaled(.72, .72, 30, -66), color)
        c.flat(path.scaled(.42, .42, 30, -66), "#FFE37A")
    pair(c, wing)


@thing("behind", ICE)
def ice_wings(c, color):
    def wing():
        for turn, length in ((118, 70), (98, 92), (76, 104), (52, 112)):
            with c.moved(22, -62, turn=turn):
                c.solid(poly([(-10, -20), (-16, -length * .7), (0, -length), (16, -length * .7), (10, -20)],
                             2), color)
                c.flat(poly([(-5, -24), (-9, -length * .66), (0, -length * .86)]), "#FFFFFF", .7)
    pair(c, wing)


@thing("behind", GOLD)
def clock_wings(c, color):
    def wing():
        for turn, length in ((112, 74), (92, 90), (72, 100), (52, 104)):
            with c.moved(26, -66, turn=turn):
                c.solid(rect(-10, -length, 20, length, 9), color)
                c.flat(oval(0, -length + 13, 4), shade(shade(color)))
        with c.moved(44, -74):
            gear(c, 18, "#E08A4A")
    pair(c, wing)


@thing("behind", "#6D62C9")
def nebula_wings(c, color):
    def wing():
        c.solid(smooth([(20, -70), (44, -130), (92, -168), (124, -150), (120, -106), (84, -72), (40, -58)]),
                color)
        c.solid(smooth([(20, -60), (70, -70), (104, -48), (96, -14), (66, -10), (34, -34)]), "#C46FC9")
        c.flat(smooth([(52, -104), (86, -142), (108, -136), (100, -108), (70, -88)]), "#F29BC1")
        c.flat(smooth([(56, -52), (80, -52), (86, -32), (68, -28)]), "#FFD27C")
        for x, y, size in ((96, -126, 8), (72, -112, 5), (78, -40, 6)):
            c.flat(star(x, y, size, size * .4, 4), "#FFFFFF")
    pair(c, wing)


@thing("behind", "#F59B4B")
def wing_suit(c, color):
    def wing():
        c.solid(smooth([(28, -84), (72, -96), (122, -124), (110, -76), (92, -40), (76, 0), (52, -16),
                        (20, -12)], tension=.7), color)
        c.stroke(line((40, -70), (76, -78), (106, -100)), WHITE, 7)
    pair(c, wing)


@thing("far", GOLD)
def glory(c, color):
    """The sun itself stands behind the last cat."""
    c.solid(star(0, -128, 146, 118, 16, radius=5), color, 0)
    c.flat(oval(0, -128, 106), light(color))
    c.flat(oval(0, -128, 90), light(light(color)))


@thing("behind", WHITE)
def king_wings(c, color):
    def wings():
        for turn, scale in ((42, .95), (4, 1.25)):
            with c.moved(24, -56, scale, turn):
                with c.moved(-24, 56):
                    half_wing(c, color)
    pair(c, wings)


@thing("far", GOLD)
def sun_disc(c, color):
    c.solid(oval(0, -150, 100, 88), color)
    c.flat(oval(0, -150, 78, 68), light(color))


@thing("far", "#F26B3F")
def fire_mane(c, color):
    path = star(0, -128, 112, 80, 11, turn=0, radius=12)
    c.solid(path, color)
    c.flat(path.scaled(.88, .88, 0, -128), FIRE)
    c.flat(path.scaled(.78, .78, 0, -128), "#FFD75E")


@thing("far", SKY)
def planet_ring_back(c, color):
    c.tube(ring(0, 0, 100, 180, 360).scaled(1.18, .3).turned(-10).moved(0, -62), GOLD, 11)


@thing("front", SKY)
def planet_ring(c, color):
    c.tube(ring(0, 0, 100, 0, 180).scaled(1.18, .3).turned(-10).moved(0, -62), GOLD, 11)
    gem(c, 92, -54, 13, RED)


# High above: these cats are drawn smaller

@thing("far", RED)
def kite(c, color):
    c.stroke(line((76, -66), (112, -130), (100, -190)), "#8C7A8E", 3)
    with c.moved(84, -218, turn=20, scale=1.25):
        c.solid(poly([(0, -40), (30, -6), (0, 44), (-30, -6)], 3), color)
        c.flat(poly([(0, -34), (0, 36), (-24, -5)]), GOLD)
        c.stroke(line((0, -34), (0, 36)), WHITE, 3)
        c.tube(line((0, 46), (12, 62), (0, 76)), SKY, 3)


@thing("far", RED)
def balloons(c, color):
    for x, y, size, paint in ((50, -228, 38, SKY), (108, -216, 35, GOLD), (82, -262, 40, color)):
        c.tube(line((HAND[0], HAND[1]), ((x + HAND[0]) / 2 + 6, y / 2 - 40), (x, y + size)), "#B9AFC0", 1)
        c.solid(oval(x, y, size * .9, size * 1.08), paint)
        c.flat(oval(x - size * .3, y - size * .4, size * .17, size * .27, 25), "#FFFFFF", .75)


@thing("far", "#E8679B")
def umbrella(c, color):
    c.tube(line((76, -58), (66, -216)), WOOD, 6)
    with c.moved(60, -206, turn=-4):
        c.solid(smooth([(-92, 12), (-78, -38), (-36, -66), (0, -72), (36, -66), (78, -38), (92, 12), (62, 0),
                        (31, 12), (0, 0), (-31, 12), (-62, 0)], tension=.8), color)
        c.flat(smooth([(-30, 6), (-24, -36), (0, -66), (24, -36), (30, 6), (0, -3)], tension=.8),
               light(color))
        c.tube(line((0, -72), (0, -84)), WOOD, 4)


@thing("far", SKY)
def hang_glider(c, color):
    pair(c, lambda: c.stroke(line((0, -250), (52, -66)), "#7C7A92", 5))
    c.solid(poly([(0, -296, 8), (152, -196, 10), (96, -204, 4), (48, -188, 4), (0, -204, 4), (-48, -188, 4),
                  (-96, -204, 4), (-152, -196, 10)]), color)
    c.flat(poly([(0, -288), (36, -194), (0, -206), (-36, -194)]), GOLD)
    pair(c, lambda: c.flat(poly([(76, -238), (136, -200), (98, -208)]), WHITE))


@thing("far", FIRE)
def parachute(c, color):
    for x in (-112, -46, 46, 112):
        c.stroke(line((x, -222), (x * .28, -84)), "#8C7A8E", 3.5)
    c.solid(smooth([(-128, -216), (-112, -280), (-60, -318), (0, -328), (60, -318), (112, -280), (128, -216),
                    (86, -230), (43, -216), (0, -230),
                    (-43, -216), (-86, -230)], tension=.85), color)
    c.flat(smooth([(-42, -222), (-32, -286), (0, -322), (32, -286), (42, -222), (0, -236)], tension=.8),
           WHITE)
    pair(c, lambda: c.flat(smooth([(88, -236), (80, -284), (62, -308), (102, -276), (120, -226)], tension=.8),
                           WHITE))


@thing("far", "#F2A65A")
def airship(c, color):
    pair(c, lambda: c.stroke(line((46, -226), (48, -56)), "#8C7A8E", 5))
    pair(c, lambda: c.solid(poly([(96, -282), (150, -318), (146, -250)], 8), RED))
    c.solid(oval(0, -282, 132, 60), color)
    c.flat(smooth([(-124, -286), (0, -304), (124, -286), (124, -274), (0, -286), (-124, -274)]), WHITE)
    c.stroke(line((-82, -320), (-40, -330)), "#FFFFFF", 9, .7)


@thing("front", WOOD)
def basket(c, color):
    c.solid(poly([(-60, -48), (60, -48), (48, 2), (-48, 2)], 10), color)
    for y in (-30, -14):
        c.stroke(line((-46, y), (46, y)), shade(color), 4)
    c.solid(rect(-66, -56, 132, 15, 7), light(color))


# In the paw

@thing("hand", WHITE)
def paper_plane(c, color):
    with c.moved(HAND[0] + 4, HAND[1] - 20, turn=-24):
        c.solid(poly([(-34, 6), (48, -18), (4, 30)], 3), color)
        c.solid(poly([(-6, 10), (48, -18), (-4, 34)], 3), "#D8DCEB", 0)


@thing("hand", STEEL)
def wrench(c, color):
    with c.moved(*HAND, turn=16):
        c.tube(line((0, 22), (0, -44)), color, 11)
        c.solid(poly([(-20, -80), (-8, -78), (-8, -60), (8, -60), (8, -78), (20, -80), (22, -54), (10, -40),
                      (-10, -40), (-22, -54)], 4), color)


@thing("hand", "#FF8A4C")
def paddles(c, color):
    def paddle():
        with c.moved(88, -92, turn=14):
            c.tube(line((0, 10), (0, -20)), "#5E5876", 6)
            c.solid(rect(-14, -92, 28, 74, 13), color)
            c.flat(rect(-6, -82, 8, 50, 4), "#FFE9A8")
    pair(c, paddle)


@thing("hand", WHITE)
def tray(c, color):
    c.solid(oval(HAND[0] + 14, HAND[1] - 22, 36, 9), STEEL)
    with c.moved(HAND[0] + 14, HAND[1] - 42):
        c.solid(poly([(20, 0), (38, -14), (38, 14)], 4), SKY)
        c.solid(oval(0, 0, 26, 14), SKY)
        c.flat(oval(-13, -3, 3), "#3B2735")


@thing("hand", WHITE)
def race_flag(c, color):
    with c.moved(*HAND, turn=10):
        c.tube(line((0, 20), (0, -110)), WOOD, 6)
        c.solid(rect(0, -112, 56, 44, 3), color)
        for i in range(4):
            for j in range(3):
                if (i + j) % 2 == 0:
                    c.flat(rect(2 + i * 13, -110 + j * 13.5, 13, 13.5), "#4A4563")


@thing("hand", GOLD)
def spyglass(c, color):
    with c.moved(*HAND, turn=58):
        c.solid(rect(-9, -36, 18, 40, 4), LEATHER)
        c.solid(rect(-12, -72, 24, 38, 4), color)
        c.solid(rect(-16, -82, 32, 14, 5), LEATHER)


@thing("hand", GOLD)
def star_staff(c, color):
    c.tube(line((HAND[0], 0), (HAND[0] + 8, -128)), WOOD, 7)
    c.solid(star(HAND[0] + 10, -146, 34), color)


@thing("hand", STEEL)
def katana(c, color):
    with c.moved(*HAND, turn=22):
        c.solid(smooth([(-5, -14), (-8, -70), (2, -124), (10, -70), (6, -14)], tension=.8), color)
        c.tube(line((0, 18), (0, -6)), "#5E5876", 8)
        c.solid(oval(0, -12, 16, 6), GOLD)


@thing("hand", RED)
def shield(c, color):
    with c.moved(-62, -48):
        c.solid(both([(0, -40), (22, -36), (36, -38), (34, 4), (0, 38)]), color)
        c.flat(star(0, -6, 17), GOLD)


@thing("hand", STEEL)
def cutlass(c, color):
    with c.moved(*HAND, turn=16):
        c.solid(smooth([(-8, -10), (-6, -60), (14, -112), (30, -76), (10, -10)], tension=.8), color)
        c.solid(oval(0, -4, 18, 9), GOLD)


@thing("hand", STEEL)
def hammer(c, color):
    with c.moved(*HAND, turn=14):
        c.tube(line((0, 20), (0, -60)), WOOD, 10)
        c.solid(rect(-36, -102, 72, 44, 10), color)
        c.flat(poly([(4, -98), (-12, -78), (0, -78), (-6, -62), (14, -84), (2, -84)]), GOLD)


@thing("hand", ICE)
def ice_staff(c, color):
    c.tube(line((HAND[0], 0), (HAND[0] + 6, -120)), "#8FB4E0", 7)
    for turn in (0, 60, 120):
        with c.moved(HAND[0] + 8, -134, turn=turn):
            c.tube(line((0, -28), (0, 28)), color, 7)


@thing("hand", GOLD)
def crook(c, color):
    path = line((HAND[0], 4), (HAND[0] + 2, -104), (HAND[0] + 14, -136), (HAND[0] + 36, -128),
                (HAND[0] + 34, -106))
    c.tube(path, color, 10)
    for y in (-12, -40, -96):
        c.stroke(line((HAND[0] - 3, y), (HAND[0] + 5, y)), "#4B7CC9", 8)


@thing("hand", GOLD)
def lightning(c, color):
    with c.moved(*HAND, turn=12):
        c.solid(poly([(10, -112), (-26, -42), (-4, -42), (-16, 30), (28, -56), (6, -56), (28, -112)], 3),
                color)
        c.flat(poly([(12, -104), (-14, -50), (4, -52), (18, -104)], 2), "#FFF6C4")


@thing("hand", GOLD)
def sceptre(c, color):
    with c.moved(*HAND, turn=12):
        c.tube(line((0, 30), (0, -70)), color, 8)
        c.solid(star(0, -92, 26, 18, 8, radius=3), color)
        gem(c, 0, -92, 13, RED)


# To sit in or on

@thing("front", "#D9A468")
def carton(c, color):
    c.solid(poly([(-68, -62), (-96, -42), (-84, -32), (-62, -48)], 4), light(color))
    c.solid(poly([(68, -62), (96, -42), (84, -32), (62, -48)], 4), light(color))
    c.solid(poly([(-70, -58), (70, -58), (62, 6), (-62, 6)], 6), color)
    c.flat(rect(-12, -55, 24, 22, 2), light(color))
    c.stroke(line((30, -26), (30, -8)), shade(color), 5)
    c.stroke(poly([(22, -18), (30, -27), (38, -18)], closed=False), shade(color), 5)


@thing("behind", "#6B6480")
def tyre_back(c, color):
    c.tube(oval(0, -42, 60, 15), shade(color), 25)


@thing("front", "#6B6480")
def tyre(c, color):
    c.tube(ring(0, 0, 60, 0, 180).scaled(1, .42).moved(0, -40), color, 27)
    for degrees in (18, 45, 72, 90, 108, 135, 162):
        x, y = 60 * math.cos(math.radians(degrees)), -40 + 25 * math.sin(math.radians(degrees))
        c.stroke(line((x, y - 3), (x * 1.06, y + 11)), light(color), 5)


@thing("front", RED)
def biplane(c, color):
    pair(c, lambda: c.solid(oval(44, 2, 13, 15), "#5E5876"))
    pair(c, lambda: c.tube(line((92, -86), (92, -30)), WOOD, 5))
    c.solid(rect(-128, -46, 256, 20, 10), light(color))
    c.solid(oval(0, -36, 46, 42), color)
    c.solid(oval(0, -34, 25), STEEL)


@thing("front", WOOD)
def propeller(c, color):
    c.solid(smooth([(-4, -34), (-14, -62), (-4, -88), (10, -62), (4, -34), (14, -6), (4, 16),
                    (-10, -6)]).turned(52, 0, -34), color)
    c.solid(oval(0, -34, 9), GOLD)


@thing("behind", RED)
def upper_wing(c, color):
    c.solid(rect(-128, -104, 256, 22, 11), light(color))


@thing("front", WHITE)
def rocket(c, color):
    with c.moved(104, -26, turn=-90):
        flame(c, 0, 0, 30)
    c.solid(poly([(52, -40), (100, -76), (106, -30)], 6), RED)
    c.solid(poly([(52, -12), (100, 14), (106, -24)], 6), RED)
    c.solid(smooth([(-124, -26), (-84, -52), (0, -58), (84, -46), (98, -26), (84, -6), (0, 6), (-84, 0)]),
            color)
    c.flat(smooth([(-119, -26), (-86, -47), (-76, -26), (-86, -5)]), RED)
    c.solid(oval(36, -26, 15), SKY)


@thing("front", "#FFDE7A")
def crescent(c, color):
    c.solid(smooth([(-110, -104), (-104, -40), (-60, 4), (4, 14), (70, 0), (108, -42), (114, -100), (84, -52),
                    (40, -30), (0, -26), (-44, -34), (-84, -60)],
                   tension=.85), color)
    c.flat(oval(-62, -22, 9, 7), shade(color), .5)
    c.flat(oval(50, -10, 11, 7), shade(color), .5)


@thing("front", "#A9B6D8")
def saucer(c, color):
    pair(c, lambda: c.solid(oval(58, 2, 11, 9), GOLD))
    c.solid(both([(0, -60), (64, -56), (124, -32), (80, -4), (0, 4)]), color)
    for x, paint in ((-84, RED), (-44, GOLD), (0, GREEN), (44, GOLD), (84, RED)):
        c.solid(oval(x, -30 + abs(x) * .04, 9), paint)


@thing("hat", ICE)
def dome(c, color):
    c.glass(both([(0, -226), (54, -214), (90, -166), (96, -100), (84, -50), (0, -46)]), color, .16)


@thing("front", WHITE)
def cloud(c, color):
    c.solid(smooth([(-104, -18), (-88, -40), (-58, -38), (-30, -50), (0, -36), (34, -50), (62, -36),
                    (92, -40), (108, -16), (88, 8), (46, 6), (10, 14), (-34, 6),
                    (-80, 10)]), color)


# What coaches have

@thing("hat", RED)
def coach_cap(c, color):
    c.solid(both([(0, -222), (42, -212), (62, -174), (0, -164)]), color)
    c.solid(smooth([(-60, -176), (0, -186), (60, -176), (74, -156), (0, -148), (-74, -156)]), light(color))
    c.solid(oval(0, -220, 7), WHITE)
    c.solid(star(0, -196, 13), GOLD, 0)


@thing("hat", GREEN)
def eye_shade(c, color):
    c.solid(both([(0, -176), (58, -170), (66, -156), (60, -146), (0, -158)]), shade(color))
    c.glass(smooth([(-62, -164), (0, -172), (62, -164), (84, -140), (0, -140), (-84, -140)]), color, .8)


@thing("hat", RED)
def sweat_band(c, color):
    c.solid(both([(0, -176), (52, -166), (68, -146), (62, -132), (0, -150)]), color)
    c.stroke(line((-58, -146), (0, -163), (58, -146)), WHITE, 5)


@thing("neck", GOLD)
def whistle(c, color):
    c.stroke(line((-30, -82), (-8, -54), (4, -46)), RED, 5)
    c.stroke(line((30, -82), (14, -56), (4, -46)), RED, 5)
    c.solid(poly([(-14, -48), (26, -48), (26, -36), (8, -34)], 3), color)
    c.solid(oval(0, -36, 14), color)
    c.flat(oval(0, -36, 5), shade(shade(color)))


@thing("body", RED)
def track_suit(c, color):
    trunk(c, color)
    c.stroke(line((0, -80), (0, -10)), WHITE, 4)
    pair(c, lambda: c.stroke(line((30, -80), (37, -50), (38, -14)), WHITE, 6))
    c.stroke(line((-40, -12), (40, -12)), shade(color), 6)


@thing("body", WHITE)
def running_bib(c, color):
    trunk(c, "#F0705F", -82)
    c.solid(rect(-28, -68, 56, 38, 5), color)
    c.stroke(line((-12, -58), (-12, -40)), NAVY, 7)
    c.stroke(poly([(2, -57), (15, -57), (15, -49), (3, -49), (3, -40), (16, -40)], closed=False), NAVY, 5)


@thing("hand", SKY)
def megaphone(c, color):
    with c.moved(HAND[0] + 4, HAND[1] - 12, turn=-24):
        c.solid(poly([(-18, -11), (10, -15), (50, -38), (50, 38), (10, 15), (-18, 11)], 5), color)
        c.solid(oval(51, 0, 11, 38), light(color))
        c.tube(line((4, 16), (4, 34)), "#5E5876", 8)


@thing("hand", GOLD)
def stop_watch(c, color):
    with c.moved(HAND[0] + 10, HAND[1] - 26, turn=10):
        c.solid(rect(-6, -46, 12, 14, 3), STEEL)
        c.solid(oval(0, 0, 33), color)
        c.flat(oval(0, 0, 23), WHITE)
        c.stroke(line((0, 0), (0, -16)), RED, 5)
        c.stroke(line((0, 0), (10, 6)), NIGHT, 5)


@thing("hand", GREEN)
def clover(c, color):
    c.tube(line((HAND[0], HAND[1] + 10), (HAND[0] + 10, HAND[1] - 36)), shade(color), 5)
    with c.moved(HAND[0] + 12, HAND[1] - 52, turn=12):
        clover_leaves(c, 21, color)


def clover_leaves(c, size, color):
    for turn in (45, 135, 225, 315):
        with c.moved(turn=turn, scale=size / 20):
            c.solid(smooth([(0, 0), (-15, -14), (-13, -28), (0, -23), (13, -28), (15, -14)]), color)
            c.stroke(line((0, -5), (0, -16)), light(color), 3)


@thing("hand", FIRE)
def coupon(c, color):
    with c.moved(HAND[0] + 14, HAND[1] - 30, turn=12):
        c.solid(rect(-34, -27, 68, 54, 6), color)
        percent_sign(c, WHITE)


def percent_sign(c, color, size=1):
    c.stroke(line((-11 * size, 13 * size), (11 * size, -13 * size)), color, 6 * size)
    for side in (-1, 1):
        c.stroke(oval(13 * side * size, 9 * side * size, 5 * size), color, 5 * size)


@thing("hand", RED)
def big_dice(c, color):
    with c.moved(HAND[0] + 12, HAND[1] - 28, turn=-14):
        c.solid(rect(-28, -28, 56, 56, 11), WHITE)
        for x, y in ((-13, -13), (13, -13), (0, 0), (-13, 13), (13, 13)):
            c.flat(oval(x, y, 6), color)


@thing("hand", RED)
def boxing_gloves(c, color):
    def glove():
        with c.moved(84, -92, turn=12):
            c.solid(smooth([(-20, 14), (-26, -16), (-4, -34), (24, -26), (26, 4), (14, 18)]), color)
            c.solid(oval(-20, -2, 10, 13), light(color))
            c.solid(rect(-18, 12, 34, 13, 5), WHITE)
    pair(c, glove)


@thing("hand", STEEL)
def lucky_horseshoe(c, color):
    with c.moved(HAND[0] + 12, HAND[1] - 34, turn=10):
        horseshoe_shape(c, color)


def horseshoe_shape(c, color, size=1):
    c.tube(line((-20 * size, 30 * size), (-29 * size, -2 * size), (0, -30 * size), (29 * size, -2 * size),
                (20 * size, 30 * size)), color, 13 * size)
    for x, y in ((-25, 14), (-21, -16), (21, -16), (25, 14)):
        c.flat(oval(x * size, y * size, 3 * size), shade(shade(color)))
