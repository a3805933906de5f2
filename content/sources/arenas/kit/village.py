"""What a village of clay has beside its houses: domes, wind towers, gateways, cloth over the lanes."""
from math import hypot, pi, radians, sin, tan
from . import fronts, masonry as m, things

STEEP = 53                  # degrees: soldiers walk up to 50, and would stand below the clay of a dome


def domed_room(a, x0, y0, x1, y1, z, surf="WALL", high=2.2, windows=True):
    """A small closed room under a dome of clay. Nobody can stand on it."""
    x, y, hx, hy = (x0 + x1) / 2, (y0 + y1) / 2, (x1 - x0) / 2, (y1 - y0) / 2
    m.block(a, surf, (x, y, z), (2 * hx, 2 * hy, high), bevel=0.09)
    rise = 1.25 * min(hx, hy)
    rings = [(1.0, 0.0, 9), (0.97, 0.14, 6), (0.88, 0.42, 3.6), (0.66, 0.74, 2.6), (0.36, 0.94, 2.1), (0.05, 1.0, 2)]
    a.model(x, y).loft(surf, [dict(at=(x, y, z + high + rise * up), r=(hx * wide, hy * wide), pow=bow) for wide, up, bow in rings], sides=12, soft=True)
    for along, across, yaw in ((hx, hy, 0), (hy, hx, 90)):                # two gables of collision
        for side in (-1, 1):
            climb = across * tan(radians(STEEP))
            at = (x, y + side * across / 2, z + high + climb / 2 - 0.15) if yaw == 0 else (x - side * across / 2, y, z + high + climb / 2 - 0.15)
            a.solid(at, (2 * along * 0.98, hypot(across, climb), 0.2), (-side * STEEP, 0, yaw))
    for yaw, out, front in ((0, hy, "lattice"), (90, hx, "shutter_blue"), (180, hy, "shutter_green"), (270, hx, "lattice")) if windows else ():
        side = {0: (0, -1), 90: (1, 0), 180: (0, 1), 270: (-1, 0)}[yaw]
        fronts.board(a, front, x + side[0] * (out + 0.02), y + side[1] * (out + 0.02), z + 0.85, yaw, 0.9, 1.0, 0.08)


def wind_tower(a, x, y, z, high=3.6, surf="WALL2"):
    """It catches the wind and leads it into the house."""
    m.block(a, surf, (x, y, z), (1.5, 1.5, high), bevel=0.07)
    m.block(a, "TRIM", (x, y, z + high), (1.8, 1.8, 0.16), bevel=0.04, solid=False)
    a.model(x, y).lathe(surf, [(1.2, high + 0.16), (0.1, high + 1.2)], (x, y, z), (0, 0, 45), sides=4)
    for yaw, dx, dy in ((0, 0, -1), (90, 1, 0), (180, 0, 1), (270, -1, 0)):
        with a.at(x + dx * 0.76, y + dy * 0.76, z + high - 1.3, yaw) as g:
            for i in (-1, 0, 1):
                g.box("darkwood", (0.22, 0.05, 1.0), (i * 0.36, 0, 0.5), bevel=0)


def canopy(a, surf, x0, x1, y0, y1, z, sag=0.45):
    """Cloth between two walls over a lane."""
    corners = [(x0, y0, z), (x1, y0, z), (x1, y1, z + 0.1), (x0, y1, z + 0.1)]
    a.model((x0 + x1) / 2, (y0 + y1) / 2).sheet(surf, corners, 6, 2, lambda u, v: (0, 0, -sag * sin(pi * u) * (1 + 0.2 * sin(7 * v + x0))), thick=0.03)
    for y in (y0, y1):
        a.model(x0, y).rod("rope", (x0, y, z), (x1, y, z + 0.04), 0.02, sides=4)


def coped(a, surf, path, high, thick, z, holes=(), **kw):
    """A wall with flat stones on top, which lie in long pieces."""
    m.wall(a, surf, path, high, thick, z, holes, **kw)
    line = m.Line(path)
    cuts = [c for h in sorted(holes, key=lambda h: h["s"]) if h["hi"] >= high - 0.1 for c in (h["s"] - h["w"] / 2, h["s"] + h["w"] / 2)]
    ends = [0, *cuts, line.length]
    for start, end in zip(ends[::2], ends[1::2]):
        if end - start > 0.05:
            m.wall(a, "TRIM", line.between(start, end), 0.14, thick + 0.16, z + high, bevel=0.04, solid=False, under=True, grid=6)


def buttress(a, surf, x, y, z, yaw, high):
    """Clay walls lean on them; it stands before a wall, towards its local -y."""
    with a.at(x, y, z, yaw) as g:
        g.box(surf, (0.75, 0.7, high), (0, -0.2, high / 2), bevel=0.05, taper=0.72, taper_y=0.35)
    a.solid((x, y, z + high / 2), (0.75, 0.9, high), (0, 0, yaw))


def logs(a, x, y, z, yaw=0.0, long=1.6):
    """Firewood for one winter."""
    with a.at(x, y, z, yaw) as g:
        n = int(long / 0.30)
        for row in range(3):
            for i in range(n - row % 2):
                side, up = -long / 2 + 0.15 + (i + 0.5 * (row % 2)) * 0.30, 0.14 + row * 0.25
                g.rod("bark", (side, -0.4, up), (side, 0.4, up), 0.145, sides=6, caps=False)
                for end in (-0.4, 0.4):
                    for half in (-1, 1):                      # two pieces of a hexagon
                        corners = [(side, end, up - 0.145), (side + half * 0.126, end, up - 0.072), (side + half * 0.126, end, up + 0.072),
                                   (side, end, up + 0.145)]
                        g.sheet("palewood", corners[::-half if end > 0 else half], 1, 1)
    a.solid((x, y, z + 0.4), (long, 0.8, 0.8), (0, 0, yaw))


def screen(a, path, z, windows=()):
    """A wall on a roof, higher than a man, with holes for looking out."""
    coped(a, "WALL2", path, 1.95, 0.34, z, [m.window(s, 0.9, 0.85, 1.5) for s in windows])


def gateway(a, start, end, z, at=None, width=2.2, high=5.5, surf="WALL"):
    """An arch across a lane, with a band of tiles, so high that nobody looks over it from a roof. at = distance of the arch from the start."""
    (ax, ay), (bx, by) = start, end
    long = hypot(bx - ax, by - ay)
    at = at or long / 2
    coped(a, surf, [start, end], high, 0.6, z - 0.2, [m.arch(at, width, 3.3)], under=True)
    along_x = abs(bx - ax) > abs(by - ay)
    m.block(a, "TILES", ((ax + bx) / 2, (ay + by) / 2, z + 3.45), (long - 0.1, 0.68, 0.55) if along_x else (0.68, long - 0.1, 0.55), bevel=0, solid=False)


def prayer_flags(a, x, y, z, long):
    """Five colours on a rope between two poles."""
    for k in range(7):
        at = x + (k - 3) * long / 7
        a.model(x, y).sheet(("red", "yellow", "blue", "white", "green")[k % 5], [(at - 0.25, y, z + 2.1), (at + 0.25, y, z + 2.1), (at + 0.25, y, z + 2.6),
            (at - 0.25, y, z + 2.6)], 1, 1, thick=0.02)
    a.model(x, y).rod("rope", (x - long / 2, y, z + 2.62), (x + long / 2, y, z + 2.62), 0.02, sides=4)
    for side in (-1, 1):
        things.post(a, x + side * long / 2, y, z, 2.7, 0.05)
