"""What must hold for the built sounds: one file for every id, at its length, all equally loud, loops without a jump, ends without a click.

Music also sounds from one speaker alone, and none of it is much louder than that of the menu.
"""
import json
import os

import numpy as np

from artkit import sound

DATA = os.path.join(os.path.dirname(__file__), "..", "..", "data", "sounds.json")
QUIETEST, LOUDEST = -24, -15
LOUDEST_END, MOST_LOST, MOST_ABOVE_MENU = -40, 5, 3
MENU = "Starting Music"


def decibels(x):
    return 20 * np.log10(np.sqrt(np.mean(x ** 2)) + 1e-6)


def faults(built):
    with open(DATA, encoding="utf-8") as f:
        rows = json.load(f)["audio"]
    music = {}
    for row in rows:
        path = os.path.join(built, "sounds", row["id"] + ".ogg")
        if not os.path.exists(path):
            yield "%s: no file" % row["id"]
            continue
        both = sound.read_both(path)
        x = both.mean(axis=1)
        loud, seconds = sound.loudness(x), len(x) / sound.RATE
        if abs(seconds - row["length"]) > 0.03:
            yield "%s: %.2f seconds instead of %.2f" % (row["id"], seconds, row["length"])
        if not row["id"].startswith("amb_") and not QUIETEST <= loud <= LOUDEST:
            yield "%s: %.1f decibels" % (row["id"], loud)
        if row["loop"] and abs(x[0] - x[-1]) > np.abs(np.diff(x)).max():
            yield "%s: a jump where the loop begins" % row["id"]
        if not row["loop"] and decibels(x[-sound.RATE // 1000:]) > LOUDEST_END:
            yield "%s: ends in a click" % row["id"]
        if decibels(both) - decibels(x) > MOST_LOST:
            yield "%s: loses %.0f decibels on one speaker" % (row["id"], decibels(both) - decibels(x))
        if "Music" in row["category"]:
            music[row["id"]] = decibels(both)
    for name, loud in music.items():
        if loud - music.get(MENU, loud) > MOST_ABOVE_MENU:
            yield "%s: %.0f decibels louder than the menu" % (name, loud - music[MENU])
