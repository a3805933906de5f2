"""Proof pictures of the soldiers: from all sides, as shadows, in all textures, and every clip frame by frame."""
import math
import numpy as np

WORN = ("Head", "Torso", "Legs", "Gear")
# weapon ids shown with the clips
ARMED = dict(rifle=0, pistol=22, launcher=30, heavy=25, bow=45, dual=27, shield=40, revolver=26, shotgun=12, knife=31, bat=32, throw=29)
LEFT_HANDED = {45: "weapon", 27: "second", 40: "shield"}                         # what hangs in the left hand
UNSEEN = ("muzzle", "muzzle_left", "muzzle_right", "muzzle_L", "scope", "scope_idle", "shell_hand")
GROUND = (0.30, 0.37, 0.49)


class Cast:
    def __init__(self, built, width, height):
        from artkit import gallery
        self.gallery, self.room, self.files = gallery, gallery.Gallery(built, width, height), {}

    def open(self, path):
        if path not in self.files:
            self.files[path] = self.room.open(path)
        return self.files[path]

    def pose(self, body, *layers):
        """{node: matrix} of a body after clips (name, seconds) of the base layer and those over it."""
        soldier, clips = self.open("soldiers/body%d" % body), self.open("soldiers/clips")
        local = {n["name"]: {k: n[k] for k in ("translation", "rotation", "scale") if k in n} for n in soldier.json["nodes"]}
        for clip, seconds in layers:
            for channel in clips.clips[clip]["channels"]:
                sampler = clips.clips[clip]["samplers"][channel["sampler"]]
                times, values = clips.read(sampler["input"])[:, 0], clips.read(sampler["output"])
                local[clips.names[channel["target"]["node"]]][channel["target"]["path"]] = [np.interp(seconds, times, column) for column in values.T]
        world = {}
        for i, name in enumerate(soldier.names):         # parents stand before their children
            here = self.gallery.placed(**local[name])
            world[name] = world[soldier.names[soldier.parent[i]]] @ here if i in soldier.parent else here
        return world

    def draw(self, view, body, pose, texture=None, gun=None, worn=WORN):
        soldier = self.open("soldiers/body%d" % body)
        self.room.instead = {"B%d_1" % body: "B%d_%d" % (body, texture or body)}
        soldier.draw(view, pose, {soldier.names.index(n) for n in worn})
        if gun is None:
            return
        weapon = self.open("weapons/%d" % gun)
        at = weapon.poses()
        left = LEFT_HANDED.get(gun)
        other = weapon.below(left) if left else set()
        for nodes, root, bone in ((weapon.below("weapon") - other, "weapon", "weapon"), (other, left, "weapon_L")):
            if nodes:
                moved = pose[bone] @ np.linalg.inv(at[root])
                weapon.draw(view, {n: moved @ m for n, m in at.items()}, nodes - weapon.below(*UNSEEN))

    def tile(self, body, pose, yaw=0, up=8, height=2.15, middle=0.98, shadow=False, **kw):
        """One soldier, seen from `yaw` degrees round him."""
        a, b = math.radians(yaw), math.radians(up)
        centre = np.array((0, middle, 0))
        turned = self.gallery.looking(centre + 5 * np.array((-math.sin(a) * math.cos(b), math.sin(b), math.cos(a) * math.cos(b))), centre)
        eye = turned[:3, :3].T
        self.room.begin(eye @ (-0.45, 0.74, 0.50), eye @ (0.60, 0.25, -0.76), GROUND, shadow=shadow)
        self.draw(self.gallery.flat(height, self.room.size[0] / self.room.size[1]) @ turned, body, pose, **kw)
        return self.room.end()


def turn(built, out, *bodies, worn=WORN, size=(300, 460), **kw):
    """Front, side and back."""
    cast, tiles, bodies = Cast(built, *size), [], [int(b) for b in bodies] or range(1, 9)
    for body in bodies:
        pose = cast.pose(body, ("base_idle", 0))
        tiles += [cast.tile(body, pose, yaw, worn=worn, **kw) for yaw in (-20, -110, 160)]
    cast.gallery.sheet(out, tiles, 6 if len(tiles) > 3 else 3)


def trophies(built, out, *bodies):
    turn(built, out, *bodies, worn=("Head", "Torso", "Legs", "Trophy"), height=2.6, middle=1.15)


def armour(built, out, *bodies):
    """With the pro pack."""
    turn(built, out, *bodies, worn=(*WORN, "PropackVest", "PropackVisor"))


def heads(built, out, *bodies):
    turn(built, out, *bodies, size=(300, 260), height=0.62, middle=1.52)


def faces(built, out, *bodies):
    """From near, as a player sees them in the menu."""
    cast = Cast(built, 480, 480)
    cast.gallery.sheet(out, [cast.tile(int(body), cast.pose(int(body), ("base_idle", 0)), yaw, up=2, height=0.42, middle=1.53)
                             for body in bodies or range(1, 9) for yaw in (0, -35)], 4)


def shadows(built, out):
    """Black and small: each must still be known by the outline."""
    cast = Cast(built, 90, 130)
    cast.gallery.sheet(out, [cast.tile(body, cast.pose(body, ("base_idle", 0), ("up_rifle_aim", 0)), yaw, shadow=True, gun=0)
                             for yaw in (0, -90, -135) for body in range(1, 9)], 8)


def textures(built, out, *wanted):
    """Every body in every texture."""
    cast, tiles = Cast(built, 150, 240), []
    for texture in [int(t) for t in wanted] or range(1, 21):
        tiles += [cast.tile(body, cast.pose(body, ("base_idle", 0)), -20, texture=texture) for body in range(1, 9)]
    cast.gallery.sheet(out, tiles, 16 if len(tiles) > 24 else 8)


def clips(built, out, wanted="base", body="1", frames="8"):
    """Clips whose names begin so, frame by frame, from the front and from the side."""
    cast, tiles, labels, count = Cast(built, 170, 200), [], [], int(frames)
    for name in [c for c in cast.open("soldiers/clips").clips if c.startswith(wanted)]:
        kind, upper = name.split("_")[1], name.startswith("up_")
        seconds = cast.open("soldiers/clips").seconds(name)
        for yaw in (-25, -90):
            for i in range(count):
                at = seconds * i / (count - 1)
                pose = cast.pose(int(body), *([("base_idle", 0)] * upper), (name, at))
                tiles.append(cast.tile(int(body), pose, yaw, height=1.9 if upper else 2.1, middle=1.05 if upper else 0.98,
                                       gun=ARMED[kind] if upper else None if kind in ("climb", "death") else 0))
                labels.append("%s %.2f" % (name, at))
    cast.gallery.sheet(out, tiles, count * 2, labels)


ALL = dict(turn=turn, trophies=trophies, armour=armour, heads=heads, faces=faces, shadows=shadows, textures=textures, clips=clips)
