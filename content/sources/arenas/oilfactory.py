"""An oil harbour in the last light: four tanks round a pump, pipes above the yard, a quay along the open sea."""
from math import cos, pi, sin
from weapons.gear import ATLAS
from . import surfaces
from .kit import gates, masonry as m, things
from .kit.houses import house
from .kit.land import land
from .kit.site import Site
from .kit.steel import catwalk

X, Y = 35.0, 27.5
QUAY = -19.0                        # where the yard ends and the quay begins; the sea lies south of it
EDGE = -24.5
SEA = -3.0
BRIDGE = 4.2                        # height of the pipe bridge
TANKS = ((-14.6, 6.6, 4.2), (-4.2, 13.4, 4.2), (6.2, 6.6, 4.2), (-4.2, -0.8, 3.4))


def ground(a):
    surface = lambda x, y: "FLOOR" if y < QUAY or x > 16 else "PAVING"
    with a.node("ground"):
        land(a, (-X, EDGE, X, Y), lambda x, y: 0.0, surface, ((16,), (QUAY,)), 1.25)
    m.wall(a, "WALL2", [(-X, EDGE), (X, EDGE)], 4.1, 0.6, -4.0, bevel=0.05, solid=False)
    a.model(0, EDGE).box("TRIM", (2 * X, 0.7, 0.3), (0, EDGE + 0.2, 0.1), bevel=0.04)
    a.solid((0, EDGE + 0.2, 0.1), (2 * X, 0.7, 0.3))
    for x in range(-30, 32, 6):                              # bollards
        a.model(x, EDGE).lathe("gunmetal", [(0.24, 0), (0.18, 0.35), (0.32, 0.45), (0.30, 0.6), (0.1, 0.66)], (x, EDGE + 0.7, 0.1), sides=8)
        a.solid((x, EDGE + 0.7, 0.4), (0.5, 0.5, 0.7), kind="cylinder")
    with a.node("sea"):
        a.model(0, 0).sheet("WATER", [(-X, -40, SEA), (X, -40, SEA), (X, EDGE + 1, SEA), (-X, EDGE + 1, SEA)], 6, 2)
    with a.far():                                            # the open sea is no part of the arena: it would stretch its shadows
        for x0, y0, x1, y1 in ((-170, -230, 170, -40), (-170, -40, -X, EDGE + 1), (X, -40, 170, EDGE + 1)):
            a.model(0, 0).sheet("WATER", [(x0, y0, SEA), (x1, y0, SEA), (x1, y1, SEA), (x0, y1, SEA)], 6, 5)


def rim(a):
    """Fences and sheds on land; whoever falls off the quay is lost."""
    m.wall(a, "WALL2", [(X, EDGE), (X, Y)], 5.6, 0.7, 0, coping="TRIM")
    m.wall(a, "WALL", [(X, Y), (-X, Y)], 6.2, 0.7, 0, coping="TRIM")
    gate = 12.0
    m.wall(a, "WALL2", [(-X, Y), (-X, EDGE)], 5.6, 0.7, 0, [m.door(Y - gate, 2.35, 3.5)], coping="TRIM")
    gates.double(a, -X, gate, 0.02, 90, "DoubleSlide", "door_steel", 3.4)
    for at, size in (((0, Y + 0.5, 12), (2 * X + 4, 1, 24)), ((X + 0.5, 0, 12), (1, 2 * Y + 12, 24)), ((-X, 0, 14.6), (1, 2 * Y + 12, 18)), ((0, EDGE - 9, 4), (2 * X + 4, 1, 20)),
                     ((-X - 0.5, EDGE - 4, 4), (1, 10, 20)), ((X + 0.5, EDGE - 4, 4), (1, 10, 20))):
        a.solid(at, size)
    with a.far():
        for x, y, r, high in ((-52, 20, 9, 10), (-50, -6, 9, 10), (52, 30, 10, 12), (-20, 50, 12, 12), (8, 52, 12, 12), (56, 0, 9, 9)):
            a.model(x, y).lathe("TANK", [(r, 0), (r, high), (r * 0.5, high + 1.6), (0.1, high + 2)], (x, y, 0), sides=14)
        for x, y in ((30, 44), (-38, 46), (62, 14)):
            a.model(x, y).lathe("WALL2", [(1.8, 0), (1.1, 30)], (x, y, 0), sides=10)
        ship(a, 60, -120)
        torch(a, -70, -150, 26)


