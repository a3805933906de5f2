"""The foundry's container yard: a maze under a crane, and what people have made of the boxes that stand open."""
from math import cos, pi, sin
from .foundrylanes import lanes
from .kit import dock, foundry, fronts, things, works

CRANE, RAIL = 1.5, 8.3
OPEN = "open"
# x, y, upright, paint, sign; one walks through the open ones
ROWS = (
    (-29.5, -20.4, 0, "blue", "one"), (-22.4, -20.4, 0, "red", OPEN), (-16.0, -20.8, 1, "orange", "three"), (-29.6, -15.2, 1, "red", "four"),
    (-25.2, -15.4, 0, "orange", None), (-18.8, -14.4, 0, "teal", None),
    (-25.6, -10.4, 0, "teal", OPEN), (-18.6, -9.6, 0, "red", None), (-29.8, -6.4, 1, "orange", OPEN), (-24.0, -5.4, 1, "red", "four"),
    (-18.6, -4.6, 1, "blue", "gear"), (-29.5, 0.2, 0, "teal", None),
    (-20.4, 1.4, 0, "orange", OPEN), (-29.8, 5.6, 1, "red", None), (-24.6, 6.0, 0, "teal", None), (-17.9, 6.6, 1, "blue", "four"),
    (-22.2, 10.8, 1, "orange", "gear"), (-27.2, 12.4, 0, "blue", OPEN),
    (-17.4, 13.8, 0, "red", None), (-29.5, 17.6, 0, "orange", "two"), (-22.0, 18.4, 0, "teal", "three"), (-15.4, 19.4, 1, "orange", None))
UPPER = ((-25.2, -15.4, 0, "red"), (-24.0, -5.4, 1, "blue"), (-24.6, 6.0, 0, "orange"), (-17.4, 13.8, 0, "teal"), (-22.0, 18.4, 0, "red"))


def yard(a):
    for x, y, upright, paint, sign in ROWS:
        works.container(a, x, y, 0, 0 if upright else 90, paint, through=sign == OPEN, sign=None if sign == OPEN else sign)
        if sign != OPEN:
            weeds(a, x, y, *((1.2, 2.6) if upright else (2.6, 1.2)))
    for x, y, upright, paint in UPPER:
        works.container(a, x, y, 2.64, (0 if upright else 90) + a.rng.uniform(-4, 4), paint)
    for x, y in ((-20.6, -17.6), (-27.6, -8.8), (-22.2, -3.3), (-14.5, 12.3), (-25.4, 9.2), (-19.2, 16.0)):
        works.mast(a, x, y, 5.2, 130)
    foundry.travelling_crane(a, -31.9, -12.7, CRANE, RAIL, (-24.0, 24.0), -22.6, 7.1)
    works.container(a, -22.6, CRANE, 4.5, 84, "red", sign="gear")
    workshop(a)
    garden(a)
    wardrobe(a)
    bar(a)
    lodger(a)
    lanes(a)


def weeds(a, x, y, wide, long):
    """All round something that has stood here for years."""
    corners = ((x - wide, y - long), (x - wide, y + long), (x + wide, y + long), (x + wide, y - long))
    for start, end in zip(corners, corners[1:] + corners[:1]):
        dock.green(a, start, end)


def inside(a, x, y, yaw, *rows):
    """Papers on the inner sides of an open container: (name, side, along it, z, width, height)."""
    with a.at(x, y, 0, yaw) as g:
        for name, side, along, z, wide, high in rows:
            fronts.paper(g, name, wide, high, (side * 1.07, along, z), (0, 0, -side * 90))


def bulb(a, x, y, colour="#ffd8a0", cell="cream", power=45):
    a.model(x, y).box("gunmetal", (0.5, 0.3, 0.08), (x, y, 2.48), bevel=0)
    a.model(x, y).box(cell, (0.42, 0.2, 0.05), (x, y, 2.42), bevel=0, glow=True)
    a.light(x, y, 2.1, colour, power, 0.2)


def workshop(a):
    """Everything gets mended here, above all what isn't broken."""
    x, y = -22.4, -20.4
    inside(a, x, y, 90, ("tools", 1, -1.1, 0.85, 2.0, 1.45), ("tools", 1, 1.1, 0.85, 2.0, 1.45), ("load", -1, 0.6, 1.0, 0.8, 1.2),
           ("plan", -1, -0.9, 1.1, 1.5, 1.1))
    a.model(x, y).box("palewood", (3.6, 0.4, 0.07), (x, y - 0.86, 0.8), bevel=0.01)
    bulb(a, x, y)


def garden(a):
    """Tomatoes under lamps."""
    x, y = -25.6, -10.4
    for k in range(5):
        px = x - 2.0 + k
        a.model(px, y).box("palewood", (0.9, 0.36, 0.34), (px, y + 0.88, 0.2), bevel=0)
        a.model(px, y).lathe("LEAVES", [(0.12, 0), (0.26, 0.35), (0.2, 0.8), (0.03, 1.1)], (px, y + 0.88, 0.36), sides=6, caps=False, soft=True)
        for t in (0.4, 2.2, 4.1):
            a.model(px, y).lathe("red", [(0.01, -0.06), (0.065, 0), (0.01, 0.06)], (px + cos(t) * 0.23, y + 0.88 + sin(t) * 0.2, 0.75 + 0.12 * t), sides=5)
    for px in (x - 1.4, x + 1.4):
        bulb(a, px, y, "#ff8ce0", "pink", 55)


def wardrobe(a):
    x, y = -29.8, -6.4
    inside(a, x, y, 0, ("lockers", 1, -1.1, 0.06, 2.1, 1.9), ("lockers", 1, 1.1, 0.06, 2.1, 1.9), ("derby", -1, 0.9, 1.0, 0.8, 1.2),
           ("kitten", -1, -0.4, 1.0, 0.8, 1.2))
    bulb(a, x, y)


def bar(a):
    """Open after every shift."""
    x, y = -20.4, 1.4
    inside(a, x, y, 90, ("bottles", 1, 0, 0.7, 2.2, 1.6), ("menu", -1, 1.2, 1.1, 1.0, 1.0), ("soup", -1, -0.9, 1.0, 0.8, 1.2))
    dock.garland(a, (x - 2.3, y - 0.6), (x + 2.3, y - 0.6), 2.45)
    bulb(a, x, y, "#ffb860")


def lodger(a):
    """Somebody lives in this one."""
    things.bed(a, -28.6, 12.95, 0.06, 90)
    things.lantern(a, -27.2, 12.4, 2.1, "#ffb060", 30, 0.3)
    things.chest(a, -26.2, 13.1, 0.06, 0)
    inside(a, -27.2, 12.4, 90, ("tally", -1, 1.2, 1.1, 1.8, 0.9), ("notes", 1, -0.2, 1.2, 1.2, 0.9))
    for x, y in ((-24.4, 12.8), (-24.0, 13.4)):
        dock.chair(a, x, y, 160, "barrel_green")


def washing(a, start, yaw, wide=3.6, z=2.3):
    """Hangs across a lane, above the heads."""
    with a.at(*start, z, yaw) as g:
        for s in (-1, 1):
            fronts.paper(g, "overalls", wide, wide * 0.375, (0, -0.01 * s, 0), (0, 0, 0 if s > 0 else 180), clear=True)
