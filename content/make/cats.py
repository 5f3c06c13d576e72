"""The fifty cats, a row each, and how a row becomes a picture or, while the cat is unknown, a shadow."""
from dataclasses import dataclass, field

from drawing import Canvas, both, light, line, mix, outline, oval, poly, shade, smooth, star
from wardrobe import HAND, THINGS, flame, pair

FUR = {
    "ginger": "#F4A65C", "cream": "#F9DDAE", "grey": "#AEB6CC", "slate": "#837F9E", "white": "#FFF7EC",
       "brown": "#BE8660", "sand": "#F1DFC6",
    "black": "#6C6484", "gold": "#FFD05A", "sky": "#94D3EE", "mint": "#92DBC0",
       "lilac": "#BCA4EC", "rose": "#F5A3BC",
    "steel": "#C3CCDC", "night": "#6B68B4", "red": "#F0785A", "snow": "#E3F4FB",
}
INK = "#3B2735"


@dataclass
class Cat:
    name: str
    fur: str
    head: str = "round"      # round, kitten, slim, square, fluffy
    ears: str = "point"      # point, big, fold, flop, round, tuft, wide, none
    body: float = 1          # how stout
    tail: str = "up"         # up, curl, hook, fluff, bob, long, dragon, none
    marks: str = ""          # tabby, mask, patch, calico, tiger, blaze, spots, tuxedo, stars, dragon
    eyes: str = "round"      # round, big, happy, sleepy, keen, wink, dizzy, patch, glass, robot
    wears: list = field(default_factory=list)   # things of the wardrobe, "name" or "name #COLOUR"
    size: float = 1
    arms: str = "down"       # down, hold (right paw forward), up (both), none
    sleeve: str = ""
    lift: float = 0          # how high it hovers
    trail: tuple = ("#FFD27C", "#F4A65C")


