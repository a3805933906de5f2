"""What must hold of the built soldiers."""
import os
import struct
import numpy as np
from artkit.glb import Glb
from artkit.notes import data
from . import BODIES, TEXTURES

SOCKETS = ("eye", "hand_L", "hand_R", "weapon", "weapon_L", "muzzle", "back")
MOST_BONES, TRIANGLES, TEXTURE_BYTES, ALL_BYTES = 64, (4000, 7000), 170_000, 30_000_000
SPEEDS = dict(base_walk=3.75, base_run=7.5, base_back=-3.75, base_crouch_walk=1.0, base_crouch_back=-1.0)           # units a second; half metres
WORN = ("Head", "Torso", "Legs", "Gear")


def faults(built):
    characters, animations = data("characters.json"), data("animations.json")
    folder = os.path.join(built, "models", "soldiers")
    clips = Glb(os.path.join(folder, "clips.glb"))
    yield from _clips(clips, animations)
    yield from ("%s: feet slide by %.0f%%" % (clip, 100 * slide)
                for clip, speed in SPEEDS.items() if (slide := _slide(clips, clip, speed / 2)) > 0.08)
    total = clips.size
    for number in BODIES:
        body = Glb(os.path.join(folder, "body%d.glb" % number))
        yield from (body.name + ": " + fault for fault in _body(body, number, characters))
        total += body.size
        for texture in range(1, TEXTURES + 1):
            path = os.path.join(built, "textures", "B%d_%d.png" % (number, texture))
            yield from _texture(path)
            total += os.path.getsize(path)
    if total > ALL_BYTES:
        yield "soldiers take %.1f MB" % (total / 1e6)


def _clips(file, animations):
    for row in animations["motions"]:
        if row["motion"] not in file.clips:
            yield "clip missing: " + row["motion"]
        elif abs(file.seconds(row["motion"]) - row["length"]) > 0.001:
            yield "%s lasts %.2f s, not %.2f" % (row["motion"], file.seconds(row["motion"]), row["length"])


def _body(body, number, characters):
    yield from body.faults(skinned=False)
    names = {i["part"] for i in characters["bodyItems"] if i["body"] == number}
    yield from ("part missing: " + n for n in sorted(names.union(characters["propack"]["replacement"]) - set(body.meshes)))
    yield from ("bone missing: " + n for n in SOCKETS if n not in body.nodes)
    for name in names & set(body.meshes):
        if len(body.meshes[name]) != 1 or "WEIGHTS_0" not in body.meshes[name][0]["attributes"]:
            yield name + ": must be one skinned surface, since the game merges the parts"
    worn = sum(body.triangles(n) for n in WORN)
    if not TRIANGLES[0] <= worn <= TRIANGLES[1]:
        yield "%d triangles" % worn
    if max(len(s["joints"]) for s in body.json["skins"]) > MOST_BONES:
        yield "too many bones"


def _texture(path):
    if not os.path.exists(path):
        yield "missing: " + path
        return
    with open(path, "rb") as f:
        head = f.read(26)
    width, height, _, kind = struct.unpack(">IIBB", head[16:26])
    if kind != 3 or os.path.getsize(path) > TEXTURE_BYTES or max(width, height) > 1024:
        yield "%s: %d x %d, %d kB, %s" % (os.path.basename(path), width, height, os.path.getsize(path) // 1000,
                                          "few colours" if kind == 3 else "too many colours")


def _slide(file, clip, speed):
    """How much a foot on the ground strays from the ground's speed, as a part of it."""
    worst, step = 0.0, 1 / 60
    for side in ("_L", "_R"):
        places = np.array([_place(file, "toe" + side, clip, t)[:3, 3] for t in np.arange(0, file.seconds(clip), step)])
        down = places[:, 1] < 0.036                      # a toe's joint lies 0.030 m above its sole
        going = np.diff(places[:, 2])[down[1:] & down[:-1]] / step
        worst = max(worst, float(np.median(np.abs(going + speed))) / abs(speed)) if len(going) else 1.0
    return worst


def _place(file, node, clip, seconds):
    parents = {c: n["name"] for n in file.json["nodes"] for c in n.get("children", [])}
    at, names = np.eye(4), [n["name"] for n in file.json["nodes"]]
    while node:
        at = file.pose(node, clip, seconds) @ at
        node = parents.get(names.index(node))
    return at
