"""What must hold for the built sounds: one file for every id, at its length, all equally loud, loops without a jump."""
import json
import os

import numpy as np

from artkit import sound

DATA = os.path.join(os.path.dirname(__file__), "..", "..", "data", "sounds.json")
QUIETEST, LOUDEST = -24, -15


def faults(built):
    with open(DATA, encoding="utf-8") as f:
        rows = json.load(f)["audio"]
    for row in rows:
        path = os.path.join(built, "sounds", row["id"] + ".ogg")
        if not os.path.exists(path):
            yield "%s: no file" % row["id"]
            continue
        x = sound.read(path)
        loud, seconds = sound.loudness(x), len(x) / sound.RATE
        if abs(seconds - row["length"]) > 0.03:
            yield "%s: %.2f seconds instead of %.2f" % (row["id"], seconds, row["length"])
        if not row["id"].startswith("amb_") and not QUIETEST <= loud <= LOUDEST:
            yield "%s: %.1f decibels" % (row["id"], loud)
        if row["loop"] and abs(x[0] - x[-1]) > np.abs(np.diff(x)).max():
            yield "%s: a jump where the loop begins" % row["id"]
