"""Painted fronts of the mountain village: niches, quilts, a loom, what is kept on roofs. One picture for all its houses."""
import numpy as np
from .decor import CELL, SIZE, Front

# name: column, row, width, height in cells; the first row is on top
PLACES = dict(
    niche_pots=(0, 0, 3, 3), niche_books=(3, 0, 3, 3), niche_lamp=(6, 0, 3, 3), dovecote=(9, 0, 3, 3), hearth=(12, 0, 3, 3),
    loom=(0, 3, 3, 4), quilts=(3, 3, 3, 3), brush=(6, 3, 3, 3), straw=(9, 3, 3, 3), reed=(12, 3, 3, 3),
    cushion_red=(3, 6, 3, 1), cushion_blue=(6, 6, 3, 1), apricots=(9, 6, 3, 3), pantry=(12, 6, 4, 3), slate=(0, 7, 3, 2), garden_gate=(3, 7, 2, 3),
    felt=(5, 7, 3, 3),
    grain=(0, 9, 3, 3), wool=(8, 9, 2, 2), mulberries=(10, 9, 3, 3),
)
LIME, SOOT, CLAY = ("#cfc4aa", "#e6dcc4", "#f6eeda"), ("#1c1512", "#32261e", "#4c3a2c"), ("#8c4a24", "#b86a38", "#dc9660")
STRAW, STICKS, WOOD = ("#9c7428", "#c8a048", "#ecd080"), ("#4c3424", "#745438", "#a07c54"), ("#5c3a20", "#84562e", "#b07c48")
RED, BLUE, GREEN, CREAM, GOLD = ("#7c1c1c", "#ac2c28", "#d4544a"), ("#183c70", "#2a5c9c", "#5c8cc8"), ("#245040", "#3c7c60", "#6cac8c"), ("#b8a888", "#dccfb0",
    "#f4ead0"), ("#a0640c", "#d8982c", "#f8c860")
CLOTHS = (RED, BLUE, GOLD, GREEN, ("#5c2450", "#8c4078", "#b870a4"), CREAM)


def pot(f, x, foot, wide, high, colours):
    """A jug in parts of the picture."""
    f.add(np.maximum(f.shapes.circle(x * f.w, (foot - high * 0.4) * f.h, wide * f.w), (f.shapes.y - foot * f.h)), colours, lift=0.8, soft=14)
    f.box(x - wide * 0.35, foot - high, x + wide * 0.35, foot - high * 0.6, colours, lift=0.6, soft=6)
    return f.box(x - wide * 0.55, foot - high * 1.05, x + wide * 0.55, foot - high * 0.94, colours, lift=0.8)


def niche(fill):
    """A hollow in the wall with a frame of lime, and two boards in it."""
    f = Front(3, 3, LIME, 4)
    hollow = np.minimum(f.shapes.box(0.14 * f.w, 0.42 * f.h, 0.86 * f.w, 0.92 * f.h, 2), f.shapes.circle(0.5 * f.w, 0.44 * f.h, 0.36 * f.w))
    f.add(hollow, SOOT, lift=-1.0, soft=9)
    fill(f)
    for y in (0.56, 0.90):
        f.box(0.12, y, 0.88, y + 0.045, WOOD, lift=0.9)
    return f


def pots(f):
    for x, foot, wide, high, colours in ((0.30, 0.90, 0.10, 0.24, CLAY), (0.52, 0.90, 0.08, 0.18, BLUE), (0.72, 0.90, 0.10, 0.22, CLAY),
                                         (0.36, 0.56, 0.075, 0.19, GOLD), (0.62, 0.56, 0.09, 0.24, GREEN)):
        pot(f, x, foot, wide, high, colours)


def books(f):
    x = 0.18
    for i in range(11):
        wide, high = 0.04 + 0.012 * (i * 7 % 3), 0.20 + 0.02 * (i * 5 % 4)
        f.box(x, 0.90 - high, x + wide, 0.90, CLOTHS[i % 5], lift=0.7, r=1)
        f.box(x, 0.90 - high * 0.8, x + wide, 0.90 - high * 0.72, GOLD, lift=0.1, r=0)
        x += wide + 0.004
    for i in range(4):
        f.box(0.30, 0.52 - i * 0.045, 0.60, 0.56 - i * 0.045, CLOTHS[(i * 2) % 5], lift=0.6, r=1)


