"""The tram that stopped in the middle of the street. One walks through it."""
from mathutils import Vector
from artkit.mesh import place
from .kit import fronts

LONG, WIDE, FLOOR, ROOF = 10.4, 2.8, 0.24, 2.9     # its outside; its floor and its ceiling above the street
BAYS, SILL, HEAD, WALL = 5, 1.15, 2.15, 0.1        # a bay is a window or a door
DOORS = {(-1, 3), (1, 1)}                          # (side, bay)
BROKEN = {(1, 3), (-1, 0), (-1, 2)}


def build(a, x, y, yaw):
    bay = (LONG - 0.6) / BAYS
    with a.at(x, y, 0, yaw) as g:
        def part(cell, size, at, bevel=0.0, solid=True):
            g.box(cell, size, at, bevel=bevel)
            if solid:
                block(a, x, y, yaw, at, size)

        g.box("black", (WIDE - 0.3, LONG - 0.8, 0.2), (0, 0, 0.1), bevel=0)
        part("gunmetal", (WIDE - 0.06, LONG - 0.1, 0.1), (0, 0, FLOOR - 0.05))
        part("teal", (WIDE - 0.1, LONG - 0.2, 0.26), (0, 0, ROOF + 0.05), 0.1)
        for side in (-1, 1):
            edge = side * (WIDE / 2 - WALL / 2)
            for i in range(BAYS):
                middle = (i - (BAYS - 1) / 2) * bay
                if (side, i) in DOORS:
                    part("gunmetal", (0.36, bay - 0.2, 0.12), (side * (WIDE / 2 + 0.16), middle, 0.06))
                    continue
                part("teal", (WALL, bay, SILL - FLOOR + 0.1), (edge, middle, (SILL + FLOOR - 0.1) / 2))
                if (side, i) not in BROKEN:
                    block(a, x, y, yaw, (edge, middle, (SILL + HEAD) / 2), (WALL, bay, HEAD - SILL))
                    for way in (-1, 1):
                        fronts.paper(g, "screen" if i == 2 else "asleep", bay - 0.14, HEAD - SILL, (edge + way * 0.04, middle, SILL), (0, 0, way * 90),
                                     glow=i == 2)
                g.box("red", (0.46, bay - 0.3, 0.14), (side * (WIDE / 2 - 0.36), middle, 0.68), bevel=0)
                block(a, x, y, yaw, (side * (WIDE / 2 - 0.36), middle, 0.5), (0.46, bay - 0.3, 0.5))
            part("cream", (WALL, LONG - 0.4, ROOF - HEAD), (edge, 0, (ROOF + HEAD) / 2))
            for i in range(BAYS + 1):
                part("cream", (WALL + 0.02, 0.14, HEAD - FLOOR), (edge, (i - BAYS / 2) * bay, (HEAD + FLOOR) / 2))
        for end in (-1, 1):
            nose = end * (LONG / 2 - 0.15)
            part("teal", (WIDE - 0.1, 0.3, SILL), (0, nose, SILL / 2 + 0.12), 0.08)
            part("cream", (WIDE - 0.1, 0.26, ROOF - SILL), (0, nose, (ROOF + SILL) / 2 + 0.06), 0.06)
            g.box("glass", (2.2, 0.06, 0.9), (0, end * LONG / 2, 1.85), bevel=0)
            fronts.paper(g, "amber", 1.6, 0.4, (0, end * (LONG / 2 + 0.03), 2.4), (0, 0, 0 if end < 0 else 180), glow=True)
            fronts.paper(g, "tramplan", 0.8, 1.2, (0, end * (LONG / 2 - 0.36), 0.95), (0, 0, 0 if end > 0 else 180), glow=True)
            g.box("hot", (0.3, 0.06, 0.2), (end * 0.8, -LONG / 2 - 0.01, 0.9), bevel=0, glow=True)
            g.box("hot", (0.3, LONG * 0.3, 0.04), (0, end * LONG * 0.24, ROOF - 0.1), bevel=0, glow=True)
        g.box("blue", (0.5, 1.2, 0.1), (WIDE / 2 - 0.36, -bay * 2.1, 0.78), bevel=0.03)        # somebody sleeps here
        g.box("cream", (0.4, 0.36, 0.14), (WIDE / 2 - 0.36, -bay * 2.1 - 0.5, 0.84), bevel=0.04)
        g.rod("black", (0, 1, ROOF + 0.1), (0, 2.2, 4.6), 0.04, sides=4)
    for end in (-1, 1):
        a.light(x, y + end * 2.4, 2.3, "#ffd8a0", 110, 0.3)
        a.light(x + end * (WIDE / 2 + 0.8), y, 2.2, "#8cd8ff", 40)
    a.light(x, y - LONG / 2 - 1.2, 1.2, "#ffd08a", 80)


def block(a, x, y, yaw, at, size):
    """A solid part, given in the tram's own frame."""
    a.solid(tuple(place((x, y, 0), (0, 0, yaw)) @ Vector(at)), size, (0, 0, yaw))
