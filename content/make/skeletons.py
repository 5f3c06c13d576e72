"""The drawings that move: cut into pictures that hang on bones, and what these bones do."""
import json
import math
from dataclasses import replace

import brand
import things
from cats import CATS, draw_cat
from drawing import Canvas, line, smooth
from wardrobe import HAND, THINGS


class Skeleton:
    """Everything is given where it stands in the drawing, whose upper left corner is (left, top)."""

    def __init__(self, name, width, height, left=0, top=0, line_width=5):
        self.name, self.left, self.top, self.line_width = name, left, top, line_width
        self.pictures = {}
        self.data = {"Width": width, "Height": height, "Bones": [], "Slots": [], "Skins": {}, "Animations": {}}

    def bone(self, name, x, y, parent=""):
        self.data["Bones"].append({"Name": name, "Parent": parent, "X": tidy(x - self.left),
                                   "Y": tidy(y - self.top)})
        return name

    def hang(self, bone, picture, x, y, width, height=None, name=None):
        """Any picture of the game, with its middle at (x, y)."""
        self.data["Slots"].append({"Name": name or f"{bone} {len(self.data['Slots'])}", "Bone": bone,
                                   "Picture": picture, "X": tidy(x - self.left), "Y": tidy(y - self.top),
                                   "Width": tidy(width), "Height": tidy(height or width)})

    def draw(self, name, draw, area=None):
        """Makes a part of the drawing a picture. Gives what hang wants to know, or None if it is empty."""
        if not area:
            trial = Canvas(1, 1, line_width=self.line_width)
            draw(trial)
            if not trial.drawn:
                return None
            x0, y0, x1, y1 = (pick(edge) for pick, edge in zip((min, min, max, max), zip(*trial.drawn)))
            area = math.floor(x0) - 3, math.floor(y0) - 3, math.ceil(x1) + 3, math.ceil(y1) + 3
        x0, y0, x1, y1 = area
        picture = f"skeletons/{self.name}/{name}"
        self.pictures[picture] = Canvas(x1 - x0, y1 - y0, x0, y0, self.line_width)
        draw(self.pictures[picture])
        return picture, (x0 + x1) / 2, (y0 + y1) / 2, x1 - x0, y1 - y0

    def cut(self, bone, name, draw, area=None):
        if part := self.draw(name, draw, area):
            self.hang(bone, *part, name)

    def animation(self, name, seconds):
        self.data["Animations"][name] = {"Seconds": seconds, "Motions": []}
        self.motions = self.data["Animations"][name]["Motions"]

    def move(self, bone, x=None, y=None, turn=None, wide=None, high=None, size=None, alpha=None, every=None):
        """Each way is a list of (second, value), and soft between them unless a third entry is True. With `every`
        it starts again after so many seconds."""
        ways = {"X": x, "Y": y, "Rotation": turn, "ScaleX": wide or size, "ScaleY": high or size,
                "Opacity": alpha}
        self.motions.append({"Bone": bone} | ({"Every": every} if every else {}) | {way: {"Keys": [
            {"Time": round(key[0], 4), "Value": round(key[1], 3), "IsLinear": len(key) > 2} for key in keys]}
            for way, keys in ways.items() if keys})


def tidy(value):
    return round(value, 1)


def sway(seconds, reach):
    """To one side, to the other and back."""
    return [(0, 0), (seconds / 4, reach), (seconds * 3 / 4, -reach), (seconds, 0)]


def pulse(seconds, reach):
    return [(0, 1), (seconds / 2, 1 + reach), (seconds, 1)]


