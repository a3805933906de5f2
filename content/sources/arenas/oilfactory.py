"""An oil harbour in the last light: four tanks round a pump, pipes above the yard, a quay along the open sea."""
from math import cos, pi, sin
from weapons.gear import ATLAS
from . import surfaces
from .kit import fronts, gates, harbour, masonry as m, things, works
from .kit.harbour import SEA
from .kit.houses import house
from .kit.land import land
from .kit.site import Site
from .kit.steel import catwalk

X, Y = 35.0, 27.5
QUAY = -17.2                        # where the yard ends and the quay begins; the sea lies south of it
EDGE = -24.5
BRIDGE = 4.2                        # height of the pipe bridge
GATE = 12.0
TANKS = ((-14.6, 6.6, 4.2, "one", -90), (-4.2, 13.4, 4.2, "two", 0), (6.2, 6.6, 4.2, "three", 90), (-4.2, -0.8, 3.4, "four", 0))
DOOR = 2.4


def way(s, wide=2.6, high=3.0):
    """A hole in a wall, wide enough for two."""
    return m.door(s, wide, high)


def ground(a):
    surface = lambda x, y: "FLOOR" if y < QUAY or x > 17 and y > 10.4 or x < -23 and -13.4 < y < -5 else "PAVING"
    with a.node("ground"):
        land(a, (-X, EDGE, X, Y), lambda x, y: 0.0, surface, ((-23, 17), (-13.4, -5, 10.4, QUAY)), 1.25)
    m.wall(a, "WALL2", [(-X, EDGE), (X, EDGE)], 4.1, 0.6, -4.0, bevel=0.05, solid=False)
    a.model(0, EDGE).box("TRIM", (2 * X, 0.7, 0.3), (0, EDGE + 0.2, 0.1), bevel=0.04)
    a.solid((0, EDGE + 0.2, 0.1), (2 * X, 0.7, 0.3))
    with a.node("sea"):
        a.model(0, 0).sheet("WATER", [(-X, -40, SEA), (X, -40, SEA), (X, EDGE + 1, SEA), (-X, EDGE + 1, SEA)], 6, 2)
    with a.far():                                            # the open sea is no part of the arena: it would stretch its shadows
        for x0, y0, x1, y1 in ((-170, -230, 170, -40), (-170, -40, -X, EDGE + 1), (X, -40, 170, EDGE + 1)):
            a.model(0, 0).sheet("WATER", [(x0, y0, SEA), (x1, y0, SEA), (x1, y1, SEA), (x0, y1, SEA)], 6, 5)


def rim(a):
    """Fences and sheds on land; whoever falls off the quay is lost."""
    m.wall(a, "WALL2", [(X, EDGE), (X, Y)], 5.6, 0.7, 0, coping="TRIM")
    m.wall(a, "WALL", [(X, Y), (-X, Y)], 6.2, 0.7, 0, coping="TRIM")
    m.wall(a, "WALL2", [(-X, Y), (-X, EDGE)], 5.6, 0.7, 0, [m.door(Y - GATE, 2.35, 3.5)], coping="TRIM")
    gates.double(a, -X, GATE, 0.02, 90, "DoubleSlide", "door_steel", 3.4)
    for at, size in (((0, Y + 0.5, 12), (2 * X + 4, 1, 24)), ((X + 0.5, 0, 12), (1, 2 * Y + 12, 24)), ((-X, 0, 14.6), (1, 2 * Y + 12, 18)), ((0, EDGE - 9, 4), (2 * X + 4, 1, 20)),
                     ((-X - 0.5, EDGE - 4, 4), (1, 10, 20)), ((X + 0.5, EDGE - 4, 4), (1, 10, 20))):
        a.solid(at, size)
    with a.far():
        for x, y, r, high in ((-52, 20, 9, 10), (-50, -6, 9, 10), (52, 30, 10, 12), (-20, 50, 12, 12), (8, 52, 12, 12), (56, 0, 9, 9)):
            a.model(x, y).lathe("TANK", [(r, 0), (r, high), (r * 0.5, high + 1.6), (0.1, high + 2)], (x, y, 0), sides=14)
        for x, y in ((30, 44), (-38, 46), (62, 14)):
            a.model(x, y).lathe("WALL2", [(1.8, 0), (1.1, 30)], (x, y, 0), sides=10)
        harbour.ship(a, 60, -120)
        harbour.torch(a, -70, -150, 26)


