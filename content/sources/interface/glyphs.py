"""White signs that medals, missions and news show, too, by their names."""
from .pen import Pen, join, less


def skull(p):
    holes = (p.disc(24, 28, 6), p.disc(40, 28, 6), p.poly((32, 34), (35, 40), (29, 40)), *[p.box(x, 47, x + 1.6, 60) for x in (26, 31.2, 36.4)])
    return less(join(p.disc(32, 26, 21), p.box(20, 36, 44, 56, 4)), *holes)


def head(p):
    return join(p.disc(32, 27, 12), less(p.disc(32, 60, 20), p.box(0, 52, 64, 99)))


def hairs(p):
    """A cross-hair."""
    cross = [p.box(29.5, 3, 34.5, 17), p.box(29.5, 47, 34.5, 61), p.box(3, 29.5, 17, 34.5), p.box(47, 29.5, 61, 34.5)]
    return join(p.ring(32, 32, 20, 5), *cross)


def rifle(p):
    return join(p.box(4, 27, 44, 32, 1), p.box(18, 24, 50, 36, 2), p.poly((48, 27), (62, 29), (62, 42), (54, 40), (48, 35), round=1),
                p.poly((24, 35), (32, 35), (29, 50), (21, 49), round=1),
                p.poly((39, 35), (45, 35), (48, 47), (42, 47), round=1), p.box(22, 19, 34, 25, 1), p.box(6, 22, 9, 28))


def grenade(p):
    return join(less(p.disc(30, 39, 18), p.box(10, 32, 50, 34), p.box(10, 43, 50, 45)), p.box(23, 12, 37, 22, 2), p.line((36, 12), (48, 16), (52, 33), width=5))


def bomb(p):
    return join(p.disc(29, 38, 19), p.box(24, 13, 36, 24, 2), p.line((32, 13), (42, 6), (50, 11), width=4), p.star(53, 13, 8, 3.4, 6))


def vest(p):
    return less(p.poly((14, 8), (23, 8), (26, 18), (38, 18), (41, 8), (50, 8), (53, 27), (50, 56), (14, 56), (11, 27), round=2),
                p.poly((35, 24), (24, 40), (31, 40), (28, 53), (41, 35), (33, 35)))


def cross(p, a=8, width=14):
    h = width / 2
    return join(p.box(32 - h, a, 32 + h, 64 - a, 3), p.box(a, 32 - h, 64 - a, 32 + h, 3))


def arrow(p, dx=0, dy=-1):
    """Points up (0, -1), down, left or right."""
    turn = lambda x, y: (32 + (x - 32) * -dy - (y - 32) * -dx, 32 + (x - 32) * -dx * -1 + (y - 32) * -dy) if dx else (x, 32 + (y - 32) * -dy)
    return p.poly(*[turn(x, y) for x, y in ((32, 9), (54, 33), (41, 33), (41, 54), (23, 54), (23, 33), (10, 33))], round=1)


def clock(p, x=46, y=46, r=15):
    return join(less(p.disc(x, y, r), p.disc(x, y, r - 4)), p.line((x, y - 7), (x, y), (x + 6, y + 3), width=3.5))


def cup(p):
    return join(p.poly((18, 8), (46, 8), (43, 28), (36, 36), (28, 36), (21, 28), round=1), p.arc(17, 17, 9, 4, 180, 360), p.arc(47, 17, 9, 4, 0, 180),
                p.box(29.5, 35, 34.5, 49),
                p.box(19, 48, 45, 56, 2))


def lock(p, x=46, y=46):
    return join(p.box(x - 11, y - 4, x + 11, y + 12, 2), p.arc(x + 5, y - 5, 7, 4, -90, 90))


def crate(p):
    return less(p.box(8, 16, 56, 54, 3), p.line((14, 23), (50, 48), width=4), p.box(8, 27, 56, 29.5), p.box(29, 16, 35, 27))


def waves(p):
    return join(p.disc(20, 34, 13), *[p.arc(20, 34, r, 5, 50, 130) for r in (21, 30, 39)])