def lamp(f):
    f.disc(0.5, 0.74, 0.16, ("#e08820", "#ffc850", "#fff0b0"), lift=0.2, soft=30)
    pot(f, 0.5, 0.90, 0.07, 0.16, GOLD)
    for x, c in ((0.26, CREAM), (0.74, RED)):
        f.box(x - 0.07, 0.78, x + 0.07, 0.90, c, lift=0.6)
    pot(f, 0.5, 0.56, 0.085, 0.2, BLUE)


def dovecote():
    f = Front(3, 3, ("#a8845c", "#c8a47a", "#e4c8a0"), 7)
    for row in range(4):
        f.box(0, 0.215 + row * 0.245, 1, 0.245 + row * 0.245, CREAM, lift=0.9)
        for k in range(4):
            x, y = 0.125 + k * 0.25, 0.14 + row * 0.245
            f.add(np.minimum(f.shapes.circle(x * f.w, (y - 0.02) * f.h, 0.062 * f.w), f.shapes.box((x - 0.062) * f.w, (y - 0.02) * f.h, (x + 0.062) * f.w,
                (y + 0.075) * f.h)), SOOT, lift=-0.9, soft=5)
            if (row * 4 + k) % 5 == 1:
                f.disc(x, y + 0.035, 0.045, ("#98a0ac", "#c8ccd4", "#ffffff"), lift=0.7, soft=8)
    return f


def hearth():
    f = Front(3, 3, LIME, 9)
    f.add(np.minimum(f.shapes.circle(0.5 * f.w, 0.60 * f.h, 0.27 * f.w), f.shapes.box(0.23 * f.w, 0.60 * f.h, 0.77 * f.w, 0.96 * f.h)), SOOT, lift=-1, soft=9)
    for x, y, r in ((0.36, 0.90, 0.10), (0.50, 0.86, 0.13), (0.64, 0.90, 0.10)):
        f.disc(x, y, r, ("#a02c08", "#f07818", "#ffd060"), lift=0.3, soft=12)
    for x0 in (0.30, 0.46):
        f.box(x0, 0.91, x0 + 0.26, 0.96, STICKS, lift=0.9)
    return pot(f, 0.5, 0.72, 0.11, 0.2, ("#2a2624", "#46403c", "#78706a"))


def loom():
    """Half a carpet, and the threads of the other half."""
    f = Front(3, 4, ("#c8bca0", "#e4d8bc", "#f8f0dc"), 3)
    f.add((np.abs((f.shapes.x / f.w * 34) % 1 - 0.5) - 0.20) * 5, ("#8c7c60",) * 3, lift=-0.5)
    woven = f.shapes.box(0.08 * f.w, 0.46 * f.h, 0.92 * f.w, 0.97 * f.h)
    f.add(woven, RED, lift=0.7)
    for k in range(3):
        x = 0.26 + k * 0.24
        for r, c in ((0.115, BLUE), (0.075, CREAM), (0.04, RED)):
            f.add(np.maximum((np.abs(f.shapes.x - x * f.w) + np.abs(f.shapes.y - 0.70 * f.h) * 0.8) - r * f.w, woven), c, lift=0.1)
    for y in (0.49, 0.92):
        f.box(0.08, y, 0.92, y + 0.025, GOLD, lift=0.1, r=0)
    for box in ((0, 0, 0.07, 1), (0.93, 0, 1, 1), (0, 0, 1, 0.06), (0, 0.96, 1, 1), (0.05, 0.40, 0.95, 0.43)):
        f.box(*box, WOOD, lift=1.0)
    return f


def quilts():
    f = Front(3, 3, RED, 2)
    for i in range(8):
        y = i / 8
        f.box(0.01 + 0.02 * (i % 3), y + 0.006, 0.99 - 0.02 * (i * 2 % 3), y + 0.119, CLOTHS[(i * 5 + 1) % 6], lift=1.0, soft=9, r=7, seed=i)
        for k in range(6 if i % 2 else 0):
            f.disc(0.1 + k * 0.16, y + 0.062, 0.02, CLOTHS[(i + 2) % 6], lift=0.1)
    return f


