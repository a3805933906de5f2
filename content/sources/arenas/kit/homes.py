"""What makes a room of clay a home. Tall pieces stand in the middle, so that nobody sees from door to door."""
from math import atan2, degrees, hypot
from . import fronts, masonry as m, things


def light_hole(a, x, y, z, side=1.1):
    """A grate over a hole in the roof: sun falls through, nobody else does. z = top of the roof."""
    with a.at(x, y, z) as g:
        for k in range(5):
            g.box("darkwood", (0.07, side + 0.2, 0.07), ((k - 2) * side / 5, 0, -0.02), bevel=0)
        for s in (-1, 1):
            g.box("wood", (side + 0.3, 0.14, 0.1), (0, s * (side / 2 + 0.06), 0), bevel=0)
            g.box("wood", (0.14, side, 0.1), (s * (side / 2 + 0.06), 0, 0), bevel=0)
    a.solid((x, y, z - 0.125), (side, side, 0.25))
    a.light(x, y, z - 1.7, "#e4ecff", 40, 0.5)                         # the bake knows no sunbeam


def on_wall(a, front, x, y, z, yaw, size=(1.3, 1.3)):
    """A niche, a slate: it looks towards its local -y."""
    fronts.board(a, front, x, y, z, yaw, *size, 0.08, 0.02)


def box(a, front, x, y, z, yaw, size):
    """Grain bins, bales of wool, folded quilts: painted on all sides."""
    with a.at(x, y, z, yaw) as g:
        fronts.box(g, front, size, edge=0.05)
    a.solid((x, y, z + size[2] / 2), size, (0, 0, yaw))


def hearth(a, x, y, z, yaw, surf="WALL2"):
    """A fireplace that stands before a wall, with its chimney."""
    m.block(a, surf, (x, y, z), (1.5, 0.6, 1.5), yaw, bevel=0.05, solid=False)
    a.solid((x, y, z + 1.5), (1.5, 0.6, 3), (0, 0, yaw))
    m.block(a, surf, (x, y, z + 1.5), (0.7, 0.5, 1.55), yaw, bevel=0.04, solid=False)
    with a.at(x, y, z, yaw) as g:
        fronts.panel(g, "hearth", 1.3, 1.3, 0.06, at=(0, -0.31, 0.05))
        g.box("hot", (0.5, 0.04, 0.07), (0, -0.36, 0.2), bevel=0, glow=True)
        a.light(*(g.frame @ things.Vector((0, -0.9, 0.5))), "#ff9a48", 14, 0.3)


def loom(a, x, y, z, yaw):
    """With a carpet that nobody finished, and the weaver's bench."""
    fronts.board(a, "loom", x, y, z + 0.05, yaw, 1.9, 2.3, 0.12, both=True)
    a.solid((x, y, z + 1.2), (1.9, 0.2, 2.35), (0, 0, yaw))
    with a.at(x, y, z, yaw) as g:
        g.box("wood", (1.5, 0.3, 0.07), (0, -0.75, 0.38), bevel=0.01)
        for s in (-0.6, 0.6):
            g.box("darkwood", (0.08, 0.26, 0.36), (s, -0.75, 0.18), bevel=0)
            g.box("darkwood", (0.12, 0.9, 0.1), (s * 1.5, 0, 0.05), bevel=0)


def cushions(a, start, end, z, back, colours=("cushion_red", "cushion_blue")):
    """A row of them along a wall, and smaller ones to lean on; back = the way to the wall."""
    (ax, ay), (bx, by) = start, end
    long, yaw = hypot(bx - ax, by - ay), degrees(atan2(by - ay, bx - ax))
    n = max(1, round(long / 1.6))
    for i in range(n):
        t = (i + 0.5) / n
        x, y = ax + (bx - ax) * t, ay + (by - ay) * t
        fronts.box(a.model(x, y), colours[i % 2], (long / n - 0.06, 0.7, 0.2), (x, y, z), (0, 0, yaw), 0.05)
        fronts.box(a.model(x, y), colours[(i + 1) % 2], (0.7, 0.2, 0.42), (x + back[0] * 0.25, y + back[1] * 0.25, z + 0.2), (0, 0, yaw), 0.05)


