"""Ways of steel above the heads of others."""
from math import atan2, cos, degrees, hypot, radians, sin
from . import masonry as m

THICK, RAIL, SPACING = 0.14, 0.035, 2.5
STEP, HEADROOM = 0.26, 2.1


def catwalk(a, surf, start, end, z, width=1.7, rails=(1, -1)):
    """A straight piece; its rails stop nobody who wants to jump. rails: the sides that have one."""
    (ax, ay), (bx, by) = start, end
    along = abs(bx - ax) > abs(by - ay)
    x, y, long = (ax + bx) / 2, (ay + by) / 2, abs(bx - ax) + abs(by - ay)
    m.block(a, surf, (x, y, z - THICK), (long, width, THICK) if along else (width, long, THICK), bevel=0)
    for side in rails:
        ox, oy = (0, side * width / 2) if along else (side * width / 2, 0)
        for h in (0.5, 0.98):
            a.model(x, y).rod("yellow", (ax + ox, ay + oy, z + h), (bx + ox, by + oy, z + h), RAIL, sides=5)
        n = max(1, round(long / SPACING))
        for i in range(n + 1):
            px, py = ax + (bx - ax) * i / n + ox, ay + (by - ay) * i / n + oy
            a.model(px, py).rod("yellow", (px, py, z - 0.1), (px, py, z + 1.0), RAIL, sides=5)


def steps(a, surf, foot, yaw, width, high, run, cell="ORANGE"):
    """Open stairs that rise along the local +y; below their lower part, where nobody could stand, are sheets of steel."""
    n, slope, closed = round(high / STEP), degrees(atan2(high, run)), run * HEADROOM / high
    with a.at(*foot, 0, yaw) as g:
        for i in range(n):
            g.box(surf, (width - 0.12, run / n + 0.03, 0.05), (0, run * (i + 0.5) / n, high * (i + 1) / n - 0.03), bevel=0)
        for s in (-1, 1):
            x = s * width / 2
            g.box("yellow", (0.08, hypot(run, high), 0.26), (x, run / 2, high / 2 - 0.05), (slope, 0, 0), bevel=0)
            g.rod("yellow", (x, 0.1, 1.0), (x, run, high + 0.98), RAIL, sides=5)
            for t in (0.02, 0.35, 0.68):
                g.rod("yellow", (x, run * t, high * t), (x, run * t, high * t + 1.0), RAIL, sides=5, caps=False)
        g.prism(cell, [(0.3, 0), (closed, 0), (closed, HEADROOM - 0.2), (0.3, 0.05)], width - 0.2, bevel=0)
    m.ramp(a, (*foot, 0), yaw, width, high, run)
    for k in (0.3, 0.55, 0.8):                                    # boxes are near enough to the sheets
        y0, y1 = closed * k, closed * (k + 0.25 if k < 0.8 else 1)
        y, top = (y0 + y1) / 2, y0 / run * high - 0.25
        x, ahead = -sin(radians(yaw)) * y, cos(radians(yaw)) * y
        a.solid((foot[0] + x, foot[1] + ahead, top / 2), (width - 0.1, y1 - y0, top), (0, 0, yaw))
