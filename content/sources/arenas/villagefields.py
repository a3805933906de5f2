"""Around the village: the mill at its river, the folds of the shepherds, four walled gardens."""
from math import sin
from .kit import fronts, masonry as m, nature, temple, things
from .kit.houses import house, open_door
from .kit.rooftops import drying, pile, vine
from .kit.village import coped, domed_room
from .terraces import ORCHARD, RIVER, VILLAGE, height

WALL, STONES = 2.7, 1.2                              # walls between gardens, and those of a pen


def gate(a, x, y, z, yaw, open_to=1):
    """An open leaf of grey wood beside a way through a garden wall, and a beam over both."""
    with a.at(x, y, z, yaw) as g:
        fronts.panel(g, "garden_gate", 1.1, 2.1, 0.07, at=(-1.2, open_to * 0.55, 0.05), rot=(0, 0, 82), both=True)
        g.box("darkwood", (2.9, 0.5, 0.18), (0, 0, WALL - 0.02), bevel=0.02)
        for side in (-1, 1):
            g.box("darkwood", (0.14, 0.46, WALL), (side * 1.2, 0, WALL / 2), bevel=0)


def garden_wall(a, surf, start, end, gates=(), z=ORCHARD):
    """Straight, from wall to wall; gates = distances from its start."""
    (ax, ay), (bx, by) = start, end
    long = abs(bx - ax) + abs(by - ay)
    coped(a, surf, [start, end], WALL, 0.4, z - 0.1, [m.door(s, 2.4) for s in gates])
    for s in gates:
        gate(a, ax + (bx - ax) * s / long, ay + (by - ay) * s / long, z, 0 if ay == by else 90, 1 if s % 2 > 1 else -1)


def mill(a):
    """No water has come for years: the wheel hangs dry, its channel ends in the air."""
    z = RIVER - 0.1
    x0, y0, x1, y1 = -5.5, -26.25, 2.5, -19.75
    walls = house(a, x0, y0, x1, y1, z, surf="TRIM", doors=(("s", 5.8), ("e", 4.9)), windows=(("w", 5.0), ("s", 2.2)), parapet=0, thick=0.48)
    domed_room(a, x0 + 0.1, y0 + 0.15, x1 - 0.1, y1 - 0.15, z + 3.3, "WALL2", 0.35, windows=False)
    m.block(a, "WALL2", ((x0 + x1) / 2, y1 - 0.5, z + 3.3), (x1 - x0 - 0.3, 1.1, 1.7))      # else one is held between the dome and the widow's house
    open_door(a, walls, "s", 5.8)
    with a.at(-6.25, -24.4, 1.35, 90) as g:
        for r, surf in ((1.5, "wood"), (1.05, "darkwood")):
            g.lathe(surf, [(r - 0.14, -0.28), (r, -0.28), (r, -0.18), (r - 0.14, -0.18), (r - 0.14, -0.28)], (0, 0, 0), (90, 0, 0), 12, caps=False)
            g.lathe(surf, [(r - 0.14, 0.18), (r, 0.18), (r, 0.28), (r - 0.14, 0.28), (r - 0.14, 0.18)], (0, 0, 0), (90, 0, 0), 12, caps=False)
        for k in range(12):
            g.box("wood", (0.07, 0.5, 0.56), (1.3 * sin(k * 0.5236), 0, 1.3 * sin(k * 0.5236 + 1.5708)), (0, 30 * k, 0), bevel=0)
        for k in range(3):
            g.box("darkwood", (0.12, 0.1, 2.7), (0, 0, 0), (0, 60 * k, 0), bevel=0)
        g.rod("darkwood", (0, -0.8, 0), (0, 0.4, 0), 0.12, sides=6)
    a.solid((-6.25, -24.4, 1.35), (0.6, 2.9, 2.9))
    for x in (-15.4, -12.5, -7.6):                   # the channel
        things.post(a, x, -22.6, height(x, -22.6), 3.3 - height(x, -22.6), 0.1, "darkwood")
    for side in (-0.28, 0.28):
        a.model(-12, -22.6).box("wood", (9.0, 0.07, 0.36), (-11.4, -22.6 + side, 3.5), bevel=0)
    a.model(-12, -22.6).box("wood", (9.0, 0.6, 0.07), (-11.4, -22.6, 3.34), bevel=0)


