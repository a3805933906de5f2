"""A research station on the ice: orange huts in the middle, low blocks all round, a trench in the north and west."""
from math import cos, hypot, pi, sin
from weapons.gear import ATLAS
from . import surfaces
from .bake import LAID
from .kit import expedition, fronts, gates, masonry as m, nature, polar, street, things, trails, works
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
# what ends the long lines of sight, higher than a man, from place to place: ridges of ice, and what people have piled up
RIDGES = ((16.6, -14.0, 23.6, -14.0), (21.2, -1.6, 23.6, -1.6), (-1.4, 20.8, -1.4, 23.6), (-23.6, 0.8, -20.9, 0.8), (12.8, 22.2, 12.8, 23.6), (-13.0, 22.2, -13.0, 23.6), (-23.6, -15.2, -22.3, -15.2),
          (-16.3, 5.6, -16.3, 9.0), (-16.3, 13.0, -16.3, 14.4), (-16.3, -14.2, -16.3, -11.8), (-16.3, -3.8, -16.3, -0.8), (-16.4, 16.3, -13.4, 16.3), (-7.2, 16.4, -4.9, 16.4), (1.4, 16.4, 5.6, 16.4),
          (10.8, 16.3, 13.2, 16.3), (9.4, 13.2, 10.6, 13.2), (-13.2, -3.4, -13.2, -2.0))
CARGO = ((-6.4, -19.4, -6.4, -15.2), (11.6, -23.6, 11.6, -19.8), (0.0, -12.4, 5.0, -12.4), (-7.2, -2.0, -4.8, -2.0), (15.6, 14.4, 20.4, 14.4), (12.0, 8.0, 12.0, 11.6))
COVERED = (-16.6, -6.6, -11.7, -6.6)
FIND, CORES = (-4.8, 10.2, 1.2, 10.2), (-8.6, 11.4, -8.6, 15.2)
# walls of snow: from, to, and what hangs on them
SNOW_WALLS = (((-14.5, -23.6), (-14.5, -19.6), ((-1, 0.2, "penguin", 1.1, 1.65, 0.8), (1, -0.3, "skis", 1.1, 1.65, 0.5))),
              ((7.2, -6.4), (7.2, -1.4), ((-1, -1.0, "thin_ice", 1.2, 1.2, 1.1), (-1, 1.0, "bear", 1.0, 1.5, 0.9), (1, 0.4, "chart", 2.0, 1.5, 0.9))),
              ((-10.0, -0.6), (-10.0, 3.8), ((-1, 0.2, "weather", 2.1, 1.4, 1.0), (1, 0.3, "voyage", 1.1, 1.65, 0.8))),
              ((2.6, 13.8), (7.2, 13.8), ((-1, -0.6, "voyage", 1.1, 1.65, 0.8), (-1, 0.9, "penguin", 1.1, 1.65, 0.8), (1, 0, "thin_ice", 1.2, 1.2, 1.1))))
FALLEN = ((-19.7, 3.4), (-18.1, -5.0), (-19.7, -11.6), (-18.1, 14.4), (-7.0, 18.1), (1.4, 19.6), (12.2, 18.1))        # blocks in the crevasse
# cover that one can look over, or just not: middle, size, direction
BLOCKS = ((-10.5, 6.3, 1.5, 1.4, 2.5, 0), (-6.6, -5.4, 2.4, 1.4, 1.3, 3), (-2.7, -17.1, 1.4, 1.5, 1.35, 2), (5.1, -9.3, 2.4, 1.4, 2.5, -2),
          (9.0, -21.6, 1.4, 1.5, 1.35, -1), (9.0, -13.2, 2.4, 1.4, 2.5, -3), (9.0, 10.2, 1.4, 1.5, 1.3, -1), (12.9, -17.1, 1.5, 1.4, 1.35, 1))
