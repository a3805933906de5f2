"""The middle of the temple: a sunken court, the gallery of the kings above it, the vault below it, the road to the gate."""
from math import cos, pi, radians, sin
from .kit import masonry as m, temple as t, things
from .kit.dock import mark
from .templeground import CHAPEL, COURT, DEPTH, LOFTY, ROOM, STONE, VAULT, wall

GALLERY = (-3.9, 7.2, -12.65, -10.2, 2.7)      # from x, to x, its back, its front, its height
STAIRS, BRIDGE = 4.3, 6.0                       # how long its flights are; where one comes in from behind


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
    for x, name in ((-4.8, "king"), (4.8, "maze")):           # between them and the gallery one is out of sight of the whole court
        m.block(a, "TRIM", (x, -c, 0), (2.5, 0.5, 2.3), bevel=0.05)
        for yaw in (0, 180):
            t.slab(a, name, x, -c - 0.23 * cos(radians(yaw)), 0.25, yaw, 1.8, 0.05)
    t.guardian(a, 11.0, 0, 0, -90)
    wall(a, [(-11.2, -13.0), (-11.2, 2.2)], [(10.8, 2.4)], 27, foot="RED", crown=LOFTY)
    wall(a, [(-11.2, 8.4), (-11.2, 11.0)], seed=28, foot="RED", crown=LOFTY)
    pylon(a, -11.2, 5.3, -0.5)
    wall(a, [(12.6, -13.0), (12.6, 14.0)], [(7.4, 2.4), (18.6, 2.4)], 14, foot="RED")
    wall(a, [(-10.6, 10.6), (12.3, 10.6)], [(2.2, 2.2), (10.6, 2.6), (21.5, 2.2)], 15, foot="RED")
    for name, x, y, yaw in (("sun", -10.83, 0.6, 90), ("bird", -10.83, 9.5, 90), ("king", -10.83, -8.4, 90), ):
        t.slab(a, name, x, y, 0.9, yaw, 1.9)
    for x, y, name in ((-9.2, 4.2, "maze"), (-9.2, -5.4, "sun"), (10.3, 4.9, "king"), (10.3, -5.9, "bird")):
        t.stele(a, name, x, y, 0, 90, 2.4)
    for x, y, yaw in ((-3.4, 10.22, 0), (3.4, 10.22, 0)):
        t.flag(a, x, y, 3.9, yaw)
    t.mural(a, "procession", -11.2, -6.6, 1.1, -90, 5.2, 1.3)
    t.mural(a, "market", 12.6, 0, 0.8, 90, 5.0)
    t.mural(a, "procession", -4.4, 10.6, 1.1, 180, 5.2, 1.3)
    t.mural(a, "serpent", 6.6, 10.6, 1.2, 0, 2.6, 1.3)
    for s in (-1, 1):
        t.mural(a, "guard", 12.6, s * 8.7, 1.1, -90, 3.2)
        mark(a, "floor", 4.6, s * 4.6, 0, 4.4, 4.4, -d)