def lines(f, count, colours, slant, seed, thick=0.010):
    """Stalks and twigs that lie across each other."""
    dice = np.random.default_rng(seed)
    for _ in range(count):
        x, y, turn, long = dice.uniform(0, f.w), dice.uniform(0, f.h), dice.normal(0, slant), dice.uniform(0.12, 0.35) * f.w
        dx, dy = np.cos(turn), np.sin(turn)
        along, across = (f.shapes.x - x) * dx + (f.shapes.y - y) * dy, np.abs((f.shapes.y - y) * dx - (f.shapes.x - x) * dy)
        f.add(np.maximum(across - thick * f.w, np.abs(along) - long), colours[dice.integers(len(colours))], lift=0.35, seed=int(dice.integers(9)))
    return f


def brush():
    f = lines(Front(3, 3, SOOT, 5), 90, (STICKS, ("#5c4838", "#846c50", "#b0987c"), WOOD), 0.14, 3)
    for k in range(26):                                            # ends that look at one
        f.disc((k * 0.37 + 0.05) % 1, (k * 0.213 + 0.04) % 1, 0.028, ("#a08050", "#d0b078", "#f0dcb0"), lift=0.5)
    return f


def straw():
    f = lines(Front(3, 3, STRAW, 6), 120, (STRAW, ("#b08838", "#dcb85c", "#f8e4a0"), ("#846020", "#b08c3c", "#d8b868")), 0.5, 5, 0.006)
    for y in (0.28, 0.74):
        f.box(0, y, 1, y + 0.035, ("#6c4c24", "#947044", "#c09c68"), lift=0.3)
    return f


def reed():
    f = Front(3, 3, ("#94783c", "#bca05c", "#e0c88c"), 8, grain=1).planks(15, 1.0)
    for y in (0.10, 0.50, 0.88):
        f.box(0, y, 1, y + 0.045, ("#5c4020", "#846034", "#ac8850"), lift=0.6)
    return f


def cushion(colours, other):
    f = Front(3, 1, colours, 3)
    f.box(0.01, 0.06, 0.99, 0.96, colours, lift=1, soft=14, r=9)
    for k in range(6):
        x = 0.10 + k * 0.16
        for r, c in ((0.30, other), (0.17, GOLD)):
            f.add(np.abs(f.shapes.x - x * f.w) + np.abs(f.shapes.y - 0.5 * f.h) - r * f.h, c, lift=0.1)
    return f


def fruit(colours, leaf):
    """Halves of fruit that dry on a cloth."""
    f = Front(3, 3, CREAM, 5)
    dice = np.random.default_rng(8)
    for i in range(11):
        for k in range(11):
            x, y = 0.08 + i * 0.084 + dice.uniform(-0.012, 0.012), 0.08 + k * 0.084 + dice.uniform(-0.012, 0.012)
            if dice.random() < 0.93:
                f.disc(x, y, 0.036, colours, lift=0.8, soft=5).disc(x, y, 0.012, leaf, lift=-0.5)
    return f


def pantry():
    """Three boards with everything for a winter."""
    f = Front(4, 3, SOOT, 3)
    kinds = (CLAY, CREAM, BLUE, GOLD, GREEN, CLAY, RED)
    for row in range(3):
        foot = 0.31 + row * 0.32
        for k in range(6):
            pot(f, 0.10 + k * 0.16, foot, 0.05 + 0.008 * ((k + row) % 3), 0.17 + 0.03 * ((k * 3 + row) % 3), kinds[(k * 2 + row * 3) % 7])
        f.box(0, foot, 1, foot + 0.035, WOOD, lift=0.9)
    for x in (0, 0.965):
        f.box(x, 0, x + 0.035, 1, WOOD, lift=1.0)
    return f.box(0, 0, 1, 0.035, WOOD, lift=1)


def slate():
    """What the children drew before they left: the mountains, a goat, the sun."""
    f = Front(3, 2, ("#1c2824", "#283834", "#3c4e48"), 4)
    x, y = f.shapes.x / f.w, f.shapes.y / f.h
    chalk = ("#c8ccc4", "#e4e8e0", "#ffffff")
    ridge = 0.42 + 0.22 * np.abs(((x * 2.4) % 1) - 0.5) * 2 - 0.06
    for d in (np.abs(y - ridge) * f.h - 1.3, np.abs(f.shapes.circle(0.82 * f.w, 0.22 * f.h, 0.07 * f.w)) - 1.2,
              np.abs(f.shapes.box(0.28 * f.w, 0.70 * f.h, 0.44 * f.w, 0.80 * f.h, 4)) - 1.2,
              *(np.maximum(np.abs(x - leg) * f.w - 1.2, np.abs(y - 0.86) * f.h - 7) for leg in (0.30, 0.34, 0.39, 0.43)),
              np.abs(f.shapes.circle(0.47 * f.w, 0.68 * f.h, 0.022 * f.w)) - 1.2):
        f.add(d, chalk, lift=0)
    edge = np.minimum(np.minimum(f.shapes.x, f.w - f.shapes.x), np.minimum(f.shapes.y, f.h - f.shapes.y))
    return f.add(edge - 6, WOOD, lift=1)


