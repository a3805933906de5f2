"""The flat roofs on which one fights: who dries, breeds, sleeps and stores what up there, and the planks between them."""
from math import sin
from .kit import masonry as m, things
from .kit.rooftops import carpets, drying, loft, pile, reeds, vine
from .kit.village import domed_room, screen, wind_tower
from .terraces import ORCHARD, VILLAGE

ROOF = 3.3                                           # from a floor to the roof above it
LOW, TOP = VILLAGE + ROOF + 0.02, ORCHARD + ROOF + 0.02


def weaver(a):
    """South-west: carpets by the dozen, pigeons."""
    z = LOW
    loft(a, -13.8, -12.1, z)
    wind_tower(a, -14.2, -18.3, z, 3.4)
    screen(a, [(-12.5, -15.8), (-12.5, -12.7)], z, (1.2,))
    reeds(a, (-19.7, -18.9), (-19.7, -15.3), z)
    reeds(a, (-19.9, -11.6), (-16.9, -11.6), z)
    carpets(a, (-18.0, -15.2), (-16.5, -14.0), z, 1)
    reeds(a, (-16.3, -17.7), (-15.0, -17.7), z)
    drying(a, -17.6, -17.6, z, 10)


def widow(a):
    """Over the river: a room for the hot nights, fuel for the cold ones."""
    z = LOW
    domed_room(a, -6.6, -15.6, -3.0, -12.6, z, "WALL2")
    pile(a, "brush", -2.0, -18.7, z, (1.5, 0.9, 1.9))
    carpets(a, (-1.2, -14.2), (-0.4, -17.2), z)
    screen(a, [(-2.8, -12.5), (0.7, -12.5)], z, (1.8,))
    reeds(a, (-6.8, -19.1), (-3.0, -19.1), z)
    reeds(a, (0.6, -19.0), (0.6, -16.5), z)


def doctor(a):
    """Two wind towers cool the house; a bed under the vine."""
    z = LOW
    wind_tower(a, 8.2, -14.2, z, 3.8)
    wind_tower(a, 6.2, -18.0, z, 3.0)
    vine(a, 8.4, -18.9, 11.8, -16.9, z, "s")
    things.bed(a, 9.4, -17.6, z, 90)
    screen(a, [(5.3, -11.9), (9.6, -11.9)], z, (2.2,))


def potter(a):
    """South-east: a dome, mulberries, straw for packing."""
    z = LOW
    domed_room(a, 17.6, -14.6, 20.8, -11.0, z, "ROSE")
    pile(a, "straw", 22.0, -18.7, z, (1.7, 1.0, 2.1), 0)
    carpets(a, (22.0, -16.8), (23.2, -14.8), z, 1)
    screen(a, [(17.5, -19.0), (17.5, -14.8)], z, (2.2,))
    reeds(a, (21.2, -10.95), (23.45, -10.95), z)
    reeds(a, (25.15, -17.2), (25.15, -12.6), z)
    drying(a, 19.2, -17.2, z, 0, "mulberries")


def carpenter(a):
    """West of the square."""
    z = LOW
    domed_room(a, -14.2, -5.8, -11.0, -0.8, z, "WALL")
    screen(a, [(-10.9, -0.6), (-10.9, 2.2)], z)
    screen(a, [(-18.3, -6.6), (-18.3, 1.9)], z, (2.0, 6.4))
    carpets(a, (-17.1, -1.4), (-16.5, -4.4), z)
    pile(a, "brush", -16.8, 1.2, z, (2.0, 1.0, 1.9))
    drying(a, -16.6, -0.6, z, 0, "mulberries", 1.5)
    pile(a, "straw", -11.7, -6.4, z, (1.5, 0.9, 1.9))


def merchant(a):
    """East of the square: one looks down on the well, and is seen from there."""
    z = LOW
    domed_room(a, 12.4, -3.0, 15.6, 1.6, z, "WALL")
    screen(a, [(15.0, -5.9), (19.9, -5.9)], z, (2.4,))
    screen(a, [(12.35, -6.0), (12.35, -3.1)], z)
    carpets(a, (17.0, 1.6), (19.2, -1.2), z)
    loft(a, 16.6, 2.2, z)


def shepherd(a):
    """The last house in the east: wool, straw, a loft."""
    z = LOW
    domed_room(a, 27.9, -5.6, 31.8, -2.0, z, "WALL2")
    screen(a, [(24.1, 2.3), (24.1, -2.2)], z, (2.4,))
    pile(a, "straw", 25.6, 1.6, z, (1.9, 1.3, 2.1))
    carpets(a, (25.6, -0.8), (28.2, -1.6), z)
    reeds(a, (31.9, -1.6), (31.9, 2.2), z)
    reeds(a, (26.7, 2.15), (28.4, 2.15), z)
    reeds(a, (30.8, 2.15), (31.8, 2.15), z)
    drying(a, 27.4, 0.8, z, 0)


def caravan(a):
    """Over the travellers' rooms."""
    z = LOW
    domed_room(a, -32.8, 3.8, -29.0, 8.6, z, "WALL")
    domed_room(a, -28.4, 3.8, -25.2, 8.6, z, "WALL2")
    m.block(a, "WALL2", (-28.7, 6.2, z), (0.8, 4.4, 1.9), bevel=0.05)
    screen(a, [(-22.5, 3.8), (-22.5, 7.2)], z, (1.7,))
    reeds(a, (-25.0, 3.95), (-22.8, 3.95), z)
    reeds(a, (-23.9, 7.4), (-23.9, 9.2), z)


