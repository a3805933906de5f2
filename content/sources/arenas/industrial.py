"""A factory whose machines never stopped: a hall with a furnace and catwalks, a yard of containers, a saw line, a loading dock."""
from math import cos, pi, sin
from weapons.gear import ATLAS
from . import surfaces
from .kit import gates, masonry as m, things
from .kit.land import land
from .kit.site import Site
from .kit.steel import catwalk

X, Y = 32.5, 25.0
HALL = (-12.0, -11.0, 14.0, 13.0)
HIGH = 7.6                          # of the hall
WALK = 3.7                          # where the catwalks hang
LONG = 5.2                          # of a container; they are 2.3 wide and 2.4 high


def ground(a):
    with a.node("ground"):
        land(a, (-X, -Y, X, Y), lambda x, y: 0.0, lambda x, y: "FLOOR" if HALL[0] < x < HALL[2] and HALL[1] < y < HALL[3] or x > 16.5 else "PAVING", ((HALL[0], HALL[2], 16.5), (HALL[1], HALL[3])), 1.2)


def rim(a):
    """Other halls all round; the way out lies behind the dock."""
    gate = 6.0
    for path, surf, high, holes in (([(-X, -Y), (X, -Y)], "WALL2", 6.4, ()), ([(X, -Y), (X, Y)], "WALL", 7.4, [m.door(gate + Y, gates.LEAF["SingleSlide"] + 0.1, 3.4)]),
                                    ([(X, Y), (-X, Y)], "WALL", 7.0, ()), ([(-X, Y), (-X, -Y)], "WALL2", 6.4, ())):
        m.wall(a, surf, path, high, 0.8, -0.05, holes, coping="TRIM")
    gates.single(a, X, gate, 0.02, -90, "SingleSlide", "door_steel", 3.4)
    for at, size in (((0, -Y - 0.6, 12), (2 * X + 4, 1, 24)), ((0, Y + 0.6, 12), (2 * X + 4, 1, 24)), ((-X - 0.6, 0, 12), (1, 2 * Y + 4, 24)), ((X + 0.1, 0, 14.5), (1, 2 * Y + 4, 16))):
        a.solid(at, size)
    with a.far():
        for x, y, sx, sy, high in ((-20, 34, 30, 14, 11), (16, 36, 26, 16, 14), (-44, 4, 18, 34, 10), (46, -10, 22, 40, 12), (0, -38, 60, 18, 10)):
            a.model(x, y).box("WALL", (sx, sy, high), (x, y, high / 2), bevel=0)
        for x, y, high in ((-26, 40, 30), (-18, 42, 26), (40, 32, 34), (-46, -26, 28)):                # chimneys
            a.model(x, y).lathe("WALL2", [(2.4, 0), (1.7, high), (1.9, high), (1.9, high + 0.8), (1.3, high + 0.8)], (x, y, 0), sides=12)
            a.model(x, y).lathe("red", [(1.84, high - 3), (1.8, high - 1.4)], (x, y, 0), sides=12, caps=False)


def hall(a):
    x0, y0, x1, y1 = HALL
    w, d = x1 - x0, y1 - y0
    ways = [m.door(6.0, 4, 3.6), m.door(20.0, 3, 3.2), m.door(w + 6.0, 4.4, 3.8), m.door(w + 19.0, 3, 3.2), m.door(w + d + 7.0, 4, 3.6), m.door(2 * w + d + 5.0, 3, 3.2), m.door(2 * w + d + 17.4, 4.4, 3.8)]
    high = [dict(s=s, w=w_, lo=WALK, hi=WALK + 2.7) for s, w_ in ((13.0, 1.8), (w + d + 13.0, 1.8))]
    light = [dict(s=s, w=4.4, lo=5.2, hi=6.6) for s in (6, 20, w + d + 6, w + d + 20, w + 6, w + 18, 2 * w + d + 6, 2 * w + d + 18)]
    m.wall(a, "WALL", [(x0, y0), (x1, y0), (x1, y1), (x0, y1)], HIGH, 0.5, 0, ways + high + light, closed=True, bevel=0.05, frame="hazard")
    with a.node("roof"):
        for i in range(5):                                   # beams with light between them
            x = x0 + (i + 0.5) * w / 5
            m.block(a, "ROOF", (x, (y0 + y1) / 2, HIGH), (w / 5 - 1.3, d + 0.4, 0.25), bevel=0)
            a.model(x, 0).box("steel", (0.3, d, 0.5), (x0 + i * w / 5 + 0.1, (y0 + y1) / 2, HIGH - 0.2), bevel=0)
    a.solid(((x0 + x1) / 2, (y0 + y1) / 2, HIGH + 0.12), (w, d, 0.25))
    furnace(a, 1.0, 1.0)
    crane(a, x0, y0, x1, y1)
    catwalks(a)
    for x, y, yaw in ((-8.4, -6.6, 0), (-7.0, 8.6, 90), (9.8, -7.6, 12)):
        machine(a, x, y, yaw)
    for x, y in ((-3.6, -8.2), (6.2, 9.6), (10.6, 5.2), (-9.8, 2.4), (-3.4, 5.4)):
        things.crate(a, x, y, 0, 1.2, a.rng.uniform(-10, 10))
    for x, y in ((-6, -5), (8, -5), (-6, 7), (8, 7)):
        lamp(a, x, y, 6.4)