def traces(a):
    """What years of work have left on walls and ground."""
    works.facade(a, (X - 0.36, Y - 0.4), (-X + 0.5, Y - 0.36), 6.2, ("panes_lit", "drop", "panes", "vent"), 5.8, skip=(7, 8, 10, 11))
    works.facade(a, (X - 0.36, -16.0), (X - 0.36, Y), 5.6, ("panes", "smoke", "fire"), 5.4, skip=(3,))
    works.facade(a, (-X + 0.36, 8.2), (-X + 0.36, -5), 5.6, ("gauges",), 6, skip=(1, 2))
    for y in (-23.3, -18.3):
        for x0, x1 in ((-18.2, 3.2), (6.0, 12.4), (14.4, 20.8), (23.6, X - 0.5)):
            works.rail(a, (x0, y), (x1, y))
    for x, y, r in ((-6.8, 4.4, 1.1), (-1.4, 7.8, 0.8), (-22.0, 8.0, 1.3), (-14.6, -1.0, 0.9), (1.6, 19.0, 1.0), (8.8, 1.0, 0.8), (11.2, -8.8, 1.2), (21.6, -10.4, 1.4), (30.0, -7.4, 1.0), (24.8, 9.8, 1.1), (18.0, 24.0, 1.2), (29.0, 24.4, 0.9),
                    (-26.8, -16.2, 1.2), (-10.8, -18.0, 1.0), (0.6, -21.0, 1.1), (-14.0, -10.6, 1.0), (-31.0, 13.4, 1.1), (-8.0, 21.0, 0.8), (26.4, 18.8, 0.7)):
        works.stain(a, x, y, r)
    for start, end in (((-33.6, 9.6), (-26.4, 9.6)), ((-33.6, 14.4), (-26.4, 14.4)), ((17.4, 11.2), (34.0, 11.2)), ((-9.0, 19.2), (-0.4, 19.2)), ((17.4, -14.9), (29.0, -14.9)), ((-23.0, -16.0), (-33.8, -16.0))):
        works.line(a, start, end)
    for start, end in (((-33, 12), (-25.6, 12)), ((-17.0, -20.9), (2.6, -20.9)), ((24.4, -21.2), (34, -21.2))):
        works.line(a, start, end, 0.2, "white", dash=1.4)


def circle(a):
    """Four tanks round the pump."""
    for x, y, r, number, face in TANKS:
        works.silo(a, x, y, r, 7.2, number=number, face=face)
    x, y = -4.2, 6.2
    with a.at(x, y, 0, 45) as g:
        g.box("concrete", (2.6, 2.6, 0.2), (0, 0, 0.1), bevel=0.03)
        g.box("bluesteel", (1.5, 1.5, 1.3), (0, 0, 0.75), bevel=0.08)
        g.rod("steel", (0, 0, 1.3), (0, 0, 2.9), 0.3, 0.22, sides=8)
        g.lathe("red", [(0.8, -0.05), (0.9, -0.05), (0.9, 0.06), (0.8, 0.06), (0.8, -0.05)], (0, 0, 2.1), sides=14, caps=False)
        for k in range(4):
            c, s = cos(k * pi / 2), sin(k * pi / 2)
            g.rod("red", (0, 0, 2.1), (c * 0.85, s * 0.85, 2.1), 0.05, sides=4)
            g.rod("PIPE", (c * 0.7, s * 0.7, 0.5), (c * 3.0, s * 3.0, 0.5), 0.2, sides=8)
            fronts.paper(g, "gauges", 1.1, 0.45, (s * 0.77, -c * 0.77, 0.8), (0, 0, k * 90))
    a.solid((x, y, 1.45), (1.9, 1.9, 2.9), (0, 0, 45))
    for k in range(4):
        t = pi / 4 + k * pi / 2
        a.solid((x + cos(t) * 1.9, y + sin(t) * 1.9, 0.35), (2.2, 0.4, 0.7), (0, 0, 45 + k * 90))


