"""What kills without any player's hand: white signs as wide as those of guns, named by the numbers of Mishap.cs."""
import numpy as np

from artkit.sprite import Sprite

from .pen import Pen, join, less


def waves(p, y, width=6):
    return p.line(*[(x, y + 3.2 * np.sin(x / 64 * 5 * np.pi)) for x in np.linspace(-14, 78, 60)], width=width)


def fall(p):
    """Head first, arms and legs in the air."""
    body = join(p.disc(32, 47, 7), p.line((32, 35), (33, 22), width=12),
                p.line((31, 21), (22, 12), (26, 2), width=7), p.line((35, 21), (44, 14), (41, 4), width=7),
                p.line((27, 34), (14, 38), (8, 29), width=5.5), p.line((37, 34), (50, 39), (57, 31), width=5.5))
    return join(body, *[p.line((x, a), (x, b), width=3.6) for x, a, b in ((-6, 6, 26), (4, 0, 14), (60, 0, 14), (70, 6, 26))])


def drowning(p):
    """A head and an arm over the water."""
    above = join(p.disc(27, 24, 9), p.line((38, 44), (45, 26), (41, 9), width=7), p.line((16, 46), (27, 40), (38, 44), width=9))
    return join(less(above, waves(p, 43, 13), p.box(-20, 44, 84, 80)), waves(p, 43), waves(p, 56))


def saw(p):
    x, y = p.s.x - p.at(32, 0)[0], p.s.y - p.at(0, 32)[1]
    teeth = (np.arctan2(y, x) / (2 * np.pi) * 14) % 1                  # each rises slowly and drops at once
    holes = [p.disc(32 + 14 * np.cos(a), 32 + 14 * np.sin(a), 2.6) for a in np.arange(4) * np.pi / 2 + 0.6]
    return less((np.hypot(x, y) / p.u - 23 - 7 * teeth) * p.u * 0.8, p.disc(32, 32, 6), *holes)


def soft(*points):
    """The closed curve through these points."""
    p = np.array(points, float)
    before, after, next_but_one = np.roll(p, 1, 0), np.roll(p, -1, 0), np.roll(p, -2, 0)
    t = np.linspace(0, 1, 8, endpoint=False)[None, :, None]
    a, b, c, d = (each[:, None] for each in (before, p, after, next_but_one))
    return (0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t ** 2 + (3 * b - a - 3 * c + d) * t ** 3)).reshape(-1, 2)


def flame(p):
    tongues = p.poly(*soft((35, 1), (42, 13), (44, 21), (49, 15), (54, 29), (54, 44), (46, 57), (32, 62), (18, 57), (10, 45), (12, 30), (18, 20),
                           (23, 28), (30, 16)))
    return less(tongues, p.poly(*soft((33, 32), (41, 44), (39, 53), (32, 56), (25, 53), (23, 45), (29, 41))))


def scorpion(p):
    """From above, with its tail rolled in."""
    legs = [p.line((32, 24 + 4 * i), (32 + side * 15, 19 + 6 * i), (32 + side * 22, 27 + 6 * i), width=3.6) for side in (-1, 1) for i in range(3)]
    arms = [p.line((32 + side * 5, 19), (32 + side * 17, 15), (32 + side * 17, 8), width=4.6) for side in (-1, 1)]
    claws = [less(p.disc(32 + side * 18, 5, 8.5), p.poly((32 + side * 17, 6), (32 + side * 11, -8), (32 + side * 21, -8))) for side in (-1, 1)]
    tail = join(p.line((32, 36), (32, 50), (36, 58), (45, 61), (53, 57), width=5.5), p.poly((58, 59), (50, 60), (51, 46), round=1))
    return join(p.line((32, 20), (32, 35), width=14), *legs, *arms, *claws, tail)


SIGNS = {501: fall, 502: drowning, 503: saw, 504: flame, 505: scorpion}


def make(output):
    for number, draw in SIGNS.items():
        sign = Sprite(256, 128)
        output.picture("MaskGun/%d.png" % number, sign.fill(draw(Pen(sign, 112, 72, 8)), "#ffffff").picture(), colours=64)