WORKSHOP = (-13.8, -14.0, -8.4, -9.2)
# containers: middle, yaw, colour, whether one walks through
DEPOT = ((1.6, -21.2, 90, "red", True), (6.9, -17.2, 0, "teal", False), (2.0, -16.4, 90, "yellow", False), (-12.6, 10.8, 0, "blue", True), (16.4, 9.8, 90, "red", False))
HUTS = ((-7.4, 2.6, -1.6, 7.2), (2.2, 2.2, 8.2, 6.6), (-2.9, -8.0, 3.1, -3.6))
# what hangs on the outside of each hut: side, distance from its left end, front, width, height, foot
HUNG = ((("n", 1.15, "kettle", 1.5, 1.0, 1.2), ("n", 4.75, "bunks", 1.5, 1.0, 1.2), ("w", 0.8, "skis", 0.9, 1.35, 0.6), ("w", 3.8, "penguin", 0.9, 1.35, 0.9), ("s", 5.1, "bear", 0.9, 1.35, 0.9)),
        (("n", 1.2, "kettle", 1.5, 1.0, 1.2), ("n", 4.9, "weather", 1.5, 1.0, 1.2), ("s", 5.3, "voyage", 0.9, 1.35, 0.9), ("e", 0.8, "penguin", 0.9, 1.35, 0.9), ("e", 3.6, "bunks", 1.1, 0.74, 1.3)),
        (("n", 5.3, "voyage", 0.9, 1.35, 0.9), ("s", 5.3, "bear", 0.9, 1.35, 0.9), ("w", 0.8, "skis", 0.9, 1.35, 0.6), ("w", 3.6, "kettle", 1.1, 0.74, 1.3), ("e", 0.8, "bunks", 1.1, 0.74, 1.3), ("e", 3.6, "hose", 0.8, 0.8, 0.9)))
# trodden ways and the tracks of crawlers
CRAWLED = (((23.2, 17.0), (18.5, 16.2), (13.6, 14.8), (9.0, 11.8), (4.6, 8.6), (0.4, 7.6), (0.0, 3.6), (-2.6, 0.2), (-4.9, -4.0), (-4.7, -9.6), (-3.6, -13.6), (-4.2, -18.0), (-2.6, -23.0)),
           ((-5.0, -8.0), (-6.8, -10.8), (-11.0, -11.6)), ((23.0, 16.6), (21.8, 12.0), (20.6, 8.4), (21.6, 2.6)))
WALKED = (((-4.5, 2.3), (-3.2, -1.2), (0.1, -3.4)), ((5.2, 2.0), (3.2, -0.9), (0.6, -3.3)), ((0.1, -8.3), (-0.6, -10.8), (-1.6, -14.0), (-1.0, -19.4)), ((-11.0, -14.2), (-9.8, -15.6), (-7.8, -17.6), (-8.4, -20.6)),
          ((-1.4, 4.9), (1.2, 6.4), (2.4, 9.0), (2.2, 12.2), (-2.0, 12.6), (-6.4, 12.8)), ((-7.6, 4.0), (-9.2, 7.4), (-12.6, 7.6), (-12.6, 14.6)), ((21.6, -3.4), (22.2, -9.6), (15.6, -12.6), (14.6, -16.6), (15.0, -22.4)),
          ((-22.2, -21.4), (-21.8, -12.0), (-22.4, -4.0), (-21.6, 4.0), (-22.3, 12.0), (-21.8, 20.4), (-16.0, 22.3), (-6.0, 21.7), (3.0, 22.3), (13.0, 21.6), (21.0, 21.2), (22.7, 18.2)))
