"""Walls of the dark town, leant on and rained on for a hundred years: plaster over bricks, and bare concrete."""
import numpy as np
from artkit import paint as P

BRICKS = ("#4c343c", "#664448", "#80585a")
DAMP, CHALK = "#18222c", "#c8c4a8"


def _grid(n):
    y, x = np.mgrid[0:n, 0:n] / n
    return x, 1 - y                                            # height above the foot of a wall


def _cracks(n, seed):
    """Thin lines that wander where two clouds meet; most of the wall stays whole."""
    cloud, where = P.noise(n, 4, seed, 1.9), P.noise(n, 3, seed + 1, 2.2)
    return P.smooth(0.011, 0.004, np.abs(cloud - 0.5)) * P.smooth(0.56, 0.66, where)


def plaster(n, colours, seed=6, bare=0.05):
    """Old plaster: cracked, streaked by the rain, fallen off in places. -> (colour, height)"""
    colour, height = P.plaster(n, colours, seed, P.bricks(n, 28, 11, BRICKS, seed=2, mortar="#2c262e"), bare)
    crack, streak = _cracks(n, seed + 8), P.smooth(0.55, 0.90, P.noise(n, 13, seed + 3, 1.7, (1, 9)))
    return colour * (1 - 0.50 * crack - 0.24 * streak)[..., None], height


def storey(n, colours, oil, seed=6):
    """The ground floor's plaster, one storey a tile: oil paint as high as a chest, above it a line, below it the damp."""
    x, up = _grid(n)
    colour, height = plaster(n, colours, seed)
    fine, big = P.noise(n, 24, seed + 20, 1.7), P.noise(n, 4, seed + 21)
    edge, worn = 0.37 + 0.004 * (fine - 0.5), P.smooth(0.76, 0.80, P.noise(n, 6, seed + 22, 1.9) + 0.10 * P.smooth(0.10, 0, up))
    paint, line = P.smooth(0.003, -0.003, up - edge) * (1 - worn), P.smooth(0.009, 0.006, np.abs(up - edge - 0.020)) * (1 - worn)
    colour = P.mix(colour, P.ramp(np.clip(0.5 + 0.9 * (big - 0.5) + 0.3 * (fine - 0.5), 0, 1), *oil), paint * 0.94)
    colour = P.mix(colour, np.broadcast_to(P.rgb(CHALK), colour.shape), line * 0.55)
    damp = P.smooth(0.15, 0.0, up + 0.13 * (P.noise(n, 7, seed + 23) - 0.5))
    colour = P.mix(colour, np.broadcast_to(P.rgb(DAMP), colour.shape), damp * 0.65)
    return P.shade(colour, 0.5 + 0.25 * paint + 0.1 * fine, 1.5, 0.25), height


def concrete(n, colours, seed=3):
    """As it came out of the boards, with the holes of the bolts that held them, and what has run down since."""
    x, up = _grid(n)
    row = np.floor(up * 12).astype(int) % 12
    tone, cloud = np.random.default_rng(seed).random(12)[row], P.noise(n, 9, seed + 1, 1.9)
    big, fine = P.noise(n, 3, seed + 2, 2.0), P.noise(n, 30, seed + 3, 1.6)
    board = P.smooth(0.0035, 0.001, np.abs((up * 12 + 0.5) % 1 - 0.5) / 12)
    joint = P.smooth(0.006, 0.002, np.minimum(np.abs((x + 0.5) % 1 - 0.5), np.abs((up * 2 + 0.5) % 1 - 0.5) / 2))
    bolt = np.hypot((x * 2) % 1 - 0.5, (up * 2) % 1 - 0.5) / 2
    hole, run = P.smooth(0.013, 0.009, bolt), P.smooth(0.62, 0.92, P.noise(n, 12, seed + 5, 1.7, (1, 8)))
    colour = P.ramp(np.clip(0.5 + 0.10 * (tone - 0.5) + 0.70 * (big - 0.5) + 0.40 * (cloud - 0.5) + 0.20 * (fine - 0.5), 0, 1), *colours)
    colour = colour * (1 - 0.05 * board - 0.45 * joint - 0.50 * hole - 0.22 * run)[..., None]
    height = 0.5 + 0.05 * tone + 0.12 * (cloud - 0.5) - 0.06 * board - 0.45 * joint - 0.6 * hole + 0.14 * fine
    return P.shade(colour, height, 1.7, 0.35), height
