"""Machines of a foundry, and the steel and wood that wait for them."""
from . import fronts


def press(a, x, y, yaw):
    """Higher than two men, with a pair of columns and a ram between them."""
    with a.at(x, y, 0, yaw) as g:
        g.box("bluesteel", (3.2, 2.0, 0.9), (0, 0, 0.45), bevel=0.07)
        for s in (-1, 1):
            g.box("ORANGE", (0.55, 1.3, 3.4), (s * 1.2, 0, 2.3), bevel=0.05)
            g.box("hazard", (0.58, 1.33, 0.3), (s * 1.2, 0, 1.1), bevel=0)
        g.box("ORANGE", (3.4, 1.6, 1.0), (0, 0, 4.1), bevel=0.08)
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
            g.lathe("steel", [(0.84, -0.64), (0.84, 0.64)], (k, 0, z), (90, 0, 0), 12, caps=False)
            for s in (-1, 1):
                fronts.disc(g, "coil", 0.84, (k, s * 0.64, z), (0, 0, 0 if s < 0 else 180))
            g.lathe("blue", [(0.85, -0.08), (0.85, 0.08)], (k, 0, z), (90, 0, 0), 12, caps=False)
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
            a.model(x, y).rod("bark", (x - 1.7, y - 1.05 + (i + row % 2 * 0.5) * 0.7, r + row * 0.6), (x + 1.7, y - 1.05 + (i + row % 2 * 0.5) * 0.7,
                r + row * 0.6), r, sides=8)
    for sx in (-1.2, 1.2):
        for sy in (-1.45, 1.45):
            a.model(x, y).box("hazard", (0.16, 0.16, 2.9), (x + sx, y + sy, 1.45), bevel=0)
    a.solid((x, y, 1.3), (3.4, 3.0, 2.6))


def cooling_bed(a, start, end, high=0.85, wide=1.1):
    """Rollers on which glowing steel lies until it is black."""
    (ax, ay), (bx, by) = start, end
    along = abs(bx - ax) > abs(by - ay)
    x, y, long = (ax + bx) / 2, (ay + by) / 2, abs(bx - ax) + abs(by - ay)
    with a.at(x, y, 0, 90 if along else 0) as g:
        for s in (-1, 1):
            g.box("teal", (0.14, long, 0.5), (s * wide / 2, 0, high - 0.3), bevel=0.02)
        n = round(long / 0.55)
        for i in range(n):
            g.rod("steel", (-wide / 2, (i + 0.5 - n / 2) * long / n, high - 0.1), (wide / 2, (i + 0.5 - n / 2) * long / n, high - 0.1), 0.09, sides=7,
                  caps=False)
        g.box("gunmetal", (wide - 0.3, long - 0.3, high - 0.3), (0, 0, (high - 0.3) / 2), bevel=0)
        for i, cell in enumerate(("hot", "hot", "rust", "gunmetal")):
            g.box(cell, (0.5, long / 5.2, 0.16), (0.05 * (-1) ** i, (i - 1.5) * long / 4.2, high + 0.07), (0, 0, a.rng.uniform(-3, 3)), bevel=0.02,
                  glow=cell == "hot")
    a.light(x - (long / 4 if along else 0), y - (0 if along else long / 4), high + 0.7, "#ff7a20", 90, 0.4)
    a.solid((x, y, (high + 0.1) / 2), (wide + 0.1, long, high + 0.1), (0, 0, 90 if along else 0))


def travelling_crane(a, x0, x1, y, rail, reach, load, hang):
    """Spans a yard from wall to wall, high above everything; reach = (from, to) of its rails; load = x of what hangs on it, hang = how high that is.
    Gives the place where something may hang."""
    for x in (x0, x1):
        g = a.model(x, y)
        g.box("gunmetal", (0.5, reach[1] - reach[0], 0.35), (x, (reach[0] + reach[1]) / 2, rail), bevel=0)
        g.box("ORANGE", (1.0, 4.4, 0.9), (x, y, rail + 0.65), bevel=0.06)
        g.box("hazard", (1.04, 0.5, 0.94), (x, y - 1.98, rail + 0.65), bevel=0)
        g.box("hazard", (1.04, 0.5, 0.94), (x, y + 1.98, rail + 0.65), bevel=0)
    for s in (-1, 1):
        n = round((x1 - x0) / 3)
        for i in range(n):
            x = x0 + (i + 0.5) * (x1 - x0) / n
            a.model(x, y).box("ORANGE", ((x1 - x0) / n, 0.4, 1.2), (x, y + s * 1.2, rail + 1.3), bevel=0)
            a.model(x, y).box("hazard" if i % 3 == 1 else "ORANGE", ((x1 - x0) / n, 0.6, 0.14), (x, y + s * 1.2, rail + 1.95), bevel=0)
    with a.at(load, y, rail) as g:
        g.box("gunmetal", (2.4, 3.0, 0.8), (0, 0, 2.3), bevel=0.06)
        for sx in (-0.9, 0.9):
            for sy in (-0.5, 0.5):
                g.rod("black", (sx, sy, 2.0), (sx, sy, hang - rail + 0.5), 0.045, sides=4, caps=False)
        g.box("yellow", (2.3, 1.5, 0.4), (0, 0, hang - rail + 0.3), bevel=0.05)
    with a.at(load + 3.4, y, rail) as g:                            # where its driver sat
        g.box("cream", (1.9, 1.9, 1.0), (0, 0, -0.7), bevel=0.04)
        g.box("glass", (1.8, 1.8, 1.0), (0, 0, 0.2), bevel=0)
        g.box("ORANGE", (2.1, 2.1, 0.25), (0, 0, 0.8), bevel=0.04)
        g.box("cream", (0.5, 0.5, 0.12), (0, 0, -1.24), bevel=0, glow=True)