SWEPT = ((-6.0, -0.6, 1.3), (4.6, -11.0, 1.0), (-14.6, 2.0, 1.2), (11.0, 12.6, 1.2), (-9.2, -7.4, 1.4), (17.6, -20.8, 1.6), (-22.0, 7.6, 1.1), (6.2, 8.6, 1.2), (20.9, 22.3, 1.3), (14.2, -22.2, 1.2), (-3.0, 14.4, 1.3), (3.6, -18.9, 0.9))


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
    px, py, rx, ry = POOL
    with a.node(LAID):
        trails.shore(a, "FLOOR", lambda t: [(px + cos(t) * rx * k, py + sin(t) * ry * k) for k in (0.86 + 0.04 * sin(t * 5), 1.13 + 0.05 * sin(t * 3))])
        for line in CRAWLED:
            for side in (-0.85, 0.85):
                trails.trail(a, "TRACKS", line, 0.5, height, side, 0.9, 0.035)
        for line in WALKED:
            trails.trail(a, "STEPS", line, 1.0, height, tile=1.7)
        for x, y, reach in SWEPT:
            trails.patch(a, "POOL", x, y, reach, height)


def crevasse(a):
    """Its cliffs, and planks across."""
    cliff = lambda path, holes=(): m.wall(a, "DEEP", path, DEPTH + 0.02, 0.5, -DEPTH, [dict(s=s, w=w, lo=0, hi=DEPTH + 0.02) for s, w in holes], bevel=0.08)
    o, i = FAR + 0.2, NEAR - 0.2
    cliff([(-o, -19), (-o, o), (19, o)])
    cliff([(-i, -19), (-i, i), (19, i)], [(20.8, 2.8), (19 + i + i - 1.8, 2.8)])
    for x0, x1, y0, y1, up in RAMPS[2:]:
        for way in ([((x0, y0 - 0.2), (x1, y0 - 0.2)), ((x0, y1 + 0.2), (x1, y1 + 0.2))] if up == "e" else [((x0 - 0.2, y0), (x0 - 0.2, y1)), ((x1 + 0.2, y0), (x1 + 0.2, y1))]):
            cliff(way)
    for at, side in BRIDGES:                                 # a cold light shows the way below
        x, y = (0.45 - FAR, at + 0.8) if side == "w" else (at + 0.8, FAR - 0.45)
        a.model(x, y).rod("plasma", (x, y, -0.95), (x, y, -0.45), 0.05, sides=5, glow=True)
        a.model(x, y).rod("black", (x, y, -0.5), (x, y, 0), 0.02, sides=3, caps=False)
        a.light(x, y, -0.7, "#70d0ff", 160)
        p, q = ((-o - 0.5, at), (-i + 0.5, at)) if side == "w" else ((at, i - 0.5), (at, o + 0.5))
        m.bridge(a, "WOOD", (*p, 0.2), (*q, 0.2), 2.2)                # a man with a helmet gets through below


def rim(a):
    """Walls of ice as high as a house, with rock behind them."""
    rough = lambda high, seed: lambda s: high + 0.8 * sin(s * 0.45 + seed) + 0.4 * sin(s * 1.9 + seed)
    e = HALF + 0.4
    corners = [(-e, -e), (e, -e), (e, e), (-e, e)]
    for k, (p, q) in enumerate(zip(corners, corners[1:] + corners[:1])):
        m.wall(a, ("ICE", "ICE", "DEEP", "ROCK")[k], [p, q], 6, 2.0, -0.5, [m.arch(GATE + e, 2.9, 3.4)] if k == 1 else (), top=rough(5.0, k), taper=1.0, bevel=0, grid=1.5)
    n = HALF - 0.4
    for start, end in (((-n, -n), (n, -n)), ((n, -n), (n, GATE - 2.6)), ((n, n), (-n, n)), ((-n, n), (-n, -n))):
        trails.drifted(a, "FLOOR", start, end, height)
    for at, size in (((0, -e, 9), (52, 1, 18)), ((0, e, 9), (52, 1, 18)), ((-e, 0, 9), (1, 52, 18)), ((e, GATE / 2 - 13.8, 9), (1, GATE + 24.4, 18)),
                     ((e, GATE / 2 + 13.8, 9), (1, 24.4 - GATE, 18)), ((e, GATE, 11), (1, 3.2, 14))):
        a.solid(at, size)                                    # nobody climbs out
    for x, y in ((-23, -22.6), (22.6, -22.8), (-23, 22.8), (22.8, 22.2), (-23, -3), (-6.2, -23.4), (23.2, 6)):
        nature.rock(a, x, y, -0.2, (a.rng.uniform(2, 3), a.rng.uniform(1.6, 2.4), a.rng.uniform(1.6, 2.8)), a.rng.uniform(0, 180))
    with a.far():
        for k in range(20):
            turn = k * pi / 10 + a.rng.uniform(-0.1, 0.1)
            far = a.rng.uniform(34, 58) + (30 if abs(turn - 0.5) < 0.6 else 0)          # the ship lies there
            size = a.rng.uniform(8, 16)
            nature.rock(a, cos(turn) * far, sin(turn) * far, -2, (size, size, a.rng.uniform(7, 15)), a.rng.uniform(0, 90))