def pipe_bridge(a):
    """A narrow way beside the great pipes, from the pump house to the quay. They cover it from the east but for the middle, where they run below."""
    x, low, high = 13.4, -7.0, 4.0
    catwalk(a, "DECK", (x, -17.6), (x, 15.9), BRIDGE, 1.8)
    catwalk(a, "DECK", (x, 15.9), (x, 17.65), BRIDGE, 1.8, rails=(-1,))                             # the corner towards the pump house
    side = x + 1.3
    for y0, y1 in ((EDGE + 0.6, low), (high, 15.6), (18.0, Y)):
        for i in range(3):
            a.model(side, y0).rod("silver" if i == 1 else "PIPE", (side, y0, BRIDGE + 0.25 + i * 0.6), (side, y1, BRIDGE + 0.25 + i * 0.6), 0.28, sides=9)
        a.solid((side, (y0 + y1) / 2, BRIDGE + 0.85), (0.6, y1 - y0, 1.9))
    for i in range(3):
        under = side - 0.1 + i * 0.62
        a.model(side, 0).rod("silver" if i == 1 else "PIPE", (under, low, BRIDGE - 0.5), (under, high, BRIDGE - 0.5), 0.28, sides=9)
        for y in (low, high):
            a.model(side, y).rod("PIPE", (side, y, BRIDGE + 0.25 + i * 0.6), (under, y, BRIDGE - 0.5), 0.3, sides=8)
            a.model(side, y).lathe("gunmetal", [(0.2, -0.1), (0.4, -0.1), (0.4, 0.1), (0.2, 0.1)], (side, y, BRIDGE + 0.25 + i * 0.6), (90, 0, 0), 9)
    a.solid((side + 0.5, (low + high) / 2, BRIDGE - 0.5), (1.9, high - low, 0.6))
    for y in (-17.2, -9.4, -1.6, 6.2, 13.6, 23.6):
        for s in (-0.8, 1.6):
            m.block(a, "TRIM", (x + s, y, 0), (0.35, 0.35, BRIDGE - 0.2), bevel=0.03)
        a.model(x, y).box("gunmetal", (2.8, 0.3, 0.25), (x + 0.4, y, BRIDGE - 0.35), bevel=0.03)
    m.stairs(a, "DECK", (x, -17.6 - 6.4 + 0.2, 0), 0, 1.7, BRIDGE, 6.2)
    for side in (-0.92, 0.92):
        m.block(a, "TRIM", (x + side, -18.9, 0), (0.1, 2.6, BRIDGE + 1.5), bevel=0)
    things.ladder(a, x - 1.1 - 0.35, 2.0, 0, BRIDGE, -90, "yellow")
    for y in (-16.4, -13.4, -9.6, -5.6, -1.6, 5.4, 10.6, 14.8):                     # sheets against the wind, and against shots
        m.block(a, "TRIM", (x - 0.92, y, BRIDGE), (0.08, 2.4, 1.7), bevel=0)
        fronts.paper(a.model(x, y), ("smoke", "fire")[round(y) % 2], 0.8, 0.8, (x - 0.97, y, BRIDGE + 0.5), (0, 0, -90))
    for px, py, sx, sy in ((x - 0.92, -3.6, 0.08, 1.7), (x - 0.92, -11.5, 0.08, 1.5), (x + 0.92, -3.4, 0.08, 2.0), (x + 0.92, 0.6, 0.08, 2.0), (x - 0.92, 16.9, 0.08, 1.5), (x + 3.05, 15.98, 3.9, 0.08)):
        m.block(a, "TRIM", (px, py, BRIDGE), (sx, sy, 1.7), bevel=0)
    for px, py, sx, sy in ((x, 17.75, 1.9, 0.1), (x + 1.0, 18.0, 0.1, 0.6)):
        m.block(a, "TRIM", (px, py, BRIDGE - 0.7), (sx, sy, 2.4), bevel=0)


def pump_house(a):
    """Two rooms and a flat roof."""
    x0, y0, x1, y1 = 18.6, 12.4, 30.4, 21.2
    doors, windows = (("s", 3.0), ("s", 9.4, 2.4), ("w", 4.4), ("n", 8.6)), (("s", 6.2, 1.6), ("e", 3.0, 1.6), ("n", 3.0))
    walls = house(a, x0, y0, x1, y1, 0, 3.5, "WALL", doors, windows, (("w", 4.4), ("e", 2.2, 1.4)), parapet=1.2, frame="hazard", roof="WALL", plinth="TRIM")
    m.wall(a, "WALL2", [(24.4, y0), (24.4, y1)], 3.2, 0.3, 0, [m.door(3.0, 2.4, 2.7)])
    catwalk(a, "DECK", (14.2, 16.8), (x0 - 0.2, 16.8), BRIDGE, 1.7)
    m.stairs(a, "DECK", (x0 + 1.6, 16.8, 3.5), 90, 1.6, BRIDGE - 3.5, 1.5)
    things.ladder(a, x1 + 0.75, 14.6, 0, 3.5, 90, "yellow")
    for x, y in ((21.2, 18.4), (27.6, 18.6)):
        harbour.pump(a, x, y)
        works.lamp(a, x + 1.2, y - 1.6, 2.75)
    for side, d in (("s", 4.75), ("w", 2.5), ("n", 10.5)):
        lamp_at(a, walls, side, d)
    for side, d in (("s", 3.0), ("s", 9.4), ("w", 4.4), ("n", 8.6)):
        works.porch(a, walls, side, d, "red")
    works.gutters(a, walls)
    for points in ([(x0 - 0.42, 13.2, 0.2), (x0 - 0.42, 13.2, 3.9), (x0 - 0.42, 15.0, 3.9)], [(x0 + 4.6, y0 - 0.42, 0.2), (x0 + 4.6, y0 - 0.42, 3.7), (x0 + 7.6, y0 - 0.42, 3.7), (x0 + 7.6, y0 - 0.42, 0.2)], [(x1 + 0.42, 16.6, 0.2), (x1 + 0.42, 16.6, 3.3), (x1 + 0.42, 20.4, 3.3), (x1 + 0.42, 20.4, 0.2)]):
        works.wall_pipes(a, points, 0.13, "red")
    for name, side, d, z, w, h in (("drop", "s", 6.2, 2.5, 0.9, 0.9), ("volt", "w", 6.6, 1.3, 0.8, 0.8), ("arrow", "e", 6.4, 1.5, 1.4, 0.7), ("panes_lit", "n", 1.4, 1.1, 1.5, 1.2), ("hose", "s", 11.1, 1.0, 0.8, 0.8), ("gauges", "n", 5.4, 1.2, 1.8, 0.7), ("vent", "w", 7.6, 1.9, 0.9, 0.9)):
        x, y, yaw = walls.at(side, d, 0.03)
        works.board(a, name, x, y, z, yaw, w, h)
    works.board(a, "desk", 24.2, 18.6, 0.75, -90, 2.4, 1.2)
    works.board(a, "lockers", 22.6, y1 - 0.36, 0.05, 0, 2.4, 1.9)
    works.board(a, "plan", 26.8, y0 + 0.36, 1.2, 180, 1.9, 1.4)
    for x, y, load, high in ((26.0, 19.4, "boxes", 1.3), (22.2, 14.4, "ingots", 0.7)):
        works.pallet(a, x, y, 3.5, 8, load, high)
    for start, end in (((19.0, 18.4), (19.0, 20.9)), ((18.8, 12.9), (18.8, 15.95)), ((20.2, 12.8), (23.4, 12.8)), ((26.0, 12.8), (29.0, 12.8)), ((21.6, 15.7), (21.6, 18.2)), ((25.6, 15.2), (25.6, 18.0))):
        m.wall(a, "TRIM", [start, end], 2.5, 0.12, 3.5, bevel=0.02)
    for x, y in ((27.6, 15.2), (21.6, 18.9)):                    # cover on the roof
        with a.at(x, y, 3.5, 0) as g:
            g.box("steel", (2.2, 1.3, 1.3), (0, 0, 0.72), bevel=0.05)
            fronts.paper(g, "fan", 1.1, 1.1, (-0.5, -0.66, 0.16))
            fronts.paper(g, "vent", 1.1, 1.1, (0.5, 0.66, 0.16), (0, 0, 180))
        a.solid((x, y, 4.2), (2.2, 1.3, 1.4))