def gallery(a):
    """Before the faces of the kings: one looks over the court and down the road, and everybody looks back.
    One comes up from the court in the west, or from behind, over a bridge beside the chapel; in its front is a gap through which one jumps down."""
    west, east, back, front, high = GALLERY
    middle, deep = (west + east) / 2, front - back
    m.block(a, "WALL", (middle, front - deep / 2, -0.1), (east - west, deep, high - 0.1), bevel=0.04)
    m.block(a, "PAVING", (middle, front - deep / 2, high - 0.2), (east - west, deep, 0.2), bevel=0.03)
    m.stairs(a, "TRIM", (west - STAIRS, front - deep / 2, 0), -90, deep, high, STAIRS)
    t.mural(a, "procession", middle, front, 0.3, 180, 8.4, 2.1, 0.02)
    t.mural(a, "boat", 0.4, back - 0.35, 0.8, 0, 5.0)
    m.wall(a, "TRIM", [(west, front - 0.25), (east, front - 0.25)], 0.95, 0.4, high, [dict(s=s, w=1.5, lo=foot, hi=2) for s, foot in ((4.2, 0), (6.9, 0.4))],
           bevel=0.05)
    for x in (west + 0.3, west + 2.9, middle, east - 2.9, east - 0.3):
        t.column(a, x, front - 0.25, 3.3, high, r=0.28)
    for x, name in ((west + 1.6, "sun"), (east - 1.6, "bird")):              # behind these nobody sees one come up
        m.block(a, "TRIM", (x, front - 0.25, high), (2.4, 0.4, 2.3), bevel=0.05)
        t.slab(a, name, x, front - 0.05, high + 0.25, 180, 1.8, 0.05)
    beam = (middle, front - 0.25, high + 3.9), (east - west + 0.6, 0.8, 0.5)
    a.model(middle, front).box("TRIM", beam[1], beam[0], bevel=0.06)
    a.solid(*beam)                                            # one gets onto the columns, and would have one's head in it
    for x in (west + 1.6, east - 1.6):
        t.banner(a, x, front - 0.25, high + 3.6, 0, 1.5, 1.5)
    behind = back - 0.35
    m.wall(a, "WALL", [(west - 0.8, behind), (east + 0.6, behind)], 7.0, 0.7, -0.15, [m.arch(BRIDGE - west + 0.8, 2.0, high + 3.1, high + 0.14)],
           top=lambda s: 6.1 + 0.5 * sin(s * 0.9) + 0.35 * sin(s * 2.9), taper=0.1, bevel=0.06, grid=STONE, stone=STONE)
    wall(a, [(-10.8, behind), (west - 0.8, behind)], [(1.7, 2.2)], 28, foot="RED")
    wall(a, [(east + 0.6, behind), (12.3, behind)], [(1.5, 2.2)], 48, foot="RED")
    for name, x in (("king", -2.6), ("sun", 0.3), ("king", 3.2)):
        t.slab(a, name, x, back + 0.02, high + 0.5, 180, 2.3)
    end = behind - 3.0
    m.block(a, "PAVING", (BRIDGE, (back + end) / 2, high - 0.35), (2.2, back - end, 0.35), bevel=0.03)
    m.stairs(a, "TRIM", (BRIDGE, end - STAIRS, 0), 0, 2.2, high, STAIRS)
    m.block(a, "TRIM", (CHAPEL[2] + 0.42, end - STAIRS / 2, -0.1), (0.36, STAIRS, 0.13), bevel=0, solid=False)   # the slit between them and the chapel
    for s in (-1, 1):
        m.wall(a, "TRIM", [(BRIDGE + s * 1.0, behind - 0.4), (BRIDGE + s * 1.0, end)], 0.8, 0.25, high, bevel=0.04)


def pylon(a, x, y, door):
    """The gate through which the processions came in from the west: what is left of it is still higher than every wall,
    and parts the views of the watch towers.
    door = where one walks through, seen from its middle"""
    half, high = 3.3, 7.2
    m.wall(a, "WALL2", [(x, y - half), (x, y + half)], high, 1.7, -0.15, [m.arch(half + door, 2.4, 2.9)],
           top=lambda s: high - (0.5 if s < 0.9 else 0.9 * max(s - 5.7, 0)), taper=0.6, bevel=0.07, grid=STONE, stone=STONE)
    m.block(a, "TRIM", (x, y - 0.4, high - 0.2), (1.5, 4.6, 0.4), bevel=0.08)
    for s in (-1, 1):
        t.slab(a, "sun", x + s * 0.66, y + door, 3.6, 90 * s, 2.0, 0.14)
        t.flag(a, x + s * 0.62, y + 2.0, 6.2, 90 * s, 1.4, 3.6)
        for way in (-2.5, 0.95):
            a.model(x, y).rod(t.POLE, (x + s * 0.98, y + way, 0), (x + s * 0.72, y + way, high + 2.4), 0.09, 0.05, 6)
            a.model(x, y).sheet("BANNER", [(x + s * 0.74, y + way, high + 1.5), (x + s * 0.74, y + way + 1.5, high + 1.8),
                                           (x + s * 0.74, y + way + 1.5, high + 2.0), (x + s * 0.74, y + way, high + 2.3)], 3, 1,
                                  lambda u, v: (0.10 * sin(u * 7), 0, 0), thick=0.02)


