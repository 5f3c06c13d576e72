#!/usr/bin/env python3
"""Draws every picture of the game into content/pictures, and the skeletons that move some of them into
content/skeletons; run it after changing a row or a shape."""
import json
from pathlib import Path

import bingo
import bosses
import brand
import cards
import cats
import drawing
import games
import icons
import leagues
import places
import skeletons
import things
from above import above

OUT = Path(__file__).resolve().parent.parent / "pictures"
SHADOW = "#9585A6"


def pictures():
    for level, cat in enumerate(cats.CATS, 1):
        yield f"cats/{level:02}", cats.front(cat)
        yield f"cats/{level:02}-locked", cats.front(cat, SHADOW)
        yield f"cats/{level:02}-top", above(cat)
    for name in icons.ICONS:
        yield f"icons/{name}", icons.make(name)
    for place in places.PLACES:
        yield f"backgrounds/{place.name}", places.background(place)
        yield f"backgrounds/{place.name}-sky", places.sky(place)
        yield f"backgrounds/{place.name}-horizon", places.horizon(place)
        yield f"tracks/{place.name}", places.track(place)
        yield f"hangars/{place.name}", places.hangar(place.hangar)
        yield f"islands/{place.name}", places.island(place)
    yield "islands/fog", places.fog()
    yield "hangars/gamble", places.gamble_hangar()
    yield "hangars/battle", places.boss_platform(places.GOLD)
    yield "hangars/bench", places.boss_platform("#8FA6D8")
    yield "hangars/light", places.hangar_light()
    yield "hangars/border", places.hangar_border()
    for name in things.BOXES:
        yield f"boxes/{name}", things.box(name)
    for name, color in things.CAPSULES.items():
        yield f"lootboxes/{name}", things.capsule(color)
        yield f"halves/{name}-left", things.capsule_side(color, -128)
        yield f"halves/{name}-right", things.capsule_side(color, 0)
    for name, sizes in things.HEAPS.items():
        for size in range(1, sizes + 1):
            yield f"shop/{name}-{size}", things.heap(name, (1, 3, 5, 8, 13)[size - 1])
    for name in things.OFFERS:
        yield f"offers/{name}", things.offer(name)
    for name, color in things.RIBBONS.items():
        yield f"ribbons/{name}", things.ribbon(color)
    for name, draw in things.SWITCH.items():
        yield f"switches/{name}", draw()
    for number, draw in enumerate(bosses.BOSSES, 1):
        yield f"bosses/{number:02}", bosses.boss(draw)
    yield from cards.pictures(SHADOW)
    yield from games.pictures()
    for name in leagues.LEAGUES:
        yield f"leagues/{name}", leagues.crest(name)
        yield f"leagues/{name}-glow", leagues.glow(name)
    yield from bingo.pictures()
    yield "pointer", things.pointer()
    yield "logo", brand.logo()
    yield "app-icon", brand.app_icon()
    yield "splash", brand.splash()
    for name, draw in things.EFFECTS.items():
        yield f"effects/{name}", draw()
    for number, color in enumerate(things.CONFETTI, 1):
        yield f"effects/confetti-{number}", things.confetti(color)
    for skeleton in skeletons.SKELETONS:
        yield from skeleton.pictures.items()


def check_palette():
    """Text must be easy to read on everything that it stands on."""
    def brightness(color):
        parts = [part / 12.92 if part <= .03928 else ((part + .055) / 1.055)**2.4 for part in drawing.rgb(color)]
        return .2126 * parts[0] + .7152 * parts[1] + .0722 * parts[2]

    def check(text, ground):
        dark, bright = sorted((brightness(text), brightness(ground)))
        if (bright + .05) / (dark + .05) < 4.5:
            raise SystemExit(f"{text} is hard to read on {ground}")

    palette = json.loads((Path(__file__).parent / "palette.json").read_text())
    for theme in (palette["Gray"], palette["Dark"]):
        for text in (color for name, color in theme.items() if name.startswith("Text")):
            for ground in ("Background", "Panel", "PanelSoft"):
                check(text, theme[ground])
        for ground in theme["Elements"].values():
            check(theme["Text"], ground)
    for button in palette["Buttons"].values():
        check(button["Text"], button["Face"])
    levels = json.loads((OUT.parent / "settings/UnitLevelColorDatabase.json").read_text())
    for level in levels["LevelColor"]:
        check(level["TextColor"], level["BGColor"])


def write_json(name, value):
    (OUT / name).write_text(json.dumps(value, indent=2) + "\n")


def main():
    check_palette()
    for name, picture in pictures():
        picture.save(OUT / f"{name}.svg")
    write_json("cats.json", [{"Level": level, "Name": cat.name} for level,
                             cat in enumerate(cats.CATS, 1)])
    for skeleton in skeletons.SKELETONS:
        path = OUT.parent / "skeletons" / f"{skeleton.name}.json"
        path.write_text(skeletons.to_json(skeleton.data) + "\n")
    write_json("places.json", {"Track": {"Path": str(places.LOOP), "Road": places.ROAD}, "Places": places.looks()})


if __name__ == "__main__":
    main()