CATS = [
    # Strays
    Cat("Alley Kitten", "ginger", "kitten", "big", tail="up", marks="tabby", eyes="big", size=.88),
    Cat("Milk Whisker", "white", "kitten", "flop", tail="curl", marks="patch", eyes="happy", wears=["bell"],
        size=.89, trail=("#FFFFFF", "#AEB6CC")),
    Cat("Box Stowaway", "slate", "round", "point", tail="none", marks="tuxedo", eyes="big", wears=["carton"],
        arms="none", size=.92, trail=("#F1DFC6", "#D9A468")),
    Cat("Paper Captain", "cream", "round", "fold", tail="hook", marks="calico", wears=["paper_hat"], size=.92,
        trail=("#FFFFFF", "#F9DDAE")),
    Cat("Plane Folder", "sand", "slim", "big", .9, "long", "mask", "round", ["paper_plane"], .94, "hold",
        trail=("#FFFFFF", "#94D3EE")),
    Cat("Propeller Kit", "brown", "round", "wide", tail="bob", marks="tabby", eyes="happy",
        wears=["beanie", "sweater"], size=.95, sleeve="#7CC8E6", trail=("#FFCB45", "#7CC8E6")),
    Cat("Wrench Apprentice", "ginger", "square", "point", 1.05, "hook", "blaze", "wink",
        ["bandana", "overalls", "wrench"], .96, "hold", trail=("#F4A65C", "#5D86C4")),
    Cat("Tyre Tester", "grey", "fluffy", "round", 1.1, "none", "tabby", "happy", ["tyre_back", "tyre"], .97,
        "up", trail=("#AEB6CC", "#6B6480")),
    Cat("Hangar Builder", "cream", "square", "point", 1.15, "up", "tiger", "round",
        ["hard_hat", "safety_vest"], .95, trail=("#FFF3A0", "#FF9A3D")),
    Cat("Runway Marshal", "black", "slim", "point", 1, "long", "tuxedo", "round",
        ["ear_defenders", "safety_vest #C9E265", "paddles"], .93, "up", trail=("#C9E265", "#FF8A4C")),
    # Dreamers
    Cat("Kite Runner", "white", "fluffy", "point", 1, "fluff", "calico", "happy", ["kite", "scarf #7CC8E6"],
        .76, "hold", trail=("#EC6A5B", "#FFCB45")),
    Cat("Umbrella Hopper", "rose", "round", "fold", 1, "curl", "blaze", "round",
        ["umbrella", "bow_tie #7A63C8"], .80, "hold", lift=4, trail=("#F5A3BC", "#E8679B")),
    Cat("Balloon Dreamer", "sky", "kitten", "big", 1, "up", "spots", "big", ["balloons", "overalls #EC6A5B"],
        .78, "hold", lift=12, trail=("#94D3EE", "#EC6A5B")),
    Cat("Trail Ranger", "brown", "fluffy", "tuft", 1.1, "fluff", "tabby", "keen",
        ["backpack", "ranger_hat", "scarf"], .98, trail=("#D9A95F", "#6C9A62")),
    Cat("Goggle Scout", "ginger", "round", "point", 1, "hook", "patch", "wink",
        ["flying_scarf", "goggles", "scarf", "jacket #D9A95F"], 1, sleeve="#D9A95F",
        trail=("#EC6A5B", "#FFCB45")),
    Cat("Cardboard Flyer", "cream", "square", "wide", 1, "none", "tabby", "happy",
        ["card_wings", "sweater #86CF63"], .98, "none", trail=("#C9935A", "#86CF63")),
    Cat("Hill Glider", "mint", "slim", "point", .95, "long", "blaze", "happy",
        ["hang_glider", "flight_suit #FFCB45"], .75, "up", sleeve="#FFCB45", lift=14,
        trail=("#92DBC0", "#7CC8E6")),
    Cat("Silk Jumper", "grey", "round", "fold", 1, "curl", "tuxedo", "big",
        ["parachute", "flight_suit #7A63C8"], .70, "up", sleeve="#7A63C8", lift=12,
        trail=("#FFF7EC", "#FF9A3D")),
    Cat("Leather Ace", "brown", "round", "wide", 1.1, "up", "blaze", "round",
        ["flying_scarf #FFFAF0", "jacket", "fur_collar", "flying_cap"], 1, sleeve="#A9683F",
        trail=("#FFFAF0", "#A9683F")),
    Cat("Biplane Baron", "white", "fluffy", "point", 1, "none", "tabby", "wink",
        ["upper_wing", "scarf", "flying_cap #C9534B", "biplane", "propeller"], .98, "none", lift=10,
        trail=("#EC6A5B", "#FFFAF0")),
    # Pilots
    Cat("Cabin Steward", "sand", "slim", "big", 1, "hook", "mask", "happy",
        ["uniform #4E9AA8", "bow_tie", "side_cap #4E9AA8", "tray"], .98, "hold", sleeve="#4E9AA8",
        trail=("#7CC8E6", "#4E9AA8")),
    Cat("Flight Captain", "grey", "round", "wide", 1.15, "fluff", "tuxedo", "round",
        ["uniform", "captain_cap"], 1, sleeve="#56639E", trail=("#FFCB45", "#56639E")),
    Cat("Rotor Courier", "ginger", "kitten", "wide", 1.05, "bob", "tiger", "big",
        ["rotor", "backpack #EC6A5B", "goggles", "overalls"], .98, lift=12, trail=("#C3CCDC", "#EC6A5B")),
    Cat("Jet Cadet", "sky", "round", "none", 1, "long", "blaze", "big", ["flight_suit #6C9A62", "jet_helmet"],
        1, sleeve="#6C9A62", trail=("#94D3EE", "#FFFFFF")),
    Cat("Jetpack Rookie", "cream", "square", "point", 1, "none", "calico", "big",
        ["jetpack", "flight_suit #56639E", "goggles #FFCB45"], .94, sleeve="#56639E", lift=16,
        trail=("#FFF0A8", "#FF7A45")),
    Cat("Wingsuit Daredevil", "black", "slim", "big", .95, "hook", "blaze", "wink",
        ["wing_suit", "flight_suit #F59B4B", "goggles #86CF63"], 1, "none", lift=6,
        trail=("#F59B4B", "#6C6484")),
    Cat("Sky Racer", "rose", "square", "none", 1.05, "up", "patch", "keen",
        ["flight_suit", "race_helmet", "race_flag"], .97, "hold", sleeve="#EC6A5B",
        trail=("#FFFFFF", "#EC6A5B")),
    Cat("Rocket Rider", "lilac", "round", "point", 1, "none", "spots", "happy",
        ["flying_scarf #FFCB45", "scarf #FFCB45", "goggles", "rocket"], .98, "up", lift=10,
        trail=("#FFD75E", "#F26B3F")),
    Cat("Airship Keeper", "brown", "fluffy", "wide", 1.1, "none", "tiger", "round",
        ["airship", "scarf #86CF63", "basket"], .70, "none", lift=12, trail=("#F2A65A", "#FFFAF0")),
    Cat("Sky Admiral", "white", "fluffy", "none", 1.2, "fluff", "tabby", "round",
        ["cape", "plume", "uniform", "medal", "bicorne", "spyglass"], 1, "hold", sleeve="#56639E",
        trail=("#FFCB45", "#EC6A5B")),
    # Beyond the clouds
    Cat("Astro Cat", "ginger", "round", "point", 1.15, "none", "blaze", "big",
        ["backpack #C3CCDC", "space_suit", "bubble"], .97, sleeve="#FFFAF0", trail=("#FFFFFF", "#94D3EE")),
    Cat("Moon Sleeper", "sky", "kitten", "round", 1.1, "none", "blaze", "sleepy",
        ["night_cap #7A63C8", "crescent"], .92, "none", lift=4, trail=("#FFDE7A", "#7A63C8")),
    Cat("Robo Mechanic", "steel", "box", "antenna", 1, "none", "", "robot", ["metal_body", "wrench #FFCB45"],
        .97, "hold", sleeve="#8E9AB4", trail=("#8FF0C8", "#56639E")),
    Cat("Saucer Pilot", "mint", "slim", "round", 1, "none", "spots", "big", ["dome", "saucer"], .98, "none",
        lift=12, trail=("#92DBC0", "#BCA4EC")),
    Cat("Ring Runner", "lilac", "round", "tuft", 1.2, "none", "stars", "happy",
        ["planet_ring_back", "planet_ring"], 1, "none", lift=10, trail=("#FFCB45", "#BCA4EC")),
    Cat("Star Wizard", "grey", "fluffy", "wide", 1, "curl", "tabby", "glass",
        ["robe", "beard #FFFAF0", "wizard_hat", "star_staff"], .98, "hold", sleeve="#7A63C8",
        trail=("#FFE37A", "#7A63C8")),
    Cat("Cloud Samurai", "cream", "square", "none", 1.1, "bob", "tiger", "keen",
        ["lamellar", "samurai_helmet", "katana"], .97, "hold", sleeve="#5E5876",
        trail=("#FFCB45", "#C9534B")),
    Cat("Sky Knight", "slate", "round", "none", 1.15, "hook", "blaze", "keen",
        ["cape #56639E", "armour", "knight_helmet", "shield"], .97, sleeve="#C3CCDC",
        trail=("#C3CCDC", "#EC6A5B")),
    Cat("Cloud Pirate", "black", "fluffy", "point", 1.1, "hook", "tuxedo", "patch",
        ["cape #8C4A5E", "jacket #8C4A5E", "tricorn", "cutlass"], .98, "hold", sleeve="#8C4A5E",
        trail=("#FFCB45", "#5B4A78")),
    Cat("Clockwork Duke", "brown", "slim", "point", 1, "long", "tabby", "glass",
        ["clock_wings", "uniform #8C5A4B", "bow_tie", "top_hat"], .97, sleeve="#8C5A4B", lift=4,
        trail=("#FFCB45", "#E08A4A")),
    # Legends
    Cat("Storm Viking", "ginger", "square", "none", 1.3, "none", "tiger", "keen",
        ["cape #5E5876", "armour #A9683F", "beard #E0803C", "horned_helmet", "hammer"], .98, "hold",
        sleeve="#F4A65C", trail=("#94D3EE", "#8A93A8")),
    Cat("Frost Queen", "snow", "slim", "big", .95, "fluff", "blaze", "sleepy",
        ["ice_wings", "robe #8FC4F0", "fur_collar", "ice_crown", "ice_staff"], .96, "hold", sleeve="#8FC4F0",
        trail=("#FFFFFF", "#8FC4F0")),
    Cat("Dragon Heart", "mint", "square", "wide", 1.1, "dragon", "dragon", "big",
        ["dragon_wings", "dragon_horns"], .98, trail=("#92DBC0", "#8E6BD0")),
    Cat("Sun Pharaoh", "sand", "slim", "none", 1, "long", "", "kohl",
        ["sun_disc #FF9A3D", "robe #FFFAF0", "broad_collar", "pharaoh_cloth", "crook"], .97, "hold",
        sleeve="#F1DFC6", trail=("#FFCB45", "#4B7CC9")),
    Cat("Thunder Paw", "night", "fluffy", "none", 1.1, "none", "blaze", "keen",
        ["cape #EC6A5B", "armour #FFCB45", "winged_helmet", "lightning", "cloud"], .96, "hold",
        sleeve="#6B68B4", lift=12, trail=("#FFF6C4", "#6B68B4")),
    Cat("Phoenix", "red", "round", "point", 1, "flame", "blaze", "round", ["fire_wings", "fire_mane"], .97,
        lift=8, trail=("#FFE37A", "#F26B3F")),
    Cat("Sky Emperor", "white", "fluffy", "wide", 1.25, "none", "tiger", "round",
        ["royal_cape", "uniform #8558B8", "fur_collar", "medal", "great_crown", "sceptre"], .97, "hold",
        sleeve="#8558B8", trail=("#FFCB45", "#D9587A")),
    Cat("Dawn Seraph", "cream", "kitten", "point", 1, "curl", "blaze", "sleepy",
        ["halo", "feather_wings", "robe #FFFAF0", "broad_collar"], .97, sleeve="#FFFAF0", lift=14,
        trail=("#FFFFFF", "#FFE37A")),
    Cat("Galaxy Cat", "night", "round", "tuft", 1.05, "none", "stars", "big",
        ["planet_ring_back", "nebula_wings", "ice_crown #FFE37A", "planet_ring"], .96, "none", lift=14,
        trail=("#F29BC1", "#6D62C9")),
    Cat("King of the Sky", "gold", "fluffy", "point", 1.15, "none", "blaze", "round",
        ["glory #FFA33D", "king_wings", "royal_cape", "uniform #EC6A5B", "fur_collar", "medal", "crown", "sceptre"],
        .97,
        "hold", sleeve="#EC6A5B", lift=6, trail=("#FFF6C4", "#FFB640")),
]