def load_screen():
    """The splash comes to life: the crew dances until the game is there."""
    s = Skeleton("load-screen", brand.WIDTH, brand.HEIGHT, line_width=7)
    seconds, beat = 9.6, .6
    s.bone("ground", 0, 0)
    s.cut("ground", "airfield", brand.airfield, (0, 0, brand.WIDTH, brand.HEIGHT))
    s.animation("Dance", seconds)

    for i, (x, y, size) in enumerate(brand.CLOUDS):
        bone = s.bone(f"cloud-{i + 1}", x, y)
        s.cut(bone, bone, lambda c: brand.cloud(c, x, y, size, "#FFFFFF", .85))
        s.move(bone, x=sway(seconds, 40 if i % 2 else -55))

    for i, (number, x, y, size) in enumerate(brand.CREW):
        cat = CATS[number - 1]
        name = cat.name.lower().replace(" ", "-")
        scale, feet = size * cat.size, y - size * cat.lift
        s.bone(name, x, feet)
        s.bone(f"{name}-tail", x - 32 * scale, feet - 20 * scale, name)
        s.bone(f"{name}-head", x, feet - 78 * scale, name)
        s.cut("ground", f"{name}-shadow", lambda c: brand.shadow(c, x, y, size))
        for part in ("back", "tail", "body", "head"):
            def draw(c):
                with c.moved(x, y, size):
                    draw_cat(c, cat, (part,))
            s.cut(f"{name}-{part}" if part in ("tail", "head") else name, f"{name}-{part}", draw)
        side = -1 if i % 2 else 1
        # The kittens in front take turns at jumping
        jump = {1: beat / 2, 2: beat * 3 / 2}.get(number)
        s.move(name, turn=sway(2 * beat, 2.5 * side), every=2 * beat, high=[
            (0, 1), (beat / 2, .945), (beat, 1), (beat * 1.5, .945), (beat * 2, 1)],
            y=jump and [(jump - .2, 0), (jump, -62), (jump + .2, 0)])
        s.move(f"{name}-tail", turn=sway(2 * beat, -13 * side), every=2 * beat)
        s.move(f"{name}-head", turn=sway(2 * beat, 5 * side), every=2 * beat)

    number, x, y, size, turn = brand.FLYER
    cat = replace(CATS[number - 1], wears=[thing for thing in CATS[number - 1].wears if thing != "propeller"])
    s.bone("plane", x, y - 60)
    s.cut("plane", "lines", brand.flight_lines)

    def plane(c):
        with c.moved(x, y, size, turn):
            draw_cat(c, cat)

    def propeller(c):
        with c.moved(x, y, size, turn), c.moved(0, -cat.lift, cat.size):
            THINGS["propeller"][1](c, THINGS["propeller"][2])
    s.cut("plane", "plane", plane)
    hub, height = math.radians(turn), (34 * cat.size + cat.lift) * size
    s.bone("propeller", x + height * math.sin(hub), y - height * math.cos(hub), "plane")
    s.cut("propeller", "propeller", propeller)
    # Out on one side and in again on the other, below the game's name
    s.move("plane", x=[(0, 0), (4.4, 1500, True), (4.41, -1100), (8.6, 0), (seconds, 0)],
           y=[(0, 0), (1.3, 100), (2.6, 80), (4.4, 0), (7, 70), (seconds, 0)],
           turn=[(0, 0), (.8, 8), (2.2, -6), (3.4, -12), (7, 6), (8.6, -5), (seconds, 0)],
           alpha=[(4.3, 1), (4.31, 0), (4.5, 0), (4.51, 1)])
    s.move("propeller", turn=[(0, 0, True), (seconds, 360 * 36)])
    return s


