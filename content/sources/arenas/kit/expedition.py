"""What an expedition brings onto the ice, and what it has found there. Each thing brings its collision."""
from math import atan2, cos, degrees, hypot, pi, radians, sin
from mathutils import Vector
from . import fronts, masonry as m, nature, polar, things

WARM = "#ff9458"
HIGH, THICK = 3.4, 1.42            # of everything that ends a line of sight
OVERHEAD = 2.15                    # nobody walks through the arms of a signpost
CASES = ("cargo_snow", "cargo_up", "cargo_teal", "cargo_orange", "cargo_fish")


def turned(x, y, yaw, px, py):
    c, s = cos(radians(yaw)), sin(radians(yaw))
    return x + c * px - s * py, y + s * px + c * py


def span(start, end):
    """Middle, length and direction."""
    (ax, ay), (bx, by) = start, end
    return (ax + bx) / 2, (ay + by) / 2, hypot(bx - ax, by - ay), degrees(atan2(by - ay, bx - ax))


# ---------- what one neither sees nor climbs over ----------

def cases(a, start, end, names=CASES):
    """Cargo, three boxes high."""
    x, y, long, yaw = span(start, end)
    n = max(1, round(long / 1.35))
    wide = long / n
    with a.at(x, y, 0, yaw) as g:
        for row in range(3):
            for i in range(n):
                fronts.box(g, names[(i * 2 + row * 3 + n) % len(names)], (wide - 0.05, THICK - 0.1, 1.13),
                           ((i + 0.5) * wide - long / 2, a.rng.uniform(-0.06, 0.06), row * 1.14), (0, 0, a.rng.uniform(-2, 2)))
    polar.drift(a, x, y, (long * 0.7, 1.2, 0.4), yaw, HIGH + 0.1)
    a.solid((x, y, HIGH / 2), (long, THICK, HIGH), (0, 0, yaw))


def snow_wall(a, start, end, papers=(), thick=THICK):
    """Blocks sawn out of the snow against the wind. papers = (side, distance from the middle, front, width, height, foot)."""
    x, y, long, yaw = span(start, end)
    with a.at(x, y, 0, yaw) as g:
        g.box("TRIM", (long, thick - 0.12, HIGH), (0, 0, HIGH / 2 - 0.05), bevel=0.12)
        for i in range(round(long / 1.5)):
            g.box("TRIM", (0.8, thick * 0.72, 0.55), ((i + 0.5) * 1.5 - long / 2, 0, HIGH + 0.15), (0, 0, a.rng.uniform(-6, 6)), bevel=0.1)
        for side, d, name, width, height, foot in papers:
            fronts.panel(g, name, width, height, 0.06, 0.02, (d, side * (thick / 2 - 0.02), foot), (0, 0, 0 if side < 0 else 180))
    a.solid((x, y, HIGH / 2), (long, thick, HIGH), (0, 0, yaw))


def fence(a, start, end, ground):
    """Red and white boards along an edge, as high as a man's chest."""
    x, y, long, yaw = span(start, end)
    n = round(long / 2.4)
    for k in range(n):
        px, py = turned(x, y, yaw, (k + 0.5) * long / n - long / 2, 0)
        fronts.board(a, "barrier", px, py, ground(px, py) + 0.45, yaw, long / n - 0.1, 0.6, 0.08, both=True)
    for k in range(n + 1):
        px, py = turned(x, y, yaw, k * long / n - long / 2, 0)
        things.post(a, px, py, ground(px, py), 1.25, 0.06, "orange")
    a.solid((x, y, ground(x, y) + 0.6), (long, 0.16, 1.3), (0, 0, yaw))


