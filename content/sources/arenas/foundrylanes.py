"""What the lanes of the container yard are for since nobody counts containers any more: paintings, plants, shade, a table before the bar."""
from math import cos, pi, sin
from .kit import dock, things, works

ROOF = 2.62                        # of a container


def lanes(a):
    for start, end, out in (((-19.8, -13.2), (-17.4, -13.2), (0, 2.4)), ((-30.9, 1.4), (-28.7, 1.4), (0, 1.6)), ((-19.4, 17.4), (-19.4, 19.4), (2.8, 0)),
                            ((-21.2, -4.9), (-21.2, -2.9), (1.4, 0))):
        things.awning(a, "CLOTH", start, end, out, ROOF, drop=0.04, posts=False)         # from one roof to the next
    for start, end in (((-22.9, -4.0), (-19.7, -4.4)), ((-21.1, 9.0), (-18.1, 8.6)), ((-27.0, 6.9), (-27.4, 11.3)), ((-21.3, -14.0), (-22.7, -15.2))):
        dock.garland(a, start, end, ROOF + 0.05, 4, 0.25)
    terrace(a, -25.2, 2.6)
    for x, y in ((-27.6, -9.6), (-25.0, -9.7), (-23.6, -11.1), (-22.4, 0.6), (-18.4, 2.2), (-31.4, 17.0), (-28.0, 16.8)):
        bush(a, x, y, ROOF)
    for x, y, colour in ((-21.9, -12.4, "barrel_blue"), (-31.7, 9.6, "barrel_red"), (-24.9, 16.7, "barrel_blue"), (-14.1, -5.6, "barrel_red"),
                         (-13.2, 13.6, "barrel_blue")):
        tub(a, x, y, colour)
    works.stains(a, ("hound", -24.6, 4.77, 0.55, 0, 5.0, 1.25), ("imp", -17.4, 12.57, 0.35, 0, 2.0, 2.0), ("anvil", -18.6, -10.83, 0.3, 0, 2.0, 2.0),
                 ("strike", -18.8, -15.63, 0.35, 0, 5.0, 1.9),
                 ("imp", -28.57, 5.6, 0.3, 90, 2.0, 2.0), ("anvil", -16.57, 19.4, 0.3, -90, 2.0, 2.0), ("goal", -25.2, -14.17, 0.02, 180, 4.8, 2.4))


def terrace(a, x, y):
    """Two can sit here under a parasol."""
    with a.at(x, y) as g:
        g.rod("white", (0, 0, 0), (0, 0, 2.5), 0.035, sides=5, caps=False)
        for k in range(8):
            t, u = k * pi / 4, (k + 1) * pi / 4
            p, q = ((1.5 * cos(v), 1.5 * sin(v), 2.1) for v in (t, u))
            g.sheet("red" if k % 2 else "cream", [p, q, (0, 0, 2.6), (0, 0, 2.6)], 1, 1, thick=0.02)
        g.lathe("palewood", [(0.55, 0.7), (0.55, 0.76)], sides=10)
        for k, cell in enumerate(("brass", "toxic")):
            g.lathe(cell, [(0.05, 0.76), (0.06, 0.94)], (0.2 - 0.4 * k, 0.1, 0), sides=5)
    a.solid((x, y, 0.4), (0.9, 0.9, 0.8), kind="cylinder")
    dock.chair(a, x - 0.95, y - 0.1, 90, "teal")
    dock.chair(a, x + 0.95, y + 0.1, -90, "yellow")


def bush(a, x, y, z):
    """Rain and time have made a garden of the roofs."""
    with a.at(x, y, z, a.rng.uniform(0, 90), a.rng.uniform(0.8, 1.3)) as g:
        for dx, high in ((-0.3, 0.5), (0.25, 0.75)):
            g.lathe("LEAVES", [(0.16, -0.02), (0.34, high * 0.4), (0.2, high * 0.8), (0.02, high)], (dx, 0.1 * high, 0), sides=6, caps=False, soft=True)


def tub(a, x, y, colour):
    """Half a barrel with something green in it."""
    with a.at(x, y, 0, a.rng.uniform(0, 90)) as g:
        g.lathe(colour, [(0.34, 0), (0.38, 0.28), (0.36, 0.56), (0.3, 0.5)], sides=10, caps=False)
        g.lathe("LEAVES", [(0.3, 0.46), (0.5, 0.85), (0.34, 1.3), (0.04, 1.6)], sides=9, caps=False, soft=True)
    a.solid((x, y, 0.7), (0.8, 0.8, 1.4), kind="cylinder")