def lamp_at(a, walls, side, d, z=2.75):
    """A lamp that can be shot out."""
    x, y, yaw = walls.at(side, d)
    a.mark("lamp", x, y, walls.z + z, yaw + 180)


def tower(a, x, y):
    """The torch: best view of all, and one ladder, which one player climbs in a breath."""
    top = 6.0
    for sx in (-1.3, 1.3):
        for sy in (-1.3, 1.3):
            a.model(x, y).rod("PIPE", (x + sx * 1.25, y + sy * 1.25, 0), (x + sx, y + sy, top + 2.6), 0.17, sides=6)
            a.model(x, y).box("concrete", (0.8, 0.8, 0.3), (x + sx * 1.25, y + sy * 1.25, 0.12), bevel=0.05)
            a.solid((x + sx * 1.15, y + sy * 1.15, top / 2), (0.36, 0.36, top))
    for z in (1.6, 3.8):
        for p, q in (((-1.3, -1.3), (1.3, -1.3)), ((1.3, -1.3), (1.3, 1.3)), ((1.3, 1.3), (-1.3, 1.3)), ((-1.3, 1.3), (-1.3, -1.3))):
            for lo, hi in ((z, z + 1.8), (z + 1.8, z)):
                a.model(x, y).rod("PIPE", (x + p[0] * 1.12, y + p[1] * 1.12, lo), (x + q[0] * 1.12, y + q[1] * 1.12, hi), 0.05, sides=4, caps=False)
    m.block(a, "DECK", (x, y, top - 0.16), (3.6, 3.6, 0.16), bevel=0)
    m.wall(a, "TRIM", [(x - 1.75, y - 1.75), (x + 1.75, y - 1.75), (x + 1.75, y + 1.75), (x - 1.75, y + 1.75)], 1.0, 0.12, top, [dict(s=1.75, w=1.3, lo=0, hi=1.0)], closed=True, bevel=0.02)
    a.model(x, y).lathe("rust", [(3.1, 0), (2.9, 0.25), (0.4, 1.1)], (x, y, top + 2.6), (0, 0, 45), sides=4)
    a.model(x, y).rod("gunmetal", (x, y, top + 3.4), (x, y, 13.4), 0.3, 0.2, 7)
    for z in (10.4, 12.0):
        a.model(x, y).lathe("red", [(0.32, 0), (0.32, 0.5)], (x, y, z), sides=7, caps=False)
    a.model(x, y).lathe("hot", [(0.14, 0), (0.7, 0.8), (0.5, 1.9), (0.03, 3.4)], (x, y, 13.4), sides=8, glow=True)
    a.light(x, y, 13.8, "#ff9030", 900, 0.6)
    for s in (-0.3, 0.3):
        a.model(x, y).rod("yellow", (x + s, y - 1.95, 0), (x + s, y - 1.95, top + 0.9), 0.045, sides=5)
    for i in range(17):
        a.model(x, y).rod("yellow", (x - 0.3, y - 1.95, 0.25 + i * 0.36), (x + 0.3, y - 1.95, 0.25 + i * 0.36), 0.03, sides=4, caps=False)
    a.mark("climbup", x, y - 2.2, 0.9, 0, (1.0, 0.7, 1.8))
    a.mark("climbupto", x, y + 0.2, top + 0.05, 0)
    a.mark("climbdown", x, y - 2.1, top + 0.6, 0, (1.2, 0.6, 1.8))
    a.mark("climbdownto", x, y - 3.8, 0.1, 180)


