"""Tasks of the sounds, see __init__.py. Each imports its own recipes, so that a new sound makes no music old."""
import os
import zlib

from artkit import sound

LOUDNESS, AIR = -19, -21.5
LOUDER = {"explosion": 3.5, "fire_sniper": 3.5, "fire_shotgun": 2, "fire_shotgun_heavy": 2}
"""Decibels above all others. Their recipes leave room for it."""


def row(output, name):
    return output.data("sounds.json", "audio", "id=" + name, "id length loop takes")


def takes(wanted):
    """A sound's files: the second and later ones are numbered."""
    return ["sounds/%s%s.ogg" % (wanted["id"], " %d" % n if n > 1 else "") for n in range(1, wanted.get("takes", 1) + 1)]


def effects(output):
    from . import animals, guns, handling, hits, machines, signals, steps
    for name, make in {**animals.RECIPES, **guns.RECIPES, **handling.RECIPES, **hits.RECIPES, **machines.RECIPES, **signals.RECIPES, **steps.RECIPES}.items():
        wanted = row(output, name)
        for i, file in enumerate(takes(wanted)):
            x = sound.finish(make(zlib.crc32(name.encode()) % 9973 * 1000 + 100 * i), wanted["length"], LOUDNESS + LOUDER.get(name, 0), wanted["loop"])
            with output.file(file) as path:
                sound.save(path, x)


def places(output):
    from . import figures, places as air
    for name, make in air.RECIPES.items():
        with output.file("sounds/%s.ogg" % name) as path:
            both = make().both
            sound.save(path, sound.bend(both * 10 ** ((AIR - figures.lufs(both)) / 20)))


def music(output):
    from . import scores
    for name, piece in scores.PIECES.items():
        with output.file("sounds/%s.ogg" % name) as path:
            scores.render(piece, row(output, name)["length"], path, os.environ.get("SOUNDFONT"))
    for name, (piece, tempo) in scores.STINGS.items():
        with output.file("sounds/%s.ogg" % name) as path:
            sound.save(path, scores.sting(piece, tempo, row(output, name)["length"], os.environ.get("SOUNDFONT")))