def furnace(a, x, y):
    """It glows in the middle of the hall, and its chimney stands above all roofs."""
    g = a.model(x, y)
    g.lathe("WALL2", [(2.3, 0), (2.3, 1.9), (1.7, 3.0), (0.95, 3.8), (0.85, 15.5), (1.05, 15.6), (1.05, 16.2), (0.7, 16.2)], (x, y, 0), sides=12, bevel=0.05, sharp=40)
    for z in (0.25, 1.7):
        g.lathe("gunmetal", [(2.34, z), (2.4, z + 0.05), (2.4, z + 0.25), (2.34, z + 0.3)], (x, y, 0), sides=12, caps=False)
    for k in range(4):
        turn = pi / 4 + k * pi / 2
        cx, cy, yaw = x + cos(turn) * 2.24, y + sin(turn) * 2.24, turn * 180 / pi + 90
        with a.at(cx, cy, 0, yaw) as f:
            f.box("black", (1.3, 0.3, 1.1), (0, 0, 1.0), bevel=0.06)
            f.box("hot", (1.0, 0.34, 0.7), (0, 0, 0.98), bevel=0, glow=True)
            for i in range(4):
                f.box("gunmetal", (0.07, 0.4, 0.8), (-0.36 + i * 0.24, 0, 0.98), bevel=0)
        a.light(x + cos(turn) * 3.0, y + sin(turn) * 3.0, 1.0, "#ff7a20", 170, 0.3)
    a.solid((x, y, 1.5), (4.6, 4.6, 3.0), kind="cylinder")
    a.solid((x, y, 5.5), (1.9, 1.9, 5.0), kind="cylinder")


def crane(a, x0, y0, x1, y1):
    g = a.model(0, 0)
    for y in (y0 + 0.7, y1 - 0.7):
        g.box("gunmetal", (x1 - x0 - 0.6, 0.3, 0.4), ((x0 + x1) / 2, y, 6.6), bevel=0.03)
    for x in (-5.6, -4.8):
        g.box("orange", (0.3, y1 - y0 - 1.4, 0.6), (x, (y0 + y1) / 2, 6.95), bevel=0.04)
    g.box("orange", (1.5, 1.4, 0.6), (-5.2, -3, 6.4), bevel=0.08)
    g.rod("black", (-5.2, -3, 6.2), (-5.2, -3, 4.7), 0.03, sides=4)
    g.box("hazard", (0.5, 0.3, 0.5), (-5.2, -3, 4.5), bevel=0.08)


def catwalks(a):
    """Two ways across the hall and one along its north wall; stairs in the west, ladders in the yard."""
    x0, y0, x1, y1 = HALL
    catwalk(a, "GRATE", (x0 + 0.3, 9.6), (x1 - 0.3, 9.6), WALK, rails=(-1,))
    catwalk(a, "GRATE", (1.0, y0 - 5.0), (1.0, -2.6), WALK)
    catwalk(a, "GRATE", (1.0, 4.6), (1.0, 8.7), WALK)
    catwalk(a, "GRATE", (-3.8, -1.8), (-3.8, 8.7), WALK, rails=(-1,))
    catwalk(a, "GRATE", (5.8, -1.8), (5.8, 8.7), WALK, rails=(1,))
    catwalk(a, "GRATE", (-4.6, -2.6), (6.6, -2.6), WALK, rails=())
    catwalk(a, "GRATE", (1.0, y1 - 3.4), (1.0, y1 + 5.4), WALK)
    m.stairs(a, "GRATE", (-10.9, 1.0, 0), 0, 1.6, WALK, 7.7)
    for x, y, high in ((1.0, y0 - 4.4, WALK), (1.0, y1 + 5.0, WALK), (-3.8, 4, WALK), (5.8, 4, WALK), (12.6, 9.6, WALK)):
        for s in (-0.7, 0.7):
            things.post(a, x + s, y, 0, high - 0.1, 0.08, "gunmetal")
    things.ladder(a, 1.0, y0 - 5.4, 0, WALK, 0, "yellow")
    things.ladder(a, 1.0, y1 + 5.8, 0, WALK, 180, "yellow")
    control_room(a)