def find(a, start, end):
    """A block sawn out of the glacier, with what stands in it."""
    x, y, long, yaw = span(start, end)
    with a.at(x, y, 0, yaw) as g:
        g.box("ICE", (long, THICK - 0.1, 3.5), (0, 0, 1.7), bevel=0.16)
        for side in (-1, 1):
            fronts.paper(g, "mammoth", long - 0.5, 3.0, (0, side * (THICK / 2 - 0.03), 0.22), (0, 0, 0 if side < 0 else 180), glow=True)
        for k in (-0.36, 0.36):                              # chains that will lift it
            g.box("orange", (0.14, THICK + 0.04, 3.6), (k * long, 0, 1.74), bevel=0)
        g.box("gunmetal", (0.3, 0.3, 0.3), (0, 0, 3.6), bevel=0.04)
    for side in (-1, 1):
        polar.drift(a, *turned(x, y, yaw, a.rng.uniform(-2, 2), side * 0.8), (2.6, 0.9, 0.5), yaw)
    a.solid((x, y, HIGH / 2), (long, THICK, HIGH), (0, 0, yaw))


def rack(a, start, end):
    """Cores out of the ice, in their drawers."""
    x, y, long, yaw = span(start, end)
    n = round(long / 1.9)
    with a.at(x, y, 0, yaw) as g:
        g.box("gunmetal", (long, THICK - 0.1, HIGH), (0, 0, HIGH / 2), bevel=0.03)
        g.box("orange", (long + 0.1, THICK, 0.16), (0, 0, HIGH), bevel=0.03)
        for side in (-1, 1):
            for i in range(n):
                for row in range(3):
                    fronts.paper(g, "cores", long / n - 0.12, 0.98, ((i + 0.5) * long / n - long / 2, side * (THICK / 2 - 0.04), 0.14 + row * 1.06),
                                 (0, 0, 0 if side < 0 else 180))
    polar.drift(a, x, y, (long * 0.8, 1.2, 0.4), yaw, HIGH)
    a.solid((x, y, HIGH / 2), (long, THICK, HIGH), (0, 0, yaw))


def covered(a, start, end, cell="red"):
    """Stores under a cloth, tied down."""
    x, y, long, yaw = span(start, end)
    with a.at(x, y, 0, yaw) as g:
        g.box(cell, (long, THICK - 0.06, HIGH - 0.2), (0, 0, HIGH / 2 - 0.1), bevel=0.3, taper=0.94)
        n = round(long / 1.1)
        for i in range(n):
            g.box("rope", (0.05, THICK, HIGH - 0.12), ((i + 0.5) * long / n - long / 2, 0, HIGH / 2 - 0.1), bevel=0, taper=0.95)
        for side in (-1, 1):
            fronts.paper(g, "barrier", long * 0.8, 0.45, (0, side * (THICK / 2 + 0.01), 0.3), (0, 0, 0 if side < 0 else 180))
            fronts.panel(g, "thin_ice", 1.1, 1.1, 0.05, 0.01, (0, side * (THICK / 2 - 0.01), 1.2), (0, 0, 0 if side < 0 else 180))
    polar.drift(a, x, y, (long * 0.85, 1.3, 0.5), yaw, HIGH - 0.2)
    a.solid((x, y, HIGH / 2), (long, THICK, HIGH), (0, 0, yaw))


def shelter(a, x, y, yaw, cell):
    """The front of some rooms that are cut into a wall; it looks towards its local -y."""
    with a.at(x, y, 0, yaw) as g:
        g.box(cell, (4.2, 0.5, 2.7), (0, 0, 1.3), bevel=0.03)
        g.box("white", (4.7, 0.95, 0.24), (0, -0.1, 2.76), (-4, 0, 0), bevel=0.08)
        fronts.paper(g, "hutdoor", 1.15, 2.2, (0, -0.27, 0.05))
        for s, name in ((-1, "kettle"), (1, "bunks")):
            g.box("white", (1.36, 0.1, 0.96), (s * 1.32, -0.24, 1.45), bevel=0)
            fronts.paper(g, name, 1.24, 0.84, (s * 1.32, -0.3, 1.03), glow=True)
        g.rod("gunmetal", (1.7, -0.1, 2.7), (1.7, -0.1, 4.0), 0.09, sides=6)
        g.lathe("gunmetal", [(0.2, 0), (0.05, 0.18)], (1.7, -0.1, 4.0), sides=6)
    a.light(*turned(x, y, yaw, 0, -1.2), 1.9, WARM, 240, 0.3)
    a.solid((x, y, 1.35), (4.2, 0.5, 2.7), (0, 0, yaw))


