"""The far bank of the dry river: a ledge under the cliff where the village keeps its ice and a hermit his garden, and the ways over to it."""
from .kit import masonry as m, nature, temple, things
from .kit.openings import closed_door
from .kit.rooftops import carpets, drying, pile, reeds
from .kit.village import coped, prayer_flags
from .kit.trails import trail
from .surfaces import CLEAR
from .terraces import BRINK, DEPTH, EAST, LEDGE, LEDGES, VILLAGE, WEST, bed, height

FOOT = -0.1 - DEPTH                                  # of whatever stands in the river
ROOF = VILLAGE + 3.34                                # of the houses over the river
CHANNEL, BRIDGE, CELLAR = -16.5, 19.75, -24.6        # where one crosses, from west to east


def edge(a):
    """Stones hold the ledge; here and there a low wall stands on them."""
    (_, west), (east, _) = LEDGES
    for path in ([(WEST, BRINK), (west, BRINK)], [(east, -32.4), (east, BRINK), (EAST, BRINK)]):
        m.wall(a, "TRIM", path, LEDGE - FOOT, 0.6, FOOT, bevel=0.06)
    for x0, x1 in ((-30.6, -27.2), (-23.0, -19.4), (21.4, 24.2), (27.0, 30.6)):
        coped(a, "WALL2", [(x0, BRINK), (x1, BRINK)], 0.75, 0.4, LEDGE - 0.05)


def steps(a):
    """Down to the water, when there was some."""
    for x in (WEST + 1.7, EAST - 1.7):
        foot = height(x, -26.4)
        m.stairs(a, "TRIM", (x, -26.4, foot), 180, 2.2, LEDGE - foot, BRINK * -1 - 26.4)
    m.stairs(a, "TRIM", (14.6, -30.7, 0), -90, 2.2, LEDGE, 2.4)


def channel(a):
    """It led the water of a spring to the mill. Now the carpet weaver takes it to the ice."""
    top = 3.85
    m.wall(a, "TRIM", [(CHANNEL, -32.6), (CHANNEL, -21.4)], top - 0.14 - FOOT, 1.8, FOOT, [m.arch(5.8, 2.4, 3.35), m.arch(9.4, 2.2, 3.7)])
    m.block(a, "WALL2", (CHANNEL, -27.0, top - 0.14), (2.1, 11.2, 0.14), bevel=0.03)
    with a.laid():
        trail(a, "MUD" + CLEAR, [(CHANNEL, y) for y in (-32, -28.6, -25.2, -21.8)], 1.5, lambda x, y: top)
    m.bridge(a, "wood", (CHANNEL, -19.3, ROOF), (CHANNEL, -21.8, top + 0.03), 1.5, bevel=0)
    m.stairs(a, "TRIM", (CHANNEL - 3.1, -31.0, LEDGE), -90, 1.8, top - LEDGE, 2.1)
    reeds(a, (CHANNEL + 0.85, -32.2), (CHANNEL + 0.85, -27.6), top)
    carpets(a, (CHANNEL + 0.85, -27.4), (CHANNEL + 0.85, -23.8), top)


def bridge(a):
    """The last flood took its southern half."""
    crown = lambda s: 4.5 - 0.1 * s
    m.wall(a, "TRIM", [(BRIDGE, -19.7), (BRIDGE, -27.0)], 4.0, 1.9, FOOT, [m.arch(5.2, 2.8, 3.3)], top=crown, bevel=0.05)
    m.bridge(a, "wood", (BRIDGE, -19.3, ROOF), (BRIDGE, -22.0, FOOT + crown(2.3) + 0.04), 1.5, bevel=0)
    m.bridge(a, "palewood", (BRIDGE, -26.6, FOOT + crown(6.9) + 0.04), (BRIDGE, -29.8, LEDGE + 0.04), 1.5, bevel=0)
    temple.rubble(a, 21.6, -27.6, height(21.6, -27.6), 0.7, "TRIM")


def cellar(a):
    """Planks lead over the river to a door in the rock; behind it lies the ice of last winter, under straw."""
    north = bed(CELLAR) + 2.6
    m.bridge(a, "palewood", (CELLAR, north, 0.05), (CELLAR, BRINK - 0.1, LEDGE + 0.04), 1.7, rail="rope", bevel=0)
    for part in (0.4, 0.75):
        y = north + (BRINK - north) * part
        for side in (-0.7, 0.7):
            things.post(a, CELLAR + side, y, height(CELLAR, y), LEDGE * part - height(CELLAR, y) - 0.12, 0.1, "darkwood")
    closed_door(a, "door_blue", CELLAR, -32.0, LEDGE, 180)
    pile(a, "straw", -22.2, -31.5, LEDGE, (1.6, 0.9, 1.6))
    things.pot(a, -26.4, -31.5, LEDGE, 1.1)
    carpets(a, (-30.0, -31.4), (-27.6, -30.2), LEDGE)


def hermitage(a):
    """He has gone up to the pastures with all the others."""
    x = 25.4
    closed_door(a, "door_green", x, -32.0, LEDGE, 180)
    prayer_flags(a, x, -31.2, LEDGE, 4.0)
    for tree in (22.4, 29.4):
        nature.fruit_tree(a, tree, -31.2, LEDGE, 3.5, fruits=2)
    drying(a, 27.6, -30.8, LEDGE + 0.02, 12)
    things.pot(a, 23.9, -31.5, LEDGE, 1.0)
    pile(a, "brush", 18.0, -31.5, LEDGE, (1.5, 0.8, 1.9))


def build(a):
    for part in (edge, steps, channel, bridge, cellar, hermitage):
        part(a)
