"""The high places of the oil harbour: the pipe bridge, the torch, the gatehouse, the deck of the crane.

Each is worth holding, and each can be taken from two sides or with one leap."""
from .kit import fronts, masonry as m, things, works
from .kit.steel import catwalk, steps
from .oilrooms import BRIDGE

SIDEWAYS = -1.4                     # where the pipe bridge's second way up meets it
TORCH = (26.0, -9.5)
GATEHOUSE = 3.3                     # height of its roof


def pipe_bridge(a, south, north):
    """A narrow way beside the great pipes, from the pump house to the quay. They cover it from the east but for the middle, where they run below."""
    x, low, high = 13.4, -7.0, 4.0
    catwalk(a, "DECK", (x, -18.6), (x, SIDEWAYS - 0.85), BRIDGE, 1.8)
    catwalk(a, "DECK", (x, SIDEWAYS - 0.85), (x, SIDEWAYS + 0.85), BRIDGE, 1.8, rails=(-1,))
    catwalk(a, "DECK", (x, SIDEWAYS + 0.85), (x, 15.9), BRIDGE, 1.8)
    catwalk(a, "DECK", (x, 15.9), (x, 17.65), BRIDGE, 1.8, rails=(-1,))                             # the corner towards the pump house
    side = x + 1.3
    for y0, y1 in ((south, low), (high, 15.6), (18.0, north)):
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
    for y in (-18.8, -9.4, -1.6, 8.7, 13.6, 23.6):
        for s in (-0.8, 1.6):
            m.block(a, "TRIM", (x + s, y, 0), (0.35, 0.35, BRIDGE - 0.2), bevel=0.03)
        a.model(x, y).box("gunmetal", (2.8, 0.3, 0.25), (x + 0.4, y, BRIDGE - 0.35), bevel=0.03)
    m.stairs(a, "DECK", (x, -23.8, 0), 0, 1.7, BRIDGE, 5.2)               # one runs past below its upper end
    for side in (-0.92, 0.92):
        m.block(a, "TRIM", (x + side, -19.9, 0), (0.1, 2.6, BRIDGE + 1.5), bevel=0)
    things.ladder(a, x - 1.1 - 0.35, 8.0, 0, BRIDGE, -90, "yellow")
    for y in (-16.2, -13.8, -9.6, -6.6, -1.6, 5.4, 10.6, 13.0):                     # sheets against the wind, and against shots
        m.block(a, "SHEET", (x - 0.92, y, BRIDGE), (0.08, 2.4, 1.7), bevel=0)
        fronts.paper(a.model(x, y), ("smoke", "fire")[round(y) % 2], 0.8, 0.8, (x - 0.97, y, BRIDGE + 0.5), (0, 0, -90))
    for px, py, sx, sy in ((x - 0.92, -18.0, 0.08, 1.2), (x - 0.92, -3.6, 0.08, 1.7), (x - 0.92, -11.5, 0.08, 1.5), (x + 0.92, -3.4, 0.08, 2.0),
                           (x + 0.92, -5.7, 0.08, 2.6), (x - 0.92, -4.9, 0.08, 1.0), (x - 0.92, 1.9, 0.08, 2.4), (x + 0.92, 0.6, 0.08, 2.0),
                           (x - 0.92, 16.0, 0.08, 3.6), (x + 3.05, 15.98, 3.9, 0.08)):
        m.block(a, "SHEET", (px, py, BRIDGE), (sx, sy, 1.7), bevel=0)
    for y in (-16.0, -13.0, -10.0):                                                  # the works' name looks over the yard, and ends the view from the torch
        m.block(a, "SHEET", (x + 1.3, y, BRIDGE + 1.75), (0.1, 3.0, 1.5), bevel=0)
        for s in (-1, 1):
            fronts.paper(a.model(x, y), "drop", 1.4, 1.4, (x + 1.3 + s * 0.07, y, BRIDGE + 1.8), (0, 0, s * 90))
    for px, py, sx, sy in ((x, 17.75, 1.9, 0.1), (x + 1.0, 18.0, 0.1, 0.6)):
        m.block(a, "SHEET", (px, py, BRIDGE - 0.7), (sx, sy, 2.4), bevel=0)


