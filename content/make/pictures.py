#!/usr/bin/env python3
"""Draws every picture of the game into content/pictures. Run it after changing a row or a shape: python3 content/make/pictures.py"""
import json
from pathlib import Path

import cats
import icons
from above import above

OUT = Path(__file__).resolve().parent.parent / "pictures"


def main():
    for level, cat in enumerate(cats.CATS, 1):
        cats.front(cat).save(OUT / f"cats/{level:02}.svg")
        cats.front(cat, "#9585A6").save(OUT / f"cats/{level:02}-locked.svg")
        above(cat).save(OUT / f"cats/{level:02}-top.svg")
    for name in icons.ICONS:
        icons.make(name).save(OUT / f"icons/{name}.svg")


if __name__ == "__main__":
    main()
