#!/usr/bin/env python3
"""Draws every picture of the game into content/pictures. Run it after changing a row or a shape: python3 content/make/pictures.py"""
import json
from pathlib import Path

import brand
import cats
import icons
import places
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
        yield f"tracks/{place.name}", places.track(place)
        yield f"hangars/{place.name}", places.hangar(place)
        yield f"islands/{place.name}", places.island(place)
    yield "islands/fog", places.fog()
    yield "hangars/light", places.hangar_light()
    yield "hangars/border", places.hangar_border()
    yield "tracks/place-free", places.place_marker(False)
    yield "tracks/place-taken", places.place_marker(True)
    for name in things.BOXES:
        yield f"boxes/{name}", things.box(name, False)
        yield f"boxes/{name}-open", things.box(name, True)
    yield "boxes/bin", things.trash_bin(False)
    yield "boxes/bin-open", things.trash_bin(True)
    yield "logo", brand.logo()
    yield "app-icon", brand.app_icon()
    yield "splash", brand.splash()
    for name, draw in things.EFFECTS.items():
        yield f"effects/{name}", draw()
    for step in range(8):
        yield f"effects/coin-{step + 1}", things.coin(step, 8)
    for number, color in enumerate(things.CONFETTI, 1):
        yield f"effects/confetti-{number}", things.confetti(color)


def write_json(name, value):
    (OUT / name).write_text(json.dumps(value, indent=2) + "\n")


def main():
    for name, picture in pictures():
        picture.save(OUT / f"{name}.svg")
    write_json("cats.json", [{"Level": level, "Name": cat.name, "Trail": list(cat.trail)} for level, cat in enumerate(cats.CATS, 1)])
    write_json("places.json", {"Track": places.TRACK, "Places": places.looks()})


if __name__ == "__main__":
    main()
