"""The station of Ice World: three orange huts round a small court. The kettle is still warm."""
from math import cos, pi, sin
from .bake import LAID
from .icefield import height
from .kit import expedition, fronts, masonry as m, polar, street, things, trails
from .kit.houses import house

HUTS = ((-7.4, 2.6, -1.6, 7.2), (2.2, 2.2, 8.2, 6.6), (-2.9, -8.0, 3.1, -3.6))
# what hangs on the outside of each hut: side, distance from its left end, front, width, height, foot
HUNG = ((("w", 4.0, "skis", 0.9, 1.35, 0.6), ("s", 5.1, "bear", 0.9, 1.35, 0.9)),
        (("n", 4.9, "weather", 1.5, 1.0, 1.2), ("s", 5.3, "sailing", 0.9, 1.35, 0.9), ("e", 0.8, "penguin", 0.9, 1.35, 0.9),
         ("e", 3.6, "bunks", 1.1, 0.74, 1.3)),
        (("n", 5.3, "sailing", 0.9, 1.35, 0.9), ("s", 5.3, "bear", 0.9, 1.35, 0.9), ("w", 0.8, "skis", 0.9, 1.35, 0.6), ("w", 3.6, "kettle", 1.1, 0.74, 1.3),
         ("e", 0.8, "bunks", 1.1, 0.74, 1.3), ("e", 3.6, "hose", 0.8, 0.8, 0.9)))
# boards from door to door, over the snow
BOARDS = (((-4.5, 2.3), (-3.2, -0.6), (-0.6, -2.2), (0.1, -3.3)), ((4.4, 2.0), (3.3, -0.6), (1.0, -2.2), (0.2, -3.3)), ((-1.4, 4.9), (0.4, 4.6), (2.0, 4.4)),
          ((0.1, -8.2), (0.2, -9.6), (0.5, -10.9)))


def station(a):
    """Three huts round a small court; each has a door on two sides."""
    doors = ((("s", 2.9), ("e", 2.3), ("w", 2.1)), (("s", 2.2), ("w", 2.2), ("n", 2.2)), (("n", 3.0), ("s", 3.0)))
    windows = ((), (("e", 2.2),), (("w", 2.2), ("e", 2.2)))
    built = []
    for area, ways, views, papers in zip(HUTS, doors, windows, HUNG):
        x0, y0, x1, y1 = area
        built.append(hut(a, area, "WALL", ways, views, "white"))
        hang(a, built[-1], papers)
        m.block(a, "DECK", ((x0 + x1) / 2, (y0 + y1) / 2, -0.05), (x1 - x0 + 0.7, y1 - y0 + 0.7, 0.17), bevel=0.03)
        for x in (x0 + 0.05, x1 - 0.05):                     # white corners
            for y in (y0 + 0.05, y1 - 0.05):
                a.model(x, y).box("white", (0.42, 0.42, 3.2), (x, y, 1.65), bevel=0.06)
    for x, y, yaw in ((0.1, -8.2, 0), (0.1, -3.4, 180), (-4.5, 7.4, 180), (4.4, 2.0, 0)):
        expedition.sign(a, "station", x, y, 3.5, yaw, 3.6, 0.6)
    with a.node(LAID):
        for line in BOARDS:
            trails.trail(a, "WOOD", line, 1.3, height, tile=1.6, lift=0.05)
    sleep_and_eat(a, built[0])
    listen(a, built[1])
    store(a, built[2])
    mast(a, 0.3, 0.3)
    porch(a)
    for x, y in ((-1.7, 6.9), (2.3, 2.4), (-2.7, -3.8), (2.9, -3.8)):
        polar.pennants(a, (0.3, 0.3, 6.2), (x, y, 3.3))
    for x, y in ((-7.2, 2.7), (7.9, 2.3), (0.1, -3.7)):
        expedition.garland(a, (0.3, 0.3, 5.2), (x, y, 3.4))
    expedition.washing(a, (3.1, -3.7, 3.1), (7.0, -2.2, 3.3))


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
        fronts.board(a, "hutdoor", x, y, walls.z, yaw, 1.0, 2.6, 0.08)
    lamps(a, walls, ways)
    things.lantern(a, (x0 + x1) / 2, (y0 + y1) / 2, 2.55, "#ffd0a0", 420, chain=0.1)
    return walls


def hang(a, walls, papers):
    """Fronts on the outside of a house; windows are lit."""
    for side, d, name, width, height, foot in papers:
        x, y, yaw = walls.at(side, d)
        if name in ("kettle", "bunks"):
            expedition.sign(a, name, x, y, walls.z + foot, yaw, width, height, 80)
        else:
            fronts.board(a, name, x, y, walls.z + foot, yaw, width, height, 0.1, 0.02)


