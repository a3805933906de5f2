"""Ice and snow: what fell, what froze, what people have sawn, and what has left its prints."""
import numpy as np
from artkit import paint as P

SNOW = ("#bccbdf", "#dbe5f0", "#f2f6f9")
RIME = "#f4fbff"


def _grid(n):
    y, x = np.mgrid[0:n, 0:n] / n
    return x, 1 - y                                            # height above the foot of a wall


def _layers(height, ends):
    """Which winter's ice is at a height, 0..1, and how far up in it."""
    ends = np.array([0, *ends, 1.0])
    which = np.clip(np.searchsorted(ends, height % 1, side="right") - 1, 0, len(ends) - 2)
    return which, (height % 1 - ends[which]) / (ends[which + 1] - ends[which])


def snow(n):
    """Soft hollows, and ripples where the wind went."""
    y, x = np.mgrid[0:n, 0:n] / n
    big, mid, fine = P.noise(n, 3, 7), P.noise(n, 7, 8, 2.4), P.noise(n, 34, 9, 1.8)
    blown = np.sin(2 * np.pi * (9 * y + 3 * x + 2.6 * big)) * P.smooth(0.50, 0.75, P.noise(n, 3, 10, 2.2))
    height = 0.5 * big + 0.30 * mid + 0.035 * fine + 0.035 * blown
    return P.shade(P.ramp(np.clip(0.5 + 0.9 * (big - 0.5) + 0.5 * (mid - 0.5) + 0.12 * (fine - 0.5), 0, 1), *SNOW), height, 2.6, 0.3), height


def ice(n, colours=("#5b9cc4", "#8cc0de", "#b8dcee", "#e2f3fa"), seed=5):
    """Old ice: a layer for each winter, each with a bright crown; faults where it broke."""
    x, up = _grid(n)
    d, who = P.cells(n, 9, seed, 0.95)
    fault = np.random.default_rng(seed).random(who.max() + 1)[who]
    soft, fine = P.noise(n, 3, seed + 3), P.noise(n, 16, seed + 4, 2.1)
    which, within = _layers(up + 0.07 * (fault - 0.5) + 0.007 * np.sin(2 * np.pi * (x + fault)), (0.13, 0.22, 0.40, 0.49, 0.68, 0.88))
    tone = np.array([0.30, 0.62, 0.14, 0.50, 0.24, 0.70, 0.40])[which]
    colour = P.ramp(np.clip(0.04 + 0.62 * tone + 0.24 * within + 0.20 * (fault - 0.5) + 0.22 * (soft - 0.5), 0, 1), *colours)
    crown, foot = P.smooth(0.86, 0.99, within), P.smooth(0.10, 0.0, within)
    crack = P.smooth(0.022, 0.004, d + 0.02 * (fine - 0.5))
    colour = P.mix(colour * (1 - 0.14 * foot[..., None]), P.rgb(RIME), np.clip(0.50 * crown + 0.34 * crack, 0, 0.8))
    height = 0.25 * within + 0.3 * fault + 0.08 * fine
    return P.shade(colour, height, 1.5, 0.25), height


def facet(n):
    """One side of a pillar, from its foot to where it broke off: edges full of light, blue and deep between them."""
    x, up = _grid(n)
    fine, soft = P.noise(n, 12, 42, 2.0, (1, 0.4)), P.noise(n, 3, 43)
    which, within = _layers(up + 0.05 * (x - 0.5) + 0.008 * np.sin(2 * np.pi * x), (0.10, 0.26, 0.33, 0.52, 0.72, 0.80, 0.93))
    tone = np.array([0.0, 0.30, 0.62, 0.22, 0.46, 0.74, 0.40, 0.78])[which]
    colour = P.ramp(np.clip(0.05 + 0.42 * tone + 0.34 * up + 0.14 * within + 0.16 * (soft - 0.5), 0, 1), "#3f8cb4", "#74b6d6", "#a9dcec", "#e0f5fa")
    edge = np.minimum(x, 1 - x) + 0.016 * (fine - 0.5)
    lit = np.clip(P.smooth(0.10, 0.05, edge) + 0.45 * P.smooth(0.88, 1.0, within) + P.smooth(0.965, 0.99, up), 0, 1)
    split = P.smooth(0.012, 0.004, np.abs(x - 0.36 - 0.30 * (up - 0.3) + 0.012 * (fine - 0.5))) * P.smooth(0.18, 0.3, up) * P.smooth(0.72, 0.6, up)
    rime = P.smooth(0.10, 0.0, up + 0.06 * (fine - 0.5))
    colour = P.mix(colour, P.rgb(RIME), np.clip(0.82 * lit + 0.6 * split + 0.7 * rime, 0, 0.92))
    return colour, lit