def teacher(a):
    """North-west: from here one holds the upper lane."""
    z = TOP
    domed_room(a, -30.6, 17.4, -27.4, 21.0, z, "WALL")
    wind_tower(a, -23.8, 14.6, z, 3.6)
    screen(a, [(-30.6, 13.7), (-24.45, 13.7)], z, (3.9,))
    reeds(a, (-22.9, 13.9), (-22.9, 16.0), z)
    carpets(a, (-28.8, 15.5), (-26.6, 15.5), z)
    drying(a, -25.0, 18.8, z, 0)


def elder(a):
    """Between the two bridges."""
    z = TOP
    domed_room(a, -13.4, 14.4, -10.4, 18.2, z, "WALL2")
    screen(a, [(-18.2, 14.3), (-13.3, 14.3)], z, (2.4,))
    screen(a, [(-10.4, 17.9), (-10.4, 20.55)], z)
    carpets(a, (-17.4, 20.8), (-14.6, 18.6), z)
    pile(a, "brush", -15.4, 15.2, z, (1.8, 1.0, 1.9))


def farmer(a):
    """Over the orchard: fruit, and straw for the donkey."""
    z = TOP
    domed_room(a, -5.6, 24.2, -2.4, 27.8, z, "WALL")
    screen(a, [(-5.6, 20.5), (3.0, 20.5)], z, (1.6,))
    screen(a, [(3.0, 20.8), (3.0, 27.8)], z)
    carpets(a, (0.2, 22.8), (0.2, 25.3), z)
    pile(a, "straw", -1.4, 27.4, z, (1.6, 0.8, 2.1))
    drying(a, 1.6, 25.4, z, 0)
    reeds(a, (-5.75, 22.6), (-5.75, 24.1), z)


def steps(a, foot, yaw, z, run):
    """Stairs of clay along a house, and a landing before its roof."""
    x, y = foot
    m.stairs(a, "TRIM", (x, y, z), yaw, 1.3, ROOF, run)
    dx, dy = {-90: (run + 0.8, 0), 90: (-run - 0.8, 0), 180: (0, -run - 0.7)}[yaw]
    m.block(a, "TRIM", (x + dx, y + dy, z), (1.6 if dx else 1.3, 1.4 if dy else 1.3, ROOF), bevel=0.04)
    pennant(a, x + dx, y + dy, z + ROOF, yaw, 0.55)


def pennant(a, x, y, z, yaw, aside=1.25):
    """Every way up has one, so that one finds it from the lanes. It stands beside the gap in the roof's edge; yaw = where one climbs to."""
    with a.at(x, y, z, yaw) as g:
        g.rod("wood", (aside, 0.72, -0.2), (aside, 0.72, 2.7), 0.045, sides=5)
        g.sheet("yellow", [(aside, 0.72, 2.0), (aside + 0.9, 0.82, 2.2), (aside + 0.9, 0.82, 2.3), (aside, 0.72, 2.62)], 2, 1, lambda u,
                v: (0, 0.10 * sin(6 * u), 0), thick=0.02)


def planks(a):
    for start, end in (((-12.6, -17.0), (-7.6, -17.0)), ((-15.6, -11.6), (-15.6, -6.8)), ((0.6, -15.4), (5.4, -15.4)), ((11.5, -12.0), (13.2, -5.8)),
                       ((19.8, -3.7), (24.2, -3.7)), ((24.6, -11.0), (24.8, -5.6))):
        m.bridge(a, "wood", (*start, LOW), (*end, LOW), 1.5, bevel=0)
    m.bridge(a, "wood", (-12.8, 1.8, LOW), (-12.8, 9.9, ORCHARD + 0.14), 1.5, bevel=0)
    things.post(a, -12.8, 6.0, VILLAGE, 2.3, 0.12)
    m.bridge(a, "wood", (-23.0, 17.1, TOP), (-18.2, 17.1, TOP), 1.5, bevel=0)
    m.bridge(a, "wood", (-10.9, 21.5, TOP), (-4.6, 21.5, TOP), 1.5, bevel=0)
    for x, y, z, high, yaw in ((-20.95, -14.0, VILLAGE, ROOF, -90), (-25.2, 10.35, ORCHARD, VILLAGE + ROOF - ORCHARD, 180), (13.55, -15.2, VILLAGE, ROOF, 90),
                               (29.6, 3.35, VILLAGE, ROOF, 180),
                               (-21.85, 19.6, ORCHARD, ROOF, 90)):
        things.ladder(a, x, y, z, high, yaw)
        pennant(a, x, y, z + high, yaw)
    steps(a, (-5.0, 29.2), -90, ORCHARD, 4.6)
    steps(a, (26.45, -14.6), 180, VILLAGE, 3.9)
    steps(a, (-9.9, 23.35), 90, ORCHARD, 4.0)
    # carpets over the lanes, at the height of a man on the planks
    carpets(a, (-14.65, -11.25), (-14.65, -6.7), LOW, 3)
    carpets(a, (-10.0, 20.55), (-6.0, 20.55), TOP)
    carpets(a, (-22.6, 16.15), (-18.6, 16.15), TOP, 3)
    carpets(a, (0.9, -16.35), (5.1, -16.35), LOW, 3)
    carpets(a, (-12.1, -16.05), (-8.1, -16.05), LOW, 3)
    carpets(a, (23.5, -10.9), (23.75, -6.1), LOW, 3)
    carpets(a, (25.7, -10.9), (25.9, -6.1), LOW, 3)
    carpets(a, (10.62, -11.65), (12.2, -6.2), LOW, 3)


def build(a):
    for part in (planks, weaver, widow, doctor, potter, carpenter, merchant, shepherd, caravan, teacher, elder, farmer):
        part(a)