def porch(a):
    """Joins two huts, and keeps the north wind out of the court."""
    x0, x1, y0, y1 = HUTS[0][2] + 0.15, HUTS[1][0] - 0.15, 3.5, 6.6
    x, wide = (x0 + x1) / 2, x1 - x0
    m.wall(a, "WALL", [(x0, y1), (x1, y1)], 3.1, 0.3, 0.0, bevel=0.04)
    m.block(a, "DECK", (x, (y0 + y1) / 2, 2.95), (wide, y1 - y0 + 0.3, 0.16), bevel=0.03)
    m.block(a, "FLOOR", (x, (y0 + y1) / 2, 3.1), (wide, y1 - y0 + 0.5, 0.2), bevel=0.08, solid=False)
    for px in (x0 + 0.1, x1 - 0.1):
        a.model(px, y0).box("white", (0.2, 0.2, 2.95), (px, y0 + 0.05, 1.47), bevel=0.03)
    expedition.icicles(a, (x0, y0 - 0.2), (x1, y0 - 0.2), 3.0, 9)
    expedition.icicles(a, (x0, y1 + 0.3), (x1, y1 + 0.3), 3.0, 9)
    for px, name in ((x - 0.85, "kettle"), (x + 0.85, "bunks")):
        expedition.sign(a, name, px, y1 + 0.16, 1.25, 180, 1.35, 0.9, 90)
    fronts.board(a, "lockers", x, y1 - 0.17, 0.05, 0, 1.2, 1.8, 0.2, 0.02)
    things.lantern(a, x, 5.0, 2.45, "#ffb070", 420, 0.2)


def within_walls(walls, side, d, out=0.0):
    """A place on the inside of a wall, as seen from outside; fronts there look into the room."""
    x, y, yaw = walls.at(side, d, -2 * walls.out - out)
    return x, y, yaw + 180


def panel(a, walls, side, d, name, width, height, foot, glow=False):
    x, y, yaw = within_walls(walls, side, d)
    with a.at(x, y, walls.z + foot, yaw) as g:
        fronts.paper(g, name, width, height, (0, -0.04, 0), glow=glow)


def lamps(a, walls, doors):
    """One beside each door, to be shot out."""
    for side, d in doors:
        x, y, yaw = walls.at(side, d + 1.45)
        a.mark("lamp", x, y, walls.z + 2.5, yaw + 180)
        a.light(*walls.at(side, d + 1.45, 0.6)[:2], 2.2, "#ff9458", 110, 0.2)


def sleep_and_eat(a, walls):
    """The kettle is still warm."""
    things.bed(a, -6.4, 6.3, 0.1, 90)
    things.bed(a, -6.4, 3.3, 0.1, 90, blue=False)
    things.carpet(a, -4.2, 5.0, 0.12, 90)
    things.table(a, -2.6, 6.6, 0.1, size=(1.5, 0.7))
    things.tea(a, -2.6, 6.6, 0.88)
    expedition.stove(a, -2.2, 3.2, 0.1, 4.2)
    panel(a, walls, "n", 1.0, "sailing", 0.8, 1.2, 1.2)
    panel(a, walls, "n", 4.9, "penguin", 0.8, 1.2, 1.2)
    panel(a, walls, "s", 5.0, "icechart", 1.2, 0.9, 1.3)


def listen(a, walls):
    """Radio, weather and maps."""
    things.table(a, 3.5, 6.05, 0.1, size=(1.9, 0.7), top="steel")
    things.table(a, 6.9, 2.75, 0.1, size=(1.7, 0.7), top="steel")
    panel(a, walls, "n", 4.7, "wireless", 1.8, 1.2, 0.82, True)
    panel(a, walls, "s", 4.7, "weather", 1.7, 1.13, 0.82)
    panel(a, walls, "e", 3.65, "icechart", 1.2, 0.9, 1.1)
    panel(a, walls, "e", 0.8, "cores", 1.2, 0.6, 1.2)
    street.stool(a, 3.6, 5.3, 0.1)
    street.stool(a, 6.8, 3.5, 0.1)


def store(a, walls):
    street.shelves(a, -1.95, -3.98, 0.1, 0, 1.5)
    street.shelves(a, 2.1, -7.6, 0.1, 0, 1.6)
    things.crate(a, -2.2, -7.2, 0.1, 0.9, front="cargo_fish")
    expedition.stove(a, 2.5, -4.2, 0.1, 4.2)
    panel(a, walls, "w", 3.6, "pegboard", 1.2, 0.8, 1.2)
    panel(a, walls, "s", 0.9, "skis", 0.9, 1.35, 0.7)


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
