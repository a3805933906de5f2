"""Medals and the badges of feats."""
import numpy as np

from artkit.sprite import INK, Sprite

from .glyphs import GLYPHS
from .pen import Pen, join, less

GOLD, SILVER, BRONZE = ("#fff0a8", "#e8a31c", "#8a4c0a"), ("#ffffff", "#a8b4c2", "#55606e"), ("#ffd0a0", "#c2703a", "#5f2a12")
AZURE, RUBY = ("#c8f4ff", "#2a8ae0", "#123a7c"), ("#ffc4b8", "#e0342c", "#6e1214")

# Streaks are golden, single feats blue.
FEATS = {
    "First Blood": ("drop", AZURE), "Head Shot": ("head", AZURE), "Double Kill": (2, GOLD), "Triple Kill": (3, GOLD), "Multi Kill": (4, GOLD),
    "Ultra Kill": (5, GOLD),
    "Killing Spree": ("blades", GOLD), "Blood Thirsty": ("fangs", GOLD), "Rampage": ("fist", GOLD), "Dominating": ("crown", GOLD),
    "Unstoppable": ("wings", GOLD), "GodLike": ("sun", GOLD),
    "Survivor": ("heart", AZURE), "Revenge": ("reload", AZURE), "Grenade Kill": ("grenade", AZURE), "SoundWave Kill": ("soundwave", AZURE),
    "Melee Kill": ("knife", AZURE), "LongShot": ("aim", AZURE),
}

SIGNS = {
    "drop": lambda p: join(p.disc(32, 40, 15), p.poly((32, 6), (45, 33), (19, 33), round=1)),
    "blades": lambda p: join(*[p.line((32 - 22 * k, 12), (32 + 18 * k, 50), width=7) for k in (1, -1)],
                             *[p.line((32 + 9 * k, 50), (32 + 25 * k, 42), width=5) for k in (1, -1)]),
    "fangs": lambda p: join(p.poly((8, 14), (56, 14), (50, 26), (14, 26), round=1), p.poly((14, 24), (26, 24), (20, 50)), p.poly((38, 24), (50, 24), (44, 50))),
    "fist": lambda p: less(join(p.box(14, 18, 50, 42, 7), p.box(20, 40, 44, 56, 3)), *[p.box(x, 16, x + 2, 32) for x in (23, 31, 39)], p.box(14, 32, 40, 34)),
    "crown": lambda p: join(p.poly((8, 18), (20, 32), (32, 10), (44, 32), (56, 18), (50, 46), (14, 46), round=1), p.box(14, 49, 50, 55, 1)),
    "wings": lambda p: join(*[p.line((32 + 5 * k, 44 - 7 * i), (32 + (26 - 3 * i) * k, 26 - 7 * i), width=7) for i in range(3) for k in (1, -1)],
                            p.poly((32, 20), (40, 44), (32, 56), (24, 44))),
    "sun": lambda p: join(p.disc(32, 32, 12), *[p.line((32 + 17 * np.sin(a), 32 - 17 * np.cos(a)), (32 + 26 * np.sin(a), 32 - 26 * np.cos(a)), width=5)
                                                for a in np.arange(8) * np.pi / 4]),
}


def medal(s, tones, notches, rim=0.92):
    """A struck disc with notches in its edge."""
    size = s.w
    c = size / 2
    r, a = np.hypot(s.x - c, s.y - c), np.arctan2(s.y - c, s.x - c)
    edge = r - (rim * c - 4) - 0.035 * c * np.cos(a * notches)
    s.glow(edge, "#000000", size * 0.05, 0.55, max(1, size // 64))
    s.fill(edge, INK)
    s.fill(edge + size * 0.02, None, grad=tones[:2])
    s.fill(r - 0.72 * c, tones[2])
    s.fill(r - 0.68 * c, None, grad=(tones[1], tones[2]))
    return s


def sign(s, draw, tones, share=0.58, dy=0.0):
    size = s.w
    p = Pen(s, size * share, size * (1 - share) / 2, size * (1 - share) / 2 + dy * size)
    d = draw(p)
    s.glow(d, "#000000", size * 0.03, 0.5, max(1, size // 64))
    return s.fill(d, tones[0])


def feat(name, size=128):
    what, tones = FEATS[name]
    s = medal(Sprite(size, size), tones, 14 if tones is GOLD else 9)
    if isinstance(what, int):
        sign(s, GLYPHS["skull"], tones, 0.42, -0.07)
        pips = [s.box(size * (0.5 + 0.09 * (i - what / 2) + 0.015), size * 0.68, size * (0.5 + 0.09 * (i - what / 2) + 0.075), size * 0.75, 1)
                for i in range(what)]
        return s.fill(join(*pips), tones[0])
    return sign(s, SIGNS.get(what) or GLYPHS[what], tones)


def level(number, size=128):
    """Bronze to 10, silver to 20, gold to 30, blue to 40, red to 50; one more notch each level, and a star for each fifth."""
    tones = (BRONZE, SILVER, GOLD, AZURE, RUBY)[(number - 1) // 10]
    step = (number - 1) % 10
    s = medal(Sprite(size, size), tones, 8 + step)
    ribbon = join(*[s.poly([(size * (0.5 + 0.10 * k), size * 0.80), (size * (0.5 + 0.34 * k), size * 0.76), (size * (0.5 + 0.30 * k), size * 0.99),
                            (size * (0.5 + 0.19 * k), size * 0.92)]) for k in (1, -1)])
    s.fill(ribbon, tones[2])
    s.fill(ribbon, tones[0], 0.6, width=1.5)
    places = [(0.5, 0.49, 0.22)] if step < 5 else [(0.38, 0.53, 0.16), (0.62, 0.53, 0.16), (0.5, 0.33, 0.14)]
    for x, y, r in places:
        star = Pen(s, 64).star(size * x, size * y, size * r, size * r * 0.45)
        s.glow(star, "#000000", 4, 0.4, 2)
        s.fill(star, None, grad=(tones[0], tones[1]))
    bars = [s.box(size * (0.5 + 0.075 * (i - (step % 5) / 2) - 0.025), size * 0.735, size * (0.5 + 0.075 * (i - (step % 5) / 2) + 0.025), size * 0.775, 1)
            for i in range(step % 5 + 1)]
    return s.fill(join(*bars), tones[0])


DIGITS = {"0": "abcdef", "1": "bc", "2": "abged", "3": "abgcd", "4": "fgbc", "5": "afgcd", "6": "afgedc", "7": "abc", "8": "abcdefg", "9": "gfabcd"}


def digits(p, text, width=5.5):
    """Numbers of straight strokes."""
    lines = dict(a=((0, 0), (11, 0)), b=((11, 0), (11, 12)), c=((11, 12), (11, 24)), d=((0, 24), (11, 24)), e=((0, 12), (0, 24)), f=((0, 0), (0, 12)),
                 g=((0, 12), (11, 12)))
    left = 32 - (len(text) * 19 - 8) / 2
    return join(*[p.line(*[(left + 19 * i + x, 20 + y) for x, y in lines[k]], width=width) for i, c in enumerate(text) for k in DIGITS[c]])


def rank(number, size=64):
    tones = GOLD if number == 1 else SILVER if number == 2 else BRONZE if number == 3 else AZURE
    return sign(medal(Sprite(size, size), tones, 10), lambda p: digits(p, str(number)), tones, 0.72)
