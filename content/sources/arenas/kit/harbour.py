"""Ships, cranes and the works of an oil harbour."""
from mathutils import Vector
from . import fronts, masonry as m, works
from .plain import HORIZON

SEA = -3.0


def open_sea(a, x, y, coast):
    """Beyond the water that moves, which reaches so far east, west and south. It is no part of the arena: it would stretch its shadows."""
    columns, rows = (-HORIZON, -130, -70, -x, 0, x, 70, 130, HORIZON), (-HORIZON, -150, -95, -60, y, coast)
    with a.far():
        for x0, x1 in zip(columns, columns[1:]):
            for y0, y1 in zip(rows, rows[1:]):
                if y0 < y or x0 < -x or x1 > x:
                    a.model(0, 0).sheet("SEA", [(x0, y0, SEA), (x1, y0, SEA), (x1, y1, SEA), (x0, y1, SEA)], 1, 1)


def ship(a, x, y):
    g = a.model(x, y)
    g.prism("PIPE", [(-24, 0), (-27, 5), (27, 5), (22, 0)], 8, (x, y, SEA - 1), (0, 0, 90), bevel=0)
    g.box("white", (7, 8, 7), (x + 18, y, SEA + 7.5), bevel=0)
    g.lathe("orange", [(1.6, 0), (1.4, 4)], (x + 18, y, SEA + 11), sides=8)


def platform(a, x, y, deck=8.0):
    """Drills for oil out at sea, and burns what gas it cannot use at the end of a long arm."""
    g, tip = a.model(x, y), (x - 15, y, deck + 14)
    for sx in (-1, 1):
        for sy in (-1, 1):
            g.rod("rust", (x + sx * 7.5, y + sy * 5, SEA - 1), (x + sx * 6, y + sy * 4, deck), 0.75, sides=6)
            g.rod("PIPE", (x + 2 + sx * 2, y + sy * 2, deck + 4), (x + 2 + sx * 0.5, y + sy * 0.5, deck + 19), 0.22, sides=4)
        for z in (SEA, 2.5):
            g.rod("rust", (x - 7.2, y + sx * 4.8, z), (x + 6.6, y + sx * 4.4, z + 5.5), 0.3, sides=4)
            g.rod("rust", (x + 7.2, y + sx * 4.8, z), (x - 6.6, y + sx * 4.4, z + 5.5), 0.3, sides=4)
    for k in range(4):
        half = 1.9 - 0.35 * k
        g.box("PIPE", (2 * half, 2 * half, 0.3), (x + 2, y, deck + 5.5 + 3.6 * k), bevel=0)
    for cell, size, at in (("gunmetal", (17, 11, 1.4), (0, 0, 0)), ("white", (6, 7, 4.2), (-5, 0, 2.6)), ("orange", (5, 8, 3.4), (5.4, 0, 2.3)),
                           ("white", (4, 4, 2), (-5.4, 0, 5.7)), ("red", (5, 5, 0.5), (-5.4, 0, 6.9))):
        g.box(cell, size, (x + at[0], y + at[1], deck + at[2]), bevel=0)
    for z, wide in ((1.2, 5.0), (2.9, 5.0), (5.1, 3.2)):
        g.box("hot", (wide, 0.2, 0.6), (x - 5, y + (3.5 if z < 5 else 2.0), deck + z), bevel=0, glow=True)
    for s in (-0.9, 0.9):
        g.rod("PIPE", (x - 7, y + s, deck + 1), tip, 0.24, sides=4)
    g.lathe("hot", [(0.3, 0), (0.9, 1.2), (0.6, 2.4), (0.05, 4.2)], tip, (0, -8, 0), 8, glow=True)
    for name, z in (("flame", 0.5), ("flame", 2.0), ("smoke", 7)):
        a.mark(name, *tip[:2], tip[2] + z)


