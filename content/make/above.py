"""The cats from above, running to the right, as the track shows them. Their rows in cats.py say all."""
from cats import FUR
from drawing import Canvas, light, line, mix, oval, poly, rect, shade, smooth, star
from wardrobe import GOLD, THINGS

HATS = {
    "brim": ["ranger_hat", "wizard_hat", "top_hat", "hard_hat", "captain_cap", "umbrella"],
    "boat": ["paper_hat", "side_cap", "bicorne", "tricorn"],
    "helmet": ["flying_cap", "jet_helmet", "race_helmet", "knight_helmet", "samurai_helmet", "horned_helmet",
               "winged_helmet", "pharaoh_cloth", "bandana", "night_cap"],
    "crown": ["crown", "great_crown", "ice_crown"],
}
WINGS = ["card_wings", "feather_wings", "dragon_wings", "fire_wings", "ice_wings", "clock_wings",
         "nebula_wings", "wing_suit", "king_wings"]
BODIES = [name for name, (layer, _, _) in THINGS.items() if layer == "body"]


def sides(c, draw):
    """Draws something on the cat's right side, and the same on its left."""
    draw(1)
    draw(-1)


def under(c, name, color):
    if name == "carton":
        c.solid(rect(-50, -34, 74, 68, 6), color)
    elif name in ("tyre_back", "basket"):
        c.solid(oval(-12, 0, 40, 36), color)
    elif name == "rocket":
        c.solid(poly([(-60, 0), (-40, -12), (-40, 12)], 4), "#FF9A3D")
        c.solid(poly([(-46, -34), (-8, -14), (-8, 14), (-46, 34), (-38, 0)], 5), "#EC6A5B")
        c.solid(smooth([(-44, -17), (10, -20), (60, 0), (10, 20), (-44, 17)]), color)
    elif name == "saucer":
        c.solid(oval(0, 0, 59), color)
        for i in range(8):
            with c.moved(turn=45 * i + 22):
                c.flat(oval(50, 0, 5), (GOLD, "#EC6A5B")[i % 2])
    elif name == "biplane":
        c.solid(rect(-12, -60, 26, 120, 12), light(color))
        c.solid(rect(-58, -22, 16, 44, 7), light(color))
        c.solid(smooth([(-54, -8), (0, -19), (42, -16), (42, 16), (0, 19), (-54, 8)]), color)
        c.solid(rect(48, -28, 7, 56, 3), "#C08A55")
    elif name in ("crescent",):
        c.solid(smooth([(36, -52), (-8, -56), (-48, -30), (-58, 0), (-48, 30), (-8, 56), (36, 52), (2, 30),
                        (-10, 0), (2, -30)]), color)
    elif name == "cloud":
        c.solid(smooth([(-56, 0), (-50, -28), (-20, -40), (16, -34), (40, -30), (50, 0), (40, 30), (16, 34),
                        (-20, 40), (-50, 28)]), color)
    elif name == "glory":
        c.solid(star(0, 0, 60, 45, 14, radius=3), color)
    elif name == "sun_disc":
        c.solid(oval(4, 0, 52), color)
    elif name == "fire_mane":
        c.solid(star(20, 0, 42, 29, 11, radius=4), color)
        c.flat(oval(20, 0, 30), "#FFB03B")
    elif name == "cape":
        c.solid(poly([(8, -20), (-52, -34), (-46, 0), (-52, 34), (8, 20)], 8), color)
    elif name == "royal_cape":
        c.solid(poly([(8, -22), (-58, -42), (-52, 0), (-58, 42), (8, 22)], 8), color)
        c.stroke(line((-54, -38), (-48, 0), (-54, 38)), "#FFFAF0", 7)
    elif name == "flying_scarf":
        c.solid(smooth([(6, -12), (-24, -34), (-44, -30), (-62, -42), (-58, -20), (-38, -16), (-10, -4)]),
                color)
    elif name == "planet_ring":
        c.tube(oval(-6, 0, 50, 46), GOLD, 6)
    elif name in WINGS:
        with c.moved(22, 0, .47, -90):
            THINGS[name][1](c, color)


