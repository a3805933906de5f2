"""The dry river: clay that cracks in the sun, stones that the last flood rolled here, and what else the water has left."""
from math import cos, pi, sin
from .kit import fronts, masonry as m, temple, things
from .kit.homes import on_wall
from .kit.nature import rock
from .kit.rooftops import carpets
from .kit.trails import trail
from .surfaces import CLEAR
from .terraces import BROW, DEPTH, EAST, RIVER, WEST, bed, height, lying

POOL, BANKS = 3.4, 2.2                               # widths of the cracked clay and of the stones beside it


def broken(high, seed, low=0.25):
    """The crown of a wall that has been falling down for a hundred years."""
    return lambda s: high * (1 - low * (0.5 + 0.5 * sin(s * 0.9 + seed))) + 0.16 * sin(s * 3.1 + seed)


def ground(a):
    line = [(x, bed(x)) for x in range(WEST + 1, EAST, 4)]
    with a.laid():
        trail(a, "MUD" + CLEAR, line, POOL, lying, tile=POOL)
        trail(a, "SHORE" + CLEAR, line, BANKS, lying, BROW + 0.1, tile=BANKS, lift=0.03)


def walls(a):
    """A house of two floors that the river has taken back: it breaks the long way."""
    foot = -0.1 - DEPTH
    m.wall(a, "ROSE", [(6.0, -25.25), (6.0, -31.5), (12.75, -31.5), (12.75, -25.25)], 6.2, 0.6, foot, [m.window(9.0, 1.0, 1.6, 2.6), m.door(17.8, 2.0, 2.9),
        m.door(23.8, 2.2, 2.9), *(m.window(s, 1.0, 3.9, 4.9) for s in (3.1, 17.6, 21.0))], closed=True, top=broken(6.2, 2, 0.3), bevel=0.05, frame="wood")
    for y in (-27.6, -29.4):                         # what is left of the house's roof
        a.model(9, y).rod("wood", (5.2, y, 3.0), (13.3, y + 0.2, 2.7), 0.11, sides=6)
    temple.rubble(a, 9.6, -30.5, height(9.6, -30.5), 0.6)
    for x, y, yaw, front in ((6.33, -27.0, 90, "niche_pots"), (12.42, -29.6, -90, "niche_lamp")):
        on_wall(a, front, x, y, height(x, y) + 1.1, yaw)


def rushes(a, x, y, size=1.0):
    """They still find water somewhere below."""
    z, rng, g = height(x, y) - 0.05, a.rng, a.model(x, y)
    for k in range(8):
        turn, far = rng.uniform(0, 2 * pi), rng.uniform(0.05, 0.42) * size
        foot, lean, high = (x + cos(turn) * far, y + sin(turn) * far), rng.uniform(0.08, 0.35) * size, rng.uniform(0.7, 1.35) * size
        tip = (foot[0] + cos(turn) * lean, foot[1] + sin(turn) * lean, z + high)
        g.rod(("leaf", "leaf_dry", "leaf_dry")[k % 3], (*foot, z), tip, 0.036, 0.008, 3, caps=False)
        if k % 3 == 0:
            g.rod("darkwood", tip, (tip[0], tip[1], tip[2] + 0.2), 0.034, sides=4)


def stepping_stones(a, places):
    for x, y in places:
        g, turn = a.model(x, y), a.rng.uniform(0, 360)
        g.lathe("ROCK", [(0.52, -0.2), (0.50, 0.10), (0.42, 0.16)], (x, y, height(x, y)), (0, 0, turn), 8)
        a.solid((x, y, height(x, y)), (0.9, 0.9, 0.32), kind="cylinder")


def driftwood(a, x, y, yaw, long=3.2):
    """A tree from far up the valley, white by now."""
    z = height(x, y) + 0.26
    dx, dy = cos(yaw * pi / 180) * long / 2, sin(yaw * pi / 180) * long / 2
    g = a.model(x, y)
    g.tube("bark", [(x - dx, y - dy, z + 0.05), (x - dx * 0.3 + dy * 0.1, y - dy * 0.3 - dx * 0.1, z), (x + dx * 0.5, y + dy * 0.5, z + 0.08),
                    (x + dx, y + dy, z + 0.3)], [0.30, 0.24, 0.18, 0.07], 7)
    for k in range(4):
        turn = k * 1.6
        g.rod("bark", (x - dx, y - dy, z + 0.05), (x - dx * 1.2 + sin(turn) * dy * 0.4, y - dy * 1.2 - sin(turn) * dx * 0.4, z + 0.1 + 0.5 * cos(turn)), 0.12,
              0.03, 4, caps=False)
    g.rod("bark", (x + dx * 0.3, y + dy * 0.3, z), (x + dx * 0.6 - dy * 0.4, y + dy * 0.6 + dx * 0.4, z + 0.7), 0.09, 0.03, 4, caps=False)
    a.solid((x, y, z), (long, 0.5, 0.55), (0, 0, yaw))