def hang(a, walls, papers):
    """Fronts on the outside of a house; windows are lit."""
    for side, d, name, width, height, foot in papers:
        x, y, yaw = walls.at(side, d)
        if name in ("kettle", "bunks"):
            expedition.sign(a, name, x, y, walls.z + foot, yaw, width, height, 80)
        else:
            fronts.board(a, name, x, y, walls.z + foot, yaw, width, height, 0.1, 0.02)


def within_walls(walls, side, d, out=0.0):
    """A place on the inside of a wall, as seen from outside; fronts there look into the room."""
    x, y, yaw = walls.at(side, d, -2 * walls.out - out)
    return x, y, yaw + 180


def hut(a, area, surf, ways, views, frame):
    """Four walls under a lid of snow, icicles, a leaf beside each door, a lamp inside."""
    x0, y0, x1, y1 = area
    walls = house(a, *area, 0.06, 3.0, surf, ways, views, parapet=0.25, thick=0.3, frame=frame, roof="FLOOR", taper=0)
    m.wall(a, "FLOOR", [(x0, y0), (x1, y0), (x1, y1), (x0, y1)], 0.2, 0.62, 3.27, closed=True, bevel=0.06, solid=False, under=True)
    e = 0.26
    for start, end in (((x0, y0 - e), (x1, y0 - e)), ((x1 + e, y0), (x1 + e, y1)), ((x1, y1 + e), (x0, y1 + e)), ((x0 - e, y1), (x0 - e, y0))):
        expedition.icicles(a, start, end, 3.29, 7)
    for side, d, *_ in ways:
        x, y, yaw = walls.at(side, d - 1.66, 0.03)
        fronts.board(a, "hatch", x, y, walls.z, yaw, 1.0, 2.6, 0.08)
    lamps(a, walls, ways)
    things.lantern(a, (x0 + x1) / 2, (y0 + y1) / 2, 2.55, "#ffd0a0", 190, chain=0.1)
    return walls


def station(a):
    """Three huts round a small court; each has a door on two sides."""
    doors = ((("s", 2.9), ("e", 2.3)), (("s", 3.0), ("w", 2.2)), (("n", 3.0), ("s", 3.0)))
    windows = ((("w", 2.3), ("n", 2.9)), (("n", 3.0), ("e", 2.2)), (("w", 2.2), ("e", 2.2)))
    built = []
    for area, ways, views, papers in zip(HUTS, doors, windows, HUNG):
        x0, y0, x1, y1 = area
        built.append(hut(a, area, "WALL", ways, views, "white"))
        hang(a, built[-1], papers)
        m.block(a, "DECK", ((x0 + x1) / 2, (y0 + y1) / 2, -0.05), (x1 - x0 + 0.7, y1 - y0 + 0.7, 0.17), bevel=0.03)
        for x in (x0 + 0.05, x1 - 0.05):                     # white corners
            for y in (y0 + 0.05, y1 - 0.05):
                a.model(x, y).box("white", (0.42, 0.42, 3.2), (x, y, 1.65), bevel=0.06)
    for x, y, yaw in ((0.1, -8.2, 0), (0.1, -3.4, 180), (-4.5, 7.4, 180), (5.2, 2.0, 0)):
        expedition.sign(a, "station", x, y, 3.5, yaw, 3.6, 0.6)
    sleep_and_eat(a, built[0])
    listen(a, built[1])
    store(a, built[2])
    mast(a, 0.3, 0.3)
    for x, y in ((-1.7, 6.9), (2.3, 2.4), (-2.7, -3.8), (2.9, -3.8)):
        polar.pennants(a, (0.3, 0.3, 6.2), (x, y, 3.3))