def over(c, name, color):
    """On its back."""
    if name == "jetpack":
        def tank(side):
            c.solid(poly([(-40, 11 * side - 7), (-62, 11 * side), (-40, 11 * side + 7)], 3), "#FFB03B")
            c.solid(rect(-42, 11 * side - 9, 38, 18, 9), color)
        sides(c, tank)
    elif name == "backpack":
        c.solid(rect(-40, -17, 32, 34, 8), color)
    elif name in ("hang_glider", "parachute", "airship", "balloons", "kite"):
        tops = {"hang_glider": poly([(18, 0), (-46, -58), (-36, 0), (-46, 58)], 7),
                "parachute": rect(-46, -56, 34, 112, 15),
                "airship": oval(-22, 0, 38, 23), "balloons": oval(-26, -14, 19),
                "kite": poly([(-6, 0), (-30, -22), (-60, 0), (-30, 22)], 3)}
        path = tops[name]
        c.solid(path, color)
        if name == "balloons":
            c.solid(oval(-44, 8, 17), GOLD)
            c.solid(oval(-18, 16, 17), "#7CC8E6")
        elif name == "parachute":
            for y in (-28, 4):
                c.flat(rect(-43, y, 27, 23), "#FFFAF0")
        else:
            c.flat(path.scaled(.9, .3, 0, 0), "#FFFAF0")
    elif name == "rotor":
        sides(c, lambda side: c.solid(oval(-20 + 14 * side, 27 * side, 30, 7, 62), "#E7ECF5"))
        c.solid(oval(-20, 0, 7), "#EC6A5B")


def hat(c, name, color):
    kind = next((kind for kind, names in HATS.items() if name in names), name)
    if kind == "brim":
        c.solid(oval(18, 0, 27), color)
        c.solid(oval(16, 0, 15), light(color))
    elif kind == "boat":
        c.solid(smooth([(36, 0), (24, -22), (10, -40), (2, -14), (0, 0), (2, 14), (10, 40), (24, 22)]), color)
        c.stroke(line((14, -26), (16, 0), (14, 26)), GOLD if name != "paper_hat" else "#B9AFC0", 4)
    elif kind == "helmet":
        if name == "horned_helmet":
            sides(c, lambda side: c.solid(smooth([(10, 18 * side), (6, 40 * side), (34, 48 * side),
                                                  (22, 34 * side), (24, 18 * side)]), "#FFFAF0"))
        if name == "winged_helmet":
            sides(c, lambda side: c.solid(smooth([(22, 16 * side), (16, 40 * side), (-24, 50 * side),
                                                  (-12, 34 * side), (4, 18 * side)]), "#FFFAF0"))
        c.solid(oval(15, 0, 23, 25), color)
        stripe = {"race_helmet": "#FFFAF0", "pharaoh_cloth": "#4B7CC9", "samurai_helmet": GOLD,
                  "knight_helmet": "#EC6A5B", "night_cap": GOLD}.get(name, shade(color))
        c.stroke(line((-4, 0), (34, 0)), stripe, 7)
        if name in ("flying_cap", "jet_helmet"):
            c.stroke(line((30, -14), (35, 0), (30, 14)), "#7CC8E6" if name == "flying_cap" else "#4F4C8C", 9)
    elif kind == "crown":
        c.solid(star(17, 0, 24, 17, 8, radius=2), color)
        c.solid(oval(17, 0, 11), "#D9587A" if name != "ice_crown" else "#FFFFFF")
    elif name == "beanie":
        c.solid(oval(17, 0, 19), color)
        c.solid(oval(17, 0, 27, 7, 60), GOLD)
    elif name == "goggles":
        c.tube(line((24, -22), (32, 0), (24, 22)), "#A9683F", 4)
        sides(c, lambda side: c.solid(oval(32, 9 * side, 8), color))
    elif name == "ear_defenders":
        c.tube(line((16, -26), (16, 26)), "#5E5876", 4)
        sides(c, lambda side: c.solid(oval(16, 27 * side, 11, 8), color))
    elif name in ("bubble", "dome"):
        c.glass(oval(16, 0, 34), color, .3)
    elif name == "halo":
        c.tube(oval(16, 0, 22), color, 5)
    elif name == "dragon_horns":
        sides(c, lambda side: c.solid(smooth([(22, 6 * side), (0, 12 * side), (-16, 24 * side),
                                              (2, 24 * side), (22, 16 * side)]), color))


