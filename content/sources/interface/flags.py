"""Flags of the countries, by the ids of data/countries.json. Simple ones are bands; the others add their signs."""
import numpy as np

from artkit.sprite import flag

from .pen import Pen, join, less

WHITE, RED, BLUE, GREEN, YELLOW, BLACK = "#f4f4f2", "#d52b1e", "#0b3d91", "#1f8a45", "#f7c52c", "#1c1c1c"


def pen(s):
    return Pen(s, 64, 16, 0)            # a square of 64 in the middle of the flag


def disc(colour, r=15, x=32):
    return lambda s: s.fill(pen(s).disc(x, 32, r), colour)


def stars(colour, *places):
    """(x, y, radius)"""
    def draw(s):
        for x, y, r in places:
            s.fill(pen(s).star(x, y, r, r * 0.4), colour)
    return draw


def nordic(colour):
    return lambda s: s.fill(join(s.box(26, -9, 38, 99), s.box(-9, 26, 109, 38)), colour)


def union(s, w=96, h=64):
    """The crosses of the United Kingdom in a corner of the given size."""
    inside = s.box(0, 0, w, h)
    slope = np.hypot(w, h)
    diagonal = join(np.abs(s.x * h - s.y * w) / slope, np.abs((w - s.x) * h - s.y * w) / slope)
    upright = join(np.abs(s.x - w / 2), np.abs(s.y - h / 2))
    k = h / 64
    for d, colour in ((s.x * 0 - 9, BLUE), (diagonal - 6 * k, WHITE), (diagonal - 2 * k, RED), (upright - 10 * k, WHITE), (upright - 6 * k, RED)):
        s.fill(np.maximum(inside, d), colour)


def globe(s):
    p = pen(s)
    ball = p.disc(32, 32, 22)
    s.fill(ball, WHITE, width=3)
    for squeeze in (0.01, 0.45):
        s.fill(np.abs(np.hypot((s.x - 48) / max(squeeze, 0.02), s.y - 32) - 22) * max(squeeze, 0.05) - 1.2, WHITE)
    for y in (21, 32, 43):
        s.fill(np.maximum(ball, s.box(0, y - 1.2, 96, y + 1.2)), WHITE)


def argentina(s):
    s.fill(pen(s).star(32, 32, 10, 5, 12), YELLOW)


def australia(s):
    union(s, 48, 32)
    stars(WHITE, (8, 48, 8), (56, 12, 5), (68, 27, 5), (46, 30, 5), (57, 52, 5), (62, 38, 3))(s)


def brazil(s):
    s.fill(s.poly([(48, 7), (88, 32), (48, 57), (8, 32)]), YELLOW)
    s.fill(s.circle(48, 32, 14), BLUE)
    s.fill(np.maximum(s.circle(48, 32, 14), np.abs(s.circle(42, 58, 29)) - 1.6), WHITE)


def canada(s):
    leaf = [(32, 12), (36, 21), (43, 18), (41, 31), (50, 26), (48, 34), (52, 37), (40, 46), (33, 45), (33, 53), (31, 53), (31, 45), (24, 46), (12, 37),
            (16, 34), (14, 26), (23, 31), (21, 18), (28, 21)]
    s.fill(pen(s).poly(*leaf), RED)


def india(s):
    p = pen(s)
    s.fill(p.ring(32, 32, 8, 1.6), BLUE)
    s.fill(p.star(32, 32, 8, 1, 12), BLUE)


def kenya(s):
    shield = s.poly([(48, 8), (59, 32), (48, 56), (37, 32)])
    s.fill(shield, RED)
    s.fill(shield, BLACK, width=2.5)
    s.fill(s.box(46.5, 15, 49.5, 49), WHITE)


def crest(colour):
    return lambda s: s.fill(pen(s).poly((25, 24), (39, 24), (38, 36), (32, 42), (26, 36), round=1), colour)


def philippines(s):
    s.fill(s.poly([(-2, -2), (44, 32), (-2, 66)]), WHITE)
    s.fill(s.circle(15, 32, 7), YELLOW)


def south_africa(s):
    arm = join(s.box(38, 24, 120, 40), np.minimum(np.abs(s.x * 32 - s.y * 44) / 54, np.abs(s.x * 32 - (64 - s.y) * 44) / 54) - 8)
    arm = np.where(s.x > 46, s.box(38, 24, 120, 40), arm)
    s.fill(arm - 3.5, WHITE)
    s.fill(arm, GREEN)
    s.fill(s.poly([(-2, 10), (27, 32), (-2, 54)]), YELLOW)
    s.fill(s.poly([(-2, 16), (19, 32), (-2, 48)]), BLACK)


def south_korea(s):
    upper, lower = s.circle(48, 32, 13), np.maximum(s.circle(48, 32, 13), 32 - s.y)
    s.fill(upper, RED)
    s.fill(join(less(lower, s.circle(41.5, 32, 6.5)), s.circle(54.5, 32, 6.5)), BLUE)
    for x, y in ((20, 14), (76, 14), (20, 50), (76, 50)):
        s.fill(join(*[s.box(x - 6, y - 5 + 4 * i, x + 6, y - 3 + 4 * i) for i in range(3)]), BLACK)


def turkey(s):
    s.fill(less(s.circle(38, 32, 15), s.circle(42, 32, 12)), WHITE)
    stars(WHITE, (42, 32, 7))(s)


def united_states(s):
    s.fill(s.box(-9, -9, 42, 34.5), BLUE)
    stars(WHITE, *[(-9 + 9 * i + 4 * (j % 2), 7 + 8 * j, 2.6) for i in range(4) for j in range(3)])(s)


FLAGS = {
    1: (["#2a6fc4"], False, globe), 2: (["#75aadb", WHITE, "#75aadb"], False, argentina), 3: ([BLUE], False, australia), 4: ([GREEN], False, brazil),
    5: ([RED, WHITE, WHITE, RED], True, canada), 6: ([RED], False, stars(YELLOW, (2, 20, 11), (20, 8, 4), (27, 16, 4), (27, 27, 4), (20, 35, 4))),
    7: ([RED, WHITE, BLACK], False, crest(YELLOW)),
    8: ([BLUE, WHITE, RED], True, None), 9: ([BLACK, RED, YELLOW], False, None), 10: (["#f08a24", WHITE, GREEN], False, india), 11: ([RED, WHITE], False, None),
    12: ([GREEN, WHITE, RED], True, None), 13: ([WHITE], False, disc(RED)), 14: ([BLACK, RED, GREEN], False, kenya),
    15: ([GREEN, WHITE, RED], True, crest("#8a5a2c")),
    16: ([RED, WHITE, BLUE], False, None), 17: ([GREEN, WHITE, GREEN], True, None), 18: ([BLUE, RED], False, philippines), 19: ([WHITE, RED], False, None),
    20: ([GREEN, GREEN, RED, RED, RED], True, disc(YELLOW, 11, 22)), 21: ([RED, BLUE], False, south_africa), 22: ([WHITE], False, south_korea),
    23: ([RED, YELLOW, YELLOW, RED], False, crest(RED)), 24: (["#0b5ba8"], False, nordic(YELLOW)), 25: ([RED], False, turkey),
    26: (["#2a6fc4", YELLOW], False, None),
    27: ([BLUE], False, union), 28: ([RED, WHITE] * 6 + [RED], False, united_states), 29: ([RED], False, stars(YELLOW, (32, 33, 17))),
}


def picture(number):
    bands, vertical, extra = FLAGS[number]
    return flag(bands, vertical, extra=extra).picture()