def crane(a, x):
    """Stands over the quay on four legs; its arm reaches out to the ships."""
    g, y0, y1, top = a.model(x, -20), -23.3, -18.3, 8.4
    for sx in (-2.2, 2.2):
        for y in (y0, y1):
            g.box("orange", (0.5, 0.5, top), (x + sx, y, top / 2), bevel=0.04)
            g.box("hazard", (0.56, 0.56, 0.8), (x + sx, y, 1.2), bevel=0)
            g.box("gunmetal", (1.2, 0.7, 0.5), (x + sx, y, 0.25), bevel=0.05)
            a.solid((x + sx, y, top / 2), (0.6, 0.6, top))
        g.rod("orange", (x + sx, y0, 4.2), (x + sx, y1, 7.6), 0.12, sides=5)
        g.box("orange", (0.5, y1 - y0, 0.5), (x + sx, (y0 + y1) / 2, top), bevel=0.04)
    for y in (y0, y1):
        g.box("orange", (4.4, 0.5, 0.5), (x, y, top), bevel=0.04)
    g.box("white", (2.6, 3.0, 2.3), (x, -19.6, top + 1.4), bevel=0.1)
    fronts.paper(g, "panes_lit", 2.2, 1.2, (x, -21.12, top + 1.0), glow=True)
    g.box("red", (2.8, 3.2, 0.3), (x, -19.6, top + 2.65), bevel=0.05)
    for s in (-0.5, 0.5):
        g.rod("orange", (x + s, -20.6, top + 1.6), (x + s * 0.4, -33, top + 6.4), 0.14, sides=5)
        g.rod("orange", (x + s, -20.6, top + 2.8), (x + s * 0.4, -33, top + 6.6), 0.09, sides=5)
    for k in range(7):
        t = (k + 0.5) / 7
        g.rod("orange", (x - 0.5 + 0.3 * t, -20.6 - 12.4 * t, top + 1.6 + 4.8 * t), (x + 0.5 - 0.3 * t, -20.6 - 12.4 * t, top + 2.8 + 3.8 * t), 0.05, sides=4,
              caps=False)
    g.rod("black", (x, -32.8, top + 6.4), (x, -32.8, 4.0), 0.04, sides=4)
    g.box("hazard", (0.7, 0.5, 0.8), (x, -32.8, 3.7), bevel=0.08)


def tanker(a, x, y):
    """Lies alongside and waits for its oil, bow to the west; nobody gets aboard."""
    plan = lambda e: [(-3.1 + e, -12), (3.1 - e, -12), (3.1 - e, 8.0), (1.9 - e, 11.2), (0, 13.4 - e), (-1.9 + e, 11.2), (-3.1 + e, 8.0)]
    g = a.model(x, y)
    for surf, low, high, e in (("VESSEL", -1.0, 0.9, 0.0), ("gunmetal", 0.9, 4.6, 0.0), ("white", 4.6, 4.9, -0.08)):
        g.prism(surf, plan(e), high - low, (x, y, SEA + (low + high) / 2), (0, -90, 0), bevel=0)
    deck = SEA + 4.9
    g.box("white", (4.4, 5.0, 4.6), (x + 8.6, y, deck + 2.3), bevel=0.08)
    g.box("white", (3.2, 6.6, 1.9), (x + 8.0, y, deck + 5.5), bevel=0.08)
    for s in (-1, 1):
        fronts.paper(g, "panes_lit", 3.4, 1.3, (x + 8.6, y + s * 2.52, deck + 2.6), (0, 0, 90 + s * 90), glow=True)
        fronts.paper(g, "panes", 3.0, 1.0, (x + 8.0, y + s * 3.32, deck + 5.1), (0, 0, 90 + s * 90))
        fronts.paper(g, "ring", 0.8, 0.8, (x + 10.2, y + s * 2.53, deck + 0.9), (0, 0, 90 + s * 90))
        g.rod("white", (x - 11.0, y + s * 2.2, deck + 0.9), (x + 6.2, y + s * 3.0, deck + 0.9), 0.04, sides=4, caps=False)
    g.box("red", (3.5, 6.9, 0.2), (x + 8.0, y, deck + 6.55), bevel=0)
    g.lathe("orange", [(0.95, 0), (0.8, 3.4)], (x + 9.8, y, deck + 4.6), sides=10)
    g.lathe("white", [(0.92, 1.3), (0.88, 2.2)], (x + 9.8, y, deck + 4.6), sides=10, caps=False)
    g.rod("palewood", (x - 8.6, y, deck), (x - 8.6, y, deck + 7.0), 0.12, 0.07, 6)
    for k in (-0.9, 0, 0.9):
        g.rod("PIPE", (x - 9.6, y + k, deck + 0.5), (x + 6.2, y + k, deck + 0.5), 0.2, sides=7)
    for k in range(4):
        g.lathe("silver", [(0.55, 0), (0.55, 0.7), (0.3, 0.9)], (x - 7 + k * 3.6, y + 1.9, deck), sides=9)