def merge():
    """Flies out of a hangar, which is 100 wide, when two cats become one."""
    s = Skeleton("merge", 100, 100, -50, -50)
    s.animation("Burst", .6)
    fade = [(0, 1), (.24, 1), (.6, 0)]
    s.bone("flash", 0, 0)
    s.hang("flash", "effects/burst", 0, 0, 150)
    s.move("flash", size=[(0, .3), (.2, 1)], turn=[(0, 0), (.3, 50)], alpha=[(0, 1), (.06, 1), (.22, 0)])
    s.bone("ring", 0, 0)
    s.hang("ring", "effects/ring", 0, 0, 190)
    s.move("ring", size=[(0, .1, True), (.1, .55), (.5, 1)], alpha=[(0, 1), (.45, 0)])
    for i in range(10):
        angle = math.radians(36 * i + 18)
        reach = 104 if i % 2 else 84
        x, y = reach * math.cos(angle), reach * math.sin(angle)
        star = s.bone(f"star-{i + 1}", 0, 0)
        s.hang(star, "effects/sparkle" if i % 2 else "icons/star", 0, 0, 30 if i % 2 else 38)
        # Thrown out, and drawn down a little by their weight
        s.move(star, x=[(0, x * .1, True), (.12, x * .66), (.6, x)],
               y=[(0, y * .1, True), (.12, y * .66), (.6, y + 16)],
               turn=[(0, 0), (.6, 140 if x > 0 else -140)], size=[(0, .4), (.12, 1), (.6, .7)], alpha=fade)
    return s


def new_cat():
    """Stands behind two cats that meet after half a second, and what comes of it."""
    s = Skeleton("new-cat", 320, 180, -160, -90)
    meeting, seconds = .48, 5
    s.animation("Appear", seconds)
    s.bone("rays", 0, 0)
    s.hang("rays", "effects/rays", 0, 0, 250)
    s.move("rays", turn=[(0, 0, True), (meeting, 0, True), (seconds, 150)], size=[(meeting, .2), (.8, 1)],
           alpha=[(meeting - .01, 0), (meeting + .12, 1)])
    s.bone("glow", 0, 0)
    s.hang("glow", "effects/glow", 0, 0, 170)
    s.move("glow", size=[(0, .2), (meeting, .8), (meeting + .1, 1.5), (1, 1)], alpha=[(0, 0), (meeting, 1)])
    s.bone("ring", 0, 0)
    s.hang("ring", "effects/ring", 0, 0, 260)
    s.move("ring", size=[(meeting, .1, True), (meeting + .15, .6), (1.1, 1)],
           alpha=[(meeting - .01, 0), (meeting, 1), (1.1, 0)])
    for i in range(18):
        angle, speed = math.radians(20 * i + 7), 1 + i * 5 % 7 / 12
        x, y = 118 * speed * math.cos(angle), 74 * speed * math.sin(angle) - 14
        piece = s.bone(f"paper-{i + 1}", 0, 0)
        s.hang(piece, f"effects/confetti-{i % 5 + 1}", 0, 0, 20)
        s.move(piece, x=[(meeting, 0, True), (meeting + .2, x * .75), (1.4, x)],
               y=[(meeting, 0, True), (meeting + .2, y * .8), (meeting + .4, y), (2.2, y + 90)],
               turn=[(meeting, 0, True), (2.2, (1 if i % 2 else -1) * (300 + 40 * (i % 4)))],
               alpha=[(meeting - .01, 0), (meeting, 1), (1.5, 1), (2.2, 0)])
    return s


