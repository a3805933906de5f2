"""Machines of a foundry, and the steel and wood that wait for them."""
from . import fronts


def press(a, x, y, yaw):
    """Higher than two men, with a pair of columns and a ram between them."""
    with a.at(x, y, 0, yaw) as g:
        g.box("bluesteel", (3.2, 2.0, 0.9), (0, 0, 0.45), bevel=0.07)
        for s in (-1, 1):
            g.box("orange", (0.55, 1.3, 3.4), (s * 1.2, 0, 2.3), bevel=0.05)
            g.box("hazard", (0.58, 1.33, 0.3), (s * 1.2, 0, 1.1), bevel=0)
        g.box("orange", (3.4, 1.6, 1.0), (0, 0, 4.1), bevel=0.1)
        g.lathe("silver", [(0.32, 0), (0.32, 1.5)], (0, 0, 2.2), sides=10)
        g.box("steel", (1.7, 1.3, 0.4), (0, 0, 2.1), bevel=0.04)
        g.box("hot", (0.8, 0.5, 0.12), (0, 0, 0.97), bevel=0, glow=True)
        for s in (-1, 1):
            fronts.paper(g, "desk", 1.6, 0.8, (0, s * 1.02, 0.06), (0, 0, 0 if s < 0 else 180))
            fronts.paper(g, "hands", 0.7, 0.7, (0, s * 0.82, 3.75), (0, 0, 0 if s < 0 else 180))
    a.solid((x, y, 2.3), (3.3, 2.0, 4.6), (0, 0, yaw))


def conveyor(a, start, end, high=0.85, wide=1.1):
    """A belt that runs on and on."""
    (ax, ay), (bx, by) = start, end
    along = abs(bx - ax) > abs(by - ay)
    x, y, long = (ax + bx) / 2, (ay + by) / 2, abs(bx - ax) + abs(by - ay)
    yaw = 90 if along else 0
    with a.node("belt", ((x, y, high), (0, 0, yaw))):
        a.model(x, y).box("BELT", (wide - 0.16, long, 0.08), (x, y, high - 0.02), (0, 0, yaw), bevel=0, turned=along)
    with a.at(x, y, 0, yaw) as g:
        for s in (-1, 1):
            g.box("yellow", (0.12, long + 0.1, 0.24), (s * (wide / 2), 0, high - 0.04), bevel=0.02)
            g.lathe("steel", [(0.17, -wide / 2 + 0.06), (0.17, wide / 2 - 0.06)], (0, s * long / 2, high - 0.14), (0, 90, 0), 9)
        n = max(2, round(long / 2.2))
        for i in range(n):
            for s in (-1, 1):
                g.box("gunmetal", (0.12, 0.14, high - 0.1), (s * (wide / 2 - 0.08), (i + 0.5 - n / 2) * long / n, (high - 0.1) / 2), bevel=0)
        g.box("steel", (wide - 0.2, long - 0.4, high * 0.4), (0, 0, high * 0.42), bevel=0)
    a.solid((x, y, high / 2), (wide, long, high), (0, 0, yaw))


def coils(a, x, y, yaw):
    """Steel in rolls, two storeys high."""
    with a.at(x, y, 0, yaw) as g:
        for k, z in ((-1.0, 0.85), (0.7, 0.85), (-0.15, 2.25)):
            for cell, r0, r1, w in (("silver", 0.34, 0.84, 0.62), ("steel", 0.30, 0.78, 0.66)):
                g.lathe(cell, [(r0, -w), (r1, -w), (r1, w), (r0, w), (r0, -w)], (k, 0, z), (90, 0, 0), 14, caps=False)
            g.lathe("blue", [(0.85, -0.08), (0.85, 0.08)], (k, 0, z), (90, 0, 0), 14, caps=False)
        for s in (-2.0, 1.7):
            g.box("hazard", (0.16, 1.4, 0.5), (s, 0, 0.25), bevel=0)
    a.solid((x, y, 0.85), (3.6, 1.4, 1.7), (0, 0, yaw))
    a.solid((x, y, 2.2), (1.6, 1.4, 1.5), (0, 0, yaw))


def girders(a, x, y, yaw):
    """Long steel in a rack, higher than a man."""
    with a.at(x, y, 0, yaw) as g:
        for s in (-1.3, 1.3):
            for e in (-0.75, 0.75):
                g.box("yellow", (0.16, 0.16, 2.9), (e, s, 1.45), bevel=0)
            for row in range(3):
                g.box("yellow", (1.5, 0.14, 0.14), (0, s, 0.2 + row * 0.9), bevel=0)
        for row in range(3):
            for i in range(3):
                cell, at = ("rust", "steel", "bluesteel")[(i + row) % 3], ((i - 1) * 0.46, 0, 0.5 + row * 0.9)
                g.box(cell, (0.36, 4.2, 0.07), (at[0], 0, at[2] - 0.2), bevel=0)
                g.box(cell, (0.07, 4.2, 0.42), at, bevel=0)
                g.box(cell, (0.36, 4.2, 0.07), (at[0], 0, at[2] + 0.2), bevel=0)
    a.solid((x, y, 1.45), (1.6, 4.2, 2.9), (0, 0, yaw))


def logs(a, x, y, r=0.34):
    """Higher than a man, up to the wall behind."""
    for row in range(4):
        for i in range(4 - row % 2):
            a.model(x, y).rod("bark", (x - 1.7, y - 1.05 + (i + row % 2 * 0.5) * 0.7, r + row * 0.6), (x + 1.7, y - 1.05 + (i + row % 2 * 0.5) * 0.7, r + row * 0.6), r, sides=8)
    for sx in (-1.2, 1.2):
        for sy in (-1.45, 1.45):
            a.model(x, y).box("hazard", (0.16, 0.16, 2.9), (x + sx, y + sy, 1.45), bevel=0)
    a.solid((x, y, 1.3), (3.4, 3.0, 2.6))