def pigeon_tower(a, x, y, z):
    """Its dung feeds the gardens."""
    a.model(x, y).lathe("WALL", [(1.5, -0.2), (1.25, 4.6), (1.45, 4.7), (1.45, 5.0), (1.0, 5.2), (0.1, 6.3)], (x, y, z), sides=12, caps=False)
    a.model(x, y).lathe("TRIM", [(1.62, -0.2), (1.6, 0.5), (1.45, 0.55)], (x, y, z), sides=12, caps=False)
    for k in range(6):
        with a.at(x, y, z + 2.7, k * 60 + 15) as g:
            fronts.panel(g, "dovecote", 1.0, 1.5, 0.06, at=(0, -1.36, 0), rot=(-3, 0, 0))
    a.solid((x, y, z + 3), (2.9, 2.9, 6.4), kind="cylinder")


def fold(a):
    """East of the last houses: a pen, and a roof for the lambs."""
    z = VILLAGE
    m.wall(a, "TRIM", [(27.9, -12.2), (27.9, -15.9), (29.4, -15.9)], STONES, 0.5, z - 0.1, bevel=0.06)
    pile(a, "straw", 28.7, -12.9, z, (1.1, 0.8, 0.7))
    m.block(a, "TRIM", (28.6, -15.2, z), (0.9, 0.5, 0.45), bevel=0.04)
    a.model(28.6, -15.2).sheet("WATER", [(28.2, -15.4, z + 0.46), (29.0, -15.4, z + 0.46), (29.0, -15.0, z + 0.46), (28.2, -15.0, z + 0.46)], 1, 1)
    for x in (28.1, 30.3):
        things.post(a, x, -14.2, z, 2.4, 0.08)
    fronts.box(a.model(29.2, -13.2), "straw", (2.8, 2.4, 0.24), (29.2, -13.2, z + 2.4), edge=0.05)
    a.solid((29.2, -13.2, z + 2.52), (2.8, 2.4, 0.24))


def gardens(a):
    """Four of them, each behind its own wall: apricots, bees, a pool, and the one that nobody weeds."""
    z = ORCHARD
    garden_wall(a, "WALL", (10.4, 21.5), (33.4, 21.5), (3.0, 17.4))
    garden_wall(a, "WALL2", (21.5, 12.2), (21.5, 21.3), (1.5,))
    garden_wall(a, "ROSE", (20.5, 21.7), (20.5, 31.8), (6.6,))
    for x, y, yaw in ((15.9, 21.25, 0), (27.4, 21.75, 180), (21.25, 14.6, -90), (20.75, 24.4, 90), (10.65, 24.6, 90), (33.5, 26.6, -90), (30.0, 12.25, 180),
                      (12.9, 12.25, 180)):
        temple.ivy(a, x, y, z + WALL + 0.1, yaw, 2.8, a.rng.uniform(1.4, 2.2), 0.4, "LEAVES")
    for x, y in ((12.6, 14.6), (18.8, 14.4), (13.6, 19.2), (24.4, 14.6), (30.6, 15.0), (25.4, 19.0), (13.4, 24.6), (14.4, 29.8), (18.8, 23.6), (24.0, 23.2),
                 (29.6, 25.4), (25.6, 29.8)):
        nature.fruit_tree(a, x, y, height(x, y), a.rng.uniform(3.5, 4.1), fruits=2)
    pile(a, "straw", 16.5, 14.4, z, (1.7, 1.1, 2.1), 8)
    for x, y in ((16.2, 17.4), (18.4, 18.6)):
        drying(a, x, y, z + 0.03, a.rng.uniform(0, 90))
    # bees live in pipes of clay
    for row in range(3):
        for k in range(5 - row):
            with a.at(30.6 + (k + row * 0.5) * 0.42, 20.6, z + 0.24 + row * 0.36) as g:
                g.lathe("clay", [(0.06, -0.46), (0.2, -0.44), (0.2, 0.44), (0.06, 0.46)], (0, 0, 0), (90, 0, 0), 7)
    a.solid((31.45, 20.6, z + 0.6), (2.2, 0.9, 1.2))
    vine(a, 14.8, 25.0, 18.6, 27.0, z, "w")
    for x, y, yaw in ((14.8, 18.2, -60), (24.0, 28.8, 40)):
        pick(a, x, y, z, yaw)
    pile(a, "straw", 31.4, 25.6, z, (1.9, 1.7, 2.1), 15)
    for k in range(5):                               # beans, in rows between the trees
        beds(a, 22.2 + k * 0.95, 26.0, z, 3.2)
    for k in range(4):
        beds(a, 27.0 + k * 0.95, 13.9, z, 2.8)
    pool(a, 17.6, 30.0, z)
    ditch(a, ((17.6, 28.8), (17.6, 28.0), (11.6, 28.0), (11.6, 17.0), (18.0, 17.0)), z)