def boss_defeat():
    """A cat that has had enough."""
    s = Skeleton("boss-defeat", 380, 280, -190, -262)
    cat = replace(CATS[14], eyes="dizzy", arms="hold")
    seconds = 4.8
    s.animation("Dizzy", seconds)
    s.bone("ground", 0, 0)
    s.cut("ground", "shadow", lambda c: brand.shadow(c, 0, 4, 1))
    for i, x in enumerate((-96, 92)):
        puff = s.bone(f"puff-{i + 1}", x, -16)
        s.hang(puff, "effects/puff", x, -16, 60)
        start = 1.2 * i
        s.move(puff, y=[(start, 0, True), (start + 3.4, -150)], size=[(start, .3), (start + 3.4, 1.3)],
               alpha=[(start, 0), (start + .5, .8), (start + 1.6, .6), (start + 3.4, 0)])
    s.bone("cat", 0, 0)
    s.bone("head", 0, -76, "cat")
    s.bone("paw", HAND[0], HAND[1], "cat")
    s.cut("cat", "back", lambda c: draw_cat(c, cat, ("back",)))
    s.bone("tail", -32, -20, "cat")
    s.cut("tail", "tail", lambda c: draw_cat(c, cat, ("tail",)))

    def flag(c):
        c.tube(line((HAND[0], HAND[1] + 24), (HAND[0] + 14, HAND[1] - 128)), "#C08A55", 6)
        x, y = HAND[0] + 14, HAND[1] - 126
        c.solid(smooth([(0, 0), (24, -8), (48, 4), (68, -2), (64, 44), (44, 50), (20, 38), (-4, 46)],
                       tension=.8).moved(x, y), "#FFFAF0")
    s.cut("paw", "flag", flag)
    s.cut("cat", "body", lambda c: draw_cat(c, cat, ("body",)))
    s.cut("head", "head", lambda c: draw_cat(c, cat, ("head",)))
    half = seconds / 2
    s.move("cat", turn=sway(half, 3), high=pulse(half, -.04), every=half)
    s.move("head", turn=sway(half, 9), x=sway(half, 4), every=half)
    s.move("paw", turn=sway(half / 2, 14), every=half / 2)
    s.move("tail", turn=sway(half, -6), every=half)
    for i in range(4):
        star = s.bone(f"star-{i + 1}", 0, -206, "head")
        s.hang(star, "icons/star", 0, -206, 32)
        steps = [(half * k / 12, math.tau * (k / 12 + i / 4)) for k in range(13)]
        s.move(star, x=[(t, 84 * math.cos(a), True) for t, a in steps],
               y=[(t, 15 * math.sin(a), True) for t, a in steps],
               size=[(t, .85 + .25 * math.sin(a), True) for t, a in steps], every=half)
    return s


