"""The backs of town houses: what hangs between their doors, and the stairs by which one would flee from a fire."""
from . import fronts

NARROW, MARGIN = 0.95, 0.35        # what one of these things takes, and how far it stays away from openings and corners
NOTICES = ("vote", "lost", "tea", "eye", "crab", "song", "mask", "peak")
STOREY, LANDING = 2.9, (2.3, 0.8)


def fill(a, walls, side, long, taken, wares):
    """Hangs something into each stretch of a side that its openings and wide wares leave free. taken = [(from, to), ...]"""
    fitting = [THINGS[name] for name in wares if name in THINGS]
    free = MARGIN
    for start, end in [*sorted(taken), (long, long)]:
        room = start - MARGIN - free
        count = int(room / NARROW) if fitting else 0
        for i in range(count):
            x, y, yaw = walls.at(side, free + (i + 0.5) * room / count)
            which = int(abs(x) * 5 + abs(y) * 3)
            fitting[which % len(fitting)](a, x, y, walls.z, yaw, which)
        free = max(free, end + MARGIN)


def bill(a, x, y, z, yaw, which):
    with a.at(x, y, z, yaw) as g:
        fronts.paper(g, NOTICES[which % len(NOTICES)], 0.72, 1.08, (0, -0.035, 0.9 + which % 3 * 0.08), (0, which % 7 - 3, 0))


def meter(a, x, y, z, yaw, which):
    """Counts what the signs use; its cable goes up to them."""
    with a.at(x, y, z, yaw) as g:
        g.box(("steel", "teal", "rust")[which % 3], (0.5, 0.2, 0.7), (0, -0.1, 1.35), bevel=0)
        g.box("hazard", (0.4, 0.02, 0.09), (0, -0.21, 1.56), bevel=0)
        g.rod("gunmetal", (0.12, -0.07, 1.7), (0.12, -0.07, 3.2), 0.04, sides=4, caps=False)
        g.rod("rust", (-0.14, -0.07, 0), (-0.14, -0.07, 1.0), 0.05, sides=4, caps=False)


THINGS = dict(posters=bill, pipes=meter)


def fire_escape(a, x, y, z, yaw, floors=2):
    """Iron landings before the upper windows, with a flight from each to the next; the lowest ladder is drawn up. z = height of the first landing."""
    wide, deep = LANDING
    with a.at(x, y, z, yaw) as g:
        for k in range(floors):
            with g.at((0, 0, k * STOREY)):
                g.box("gunmetal", (wide, deep, 0.06), (0, -deep / 2, 0), bevel=0)
                for high in (0.5, 0.95):
                    g.box("rust", (wide, 0.04, 0.05), (0, -deep, high), bevel=0)
                for side in (-1, 1):
                    g.box("rust", (0.04, deep, 0.05), (side * wide / 2, -deep / 2, 0.95), bevel=0)
                    g.rod("rust", (side * wide / 2, -deep, -0.05), (side * wide / 2, -deep, 0.97), 0.03, sides=4, caps=False)
                    g.rod("gunmetal", (side * wide / 2, -deep, 0), (side * wide / 2, 0, -0.6), 0.03, sides=3, caps=False)
                if k + 1 < floors:
                    _flight(g, (-wide * 0.42, -deep + 0.2, 0), (wide * 0.42, -deep + 0.2, STOREY))
        _flight(g, (wide * 0.36, -deep + 0.1, -0.75), (wide * 0.36, -deep + 0.1, 1.5))


def _flight(g, start, end, steps=6):
    """Two rails and the steps between them."""
    for out in (-0.17, 0.17):
        g.rod("rust", (start[0], start[1] + out, start[2]), (end[0], end[1] + out, end[2]), 0.03, sides=3, caps=False)
    for i in range(steps):
        t = (i + 0.5) / steps
        at = [p + (q - p) * t for p, q in zip(start, end)]
        g.box("rust", (0.16, 0.34, 0.03), at, bevel=0)