def side_stairs(a, x=16.5):
    """Up to the middle of the bridge from the wagons' tracks, over the pipes that run below it."""
    wide, run, end = 1.4, 4.9, SIDEWAYS + 0.85
    catwalk(a, "DECK", (14.3, SIDEWAYS), (x + wide / 2, SIDEWAYS), BRIDGE, 1.7, rails=(-1,))
    m.stairs(a, "DECK", (x, end + run, 0), 180, wide, BRIDGE, run, 14, bevel=0)
    for h in (0.5, 0.98):
        a.model(x, end).rod("yellow", (x + wide / 2, end, BRIDGE + h), (x + wide / 2, end + run, h), 0.035, sides=5)
    for k in range(4):
        z = BRIDGE * (1 - k / 3)
        a.model(x, end).rod("yellow", (x + wide / 2, end + run * k / 3, z - 0.1), (x + wide / 2, end + run * k / 3, z + 1.0), 0.035, sides=5)
    m.block(a, "SHEET", (x + wide / 2 + 0.05, SIDEWAYS, BRIDGE), (0.08, 1.8, 1.7), bevel=0)
    m.block(a, "SHEET", (15.7, SIDEWAYS - 0.9, BRIDGE), (3.0, 0.08, 1.7), bevel=0)
    m.block(a, "TRIM", (x + wide / 2 - 0.2, SIDEWAYS - 0.6, 0), (0.3, 0.3, BRIDGE - 0.14), bevel=0)


def torch(a):
    """The torch: best view of all, and one ladder, which one player climbs in a breath. Its flame can be seen from everywhere."""
    (x, y), top, mouth = TORCH, 6.0, 16.0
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
    m.wall(a, "TRIM", [(x - 1.75, y - 1.75), (x + 1.75, y - 1.75), (x + 1.75, y + 1.75), (x - 1.75, y + 1.75)], 1.0, 0.12, top,
           [dict(s=1.75, w=1.3, lo=0, hi=1.0)], closed=True, bevel=0.02)
    a.model(x, y).lathe("rust", [(3.1, 0), (2.9, 0.25), (0.4, 1.1)], (x, y, top + 2.6), (0, 0, 45), sides=4)
    for k in range(4):                                       # red and white, as ships like it
        a.model(x, y).rod("white" if k % 2 else "red", (x, y, top + 3.2 + k * 1.7), (x, y, top + 4.9 + k * 1.7), 0.42 - k * 0.04, 0.38 - k * 0.04, 8,
                          caps=False)
    a.model(x, y).lathe("gunmetal", [(0.26, 0), (0.62, 0.3), (0.62, 0.7), (0.4, 0.7)], (x, y, mouth - 0.5), sides=8)
    a.model(x, y).lathe("hot", [(0.24, 0), (0.42, 0.5), (0.26, 1.1), (0.02, 1.9)], (x, y, mouth), sides=8, glow=True)
    for name, z in (("flame", 0.3), ("sparks", 1.5), ("smoke", 5.2)):
        a.mark(name, x, y, mouth + z)
    a.light(x, y, mouth + 1.0, "#ff9030", 1300, 0.8)
    for s in (-0.3, 0.3):
        a.model(x, y).rod("yellow", (x + s, y - 1.95, 0), (x + s, y - 1.95, top + 0.9), 0.045, sides=5)
    for i in range(17):
        a.model(x, y).rod("yellow", (x - 0.3, y - 1.95, 0.25 + i * 0.36), (x + 0.3, y - 1.95, 0.25 + i * 0.36), 0.03, sides=4, caps=False)
    m.block(a, "SHEET", (x, y - 1.5, 0), (3.1, 0.08, 1.7), bevel=0)           # who came from behind would walk on into the way down as soon as he is up
    fronts.paper(a.model(x, y), "fire", 0.8, 0.8, (x, y - 1.45, 0.5), (0, 0, 180))
    a.mark("climbup", x, y - 2.2, 0.9, 0, (1.0, 0.7, 1.8))
    a.mark("climbupto", x, y + 0.2, top + 0.05, 0)
    a.mark("climbdown", x, y - 2.1, top + 0.6, 0, (1.2, 0.6, 1.8))
    a.mark("climbdownto", x, y - 3.8, 0.1, 180)