def lootbox():
    """A capsule that trembles, hops and bursts open. It begins as the pictures in lootboxes/ look."""
    s = Skeleton("lootbox", 256, 256, -128, -246)
    middle = things.CAPSULE_MIDDLE
    for bone in ("halo", "capsule", "flash", "ring"):
        s.bone(bone, 0, 0 if bone == "capsule" else middle)
    for bone in ("light", "lid", "seal"):
        s.bone(bone, 0, middle, "capsule")

    def part(draw):
        def moved(c):
            with c.moved(0, middle):
                draw(c)
        return moved

    def wear(bone, name, draw):
        """A part that looks different on each kind."""
        for kind, color in things.CAPSULES.items():
            look = s.draw(f"{name}-{kind}", part(lambda c: draw(c, color)))
            if kind == "common":
                s.hang(bone, *look, name)
            s.data["Skins"].setdefault(kind, {})[name] = look[0]
    wear("halo", "halo", things.halo)
    s.cut("light", "light", part(lambda c: things.glow(c, 0, 0)))
    wear("capsule", "cup", lambda c, color: things.capsule_half(c, color, True))
    wear("lid", "lid", lambda c, color: things.capsule_half(c, color, False))
    s.cut("seal", "seal", part(things.seal))
    s.hang("flash", "effects/burst", 0, middle, 330)
    s.hang("ring", "effects/ring", 0, middle, 460)

    x, y, turn = 44, -66, 28    # where the lid comes to rest
    crack = .7
    s.animation("Open", 2)
    # Three hops, each higher than the one before; then it holds its breath.
    hops = [(.1, .16, 5), (.24, .31, 10), (.4, .49, 17)]
    s.move("capsule", y=[(0, 0)] + [key for start, top, height in hops for key in
                                    ((start, 0), (top, -height), (2 * top - start, 0))],
           turn=[(0, 0), (.16, -5), (.31, 7), (.49, -9), (.58, 0), (.62, 3), (.66, -3), (crack, 0)],
           high=[(0, 1), (.16, 1.03), (.23, .95), (.31, 1.04), (.39, .93), (.49, 1.05), (.6, .78), (crack - .02, .74),
                 (crack + .06, 1.2), (crack + .2, .93), (crack + .34, 1.03), (crack + .46, 1)],
           wide=[(0, 1), (.16, .98), (.23, 1.04), (.31, .97), (.39, 1.06), (.49, .96), (.6, 1.15), (crack - .02, 1.18),
                 (crack + .06, .88), (crack + .2, 1.06), (crack + .34, .98), (crack + .46, 1)])
    s.move("lid", x=[(crack, 0), (crack + .3, x * 1.3), (crack + .62, x)],
           y=[(crack, 0, True), (crack + .12, -130), (crack + .3, -190), (crack + .62, y), (crack + .72, y - 10),
              (crack + .84, y)],
           turn=[(crack, 0), (crack + .3, turn + 24), (crack + .62, turn)])
    s.move("seal", y=[(crack, 0, True), (crack + .2, -140), (crack + .8, 120)], x=[(crack, 0), (crack + .8, -130)],
           turn=[(crack, 0, True), (crack + .8, -420)], alpha=[(crack + .5, 1), (crack + .8, 0)])
    s.move("light", size=[(crack, .1), (crack + .2, 1.3), (crack + .5, 1)],
           alpha=[(crack - .05, 0), (crack + .05, 1)],
           turn=[(crack, 0), (1.4, 5), (1.7, -4), (2, 0)])
    s.move("halo", size=[(0, .6), (crack - .1, .7), (crack + .12, 1.35), (crack + .5, 1)],
           alpha=[(0, 0), (crack - .1, .35), (crack, 1)])
    s.move("flash", size=[(crack - .02, .2), (crack + .14, 1)], turn=[(crack, 0), (crack + .3, 40)],
           alpha=[(crack - .03, 0), (crack, 1), (crack + .08, 1), (crack + .22, 0)])
    s.move("ring", size=[(crack - .02, .1, True), (crack + .14, .6), (crack + .6, 1)],
           alpha=[(crack - .03, 0), (crack, 1), (crack + .5, 0)])
    for i in range(14):
        angle, reach = math.radians(-168 + 12 * i), 170 + 45 * (i * 5 % 3)
        spark = s.bone(f"spark-{i + 1}", 0, middle)
        s.hang(spark, ("effects/sparkle", "icons/star", f"effects/confetti-{i % 5 + 1}")[i % 3], 0, middle,
               (34, 30, 22)[i % 3])
        across, up = reach * math.cos(angle), reach * math.sin(angle)
        # Thrown out, and drawn down by their weight
        s.move(spark, x=[(crack, 0, True), (crack + .18, across * .6), (crack + .9, across)],
               y=[(crack, 0, True), (crack + .18, up * .85), (crack + .36, up), (crack + .9, up + 150)],
               turn=[(crack, 0, True), (crack + .9, 400 if i % 2 else -400)],
               size=[(crack, .4), (crack + .14, 1.1), (crack + .9, .6)],
               alpha=[(crack - .02, 0), (crack, 1), (crack + .6, 1), (crack + .9, 0)])
    return s


SKELETONS = [load_screen(), merge(), new_cat(), boss_defeat(), lootbox()]


def to_json(value, indent=""):
    """JSON that a person can look through: a bone, a slot or a curve is a line."""
    inside = value.values() if isinstance(value, dict) else value if isinstance(value, list) else []
    is_curve = isinstance(value, dict) and "Keys" in value
    if is_curve or not any(isinstance(item, (dict, list)) for item in inside):
        return json.dumps(value)
    inner = indent + "  "
    if isinstance(value, dict):
        items, ends = [f"{json.dumps(name)}: {to_json(item, inner)}" for name, item in value.items()], "{}"
    else:
        items, ends = [to_json(item, inner) for item in value], "[]"
    return ends[0] + "\n" + ",\n".join(inner + item for item in items) + "\n" + indent + ends[1]