def control_room(a):
    """A box of glass in the hall's corner."""
    x0, y0, x1, y1 = 8.6, 4.2, 13.7, 8.7
    m.block(a, "GRATE", ((x0 + x1) / 2, (y0 + y1) / 2, WALK - 0.2), (x1 - x0, y1 - y0, 0.2), bevel=0)
    holes = [m.door(2.6, 1.7, 2.6), dict(s=5.1 + 2.2, w=3.4, lo=1.0, hi=2.2), m.door(5.1 + 4.5 + 2.6, 1.7, 2.6), dict(s=5.1 * 2 + 4.5 + 2.2, w=3.4, lo=1.0, hi=2.2)]
    m.wall(a, "TRIM", [(x0, y0), (x1, y0), (x1, y1), (x0, y1)], 2.9, 0.2, WALK, holes, closed=True, frame="white", bevel=0.03)
    with a.node("roof"):
        m.block(a, "ROOF", ((x0 + x1) / 2, (y0 + y1) / 2, WALK + 2.9), (x1 - x0 + 0.3, y1 - y0 + 0.3, 0.16), bevel=0)
    catwalk(a, "GRATE", (8.6, 3.4), (13.7, 3.4), WALK, 1.6, (-1,))
    catwalk(a, "GRATE", (6.6, 3.4), (8.6, 3.4), WALK, 1.6, ())
    with a.at(12.9, 6.4, WALK, 90) as g:
        g.box("steel", (3.0, 0.7, 0.9), (0, 0, 0.45), bevel=0.04)
        for i in range(4):
            g.box(("toxic", "hot", "plasma", "toxic")[i], (0.5, 0.05, 0.3), (-1.05 + i * 0.7, 0.1, 1.1), (20, 0, 0), bevel=0, glow=True)
    a.solid((12.9, 6.4, WALK + 0.5), (0.7, 3.0, 1.0))
    lamp(a, 11.2, 6.4, WALK + 2.7, 50)


def machine(a, x, y, yaw):
    with a.at(x, y, 0, yaw) as g:
        g.box("bluesteel", (2.6, 1.6, 1.3), (0, 0, 0.65), bevel=0.07)
        g.box("steel", (1.0, 1.2, 1.1), (-0.6, 0, 1.8), bevel=0.06)
        g.lathe("hazard", [(0.45, -0.1), (0.45, 0.1)], (0.7, -0.84, 0.7), (90, 0, 0), 10)
        g.box("hot", (0.3, 0.05, 0.12), (-0.6, -0.62, 2.1), bevel=0, glow=True)
        g.rod("copper", (0.9, 0.4, 1.3), (0.9, 0.4, 3.2), 0.12, sides=7)
    a.solid((x, y, 1.1), (2.6, 1.6, 2.2), (0, 0, yaw))


def lamp(a, x, y, z, power=160):
    g = a.model(x, y)
    g.rod("black", (x, y, z + 0.9), (x, y, z + 0.25), 0.02, sides=4)
    g.lathe("gunmetal", [(0.45, 0), (0.14, 0.28)], (x, y, z), sides=9)
    g.lathe("cream", [(0.05, -0.06), (0.36, 0.02)], (x, y, z), sides=9, glow=True)
    a.light(x, y, z - 0.35, "#fff0d4", power, 0.3)