def shunter(a, x, y, yaw=0.0):
    """A small engine with its lights on; its nose looks towards its local -y."""
    with a.at(x, y, 0, yaw) as g:
        for k in (-2.0, -0.6, 0.8, 2.2):
            for s in (-0.72, 0.72):
                g.lathe("steel", [(0.46, -0.06), (0.46, 0.06)], (s, k, 0.5), (0, 90, 0), 12)
                g.lathe("red", [(0.2, -0.09), (0.2, 0.09)], (s, k, 0.5), (0, 90, 0), 8)
        for s in (-1, 1):
            g.rod("red", (s * 0.85, -2.0, 0.5), (s * 0.85, 2.2, 0.5), 0.06, sides=5)
        g.box("black", (2.5, 6.9, 0.35), (0, 0, 1.0), bevel=0.03)
        g.box("ORANGE", (1.7, 4.0, 1.55), (0, -1.3, 1.95), bevel=0.12)
        g.box("cream", (1.74, 3.9, 0.2), (0, -1.3, 1.9), bevel=0)
        g.box("ORANGE", (2.5, 2.3, 1.15), (0, 2.0, 1.75), bevel=0.05)
        g.box("glass", (2.36, 2.16, 0.8), (0, 2.0, 2.7), bevel=0)
        for sx in (-1.15, 0, 1.15):
            for sy in (0.95, 3.05):
                g.box("ORANGE", (0.14, 0.14, 0.9), (sx, sy, 2.7), bevel=0)
        g.box("black", (2.8, 2.7, 0.2), (0, 2.0, 3.2), bevel=0.08)
        for s in (-1, 1):
            for k in (-2.3, -0.9):
                fronts.paper(g, "vent", 1.1, 0.8, (s * 0.86, k, 2.02 if k < -2 else 1.1 + 0.92), (0, 0, s * 90))
            g.lathe("cream", [(0.16, 0), (0.13, 0.06)], (s * 0.55, -3.3, 2.3), (90, 0, 0), 9, glow=True)
            g.lathe("gunmetal", [(0.24, 0), (0.24, 0.06)], (s * 0.7, -3.85, 1.0), (90, 0, 0), 9)
            g.rod("gunmetal", (s * 0.7, -3.4, 1.0), (s * 0.7, -3.85, 1.0), 0.1, sides=6)
            g.rod("yellow", (s * 1.15, -3.3, 1.15), (s * 1.15, -3.3, 2.1), 0.03, sides=4)
        fronts.paper(g, "chevrons", 2.4, 0.4, (0, -3.47, 0.8))
        fronts.paper(g, "gear", 0.8, 0.8, (0, -3.32, 1.3))
        g.lathe("black", [(0.2, 0), (0.16, 0.7), (0.24, 0.75)], (0, -2.2, 2.7), sides=9)
    a.solid((x, y, 1.65), (2.5, 7.3, 3.3), (0, 0, yaw))


def saw_teeth(a, surf, x0, y0, x1, y1, z, rise=1.7):
    """A roof of the old kind: panes towards the west, steel towards the east; each tooth runs from south to north."""
    wide, x, y = x1 - x0, (x0 + x1) / 2, (y0 + y1) / 2
    n = max(1, round((y1 - y0) / 8))
    for i in range(n):
        k = y0 + (i + 0.5) * (y1 - y0) / n
        with a.at(x, k, z, -90) as g:
            g.prism(surf, [(-wide / 2, 0), (wide / 2, 0), (-wide / 2 + 0.25, rise)], (y1 - y0) / n, bevel=0)
        with a.at(x0 + 0.08, k, z + 0.06, -90, lean=(-8, 0)) as g:
            fronts.paper(g, "panes_lit", (y1 - y0) / n - 0.4, rise - 0.2, (0, -0.06, 0), glow=True)


def cat(a, x, y, z, yaw=0.0):
    """Has lived here longer than anybody."""
    with a.at(x, y, z, yaw) as g:
        g.lathe("black", [(0.13, 0), (0.15, 0.1), (0.08, 0.3), (0.02, 0.34)], sides=8)
        g.lathe("black", [(0.02, 0.28), (0.1, 0.34), (0.1, 0.42), (0.03, 0.48)], (0, -0.04, 0), sides=8)
        for s in (-1, 1):
            g.lathe("black", [(0.035, 0), (0.0, 0.09)], (s * 0.06, -0.04, 0.44), sides=4)
            g.box("hot", (0.03, 0.02, 0.025), (s * 0.04, -0.14, 0.39), bevel=0, glow=True)
        g.tube("black", [(0.1, 0.1, 0.03), (0.22, 0.12, 0.03), (0.3, 0.02, 0.04), (0.26, -0.1, 0.05)], 0.028, 5)