def garden_gate():
    f = Front(2, 3, ("#5c5040", "#847460", "#b0a084"), 6, grain=1).planks(5, 2.5)
    for y in (0.14, 0.74):
        f.box(0, y, 1, y + 0.09, ("#6c5c48", "#94826a", "#c0b094"), lift=0.9)
    return f


def felt():
    """A rug of pressed wool, white with a horned pattern."""
    f = Front(3, 3, ("#b0a890", "#d4ccb4", "#f0ead8"), 7)
    for x, y in ((0.3, 0.3), (0.7, 0.3), (0.3, 0.7), (0.7, 0.7)):
        f.add(np.abs(f.shapes.circle(x * f.w, y * f.h, 0.12 * f.w)) - 0.035 * f.w, ("#4c2c20", "#6c4030", "#8c6048"), lift=0.1).disc(x, y, 0.045, RED, lift=0.1)
    edge = np.minimum(np.minimum(f.shapes.x, f.w - f.shapes.x), np.minimum(f.shapes.y, f.h - f.shapes.y))
    return f.add(np.abs(edge - 12) - 4, RED, lift=0.1)


def grain():
    """A bin of clay, taller than a child, with a hole for the hand at its foot."""
    f = Front(3, 3, ("#94704c", "#b89468", "#dcbc90"), 9)
    for y in (0.06, 0.36, 0.66):
        f.box(0, y, 1, y + 0.05, ("#a07c54", "#c8a47a", "#e8cca4"), lift=0.6, soft=6)
    f.disc(0.5, 0.82, 0.09, SOOT, lift=-1, soft=5)
    for k in range(5):
        f.add(np.abs(np.abs(f.shapes.x - (0.18 + k * 0.16) * f.w) + np.abs(f.shapes.y - 0.22 * f.h) - 0.06 * f.w) - 1.6, RED, lift=0)
    return f


def wool():
    f = Front(2, 2, ("#a4947a", "#ccbc9e", "#efe4ca"), 3)
    dice = np.random.default_rng(2)
    for _ in range(46):
        f.add(f.shapes.circle(dice.uniform(0, 1) * f.w, dice.uniform(0, 1) * f.h, dice.uniform(0.07, 0.13) * f.w), ("#b0a084", "#d6c8ac", "#f4ead2"), lift=0.4,
              soft=12, seed=int(dice.integers(9)))
    rope = ("#6c4c2c", "#94703f", "#c09a60")
    for at in (0.24, 0.70):
        f.box(at, 0, at + 0.05, 1, rope, lift=0.5).box(0, at, 1, at + 0.05, rope, lift=0.5)
    return f


FRONTS = dict(
    niche_pots=lambda: niche(pots), niche_books=lambda: niche(books), niche_lamp=lambda: niche(lamp), dovecote=dovecote, hearth=hearth, loom=loom,
    quilts=quilts, brush=brush, straw=straw, reed=reed,
    cushion_red=lambda: cushion(RED, BLUE), cushion_blue=lambda: cushion(BLUE, RED), apricots=lambda: fruit(("#c05c10", "#f08c28", "#ffc060"), ("#8c4410",
        ) * 3), pantry=pantry, slate=slate,
    garden_gate=garden_gate, felt=felt, grain=grain, wool=wool, mulberries=lambda: fruit(("#2c1430", "#54284c", "#845078"), ("#1c0c20",) * 3),
)


def picture():
    whole = np.full((SIZE, SIZE, 3), 0.4)
    for name, (column, row, width, height) in PLACES.items():
        whole[row * CELL:(row + height) * CELL, column * CELL:(column + width) * CELL] = FRONTS[name]().painted()
    return whole
