"""A temple long before it was a battlefield: a sunken court in the middle, a road of pillars to the gate, a vault below, market steps in the east."""
from math import cos, exp, pi, radians, sin
from weapons.gear import ATLAS
from . import surfaces
from .kit import gates, masonry as m, nature, temple as t, things
from .kit.land import land, smooth
from .kit.site import Site

HALF = 30.0
COURT, DEPTH = 7.5, 2.4                 # half its width, and how far it is sunk
TERRACE = (17.5, 12.0, 1.25)           # from x eastwards, reach in y, height
VAULT = (-20.0, -25.5, 1.6)             # where its ceiling ends, where its ramp comes up, half its width
ROOM = (-17.0, -13.0)                   # a wider place in the vault
DUNES = ((-27.0, -17.0, 4.0, 1.0), (-18.6, -18.6, 3.2, 0.9), (-25.0, -27.0, 4.0, 0.8), (27.4, 26.8, 3.6, 0.9), (-13.0, 27.6, 3.0, 0.6))    # x, y, reach, height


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
    drift = 0.7 * smooth(25, 30, max(abs(x), abs(y))) * (0.5 + 0.5 * sin(x * 0.35 + 1) * cos(y * 0.3))
    dunes = sum(high * exp(-((x - dx) ** 2 + (y - dy) ** 2) / reach ** 2 * 2) for dx, dy, reach, high in DUNES)
    return 0 if abs(x) < 5 and y > 0 else max(drift, dunes - 0.05, 0)


def surface(x, y):
    road = abs(x) < 3.4 and y > COURT
    return "PAVING" if road or max(abs(x), abs(y)) < COURT + 2.4 or vault(x, y) or x > TERRACE[0] and abs(y) < TERRACE[1] else "FLOOR"


def ground(a):
    edges = lambda values: [v + e for v in values for e in (-0.02, 0.02)]
    xs = edges((-COURT, COURT, TERRACE[0], VAULT[0], VAULT[1], *ROOM)) + [-9.9, 9.9, -3.4, 3.4]
    ys = edges((-COURT, COURT, -VAULT[2], VAULT[2], -TERRACE[1], TERRACE[1], -3.2, 3.2)) + [-9.9, 9.9]
    with a.node("ground"):
        land(a, (-HALF, -HALF, HALF, HALF), height, surface, (xs, ys), 1.15)


def broken(seed, low=3.6, high=4.7):
    """The crown of a wall from which stones have fallen; nobody looks over it."""
    return lambda s: low + (high - low) * (0.5 + 0.5 * sin(s * 0.55 + seed)) * (0.75 + 0.25 * sin(s * 2.3 + seed * 2))


def wall(a, path, arches=(), seed=1, surf="WALL", windows=(), foot=None, **kw):
    """arches = (distance along the path, width); foot = what its lowest stones are painted with"""
    holes = [m.arch(s, wide, 2.9 if wide < 2.5 else 3.2) for s, wide in arches] + [m.window(s, 1.2, 1.1, 2.4) for s in windows]
    m.wall(a, surf, path, 4.7, 0.7, -0.15, holes, top=broken(seed), taper=0.1, bevel=0.06, **kw)
    if foot:
        m.wall(a, foot, path, 0.95, 0.8, -0.1, [dict(h, hi=9) for h in holes], bevel=0.04, solid=False)


def hall(a, x0, y0, x1, y1, arches, windows, seed, surf):
    """Four walls that one looks over nowhere. Openings = (side, distance from its left end, seen from outside)."""
    starts = dict(s=0, e=x1 - x0, n=x1 - x0 + y1 - y0, w=2 * (x1 - x0) + y1 - y0)
    wall(a, [(x0, y0), (x1, y0), (x1, y1), (x0, y1)], [(starts[side] + d, 2.4) for side, d in arches], seed, surf, [starts[side] + d for side, d in windows], closed=True)