def west(a):
    """The gate between the two greatest tanks, a guard's hut before it."""
    works.silo(a, -29.4, 21.9, 5.4, 9.4, number="drop", face=45)
    works.silo(a, -29.6, 2.0, 5.2, 9.4, number="drop", face=110)
    x0, y0, x1, y1 = -24.6, 12.6, -21.2, 15.8
    m.block(a, "WALL", ((x0 + x1) / 2, (y0 + y1) / 2, 0), (x1 - x0, y1 - y0, 2.9), bevel=0.05)
    m.block(a, "TRIM", ((x0 + x1) / 2, (y0 + y1) / 2, 2.9), (x1 - x0 + 0.9, y1 - y0 + 0.9, 0.22), bevel=0.05)
    works.board(a, "panes_lit", x0 + 1.7, y0 - 0.05, 1.1, 0, 2.2, 1.3)
    works.board(a, "panes_lit", x0 - 0.05, 14.2, 1.1, -90, 2.2, 1.3)
    works.board(a, "door_steel", x1 + 0.05, 14.2, 0.02, 90, 1.4, 2.3)
    works.board(a, "exit", -X + 0.42, GATE + 2.5, 2.2, 90, 1.6, 0.8)
    with a.at(-25.6, 9.6, 0, 0) as g:                            # the barrier stands open
        g.box("hazard", (0.4, 0.4, 1.2), (0, 0, 0.6), bevel=0.04)
        for i in range(6):
            g.box("red" if i % 2 else "white", (0.12, 0.12, 0.75), (0.1 + i * 0.16, 0, 1.35 + i * 0.71), (0, 13, 0), bevel=0)
    a.solid((-25.6, 9.6, 0.6), (0.4, 0.4, 1.2))


def workshop(a):
    """Benches and lockers; doors on three sides."""
    x0, y0, x1, y1 = -34.65, -13.4, -23.4, -5.0
    doors, windows = (("n", 8.2), ("e", 2.4), ("s", 3.4), ("s", 9.4)), (("n", 3.6, 1.8), ("e", 6.2, 1.4), ("s", 6.4, 1.4))
    walls = house(a, x0, y0, x1, y1, 0, 3.3, "WALL2", doors, windows, parapet=0.1, thick=0.4, frame="darkwood", roof="TRIM", taper=0)
    works.gable(a, "TRIM", x0, y0, x1, y1, 3.4, 2.1, end="WALL2")
    m.wall(a, "WALL", [(-28.6, y1), (-28.6, y0)], 3.0, 0.3, 0, [m.door(5.6, DOOR, 2.7)])
    for x in (-31.6, -26.0):
        works.lamp(a, x, -9.2, 2.5, 110)
    with a.at(-25.9, -12.7, 0, 0) as g:
        g.box("wood", (2.6, 0.8, 0.12), (0, 0, 0.9), bevel=0.02)
        g.box("bluesteel", (0.5, 0.4, 0.4), (0.8, 0, 1.16), bevel=0.05)
        g.rod("steel", (0.55, 0, 1.2), (0.2, 0, 1.2), 0.07, sides=6)
        for s in (-1.1, 1.1):
            g.box("darkwood", (0.12, 0.7, 0.85), (s, 0, 0.43), bevel=0)
    a.solid((-25.9, -12.7, 0.5), (2.6, 0.8, 1.0))
    works.board(a, "notes", -28.4, -7.0, 1.2, 90, 1.8, 1.3)
    works.board(a, "lockers", -34.3, -9.4, 0.05, 90, 2.6, 2.0)
    works.pallet(a, -30.0, -6.2, 0, 4, "boxes", 1.2)
    works.drum(a, -33.2, -12.3, 0, 90)
    for side, d in (("n", 10.0), ("e", 4.2), ("s", 5.2)):
        lamp_at(a, walls, side, d, 2.65)
    for side, d in doors:
        works.porch(a, walls, side, d, "teal")
    works.gutters(a, walls, 3.2)
    for name, side, d, z, w, h in (("helmet", "e", 4.6, 1.5, 0.7, 0.7), ("hands", "n", 6.7, 1.5, 0.7, 0.7), ("panes", "n", 1.6, 1.0, 1.8, 1.4), ("hose", "s", 1.4, 0.9, 0.9, 0.9)):
        x, y, yaw = walls.at(side, d, 0.03)
        works.board(a, name, x, y, z, yaw, w, h)