def hose(a, start, end, high):
    """Hangs from an arch on the quay over to a ship."""
    (ax, ay, az), (bx, by, bz) = start, end
    with a.far():
        g = a.model(ax, ay)
        path = [Vector((ax + (bx - ax) * t, ay + (by - ay) * t, az + (bz - az) * t + high * 4 * t * (1 - t))) for t in (k / 8 for k in range(9))]
        g.tube("rubber", path, 0.13, 7)
        for p in (path[0], path[-1]):
            g.lathe("red", [(0.14, -0.12), (0.24, -0.12), (0.24, 0.12), (0.14, 0.12)], p, sides=8)


def gull(a, x, y, z, yaw=0.0):
    """Looks at whoever passes, and stays."""
    with a.at(x, y, z, yaw) as g:
        g.loft("white", [dict(at=(0, k, h), r=(w, t), axes=(Vector((-1, 0, 0)), Vector((0, 0, 1)))) for k, h, w,
                         t in ((-0.13, 0.19, 0.045, 0.05), (-0.02, 0.17, 0.075, 0.075), (0.14, 0.15, 0.05, 0.045), (0.30, 0.15, 0.02, 0.012))], sides=6)
        g.loft("white", [dict(at=(0, -0.12, 0.20), r=(0.035, 0.035)), dict(at=(0, -0.15, 0.32), r=(0.045, 0.05)), dict(at=(0, -0.15, 0.37), r=(0.015, 0.02))],
               sides=6)
        g.rod("orange", (0, -0.18, 0.32), (0, -0.27, 0.30), 0.016, 0.004, 4)
        for s in (-1, 1):
            g.box("steel", (0.02, 0.30, 0.07), (s * 0.07, 0.10, 0.19), (-8, 0, 0), bevel=0)
            g.rod("orange", (s * 0.03, 0.02, 0), (s * 0.03, 0.02, 0.12), 0.008, sides=3, caps=False)


def boat(a, x, y):
    """A tug at its moorings."""
    with a.at(x, y, SEA, 90) as g:
        g.loft("green", [dict(at=(0, k, z), r=(w, h), axes=(Vector((-1, 0, 0)), Vector((0, 0, 1)))) for k, w, z,
                         h in ((-5.6, 0.15, 1.35, 0.5), (-4.2, 1.1, 1.0, 0.95), (-2.0, 1.75, 0.85, 1.1), (2.6, 1.8, 0.85, 1.1), (4.3, 1.5, 1.0, 0.9))],
                         sides=12)
        g.box("wood", (2.9, 7.4, 0.1), (0, 0.2, 1.6), bevel=0)
        g.box("white", (2.0, 2.6, 1.9), (0, 0.6, 2.5), bevel=0.1)
        g.box("glass", (2.06, 2.2, 0.6), (0, 0.5, 2.9), bevel=0.02)
        g.box("red", (2.3, 3.0, 0.16), (0, 0.6, 3.5), bevel=0.04)
        g.lathe("orange", [(0.42, 0), (0.36, 1.7)], (0, 2.6, 1.6), sides=9)
        g.rod("palewood", (0, -1.8, 1.6), (0, -1.8, 6.4), 0.08, sides=5)
        for k in range(5):
            g.lathe("rubber", [(0.2, -0.1), (0.42, -0.1), (0.42, 0.1), (0.2, 0.1)], (-1.95, -2.4 + k * 1.4, 1.2), (0, 90, 0), 8)


