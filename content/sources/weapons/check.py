"""What must hold of the built weapons."""
import os
import numpy as np
from artkit.glb import Glb
from artkit.notes import data
from . import kinds

TOTAL, MOST = 12e6, 7000                                 # bytes of all files; triangles before the eye, arms included


def faults(built):
    folder = os.path.join(built, "models", "weapons")
    rows, animations = data("weapons.json", "weapons"), data("animations.json", "firstPersonKinds")
    arms = Glb(os.path.join(folder, "arms.glb"))
    yield from ("arms: " + w for w in arms.faults(skinned=True))
    if sum(os.path.getsize(os.path.join(folder, f)) for f in os.listdir(folder)) > TOTAL:
        yield "the weapons' files have grown beyond %d MB" % (TOTAL / 1e6)
    for row in rows:
        path = os.path.join(folder, "%d.glb" % row["weaponId"])
        if os.path.exists(path):
            yield from ("weapon %d %s: %s" % (row["weaponId"], row["name"], w) for w in of(Glb(path), row, animations, arms))
        elif row["kind"] != "none":
            yield "weapon %d %s: no file" % (row["weaponId"], row["name"])


def of(gun, row, animations, arms):
    first, body = kinds.objects(row)
    yield from ("object missing: " + name for name in sorted({*first, *body, "weapon"} - {""} - set(gun.nodes)))
    if gun.json["nodes"][0]["extras"] != dict(first=first, body=body):
        yield "its lists of objects are not those of its kind"
    for clip, seconds in kinds.lengths(row, animations).items():
        if clip not in gun.clips:
            yield "clip missing: " + clip
        elif abs(gun.seconds(clip) - seconds) > 1e-4:
            yield "%s lasts %.3f s instead of %.3f" % (clip, gun.seconds(clip), seconds)
    if gun.clips:
        yield from ("no bone for the arms: " + b for b in sorted(set(arms.nodes) - {"arms", "skin"} - set(gun.nodes)))
    triangles = sum(gun.triangles(m) for m in gun.meshes) + sum(arms.triangles(m) for m in arms.meshes)
    if triangles > MOST:
        yield "%d triangles with its arms" % triangles
    if "sight" in gun.nodes and any(row["aimPosition"]):
        yield from aim(gun, row)


def aim(gun, row):
    """Aiming only shifts a gun, so it must lie parallel to the view, and the shift must bring its sight before the eye."""
    shot = "fp_fire" if "fp_fire" in gun.clips else "fp_fire_right"
    rests = gun.pose("weapon", shot, gun.seconds(shot))
    ahead = rests[:3, 2]
    if abs(ahead[:2]).max() > 0.002:
        yield "it rests %.1f degrees askew" % np.degrees(np.hypot(*ahead[:2]))
    sight = (rests @ gun.pose("sight"))[:3, 3]
    want = -np.array(row["aimPosition"][:2]) * (-1, 1)   # the game's x points right, the file's left
    if abs(sight[:2] - want).max() > 0.0005:
        yield "aimPosition should be [%.3f, %.3f]" % (sight[0], -sight[1])
