"""A research station on the ice: orange huts in the middle, low blocks all round, a trench in the north and west."""
from math import cos, hypot, pi, sin
from weapons.gear import ATLAS
from . import surfaces
from .kit import gates, masonry as m, nature, polar, things
from .kit.houses import house
from .kit.land import land, smooth
from .kit.site import Site

HALF = 24.0
GATE = 17.0                                          # how far north it is in the east wall
DOME = (19.0, -19.2)
DEPTH = 1.9                                          # of the crevasse
NEAR, FAR = 17.4, 20.4                               # its two edges, from the middle
# ways out of it: (from x, to x, from y, to y, the side on which one comes up)
RAMPS = ((-FAR, -NEAR, -19.0, -14.0, "s"), (14.0, 19.0, NEAR, FAR, "e"), (-NEAR, -12.6, 0.4, 3.2, "e"), (-3.2, -0.4, 12.6, NEAR, "s"))
BRIDGES = ((-9.6, "w"), (11.0, "w"), (-11.0, "n"), (8.0, "n"))
POOL = (14.6, -4.4, 6.8, 8.4)                        # middle and reach of the frozen pool
# ridges of ice, higher than a man, from place to place: they end the long lines of sight
RIDGES = ((-14.5, -23.6, -14.5, -19.6), (-6.4, -19.4, -6.4, -15.2), (11.6, -23.6, 11.6, -19.8), (16.6, -14.0, 23.6, -14.0), (7.2, -6.4, 7.2, -1.4), (21.2, -1.6, 23.6, -1.6),
          (-10.0, -0.6, -10.0, 3.8), (-16.6, -6.6, -12.6, -6.6), (-4.8, 10.2, 1.2, 10.2), (-8.6, 11.4, -8.6, 15.2), (2.6, 13.8, 7.2, 13.8), (15.6, 14.4, 20.4, 14.4), (12.0, 8.0, 12.0, 11.6),
          (-1.4, 20.8, -1.4, 23.6), (-23.6, 0.8, -20.9, 0.8), (12.8, 22.2, 12.8, 23.6), (-13.0, 22.2, -13.0, 23.6), (-23.6, -15.2, -22.3, -15.2), (0.0, -12.4, 5.0, -12.4),
          (-16.3, 5.6, -16.3, 9.0), (-16.3, 13.0, -16.3, 14.4), (-16.3, -14.2, -16.3, -11.8), (-16.3, -3.8, -16.3, -0.8), (-16.4, 16.3, -13.4, 16.3), (-7.2, 16.4, -4.9, 16.4), (1.4, 16.4, 5.6, 16.4), (10.8, 16.3, 13.2, 16.3),
          (9.4, 13.2, 10.6, 13.2), (-13.2, -3.4, -13.2, -2.0))
FALLEN = ((-19.7, 3.4), (-18.1, -5.0), (-19.7, -11.6), (-18.1, 14.4), (-7.0, 18.1), (1.4, 19.6), (12.2, 18.1))        # blocks in the crevasse
WORKSHOP = (-13.8, -14.0, -8.4, -9.2)
# containers: middle, yaw, colour, whether one walks through
DEPOT = ((1.6, -21.2, 90, "barrel_red", True), (6.9, -17.2, 0, "teal", False), (2.0, -16.4, 90, "yellow", False), (-12.6, 10.8, 0, "barrel_blue", True), (16.4, 9.8, 90, "barrel_green", False))
HUTS = ((-7.4, 2.6, -1.6, 7.2), (2.2, 2.2, 8.2, 6.6), (-2.9, -8.0, 3.1, -3.6))


def within(x, y):
    """How deep the crevasse is here, 0..1."""
    for x0, x1, y0, y1, up in RAMPS:
        if x0 < x < x1 and y0 < y < y1:
            return min(max(dict(s=(y - y0) / (y1 - y0), e=(x1 - x) / (x1 - x0))[up], 0), 1)
    west, north = -FAR < x < -NEAR and -14 <= y < FAR, NEAR < y < FAR and -FAR < x <= 14
    return 1.0 if west or north else 0.0