GLYPHS = {
    "aim": lambda p: join(hairs(p), p.disc(32, 32, 4)),
    "reload": lambda p: join(p.arc(32, 33, 19, 7, 40, 320), p.poly((36, 4), (52, 15), (37, 27))),
    "medkit": cross,
    "detonate": lambda p: p.star(32, 32, 28, 11, 8),
    "grip": lambda p: join(p.poly((40, 8), (48, 14), (28, 40), (20, 36), round=1), p.line((20, 40), (11, 52), width=8), p.arc(34, 36, 21, 4, 60, 160)),
    "grenade": grenade,
    "soundwave": waves,
    "smoke": lambda p: join(p.box(22, 24, 44, 58, 4), p.box(27, 17, 39, 24), p.disc(20, 12, 7), p.disc(31, 9, 8), p.disc(43, 12, 7)),
    "flash": lambda p: join(less(p.box(23, 16, 41, 58, 3), *[p.box(28, 22 + 9 * i, 36, 26 + 9 * i, 2) for i in range(4)]), p.box(27, 8, 37, 16, 1),
                            p.line((38, 9), (47, 15), width=4)),
    "knife": lambda p: join(p.poly((50, 6), (56, 14), (32, 42), (24, 36), round=1), p.line((20, 34), (32, 46), width=5), p.line((24, 43), (12, 56), width=9)),
    "axe": lambda p: join(p.line((46, 16), (16, 56), width=6), p.poly((34, 8), (48, 3), (60, 16), (57, 34), (46, 33), (40, 24), round=1)),
    "up": arrow,
    "propack": vest,
    "heart": lambda p: join(p.disc(21, 24, 13), p.disc(43, 24, 13), p.poly((9.5, 31), (54.5, 31), (32, 57))),
    "hitArrow": lambda p: p.poly((32, 4), (58, 40), (32, 26), (6, 40), round=1),
    "skull": skull,
    "bomb": bomb,
    "head": lambda p: join(hairs(p), p.disc(32, 29, 8), p.box(27, 36, 37, 42, 3)),
    "booster": lambda p: p.star(32, 33, 27, 12),
    "rifle": rifle,
    "cup": cup,
    "clock": lambda p: clock(p, 32, 32, 26),
    "crate": crate,
    "tick": lambda p: p.line((12, 34), (26, 48), (52, 16), width=10),
    "mark": lambda p: join(p.poly((26, 6), (38, 6), (35, 40), (29, 40), round=1), p.disc(32, 52, 6)),
    "gift": lambda p: join(less(p.box(10, 28, 54, 58, 2), p.box(29, 28, 35, 58)), less(p.box(6, 18, 58, 27, 2), p.box(29, 18, 35, 27)), p.ring(24, 12, 7, 4),
                           p.ring(40, 12, 7, 4)),
}


def small(p, name, x=30, y=28, size=34):
    """A second sign in the corner, with a gap around it."""
    return GLYPHS[name](Pen(p.s, p.u * size, p.left + x * p.u, p.top + y * p.u))


def with_sign(main, sign, x=30, y=28, size=34):
    def draw(p):
        corner = small(p, sign, x, y, size)
        return join(less(GLYPHS[main](Pen(p.s, p.u * 52, p.left, p.top + 2 * p.u)), corner - 4 * p.u), corner)
    return draw


def row_of(sign, count):
    """The same sign several times, the last ones smaller behind."""
    return lambda p: join(*[small(p, sign, 1 + i * (62 - 62 / count * 1.25) / max(count - 1, 1), 32 - 31 / count * 1.25, 62 / count * 1.25)
                            for i in range(count)])


GLYPHS.update({
    "killWithGun": with_sign("rifle", "skull"), "killInRounds": with_sign("skull", "clock"), "killInRow": row_of("skull", 3),
    "killInRowWithGun": lambda p: join(
        GLYPHS["rifle"](Pen(p.s, p.u * 52, p.left + 6 * p.u, p.top - 8 * p.u)), *[small(p, "skull", 3 + 20 * i, 38, 20) for i in range(3)]),
    "gunRent": with_sign("rifle", "clock"), "gunUpgrade": with_sign("rifle", "up"),
    "gunUnlock": lambda p: join(less(GLYPHS["rifle"](Pen(p.s, p.u * 52, p.left, p.top)), lock(p) - 4 * p.u), lock(p)),
    "gas": lambda p: join(p.disc(22, 36, 13), p.disc(38, 28, 15), p.disc(44, 42, 11), p.disc(28, 46, 10)),
})