# ---------- signs and light ----------

def sign(a, name, x, y, z, yaw, width, height, power=0, colour=WARM):
    """A box of light, flat before a wall; it looks towards its local -y."""
    with a.at(x, y, z, yaw) as g:
        g.box("gunmetal", (width + 0.1, 0.16, height + 0.1), (0, -0.08, height / 2), bevel=0)
        fronts.paper(g, name, width, height, (0, -0.17, 0), glow=True)
    if power:
        a.light(*turned(x, y, yaw, 0, -0.9), z, colour, power, 0.3)


def signpost(a, x, y, arms, z=0.0):
    """arms = (front, x, y of the place to which it points)."""
    things.post(a, x, y, z, OVERHEAD + 0.46 * len(arms), 0.07, "white")
    for i, (name, px, py) in enumerate(arms):
        yaw = degrees(atan2(py - y, px - x))
        with a.at(x, y, z + OVERHEAD + 0.46 * i, yaw) as g:
            fronts.panel(g, name, 1.5, 0.38, 0.07, 0.01, (0.55, 0, 0), both=True)


def garland(a, start, end, gap=0.85, power=120):
    """Warm lamps on a cable that sags."""
    p, q = Vector(start), Vector(end)
    n = round((q - p).length / gap)
    at = lambda t: p.lerp(q, t) - Vector((0, 0, (q - p).length * 0.24 * t * (1 - t)))
    g = a.model(*((p + q) / 2).xy)
    g.tube("black", [at(k / 6) for k in range(7)], 0.018, 3)
    for i in range(n):
        g.lathe("hot", [(0.03, -0.24), (0.1, -0.14), (0.03, 0)], at((i + 0.5) / n), sides=5, glow=True)
    a.light(*at(0.5) - Vector((0, 0, 0.4)), WARM, power, 0.4)


def washing(a, start, end, cells=("red", "cream", "teal", "yellow", "blue")):
    """Shirts that froze as the wind held them."""
    p, q = Vector(start), Vector(end)
    along = (q - p).normalized()
    yaw = degrees(atan2(along.y, along.x))
    a.model(*p.xy).rod("rope", p, q, 0.02, sides=3)
    for i, cell in enumerate(cells):
        x, y, z = p.lerp(q, (i + 0.5) / len(cells))
        with a.at(x, y, z, yaw, lean=(a.rng.uniform(18, 40), 0)) as g:
            g.box(cell, (0.5, 0.06, 0.66), (0, 0, -0.35), bevel=0.02)
            for s in (-1, 1):
                g.box(cell, (0.17, 0.06, 0.44), (s * 0.33, 0, -0.26), (0, -s * 24, 0), bevel=0.02)


def spotlight(a, x, y, yaw, z=0.0, power=300):
    """On three legs; it shines towards its local -y."""
    with a.at(x, y, z, yaw) as g:
        for k in range(3):
            t = k * 2 * pi / 3
            g.rod("black", (0.42 * cos(t), 0.42 * sin(t), 0), (0, 0, 1.5), 0.025, sides=3, caps=False)
        g.box("orange", (0.5, 0.24, 0.36), (0, 0, 1.65), (-12, 0, 0), bevel=0.03)
        g.box("hot", (0.42, 0.04, 0.28), (0, -0.13, 1.62), (-12, 0, 0), bevel=0, glow=True)
    a.light(*turned(x, y, yaw, 0, -0.45), z + 1.6, WARM, power, 0.2)
    a.solid((x, y, z + 0.85), (0.4, 0.4, 1.7))


def brazier(a, x, y, z=0.0, power=300):
    """A burning drum."""
    a.model(x, y).lathe("rust", [(0.32, 0), (0.34, 0.4), (0.32, 0.8), (0.27, 0.8), (0.25, 0.66)], (x, y, z), sides=9, caps=False)
    for i in range(4):
        t = i * 1.7
        a.model(x, y).lathe("hot", [(0.10, 0), (0.13, 0.12), (0.02, 0.42 + 0.1 * (i % 2))], (x + 0.13 * cos(t), y + 0.13 * sin(t), z + 0.66),
                            (a.rng.uniform(-12, 12), 0, 0), 5, caps=False, glow=True)
    a.light(x, y, z + 1.35, "#ff9838", power, 0.25)
    a.solid((x, y, z + 0.4), (0.64, 0.64, 0.8), kind="cylinder")