HEADS = {
    "round": both([(0, -186), (42, -178), (69, -146), (66, -106), (38, -79), (0, -71)]),
    "kitten": both([(0, -184), (44, -176), (73, -140), (70, -104), (36, -76), (0, -71)]),
    "slim": both([(0, -186), (42, -180), (67, -150), (56, -108), (27, -78), (0, -70)]),
    "square": both([(0, -183), (48, -179), (70, -152), (71, -104), (50, -76), (0, -71)]),
    "box": poly([(-70, -180), (70, -180), (70, -76), (-70, -76)], 22),
}
HEADS["fluffy"] = poly([(0, -186, 40), (46, -184, 30), (68, -146, 24), (88, -114, 5), (68, -108, 4),
                        (76, -90, 5), (40, -76, 20), (0, -70, 20),
                        (-40, -76, 20), (-76, -90, 5), (-68, -108, 4), (-88, -114, 5), (-68, -146, 24),
                        (-46, -184, 30)])

EARS = {
    "point": poly([(12, -170), (58, -226, 12), (64, -136)]),
    "big": poly([(8, -168), (72, -240, 14), (61, -126)]),
    "wide": poly([(20, -176), (92, -206, 14), (62, -116)]),
    "round": oval(48, -178, 25),
    "tuft": poly([(12, -170), (60, -222, 10), (63, -136)]),
    "fold": poly([(14, -174), (40, -200, 12), (74, -190, 14), (70, -136)]),
}