def container(a, x, y, z=0.0, upright=False, surf="RED", open_=False):
    """Steel boxes; an open one is a way through."""
    size = (2.3, LONG, 2.4) if upright else (LONG, 2.3, 2.4)
    if not open_:
        m.block(a, surf, (x, y, z), size, bevel=0.05)
    else:
        g, (sx, sy, sz) = a.model(x, y), size
        sides = ((-sx / 2 + 0.06, 0, 0.12, sy), (sx / 2 - 0.06, 0, 0.12, sy)) if upright else ((0, -sy / 2 + 0.06, sx, 0.12), (0, sy / 2 - 0.06, sx, 0.12))
        for ox, oy, wx, wy in sides:
            m.block(a, surf, (x + ox, y + oy, z), (wx, wy, sz), bevel=0)
        m.block(a, surf, (x, y, z + sz - 0.1), (sx, sy, 0.1), bevel=0)
        g.box("wood", (sx - 0.2, sy - 0.2, 0.04), (x, y, z + 0.02), bevel=0)
    for cx in (-1, 1):
        for cy in (-1, 1):
            a.model(x, y).box("steel", (0.16, 0.16, 2.46), (x + cx * (size[0] / 2 - 0.04), y + cy * (size[1] / 2 - 0.04), z + 1.22), bevel=0)


def yard(a):
    """A maze of containers, two metres between them; some stand on others."""
    rows = (
        (-29.0, -20.4, 0, "BLUE", 0), (-22.4, -20.4, 0, "RED", 1), (-16.0, -20.8, 1, "YELLOW", 0), (-29.6, -14.6, 1, "RED", 0), (-25.2, -15.4, 0, "YELLOW", 0), (-18.8, -14.4, 0, "BLUE", 0),
        (-25.4, -10.4, 0, "BLUE", 1), (-18.6, -9.6, 0, "RED", 0), (-29.8, -6.4, 1, "YELLOW", 1), (-24.0, -5.4, 1, "RED", 0), (-18.6, -4.6, 1, "BLUE", 0), (-27.6, 0.2, 0, "BLUE", 0),
        (-20.4, 1.4, 0, "YELLOW", 1), (-29.8, 5.6, 1, "RED", 0), (-24.6, 6.0, 0, "RED", 0), (-17.0, 6.6, 1, "BLUE", 0), (-22.2, 10.8, 1, "YELLOW", 0), (-27.2, 12.4, 0, "BLUE", 1),
        (-17.4, 13.8, 0, "RED", 0), (-28.8, 17.6, 0, "YELLOW", 0), (-22.0, 18.4, 0, "BLUE", 0), (-15.4, 19.4, 1, "YELLOW", 0))
    for x, y, upright, surf, through in rows:
        container(a, x, y, 0, upright, surf, through)
    for x, y, upright, surf in ((-25.2, -15.4, 0, "RED"), (-24.0, -5.4, 1, "BLUE"), (-24.6, 6.0, 0, "YELLOW"), (-17.4, 13.8, 0, "BLUE"), (-22.0, 18.4, 0, "RED")):
        container(a, x, y, 2.46, upright, surf)
    for x, y, yaw in ((-21.6, -12.0, 5), (-15.0, -12.6, 20), (-26.6, -2.6, 8), (-14.4, 1.6, 0), (-20.0, 8.6, 12), (-25.0, 15.0, 3), (-13.8, 16.2, 0)):
        things.crate(a, x, y, 0, 1.2, yaw)
    for x, y in ((-20.6, -17.6), (-27.6, -8.8), (-21.6, -1.6), (-14.2, 9.4), (-25.4, 9.2), (-19.2, 16.0)):
        mast(a, x, y)


def mast(a, x, y):
    things.post(a, x, y, 0, 5.6, 0.09, "gunmetal")
    a.model(x, y).box("steel", (0.9, 0.3, 0.2), (x, y, 5.65), bevel=0.03)
    a.model(x, y).box("cream", (0.8, 0.24, 0.05), (x, y, 5.53), bevel=0, glow=True)
    a.light(x, y, 5.2, "#fff0d4", 120, 0.3)


def saw_line(a):
    """A short cut in the south: a belt between running blades."""
    m.wall(a, "WALL2", [(-8.0, -16.2), (12.0, -16.2)], 2.6, 0.4, 0, [m.door(2.0), m.door(10.0, 2.4), m.door(18.2)], coping="TRIM")
    m.wall(a, "WALL2", [(-8.0, -21.6), (12.0, -21.6)], 2.6, 0.4, 0, [m.door(4.0), m.door(16.0)], coping="TRIM")
    a.model(2, -19).box("gunmetal", (19.0, 1.6, 0.3), (2, -18.9, 0.15), bevel=0.04)
    a.model(2, -19).box("rubber", (19.0, 1.2, 0.06), (2, -18.9, 0.33), bevel=0)
    a.solid((2, -18.9, 0.18), (19.0, 1.6, 0.36))
    for x in (-3.0, 7.0):
        a.mark("blade", x, -18.9, 1.2, 0, (0.3, 1.9, 1.9))
        for s in (-1, 1):
            m.block(a, "TRIM", (x, -18.9 + s * 1.35, 0), (0.5, 0.5, 2.3), bevel=0.04)
        a.model(x, -19).box("hazard", (0.5, 3.2, 0.35), (x, -18.9, 2.45), bevel=0.04)
    for x in (-6.2, 10.4):
        logs(a, x, -24.0 + 0.8)


