"""A temple long before it was a battlefield: a sunken court in the middle, a road of pillars to the gate, a vault below, market steps in the east."""
from math import cos, hypot, pi, sin
from mathutils import Vector
from weapons.gear import ATLAS
from . import surfaces
from .kit import gates, masonry as m, nature, things
from .kit.land import land, smooth
from .kit.site import Site

HALF = 30.0
COURT, DEPTH = 7.5, 2.4                 # half its width, and how far it is sunk
TERRACE = (17.5, 12.0, 1.25)           # from x eastwards, reach in y, height
VAULT = (-20.0, -25.5, 1.6)             # where its ceiling ends, where its ramp comes up, half its width
ROOM = (-17.0, -13.0)                   # a wider place in the vault


def vault(x, y):
    """How deep the vault is here, 0..1."""
    end, up, half = VAULT
    if abs(y) < half and up < x < -COURT:
        return min(max((x - up) / (end - up), 0), 1)
    return 1.0 if ROOM[0] < x < ROOM[1] and abs(y) < 3.2 else 0.0


def height(x, y):
    if max(abs(x), abs(y)) < COURT:
        return -DEPTH
    deep = vault(x, y)
    if deep:
        return -DEPTH * deep
    east, reach, high = TERRACE
    if x > east and abs(y) < reach:
        return high
    drift = 0.9 * smooth(24, 30, max(abs(x), abs(y))) * (0.5 + 0.5 * sin(x * 0.35 + 1) * cos(y * 0.3))
    return drift * (0 if abs(x) < 5 and y > 0 else 1)


def surface(x, y):
    road = abs(x) < 3.4 and y > COURT
    return "PAVING" if road or max(abs(x), abs(y)) < COURT + 2.4 or vault(x, y) or x > TERRACE[0] and abs(y) < TERRACE[1] else "FLOOR"


def ground(a):
    edges = lambda values: [v + e for v in values for e in (-0.02, 0.02)]
    xs = edges((-COURT, COURT, TERRACE[0], VAULT[0], VAULT[1], *ROOM)) + [-9.9, 9.9, -3.4, 3.4]
    ys = edges((-COURT, COURT, -VAULT[2], VAULT[2], -TERRACE[1], TERRACE[1], -3.2, 3.2)) + [-9.9, 9.9]
    with a.node("ground"):
        land(a, (-HALF, -HALF, HALF, HALF), height, surface, (xs, ys), 1.15)


def broken(seed, low=1.4, high=4.2):
    """The crown of a wall from which stones have fallen."""
    return lambda s: low + (high - low) * (0.5 + 0.5 * sin(s * 0.55 + seed)) * (0.75 + 0.25 * sin(s * 2.3 + seed * 2))


def rim(a):
    gate, e = 0.0, HALF
    m.wall(a, "WALL", [(-e, e), (e, e)], 6.4, 1.1, -0.2, [m.arch(e + gate, 3.0, 3.9)], coping="TRIM", taper=0.2)
    for k, (p, q) in enumerate((((-e, -e), (-e, e)), ((e, e), (e, -e)), ((e, -e), (-e, -e)))):
        m.wall(a, "WALL", [p, q], 7, 1.1, -0.2, top=lambda s, k=k: 5.2 + 0.9 * sin(s * 0.4 + k) + 0.5 * sin(s * 1.7 + k), taper=0.2)
    gates.double(a, gate, e, 0.02, 0, "DoublePushDoor", "gate_wood", 3.7)
    for at, size in (((-15.9, e, 9), (28.6, 1, 18)), ((15.9, e, 9), (28.6, 1, 18)), ((0, e, 11), (3.4, 1, 14)), ((0, -e, 9), (62, 1, 18)), ((-e, 0, 9), (1, 62, 18)), ((e, 0, 9), (1, 62, 18))):
        a.solid(at, size)
    for x in (-2.6, 2.6):
        a.model(x, e).lathe("TRIM", [(1.0, 0), (0.85, 6.6), (1.1, 6.8), (1.1, 7.4), (0.2, 8.4)], (x, e - 0.6, -0.1), sides=10, bevel=0.04, sharp=40)
        a.solid((x, e - 0.6, 3.5), (1.8, 1.8, 7), kind="cylinder")
    with a.far():
        for k in range(18):
            turn, far = k * pi / 9 + a.rng.uniform(-0.1, 0.1), a.rng.uniform(44, 74)
            size = a.rng.uniform(10, 22)
            nature.rock(a, cos(turn) * far, sin(turn) * far, -2, (size, size, a.rng.uniform(5, 13)), a.rng.uniform(0, 90))
        for x, y, high in ((-52, 30, 16), (-46, 36, 11), (48, 44, 14), (60, -20, 18), (-20, -56, 12)):
            a.model(x, y).lathe("TRIM", [(1.6, 0), (1.2, high), (1.7, high + 0.4), (1.7, high + 1.2)], (x, y, 0), sides=9)