def stove(a, x, y, z, top):
    """Warms a hut; its pipe goes through the roof."""
    with a.at(x, y, z) as g:
        g.box("black", (0.6, 0.6, 0.75), (0, 0, 0.45), bevel=0.05)
        g.box("hot", (0.34, 0.62, 0.2), (0, 0, 0.42), bevel=0, glow=True)
        g.rod("gunmetal", (0, 0.12, 0.8), (0, 0.12, top), 0.08, sides=6)
        g.lathe("gunmetal", [(0.18, 0), (0.05, 0.16)], (0, 0.12, top), sides=6)
        g.lathe("red", [(0.11, 0), (0.13, 0.1), (0.04, 0.2)], (0.14, -0.12, 0.83), sides=7)
    a.solid((x, y, z + 0.42), (0.6, 0.6, 0.85))


# ---------- vehicles and landmarks ----------

def wind_wheel(a, x, y, high=9.0, yaw=0.0):
    """Power for the camp."""
    g = a.model(x, y)
    for i in range(5):
        g.rod(("white", "red")[i % 2], (x, y, i * high / 5), (x, y, (i + 1) * high / 5), 0.13 - 0.012 * i, sides=6)
    with a.at(x, y, high, yaw) as w:
        w.lathe("orange", [(0.05, -0.5), (0.22, -0.3), (0.22, 0.4), (0.08, 0.9)], (0, 0, 0), (90, 0, 0), 7)
        w.box("orange", (0.05, 0.9, 0.7), (0, 1.3, 0.2), bevel=0)
        for k in range(3):
            t = radians(k * 120 + 20)
            w.box("white", (0.3, 0.05, 2.3), (1.25 * sin(t), -0.5, 1.25 * cos(t)), (0, k * 120 + 20, 0), bevel=0, taper=0.5)
    a.solid((x, y, 2), (0.3, 0.3, 4), kind="cylinder")


def derrick(a, x, y, z, high=6.5, foot=1.0):
    """Drills where the find was made."""
    corners, g, steps = ((-1, -1), (1, -1), (1, 1), (-1, 1)), a.model(x, y), 5
    for i in range(steps):
        (r0, z0), (r1, z1) = ((foot * (1 - 0.75 * k / steps), z + high * k / steps) for k in (i, i + 1))
        for k, (cx, cy) in enumerate(corners):
            nx, ny = corners[(k + 1) % 4]
            g.rod(("teal", "white")[i % 2], (x + cx * r0, y + cy * r0, z0), (x + cx * r1, y + cy * r1, z1), 0.06, sides=4, caps=False)
            g.rod("teal", (x + cx * r0, y + cy * r0, z0), (x + nx * r1, y + ny * r1, z1), 0.03, sides=3, caps=False)
    g.rod("silver", (x, y, z), (x, y, z + high + 0.6), 0.07, sides=5)
    g.lathe("hot", [(0.05, 0), (0.18, 0.1), (0.05, 0.34)], (x, y, z + high + 0.6), sides=6, glow=True)