def gatehouse(a):
    """Who stands on its roof sees all that comes through the gate and round the great tank; stairs lead to both."""
    x0, y0, x1, y1, over = -24.6, 12.6, -21.2, 15.8, 0.45
    top, wide, run, west, north, head = GATEHOUSE, 1.5, 4.1, 13.4, -23.6, 20.2
    x, y, low, high, left, right = (x0 + x1) / 2, (y0 + y1) / 2, y0 - over, y1 + over, x0 - over, x1 + over
    m.block(a, "BAND", (x, y, 0), (x1 - x0, y1 - y0, top - 0.2), bevel=0.05)
    m.block(a, "TRIM", (x, y, top - 0.2), (right - left, high - low, 0.2), bevel=0.05)
    works.boards(a, ("panes_lit", x, y0 - 0.05, 1.1, 0, 2.2, 1.3), ("panes_lit", x0 - 0.05, 14.2, 1.1, -90, 2.2, 1.3),
                 ("porthole", x1 + 0.05, 13.6, 0.02, 90, 1.2, 1.9),
                 ("curtains", x1 + 0.05, 15.0, 0.9, 90, 0.9, 1.35), ("notes", -22.1, y1 + 0.05, 1.1, 180, 1.6, 1.3))
    steps(a, "DECK", (left - run, west), -90, wide, top, run, "SHEET")
    catwalk(a, "DECK", (north, high), (north, head), top, wide)
    steps(a, "DECK", (north, head + run), 180, wide, top, run, "SHEET")
    for start, end in (((left + 0.06, west + wide / 2), (left + 0.06, high)), ((left, low + 0.06), (-21.9, low + 0.06)),
                       ((north + wide / 2, high - 0.06), (right, high - 0.06))):
        m.wall(a, "BAND", [start, end], 0.95, 0.12, top, bevel=0.02)
    m.block(a, "SHEET", ((right - 21.9) / 2, low + 0.06, top), (right + 21.9, 0.08, 1.7), bevel=0)
    for k in range(2):                                           # nobody up here looks down the road to the pump house
        m.block(a, "SHEET", (north + wide / 2 + 0.05, high + 1.0 + 2 * k, top), (0.08, 2.02, 1.8), bevel=0)
    m.block(a, "SHEET", (right - 0.06, y, top), (0.1, high - low, 2.3), bevel=0)
    fronts.paper(a.model(right, y), "drop", 2.0, 2.0, (right, y, top + 0.15), (0, 0, 90))


def crane_deck(a, x=-6.4, y=-20.6):
    """Between the legs of the quay's crane, before the boxes it piles up: from here one sees who comes out of the yard."""
    top, long, deep, run = 3.2, 4.0, 4.4, 4.1
    east, north, south = x + long / 2, y + deep / 2, y - deep / 2
    m.block(a, "DECK", (x, y, top - 0.14), (long, deep, 0.14), bevel=0)
    steps(a, "DECK", (east + run, north - 0.8), 90, 1.5, top, run, "SHEET")
    for h in (0.5, 0.98):
        a.model(x, y).rod("yellow", (x - long / 2, south, top + h), (east, south, top + h), 0.035, sides=5)
    for left, wide in ((-2.0, 1.5), (0.9, 1.1)):
        m.block(a, "SHEET", (x + left + wide / 2, north, top), (wide, 0.08, 1.7), bevel=0)
    m.block(a, "SHEET", (east, (south + north - 1.6) / 2, top), (0.08, deep - 1.6, 1.8), bevel=0)
    m.block(a, "SHEET", (east + 1.75, north + 0.05, 2.6), (3.5, 0.08, 2.3), bevel=0)                     # these end the views into the east
    m.block(a, "SHEET", (x + 0.9, north + 0.45, top), (0.08, 0.9, 1.7), bevel=0)
    gate = east + run - 0.1
    m.block(a, "SHEET", (gate, north - 0.8, 2.7), (0.08, 2.0, 2.2), bevel=0)
    for side in (-1, 1):
        m.block(a, "orange", (gate, north - 0.8 + side * 0.95, 0), (0.12, 0.12, 4.9), bevel=0)
        fronts.paper(a.model(gate, north), "helmet", 1.3, 1.3, (gate + side * 0.06, north - 0.8, 3.1), (0, 0, side * 90))