def draw_ear(c, kind, fur, marks):
    if kind in ("none", "antenna"):
        return
    path = EARS[kind]
    c.solid(path, shade(shade(fur)) if marks == "mask" else fur, .08)
    if kind == "fold":
        return
    x0, y0, x1, y1 = path.box()
    c.flat(path.scaled(.56, .6, (x0 + x1) / 2 + 2, y1 - 18), "#F3A49B" if fur != "#C3CCDC" else "#8E9AB4")
    if kind == "tuft":
        for dx in (-8, 0, 8):
            c.tube(line((60, -214), (62 + dx, -238 + abs(dx) * .5)), shade(fur), 1)


def draw_tail(c, kind, fur, tip):
    ways = {
        "up": line((-30, -22), (-66, -22), (-78, -56), (-70, -92)),
        "curl": line((-30, -20), (-72, -18), (-92, -48), (-74, -72), (-58, -52), (-70, -42)),
        "hook": line((-30, -20), (-64, -26), (-70, -64), (-88, -88), (-106, -72)),
        "long": line((-30, -16), (-74, -8), (-100, -26), (-92, -58), (-106, -84)),
    }
    if kind in ways:
        c.tube(ways[kind], fur, 15)
        (x, y), = ways[kind].steps[-1][1][-1:]
        if not c.silhouette:
            c.flat(oval(x, y, 7.5), tip)
    elif kind == "fluff":
        c.solid(smooth([(-30, -16), (-64, -8), (-98, -28), (-112, -66), (-92, -106), (-76, -82), (-66, -60),
                        (-40, -44)]), fur)
        c.flat(smooth([(-107, -62), (-93, -99), (-80, -80), (-84, -66)]), tip)
    elif kind == "bob":
        c.solid(oval(-50, -30, 17), fur)
    elif kind == "dragon":
        c.tube(line((-30, -18), (-72, -8), (-100, -24), (-98, -50)), fur, 15)
        c.solid(poly([(-100, -84), (-80, -50), (-98, -56), (-118, -46)], 3), "#8E6BD0")
    elif kind == "flame":
        with c.moved(-76, -14, turn=206):
            flame(c, 0, 0, 92)
        c.tube(line((-30, -18), (-62, -14)), fur, 15)