def panel(a, walls, side, d, name, width, height, foot, glow=False):
    x, y, yaw = within_walls(walls, side, d)
    with a.at(x, y, walls.z + foot, yaw) as g:
        fronts.paper(g, name, width, height, (0, -0.04, 0), glow=glow)


def sleep_and_eat(a, walls):
    """The kettle is still warm."""
    things.bed(a, -6.4, 6.3, 0.1, 90)
    things.bed(a, -6.7, 3.7, 0.1, 0, blue=False)
    things.carpet(a, -4.2, 5.0, 0.12, 90)
    things.table(a, -2.6, 6.6, 0.1, size=(1.5, 0.7))
    things.tea(a, -2.6, 6.6, 0.88)
    expedition.stove(a, -2.2, 3.2, 0.1, 4.2)
    panel(a, walls, "n", 1.0, "voyage", 0.8, 1.2, 1.2)
    panel(a, walls, "n", 4.9, "penguin", 0.8, 1.2, 1.2)
    panel(a, walls, "s", 5.0, "chart", 1.2, 0.9, 1.3)


def listen(a, walls):
    """Radio, weather and maps."""
    things.table(a, 7.1, 6.0, 0.1, size=(1.9, 0.7), top="steel")
    things.table(a, 3.3, 6.0, 0.1, size=(1.7, 0.7), top="steel")
    panel(a, walls, "n", 1.1, "radio", 1.8, 1.2, 0.82, True)
    panel(a, walls, "n", 4.9, "weather", 1.7, 1.13, 0.82)
    panel(a, walls, "s", 5.0, "chart", 1.5, 1.12, 1.1)
    panel(a, walls, "s", 1.0, "bear", 0.8, 1.2, 1.1)
    panel(a, walls, "e", 0.8, "cores", 1.2, 0.6, 1.2)
    street.stool(a, 6.8, 5.2, 0.1)
    street.stool(a, 3.4, 5.2, 0.1)


def store(a, walls):
    street.shelves(a, -1.95, -3.98, 0.1, 0, 1.5)
    street.shelves(a, 2.1, -7.6, 0.1, 0, 1.6)
    things.crate(a, -2.2, -7.2, 0.1, 0.9, front="cargo_fish")
    expedition.stove(a, 2.5, -4.2, 0.1, 4.2)
    panel(a, walls, "w", 3.6, "pegboard", 1.2, 0.8, 1.2)
    panel(a, walls, "s", 0.9, "skis", 0.9, 1.35, 0.7)


def lamps(a, walls, doors):
    """One beside each door, to be shot out."""
    for side, d in doors:
        x, y, yaw = walls.at(side, d + 1.45)
        a.mark("lamp", x, y, walls.z + 2.5, yaw + 180)
        a.light(*walls.at(side, d + 1.45, 0.6)[:2], 2.2, "#ff9458", 110, 0.2)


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


def blocks(a):
    """Cover at the height of a shoulder, and what stands between the quarters."""
    for x, y, wide, long, high, yaw in BLOCKS:
        m.block(a, "TRIM", (x, y, -0.1), (wide, long, high), yaw, bevel=0.14)
        polar.drift(a, x, y, (wide * 0.95, long * 0.9, 0.5), yaw, high - 0.04)
    for x0, y0, x1, y1 in RIDGES:
        polar.pinnacles(a, (x0, y0), (x1, y1), surf="DEEP" if x0 < -12 or y0 > 15 else "ICE")
    for x, y in FALLEN:
        polar.pinnacles(a, (x, y - 0.4), (x, y + 0.4), 4.3, 1.5, -DEPTH - 0.1, surf="DEEP")
    for x0, y0, x1, y1 in CARGO:
        expedition.cases(a, (x0, y0), (x1, y1))
    for start, end, papers in SNOW_WALLS:
        expedition.snow_wall(a, start, end, papers)
    expedition.covered(a, COVERED[:2], COVERED[2:])
    expedition.dropped(a, -19.8, 8.2, -DEPTH)


