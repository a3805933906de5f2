"""What stands about on a quay and in its rooms, and what years of work have left on its ground."""
from math import atan2, cos, degrees, hypot, pi, sin
from . import fronts, things, works

LIFT = 0.02                        # of paint above the ground
FOOT = 2.6                         # one piece of the green below a wall


# ----- on the ground -----

def mark(a, name, x, y, yaw=0.0, wide=2.0, long=2.0, z=0.0, lift=LIFT):
    """Something flat that one sees the ground through; its picture's upper edge lies towards its local +y."""
    with a.laid(), a.at(x, y, z + lift, yaw) as g:
        fronts.paper(g, name, wide, long, (0, -long / 2, 0), (-90, 0, 0), parts=(max(1, round(wide / 1.6)), max(1, round(long / 1.6))), clear=True)


def marks(a, *rows):
    """Many at once: (name, x, y, yaw, wide, long)."""
    for i, row in enumerate(rows):
        mark(a, *row, lift=LIFT + 0.002 * (i % 4))                   # where two meet, one lies on top


def green(a, start, end, z=0.0, gaps=()):
    """Grass and moss at the foot of a wall; one sees them on the left when one looks from start to end. gaps = (from, to) where people walk."""
    (ax, ay), (bx, by) = start, end
    long, way = hypot(bx - ax, by - ay), atan2(by - ay, bx - ax)
    n = max(1, round(long / FOOT))
    for i in range(n):
        s = (i + 0.5) * long / n
        if a.rng.random() < 0.25 or any(low - 1.1 < s < high + 1.1 for low, high in gaps):
            continue
        with a.laid(), a.at(ax + cos(way) * s, ay + sin(way) * s, z, degrees(way) + 180) as g:
            fronts.paper(g, "weeds", long / n * a.rng.uniform(0.7, 1.0), a.rng.uniform(0.3, 0.55), (0, -0.05, 0), clear=True)
            fronts.paper(g, "moss", long / n, 0.8, (0, -0.8, LIFT), (-90, 0, 0), parts=(2, 1), clear=True)


def ring(a, x, y, r, cell="hazard", wide=0.13):
    """A painted line round something that is round."""
    n = 20
    at = lambda k, far: (x + far * cos(k * 2 * pi / n), y + far * sin(k * 2 * pi / n))
    for k in range(n):
        works.flat(a, cell, [at(k, r), at(k + 1, r), at(k + 1, r + wide), at(k, r + wide)])


def kerb(a, start, end, wide=0.22, high=0.09):
    """Light stones between two pavements; nobody stumbles over them."""
    (ax, ay), (bx, by) = start, end
    long, way = hypot(bx - ax, by - ay), degrees(atan2(by - ay, bx - ax))
    n = max(1, round(long / 2.0))
    for i in range(n):
        t = (i + 0.5) / n
        a.model(ax, ay).box("stone", (long / n - 0.03, wide, high), (ax + (bx - ax) * t, ay + (by - ay) * t, high / 2 - 0.01), (0, 0, way), bevel=0)


# ----- under the open sky -----

def lean_to(a, start, end, out, high=3.3, drop=0.5, surf="SHEET", post="gunmetal"):
    """A roof of steel sheets from a wall out to posts; it lies on the left when one looks from start to end. high = at the wall."""
    (ax, ay), (bx, by) = start, end
    long, way = hypot(bx - ax, by - ay), atan2(by - ay, bx - ax)
    left = (-sin(way), cos(way))
    slope, middle = atan2(drop, out), ((ax + bx) / 2 + left[0] * out / 2, (ay + by) / 2 + left[1] * out / 2)
    size, tilt = (long + 0.3, hypot(out, drop) + 0.35, 0.07), (-degrees(slope), 0, degrees(way))
    a.model(*middle).box(surf, size, (*middle, high - drop / 2), tilt, bevel=0)
    a.solid((*middle, high - drop / 2), size, tilt)
    n = max(1, round(long / 4.2))
    foot = [(ax + (bx - ax) * i / n + left[0] * out, ay + (by - ay) * i / n + left[1] * out) for i in range(n + 1)]
    for x, y in foot:
        things.post(a, x, y, 0, high - drop, 0.07, post)
        a.model(x, y).rod(post, (x, y, high - drop - 0.7), (x - left[0] * 0.7, y - left[1] * 0.7, high - drop + 0.08), 0.04, sides=4, caps=False)
    a.model(*middle).rod(post, (*foot[0], high - drop - 0.03), (*foot[-1], high - drop - 0.03), 0.06, sides=5)


