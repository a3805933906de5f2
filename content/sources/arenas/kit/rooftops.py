"""What stands on the flat roofs of a mountain village. All of it is higher than a man, so that a rifle's view ends there, and one shoots from beside it."""
from math import sin
from . import fronts, masonry as m, things


def loft(a, x, y, z, yaw=0, size=(1.7, 1.3), high=2.1, surf="WALL2"):
    """A house for pigeons."""
    m.block(a, surf, (x, y, z), (*size, high), yaw, bevel=0.05)
    m.block(a, "TRIM", (x, y, z + high), (size[0] + 0.3, size[1] + 0.3, 0.14), yaw, bevel=0.03, solid=False)
    with a.at(x, y, z, yaw) as g:
        for side, turn in ((-1, 0), (1, 180)):
            fronts.panel(g, "dovecote", size[0] - 0.2, 1.4, 0.06, at=(0, side * (size[1] / 2 + 0.02), 0.55), rot=(0, 0, turn))
        for at, turn in ((-0.45, 30), (0.1, 200), (0.5, 80)):
            g.lathe("white", [(0.02, -0.14), (0.075, -0.02), (0.05, 0.10), (0.01, 0.2)], (at, 0, high + 0.24), (80, 0, turn), 5)


def pile(a, front, x, y, z, size, yaw=0.0):
    """Brushwood or straw for the winter, tied up and laid in layers."""
    wide, deep, high = size
    layers = max(1, round(high / (0.95 if front == "brush" else 0.52)))
    with a.at(x, y, z, yaw) as g:
        for k in range(layers):
            parts = max(1, round(wide / 1.2) - k % 2)
            for i in range(parts):
                side, turn = (i + 0.5 - parts / 2) * wide / parts, a.rng.uniform(-3, 3)
                fronts.box(g, front, (wide / parts - 0.03, deep * a.rng.uniform(0.9, 1.0), high / layers), (side, 0, k * high / layers), (0, 0, turn), 0.07)
    a.solid((x, y, z + high / 2), size, (0, 0, yaw))


def vine(a, x0, y0, x1, y1, z, walls="", high=2.5, leaf="LEAVES"):
    """Grapes on a frame of poles: shade from above, and on some sides leaves down to the floor."""
    for x in (x0, x1):
        for y in (y0, y1):
            things.post(a, x, y, z, high, 0.06)
    g = a.model((x0 + x1) / 2, (y0 + y1) / 2)
    for y in (y0, y1):
        g.rod("wood", (x0 - 0.2, y, z + high), (x1 + 0.2, y, z + high), 0.05, sides=4)
    wave = lambda u, v: (0, 0, 0.16 * sin(9 * u + x0) * sin(7 * v + y0) + 0.1)
    g.sheet(leaf, [(x0 - 0.2, y0 - 0.2, z + high), (x1 + 0.2, y0 - 0.2, z + high), (x1 + 0.2, y1 + 0.2, z + high), (x0 - 0.2, y1 + 0.2, z + high)], 4, 3, wave,
            thick=0.10)
    for side in walls:
        (ax, ay), (bx, by) = dict(s=((x0, y0), (x1, y0)), e=((x1, y0), (x1, y1)), n=((x1, y1), (x0, y1)), w=((x0, y1), (x0, y0)))[side]
        across = (0.10, 0) if ax == bx else (0, 0.10)
        bulge = lambda u, v, across=across: (across[0] * sin(8 * u + 5 * v), across[1] * sin(8 * u + 5 * v), 0)
        g.sheet(leaf, [(ax, ay, z + 0.05), (bx, by, z + 0.05), (bx, by, z + high), (ax, ay, z + high)], 4, 3, bulge, thick=0.10)
        a.solid(((ax + bx) / 2, (ay + by) / 2, z + high / 2), (abs(bx - ax) + 0.12, abs(by - ay) + 0.12, high))


def reeds(a, start, end, z, high=1.95):
    """Mats of reed between posts: the family sleeps behind them in summer."""
    (ax, ay), (bx, by) = start, end
    long, yaw = abs(bx - ax) + abs(by - ay), 0 if ay == by else 90
    for p in (start, end):
        things.post(a, *p, z, high + 0.1, 0.06)
    n = max(1, round(long / 1.9))
    for i in range(n):
        t = (i + 0.5) / n
        fronts.board(a, "reed", ax + (bx - ax) * t, ay + (by - ay) * t, z + 0.05, yaw, long / n, high - 0.05, 0.05, 0.01, both=True)
    a.solid(((ax + bx) / 2, (ay + by) / 2, z + high / 2), (long, 0.14, high), (0, 0, yaw))


def carpets(a, start, end, z, count=2, top=2.15, wide=1.7):
    """Rugs on a line between two posts, around which nobody gets caught."""
    things.hung_carpet(a, start, end, z + top, top - 0.2, wide, count, posts=z)
    for x, y in (start, end):
        a.solid((x, y, z + top / 2), (0.36, 0.36, top), kind="cylinder")


def drying(a, x, y, z, yaw=0, fruit="apricots", size=1.9):
    """Fruit on a cloth; one walks over it."""
    with a.at(x, y, z, yaw) as g:
        fronts.paper(g, fruit, size, size, (0, -size / 2, 0.02), (-90, 0, 0))
