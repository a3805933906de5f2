"""Signs that shine: the only strong colours of a dark town."""
from math import radians, cos, sin
from . import masonry as m

# cell of the atlas and what it throws on the walls
COLOURS = dict(pink=("pink", "#ff4a9c"), cyan=("plasma", "#3cd8ff"), amber=("hot", "#ffa030"), green=("toxic", "#7cff50"))


def letter(rng, g, cell, x, z, size):
    """Strokes that might be a word in some language."""
    points = [(x + i * size / 2, z + j * size / 2) for j in range(3) for i in range(3)]
    rows = rng.sample(((0, 2), (3, 5), (6, 8), (0, 6), (1, 7), (2, 8), (0, 4), (4, 8), (2, 6)), 4)
    for p, q in rows:
        (ax, az), (bx, bz) = points[p], points[q]
        g.rod(cell, (ax, -0.10, az), (bx, -0.10, bz), 0.035, sides=4, caps=False, glow=True)


def sign(a, x, y, z, yaw, colour, letters=3, upright=True, size=0.7, power=110):
    """Hangs flat before a wall and looks towards its local -y. z = its foot."""
    cell, light = COLOURS[colour]
    step = size * 1.45
    wide, high = (size * 1.7, step * letters + 0.3) if upright else (step * letters + 0.3, size * 1.7)
    with a.at(x, y, z, yaw) as g:
        g.box("black", (wide, 0.14, high), (0, 0, high / 2), bevel=0.03)
        for px in (-1, 1):
            g.rod(cell, (px * (wide / 2 - 0.06), -0.09, 0.06), (px * (wide / 2 - 0.06), -0.09, high - 0.06), 0.03, sides=4, glow=True)
        for pz in (0.06, high - 0.06):
            g.rod(cell, (-wide / 2 + 0.06, -0.09, pz), (wide / 2 - 0.06, -0.09, pz), 0.03, sides=4, glow=True)
        for i in range(letters):
            letter(a.rng, g, cell, -size / 2 if upright else -wide / 2 + 0.35 + i * step, 0.35 + i * step if upright else 0.35, size)
    _shine(a, x, y, z + high / 2, yaw, light, power)


def blade(a, x, y, z, yaw, colour, letters=3, size=0.6, power=110):
    """Stands out from a wall, so that one reads it from both sides along the street."""
    cell, light = COLOURS[colour]
    high = size * 1.45 * letters + 0.3
    with a.at(x, y, z, yaw) as g:
        g.box("black", (0.16, size * 1.6, high), (0, -size, high / 2), bevel=0.03)
        for side in (-1, 1):
            with g.at((side * 0.0, -size, 0), (0, 0, side * 90)):
                for i in range(letters):
                    letter(a.rng, g, cell, -size / 2, 0.35 + i * size * 1.45, size)
        g.rod(cell, (0, -size * 1.86, 0.05), (0, -size * 1.86, high - 0.05), 0.045, sides=5, glow=True)
    _shine(a, x, y, z + high / 2, yaw, light, power, size * 2.4)


def strip(a, start, end, z, colour, power=60):
    """A tube along an edge."""
    cell, light = COLOURS[colour]
    (ax, ay), (bx, by) = start, end
    a.model((ax + bx) / 2, (ay + by) / 2).rod(cell, (ax, ay, z), (bx, by, z), 0.045, sides=5, glow=True)
    if power:
        a.light((ax + bx) / 2, (ay + by) / 2, z - 0.25, light, power)


def _shine(a, x, y, z, yaw, light, power, out=0.7):
    turn = radians(yaw)
    a.light(x + sin(turn) * out, y - cos(turn) * out, z, light, power, 0.3)


def windows(a, area, z, high, lit=0.3, step=2.3, storey=3.0, sides="senw"):
    """Panes on the faces of a tall house; some people are at home."""
    x0, y0, x1, y1 = area
    for side in sides:
        long = x1 - x0 if side in "sn" else y1 - y0
        count = max(1, int((long - 0.8) / step))
        for row in range(int((high - 0.6) / storey)):
            for i in range(count):
                d = long / 2 + (i - (count - 1) / 2) * step
                x, y, yaw = dict(s=(x0 + d, y0, 0), e=(x1, y0 + d, 90), n=(x1 - d, y1, 180), w=(x0, y1 - d, -90))[side]
                shines = a.rng.random() < lit
                cell = a.rng.choice(("hot", "hot", "pink", "plasma")) if shines else "glass"
                with a.at(x, y, z + row * storey + 0.9, yaw) as g:
                    g.box("black", (1.16, 0.12, 1.5), (0, 0, 0.7), bevel=0)
                    g.box(cell, (0.94, 0.16, 1.26), (0, 0, 0.7), bevel=0, glow=shines)


def tower(a, x0, y0, x1, y1, high, surf="WALL", z=0.0, lit=0.3, sides="senw", first=3.2):
    """A house that nobody enters."""
    m.block(a, surf, ((x0 + x1) / 2, (y0 + y1) / 2, z - 0.1), (x1 - x0, y1 - y0, high + 0.1), bevel=0.08)
    m.wall(a, "TRIM", [(x0, y0), (x1, y0), (x1, y1), (x0, y1)], 0.5, 0.3, z + high, closed=True, bevel=0.04, solid=False)
    windows(a, (x0, y0, x1, y1), z + first, high - first, lit, sides=sides)