def cradle(a, x, y, z, yaw=0):
    with a.at(x, y, z, yaw) as g:
        for s in (-1, 1):
            g.box("red", (0.5, 0.05, 0.62), (0, s * 0.46, 0.36), bevel=0.02, taper=1.2)
            g.box("wood", (0.06, 0.92, 0.26), (s * 0.24, 0, 0.36), bevel=0.01)
            g.box("darkwood", (0.66, 0.06, 0.07), (0, s * 0.4, 0.04), bevel=0.02)
        g.box("cream", (0.42, 0.86, 0.16), (0, 0, 0.34), bevel=0.03)
        g.rod("gold", (0, -0.46, 0.86), (0, 0.46, 0.86), 0.02, sides=4)
    a.solid((x, y, z + 0.35), (0.6, 1.0, 0.7), (0, 0, yaw))


def pantry(a, x, y, z, yaw, both=False):
    """Boards full of jars, as high as the room allows."""
    with a.at(x, y, z, yaw) as g:
        g.box("wood", (2.16, 0.4, 2.0), (0, 0, 1.0), bevel=0.02)
        for turn in (0, 180) if both else (0,):
            side = -0.21 if turn == 0 else 0.21
            fronts.paper(g, "pantry", 2.04, 1.86, (0, side, 0.08), (0, 0, turn))
    a.solid((x, y, z + 1), (2.1, 0.42, 2.0), (0, 0, yaw))


def wheel(a, x, y, z):
    """The potter's, with a bowl on it."""
    a.model(x, y).lathe("wood", [(0.5, 0.06), (0.5, 0.16), (0.09, 0.17), (0.09, 0.6), (0.3, 0.61), (0.3, 0.67)], (x, y, z), sides=10)
    a.model(x, y).lathe("clay", [(0.1, 0.67), (0.22, 0.86), (0.18, 0.86), (0.08, 0.72)], (x, y, z), sides=8, caps=False)
    a.solid((x, y, z + 0.4), (0.9, 0.9, 0.8), kind="cylinder")


def boards(a, x, y, z, yaw, count=5):
    """Planks that lean on a wall behind them (local +y)."""
    with a.at(x, y, z, yaw) as g:
        for i in range(count):
            g.box(("wood", "palewood", "crate")[i % 3], (0.26, 0.05, 2.1 + 0.14 * (i * 2 % 3)), ((i - count / 2) * 0.31, -0.05 * (i % 2), 1.05),
                  (-12, 0, (i % 3 - 1) * 3), bevel=0)
    a.solid((x, y, z + 1), (count * 0.31, 0.5, 2.0), (0, 0, yaw))


def bench(a, x, y, z, yaw=0):
    """A carpenter's: a vice, a plane, shavings."""
    things.table(a, x, y, z, yaw, (1.9, 0.75), 0.86, "palewood")
    with a.at(x, y, z, yaw) as g:
        g.box("darkwood", (0.3, 0.12, 0.3), (-0.8, -0.42, 0.72), bevel=0.02)
        g.box("wood", (0.34, 0.1, 0.12), (0.2, 0.1, 0.92), (0, 0, 24), bevel=0.02)
        g.box("steel", (0.5, 0.02, 0.14), (0.6, -0.14, 0.87), (90, 0, 10), bevel=0)
        g.lathe("leafgold", [(0.5, 0.0), (0.3, 0.1), (0.02, 0.14)], (0.1, -0.7, 0), sides=7, caps=False)


def rug(a, front, x, y, z, yaw=0, size=2.0):
    """Flat on the floor."""
    with a.laid(), a.at(x, y, z, yaw) as g:
        fronts.paper(g, front, size, size, (0, -size / 2, 0.02), (-90, 0, 0))


def millstones(a, x, y, z):
    g = a.model(x, y)
    for r, low, high in ((0.95, 0, 0.55), (0.85, 0.57, 0.82)):
        g.lathe("TRIM" if low == 0 else "ROCK", [(r, low), (r, high), (0.14, high + 0.02)], (x, y, z), sides=12, caps=False, bevel=0.03, sharp=40)
    g.rod("darkwood", (x, y, z + 0.8), (x, y, z + 3.1), 0.09, sides=6)
    g.lathe("wood", [(0.12, 1.25), (0.5, 1.75), (0.46, 1.75), (0.1, 1.3)], (x, y, z), sides=4, caps=False)
    a.solid((x, y, z + 0.45), (1.9, 1.9, 0.9), kind="cylinder")
    a.solid((x, y, z + 1.5), (0.8, 0.8, 3))