def bearer(a, x, y, z):
    """The sun bearer: one finds one's way by her."""
    high = 14.5
    column = a.model(x, y)
    column.lathe("COLUMN", [(0.84, 0), (0.74, 0.3), (0.62, high - 0.8), (0.92, high - 0.4), (1.3, high)], (x, y, z), sides=12)
    for up, cell in ((2.6, "gold"), (2.85, "teal"), (3.3, "gold"), (high - 1.5, "gold"), (high - 1.25, "red"), (high - 0.85, "gold")):
        column.lathe(cell, [(0.73, 0), (0.73, 0.14 if cell == "gold" else 0.4)], (x, y, z + up), sides=12)
    a.solid((x, y, z + high / 2), (1.4, 1.4, high), kind="cylinder")
    with a.at(x, y, z + high, 35, 2.0) as f:
        f.lathe("gold", [(0.55, 0), (0.40, 0.9), (0.26, 1.5), (0.36, 2.1), (0.14, 2.35)], sides=8)
        f.lathe("gold", [(0.05, 2.3), (0.20, 2.5), (0.20, 2.7), (0.04, 2.9)], sides=8)
        for s in (-1, 1):
            f.tube("gold", [(s * 0.30, 0, 2.05), (s * 0.75, 0, 2.5), (s * 0.55, 0, 3.3)], 0.10, 6)
            f.sheet("gold", [(s * 0.15, 0.15, 2.0), (s * 0.25, 0.3, 0.9), (s * 1.7, 0.9, 1.3), (s * 1.5, 0.8, 2.9)][::s], 1, 1, thick=0.05)
        f.lathe("hot", [(0.04, -0.5), (0.50, -0.36), (0.75, 0), (0.50, 0.36), (0.04, 0.5)], (0, 0, 3.7), (90, 0, 0), 12, glow=True)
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
    m.block(a, "TRIM", (-10.3, -0.8, -DEPTH + 1.1), (1.7, 1.8, DEPTH - 1.4),
            bevel=0.05)            # the ceiling has come down: one crouches below it, or squeezes past
    for x in (-11.0, -9.6):
        m.block(a, "WALL", (x, -1.45, -DEPTH), (0.5, 0.5, 1.1), 12, bevel=0.05)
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
    for x, y, name in ((-4.0, 17.8, "king"), (-4.0, 21.0, "bird"), (-4.0, 24.2, "maze"), (4.0, 17.8, "sun"), (4.0, 21.0, "maze"), (4.0, 24.2, "bird")):
        m.block(a, "TRIM", (x, y, -0.1), (0.5, 2.7, 2.7), bevel=0.06)
        for s in (-1, 1):
            t.slab(a, name, x + s * 0.24, y, 0.35, 90 * s, 1.7, 0.05)
    m.block(a, "TRIM", (0, 18.1, -0.1), (2.8, 6.2, 1.8), bevel=0.07)
    t.sphinx(a, 0, 18.1, 1.65)
    for s, name in ((-1, "sun"), (1, "maze")):
        t.stele(a, name, s * 2.35, 12.5, 0, 0, 1.5)
    for s in (-1, 1):
        t.guardian(a, s * 2.6, 25.2)
    for s, name in ((-1, "bird"), (1, "king")):
        t.stele(a, name, s * 5.7, 22.4, 0, 0, 1.7)
    t.column(a, 6.4, 25.4, 3.6, 0, 15)
    for s, y in ((-1, 24.2), (1, 21.0), (1, 24.2)):
        t.banner(a, s * 4.0, y, 5.3, 90)
    wall(a, [(-10.2, 13.8), (-7.4, 13.8), (-7.4, 19.0)], seed=30, surf="OLD")
    wall(a, [(6.9, 19.4), (6.9, 13.4), (4.8, 13.4)], seed=31, surf="OLD")
