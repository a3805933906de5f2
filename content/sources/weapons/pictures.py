"""Proof pictures of the weapons: as they lie, as shadows, and through the player's eye."""
import glob
import math
import os
import numpy as np

COLUMNS = 6
HIDDEN = ("muzzle", "muzzle_left", "muzzle_right", "muzzle_L", "scope", "shell_hand")
SIDE, QUARTER, BACK = (0, 90), (14, 50), (18, 140)       # degrees from above, degrees round


def held(film_set, number, at):
    """Lays a weapon into a soldier's hand on a film set: see artkit/film.py."""
    import bpy
    found = film_set.load("weapons/%s" % number)
    gun = found["weapon"]
    kept = {gun, *gun.children_recursive}
    for name, ob in found.items():
        ob.animation_data_clear()
        if ob not in kept or name in HIDDEN:
            bpy.data.objects.remove(ob)
    gun.parent, gun.matrix_world = None, at
    return gun


def numbers(built, wanted):
    return wanted or sorted((os.path.basename(p)[:-4] for p in glob.glob(built + "/models/weapons/[0-9]*.glb")), key=int)


def lying(built, out, wanted, views, size, columns, **light):
    from artkit import gallery
    room, tiles, labels = gallery.Gallery(built, *size), [], []
    for number in numbers(built, wanted):
        gun = room.open("weapons/" + number)
        pose = gun.poses()
        back = np.linalg.inv(pose["weapon"])
        pose = {n: back @ m for n, m in pose.items()}
        shown = gun.below("weapon") - gun.below(*HIDDEN)
        low, high = gun.bounds(pose, shown)
        middle = (low + high) / 2
        corners = np.array([(x, y, z) for x in (low[0], high[0]) for y in (low[1], high[1]) for z in (low[2], high[2])]) - middle
        for above, round_ in views:
            up, a = math.radians(above), math.radians(round_)
            turned = gallery.looking(middle + 5 * np.array((-math.sin(a) * math.cos(up), math.sin(up), math.cos(a) * math.cos(up))), middle)
            width, height, _ = np.ptp(corners @ turned[:3, :3].T, 0)
            eye = turned[:3, :3].T
            room.begin(eye @ (-0.45, 0.74, 0.50), eye @ (0.60, 0.25, -0.76), (0.27, 0.34, 0.46), **light)
            gun.draw(gallery.flat(1.12 * max(height, width * size[1] / size[0]), size[0] / size[1]) @ turned, pose, shown)
            tiles.append(room.end())
            labels += ["%s  %d triangles" % (number, sum(gun.triangles(n) for n in gun.meshes))] * (size[0] > 100)
    gallery.sheet(out, tiles, columns, labels)


def weapons(built, out, *wanted):
    """Side, front and back; wanted = ids (all)."""
    lying(built, out, wanted, (SIDE, QUARTER, BACK), (420, 236), COLUMNS)


def shadows(built, out, *wanted):
    """Black and 60 pixels wide: each must still be known by its outline."""
    lying(built, out, wanted, (SIDE,), (60, 34), 8, shadow=True)


def eye(built, out, *wanted, frames=6, seen=32, to_eye=(0, 0, 0)):
    """Every clip as the player sees it; wanted = ids, each with :clip if only that is meant."""
    from artkit import gallery
    room, tiles, labels = gallery.Gallery(built, 320, 180), [], []
    arms = room.open("weapons/arms")
    for word in numbers(built, wanted):
        number, _, only = word.partition(":")
        gun = room.open("weapons/" + number)
        for clip in [c for c in gun.clips if only in ("", c)]:
            for k in range(frames):
                pose = gun.poses(clip, gun.seconds(clip) * k / (frames - 1))
                view = gallery.lens(seen, 16 / 9) @ gallery.looking((0, 0, 0), (0, 0, 1)) @ gallery.placed(to_eye)
                room.begin()
                gun.draw(view, pose, gun.below("weapon") - gun.below(*(h for h in HIDDEN if h != "shell_hand" or clip != "fp_reload_one")))
                arms.draw(view, pose)
                tiles.append(room.end())
                labels.append("%s %s %.2f s" % (number, clip, gun.seconds(clip) * k / (frames - 1)))
    gallery.sheet(out, tiles, COLUMNS, labels)


ALL = dict(weapons=weapons, shadows=shadows, eye=eye)