def court(a):
    """Four stairs lead down, a dry fountain is all that gives cover."""
    c, d = COURT, DEPTH
    wide = 3.4
    ring = lambda holes: m.wall(a, "TRIM", [(-c, -c), (c, -c), (c, c), (-c, c)], d + 0.02, 0.5, -d, holes, closed=True, bevel=0.06)
    hole = lambda s, w: dict(s=s, w=w, lo=0, hi=d + 0.02)
    ring([hole(c, wide), hole(3 * c, wide), hole(5 * c, wide), dict(s=7 * c, w=2 * VAULT[2] - 0.2, lo=0, hi=d - 0.3)])
    for x, y, yaw in ((0, -c + 4.4, 180), (c - 4.4, 0, -90), (0, c - 4.4, 0)):
        m.stairs(a, "PAVING", (x, y, -d), yaw, wide, d, 4.6)
    for sx in (-1, 1):                                       # two more in the corners of the west side, beside the vault
        m.stairs(a, "PAVING", (-c + 1.2, sx * 2.6, -d), 0 if sx > 0 else 180, 1.9, d, 4.9)
    g = a.model(0, 0)
    g.lathe("TRIM", [(1.9, 0), (1.9, 0.75), (1.55, 0.75), (1.5, 0.25), (0.9, 0.25)], (0, 0, -d), sides=12, caps=False, bevel=0.03, sharp=40)
    m.block(a, "TRIM", (0, 0, -d), (1.7, 1.7, 1.9), bevel=0.08)
    a.solid((0, 0, -d + 0.4), (3.8, 3.8, 0.8), kind="cylinder")
    column(a, 0, 0, 1.9 - d)
    for x, y in ((-c, -c), (c, -c), (c, c), (-c, c)):
        m.block(a, "TRIM", (x, y, 0), (0.9, 0.9, 1.2), bevel=0.06)
        a.model(x, y).lathe("TRIM", [(0.2, 0), (0.36, 0.3), (0.2, 0.6), (0.03, 0.7)], (x, y, 1.2), sides=8)


def column(a, x, y, z):
    """The sun bearer: one finds one's way by her."""
    g = a.model(x, y)
    g.lathe("TRIM", [(0.75, 0), (0.62, 0.3), (0.56, 6.4), (0.80, 6.7), (0.95, 7.1)], (x, y, z), sides=10, bevel=0.04, sharp=40)
    a.solid((x, y, z + 3.5), (1.3, 1.3, 7.0), kind="cylinder")
    with a.at(x, y, z + 7.1) as f:
        f.lathe("gold", [(0.55, 0), (0.40, 0.9), (0.26, 1.5), (0.36, 2.1), (0.14, 2.35)], sides=8)
        f.lathe("gold", [(0.05, 2.3), (0.20, 2.5), (0.20, 2.7), (0.04, 2.9)], sides=8)
        for s in (-1, 1):
            f.tube("gold", [(s * 0.30, 0, 2.05), (s * 0.75, 0, 2.5), (s * 0.55, 0, 3.3)], 0.10, 6)
            f.sheet("gold", [(s * 0.15, 0.15, 2.0), (s * 0.25, 0.3, 0.9), (s * 1.7, 0.9, 1.3), (s * 1.5, 0.8, 2.9)][::s], 1, 1, thick=0.05)
        f.lathe("hot", [(0.04, -0.12), (0.75, -0.05), (0.75, 0.05), (0.04, 0.12)], (0, 0, 3.7), (90, 0, 0), 14, glow=True)
        for k in range(10):
            turn = k * pi / 5
            f.rod("gold", (cos(turn) * 0.7, 0, 3.7 + sin(turn) * 0.7), (cos(turn) * 1.15, 0, 3.7 + sin(turn) * 1.15), 0.07, 0.01, 4)