def above(cat):
    """With the trail behind it: the middle of the cat lies 64 from the right edge."""
    c = Canvas(128, 128, -64, -64, 4.5).fit(lambda c: draw_above(c, cat))
    running = Canvas(206, 128, -142, -64)
    near, far = cat.trail
    for y in (-28, 16):
        running.flat(rect(-140, y, 112, 12), running.gradient((far, 0), (far, .8), near, aside=True))
    running.parts += c.parts
    return running


def draw_above(c, cat):
    fur = FUR[cat.fur]
    dark = mix(fur, "#7A4A3A", .38)
    worn = [(name, color or THINGS[name][2]) for name, _,
            color in (item.partition(" ") for item in cat.wears)]
    outfit = next((color for name, color in worn if name in BODIES), None)

    for name, color in worn:
        under(c, name, color)
    if cat.tail not in ("none", "bob"):
        c.tube(line((-34, 0), (-46, 6), (-57, -3)), fur, 12 if cat.tail == "fluff" else 7)
    sides(c, lambda side: c.solid(oval(-30, 15 * side, 10, 7), fur))
    sides(c, lambda side: c.solid(oval(26, 18 * side, 12, 7), fur))
    c.solid(oval(-14, 0, 29, 13 + 6 * cat.body), outfit or fur)
    if cat.marks in ("tabby", "tiger") and not outfit:
        for x in (-32, -20):
            c.stroke(line((x, -8), (x - 3, 0), (x, 8)), dark, 5)
    for name, color in worn:
        over(c, name, color)

    helmet = next((color for name, color in worn if name in HATS["helmet"]), None)
    if helmet:
        sides(c, lambda side: c.solid(poly([(24, 16 * side), (2, 36 * side, 5), (-2, 10 * side)]), helmet))
    elif cat.ears not in ("none", "antenna"):
        reach = {"big": 40, "wide": 42, "tuft": 39, "round": 33, "fold": 31}.get(cat.ears, 36)
        if cat.ears in ("round", "fold"):
            sides(c, lambda side: c.solid(oval(8, 22 * side, 10), fur))
        else:
            sides(c, lambda side: c.solid(poly([(24, 16 * side), (2, reach * side, 4), (0, 10 * side)]),
                                          shade(shade(fur)) if cat.marks == "mask" else fur))
            sides(c, lambda side: c.flat(poly([(17, 20 * side), (5, (reach - 6) * side), (5, 17 * side)], 1),
                                         "#F3A49B"))
    c.solid(oval(18, 0, 23, 25) if cat.head != "box" else rect(-4, -25, 44, 50, 9), fur)
    if cat.marks in ("tabby", "tiger"):
        for y in (-9, 0, 9):
            c.stroke(line((4, y), (17, y * .8)), dark, 4.5)
    elif cat.marks in ("tuxedo", "blaze"):
        c.flat(smooth([(14, 0), (28, -5), (38, -9), (39, 0), (38, 9), (28, 5)]), "#FFF7EC")
    elif cat.marks in ("patch", "calico"):
        c.flat(smooth([(8, 4), (24, 4), (32, 14), (16, 22), (2, 16)]), "#F0A05A")
    elif cat.marks == "stars":
        c.flat(star(14, -8, 9, 4, 4), "#FFF3B8")
    elif cat.marks == "mask":
        c.flat(oval(33, 0, 7, 12), dark)
    sides(c, lambda side: c.flat(oval(32, 11 * side, 3.6, 4.6), "#3B2735"))
    c.flat(oval(40, 0, 4, 4.5), "#D9606B")
    for name, color in worn:
        hat(c, name, color)