def reel(a, x, y, yaw=0.0, r=0.85, wide=1.1, cell="rubber"):
    """Cable between two discs of planks."""
    rim = [(r * cos(k * pi / 6), r * sin(k * pi / 6)) for k in range(12)]
    with a.at(x, y, r, yaw) as g:
        for s in (-1, 1):
            g.prism("WOOD", rim, 0.1, (s * wide / 2, 0, 0), bevel=0)
            g.lathe("gunmetal", [(0.17, -0.07), (0.17, 0.07)], (s * wide / 2, 0, 0), (0, 90, 0), 6)
        g.lathe(cell, [(r * 0.72, -wide / 2), (r * 0.72, wide / 2)], (0, 0, 0), (0, 90, 0), 12, caps=False)
    a.solid((x, y, r), (wide + 0.1, 1.7 * r, 2 * r), (0, 0, yaw))


def fish_boxes(a, x, y, yaw=0.0, high=3, colour="blue"):
    """Stacked; the uppermost is full."""
    with a.at(x, y, 0, yaw) as g:
        for i in range(high):
            g.box(colour if i % 2 == 0 else "white", (0.94, 0.64, 0.24), (a.rng.uniform(-0.03, 0.03), 0, 0.13 + i * 0.26), (0, 0, a.rng.uniform(-5, 5)),
                  bevel=0)
        fronts.paper(g, "catch", 0.84, 0.54, (0, -0.27, high * 0.26 + 0.01), (-90, 0, 0))
    a.solid((x, y, high * 0.13), (0.96, 0.66, high * 0.26), (0, 0, yaw))


def rowing_boat(a, x, y, yaw, cell="teal"):
    """Lies keel up on two trestles, freshly painted: one crouches behind it."""
    with a.at(x, y, 0, yaw) as g:
        rings = [(-2.3, 0.10, 0.95, 0.10), (-1.6, 0.55, 0.92, 0.36), (-0.5, 0.82, 0.90, 0.48), (0.8, 0.82, 0.90, 0.48), (2.0, 0.60, 0.92, 0.40)]
        hull = [[(s * w, k, z + h * e) for s, e in ((-1, 0), (-0.82, 0.62), (0, 1), (0.82, 0.62), (1, 0))] for k, w, z, h in rings]
        for p, q in zip(hull, hull[1:]):
            for i in range(4):
                g.sheet(cell if i in (0, 3) else "red", [p[i], p[i + 1], q[i + 1], q[i]], 1, 1)
        stern = hull[-1]
        g.sheet(cell, [stern[4], stern[0], stern[1], stern[3]], 1, 1)
        g.sheet("red", [stern[3], stern[1], stern[2], stern[2]], 1, 1)
        g.box("wood", (0.08, 4.5, 0.12), (0, -0.1, 1.40), bevel=0)
        for k in (-1.3, 1.3):
            g.box("palewood", (1.5, 0.12, 0.1), (0, k, 0.88), bevel=0)
            for s in (-1, 1):
                g.box("palewood", (0.1, 0.1, 0.88), (s * 0.6, k, 0.44), (0, s * 8, 0), bevel=0)
    a.solid((x, y, 0.7), (1.6, 4.3, 1.4), (0, 0, yaw))