def rim(a):
    """The temple's outer wall, with pilasters and what hangs between them."""
    e = HALF
    m.wall(a, "OLD", [(-e, e), (e, e)], 6.4, 1.1, -0.2, [m.arch(e, 3.0, 3.9)], coping="TRIM", taper=0.2)
    for k, (p, q) in enumerate((((-e, -e), (-e, e)), ((e, e), (e, -e)), ((e, -e), (-e, -e)))):
        m.wall(a, "OLD", [p, q], 7, 1.1, -0.2, top=lambda s, k=k: 5.2 + 0.9 * sin(s * 0.4 + k) + 0.5 * sin(s * 1.7 + k), taper=0.2)
    gates.double(a, 0, e, 0.02, 0, "DoublePushDoor", "gate_wood", 3.7)
    for at, size in (((-15.9, e, 9), (28.6, 1, 18)), ((15.9, e, 9), (28.6, 1, 18)), ((0, e, 11), (3.4, 1, 14)), ((0, -e, 9), (62, 1, 18)), ((-e, 0, 9), (1, 62, 18)), ((e, 0, 9), (1, 62, 18))):
        a.solid(at, size)
    for s in (-1, 1):
        t.column(a, s * 2.7, e - 0.9, 6.6, r=0.7)
        t.slab(a, "sun", s * 5.6, e - 0.53, 1.6, 0, 2.4)
    a.model(0, e).box("TRIM", (8.4, 1.5, 0.7), (0, e - 0.7, 7.35), bevel=0.08)
    a.model(0, e).prism("TRIM", [(-4.2, 0), (4.2, 0), (0, 2.1)], 0.9, (0, e - 0.7, 7.7), (0, 0, 90), bevel=0.06)
    t.slab(a, "maze", 0, e - 1.17, 7.75, 0, 1.5, 0.06)
    for k in range(8):
        at, high = -26.25 + k * 7.5, a.rng.uniform(4.6, 6.4)
        for x, y, yaw in ((at, -e + 0.7, 0), (-e + 0.7, at, 90), (e - 0.7, at, 90), (at, e - 0.7, 0)):
            if y < 0 or abs(x) > 8:
                m.block(a, "TRIM", (x, y, -0.1), (0.9, 0.55, high), yaw, bevel=0.05)
    for x, y, yaw, name in ((-29.43, 15.0, 90, "bird"), (-29.43, 0, 90, "king"), (-29.43, -22.5, 90, "maze"), (29.43, 18.6, -90, "king"), (29.43, -17.4, -90, "bird"), (-15, -29.43, 180, "bird"), (0, -29.43, 180, "sun"), (15, -29.43, 180, "king"), (18.6, 29.43, 0, "bird")):
        t.slab(a, name, x, y, 1.5, yaw, 2.2)
    for x, y, yaw in ((-29.4, 7.4, 90), (29.4, 7.6, -90), (29.4, -7.4, -90), (-22.4, -29.4, 180), (7.5, -29.4, 180), (22.5, -29.4, 180), (-11.2, 29.4, 0), (-29.4, -7.6, 90), (26.2, 29.4, 0)):
        t.flag(a, x, y, 5.0, yaw)
    with a.far():
        for k in range(18):
            turn, far = k * pi / 9 + a.rng.uniform(-0.1, 0.1), a.rng.uniform(56, 80)
            size = a.rng.uniform(10, 22)
            nature.rock(a, cos(turn) * far, sin(turn) * far, -2, (size, size, a.rng.uniform(5, 13)), a.rng.uniform(0, 90))
        for x, y, high in ((-52, 30, 16), (-46, 36, 11), (48, 44, 14), (60, -20, 18), (-20, -56, 12), (-40, -30, 13), (26, 48, 12), (38, -50, 15)):
            a.model(x, y).lathe("COLUMN", [(1.6, 0), (1.2, high), (1.7, high + 0.4), (1.7, high + 1.2)], (x, y, 0), sides=9)
        for x, y, yaw in ((-44, -8, 70), (46, 12, 100), (12, -48, 10), (-30, 46, -20)):                       # an aqueduct that leads nowhere any more
            for k in range(3):
                t.aqueduct(a, x + cos(radians(yaw)) * 7 * k, y + sin(radians(yaw)) * 7 * k, yaw, 11 - k * 1.5)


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
    for yaw in range(0, 360, 90):
        t.slab(a, "sun", 0.85 * sin(radians(yaw)), -0.85 * cos(radians(yaw)), 0.3 - d, yaw, 1.4, 0.05)
    a.solid((0, 0, -d + 0.4), (3.8, 3.8, 0.8), kind="cylinder")
    bearer(a, 0, 0, 1.9 - d)
    for x, y in ((-c, -c), (c, -c), (c, c), (-c, c)):
        m.block(a, "TRIM", (x, y, 0), (0.9, 0.9, 1.2), bevel=0.06)
        a.model(x, y).lathe("gold", [(0.2, 0), (0.42, 0.12), (0.46, 0.3), (0.36, 0.3), (0.30, 0.2)], (x, y, 1.2), sides=9, caps=False)
    t.guardian(a, 11.0, 0, 0, -90)
    t.guardian(a, 0.2, -9.7, 0, 180)
    wall(a, [(-11.2, -11.0), (-11.2, 11.0)], [(6.2, 2.4), (15.8, 2.4)], 27, foot="RED")
    wall(a, [(12.6, -13.0), (12.6, 14.0)], [(5.4, 2.4), (20.6, 2.4)], 14, foot="RED")
    wall(a, [(-10.6, 10.6), (10.4, 10.6)], [(2.2, 2.2), (10.6, 3.4), (18.8, 2.2)], 15, foot="RED")
    wall(a, [(-10.8, -11.2), (10.8, -11.2)], [(7.7, 2.2), (14.1, 2.2)], 28, foot="RED")
    for name, x, y, yaw in (("sun", -10.83, 0, 90), ("bird", -10.83, 8.6, 90), ("king", -10.83, -8.4, 90), ("maze", 12.22, 4.0, -90), ("bird", 12.22, -4.0, -90), ("king", 6.6, -10.82, 180), ("maze", -6.6, -10.82, 180)):
        t.slab(a, name, x, y, 0.9, yaw, 1.9)
    for x, y, name in ((-9.2, 4.8, "maze"), (-9.2, -4.8, "sun"), (10.3, 7.6, "king"), (10.3, -7.6, "bird")):
        t.stele(a, name, x, y, 0, 90, 1.7)
    for x, y, yaw in ((-3.4, 10.22, 0), (3.4, 10.22, 0)):
        t.flag(a, x, y, 3.9, yaw)