def beds(a, x, y, z, long):
    """A row of beans; one walks through them."""
    a.model(x, y).box("LEAVES", (0.42, long, 0.34), (x, y, z + 0.12), (a.rng.uniform(-2, 2), 0, 0), bevel=0, taper=0.5)


def pick(a, x, y, z, yaw):
    """A ladder left at a tree."""
    with a.at(x, y, z, yaw, lean=(-16, 0)) as g:
        for s in (-1, 1):
            g.rod("wood", (s * 0.24, 0, 0), (s * 0.12, 0, 2.5), 0.035, sides=4)
        for k in range(6):
            g.rod("darkwood", (-0.22 + k * 0.018, 0, 0.3 + k * 0.36), (0.22 - k * 0.018, 0, 0.3 + k * 0.36), 0.025, sides=3, caps=False)


def pool(a, x, y, z):
    """The spring of the village."""
    for dx, dy, w, d in ((0, -1.1, 3.4, 0.3), (0, 1.1, 3.4, 0.3), (-1.55, 0, 0.3, 1.9), (1.55, 0, 0.3, 1.9)):
        m.block(a, "TRIM", (x + dx, y + dy, z - 0.1), (w, d, 0.65), bevel=0.04, solid=False)
    a.model(x, y).sheet("WATER", [(x - 1.4, y - 0.95, z + 0.38), (x + 1.4, y - 0.95, z + 0.38), (x + 1.4, y + 0.95, z + 0.38), (x - 1.4, y + 0.95, z + 0.38)],
                        2, 2)
    a.solid((x, y, z + 0.27), (3.4, 2.5, 0.55))


def ditch(a, path, z):
    """It leads the water past every tree."""
    for (ax, ay), (bx, by) in zip(path, path[1:]):
        x0, x1, y0, y1 = min(ax, bx) - 0.16, max(ax, bx) + 0.16, min(ay, by) - 0.16, max(ay, by) + 0.16
        g = a.model((x0 + x1) / 2, (y0 + y1) / 2)
        g.sheet("WATER", [(x0, y0, z + 0.03), (x1, y0, z + 0.03), (x1, y1, z + 0.03), (x0, y1, z + 0.03)], max(1, round((x1 - x0) / 2)),
                max(1, round((y1 - y0) / 2)))
        for side in (-0.24, 0.24):
            size = (x1 - x0, 0.14, 0.14) if ay == by else (0.14, y1 - y0, 0.14)
            at = ((x0 + x1) / 2, ay + side, z + 0.02) if ay == by else (ax + side, (y0 + y1) / 2, z + 0.02)
            g.box("stone", size, at, bevel=0)


def build(a):
    mill(a)
    pigeon_tower(a, -20.6, 24.7, ORCHARD)
    fold(a)
    gardens(a)