def ship(a, x, y):
    g = a.model(x, y)
    g.prism("PIPE", [(-24, 0), (-27, 5), (27, 5), (22, 0)], 8, (x, y, SEA - 1), (0, 0, 90), bevel=0)
    g.box("white", (7, 8, 7), (x + 18, y, SEA + 7.5), bevel=0)
    g.lathe("orange", [(1.6, 0), (1.4, 4)], (x + 18, y, SEA + 11), sides=8)


def torch(a, x, y, high):
    g = a.model(x, y)
    g.rod("gunmetal", (x, y, SEA), (x, y, high), 0.9, 0.5, 6)
    g.box("rust", (9, 9, 2), (x, y, 4), bevel=0)
    g.lathe("hot", [(0.4, 0), (1.5, 2.0), (1.0, 4.4), (0.05, 7.0)], (x, y, high), sides=8, glow=True)


def tank(a, x, y, r, high=6.4):
    """White and round; a ladder of iron leads nowhere, as nobody may stand on it."""
    a.model(x, y).lathe("TANK", [(r + 0.15, 0), (r + 0.15, 0.3), (r, 0.34), (r, high), (r * 0.55, high + 0.8), (0.05, high + 1.1)], (x, y, 0), sides=20, sharp=50, bevel=0.04)
    for z in (2.2, 4.4):
        a.model(x, y).lathe("silver", [(r + 0.01, z), (r + 0.06, z + 0.04), (r + 0.06, z + 0.14), (r + 0.01, z + 0.18)], (x, y, 0), sides=20, caps=False)
    a.model(x, y).lathe("orange", [(r + 0.03, high - 0.9), (r + 0.03, high - 0.3)], (x, y, 0), sides=20, caps=False)
    a.solid((x, y, 8), (2 * r, 2 * r, 16), kind="cylinder")


def pipes(a, start, end, z=0.7, count=3, r=0.24, surf="PIPE"):
    """Side by side on low feet: cover for those who crouch."""
    (ax, ay), (bx, by) = start, end
    along = abs(bx - ax) > abs(by - ay)
    x, y, long = (ax + bx) / 2, (ay + by) / 2, abs(bx - ax) + abs(by - ay)
    for i in range(count):
        off = (i - (count - 1) / 2) * r * 2.5
        ox, oy = (0, off) if along else (off, 0)
        a.model(x, y).rod(surf, (ax + ox, ay + oy, z), (bx + ox, by + oy, z), r, sides=9)
    wide = count * r * 2.5 + 0.3
    n = max(2, round(long / 4))
    for i in range(n):
        t = (i + 0.5) / n
        px, py = ax + (bx - ax) * t, ay + (by - ay) * t
        a.model(px, py).box("concrete", (0.35, wide, z - r) if along else (wide, 0.35, z - r), (px, py, (z - r) / 2), bevel=0.03)
    a.solid((x, y, (z + r) / 2), (long, wide - 0.2, z + r) if along else (wide - 0.2, long, z + r))


def circle(a):
    """Four tanks round the pump, with pipes between them."""
    for t in TANKS:
        tank(a, *t)
    x, y = -4.2, 6.2
    with a.at(x, y, 0, 45) as g:
        g.box("bluesteel", (1.5, 1.5, 1.3), (0, 0, 0.65), bevel=0.08)
        g.lathe("red", [(0.9, 0), (0.9, 0.14)], (0, 0, 1.9), sides=14)
        g.rod("steel", (0, 0, 1.3), (0, 0, 1.9), 0.12, sides=7)
        for k in range(4):
            g.rod("gunmetal", (cos(k * pi / 2) * 0.7, sin(k * pi / 2) * 0.7, 0.5), (cos(k * pi / 2) * 1.5, sin(k * pi / 2) * 1.5, 0.5), 0.2, sides=8)
    a.solid((x, y, 0.9), (1.9, 1.9, 1.9), (0, 0, 45))
    pipes(a, (-10.4, 1.4), (-10.4, -6.0))
    pipes(a, (2.4, 0.4), (9.8, 0.4))
    pipes(a, (-16.6, 17.6), (-10.0, 17.6), count=2)