def bearer(a, x, y, z):
    """The sun bearer: one finds one's way by her."""
    a.model(x, y).lathe("COLUMN", [(0.75, 0), (0.62, 0.3), (0.56, 6.4), (0.80, 6.7), (0.95, 7.1)], (x, y, z), sides=12, bevel=0.04, sharp=40)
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


def road(a):
    """From the court to the gate between two rows of columns."""
    for i, y in enumerate((13.0, 16.2, 19.4, 22.6, 25.8)):
        for s in (-1, 1):
            t.column(a, s * 4.0, y, (5.0, 5.0, 2.2, 5.0, 1.6, 5.0, 5.0, 3.2, 5.0, 5.0)[i * 2 + (s > 0)])
    for x, y0, y1 in ((-4.0, 22.6, 25.8), (4.0, 19.4, 25.8)):
        a.model(x, y0).box("TRIM", (0.9, y1 - y0 + 1.2, 0.5), (x, (y0 + y1) / 2, 5.6), bevel=0.05)
    for x, y in ((-4.0, 24.2), (4.0, 27.6)):
        m.block(a, "TRIM", (x, y, -0.1), (0.5, 2.6, 2.3), bevel=0.06)
    t.column(a, -0.8, 20.4, 4.2, 0, 62)
    t.column(a, 7.0, 21.6, 3.6, 0, 15)
    for s, y in ((-1, 24.2), (1, 21.0), (1, 24.2)):
        t.banner(a, s * 4.0, y, 5.3, 90)
    wall(a, [(-10.2, 13.8), (-7.4, 13.8), (-7.4, 19.0)], seed=30, surf="OLD")
    wall(a, [(6.9, 17.2), (6.9, 13.4), (10.0, 13.4)], seed=31, surf="OLD")