def frozen(x, y):
    px, py, rx, ry = POOL
    return hypot((x - px) / rx, (y - py) / ry) + 0.05 * sin(x * 1.3) * cos(y * 0.9)


def height(x, y):
    deep = within(x, y)
    drift = 0.16 * (1 + sin(x * 0.55 + 1) * sin(y * 0.48)) * smooth(0.98, 1.3, frozen(x, y)) * smooth(8.6, 12, hypot(x, y))
    return -DEPTH * deep if deep else drift


def surface(x, y):
    if within(x, y) == 1:
        return "POOL"
    return "POOL" if frozen(x, y) < 1 else "FLOOR"


def ground(a):
    xs, ys = [-FAR, -NEAR, 14.0, 19.0, -12.6, -3.2, -0.4], [NEAR, FAR, -19.0, -14.0, 0.4, 3.2, 12.6]
    edges = lambda values: [v + e for v in values for e in (-0.02, 0.02)]
    with a.node("ground"):
        land(a, (-HALF, -HALF, HALF, HALF), height, surface, (edges(xs), edges(ys)))


def crevasse(a):
    """Its cliffs, and planks across."""
    cliff = lambda path, holes=(): m.wall(a, "ICE", path, DEPTH + 0.02, 0.5, -DEPTH, [dict(s=s, w=w, lo=0, hi=DEPTH + 0.02) for s, w in holes], bevel=0.08)
    o, i = FAR + 0.2, NEAR - 0.2
    cliff([(-o, -19), (-o, o), (19, o)])
    cliff([(-i, -19), (-i, i), (19, i)], [(20.8, 2.8), (19 + i + i - 1.8, 2.8)])
    for x0, x1, y0, y1, up in RAMPS[2:]:
        for way in ([((x0, y0 - 0.2), (x1, y0 - 0.2)), ((x0, y1 + 0.2), (x1, y1 + 0.2))] if up == "e" else [((x0 - 0.2, y0), (x0 - 0.2, y1)), ((x1 + 0.2, y0), (x1 + 0.2, y1))]):
            cliff(way)
    for at, side in BRIDGES:
        p, q = ((-o - 0.5, at), (-i + 0.5, at)) if side == "w" else ((at, i - 0.5), (at, o + 0.5))
        m.bridge(a, "WOOD", (*p, 0.14), (*q, 0.14), 2.2)


def rim(a):
    """Walls of ice as high as a house, with rock behind them."""
    rough = lambda high, seed: lambda s: high + 0.8 * sin(s * 0.45 + seed) + 0.4 * sin(s * 1.9 + seed)
    e = HALF + 0.4
    corners = [(-e, -e), (e, -e), (e, e), (-e, e)]
    for k, (p, q) in enumerate(zip(corners, corners[1:] + corners[:1])):
        m.wall(a, "ICE", [p, q], 6, 2.0, -0.5, [m.arch(GATE + e, 2.9, 3.4)] if k == 1 else (), top=rough(5.0, k), taper=1.0, bevel=0)
    for at, size in (((0, -e, 9), (52, 1, 18)), ((0, e, 9), (52, 1, 18)), ((-e, 0, 9), (1, 52, 18)), ((e, GATE / 2 - 13.8, 9), (1, GATE + 24.4, 18)),
                     ((e, GATE / 2 + 13.8, 9), (1, 24.4 - GATE, 18)), ((e, GATE, 11), (1, 3.2, 14))):
        a.solid(at, size)                                    # nobody climbs out
    for x, y in ((-23, -22.6), (22.6, -22.8), (-23, 22.8), (22.8, 22.2), (-23, -3), (3, -23.2), (23.2, 6)):
        nature.rock(a, x, y, -0.2, (a.rng.uniform(2, 3), a.rng.uniform(1.6, 2.4), a.rng.uniform(1.6, 2.8)), a.rng.uniform(0, 180))
    with a.far():
        for k in range(20):
            turn = k * pi / 10 + a.rng.uniform(-0.1, 0.1)
            far = a.rng.uniform(34, 58)
            size = a.rng.uniform(8, 16)
            nature.rock(a, cos(turn) * far, sin(turn) * far, -2, (size, size, a.rng.uniform(7, 15)), a.rng.uniform(0, 90))