def pipe_bridge(a):
    """A narrow way beside the great pipes, from the pump house to the quay; everyone sees who walks there."""
    x = 13.4
    catwalk(a, "DECK", (x, -17.6), (x, 16.2), BRIDGE, 1.8)
    for i in range(3):
        a.model(x, 0).rod("PIPE", (x + 1.4 + i * 0.66, -22, BRIDGE - 0.1), (x + 1.4 + i * 0.66, Y, BRIDGE - 0.1), 0.28, sides=9)
    for y in (-17.2, -9.4, -1.6, 6.2, 13.6):
        for s in (-0.8, 3.2):
            m.block(a, "TRIM", (x + s, y, 0), (0.35, 0.35, BRIDGE - 0.2), bevel=0.03)
        a.model(x, y).box("gunmetal", (4.4, 0.3, 0.25), (x + 1.2, y, BRIDGE - 0.5), bevel=0.03)
    a.solid((x + 2.1, 2.7, BRIDGE - 0.1), (1.9, 49, 0.6))
    m.stairs(a, "DECK", (x, -17.6 - 6.4 + 0.2, 0), 0, 1.7, BRIDGE, 6.2)
    things.ladder(a, x - 1.1 - 0.35, 2.0, 0, BRIDGE, -90, "yellow")


def pump_house(a):
    """Two rooms and a flat roof."""
    x0, y0, x1, y1 = 18.6, 12.4, 30.4, 21.2
    house(a, x0, y0, x1, y1, 0, 3.5, "WALL", (("s", 3.0), ("s", 9.4, 2.4), ("w", 4.4), ("n", 8.6)), (("s", 6.2, 1.6), ("e", 3.0, 1.6), ("n", 3.0)), (("w", 4.4), ("s", 9.4)), parapet=0.9, frame="hazard", roof="PAVING")
    m.wall(a, "WALL2", [(24.4, y0), (24.4, y1)], 3.2, 0.3, 0, [m.door(5.8, 2.4, 2.7)])
    catwalk(a, "DECK", (14.2, 16.8), (x0 - 0.2, 16.8), BRIDGE, 1.7)
    m.stairs(a, "DECK", (x0 + 1.6, 16.8, 3.5), 90, 1.6, BRIDGE - 3.5, 1.5)
    things.ladder(a, x1 + 0.75, 14.6, 0, 3.5, 90, "yellow")
    for x, y in ((21.2, 18.4), (27.6, 18.6)):
        with a.at(x, y, 0, 0) as g:
            g.lathe("green", [(0.75, 0), (0.75, 1.4), (0.4, 1.8), (0.1, 1.85)], sides=12)
            g.rod("copper", (0, 0, 1.8), (0, 0, 3.3), 0.13, sides=7)
        a.solid((x, y, 0.9), (1.5, 1.5, 1.8), kind="cylinder")
        lamp(a, x + 1.2, y - 1.6, 3.0, 90)
    for x, y, z, yaw in ((26.2, 15.4, 3.5, 8), (22.0, 19.4, 3.5, -4), (29.0, 19.6, 3.5, 20)):
        things.crate(a, x, y, z, 1.1, yaw)


def lamp(a, x, y, z, power=140):
    g = a.model(x, y)
    g.rod("black", (x, y, z + 0.45), (x, y, z + 0.2), 0.02, sides=4)
    g.lathe("gunmetal", [(0.34, 0), (0.12, 0.22)], (x, y, z), sides=8)
    g.lathe("hot", [(0.05, -0.06), (0.26, 0.02)], (x, y, z), sides=8, glow=True)
    a.light(x, y, z - 0.3, "#ffc880", power, 0.3)


def tower(a, x, y):
    """The torch: best view of all, and one ladder."""
    top = 6.0
    for sx in (-1.3, 1.3):
        for sy in (-1.3, 1.3):
            a.model(x, y).rod("PIPE", (x + sx, y + sy, 0), (x + sx, y + sy, top + 2.6), 0.16, sides=6)
            a.solid((x + sx, y + sy, top / 2), (0.34, 0.34, top))
    for z in (1.6, 3.8):
        for p, q in (((-1.3, -1.3), (1.3, -1.3)), ((1.3, -1.3), (1.3, 1.3)), ((1.3, 1.3), (-1.3, 1.3)), ((-1.3, 1.3), (-1.3, -1.3))):
            a.model(x, y).rod("PIPE", (x + p[0], y + p[1], z), (x + q[0], y + q[1], z + 1.8), 0.06, sides=5)
    m.block(a, "DECK", (x, y, top - 0.16), (3.6, 3.6, 0.16), bevel=0)
    m.wall(a, "TRIM", [(x - 1.75, y - 1.75), (x + 1.75, y - 1.75), (x + 1.75, y + 1.75), (x - 1.75, y + 1.75)], 0.9, 0.12, top, [dict(s=s, w=1.3, lo=0, hi=0.9) for s in (1.75,)], closed=True, bevel=0.02)
    a.model(x, y).box("rust", (3.9, 3.9, 0.2), (x, y, top + 2.7), bevel=0.04)
    a.model(x, y).rod("gunmetal", (x, y, top + 2.8), (x, y, 13.4), 0.3, 0.2, 7)
    a.model(x, y).lathe("hot", [(0.14, 0), (0.55, 0.7), (0.4, 1.6), (0.03, 2.7)], (x, y, 13.4), sides=8, glow=True)
    a.light(x, y, 13.8, "#ff9030", 900, 0.6)
    things.ladder(a, x, y - 2.2, 0, top, 0, "yellow")


