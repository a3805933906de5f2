"""Houses that one walks through, and on whose roofs one fights."""
from . import fronts, masonry as m

SIDES = "senw"                   # the order of the walls: south, east, north, west


class Walls:
    """Places on the outside of a house."""

    def __init__(self, x0, y0, x1, y1, z, thick):
        self.area, self.z, self.out = (x0, y0, x1, y1), z, thick / 2

    def at(self, side, d, out=0.0):
        """(x, y, yaw) at a distance from the left end of a side, so far before the wall; yaw turns a front outwards."""
        x0, y0, x1, y1 = self.area
        out += self.out
        return dict(s=(x0 + d, y0 - out, 0), e=(x1 + out, y0 + d, 90), n=(x1 - d, y1 + out, 180), w=(x0 - out, y1 - d, -90))[side]


def open_door(a, walls, side, d, front="door_blue", width=m.DOOR[0], height=m.DOOR[1]):
    """Two leaves, folded back against the wall."""
    for e in (-1, 1):
        x, y, yaw = walls.at(side, d + e * (width * 0.75 + 0.16), 0.04)
        fronts.board(a, front, x, y, walls.z + 0.03, yaw, width / 2, height - 0.1, 0.07)


def shutters(a, walls, side, d, front="shutter_blue", width=1.0, foot=1.1, height=1.2):
    for e in (-1, 1):
        x, y, yaw = walls.at(side, d + e * (width * 0.78 + 0.1), 0.03)
        fronts.board(a, front, x, y, walls.z + foot - 0.03, yaw, width * 0.5, height, 0.06, 0.02)


def house(a, x0, y0, x1, y1, z=0.0, height=3.3, surf="WALL", doors=(), windows=(), gaps=(), parapet=0.75, thick=0.5, frame="darkwood",
          roof="ROOF", hatch=None, taper=0.12, plinth=None, lintel=0.03):
    """Four walls with a flat roof. doors, windows, gaps in the parapet: (side, distance of its middle from the side's left end as seen from outside,
    and a width where it isn't the usual one). hatch = (x0, y0, x1, y1) of a hole in the roof."""
    starts = dict(zip(SIDES, (0, x1 - x0, x1 - x0 + y1 - y0, 2 * (x1 - x0) + y1 - y0)))
    holes = [m.door(starts[s] + d, *w) for s, d, *w in doors] + [m.window(starts[s] + d, *w) for s, d, *w in windows]
    holes += [dict(s=starts[s] + d, w=w[0] if w else 2.0, lo=height, hi=height + parapet) for s, d, *w in gaps]
    path = [(x0, y0), (x1, y0), (x1, y1), (x0, y1)]
    m.wall(a, surf, path, height + parapet, thick, z, holes, closed=True, frame=frame, bevel=0.07, taper=taper, lintel=lintel)
    if plinth:
        m.wall(a, plinth, path, 0.5, thick + 0.16, z - 0.1, [dict(h, hi=9) for h in holes if h["lo"] == 0], closed=True, bevel=0.05, solid=False)
    with a.node("roof"):
        for xa, ya, xb, yb in _around((x0, y0, x1, y1), hatch):
            m.block(a, roof, ((xa + xb) / 2, (ya + yb) / 2, z + height - 0.25), (xb - xa, yb - ya, 0.25), bevel=0)
    return Walls(x0, y0, x1, y1, z, thick)


def _around(area, hole):
    """The rectangles that an area with a hole in it consists of."""
    x0, y0, x1, y1 = area
    if not hole:
        return [area]
    a, b, c, d = hole
    parts = [(x0, y0, x1, b), (x0, d, x1, y1), (x0, b, a, d), (c, b, x1, d)]
    return [p for p in parts if p[2] - p[0] > 0.05 and p[3] - p[1] > 0.05]


def beams(a, surf, start, end, z, out, spacing=1.2, r=0.09):
    """Ends of roof beams along a wall; out = how far they look out, as a vector."""
    (ax, ay), (bx, by) = start, end
    n = max(1, round(((bx - ax) ** 2 + (by - ay) ** 2) ** 0.5 / spacing))
    for i in range(n):
        t = (i + 0.5) / n
        x, y = ax + (bx - ax) * t, ay + (by - ay) * t
        a.model(x, y).rod(surf, (x, y, z), (x + out[0], y + out[1], z), r, sides=5)