def draw_marks(c, marks, fur):
    dark, pale = mix(fur, "#7A4A3A", .38), light(light(fur))
    if marks in ("tabby", "tiger"):
        for x, y in ((0, -158), (-19, -162), (19, -162)):
            c.stroke(line((x, -180), (x * .9, y)), dark, 8)
    if marks == "tiger":
        for y in (-122, -104):
            pair(c, lambda: c.stroke(line((64, y), (48, y + 3)), dark, 7))
    if marks == "mask":
        c.flat(smooth([(-34, -110), (-22, -128), (0, -140), (22, -128), (34, -110), (24, -84), (0, -76),
                       (-24, -84)]), mix(fur, "#6B4A45", .6))
    if marks == "patch":
        c.flat(smooth([(8, -178), (42, -174), (62, -146), (56, -112), (26, -100), (6, -126)]),
               mix(fur, "#8E87A8" if fur == FUR["white"] else "#7A4A3A", .45))
    if marks == "calico":
        c.flat(smooth([(6, -181), (40, -174), (62, -146), (50, -126), (22, -140)]), "#F0A05A")
        c.flat(smooth([(-10, -181), (-40, -175), (-62, -148), (-46, -136), (-22, -152)]), "#857A92")
    if marks in ("tuxedo", "blaze"):
        white = "#FFF7EC"
        c.flat(smooth([(0, -160), (9, -136), (18, -118), (36, -104), (32, -84), (0, -75), (-32, -84),
                       (-36, -104), (-18, -118), (-9, -136)]), white)
    if marks == "spots":
        for x, y, size in ((-40, -162, 8), (-22, -172, 6), (36, -166, 9), (54, -104, 6), (-56, -108, 7)):
            c.flat(oval(x, y, size, size * .85), dark)
    if marks == "stars":
        for x, y, size in ((-40, -158, 10), (34, -164, 12), (6, -172, 7), (56, -110, 7), (-56, -106, 8)):
            c.flat(star(x, y, size, size * .42, 4), "#FFF3B8")
    if marks == "dragon":
        for x, y in ((0, -172), (-17, -166), (17, -166), (0, -156)):
            c.flat(oval(x, y, 7, 6), shade(shade(fur)))
    if marks not in ("mask", "tuxedo", "blaze") and fur != FUR["steel"]:
        c.flat(both([(0, -112), (20, -108), (26, -94), (14, -82), (0, -80)]), pale)