def market(a):
    """Five broad steps with stalls under awnings."""
    east, reach, high = TERRACE
    e = HALF - 0.5
    for y, wide in ((0, 14.0),):
        m.stairs(a, "PAVING", (east - 2.9, y, 0), -90, wide, high, 3.0, 5)
    for path in ([(east, -reach), (e, -reach)], [(east, reach), (e, reach)], [(east, -reach), (east, -7.0)], [(east, 7.0), (east, reach)]):
        m.wall(a, "TRIM", path, high + 0.1, 0.6, -0.05, bevel=0.05)
    for s in (-1, 1):
        wall(a, [(east + 0.1, s * 12.4), (east + 0.1, s * 7.2)], seed=35 + s)
        wall(a, [(12.9, s * 9.6), (17.4, s * 9.6)], [(2.3 + 0.7 * s, 2.4)], 38 + s)
    pavilion(a, 23.0, 0.0, high)
    t.stele(a, "sun", 16.1, 0.0, 0.5, 0, 2.1)
    for start, end, count in (((24.7, 4.0), (28.0, 4.8), 2), ((25.6, 0.6), (29.0, -0.2), 2), ((18.4, 4.6), (21.0, 3.8), 2), ((19.6, -4.6), (22.4, -3.9), 2), ((23.6, 11.6), (25.6, 8.2), 2), ((23.8, -11.4), (25.8, -8.2), 2)):
        things.hung_carpet(a, start, end, high + 2.35, 2.0, 1.5, count, posts=high)
    for y in (-reach - 1.3, reach + 1.3):
        m.stairs(a, "PAVING", (26.4, y + (1.5 if y > 0 else -1.5), 0), 180 if y > 0 else 0, 2.4, high, 3.0)
    for x, y, yaw, surf in ((21.4, -6.4, 0, "BANNER"), (21.8, 6.6, 180, "BANNER"), (28.0, -4.6, -90, "BANNER")):
        things.stall(a, x, y, high, yaw)
        s = 1 if yaw == 0 else -1
        if yaw == -90:
            things.awning(a, surf, (x + 1.2, y - 1.6), (x + 1.2, y + 1.6), (-2.6, 0), 2.9, high)
        else:
            things.awning(a, surf, (x - 1.6 * s, y + 1.1 * s), (x + 1.6 * s, y + 1.1 * s), (0, -2.5 * s), 2.9, high)
    for x, y in ((23.6, -9.6), (24.6, 9.4), (19.2, 9.8), (28.4, 2.2)):
        things.pot(a, x, y, high, a.rng.uniform(0.9, 1.4))
    for x, y, yaw in ((20.0, -10.2, 0), (28.2, 7.6, 5)):
        things.crate(a, x, y, high, 1.15, yaw)


def pavilion(a, x, y, z):
    """In the middle of the market: whoever sells the best things sits here."""
    m.block(a, "TRIM", (x, y, z), (0.6, 5.0, 2.9), bevel=0.06)
    m.block(a, "TRIM", (x, y, z), (3.6, 0.5, 2.9), bevel=0.06)
    for yaw, name in ((-90, "sun"), (90, "king")):
        for side in (-1.2, 1.2):
            t.slab(a, name, x + 0.3 * (1 if yaw > 0 else -1), y + side, z + 0.5, yaw, 2.0, 0.06)
    for sy in (-1, 1):
        for sx in (-1, 1):
            t.column(a, x + sx * 1.9, y + sy * 2.6, 2.9, z, r=0.26)
    with a.node("roof"):
        for s in (-1, 1):
            m.block(a, "ROOF", (x + s * 1.25, y, z + 3.0), (2.7, 6.4, 0.16), bevel=0.02)
        a.model(x, y).lathe("TEAL", [(3.4, 3.16), (0.1, 5.2)], (x, y, z), (0, 0, 45), sides=4)
        a.model(x, y).lathe("gold", [(0.12, 5.1), (0.26, 5.5), (0.04, 6.2)], (x, y, z), sides=7)


def west(a):
    """Narrow lanes over the vault."""
    wall(a, [(-29.4, -9.4), (-21.4, -9.4)], [(2.6, 2.6)], 10, "OLD")
    wall(a, [(-29.4, 7.2), (-18.2, 7.2)], [(5.8, 2.6)], 11)
    wall(a, [(-18.4, -6.4), (-13.0, -6.4)], seed=22)
    wall(a, [(-20.8, 2.6), (-20.8, 7.0)], seed=32, surf="OLD")
    wall(a, [(-20.8, -6.8), (-20.8, -2.6)], seed=37, surf="OLD")
    wall(a, [(-18.2, 6.4), (-11.4, 6.4)], [(2.4, 2.2)], 33, "TEAL")
    wall(a, [(-25.6, -3.8), (-25.6, 3.2)], seed=34, windows=(3.5,), surf="WALL2")
    t.stele(a, "king", -26.6, 11.4, height(-26.6, 11.4), 15, 1.6)
    for x, y, size in ((-28.6, 4.6, 1.2), (-28.2, 5.6, 0.9), (-28.7, 6.3, 1.0), (-19.6, -9.0, 1.1), (-18.8, -9.2, 0.8), (-12.0, 3.2, 1.1), (-12.1, -3.6, 1.0)):
        things.pot(a, x, y, height(x, y), size)


