"""Tasks of the sounds, see __init__.py."""
import os

from artkit import sound
from . import guns, handling, hits, places as world, scores, signals


def rows(output):
    return {row["id"]: row for row in output.data("sounds.json")["audio"]}


def effects(output):
    write(output, {**guns.RECIPES, **handling.RECIPES, **hits.RECIPES, **signals.RECIPES})


def places(output):
    write(output, world.RECIPES)


def write(output, recipes):
    wanted = rows(output)
    for name, make in recipes.items():
        row = wanted[name]
        with output.file("sounds/%s.ogg" % name) as path:
            sound.save(path, sound.finish(make(), row["length"], -30 if name.startswith("amb_") else -19, row["loop"]))


def music(output):
    wanted = rows(output)
    for name, piece in scores.PIECES.items():
        with output.file("sounds/%s.ogg" % name) as path:
            scores.render(piece, wanted[name]["length"], path, os.environ.get("SOUNDFONT"))