def passage(a):
    """The collapsed vault: dark, and the quickest way from the west into the court."""
    end, up, half = VAULT
    r0, r1 = ROOM
    side = lambda path: m.wall(a, "WALL", path, DEPTH + 0.05, 0.5, -DEPTH, bevel=0.04)
    for s in (-1, 1):
        o, w = s * (half + 0.2), s * 3.4
        side([(up, o), (r0 - 0.2, o), (r0 - 0.2, w), (r1 + 0.2, w), (r1 + 0.2, o), (-COURT - 0.2, o)][::s])
    with a.node("roof"):
        m.block(a, "PAVING", ((end + r0) / 2 + 0.1, 0, -0.28), (r0 - end + 0.2, 2 * half + 0.6, 0.3), bevel=0)
        m.block(a, "PAVING", ((r1 - COURT) / 2, 0, -0.28), (-COURT - r1 + 0.1, 2 * half + 0.6, 0.3), bevel=0)
        m.block(a, "PAVING", ((r0 + r1) / 2, -1.9, -0.28), (r1 - r0 + 0.4, 3.2, 0.3), bevel=0)
    things.ladder(a, r1 - 0.6, 2.9, -DEPTH, DEPTH, 0)
    for x in (-9.6, -18.8):
        things.lantern(a, x, 0.9, -0.9, "#ff9c40", 60, 0.3)


def pillar(a, x, y, high=5.0, z=0.0, fallen=None):
    """Standing, broken, or lying on the ground."""
    if fallen is not None:
        with a.at(x, y, z + 0.48, fallen, lean=(90, 0)) as g:
            g.lathe("TRIM", [(0.5, -high / 2), (0.46, high / 2)], sides=10, bevel=0.03, sharp=40)
        a.solid((x, y, z + 0.45), (0.95, high, 0.95), (0, 0, fallen))
        return
    whole = high > 4.5
    crown = [(0.44, high), (0.62, high + 0.12), (0.70, high + 0.42)] if whole else [(0.47, high), (0.3, high + 0.14)]
    a.model(x, y).lathe("TRIM", [(0.72, 0), (0.72, 0.3), (0.54, 0.42), *crown], (x, y, z - 0.05), sides=10, bevel=0.03, sharp=40)
    a.solid((x, y, z + high / 2), (1.05, 1.05, high + 0.4), kind="cylinder")


def road(a):
    """From the court to the gate between two rows of pillars."""
    for i, y in enumerate((11.4, 14.6, 17.8, 21.0, 24.2)):
        for s in (-1, 1):
            high = (5.0, 5.0, 2.2, 5.0, 1.6, 5.0, 5.0, 3.2, 5.0, 5.0)[i * 2 + (s > 0)]
            pillar(a, s * 4.0, y, high)
    for x, y0, y1 in ((-4.0, 11.4, 14.6), (4.0, 17.8, 24.2)):
        a.model(x, y0).box("TRIM", (0.9, y1 - y0 + 1.2, 0.5), (x, (y0 + y1) / 2, 5.6), bevel=0.05)
    pillar(a, -0.8, 20.4, 4.2, 0, 62)
    pillar(a, 7.2, 21.6, 3.6, 0, 15)
    for s, y in ((-1, 12.9), (1, 21.0)):
        banner(a, s * 4.0, y, 5.2, 90)


def banner(a, x, y, z, yaw, wide=1.1, long=2.7):
    side = Vector((cos(yaw * pi / 180), sin(yaw * pi / 180), 0)) * wide / 2
    top = Vector((x, y, z))
    low = top - Vector((0, 0, long))
    a.model(x, y).rod("darkwood", top - side * 1.2, top + side * 1.2, 0.04, sides=5)
    a.model(x, y).sheet("BANNER", [low - side, low + side, top + side, top - side], 2, 4, lambda u, v: (0.09 * sin(v * 5 + x), 0.05 * sin(v * 4), 0), thick=0.02)