def refinery(a, x=23.6, y=4.6):
    """Columns, drums and pipes on a block of concrete: nobody gets through."""
    m.block(a, "WALL", (x, y, 0), (7.4, 4.8, 1.1), bevel=0.08)
    for px, py, r, high, cell in ((-2.3, 0.7, 1.15, 10.5, "TANK"), (0.4, 1.0, 0.85, 8.2, "PIPE"), (2.5, 0.5, 1.0, 12.0, "TANK")):
        g = a.model(x, y)
        g.lathe(cell, [(r + 0.2, 1.0), (r + 0.2, 1.4), (r, 1.45), (r, high), (r * 0.4, high + 0.6)], (x + px, y + py, 0), sides=14, sharp=40, bevel=0.03)
        for z in (3.4, 5.8, 8.0):
            if z < high - 0.5:
                g.lathe("yellow", [(r + 0.02, z), (r + 0.45, z), (r + 0.45, z + 0.1), (r + 0.02, z + 0.1)], (x + px, y + py, 0), sides=14, caps=False)
        g.rod("silver", (x + px, y + py, high + 0.5), (x + px, y + py, high + 1.6), 0.14, sides=6)
    with a.at(x, y - 1.3, 1.1, 0) as g:
        for z, cell in ((0.65, "silver"), (1.85, "orange")):
            g.lathe(cell, [(0.3, -2.9), (0.56, -2.7), (0.56, 2.7), (0.3, 2.9)], (0, 0, z), (0, 90, 0), 12)
        for s in (-2.0, 2.0):
            g.box("gunmetal", (0.3, 1.2, 2.0), (s, 0, 1.0), bevel=0)
    for p, q in (((-2.3, 0.7, 9.6), (0.4, 1.0, 9.6)), ((0.4, 1.0, 9.6), (0.4, 1.0, 8.4)), ((0.4, 1.0, 6.9), (2.5, 0.5, 6.9)),
                 ((2.5, 0.5, 11.0), (2.5, -1.3, 11.0)), ((2.5, -1.3, 11.0), (2.5, -1.3, 3.3)), ((-2.3, 0.7, 4.6), (-2.3, -1.3, 4.6)),
                 ((-2.3, -1.3, 4.6), (-2.3, -1.3, 3.3))):
        a.model(x, y).rod("PIPE", [c + o for c, o in zip(p, (x, y, 0))], [c + o for c, o in zip(q, (x, y, 0))], 0.15, sides=7)
    a.solid((x, y, 3), (7.4, 4.8, 6))
    a.solid((x, y + 0.7, 6), (6.8, 2.4, 12))
    for sx, name in ((-2.4, "fire"), (0, "chevrons"), (2.4, "valve")):
        works.board(a, name, x + sx, y - 2.45, 0.2, 0, 1.6 if name == "chevrons" else 0.75, 0.4 if name == "chevrons" else 0.75)


def pump(a, x, y):
    with a.at(x, y, 0, 0) as g:
        g.box("concrete", (1.9, 1.9, 0.2), (0, 0, 0.1), bevel=0.03)
        g.lathe("green", [(0.75, 0.2), (0.75, 1.4), (0.4, 1.8), (0.1, 1.85)], sides=12)
        g.lathe("gunmetal", [(0.79, 0.6), (0.79, 0.75)], sides=12, caps=False)
        g.rod("copper", (0, 0, 1.8), (0, 0, 3.25), 0.13, sides=7)
        g.rod("copper", (0.6, 0, 0.5), (2.0, 0, 0.5), 0.13, sides=7)
        fronts.paper(g, "gauges", 0.9, 0.36, (0, -0.8, 1.0))
    a.solid((x, y, 0.95), (1.6, 1.6, 1.9), kind="cylinder")


def stack_of_pipes(a, x, y, yaw):
    """Spare pipes between posts."""
    with a.at(x, y, 0, yaw) as g:
        for row in range(4):
            for i in range(4 - row % 2):
                g.rod("rust" if (i + row) % 3 else "steel", (-2.4, -0.9 + (i + row % 2 * 0.5) * 0.6, 0.3 + row * 0.54),
                      (2.4, -0.9 + (i + row % 2 * 0.5) * 0.6, 0.3 + row * 0.54), 0.29, sides=8)
        for sx in (-1.7, 1.7):
            for sy in (-1.3, 1.3):
                g.box("hazard", (0.14, 0.14, 2.6), (sx, sy, 1.3), bevel=0)
    a.solid((x, y, 1.1), (4.8, 2.5, 2.2), (0, 0, yaw))
