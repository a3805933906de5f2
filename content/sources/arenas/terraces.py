"""The slope on which the village stands: a dry river, the village, an orchard, and the lanes between them."""
from math import cos, sin
from .kit import masonry as m
from .kit.land import draped, land, smooth

SIZE = (68, 65)
WEST, SOUTH, EAST, NORTH = -34, -32.5, 34, 32.5
RIVER, VILLAGE, ORCHARD = 0.0, 1.6, 3.2              # heights of the three terraces
BANK, TERRACE = -19.5, 9.5                           # where they meet
# lanes up the slope: (from x, to x, from y, to y)
BANK_LANES = ((-33.6, -29.8, -26, -19.5), (-12.2, -8, -25.5, -19.5), (12.8, 17.2, -25.5, -19.5), (29.4, 33.6, -26, -19.5))
TERRACE_LANES = ((-22, -18.8, 5.2, 9.5), (-10.4, -7.4, 5.2, 9.5), (20.4, 23.8, 5.2, 9.5), (30.4, 33.6, 5.2, 9.5))
PAVED = ((-7.4, 9.2, -8.6, 6.6), (WEST, -22, -7.4, -4.4), (-12.0, 9.2, -12.2, -8.6))    # the square, the way in from the gate, the bazaar
TEA_HOUSE = (-5.2, 6.8, 7.4, 15.4)                   # its ground floor is cut into the upper terrace


def quarter(x):
    """To a quarter of a metre: on a thin wall that lies so, nobody finds a way along its top."""
    return round(x * 4) / 4


HOUSES = {who: tuple(map(quarter, area)) for who, area in {
    "weaver": (-20.2, -19.4, -12.2, -11.2), "widow": (-8, -19.4, 1, -12.2), "doctor": (5, -19.4, 12.8, -11.6), "potter": (17.2, -19.4, 25.4, -10.6),
    "carpenter": (-18.6, -7.2, -10.6, 2.2), "merchant": (12, -6.2, 20.2, 3.0), "shepherd": (23.8, -6.0, 32.2, 2.6),
    "teacher": (-31, 13.4, -22.6, 21.4), "elder": (-18.6, 14.0, -10, 22.6), "farmer": (-6.0, 20.2, 3.4, 28.2),
    "tea": TEA_HOUSE, "tea upstairs": (-5.2, 9.6, 7.4, 15.4)}.items()}
# hole in the roof of each house that has one
SKYLIGHTS = dict(weaver=(-15.6, -16.4), widow=(-3.4, -17.2), doctor=(10.2, -14.8), potter=(22.6, -12.6), carpenter=(-14.9, 0.4), merchant=(17.2, -2.6),
                 shepherd=(26.2, -3.6),
                 teacher=(-25.4, 16.2), elder=(-15.8, 17.2), farmer=(1.7, 22.2))


def climb(lanes, edge, x, y):
    """0 on the lower terrace, 1 on the upper one."""
    for x0, x1, y0, y1 in lanes:
        if x0 <= x <= x1:
            return min(max((y - y0) / (y1 - y0), 0), 1)
    return 1.0 if y > edge else 0.0


BRINK, LEDGE = -29.25, 1.9                           # the far bank: where it begins, and how high one stands on it
LEDGES = ((WEST, -17.4), (17.0, EAST))               # between them the river has washed it away


def on_ledge(x, y):
    return y < BRINK and any(x0 <= x <= x1 for x0, x1 in LEDGES)


def bed(x):
    """Where the river used to run: round the mill, and away from the far bank."""
    return -28.6 + 0.9 * (1 - cos(x * 0.13 + 0.3))


DEPTH, BOTTOM, BROW = 0.55, 0.9, 2.9                 # of the river's bed; how far from its middle the banks begin and end


def height(x, y):
    x0, y0, x1, y1 = TEA_HOUSE
    if x0 < x < x1 and y0 < y < y1:
        return VILLAGE
    if on_ledge(x, y):
        return LEDGE
    z = climb(BANK_LANES, BANK, x, y) * (VILLAGE - RIVER) + climb(TERRACE_LANES, TERRACE, x, y) * (ORCHARD - VILLAGE)
    return z - DEPTH * smooth(BROW, BOTTOM, abs(y - bed(x))) + 0.02 * sin(x * 0.9) * sin(y * 0.7)


def surface(x, y):
    if on_ledge(x, y):
        return "FLOOR"
    if y < bed(x) + 2.6:
        return "STONES"
    if x > 10.4 and y > 12.2:
        return "GRASS"
    return "PAVING" if any(x0 < x < x1 and y0 < y < y1 for x0, x1, y0, y1 in PAVED) else "FLOOR"


LANES = BANK_LANES + TERRACE_LANES
AREA, STEP = (WEST, SOUTH, EAST, NORTH), 1.625
EDGES = ([v + e for lane in LANES for v in lane[:2] for e in (-0.02, 0.02)] + [x + e for x in (LEDGES[0][1], LEDGES[1][0]) for e in (-0.02, 0.02)] + [-7.4, 9.2,
    10.4, -12.0, -22.0] + [v + e for v in TEA_HOUSE[::2] for e in (-0.02, 0.02)],
         [v for lane in LANES for v in lane[2:]] + [edge + e for edge in (BANK, TERRACE, BRINK) for e in (-0.02, 0.02)] + [-8.6, 6.6, 12.2, 15.38, 15.42, -12.2,
             -7.4, -4.4] + [*range(-31, -24)])
lying = draped(AREA, height, EDGES, STEP)


def ground(a):
    with a.node("ground"):
        land(a, AREA, height, surface, EDGES, STEP, bevelled=True)
    for lanes, edge, foot, top in ((BANK_LANES, BANK, RIVER - 0.1, VILLAGE), (TERRACE_LANES, TERRACE, VILLAGE - 0.1, ORCHARD)):
        ends = sorted([WEST, *(v for lane in lanes for v in lane[:2]), EAST, *((TEA_HOUSE[0], TEA_HOUSE[2]) if edge == TERRACE else ())])
        for x0, x1 in zip(ends[::2], ends[1::2]):
            if x1 - x0 > 0.6:
                m.wall(a, "TRIM", [(x0, edge), (x1, edge)], top - foot + 0.18, 0.7, foot, bevel=0.06)
        for x0, x1, y0, y1 in lanes:                         # the lanes' cheeks
            for x in (x0, x1):
                if WEST + 0.5 < x < EAST - 0.5:
                    x = quarter(x)
                    m.wall(a, "TRIM", [(x, y0 + 0.6), (x, y1 + 0.3)], top - foot + 0.18, 0.48, foot, bevel=0.06,
                           top=lambda s, k=top - foot, n=y1 - y0: 0.95 + k * min((s + 0.6) / n, 1) * 0.96)