def boiler_house(a):
    """Warm and red inside; a short way along the north wall."""
    x0, y0, x1, y1 = -19.8, 20.6, -9.6, 27.15
    doors, windows = (("w", 3.4), ("s", 6.6), ("e", 3.2)), (("s", 2.4, 1.6), ("w", 5.5, 1.0))
    walls = house(a, x0, y0, x1, y1, 0, 3.6, "WALL2", doors, windows, parapet=0.1, thick=0.4, frame="hazard", roof="TRIM", taper=0)
    works.gable(a, "PIPE", x0, y0, x1, y1, 3.7, 1.9, end="WALL2")
    x, y = -14.6, 25.3
    with a.at(x, y, 0, 90) as g:
        g.lathe("bluesteel", [(0.9, -2.0), (1.15, -1.8), (1.15, 1.8), (0.9, 2.0)], (0, 0, 1.45), (90, 0, 0), 14)
        for at in (-1.2, 0, 1.2):
            g.lathe("brass", [(1.17, -0.06), (1.17, 0.06)], (0, at, 1.45), (90, 0, 0), 14, caps=False)
        g.lathe("hot", [(0.5, 0), (0.46, 0.1)], (0, -2.0, 1.3), (90, 0, 0), 10, glow=True)
        for at in (-1.3, 1.3):
            g.box("concrete", (1.7, 0.5, 0.6), (0, at, 0.3), bevel=0.03)
    a.solid((x, y, 1.3), (4.1, 2.3, 2.6))
    a.light(x + 2.8, y, 1.3, "#ff8030", 90, 0.3)
    a.model(x, y).lathe("WALL2", [(0.85, 2.4), (0.6, 13), (0.75, 13), (0.75, 13.6), (0.5, 13.6)], (x - 1, y, 0), sides=10)
    works.lamp(a, -13.4, 22.6, 2.8, 110)
    for side, d in (("s", 8.4), ("w", 1.6)):
        lamp_at(a, walls, side, d)
    for side, d in doors:
        works.porch(a, walls, side, d, "orange")
    for name, side, d, z, w, h in (("fire", "s", 4.9, 1.5, 0.8, 0.8), ("vent", "s", 9.4, 1.8, 0.8, 0.8), ("cabinet", "e", 5.2, 0.3, 1.1, 1.65), ("smoke", "w", 5.0, 2.5, 0.6, 0.6)):
        px, py, yaw = walls.at(side, d, 0.03)
        works.board(a, name, px, py, z, yaw, w, h)


def loading_rack(a):
    """Where lorries are filled, under a roof on posts."""
    x, y = 1.0, 23.2
    works.lorry(a, x, y, 90)
    for px in (-3.6, 5.6):
        for py in (20.8, 25.6):
            m.block(a, "TRIM", (px, py, 0), (0.4, 0.4, 4.6), bevel=0.03)
    m.block(a, "TRIM", (x, y, 4.6), (10.4, 5.8, 0.3), bevel=0.05)
    a.model(x, y).box("orange", (10.5, 5.9, 0.5), (x, y, 4.95), bevel=0.05)
    for px in (-2.0, 2.4):
        a.model(px, y).rod("gunmetal", (px, 20.8, 4.5), (px, 20.8, 3.6), 0.09, sides=6)
        a.model(px, y).tube("rubber", [(px, 20.8, 3.7), (px, 21.4, 3.0), (px, 22.0, 3.3), (px, 22.5, 3.35)], 0.08, 6)
        works.lamp(a, px + 0.9, 21.6, 4.1, 100)
    works.pipe_wall(a, (-3.4, 20.8), (5.4, 20.8), holes=(4.4,))


def customs(a):
    """A small office at the east wall, with a way through."""
    x0, y0, x1, y1 = 28.6, -4.4, 34.65, 1.4
    walls = house(a, x0, y0, x1, y1, 0, 3.2, "WALL", (("s", 4.2), ("n", 4.0), ("w", 3.8)), (("w", 1.5, 1.1), ("s", 1.7, 1.1)), parapet=0.1, thick=0.4, frame="white", roof="TRIM", taper=0)
    works.gable(a, "PIPE", x0, y0, x1, y1, 3.3, 1.6)
    works.lamp(a, 31.6, -1.4, 2.4, 90)
    things.table(a, 30.0, 0.4, 0, 0, (1.8, 0.8))
    works.board(a, "plan", 34.4, -1.4, 1.2, -90, 2.0, 1.4)
    lamp_at(a, walls, "w", 5.3, 2.6)
    for name, side, d, z in (("smoke", "n", 2.2, 1.5), ("drop", "w", 2.4, 2.45)):
        x, y, yaw = walls.at(side, d, 0.03)
        works.board(a, name, x, y, z, yaw, 0.7, 0.7)


