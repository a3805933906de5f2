"""Doors and windows that one sees from close by: timber around them, a stone to step on, and doors that nobody opens any more."""
from . import fronts, masonry as m

POST, PROUD = 0.14, 0.05                             # width of the timber, and how far it stands out of the wall
SHY = 0.05                                           # light doesn't reach corners that touch the floor or the beam


def framed(a, walls, doors=(), windows=()):
    """Posts, beams and sills for a house's openings, given as to houses.house()."""
    for side, d, *wide in doors:
        _frame(a, walls, side, d, 0.0, m.DOOR[1], *(wide or m.DOOR[:1]))
    for side, d, *wide in windows:
        hole = m.window(0, *wide)
        _frame(a, walls, side, d, hole["lo"], hole["hi"], hole["w"])


def _frame(a, walls, side, d, low, high, wide):
    x, y, yaw = walls.at(side, d, -walls.out)
    deep = 2 * (walls.out + PROUD)
    with a.at(x, y, walls.z, yaw) as g:
        for e in (-1, 1):
            g.box("palewood", (POST, deep, high - low - 2 * SHY), (e * wide / 2, 0, (low + high) / 2), bevel=0)
        g.box("wood", (wide + 0.5, deep + 0.1, 0.2), (0, 0, high + 0.06), bevel=0)
        if low:
            g.box("wood", (wide + 0.34, deep + 0.16, 0.1), (0, 0, low - 0.03), bevel=0)
        else:
            g.box("WALL2", (wide + 0.3, deep + 0.4, 0.12), (0, 0, 0), bevel=0)


def closed_door(a, front, x, y, z, yaw):
    """A door in a town wall or a rock: it lies deep between two pillars, under a beam. (x, y) = where the wall's face is; it looks to its local -y."""
    fronts.board(a, front, x, y, z + 0.08, yaw, 1.5, 2.4, 0.12)
    with a.at(x, y, z, yaw) as g:
        for e in (-1, 1):
            g.box("TRIM", (0.36, 0.5, 2.6), (e * 0.93, -0.14, 1.28), bevel=0.04)
        g.box("wood", (2.7, 0.62, 0.24), (0, -0.14, 2.68), bevel=0)
        g.box("TRIM", (1.9, 0.9, 0.16), (0, -0.3, 0.04), bevel=0)
    a.solid((x, y, z + 1.4), (2.2, 0.78, 2.8), (0, 0, yaw))
