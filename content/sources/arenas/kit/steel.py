"""Ways of steel above the heads of others."""
from . import masonry as m

THICK, RAIL, SPACING = 0.14, 0.035, 2.5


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