def yard(a):
    """Sheds, stacks and barrels: good cover until one of them burns."""
    m.wall(a, "WALL2", [(-31.4, -2.6), (-20.2, -2.6), (-20.2, -12.6), (-31.4, -12.6)], 3.4, 0.4, 0, [m.door(3.4, 2.4), m.door(9.0), m.door(16.4, 2.6), m.door(25.0, 2.4)], closed=True, frame="darkwood")
    m.wall(a, "WALL", [(-26.0, -2.6), (-26.0, -12.6)], 3.1, 0.3, 0, [m.door(5.4, 2.6, 2.7)])
    with a.node("roof"):
        m.block(a, "TRIM", (-25.8, -7.6, 3.4), (11.8, 10.6, 0.2), bevel=0)
    lamp(a, -28.6, -7.6, 2.9, 100)
    lamp(a, -23.0, -7.6, 2.9, 100)
    for x, y, yaw in ((-29.6, -10.6, 4), (-22.4, -4.4, 12), (-17.4, -8.2, 8), (-16.2, -8.6, 30), (-13.4, -14.6, 0), (4.6, -11.2, 10), (5.9, -11.6, -6), (-6.2, -13.8, 18), (22.4, -4.2, 4), (28.6, -9.2, 12),
                      (29.8, 6.2, 0), (20.2, 7.4, 30), (-30.2, 22.4, 8), (-22.8, 20.2, 0), (0.4, 22.6, 14), (9.2, 19.2, 4), (-27.4, 5.4, 20), (-21.6, -22.2, 4), (-2.0, -21.4, 10), (24.6, -21.8, 0), (9.0, -21.6, 8)):
        things.crate(a, x, y, 0, 1.25, yaw)
    things.crate(a, -16.6, -8.4, 1.25, 1.1, 15)
    pipes(a, (-24.0, 12.0), (-24.0, 2.2), count=4)
    pipes(a, (18.4, -13.6), (31.0, -13.6), count=3)
    pipes(a, (20.6, 2.6), (27.8, 2.6), count=4, surf="TANK")
    pipes(a, (-12.6, -10.6), (-1.6, -10.6), count=3)
    pipes(a, (6.0, -15.8), (6.0, -18.8), count=4)
    for x, y, sx, sy in ((-10.0, -17.2, 5.0, 0.5), (2.0, -17.2, 4.2, 0.5), (-22.0, -16.4, 5.0, 0.5), (25.4, -17.2, 5.6, 0.5), (23.2, -8.6, 0.5, 4.4), (30.2, -3.2, 0.5, 4.0), (-29.6, 16.6, 0.5, 4.6)):
        m.block(a, "WALL", (x, y, 0), (sx, sy, 1.5), bevel=0.05)
    stack(a, 26.2, 7.6, 8)
    stack(a, -18.6, 23.2, 94)
    tanker(a, -16.2, -20.6, 86)
    for x, y in ((-18.6, 0.6), (-30.6, 0.8), (-10.8, 21.6), (10.6, 23.6), (17.2, 8.6), (31.6, -1.0), (18.0, -17.8), (-1.0, -15.4), (-32.8, -18.6)):
        things.post(a, x, y, 0, 4.9, 0.08, "gunmetal")
        lamp(a, x, y, 4.7, 120)