def market(a):
    """Five broad steps with stalls under awnings."""
    east, reach, high = TERRACE
    e = HALF - 0.5
    for y, wide in ((0, 14.0),):
        m.stairs(a, "PAVING", (east - 2.9, y, 0), -90, wide, high, 3.0, 5)
    for path in ([(east, -reach), (e, -reach)], [(east, reach), (e, reach)], [(east, -reach), (east, -7.0)], [(east, 7.0), (east, reach)]):
        m.wall(a, "TRIM", path, high + 0.1, 0.6, -0.05, bevel=0.05)
    for y in (-reach - 1.3, reach + 1.3):
        m.stairs(a, "PAVING", (26.4, y + (1.5 if y > 0 else -1.5), 0), 180 if y > 0 else 0, 2.4, high, 3.0)
    for x, y, yaw, surf in ((21.4, -6.4, 0, "BANNER"), (21.8, 6.6, 180, "BANNER"), (27.2, 1.0, -90, "BANNER")):
        things.stall(a, x, y, high, yaw)
        s = 1 if yaw == 0 else -1
        if yaw == -90:
            things.awning(a, surf, (x + 1.2, y - 1.6), (x + 1.2, y + 1.6), (-2.6, 0), 2.9, high)
        else:
            things.awning(a, surf, (x - 1.6 * s, y + 1.1 * s), (x + 1.6 * s, y + 1.1 * s), (0, -2.5 * s), 2.9, high)
    for x, y in ((23.6, -9.6), (24.6, 9.4), (19.2, 9.8), (28.4, -4.2)):
        things.pot(a, x, y, high, a.rng.uniform(0.9, 1.4))
    for x, y, yaw in ((24.8, -1.6, 12), (20.0, -10.2, 0), (28.2, 7.6, 5)):
        things.crate(a, x, y, high, 1.15, yaw)


def tower(a, x, y, yaw):
    """One player fits on top; one comes up by the stairs inside."""
    high, r = 4.5, 2.0
    m.wall(a, "WALL2", [(x - r, y - r), (x + r, y - r), (x + r, y + r), (x - r, y + r)], high + 1.0, 0.5, -0.1, [m.door({0: r, 180: 5 * r}[yaw], 1.6, 2.9)], closed=True, frame="darkwood", taper=0.1)
    m.block(a, "PAVING", (x, y, high - 0.3), (2 * r, 2 * r, 0.3), bevel=0)
    for sx in (-1, 1):
        for sy in (-1, 1):
            a.model(x, y).rod("darkwood", (x + sx * r, y + sy * r, high + 0.6), (x + sx * r * 0.95, y + sy * r * 0.95, high + 3.2), 0.08, sides=5)
    with a.node("roof"):
        a.model(x, y).lathe("ROOF", [(3.3, high + 3.0), (0.05, high + 4.6)], (x, y, 0), (0, 0, 45), sides=4)
    s = 1 if yaw == 0 else -1
    a.mark("climbup", x, y + 0.5 * s, 0.9, yaw, (2.0, 1.4, 1.8))
    a.mark("climbupto", x, y - 0.5 * s, high + 0.05, yaw)
    a.mark("climbdown", x, y + 1.3 * s, high + 0.9, yaw, (1.6, 0.5, 1.6))
    a.mark("climbdownto", x, y - 3.4 * s, 0.1, yaw + 180)
    banner(a, x, y - s * (r + 0.36), high + 0.3, 0, long=1.2)


def hall(a, x0, y0, x1, y1, arches, seed, surf="WALL"):
    """Four walls without a ceiling, one looks over none of them. arches = (side, distance from its left end, seen from outside)."""
    starts = dict(s=0, e=x1 - x0, n=x1 - x0 + y1 - y0, w=2 * (x1 - x0) + y1 - y0)
    holes = [m.arch(starts[side] + d, 2.5, 3.0) if kind == "arch" else m.window(starts[side] + d, 1.1, 1.1, 2.4) for kind, side, d in arches]
    m.wall(a, surf, [(x0, y0), (x1, y0), (x1, y1), (x0, y1)], 4.6, 0.7, -0.15, holes, closed=True, top=broken(seed, 3.5, 4.6), taper=0.1, bevel=0.06)