def draw_eyes(c, kind):
    def eye(rx, ry, places=(-28, 28)):
        for x in places:
            c.flat(oval(x, -122, rx, ry), INK)
            c.flat(oval(x - rx * .3, -122 - ry * .38, rx * .38), "#FFFFFF")
            c.flat(oval(x + rx * .3, -122 + ry * .42, rx * .2), "#FFFFFF", .8)

    def closed(sign, side):
        c.stroke(line((side * 40, -120), (side * 28, -120 + 9 * sign), (side * 16, -120)), INK, 5.5)

    if kind == "round":
        eye(10, 12.5)
    elif kind == "big":
        eye(13.5, 16)
    elif kind == "happy":
        closed(-1, -1), closed(-1, 1)
    elif kind == "sleepy":
        closed(1, -1), closed(1, 1)
    elif kind == "wink":
        eye(11, 13.5, (-28,))
        closed(-1, 1)
    elif kind == "keen":
        eye(10, 12.5)
        pair(c, lambda: c.stroke(line((17, -139), (29, -143), (41, -142)), INK, 5.5))
    elif kind == "patch":
        eye(10.5, 13)
        c.stroke(line((-62, -150), (0, -140), (64, -104)), INK, 4.5)
        c.solid(smooth([(12, -134), (44, -130), (42, -108), (28, -102), (14, -110)]), "#4A3A4E")
    elif kind == "glass":
        eye(10, 12.5)
        c.stroke(oval(28, -122, 20), "#D99A2B", 5)
        c.stroke(line((46, -112), (54, -84)), "#D99A2B", 3)
    elif kind == "kohl":
        eye(10.5, 12)
        pair(c, lambda: c.stroke(line((16, -134), (32, -138), (54, -126)), INK, 5))
        pair(c, lambda: c.stroke(line((36, -112), (54, -108)), INK, 4))
    elif kind == "dizzy":
        for x in (-28, 28):
            c.stroke(line((x - 11, -133), (x, -122), (x + 11, -111)), INK, 5.5)
            c.stroke(line((x - 11, -111), (x, -122), (x + 11, -133)), INK, 5.5)
    elif kind == "robot":
        c.solid(poly([(-56, -150), (56, -150), (56, -100), (-56, -100)], 18), "#3F4A66", 0)
        for x in (-26, 26):
            c.flat(oval(x, -126, 12, 14), "#8FF0C8")
            c.flat(oval(x - 4, -131, 4), "#FFFFFF")


def mouth():
    return line((-16, -98), (-13, -91), (-7, -89), (-2, -92), (0, -97), (2, -92), (7, -89), (13, -91),
                (16, -98))