def dig(a):
    """The north-west: what was found in the ice, and the drill that found it."""
    expedition.find(a, FIND[:2], FIND[2:])
    expedition.rack(a, CORES[:2], CORES[2:])
    expedition.derrick(a, -12.6, 10.8, 2.6)
    for x, yaw in ((-3.9, 10), (0.4, -12)):
        expedition.spotlight(a, x, 13.0, yaw)
    for x, y, yaw in ((-7.5, 9.7, 8), (-10.2, 15.4, 4)):
        things.crate(a, x, y, 0.05, 1.1, yaw, "cargo_bone")
    expedition.sign(a, "to_find", -12.6, 8.25, 2.7, 0, 2.0, 0.5, 120, "#8ce8ff")


def depot(a):
    """What the supply ship has left."""
    for x, y, yaw, hue, through in DEPOT:
        polar.container(a, x, y, 0, yaw, hue, through=through)
        if through:
            things.lantern(a, x, y, 2.2, "#ff9c60", 130, 0.1)
    polar.container(a, 6.9, -17.2, 2.6, 8, "yellow", long=4.2)
    for x, y, yaw, load, high in ((-3.9, -22.4, 5, "boxes", 1.0), (5.6, -22.8, 92, "sacks", 1.1), (10.0, -17.6, 4, "boxes", 0.9)):
        works.pallet(a, x, y, 0.04, yaw, load, high)
    works.mast(a, 4.9, -14.3, 5.2, 300, (0, 0.7))
    works.mast(a, -5.0, -22.9, 5.2, 300, (0.7, 0))
    polar.drums(a, 8.0, -12.2, 5)
    polar.dome(a, *DOME)
    x, y = DOME
    for yaw in (-90, 180):
        dx, dy = (-1, 0) if yaw == -90 else (0, 1)
        expedition.sign(a, "hatch", x + dx * 2.52, y + dy * 2.52, 0.05, yaw, 1.0, 1.5, 160)
    works.kiosk(a, 15.9, -22.5, 0, (1.8, 2.2, 2.5), "orange")
    a.light(15.9, -20.7, 2.2, "#ff9458", 240)
    things.crate(a, 20.8, -15.6, 0.05, 1.2, 6, "cargo_teal")


def camp(a):
    """The south-west: where those live who came for the summer and stayed."""
    polar.tent(a, -10.4, -17.6, 80)
    expedition.beds(a, *expedition.turned(-10.4, -17.6, 80, -0.75, 0), 80)
    things.lantern(a, -10.4, -17.6, 1.75, "#ff9c60", 150, 0.1)
    x0, y0, x1, y1 = WORKSHOP
    walls = hut(a, WORKSHOP, "DECK", (("s", 2.6), ("n", 2.6), ("e", 2.4)), (("w", 2.4),), "orange")
    hang(a, walls, (("w", 0.8, "fan", 0.9, 0.9, 1.6), ("w", 4.0, "kettle", 1.1, 0.74, 1.3), ("n", 4.9, "volt", 0.6, 0.6, 1.6), ("e", 4.3, "hose", 0.7, 0.7, 1.0)))
    for place, name, width, high, foot in ((("n", 4.5), "pegboard", 1.5, 1.0, 1.0), (("s", 0.8), "lockers", 1.2, 1.8, 0.1), (("w", 0.8), "gauges", 1.2, 0.5, 1.4), (("s", 4.5), "notes", 1.3, 0.98, 1.1)):
        panel(a, walls, *place, name, width, high, foot)
    things.table(a, -12.9, y1 - 0.55, 0.05, size=(1.5, 0.6), top="steel")
    expedition.stove(a, -9.0, -9.8, 0.05, 4.1)
    works.drum(a, -9.1, -13.2, 0.05, 90, 0.5, 0.7, "orange")
    polar.sledge(a, x0 + 1.2, y0 + 3.0, 20, "orange")
    polar.sledge(a, -4.6, -12.6, 70)
    polar.sledge(a, -11.7, -1.3, 150, "orange")
    expedition.wind_wheel(a, -15.6, -17.6, yaw=30)
    expedition.brazier(a, -8.6, -21.6)
    expedition.snowman(a, -12.7, -22.0, yaw=50)
    things.table(a, -10.8, -21.2, 0.03, 12, (1.9, 0.9), top="palewood")
    things.tea(a, -10.5, -21.1, 0.8)
    for px, py in ((-11.4, -20.3), (-10.2, -20.1), (-11.0, -22.2)):
        street.stool(a, px, py, 0.03)
    things.firewood(a, -12.9, -15.0, 0, 0, 1.3)
    polar.drums(a, -15.4, 4.9, 4)