def drowned(a):
    """South-west: the sand has come over the walls, and a king lies in it."""
    hall(a, -21.4, -21.2, -10.8, -11.0, (("s", 7.6), ("e", 3.0), ("n", 8.2), ("w", 5.0)), (("e", 7.6), ("n", 3.6)), 1, "WALL")
    arcade(a, -21.4, -10.8, -15.4, -11.0)
    wall(a, [(-25.4, -21.6), (-21.4, -21.6)], seed=16)
    wall(a, [(-9.6, -29.4), (-9.6, -21.6)], [(5.4, 2.4)], 18)
    t.fallen_head(a, -26.0, -14.6, height(-26, -14.6), 60)
    wall(a, [(-15.4, -25.0), (-15.4, -21.6)], seed=41)
    t.half_arch(a, -24.6, -24.6, 0, 3.2)
    t.half_arch(a, -13.6, -24.8, 180, 3.0, part=0.4)


def arcade(a, x0, x1, y0, y1):
    """A vault of which one side rests on columns."""
    for k in (0.28, 0.72):
        t.column(a, x0 + (x1 - x0) * k, y0, 3.0, height(x0 + (x1 - x0) * k, y0))
    a.model(x0, y0).box("TRIM", (x1 - x0 - 0.6, 0.8, 0.45), ((x0 + x1) / 2, y0, 3.2), bevel=0.05)
    with a.node("roof"):
        t.vault(a, "WALL", x0 + 0.3, y0 - 0.3, x1 - 0.3, y1 + 0.1, 3.35, 2.3, broken=3.0)


def chapel(a):
    """South: here they prayed to the sun."""
    hall(a, -5.4, -20.6, 4.4, -14.4, (("n", 6.6), ("w", 4.4), ("s", 7.2)), (("e", 1.6), ("w", 1.6)), 12, "OLD")
    t.stele(a, "bird", 26.3, 18.6, height(26.3, 18.6), 0, 1.8)
    with a.node("roof"):
        t.vault(a, "WALL", -5.2, -20.6, 1.4, -14.4, 3.6, 2.8, broken=2.4)
    wall(a, [(7.8, -29.4), (7.8, -22.6)], [(1.9, 2.4)], 19, "OLD")
    wall(a, [(-7.0, -24.4), (1.4, -24.4)], seed=29, surf="OLD")
    t.slab(a, "sun", 4.02, -17.6, 0.8, -90, 2.2)
    m.block(a, "TRIM", (3.0, -17.6, 0), (0.9, 2.4, 1.0), bevel=0.06)
    for y in (-18.4, -16.8):
        a.model(3, y).lathe("gold", [(0.05, 0), (0.16, 0.06), (0.14, 0.2), (0.06, 0.16)], (3.0, y, 1.0), sides=7)
    things.lantern(a, -2.6, -17.5, 3.0, "#ffb870", 22, 2.6)


def dig(a):
    """South-east: somebody was looking for gold here, and left in a hurry."""
    hall(a, 10.8, -21.4, 20.6, -13.0, (("w", 3.0), ("n", 4.8), ("s", 7.4)), (("s", 2.6),), 3, "RED")
    wall(a, [(20.6, -22.0), (20.6, -29.4)], [(4.8, 2.4)], 20)
    wall(a, [(23.8, -13.2), (23.8, -19.0), (20.8, -19.0)], [(2.8, 2.4)], 21, "OLD")
    things.tent(a, 12.4, -26.8, 90)
    things.table(a, 16.4, -24.2, 0, 10, (2.0, 0.9))
    things.pot(a, 16.0, -24.2, 0.75, 0.6, "clay")
    for x, y, z, name in ((15.8, -19.2, 0, "king"), (18.6, -17.8, 0, "bird")):
        t.stele(a, name, x, y, z, 20 if name == "king" else 95, 1.8)
    things.scaffold(a, 13.4, -13.9, 3.4)
    for x, y, size, yaw in ((18.6, -26.6, 1.1, 12), (18.9, -25.4, 0.9, 40), (10.0, -23.2, 1.0, 5)):
        things.crate(a, x, y, 0, size, yaw)
    things.sacks(a, 17.0, -28.2, height(17, -28.2), 10)
    for x, y in ((15.6, -26.2), (22.6, -16.6)):
        t.rubble(a, x, y, 0, 0.7, "RED")