def dyers(a):
    """Wool for the carpets gets its colours here; the chimney of their fire ends the view along the river's houses."""
    z = RIVER
    for x, y, colour in ((5.9, -20.8, "red"), (8.0, -20.8, "blue"), (10.1, -20.8, "yellow"), (11.7, -22.3, "teal"), (10.9, -24.0, "purple")):
        g = a.model(x, y)
        g.lathe("WALL2", [(0.92, -0.1), (0.86, 0.75), (0.68, 0.75), (0.66, 0.55)], (x, y, z), sides=12, caps=False, sharp=40)
        g.lathe(colour, [(0.67, 0.6), (0.02, 0.6)], (x, y, z), sides=12, caps=False)
        a.solid((x, y, z + 0.35), (1.75, 1.75, 0.85), kind="cylinder")
    m.block(a, "WALL2", (12.0, -20.2, z), (1.4, 1.4, 2.2), bevel=0.06)
    m.block(a, "WALL", (12.0, -20.2, z + 2.2), (1.2, 1.2, 4.9), bevel=0.08, taper=0.85)
    m.block(a, "TRIM", (12.0, -20.2, z + 7.1), (1.3, 1.3, 0.2), bevel=0.03, solid=False)
    fronts.board(a, "hearth", 11.27, -20.2, z + 0.05, -90, 1.2, 1.3, 0.06)
    start, end, high, skeins = 4.6, 9.6, 2.7, 9
    for x in (start, end):
        things.post(a, x, -22.7, z, high, 0.06)
    a.model(7.1, -22.7).rod("rope", (start, -22.7, z + high - 0.05), (end, -22.7, z + high - 0.05), 0.02, sides=4)
    for k in range(skeins):
        x, colour = start + (k + 0.5) * (end - start) / skeins, ("red", "red", "blue", "yellow", "teal", "purple")[k * 5 % 6]
        a.model(x, -22.7).rod(colour, (x, -22.7, z + high), (x, -22.7, z + high - a.rng.uniform(0.55, 0.75)), 0.07, 0.13, 6)


def left_behind(a):
    things.cart(a, 25.4, -27.4, height(25.4, -27.4), 200, None)
    carpets(a, (-29.4, -23.2), (-25.4, -21.6), 0, 2, 2.3, 1.5)
    driftwood(a, 29.0, -26.8, 24)
    driftwood(a, -20.8, -26.2, -62, 2.8)
    stepping_stones(a, ((13.9, -25.5), (14.4, -26.4), (14.0, -27.3), (14.6, -28.2), (14.3, -29.1), (-12.3, -27.2), (-11.8, -28.1), (-12.4, -29.0)))
    for x, y in ((-12.9, -30.3), (-13.6, -29.8), (-6.8, -30.2), (-6.0, -30.5), (-9.4, -26.9), (4.0, -28.9), (15.9, -28.4), (16.6, -25.8), (22.9, -26.2),
                 (23.6, -25.8), (-29.6, -27.9), (-31.4, -25.4), (-20.9, -25.4), (30.0, -28.4), (-1.2, -30.6)):
        rushes(a, x, y, a.rng.uniform(0.85, 1.15))
    for x, y, s in ((-21.4, -22.9, 2.5), (-13.4, -26.3, 2.9), (-9.4, -30.0, 2.2), (4.6, -30.4, 2.1), (16.6, -24.2, 1.5), (24.4, -25.5, 3.3),
                    (-28.6, -25.6, 1.3)):
        rock(a, x, y, height(x, y), (s, s * 0.8, s * 0.8), a.rng.uniform(0, 360))


def build(a):
    ground(a)
    walls(a)
    left_behind(a)
    dyers(a)