def shelters(a):
    """Rooms in the rock and in the ice, along the way round."""
    expedition.shelter(a, 0.65 - HALF, 6.9, 90, "orange")
    expedition.shelter(a, -4.1, HALF - 0.65, 0, "teal")


def wreck(a):
    """The east: a freight plane, and those who got out of it."""
    polar.plane(a, 15.2, 4.4, 82)
    expedition.brazier(a, 16.6, 0.9)
    expedition.seats(a, 15.0, 0.3, 150)
    with a.at(18.0, 2.0, 0.02, 10) as g:
        fronts.panel(g, "cockpit", 1.8, 0.9, 0.3, 0.03, (0, 0, 0), (-25, 0, 0))
    for turn in (45, -45):                                   # a cross of cloth, to be seen from the air
        a.model(18.4, -8.2).box("orange", (3.4, 0.5, 0.02), (18.4, -8.2, 0.012), (0, 0, turn + 12), bevel=0)
    expedition.fishing(a, 13.6, -8.8, 25)
    for x, y, yaw in ((9.2, -10.4, -40), (21.9, -7.6, 90), (8.45, 1.98, -60)):
        things.post(a, x, y, 0, 1.9, 0.05, "orange")
        fronts.board(a, "thin_ice", x, y, 1.1, yaw, 0.8, 0.8, 0.12, 0.02, both=True)
    polar.drums(a, 18.8, 11.6)
    a.mark("flicker", 15.6, 2.4, 1.6)


def way_out(a):
    """The north-east: the gate under its sign, and the ship behind it."""
    x = HALF - 0.34
    expedition.sign(a, "aboard", x, GATE, 3.7, -90, 4.5, 1.5, 520, "#70ffb0")
    for side in (-1, 1):
        fronts.board(a, "barrier", x - 0.32, GATE + side * 3.1, 0.9, -90, 2.6, 0.65, 0.12)
        fronts.board(a, "barrier", x - 0.24, GATE + side * 3.1, 2.2, -90, 2.6, 0.65, 0.12)
        polar.pennants(a, (HALF - 0.3, GATE + side * 2.1, 3.9), (HALF - 3.6, GATE + side * 3.4, 2.7))
        things.post(a, HALF - 3.6, GATE + side * 3.4, 0, 2.8, 0.09, "red")
        a.model(HALF - 3.6, GATE).lathe("hot", [(0.08, 0), (0.2, 0.08), (0.2, 0.3), (0.06, 0.42)], (HALF - 3.6, GATE + side * 3.4, 2.8), sides=8, glow=True)
        a.light(HALF - 3.6, GATE + side * 3.4, 2.5, "#ff7048", 380)
        a.light(HALF - 1.2, GATE + side * 2.0, 2.6, "#ff9458", 260)
    gates.double(a, HALF + 0.4, GATE, 0.05, -90, "DoubleSlide", "leaf", 3.4, glow=True)
    expedition.icebreaker(a, 32.0, GATE + 0.5)
    ship, home, found, fallen = ("to_ship", HALF, GATE), ("to_station", 0, 0), ("to_find", -2, 10), ("to_wreck", 14, 3)
    for x, y, arms in ((3.5, -3.2, (fallen, found, ship)), (7.5, 13.8, (home, ship)), (-14.3, -9.0, (home, found)), (16.2, -13.8, (fallen, ship)), (23.1, 11.6, (fallen, ship)), (-17.8, 23.1, (found, ship)), (-23.1, -9.4, (home, ship))):
        expedition.signpost(a, x, y, arms)