def blast_walls(a):
    """Concrete as high as two men parts the yard, so that one burning tank takes no other one along."""
    door = lambda s, wide=2.6: dict(s=s, w=wide, lo=0, hi=3.0)
    for path, holes in (
            ([(-20.4, 27.2), (-20.4, 15.4)], [door(5.4)]), ([(-34.6, 15.4), (-20.4, 15.4)], [door(9.6)]), ([(-34.6, 1.4), (-20.6, 1.4)], [door(4.4), door(12.4)]),
            ([(-9.4, 27.2), (-9.4, 18.6)], [door(3.0)]), ([(3.4, 27.2), (3.4, 17.8)], [door(6.4)]), ([(3.4, 17.8), (12.0, 17.8)], [door(6.8)]),
            ([(11.4, 17.8), (11.4, -7.6)], [door(5.6), door(16.0), door(22.6)]), ([(-19.4, -7.6), (11.4, -7.6)], [door(4.2), door(15.4, 3.0), door(27.0)]),
            ([(-19.0, 1.4), (-19.0, -7.6)], [door(6.0)]), ([(-7.6, -7.6), (-7.6, -15.0)], [door(3.4)]), ([(3.6, -7.6), (3.6, -14.0)], [door(4.6)]),
            ([(-19.8, -13.0), (-7.6, -15.0)], [door(4.0)]), ([(-34.6, -14.6), (-19.8, -14.6)], [door(3.4), door(11.4)]), ([(16.6, 10.4), (34.6, 10.4)], [door(3.0), door(13.4)]),
            ([(16.8, -0.6), (34.6, -0.6)], [door(5.0), door(15.4)]), ([(16.8, -6.0), (16.8, 10.4)], [door(3.0), door(11.4)]), ([(17.0, -15.4), (22.4, -15.4)], []), ([(28.6, -15.4), (34.6, -15.4)], [door(2.4)])):
        m.wall(a, "WALL2", path, 3.0, 0.45, -0.05, holes, coping="TRIM", bevel=0.06)
    for x, y, yaw in ((-27.4, -22.4, 90), (-6.2, -21.2, 90), (9.8, -22.6, 90), (23.4, -21.0, 90)):
        container(a, x, y, yaw)


def container(a, x, y, yaw, long=4.2):
    """On the quay, waiting for a ship."""
    with a.at(x, y, 0, yaw) as g:
        colour = a.rng.choice(("red", "orange", "teal", "blue"))
        g.box(colour, (long, 2.3, 2.6), (0, 0, 1.34), bevel=0.05)
        for k in range(9):
            for side in (-1, 1):
                g.box(colour, (0.12, 0.08, 2.3), ((k - 4) * long / 9.4, side * 1.17, 1.34), bevel=0)
        for sx in (-1, 1):
            g.box("steel", (0.16, 2.42, 2.68), (sx * long / 2, 0, 1.34), bevel=0.03)
    a.solid((x, y, 1.34), (long, 2.4, 2.68), (0, 0, yaw))


def stack(a, x, y, yaw):
    """Spare pipes."""
    with a.at(x, y, 0, yaw) as g:
        for row in range(3):
            for i in range(4 - row):
                g.rod("rust" if (i + row) % 3 else "steel", (-2.2, -0.9 + (i + row * 0.5) * 0.6, 0.3 + row * 0.52), (2.2, -0.9 + (i + row * 0.5) * 0.6, 0.3 + row * 0.52), 0.29, sides=8)
    a.solid((x, y, 0.75), (4.4, 2.3, 1.5), (0, 0, yaw))


def tanker(a, x, y, yaw):
    with a.at(x, y, 0, yaw) as g:
        for sx in (-0.95, 0.95):
            for sy in (-2.5, 1.5, 2.6):
                g.lathe("rubber", [(0.48, -0.16), (0.48, 0.16)], (sx, sy, 0.48), (0, 90, 0), 10)
        g.box("gunmetal", (1.8, 7.0, 0.3), (0, 0, 0.85), bevel=0.04)
        g.lathe("silver", [(0.9, -2.4), (1.15, -2.2), (1.15, 2.2), (0.9, 2.4)], (0, 1.0, 2.1), (90, 0, 0), 14)
        g.lathe("red", [(1.17, -0.5), (1.17, 0.5)], (0, 1.0, 2.1), (90, 0, 0), 14, caps=False)
        g.box("red", (2.2, 1.7, 1.9), (0, -2.6, 1.85), bevel=0.12, taper=0.92)
        g.box("glass", (1.98, 1.74, 0.7), (0, -2.62, 2.25), bevel=0.04)
    a.solid((x, y, 1.6), (2.3, 7.0, 3.2), (0, 0, yaw))


def build():
    a = Site((2 * X, 2 * Y), surfaces.sizes("oilfactory"), ATLAS, grid=1.0, seed=6)
    ground(a)
    rim(a)
    circle(a)
    pipe_bridge(a)
    pump_house(a)
    tower(a, 26.0, -9.4)
    yard(a)
    blast_walls(a)
    return a