def icebreaker(a, x, y):
    """Lies behind the wall of ice, with steam up: whoever sees it knows where the way out is."""
    with a.far(), a.at(x, y) as g:
        g.loft("red", [dict(at=(0, q, 2.4), r=(w, 5.6), axes=polar.SIDEWAYS, pow=4) for q, w in ((-13, 1.0), (-9, 3.2), (8, 3.6), (13, 3.0))], sides=12)
        g.box("black", (6.6, 20, 0.5), (0, 0, 8.1), bevel=0)
        for cell, size, at in (("red", (5.6, 11.0, 2.8), (0, 1, 9.7)), ("orange", (5.0, 7.4, 2.6), (0, 0, 12.4)), ("red", (5.6, 4.4, 2.2), (-0.2, -1, 14.8))):
            g.box(cell, size, at, bevel=0)
            fronts.paper(g, "cabins", size[1] - 0.3, 1.1, (at[0] - size[0] / 2 - 0.04, at[1], at[2] - 0.4), (0, 0, -90), glow=True)
        g.box("black", (5.9, 4.8, 0.35), (-0.2, -1, 16.0), bevel=0)
        g.box("yellow", (2.2, 2.4, 4.6), (0, 3.6, 15.4), bevel=0.2, taper=0.9)
        g.box("black", (2.1, 2.3, 0.8), (0, 3.6, 17.6), bevel=0.1)
        g.box("red", (2.3, 2.5, 0.7), (0, 3.6, 15.8), bevel=0)
        for q, high in ((-1, 21.5), (-9.5, 15.0)):
            g.rod("white", (0, q, 8), (0, q, high), 0.14, sides=5)
            g.box("white", (0.12, 2.6, 0.12), (0, q, high - 1.4), bevel=0)
            g.lathe("hot", [(0.1, 0), (0.34, 0.2), (0.1, 0.6)], (0, q, high), sides=6, glow=True)
        g.rod("yellow", (0, -9.5, 9.5), (-2.4, -13.5, 15), 0.16, sides=4)


# ---------- small things ----------

def beds(a, x, y, yaw=0.0):
    """Two sleeping bags side by side, and what lies beside them."""
    with a.at(x, y, 0, yaw) as g:
        for s, cell in ((-1, "blue"), (1, "orange")):
            g.box("rope", (0.78, 1.9, 0.06), (0, s * 1.0, 0.05), bevel=0)
            g.box(cell, (0.66, 1.5, 0.2), (0, s * 1.0 - 0.16, 0.16), (0, 0, s * 3), bevel=0.08)
            g.box("cream", (0.5, 0.3, 0.14), (0, s * 1.0 + 0.76, 0.14), bevel=0.05)
        g.box("green", (0.4, 0.3, 0.5), (0.5, 0.05, 0.25), (0, 0, 20), bevel=0.1)


def dropped(a, x, y, z):
    """What slid off a sledge."""
    fronts.box(a.model(x, y), "cargo_fish", (0.95, 0.95, 0.95), (x, y, z - 0.06), (0, 0, 24), 0.03)
    fronts.box(a.model(x, y), "cargo_up", (0.75, 0.75, 0.75), (x + 0.1, y + 1.1, z + 0.02), (24, 8, 50), 0.03)
    for k in range(4):
        a.model(x, y).box("silver", (0.08, 0.36, 0.05), (x + 0.5 + 0.14 * k, y - 0.7 + 0.1 * (k % 2), z + 0.03), (0, 0, 40 * k), bevel=0)
    a.solid((x, y + 0.4, z + 0.42), (1.1, 1.9, 0.9))


def snowman(a, x, y, z=0.0, yaw=0.0):
    """With the foreman's helmet."""
    with a.at(x, y, z, yaw) as g:
        for r, h in ((0.55, 0.42), (0.4, 1.12), (0.28, 1.66)):
            g.add(nature.lump(a.rng.random(), (2 * r, 2 * r, 2 * r), 2, 0.02), "white", m.place((0, 0, h - r)), soft=True)
        g.lathe("orange", [(0.05, 0), (0.008, 0.34)], (0, -0.24, 1.66), (90, 0, 0), 5)
        g.lathe("yellow", [(0.33, 0), (0.29, 0.05), (0.25, 0.18), (0.06, 0.27)], (0, 0, 1.78), sides=8)
        for s in (-1, 1):
            g.box("black", (0.06, 0.05, 0.06), (s * 0.1, -0.26, 1.76), bevel=0)
            g.rod("bark", (s * 0.35, 0, 1.2), (s * 0.85, -0.1, 1.55), 0.03, sides=4)
        g.box("red", (0.62, 0.62, 0.12), (0, 0, 1.44), bevel=0.04)
        g.box("red", (0.14, 0.06, 0.5), (0.16, -0.4, 1.2), bevel=0)
    a.solid((x, y, z + 0.85), (0.9, 0.9, 1.7), kind="cylinder")