def furniture(a):
    things.crate(a, -11.85, 6.4, 0.05, 1.2, 2, "cargo_teal")
    crawler(a, 11.2, -13.8, 60)
    for x, y in ((22.3, -4.0), (10.8, 2.9), (7.9, -8.4), (10.7, -12.3), (15.9, -13.0), (20.7, -10.2)):        # flags mark the way round the pool
        flag(a, x, y, "orange")
    for y in (-18.2, -12.9, -6.6, -1.2, 2.8, 10.4, 14.3, 19.6):                # blue ones along the western way round
        flag(a, -23.1, y, "blue")
    for x in (-18.8, -14.4, -9.0, 0.4, 5.4, 10.6, 16.8, 20.2):                  # red ones along the northern
        flag(a, x, 23.1, "red")
    for x, y in ((9.4, 9.6), (-8.6, 8.4), (5.4, -9.2), (-8.0, -3.6), (22.6, 8.8), (9.5, -20.92), (-22.1, -17.6), (-22.2, 15.8), (13.0, -16.32), (16.2, 15.18)):
        lamp(a, x, y)
    for x, y in ((-23.0, 18.0), (14.9, 23.0), (-7, 22.6), (22.9, 4.3), (-22.4, -12), (4.6, 22.6), (-16.4, -22.4)):
        nature.pine(a, x, y, 0, a.rng.uniform(3.6, 5.2))


def flag(a, x, y, cell):
    g, z = a.model(x, y), height(x, y)
    g.rod(cell, (x, y, z), (x, y, z + 1.7), 0.03, sides=4, caps=False)
    g.sheet(cell, [(x, y, z + 1.7), (x + 0.55, y + 0.1, z + 1.55), (x + 0.5, y + 0.1, z + 1.4), (x, y, z + 1.25)], 1, 1, thick=0.01)


def loose(a):
    """Places for what explodes, breaks and is found."""
    for x, y in ((-3.4, -19.6), (9.8, -9.4), (-10.6, 7.5), (20.8, 5.6), (4.8, 9.2)):
        a.mark("barrel", x, y, height(x, y))
    for x, y in ((-2.6, -15.0), (9.6, -14.4), (14.2, -17.0), (-14.8, -3.0), (-6.6, -5.8), (9.6, 0.6), (-5.8, 14.8), (22.4, 12.6)):
        a.mark("crate", x, y, height(x, y), a.rng.uniform(0, 90))
    for x, y in ((14.6, -4.4), (-21.8, -20.0), (0.0, -1.6), (21.6, 21.8)):
        a.mark("gift", x, y, height(x, y))


def lamp(a, x, y):
    things.post(a, x, y, 0, 2.7, 0.06, "orange")
    a.model(x, y).lathe("hot", [(0.05, 0), (0.15, 0.06), (0.15, 0.30), (0.05, 0.36)], (x, y, 2.66), sides=7, glow=True)
    a.model(x, y).lathe("steel", [(0.24, 0), (0.06, 0.14)], (x, y, 3.02), sides=7)
    a.light(x, y, 2.4, "#ff9458", 240)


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
    dig(a)
    depot(a)
    camp(a)
    shelters(a)
    wreck(a)
    way_out(a)
    furniture(a)
    loose(a)
    a.mark("snow", 0, 0, 2)
    return a