def garden(a):
    """North-west: what the priests planted has taken the place over."""
    hall(a, -21.8, 11.0, -10.6, 21.4, (("s", 8.4), ("e", 6.8), ("n", 3.0), ("w", 3.4)), (("n", 7.4), ("e", 2.8)), 6, "TEAL")
    wall(a, [(-29.4, 22.6), (-21.8, 22.6)], [(6.0, 2.4)], 17)
    wall(a, [(-9.4, 29.4), (-9.4, 22.8)], [(4.8, 2.4)], 23, "OLD")
    m.wall(a, "TRIM", [(-18.5, 13.75), (-13.75, 13.75), (-13.75, 18.5), (-18.5, 18.5)], 0.55, 0.48, -0.05, closed=True, bevel=0.05)
    nature.palm(a, -16.8, 16.6, 0, 6.2, 8, 40)
    nature.palm(a, -15.4, 15.2, 0, 4.6, 14, 200)
    for x, y in ((-17.8, 14.8), (-14.8, 17.8), (-17.6, 17.6), (-16.2, 14.6)):
        nature.bush(a, x, y, 0, a.rng.uniform(1.0, 1.4), "leaf")
    wall(a, [(-15.0, 21.8), (-15.0, 25.8)], seed=42, surf="OLD")
    t.half_arch(a, -24.0, 10.4, 90, 3.2)


def banners(a):
    """North-east: the hall of the guard, whose colours still hang there."""
    hall(a, 10.4, 14.0, 21.6, 22.0, (("w", 5.2), ("s", 2.6), ("n", 3.6)), (("s", 7.6),), 8, "RED")
    wall(a, [(8.4, 29.4), (8.4, 23.4)], [(1.9, 2.4)], 24)
    wall(a, [(21.8, 22.2), (29.4, 22.2)], [(4.6, 2.6)], 25, "OLD")
    wall(a, [(25.0, 13.2), (25.0, 18.0)], seed=26)
    for x, yaw in ((12.6, 0), (15.8, 0), (19.2, 0)):
        t.flag(a, x, 21.62, 3.7, yaw)
    t.guardian(a, 20.2, 18.0, 0, -90, 0.8)
    things.table(a, 15.6, 18.0, 0, 0, (3.0, 1.0))
    for x, y, yaw in ((14.6, 16.9, 0), (16.4, 16.9, 0), (15.4, 19.1, 0)):
        m.block(a, "TRIM", (x, y, 0), (1.1, 0.5, 0.45), yaw, bevel=0.05)
    for x, y in ((11.5, 15.2), (11.5, 20.8)):
        a.model(x, y).lathe("gold", [(0.10, 0), (0.16, 0.05), (0.05, 0.15), (0.05, 1.0), (0.34, 1.25), (0.30, 1.25), (0.12, 1.15)], (x, y, 0), sides=8)
        a.solid((x, y, 0.6), (0.5, 0.5, 1.2), kind="cylinder")
    wall(a, [(17.4, 22.4), (17.4, 26.0)], seed=43, surf="OLD")
    t.half_arch(a, 24.6, 25.2, 180, 3.0, part=0.5)