def station(a):
    """Three huts round a small court; each has a door on two sides."""
    doors = ((("s", 2.9), ("e", 2.3)), (("s", 3.0), ("w", 2.2)), (("n", 3.0), ("s", 3.0)))
    windows = ((("w", 2.3), ("n", 2.9)), (("n", 3.0), ("e", 2.2)), (("w", 2.2), ("e", 2.2)))
    for area, ways, views in zip(HUTS, doors, windows):
        x0, y0, x1, y1 = area
        walls = house(a, x0, y0, x1, y1, 0.06, 3.0, "WALL", ways, views, parapet=0.25, thick=0.3, frame="white", roof="FLOOR", taper=0)
        lamps(a, walls, ways)
        m.block(a, "DECK", ((x0 + x1) / 2, (y0 + y1) / 2, -0.05), (x1 - x0 + 0.7, y1 - y0 + 0.7, 0.17), bevel=0.03)
        for x in (x0 + 0.05, x1 - 0.05):                     # white corners
            for y in (y0 + 0.05, y1 - 0.05):
                a.model(x, y).box("white", (0.42, 0.42, 3.3), (x, y, 1.7), bevel=0.06)
        things.lantern(a, (x0 + x1) / 2, (y0 + y1) / 2, 2.55, power=70, chain=0.1)
    things.bed(a, -6.4, 6.0, 0.1, 90)
    things.table(a, -3.2, 6.5, 0.1, size=(1.6, 0.8))
    things.tea(a, -3.2, 6.5, 0.88)
    things.table(a, 7.2, 4.6, 0.1, 90, size=(2.2, 0.8), top="steel")
    things.crate(a, 7.3, 2.95, 0.1, 0.8)
    things.crate(a, -2.2, -7.2, 0.1, 0.9)
    things.barrel(a, 2.3, -7.3, 0.1, "barrel_red")
    mast(a, 0.3, 0.3)
    for x, y in ((-1.7, 6.9), (2.3, 2.4), (-2.7, -3.8), (2.9, -3.8)):
        polar.pennants(a, (0.3, 0.3, 6.2), (x, y, 3.3))


def lamps(a, walls, doors):
    """One beside each door, to be shot out."""
    for side, d in doors:
        x, y, yaw = walls.at(side, d + 1.45)
        a.mark("lamp", x, y, walls.z + 2.5, yaw + 180)


def mast(a, x, y):
    """Seen from everywhere: red and white, with a lamp on top."""
    high, foot = 13.0, 0.8
    g = a.model(x, y)
    legs = [(cos(k * 2 * pi / 3), sin(k * 2 * pi / 3)) for k in range(3)]
    steps = 9
    for i in range(steps):
        (r0, z0), (r1, z1) = ((foot * (1 - 0.78 * k / steps), high * k / steps) for k in (i, i + 1))
        colour = ("red", "white")[i % 2]
        for k, (cx, cy) in enumerate(legs):
            nx, ny = legs[(k + 1) % 3]
            g.rod(colour, (x + cx * r0, y + cy * r0, z0), (x + cx * r1, y + cy * r1, z1), 0.055, sides=5, caps=False)
            g.rod(colour, (x + cx * r0, y + cy * r0, z0), (x + nx * r1, y + ny * r1, z1), 0.03, sides=4, caps=False)
    g.lathe("hot", [(0.10, 0), (0.22, 0.10), (0.22, 0.34), (0.05, 0.46)], (x, y, high), sides=8, glow=True)
    g.lathe("silver", [(0.05, 0), (0.55, 0.18), (0.75, 0.42), (0.70, 0.42), (0.5, 0.24), (0.04, 0.08)], (x + 0.3, y, 8.4), (0, 70, 20), 10, caps=False)
    a.solid((x, y, 2), (2.0, 2.0, 4), kind="cylinder")
    for cx, cy in legs:
        g.rod("concrete", (x + cx * 0.8, y + cy * 0.8, -0.05), (x + cx * 0.8, y + cy * 0.8, 0.3), 0.16, sides=6)


