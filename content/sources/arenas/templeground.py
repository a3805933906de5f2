"""The ground of the temple with its court, its vault and its dunes, and the walls that stand on it."""
from math import cos, exp, sin
from .kit import masonry as m, nature, temple as t
from .kit.land import land, smooth

HALF = 30.0
COURT, DEPTH = 7.5, 2.4                 # half its width, and how far it is sunk
TERRACE = (17.5, 12.0, 0.92)           # from x eastwards, reach in y, height
VAULT = (-20.0, -25.5, 1.6)             # where its ceiling ends, where its ramp comes up, half its width
ROOM = (-17.0, -13.0)                   # a wider place in the vault
CHAPEL = (-5.4, -21.8, 4.4, -16.4)
FLOORS = (                              # what lies there: surface, from x, y, to x, y
    ("GRASS", -21.8, 11.0, -10.6, 21.4), ("PAVING", -23.2, 22.6, -15.0, 30.0), ("GRASS", -30.0, 7.2, -21.8, 16.6),
    ("TILES", 10.4, 14.0, 21.6, 22.0), ("EARTH", 17.4, 22.2, 30.0, 30.0), ("EARTH", 10.8, -21.4, 20.6, -13.0),
    ("PAVING", *CHAPEL), ("PAVING", -10.8, -16.4, 10.8, -13.0), ("TILES", -20.8, 3.2, -11.2, 6.4), ("TILES", -20.8, -6.4, -11.2, -3.2),
)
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
    for name, x0, y0, x1, y1 in FLOORS:
        if x0 < x < x1 and y0 < y < y1:
            return name
    road = abs(x) < 3.4 and y > COURT
    return "PAVING" if road or max(abs(x), abs(y)) < COURT + 2.4 or vault(x, y) or x > TERRACE[0] and abs(y) < TERRACE[1] else "FLOOR"


def ground(a):
    edges = lambda values: [v + e for v in values for e in (-0.02, 0.02)]
    xs = edges((-COURT, COURT, TERRACE[0], VAULT[0], VAULT[1], *ROOM)) + [-9.9, 9.9, -3.4, 3.4] + [x for floor in FLOORS for x in floor[1::2]]
    ys = edges((-COURT, COURT, -VAULT[2], VAULT[2], -TERRACE[1], TERRACE[1], -3.2, 3.2)) + [-9.9, 9.9] + [y for floor in FLOORS for y in floor[2::2]]
    with a.node("ground"):
        land(a, (-HALF, -HALF, HALF, HALF), height, surface, (xs, ys), 1.15)


CROWN = (3.9, 4.8)                      # between these heights most walls are broken off
LOFTY = (5.2, 6.2)                      # from the watch towers one looks over no such wall into the next quarter but one
STONE = 1.4                             # how long the stones are that have fallen from them
FALLEN = (2.2, 2.9)                     # over these one does


def broken(seed, low=CROWN[0], high=CROWN[1]):
    """The crown of a wall from which stones have fallen; nobody looks over it."""
    return lambda s: low + (high - low) * (0.5 + 0.5 * sin(s * 0.55 + seed)) * (0.75 + 0.25 * sin(s * 2.3 + seed * 2))


def wall(a, path, arches=(), seed=1, surf="WALL", windows=(), foot=None, crown=CROWN, **kw):
    """arches = (distance along the path, width); foot = what its lowest stones are painted with; crown = its least and its greatest height"""
    holes = [m.arch(s, wide, 2.9 if wide < 2.5 else 3.2) for s, wide in arches] + [m.window(s, 1.2, 1.1, 2.4) for s in windows]
    m.wall(a, surf, path, crown[1], 0.7, -0.15, holes, top=broken(seed, *crown), taper=0.1, bevel=0.06, grid=STONE, stone=STONE, **kw)
    if foot:
        m.wall(a, foot, path, 0.95, 0.8, -0.1, [dict(h, hi=9) for h in holes], bevel=0, solid=False)


def palm(a, x, y, high, yaw, lean=8):
    nature.palm(a, x, y, height(x, y), high, lean, yaw, True, t.POLE, "LEAVES")


def hall(a, x0, y0, x1, y1, arches, seed, surf):
    """Four walls that one looks over nowhere. Arches = (side, distance from its left end, seen from outside)."""
    starts = dict(s=0, e=x1 - x0, n=x1 - x0 + y1 - y0, w=2 * (x1 - x0) + y1 - y0)
    wall(a, [(x0, y0), (x1, y0), (x1, y1), (x0, y1)], [(starts[side] + d, 2.4) for side, d in arches], seed, surf, closed=True)


def remnant(a, path, seed, surf):
    """What is left of a wall that has come down: it hides those who walk behind it, but not from a watch tower."""
    wall(a, path, seed=seed, surf=surf, crown=FALLEN)
    for x, y in (path[0], path[-1]):
        m.block(a, "TRIM", (x, y, height(x, y) - 0.1), (0.94, 0.94, FALLEN[1] + 0.3), bevel=0.06)