def pots(a, x, y, yaw=0.0, count=3):
    """Traps for lobsters, with a coil of rope beside them."""
    with a.at(x, y, 0, yaw) as g:
        for i in range(count):
            at = ((i % 2 - 0.5) * 0.75, 0, 0.24 + i // 2 * 0.46)
            g.box("palewood", (0.68, 0.5, 0.06), (at[0], 0, at[2] - 0.2), bevel=0)
            g.lathe("rope", [(0.26, -0.32), (0.26, 0.32)], at, (0, 90, 0), 8)
            for k in (-0.3, 0, 0.3):
                g.lathe("darkwood", [(0.275, -0.03), (0.275, 0.03)], (at[0] + k, 0, at[2]), (0, 90, 0), 8, caps=False)
        g.lathe("rope", [(0.16, 0), (0.34, 0), (0.34, 0.16), (0.16, 0.16)], (1.15, 0.05, 0), sides=9, caps=False)
    a.solid((x, y, 0.4), (1.5, 0.6, 0.8), (0, 0, yaw))


def hung_net(a, x, y, yaw, wide=3.2, high=2.1, z=0.6):
    """Dries on a wall; it looks towards its local -y."""
    with a.laid(), a.at(x, y, z, yaw) as g:
        fronts.paper(g, "net", wide, high, (0, -0.06, 0), parts=(2, 2), clear=True)


# ----- indoors -----

def console(a, x, y, yaw, long=2.6):
    """A control desk with its lamps and dials; one stands at its local -y."""
    with a.at(x, y, 0, yaw) as g:
        g.prism("bluesteel", [(-0.35, 0), (0.40, 0), (0.40, 1.22), (0.16, 1.22), (-0.45, 0.86), (-0.45, 0.74), (-0.35, 0.70)], long, bevel=0.02)
        n = max(1, round(long / 1.4))
        for i in range(n):
            fronts.paper(g, "desk", long / n - 0.06, 0.66, ((i + 0.5 - n / 2) * long / n, -0.44, 0.875), (-59.5, 0, 0))
    a.solid((x, y, 0.6), (long, 0.84, 1.2), (0, 0, yaw))


def chair(a, x, y, yaw=0.0, cell="red"):
    with a.at(x, y, 0, yaw) as g:
        g.box("gunmetal", (0.5, 0.08, 0.05), (0, 0, 0.05), (0, 0, 45), bevel=0)
        g.box("gunmetal", (0.5, 0.08, 0.05), (0, 0, 0.05), (0, 0, -45), bevel=0)
        g.rod("gunmetal", (0, 0, 0.05), (0, 0, 0.45), 0.035, sides=5, caps=False)
        g.box(cell, (0.46, 0.46, 0.1), (0, 0, 0.49), bevel=0.03)
        g.box(cell, (0.42, 0.08, 0.46), (0, 0.22, 0.82), (-8, 0, 0), bevel=0.03)


def bar(a, x, y, yaw, long=3.6):
    """Boards below a thick top, glasses on it and stools before it, at its local -y."""
    with a.at(x, y, 0, yaw) as g:
        g.box("darkwood", (long, 0.5, 1.0), (0, 0.04, 0.5), bevel=0)
        n = max(1, round(long / 1.6))
        for i in range(n):
            fronts.paper(g, "counter", long / n, 1.0, ((i + 0.5 - n / 2) * long / n, -0.22, 0))
        g.box("palewood", (long + 0.16, 0.74, 0.08), (0, 0, 1.05), bevel=0.02)
        for i, cell in enumerate(("brass", "cream", "glass", "cream")):
            g.lathe(cell, [(0.05, 0), (0.06, 0.17)], (-long * 0.38 + i * 0.31 + 0.2 * (i % 2), -0.12 + 0.1 * (i % 3), 1.09), sides=6)
        g.lathe("brass", [(0.07, 0), (0.05, 0.3), (0.09, 0.34), (0.02, 0.44)], (long * 0.3, 0.1, 1.09), sides=7)
    a.solid((x, y, 0.54), (long + 0.1, 0.7, 1.08), (0, 0, yaw))


def stool(a, x, y, cell="red"):
    with a.at(x, y) as g:
        g.lathe(cell, [(0.17, 0.66), (0.19, 0.72), (0.16, 0.76)], sides=8)
        for k in range(3):
            c, s = cos(k * 2.1), sin(k * 2.1)
            g.rod("gunmetal", (c * 0.2, s * 0.2, 0), (c * 0.1, s * 0.1, 0.67), 0.022, sides=4, caps=False)


def garland(a, start, end, z, count=5, sag=0.35, colours=("hot", "toxic", "hot", "plasma")):
    """Coloured bulbs on a wire: it is evening, and the bar is open."""
    (ax, ay), (bx, by) = start, end
    at = lambda t: (ax + (bx - ax) * t, ay + (by - ay) * t, z - sag * 4 * t * (1 - t))
    a.model(ax, ay).tube("black", [at(i / 6) for i in range(7)], 0.014, 3)
    for i in range(count):
        x, y, high = at((i + 0.5) / count)
        a.model(ax, ay).lathe(colours[i % len(colours)], [(0.03, -0.17), (0.075, -0.10), (0.03, -0.01)], (x, y, high), sides=5, glow=True)