def penguin(a, x, y, z=0.0, yaw=0.0, scarf=None):
    """They were here first. It looks towards its local -y."""
    with a.at(x, y, z, yaw) as g:
        g.lathe("black", [(0.1, 0.02), (0.21, 0.12), (0.24, 0.34), (0.17, 0.6), (0.11, 0.7), (0.13, 0.82), (0.02, 0.96)], sides=7, caps=False)
        g.lathe("white", [(0.08, 0.05), (0.17, 0.14), (0.19, 0.34), (0.12, 0.58), (0.02, 0.66)], (0, -0.075, 0), sides=6, caps=False)
        g.lathe("orange", [(0.04, 0), (0.005, 0.16)], (0, -0.1, 0.82), (90, 0, 0), 4, caps=False)
        for s in (-1, 1):
            g.box("orange", (0.11, 0.18, 0.05), (s * 0.09, -0.1, 0.02), bevel=0)
            g.box("black", (0.04, 0.14, 0.38), (s * 0.25, 0, 0.4), (0, -s * 20, 0), bevel=0)
        if scarf:
            g.lathe(scarf, [(0.16, 0.62), (0.16, 0.71)], sides=7)
            g.box(scarf, (0.08, 0.04, 0.26), (0.08, -0.18, 0.52), bevel=0)


def fishing(a, x, y, yaw=0.0):
    """Somebody left in the middle of a bite."""
    with a.at(x, y, 0, yaw) as g:
        g.lathe("black", [(0.42, 0.0), (0.42, 0.012)], (0, 0, 0), sides=10)
        g.lathe("white", [(0.62, -0.02), (0.54, 0.08), (0.42, 0.0)], (0, 0, 0), sides=10, caps=False)
        g.rod("palewood", (0, 1.0, 0.35), (0, 0.1, 1.05), 0.02, sides=4)
        g.rod("white", (0, 0.1, 1.05), (0, 0.05, 0), 0.006, sides=3, caps=False)
        g.box("red", (0.5, 0.45, 0.06), (0, 1.25, 0.46), bevel=0.02)
        for sx in (-1, 1):
            g.rod("steel", (sx * 0.22, 1.05, 0), (sx * 0.22, 1.42, 0.44), 0.02, sides=3, caps=False)
        g.lathe("barrel_blue", [(0.15, 0), (0.2, 0.34), (0.17, 0.3), (0.02, 0.28)], (0.62, 0.9, 0), sides=8)
        for k in range(2):
            g.box("silver", (0.07, 0.34, 0.05), (0.58 + k * 0.1, 0.9, 0.36), (50, 0, 30 * k), bevel=0.02)


def seats(a, x, y, yaw=0.0):
    """Torn out of a plane: the best chairs for many miles."""
    with a.at(x, y, 0, yaw) as g:
        for s in (-0.36, 0.36):
            g.box("blue", (0.6, 0.6, 0.2), (s, 0, 0.36), (4, 0, 0), bevel=0.06)
            g.box("blue", (0.6, 0.18, 0.8), (s, 0.34, 0.76), (-10, 0, 0), bevel=0.06)
            g.box("cream", (0.4, 0.2, 0.2), (s, 0.38, 1.12), (-10, 0, 0), bevel=0.04)
        g.box("steel", (1.3, 0.5, 0.24), (0, 0, 0.13), bevel=0)
    a.solid((x, y, 0.45), (1.35, 0.8, 0.9), (0, 0, yaw))


def icicles(a, start, end, z, count):
    """Hang from an edge."""
    (ax, ay), (bx, by) = start, end
    g = a.model((ax + bx) / 2, (ay + by) / 2)
    for i in range(count):
        t = (i + a.rng.uniform(0.2, 0.8)) / count
        g.lathe("ice", [(0.012, -a.rng.uniform(0.2, 0.62)), (0.06, 0)], (ax + (bx - ax) * t, ay + (by - ay) * t, z), sides=3, caps=False)