def logs(a, x, y):
    for row in range(3):
        for i in range(4 - row):
            a.model(x, y).rod("bark", (x - 1.6, y - 0.7 + (i + row * 0.5) * 0.46, 0.22 + row * 0.4), (x + 1.6, y - 0.7 + (i + row * 0.5) * 0.46, 0.22 + row * 0.4), 0.23, sides=7)
    a.solid((x, y, 0.6), (3.2, 1.8, 1.2))


def dock(a):
    """A platform with lorries before it; the gate lies behind."""
    m.block(a, "TRIM", (24.0, -9.0, 0), (8.0, 10.0, 1.1), bevel=0.05)
    m.stairs(a, "TRIM", (24.0, -2.0 + 0.2, 0), 180, 3.0, 1.1, 2.2)
    m.stairs(a, "TRIM", (18.0, -9.0, 0), -90, 3.0, 1.1, 2.0)
    m.wall(a, "WALL", [(20.2, -13.8), (27.8, -13.8), (27.8, -4.2)], 3.6, 0.3, 1.1, [m.door(3.6, 2.4), m.door(12.6, 2.6)], frame="hazard")
    with a.node("roof"):
        m.block(a, "ROOF", (24.0, -9.0, 4.7), (8.4, 10.4, 0.2), bevel=0)
    for x, y in ((20.3, -4.3), (20.3, -13.6)):
        things.post(a, x, y, 1.1, 3.6, 0.12, "yellow")
    m.stairs(a, "TRIM", (30.0, -7.2, 0), 90, 2.6, 1.1, 2.0)
    m.stairs(a, "TRIM", (23.8, -16.2, 0), 0, 2.4, 1.1, 2.2)
    for x, y, z, yaw in ((22.6, -11.8, 1.1, 4), (25.6, -7.0, 1.1, 12), (22.8, -6.6, 1.1, -6), (20.0, 2.6, 0, 8), (27.4, 0.8, 0, 0), (27.4, 0.8, 1.2, 14), (18.4, -18.6, 0, 5), (28.6, -20.8, 0, 0)):
        things.crate(a, x, y, z, 1.2, yaw)
    lorry(a, 22.0, 8.6, 90)
    lorry(a, 24.6, 17.2, 78)
    container(a, 19.0, 20.6, 0, 1, "BLUE")
    container(a, 28.8, 12.4, 0, 1, "RED", True)
    container(a, 11.0, 19.4, 0, 0, "YELLOW")
    container(a, 3.4 - 9.0, 18.8, 0, 0, "RED", True)
    lamp(a, 24, -9, 4.2, 120)
    for x, y in ((18.0, 14.2), (30.6, 4.6), (30.2, -16.0), (16.6, -5.8)):
        mast(a, x, y)


def lorry(a, x, y, yaw):
    with a.at(x, y, 0, yaw) as g:
        for sx in (-1.0, 1.0):
            for sy in (-2.6, 1.6, 2.7):
                g.lathe("rubber", [(0.5, -0.17), (0.5, 0.17)], (sx, sy, 0.5), (0, 90, 0), 10)
        g.box("gunmetal", (1.9, 7.0, 0.3), (0, 0, 0.85), bevel=0.04)
        g.box("cloth", (2.4, 4.8, 2.1), (0, 1.0, 2.05), bevel=0.14)
        g.box("orange", (2.3, 1.7, 1.9), (0, -2.6, 1.85), bevel=0.12, taper=0.92)
        g.box("glass", (2.06, 1.74, 0.7), (0, -2.62, 2.25), bevel=0.04)
        for s in (-1, 1):
            g.box("cream", (0.34, 0.05, 0.22), (s * 0.8, -3.47, 1.2), bevel=0, glow=True)
    a.solid((x, y, 1.55), (2.4, 7.0, 3.1), (0, 0, yaw))


def build():
    a = Site((2 * X, 2 * Y), surfaces.sizes("industrial"), ATLAS, grid=1.0, seed=4)
    ground(a)
    rim(a)
    hall(a)
    yard(a)
    saw_line(a)
    dock(a)
    return a