def remains(a):
    """What lies about, grows and drifts."""
    for x, y, high, fallen in ((-6.4, -20.8, 5, None), (6.6, -20.4, 2.4, None), (0.6, -26.8, 3.8, 80), (-18.0, -25.4, 4.0, 95), (13.4, 25.6, 4.0, 75), (-27.0, 3.6, 3.0, 20)):
        t.column(a, x, y, high, height(x, y), fallen)
    for x, y, size in ((-8.4, -25.6, 1.0), (26.6, 25.8, 1.2), (-26.8, 25.4, 1.2), (9.6, 26.6, 0.9), (26.8, -19.6, 1.0), (-27.2, -3.6, 0.9), (10.4, -15.2, 0.8), (-7.2, 26.2, 0.9), (22.2, -10.8, 0.9), (-12.2, -9.0, 0.8), (9.4, -24.2, 0.9)):
        t.rubble(a, x, y, height(x, y), size)
    for x, y in ((8.6, 13.0), (-5.8, 17.6), (27.2, 17.0), (-12.8, 25.2), (23.2, -26.4)):
        nature.palm(a, x, y, height(x, y), a.rng.uniform(4.6, 6.4), 8, a.rng.uniform(0, 360))
    for x, y in ((-11.8, -12.0), (-11.6, 20.4), (12.8, -14.0), (11.4, 21.2), (-22.6, -8.8), (-4.6, -13.4)):
        things.pot(a, x, y, height(x, y), 1.2)
    for x, y, top, yaw, wide in ((-10.22, 13.8, 4.0, 90, 3.2), (-16.4, 10.62, 4.0, 0, 4.0), (-22.2, 19.4, 4.0, -90, 3.4), (-13.2, 21.8, 4.0, 180, 3.0), (-29.4, 20.0, 5.0, 90, 3.6), (-18.6, 29.4, 6.2, 0, 4.4), (-24.4, 29.4, 6.2, 0, 2.6),
                                 (-11.6, 2.0, 4.0, -90, 2.6), (-5.8, 10.22, 4.0, 0, 2.2), (10.0, 19.4, 4.0, -90, 2.4), (29.4, 14.0, 5.2, -90, 3.0), (29.4, -12.0, 5.2, -90, 3.2), (-29.4, -11.6, 5.0, 90, 2.6),
                                 (-10.42, -19.2, 3.9, 90, 2.2), (4.8, -19.4, 3.9, 90, 2.0), (11.6, 29.4, 6.2, 0, 3.2), (12.2, -11.4, 4.0, -90, 2.0), (2.0, -29.4, 5.2, 180, 2.6), (10.4, -20.0, 3.9, -90, 2.0)):
        t.ivy(a, x, y, top, yaw, wide, a.rng.uniform(2.0, 3.2))
    for k in range(34):
        x, y = a.rng.uniform(-28, 28), a.rng.uniform(-28, 28)
        if surface(x, y) == "FLOOR":
            nature.tuft(a, x, y, height(x, y), a.rng.uniform(0.3, 0.6), a.rng.choice(("leaf", "leaf_dry")))


def loose(a):
    """Places for what explodes, breaks, shines and is found."""
    for x, y in ((-9.6, 9.4), (9.6, -9.2), (-22.6, -6.6), (22.4, 12.9), (6.4, -23.4), (-22.6, 24.0), (19.4, -24.0)):
        a.mark("barrel", x, y, height(x, y))
    for x, y in ((-25.4, 5.4), (-19.8, -12.6), (12.4, 12.6), (5.4, -17.2), (-3.0, -27.2), (24.8, -1.6), (20.0, -10.2), (-11.8, 12.4), (22.6, 24.6), (14.4, -23.0)):
        a.mark("crate", x, y, height(x, y), a.rng.uniform(0, 90))
    for x, y, yaw in ((12.27, 5.6, 90), (-10.88, -6.8, -90), (0.8, -14.06, 0), (5.8, 10.27, 180)):
        a.mark("lamp", x, y, 2.7, yaw)
    for x, y, z in ((3.4, -4.6, -DEPTH), (-15.0, -1.8, -DEPTH), (27.4, 0, TERRACE[2]), (-16.2, 12.6, 0), (17.0, -15.0, 0)):
        a.mark("gift", x, y, z)


def build():
    a = Site((2 * HALF, 2 * HALF), surfaces.sizes("ruin"), ATLAS, grid=1.0, seed=7)
    for part in (ground, rim, court, passage, road, market, west, drowned, chapel, dig, garden, banners, remains, loose):
        part(a)
    t.tower(a, -25.6, 19.0, 0, "TEAL")
    t.tower(a, 25.8, -23.0, 180, "RED")
    return a