def is_free(x, y, room):
    """Whether a thing of this reach gets in nobody's way here."""
    for x0, y0, x1, y1 in (*HUTS, WORKSHOP):
        if x0 - room < x < x1 + room and y0 - room < y < y1 + room:
            return False
    for x0, y0, x1, y1 in RIDGES:
        if x0 - room - 0.8 < x < x1 + room + 0.8 and y0 - room - 0.8 < y < y1 + room + 0.8:
            return False
    return all(hypot(x - px, y - py) > room + 2.4 for px, py, *_ in DEPOT) and not within(x, y) and frozen(x, y) > 1.15


def blocks(a):
    """Cover at the height of a shoulder, in a regular pattern that leaves lanes between."""
    for i in range(9):
        for j in range(9):
            x, y = -14.4 + i * 3.9, -21.0 + j * 3.9
            if (i + j) % 2 or hypot(x, y) < 3.5 or hypot(x - DOME[0], y - DOME[1]) < 5 or not is_free(x, y, 1.7):
                continue
            long = a.rng.choice((1.5, 1.5, 2.4))
            size = (long, 1.4, a.rng.choice((1.3, 1.35, 2.5)))
            m.block(a, "TRIM", (x, y, -0.1), size if a.rng.random() < 0.5 else (size[1], size[0], size[2]), a.rng.uniform(-4, 4), bevel=0.14)
            if a.rng.random() < 0.6:                         # a cap of snow
                polar.drift(a, x, y, (1.5, 1.4, 0.5), z=size[2] - 0.04)
    for x0, y0, x1, y1 in RIDGES:
        polar.pinnacles(a, (x0, y0), (x1, y1))
    for x, y in FALLEN:
        polar.pinnacles(a, (x, y - 0.4), (x, y + 0.4), 4.3, 1.5, -DEPTH - 0.1)


def depot(a):
    """What the supply ship has left."""
    for x, y, yaw, cell, through in DEPOT:
        polar.container(a, x, y, 0, yaw, cell, through=through)
    polar.container(a, 6.9, -17.2, 2.6, 8, "yellow", long=4.2)
    polar.dome(a, *DOME)
    polar.plane(a, 15.2, 4.4, 82)
    polar.tent(a, -10.4, -17.6, 80)
    x0, y0, x1, y1 = WORKSHOP
    ways = (("s", 2.6), ("n", 2.6), ("e", 2.4))
    walls = house(a, *WORKSHOP, 0.04, 3.0, "DECK", ways, (("w", 2.4),), parapet=0.25, thick=0.3, frame="orange", roof="FLOOR", taper=0)
    lamps(a, walls, ways[:2])
    things.lantern(a, (x0 + x1) / 2, (y0 + y1) / 2, 2.55, power=70, chain=0.1)
    things.table(a, x1 - 0.7, y0 + 0.9, 0.05, 90, size=(1.3, 0.7), top="steel")
    polar.sledge(a, x0 + 1.2, y0 + 3.2, 20, "orange")
    polar.sledge(a, -4.6, -12.6, 70)
    polar.sledge(a, 9.8, 7.2, 150, "orange")
    polar.drums(a, 18.8, 11.6)
    polar.drums(a, -15.4, 4.9, 4)
    polar.drums(a, 8.0, -12.2, 5)