def quay(a):
    """Bollards, boxes that wait for a ship, the nets' shed, and the crane that loads."""
    for x in range(-33, 35, 6):
        a.model(x, EDGE).lathe("gunmetal", [(0.24, 0), (0.18, 0.35), (0.32, 0.45), (0.30, 0.6), (0.1, 0.66)], (x, EDGE + 0.7, 0.1), sides=8)
        a.solid((x, EDGE + 0.7, 0.4), (0.5, 0.5, 0.7), kind="cylinder")
    x0, y0, x1, y1 = -26.6, -24.1, -18.4, -18.6
    walls = house(a, x0, y0, x1, y1, 0, 3.2, "WOOD", (("w", 1.9), ("e", 1.8), ("n", 4.2)), (("n", 1.6, 1.1), ("s", 4.0, 2.2)), parapet=0.1, thick=0.3, frame="white", roof="TRIM", taper=0)
    works.gable(a, "TRIM", x0, y0, x1, y1, 3.3, 1.7, end="WOOD")
    works.lamp(a, -22.5, -21.4, 2.4, 90)
    works.drum(a, -25.3, -22.9, 0, 0, 0.7, 0.9, "rope")
    works.pallet(a, -20.0, -19.6, 0, 0, "boxes", 0.9)
    x, y, yaw = walls.at("n", 6.3, 0.05)
    works.board(a, "arrow", x, y, 1.4, yaw, 1.4, 0.7)
    harbour.crane(a, -6.4)
    harbour.boat(a, 2.5, -28.6)
    works.stack(a, 4.6, -21.5, 0, "teal", "orange", long=5.2, sign="drop")
    works.container(a, -12.6, -19.0, 0, 90, "red", 5.2, sign="drop")
    works.stack(a, 22.2, -21.5, 0, "blue", "red", long=5.2, sign="two")
    works.container(a, 28.2, -18.9, 0, 90, "orange", 5.2, through=True)