def cube(n):
    """A side of a sawn block: a frame of rime, and clear ice in which the light sinks."""
    x, up = _grid(n)
    big, fine = P.noise(n, 3, 31), P.noise(n, 12, 32, 2.1)
    edge = np.minimum(np.minimum(x, 1 - x), np.minimum(up, 1 - up))
    frame = P.smooth(0.085, 0.045, edge + 0.022 * (fine - 0.5))
    halo = P.smooth(0.30, 0.05, edge + 0.05 * (big - 0.5))
    which, within = _layers(up + 0.02 * np.sin(2 * np.pi * x), (0.30, 0.42, 0.71))
    tone = np.array([0.12, 0.42, 0.22, 0.40])[which]
    d, _ = P.cells(n, 9, 38, 0.95)
    crack = P.smooth(0.022, 0.006, d + 0.02 * (fine - 0.5)) * P.smooth(0.06, 0.2, edge)
    bubbles = P.smooth(0.80, 0.86, P.noise(n, 26, 35, 1.3)) * P.smooth(0.1, 0.3, edge)
    colour = P.ramp(np.clip(0.06 + 0.6 * tone + 0.30 * up + 0.14 * within + 0.18 * (big - 0.5), 0, 1), "#48a4c6", "#7cc8de", "#b4e6ee")
    white = np.clip(0.92 * frame + 0.30 * halo + 0.35 * crack + 0.4 * bubbles, 0, 0.95)
    return P.mix(colour, P.rgb(RIME), white), white


def blocks(n):
    """A wall against the wind: blocks cut out of firm snow, blue in their joints."""
    colour, height = P.bricks(n, 6, 3, ("#c2d8e8", "#d8e7f1", "#eef5f9"), mortar="#86b2d0", seed=3, gap=0.035, round_=0.12, wear=0.1)
    return P.mix(colour, P.rgb("#f4f9fb"), 0.25), height


def quarry(n):
    """The floor from which blocks were taken: squares, grooves of the saw, fresh snow."""
    y, x = np.mgrid[0:n, 0:n] / n
    big, fine = P.noise(n, 3, 21), P.noise(n, 16, 22, 1.9)
    which = (x * 2).astype(int) + 2 * (y * 2).astype(int)
    tone = np.array([0.1, 0.55, 0.42, 0.0])[which]
    along = np.where((which == 0) | (which == 3), x, y)
    strokes = 0.5 + 0.5 * np.sin(2 * np.pi * (along * 24 + 0.4 * big))
    joint = P.smooth(0.016, 0.006, np.minimum(np.abs((x * 2 + 0.5) % 1 - 0.5), np.abs((y * 2 + 0.5) % 1 - 0.5)) / 2)
    colour = P.ramp(np.clip(0.15 + 0.45 * tone + 0.4 * (big - 0.3) + 0.12 * (fine - 0.5) + 0.06 * strokes, 0, 1), "#6aa8c4", "#90c6da", "#b4e0ea", "#d4f0f4")
    height = 0.12 * strokes + 0.06 * fine + 0.3 * tone - 0.5 * joint
    return P.moss((P.shade(P.mix(colour, P.rgb("#4c88a8"), 0.55 * joint), height, 1.6, 0.3), height), ("#e0e9f2", "#f2f6f9"), 0.3, 6, snow=True)


def _pressed(n, mask):
    """What something has pressed into snow: blue in the print, bright at its rim, and nothing where the snow is whole."""
    colour, height = snow(n)
    cover = np.clip(mask * 0.8 + 0.55 * P.smooth(0.02, 0.35, P.blur(mask, n / 90)) * (1 - mask), 0, 1)
    return np.concatenate([P.shade(P.mix(colour, colour * P.rgb("#7c9ccc"), mask), height - 0.7 * mask, 2.2, 0.4), cover[..., None]], -1), None


def tracks(n):
    """One belt of a crawler."""
    y, x = np.mgrid[0:n, 0:n] / n
    belt = P.smooth(0.47, 0.41, np.abs(x - 0.5))
    cleat = P.smooth(0.30, 0.20, np.abs((y * 4 + np.abs(x - 0.5) * 1.6) % 1 - 0.5))
    return _pressed(n, belt * (0.35 + 0.65 * cleat))


def steps(n):
    """Two people went there, and one came back."""
    y, x = np.mgrid[0:n, 0:n] / n
    prints = np.zeros((n, n))
    for px, py, way in ((0.20, 0.08, 1), (0.36, 0.33, 1), (0.20, 0.58, 1), (0.36, 0.83, 1), (0.64, 0.20, -1), (0.80, 0.45, -1), (0.64, 0.70, -1),
                        (0.80, 0.95, -1)):
        down = (y - py + 0.5) % 1 - 0.5
        sole, heel = np.hypot((x - px) / 0.065, (down - 0.025 * way) / 0.055), np.hypot((x - px) / 0.05, (down + 0.055 * way) / 0.032)
        prints = np.maximum(prints, P.smooth(1.1, 0.85, np.minimum(sole, heel)))
    return _pressed(n, prints)