def furniture(a):
    for x, y, yaw in ((-12.2, 6.6, 10), (11.2, -13.8, 60), (20.8, -16.0, 0)):
        crawler(a, x, y, yaw) if yaw == 60 else things.crate(a, x, y, 0.05, 1.2, yaw)
    for k in range(9):                                       # flags mark the way round the pool
        turn = k * 2 * pi / 9
        x, y = POOL[0] + cos(turn) * (POOL[2] + 0.9), POOL[1] + sin(turn) * (POOL[3] + 0.9)
        if abs(x) < 23 and not any(x0 < x < x1 and y0 < y < y1 for x0, y0, x1, y1 in HUTS):
            g = a.model(x, y)
            g.rod("orange", (x, y, 0), (x, y, 1.7), 0.03, sides=4)
            g.sheet("orange", [(x, y, 1.7), (x + 0.55, y + 0.1, 1.55), (x + 0.5, y + 0.1, 1.4), (x, y, 1.25)], 2, 1, thick=0.01)
    for x, y in ((9.4, 9.6), (-8.6, 8.4), (5.4, -9.2), (-7.6, -1.8), (22.6, 8.8), (9.4, -20.4), (-22.1, -17.6), (-22.2, 15.8), (13.6, -15.8), (15.4, 17.0)):
        lamp(a, x, y)
    for x, y in ((-22.4, 6), (16.6, 22.8), (-7, 22.6), (22.6, 6.6), (-22.4, -12), (4.6, 22.6), (-16.4, -22.4)):
        nature.pine(a, x, y, 0, a.rng.uniform(3.6, 5.2))


def loose(a):
    """Places for what explodes, breaks and is found."""
    for x, y in ((-3.4, -19.6), (9.8, -9.4), (-11.4, 7.2), (20.8, 5.6), (4.8, 9.2)):
        a.mark("barrel", x, y, height(x, y))
    for x, y in ((-2.6, -15.0), (9.6, -14.4), (14.2, -17.0), (-14.8, -3.0), (-6.6, -5.8), (9.6, 0.6), (-5.8, 14.8), (22.4, 12.6)):
        a.mark("crate", x, y, height(x, y), a.rng.uniform(0, 90))
    for x, y in ((14.6, -4.4), (-21.8, -20.0), (0.0, -1.6), (21.6, 21.8)):
        a.mark("gift", x, y, height(x, y))


def lamp(a, x, y):
    things.post(a, x, y, 0, 2.7, 0.06, "orange")
    a.model(x, y).lathe("hot", [(0.05, 0), (0.15, 0.06), (0.15, 0.30), (0.05, 0.36)], (x, y, 2.66), sides=7, glow=True)
    a.model(x, y).lathe("steel", [(0.24, 0), (0.06, 0.14)], (x, y, 3.02), sides=7)
    a.light(x, y, 2.5, "#ffb868", 90)


def crawler(a, x, y, yaw):
    """The station's tracked car, half under snow."""
    with a.at(x, y, 0, yaw) as g:
        for s in (-1, 1):
            g.box("rubber", (0.55, 3.9, 0.75), (s * 0.95, 0, 0.38), bevel=0.2)
        g.box("orange", (2.3, 3.6, 0.7), (0, 0, 0.98), bevel=0.1)
        g.box("orange", (1.9, 1.7, 0.9), (0, 0.5, 1.7), bevel=0.14, taper=0.88)
        g.box("glass", (1.72, 1.76, 0.5), (0, 0.5, 1.74), bevel=0.05)
        g.box("white", (2.0, 1.8, 0.18), (0, 0.5, 2.18), bevel=0.07)
        g.box("steel", (2.2, 0.12, 0.3), (0, -1.86, 0.8), bevel=0.03)
    a.solid((x, y, 0.65), (2.45, 3.9, 1.35), (0, 0, yaw))
    a.solid((x + 0.5 * sin(-yaw * pi / 180), y + 0.5 * cos(yaw * pi / 180), 1.7), (1.9, 1.7, 1.2), (0, 0, yaw))


def build():
    a = Site((2 * HALF, 2 * HALF), surfaces.sizes("iceworld"), ATLAS, seed=5)
    ground(a)
    crevasse(a)
    rim(a)
    station(a)
    blocks(a)
    depot(a)
    furniture(a)
    loose(a)
    for side in (-1, 1):
        polar.pennants(a, (HALF - 0.3, GATE + side * 2.1, 3.9), (HALF - 3.6, GATE + side * 3.4, 2.7))
        things.post(a, HALF - 3.6, GATE + side * 3.4, 0, 2.8, 0.07, "orange")
        a.light(HALF - 1.2, GATE + side * 2.0, 2.6, "#ffb060", 120)
    gates.double(a, HALF + 0.4, GATE, 0.05, -90, "DoubleSlide", "door_steel", 3.4)
    a.mark("snow", 0, 0, 2)
    return a