def yard(a):
    """Walls of pipes and of brick part it, so that one burning tank takes no other one along."""
    for start, end, holes in (((-24.3, 4.6), (-18.9, 4.6), (2.7,)), ((-19.8, 20.4), (-19.8, 12.2), (1.7,)), ((1.4, 14.6), (1.4, 20.5), (2.6,)), ((9.4, 27.1), (9.4, 17.2), (2.4, 8.0)),
                              ((15.4, -14.6), (15.4, 12.0), (1.3, 11.0, 20.4)), ((12.4, -16.4), (12.4, -12.6), ())):
        works.pipe_wall(a, start, end, holes=holes)
    for path, holes in (([(-18.6, -14.8), (-10.2, -14.8), (-10.2, -7.2), (-18.6, -7.2)], (way(2.4), way(12.2), way(22.6), way(28.6))), ):
        m.wall(a, "WALL2", path, 3.2, 0.4, -0.05, holes, closed=True, coping="TRIM", bevel=0.06)
    for path, holes in (([(17.4, -5.0), (28.6, -5.0)], (way(2.6), way(9.6))), ([(17.2, -16.2), (34.65, -16.2)], (way(3.4), way(13.8))),
                        ([(-18.4, -17.0), (-8.8, -17.0)], (way(6.8),)), ([(0.4, -16.6), (12.4, -16.6)], (way(6.2),)), ([(-0.6, -6.6), (12.0, -6.6)], (way(3.6), way(10.6)))):
        m.wall(a, "WALL", path, 3.2, 0.45, -0.05, holes, coping="TRIM", bevel=0.06)
    for start, end, holes in (((9.6, 19.5), (16.4, 19.5), ()), ((-13.3, -4.4), (-13.3, 2.6), (2.0,)), ((10.2, 8.7), (13.6, 8.7), ()), ((14.6, 14.4), (18.4, 14.4), ()),
                              ((7.1, 13.0), (7.1, 20.6), ()), ((27.4, 3.9), (32.4, 3.9), ()), ((-24.5, -0.3), (-17.9, -0.3), ()), ((11.8, -4.5), (15.4, -4.5), ()), ((15.4, -12.1), (19.0, -12.1), ())):
        works.pipe_wall(a, start, end, holes=holes)
    for path in ([(-20.5, -18.4), (-20.5, -14.8)], [(-7.3, -10.0), (-7.3, -6.4)], [(-16.9, -7.2), (-16.9, -2.8)]):
        m.wall(a, "WALL2", path, 3.2, 0.4, -0.05, coping="TRIM", bevel=0.06)
    works.stack(a, 4.4, -2.6, 0, "red", "orange", sign="three")
    for x, y, yaw in ((16.7, 24.9, 0), (-21.6, -10.4, 90), (31.2, -12.8, 90), (7.6, -18.0, 0), (-12.8, 16.2, 0), (7.1, 1.0, 0), (-4.6, -21.6, 0)):
        works.kiosk(a, x, y, yaw)
    for x, y, r in ((-8.4, -5.6, 0.95), (-9.7, 11.8, 0.9), (3.4, -8.8, 1.0), (19.7, 8.6, 0.95), (-11.3, -3.2, 0.95), (4.0, 11.9, 0.85)):
        works.silo(a, x, y, r, 4.6, "PIPE", "white")
    harbour.stack_of_pipes(a, 20.4, -2.6, 90)
    for x in (-22.6, -12.0, 4.6, 13.4, 16.0, 22.2):                    # dolphins: nobody looks along the edge
        for s in (-0.3, 0.3):
            a.model(x, EDGE).rod("darkwood", (x + s, EDGE + 0.1, -2.5), (x + s, EDGE + 0.1, 2.5 + s), 0.28, sides=7)
        a.model(x, EDGE).lathe("rope", [(0.66, 0), (0.66, 0.35)], (x, EDGE + 0.1, 1.3), sides=8, caps=False)
        a.solid((x, EDGE + 0.15, 1.3), (1.2, 0.9, 2.6))
    works.stack(a, -2.6, -13.2, 90, "blue", "teal", sign="one")
    works.container(a, 6.0, -11.8, 0, 0, "orange", 5.2, through=True)
    for x, y, yaw, r in ((-15.6, -13.4, 20, 0.8), (26.4, 26.0, 0, 0.9), (10.4, 4.2, 90, 0.75), (-22.6, -16.0, 60, 0.8)):
        works.drum(a, x, y, 0, yaw, r)
    for x, y, yaw, load, high in ((-17.2, -10.0, 0, "sacks", 1.1), (32.6, 8.2, 6, "boxes", 1.2), (32.8, 6.6, -4, "boxes", 0.8), (18.4, -19.0, 10, "ingots", 0.9), (-25.6, 17.6, 20, "sacks", 0.8), (30.2, -19.8, 0, "sacks", 1.0), (-5.8, 25.6, 0, "boxes", 1.3)):
        works.pallet(a, x, y, 0, yaw, load, high)
    works.boards(a, ("fire", -14.6, -7.43, 1.4, 0, 0.9, 0.9), ("hose", -12.0, -7.43, 1.0, 0, 0.9, 0.9), ("smoke", -16.0, -6.97, 1.4, 180, 0.9, 0.9), ("cabinet", -10.43, -9.0, 0.1, -90, 1.2, 1.8), ("notes", -18.37, -12.6, 1.2, 90, 1.8, 1.3), ("arrow", -12.6, -14.57, 1.5, 180, 1.5, 0.75),
                 ("volt", -18.83, -12.0, 1.3, -90, 0.9, 0.9), ("drop", -9.97, -12.4, 1.1, 90, 1.4, 1.4), ("exit", 6.4, -6.35, 1.5, 180, 1.6, 0.8), ("valve", 1.0, -6.85, 1.2, 0, 1.0, 1.0), ("gauges", 6.0, -6.85, 1.2, 0, 1.8, 0.7), ("helmet", 2.8, -16.35, 1.3, 180, 0.9, 0.9),
                 ("arrow", 9.6, -16.85, 1.5, 0, 1.5, 0.75), ("fire", 23.4, -4.75, 1.4, 180, 0.9, 0.9), ("chevrons", 23.2, -5.25, 1.0, 0, 2.4, 0.5), ("plan", 25.6, -15.95, 1.2, 180, 1.9, 1.4), ("drop", 25.0, -16.45, 1.0, 0, 1.5, 1.5), ("hose", 33.4, -16.45, 1.0, 0, 0.9, 0.9),
                 ("smoke", -16.4, -17.25, 1.4, 0, 0.9, 0.9), ("vent", -10.0, -16.75, 1.3, 180, 1.0, 1.0), ("volt", -20.27, -16.6, 1.3, 90, 0.9, 0.9))
    for x, y, count in ((-11.6, -8.6, 4), (33.6, 19.8, 3), (-33.8, -15.0, 4), (10.6, 15.6, 3), (21.6, -14.0, 3)):
        for i in range(count):
            things.barrel(a, x + i % 2 * 0.74, y - i // 2 * 0.74, 0, ("barrel_blue", "barrel_green")[i % 3 == 1])


def furniture(a):
    """Barrels beside the cover, crates that can be shot away, places for gifts."""
    for x, y in ((-17.6, 11.6), (-10.4, 2.8), (-1.9, 9.4), (1.2, 3.0), (-8.0, 16.8), (-23.8, 5.6), (-26.6, 15.8), (-18.8, -8.4), (-11.4, -13.6), (-5.6, -11.4), (0.4, -7.8), (8.2, -7.8), (10.6, 1.6), (16.6, 5.2), (19.3, 1.8),
                 (28.0, 6.4), (31.8, 10.8), (17.4, 22.6), (10.6, 25.8), (-8.2, 22.0), (20.0, -17.4), (27.0, -13.6), (-16.4, -20.6), (1.8, -18.0)):
        a.mark("barrel", x, y)
    for x, y, yaw in ((-22.0, 10.2, 12), (-15.0, 14.0, 0), (9.4, -14.6, 20), (24.2, 10.2, 5), (22.6, -8.2, 0), (-29.0, -16.8, 8)):
        a.mark("crate", x, y, 0, yaw)
    for x, y, z in ((-14.4, -11.0, 0), (13.4, 7.4, BRIDGE), (25.4, 20.2, 3.5), (-13.0, 23.2, 0), (31.4, -8.4, 0), (-9.6, -22.6, 0)):
        a.mark("gift", x, y, z + 0.05)


def build():
    a = Site((2 * X, 2 * Y), surfaces.sizes("oilfactory"), ATLAS, grid=1.0, seed=6)
    ground(a)
    rim(a)
    circle(a)
    west(a)
    workshop(a)
    boiler_house(a)
    loading_rack(a)
    pipe_bridge(a)
    pump_house(a)
    harbour.refinery(a)
    customs(a)
    tower(a, 26.0, -10.4)
    quay(a)
    yard(a)
    traces(a)
    furniture(a)
    return a