def draw_face(c, cat, fur):
    if c.silhouette:
        return
    draw_marks(c, cat.marks, fur)
    draw_eyes(c, cat.eyes)
    if cat.eyes == "robot":
        c.stroke(line((-14, -88), (0, -84), (14, -88)), "#3F4A66", 5)
        return
    pair(c, lambda: c.flat(oval(47, -102, 10, 6.5), "#F58B86", .55))
    c.flat(poly([(-8, -109, 3), (8, -109, 3), (0, -100, 3)]), "#D9606B" if cat.marks != "mask" else "#3B2735")
    c.stroke(line((-15, -89), (-5, -95), (5, -88), (15, -94)) if cat.eyes == "dizzy" else mouth(), INK, 4.5)
    pair(c, lambda: c.stroke(line((60, -100), (84, -104)), outline(fur), 2.5, .7))
    pair(c, lambda: c.stroke(line((59, -92), (80, -88)), outline(fur), 2.5, .7))


def draw_arms(c, cat, fur):
    sleeve = cat.sleeve or fur
    ways = {"down": ((36, -72), (52, -54), (50, -36)), "hold": ((36, -70), (56, -54), HAND),
            "up": ((36, -68), (66, -70), (86, -92))}

    def arm(way):
        c.tube(line(*ways[way]), sleeve, 15)
        c.solid(oval(*ways[way][-1], 12), fur if cat.marks != "tuxedo" else "#FFF7EC", 0)

    if cat.arms == "none":
        return
    with c.moved(mirror=True):
        arm("up" if cat.arms == "up" else "down")
    arm(cat.arms)


PARTS = ("back", "tail", "body", "head")    # as they are drawn, one over the other


def draw_cat(c, cat, parts=PARTS):
    """All of it, or only some parts, for those that move."""
    fur = FUR[cat.fur]
    things = [(*THINGS[name], color) for name, _, color in (item.partition(" ") for item in cat.wears)]

    def wear(*layers):
        for layer in layers:
            for where, draw, usual, color in things:
                if where == layer:
                    draw(c, color or usual)

    with c.moved(0, -cat.lift, cat.size):
        if "back" in parts:
            wear("far", "behind")
        if "tail" in parts:
            draw_tail(c, cat.tail, fur, "#FFF7EC" if cat.marks in ("tuxedo", "blaze") else shade(fur))
        if "body" in parts:
            draw_body(c, cat, fur, wear)
        if "head" in parts:
            draw_head(c, cat, fur)
            wear("hat", "hand", "front")


def draw_body(c, cat, fur, wear):
    with c.moved(wide=cat.body):
        pair(c, lambda: c.solid(oval(22, -8, 20, 11), "#FFF7EC" if cat.marks == "tuxedo"
                                else fur))
        c.solid(both([(0, -92), (32, -87), (43, -50), (45, -18), (30, -5), (0, -4)]), fur)
        c.flat(both([(0, -80), (20, -66), (26, -36), (16, -14), (0, -11)]),
               "#FFF7EC" if cat.marks in ("tuxedo", "blaze") else light(fur))
        wear("body")
    draw_arms(c, cat, fur)
    wear("neck")


def draw_head(c, cat, fur):
    if cat.ears == "flop":
        draw_ear(c, "fold", fur, cat.marks)
        with c.moved(mirror=True):
            draw_ear(c, "point", fur, cat.marks)
    else:
        pair(c, lambda: draw_ear(c, cat.ears, fur, cat.marks))
    if cat.ears == "antenna":
        pair(c, lambda: c.solid(poly([(20, -172), (62, -214), (66, -160)], 5), fur))
        c.tube(line((0, -180), (0, -212)), "#7C7A92", 4)
        c.solid(oval(0, -218, 11), "#EC6A5B")
    c.solid(HEADS[cat.head], fur, .1)
    draw_face(c, cat, fur)


def front(cat, silhouette=None):
    return Canvas(256, 256, -128, -246, 5, silhouette).fit(lambda c: draw_cat(c, cat))