def ruins(a):
    """What still stands round the court: four halls, a chapel, and the walls that joined them."""
    hall(a, -21.4, -21.2, -10.8, -11.0, (("arch", "s", 7.6), ("arch", "e", 3.0), ("arch", "n", 8.2), ("arch", "w", 5.0), ("window", "e", 7.6), ("window", "n", 3.6)), 1)
    hall(a, 10.8, -21.4, 20.6, -13.0, (("arch", "w", 3.0), ("arch", "n", 4.8), ("arch", "s", 7.4), ("window", "s", 2.6)), 3)
    hall(a, -21.8, 11.0, -10.6, 21.4, (("arch", "s", 8.4), ("arch", "e", 6.8), ("arch", "n", 3.0), ("arch", "w", 3.4), ("window", "n", 7.4), ("window", "e", 2.8)), 6)
    hall(a, 10.4, 14.0, 21.6, 22.0, (("arch", "w", 5.2), ("arch", "s", 2.6), ("arch", "n", 3.6), ("window", "s", 7.6)), 8)
    hall(a, -5.4, -20.6, 4.4, -14.4, (("arch", "n", 6.6), ("arch", "w", 3.0), ("arch", "s", 7.2), ("window", "e", 3.0), ("window", "n", 2.4)), 12)
    for path, holes, seed in (
            ([(-29.4, -9.4), (-21.4, -9.4)], [m.arch(2.6, 2.6, 3.1)], 10), ([(-29.4, 7.2), (-18.2, 7.2)], [m.arch(5.8, 2.6, 3.1)], 11), ([(-25.4, -21.6), (-21.4, -21.6)], [], 16),
            ([(-29.4, 22.6), (-21.8, 22.6)], [m.arch(6.0, 2.2, 3.0)], 17), ([(-9.6, -29.4), (-9.6, -21.6)], [m.arch(2.4, 2.6, 3.1)], 18), ([(7.8, -29.4), (7.8, -22.6)], [m.arch(4.6, 2.6, 3.1)], 19),
            ([(20.6, -22.0), (20.6, -29.4)], [m.arch(4.8, 2.4, 3.0)], 20), ([(23.8, -13.2), (23.8, -19.0), (20.8, -19.0)], [m.arch(2.8, 2.4, 3.0)], 21), ([(-9.4, 29.4), (-9.4, 22.8)], [m.arch(2.4, 2.6, 3.1)], 23),
            ([(8.4, 29.4), (8.4, 23.4)], [m.arch(4.0, 2.6, 3.1)], 24), ([(21.8, 22.2), (29.4, 22.2)], [m.arch(4.6, 2.6, 3.1)], 25), ([(25.0, 13.2), (25.0, 18.0)], [], 26),
            ([(-11.2, -11.0), (-11.2, 11.0)], [m.arch(2.2, 2.2, 2.9), m.arch(11.0, 3.0, 3.2), m.arch(17.6, 2.2, 2.9)], 27),
            ([(12.6, -13.0), (12.6, 14.0)], [m.arch(4.0, 2.4, 3.0), m.arch(13.0, 3.4, 3.3), m.arch(22.4, 2.4, 3.0)], 14),
            ([(-10.6, 10.6), (10.4, 10.6)], [m.arch(3.2, 2.2, 2.9), m.arch(10.6, 3.6, 3.3), m.arch(17.4, 2.2, 2.9)], 15),
            ([(-10.8, -11.2), (10.8, -11.2)], [m.arch(4.4, 2.2, 2.9), m.arch(10.0, 3.2, 3.2), m.arch(18.2, 2.2, 2.9)], 28), ([(-7.0, -24.4), (1.4, -24.4)], [], 29), ([(-7.4, 12.8), (-7.4, 19.0)], [], 30), ([(6.9, 12.2), (6.9, 17.2)], [], 31),
            ([(-18.4, -6.4), (-13.0, -6.4)], [], 22), ([(-20.8, 2.6), (-20.8, 7.0)], [], 32), ([(-18.2, 6.4), (-11.4, 6.4)], [m.arch(2.4, 2.2, 2.9)], 33), ([(17.6, -12.4), (17.6, -7.2)], [], 35), ([(17.6, 12.4), (17.6, 7.2)], [], 36), ([(-25.6, -3.8), (-25.6, 3.2)], [m.window(3.5, 1.4, 1.1, 2.4)], 34)):
        m.wall(a, "WALL", path, 4.6, 0.7, -0.15, holes, top=broken(seed, 3.5 if holes else 2.9, 4.6), taper=0.1, bevel=0.06)
    with a.node("roof"):
        m.block(a, "ROOF", (-16.1, -13.4, 3.3), (10.2, 4.4, 0.2), bevel=0.03)
        m.block(a, "ROOF", (-16.2, 19.2, 3.3), (10.8, 4.2, 0.2), bevel=0.03)
        m.block(a, "ROOF", (16.0, 19.8, 3.3), (10.8, 4.0, 0.2), bevel=0.03)
    for x, y, high, fallen in ((-6.4, -20.8, 5, None), (6.6, -20.4, 2.4, None), (0.6, -18.6, 3.8, 80), (-27, -12, 3.0, 20), (16.2, 15.0, 4.0, 35), (18.4, 18.4, 2.0, None), (-18.0, -25.4, 4.0, 95), (19.4, -17.6, 5.0, None), (15.6, -25.6, 3.6, 60)):
        pillar(a, x, y, high, height(x, y), fallen)
    for x, y in ((-13.6, -12.9), (-19.2, 19.4), (21.0, 19.0), (12.6, -18.8)):
        things.pot(a, x, y, 0, 1.3)
    for x, y, yaw in ((-18.8, -19.0, 6), (-12.6, 13.4, 14), (21.4, -18.6, 0), (12.4, 12.6, 30), (-25.4, 1.9 + 3, 8), (5.4, -17.2, 10), (-3.0, -27.2, 0)):
        things.crate(a, x, y, height(x, y), 1.15, yaw)
    for x, y, size in ((-8.4, -25.6, 2.2), (25.6, 25.8, 2.8), (-26.6, 25.2, 2.6), (8.8, 26.6, 1.8), (26.4, -20.4, 2.4), (-26.8, -3.6, 1.7), (11.8, -26.4, 1.6), (-8.2, 25.8, 1.9)):
        nature.rock(a, x, y, height(x, y), (size, size * 0.8, size * 0.8), a.rng.uniform(0, 180))
    for x, y in ((-24.6, -25.4), (8.4, 15.4), (-7.2, 17.6), (25.2, 17.8), (-12.8, 25.2), (23.2, -25.0)):
        nature.palm(a, x, y, height(x, y), a.rng.uniform(4.4, 6.0), 8, a.rng.uniform(0, 360))
    for x, y, z in ((-10.6, -15.0, 3.2), (10.4, 16.0, 3.0), (-22.0, 17.0, 2.8), (24.0, -17.8, 2.6), (-10.6, 14.8, 3.0), (-3.4, -14.7, 3.4), (-16.0, 29.4, 4.6), (17.0, 29.4, 4.8), (-29.4, 10.0, 4.4), (29.4, -18.0, 4.6)):
        ivy(a, x, y, z)
    for k in range(34):
        x, y = a.rng.uniform(-28, 28), a.rng.uniform(-28, 28)
        if surface(x, y) == "FLOOR":
            nature.tuft(a, x, y, height(x, y), a.rng.uniform(0.3, 0.6), a.rng.choice(("leaf", "leaf_dry")))


def ivy(a, x, y, z):
    for k in range(7):
        size = a.rng.uniform(0.5, 1.0)
        nature.crown(a, "leaf", x + a.rng.uniform(-0.9, 0.9), y + a.rng.uniform(-0.4, 0.4), z - k * 0.34, (size, size, size * 0.7))


def build():
    a = Site((2 * HALF, 2 * HALF), surfaces.sizes("ruin"), ATLAS, grid=1.0, seed=7)
    ground(a)
    rim(a)
    court(a)
    passage(a)
    road(a)
    market(a)
    tower(a, -25.6, 19.0, 0)
    tower(a, 25.8, -16.0 - 7.0, 180)
    ruins(a)
    return a
