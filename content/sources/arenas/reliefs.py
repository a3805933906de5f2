"""Slabs with carved pictures, and the leaves that grow over them. The surface RELIEF holds four slabs."""
import numpy as np
from artkit import paint as P
from .decor import CELL, Front

SLABS = ("sun", "maze", "bird", "king")           # by rows from the top left
SIDE = 2                                          # slabs in a row
LEAF = 0.828, 0.727, 0.031                         # the last leaf, which no other covers: its middle, half its length
STONE, RED, TEAL, GOLD = ("#b09468", "#ccb080", "#e4cc9c"), ("#8c2f22", "#a8402e", "#c45c40"), ("#2c6c6c", "#428a86", "#6cb0a6"), ("#b47c20", "#d8a034",
    "#f0c860")


def slab(seed):
    """A field of coloured plaster in a frame of stone, measured in parts of the whole."""
    return Front(4, 4, STONE, seed).box(0.08, 0.08, 0.92, 0.92, (RED, TEAL)[seed % 2], lift=-0.5, seed=seed)


def sun(f):
    x, y = f.shapes.x / f.w - 0.5, f.shapes.y / f.h - 0.5
    far, turn = np.hypot(x, y), np.arctan2(y, x)
    return f.add((far - 0.25 - 0.11 * np.abs(np.cos(turn * 6))) * f.w, GOLD, lift=0.9).add((far - 0.20) * f.w, STONE, lift=0.7).disc(0.5, 0.5, 0.10, GOLD,
        lift=0.8)


def maze(f):
    """Square rings, each with a gap on another side."""
    for i, gap in enumerate(((0.46, 0.0), (0.78, 0.46), (0.46, 0.72))):
        low, high, wide = 0.14 + i * 0.115, 0.86 - i * 0.115, 0.055
        for x0, y0, x1, y1 in ((low, low, high, low + wide), (low, high - wide, high, high), (low, low, low + wide, high), (high - wide, low, high, high)):
            f.box(x0, y0, x1, y1, STONE, lift=0.8, r=1)
        f.box(gap[0], low if gap[1] < 0.4 else high - wide, gap[0] + 0.09, (low if gap[1] < 0.4 else high - wide) + wide, RED, lift=-0.8, r=1)
    return f.disc(0.5, 0.5, 0.07, GOLD, lift=0.8)


def bird(f):
    for side in (-1, 1):
        for i in range(5):
            tip, root = (0.5 + side * (0.36 - i * 0.05), 0.26 + i * 0.11), (0.5 + side * 0.05, 0.40 + i * 0.055)
            f.add(f.shapes.poly([(x * f.w, y * f.h) for x, y in (root, (tip[0], tip[1] - 0.045), (tip[0] + side * 0.02, tip[1] + 0.02),
                (root[0], root[1] + 0.06))]), (STONE, GOLD)[i % 2], lift=0.8)
    f.add(f.shapes.poly([(x * f.w, y * f.h) for x, y in ((0.5, 0.26), (0.58, 0.46), (0.54, 0.80), (0.46, 0.80), (0.42, 0.46))]), STONE, lift=0.9)
    return f.disc(0.5, 0.26, 0.07, GOLD, lift=0.9)


def king(f):
    f.add(f.shapes.poly([(x * f.w, y * f.h) for x, y in ((0.40, 0.40), (0.60, 0.40), (0.70, 0.86), (0.30, 0.86))]), STONE, lift=0.9)
    f.box(0.26, 0.46, 0.74, 0.54, STONE, lift=0.6).box(0.72, 0.16, 0.76, 0.86, GOLD, lift=0.9).disc(0.74, 0.18, 0.05, GOLD, lift=0.7)
    f.disc(0.5, 0.31, 0.09, STONE, lift=0.9).box(0.40, 0.17, 0.60, 0.25, GOLD, lift=0.9)
    return f.box(0.34, 0.62, 0.66, 0.67, GOLD, lift=0.5)


def relief(n):
    side = n // SIDE
    picture = np.zeros((n, n, 3))
    for i, draw in enumerate((sun, maze, bird, king)):
        painted = draw(slab(i + 2)).painted()
        x, y = i % SIDE * side, i // SIDE * side
        picture[y:y + side, x:x + side] = painted[::4 * CELL // side, ::4 * CELL // side]
    return picture, None


def ivy(n, leaves=620):
    """Leaves over leaves; between them one sees into the dark."""
    rng, size = np.random.default_rng(4), n // 15
    colour, height = np.broadcast_to(P.rgb("#12301a"), (n, n, 3)).copy(), np.zeros((n, n))
    grid = (np.mgrid[0:size, 0:size] + 0.5 - size / 2) / (size / 2)
    for i in range(leaves):
        turn, (y, x) = rng.normal(0, 0.7), rng.integers(0, n, 2)
        along, across = grid[0] * np.cos(turn) + grid[1] * np.sin(turn), grid[1] * np.cos(turn) - grid[0] * np.sin(turn)
        edge = 0.62 * np.sqrt(np.clip(1 - along ** 2, 0, 1)) * (1 - 0.45 * along) - np.abs(across)
        inside, rib = P.smooth(0, 0.08, edge), P.smooth(0.09, 0.02, np.abs(across))
        rows, columns = np.ix_(np.arange(y, y + size) % n, np.arange(x, x + size) % n)
        tone = np.clip(rng.random() * 0.6 + 0.5 * i / leaves - 0.2 * along - 0.1 + 0.12 * rib, 0, 1)
        colour[rows, columns] = P.mix(colour[rows, columns], P.ramp(tone, "#1c4a22", "#38782e", "#62a03c", "#a0c85c"), inside)
        height[rows, columns] += (0.4 * i / leaves + 0.5 * np.clip(edge, 0, 0.5) - height[rows, columns]) * inside
    return P.shade(colour, height, 2.0, 0.5), height


def column(n):
    """Drums with flutes, as tall as a man's chest."""
    y, x = np.mgrid[0:n, 0:n] / n
    flute, worn = np.abs((x * 8) % 1 - 0.5) * 2, P.noise(n, 5, 7)
    joint = np.minimum((y * 2) % 1, 1 - (y * 2) % 1) < 0.018 + 0.02 * (worn - 0.5)
    fine = P.noise(n, 18, 8, 1.8)
    height = 0.55 * np.sqrt(flute) * (1 - 0.6 * P.smooth(0.6, 0.75, worn)) + 0.25 * (fine - 0.5) - 0.5 * joint
    return P.shade(P.ramp(np.clip(0.25 + 0.5 * worn + 0.3 * flute - 0.1, 0, 1), "#b49a74", "#d6c09a", "#efe0be"), height, 1.8, 0.5), height


def flaking(n):
    """Blue paint on smooth stone."""
    stone = P.plaster(n, ("#bca276", "#d2b88a", "#e6d0a6"), 5)
    return P.plaster(n, ("#4c827e", "#66a098", "#8cbcb0"), 21, stone, 0.38)


def fallen_plaster(n, colours, seed, amount=0.3):
    """Coloured plaster that shows the stones under it."""
    stones = P.bricks(n, 8, 4, ("#b69462", "#c8a878", "#dcc294"), mortar="#a88658", seed=2, gap=0.03)
    return P.plaster(n, colours, seed, stones, amount)
