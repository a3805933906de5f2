"""Cloth, leather, skin and hair as painted surfaces, and the patterns of the finer textures.

u runs around the body (front = 0.75), v upwards, both 0..1. Everything is periodic in u: no seam shows at the side.
"""
from functools import lru_cache
import numpy as np
from artkit import paint as P

FRONT = 0.75


class Cell:
    def __init__(self, name, height, width, pad, edge, seed):
        self.name, self.height, self.width, self.edge, self.seed = name, height, width, edge, seed
        self.inner = int(round(width * (edge - 2 * pad)))                 # the part that wraps once around the body
        self.shift = int(round(width * pad))
        self.u = self.wrap(np.tile((np.arange(self.inner) + 0.5) / self.inner, (height, 1)))
        self.v = np.tile(np.linspace(1, 0, height)[:, None], (1, width))

    def wrap(self, field):
        return field[:, (np.arange(self.width) - self.shift) % self.inner]

    def noise(self, scale, salt=0, falloff=1.6, stretch=(1, 1)):
        """Clouds around the body; scale = blobs around it."""
        return self.wrap(_noise(self.height, self.inner, scale, self.seed * 31 + salt, falloff, stretch))

    def around(self, at):
        """Distance from a line that runs upwards at u = at, 0..0.5."""
        return np.abs((self.u - at + 0.5) % 1 - 0.5)


@lru_cache(256)
def _noise(height, width, scale, seed, falloff, stretch):
    return P.noise((height, width), scale, seed, falloff, stretch)


def band(x, at, half, soft=0.01):
    return P.smooth(half + soft, half, np.abs(x - at))


# ---------- surfaces ----------

# where cloth is creased: (height, reach, strength)
CREASES = dict(shirt=((0.16, 0.20, 1.0), (0.75, 0.12, 0.35)), sleeve=((0.46, 0.16, 1.0), (0.08, 0.10, 0.9), (0.85, 0.10, 0.5)),
               trousers=((0.36, 0.10, 1.0), (0.05, 0.09, 1.2), (0.86, 0.10, 0.7)), vest=((0.10, 0.12, 0.4),), scarf=((0.5, 0.6, 1.3),),
               pack=((0.5, 0.5, 0.5),))


def surface(cell, colours, body, blush):
    """The plain painted surface of a cell, light from above."""
    u, v, name = cell.u, cell.v, cell.name
    dark, mid, light, _ = colours
    t = 0.14 + 0.70 * v + (cell.noise(3, 1, 3.0) - 0.5) * 0.16
    if name in CREASES:
        slope = np.gradient(cell.noise(3, 2, 3.2, (1, 0.5)), axis=0) * cell.height * 0.030
        t = t + slope * sum(k * np.exp(-((v - at) / reach) ** 2) for at, reach, k in CREASES[name])
    if name in ("hair", "beard"):
        strands = cell.noise(4, 3, 2.6, (0.10, 1.1)) - 0.5
        t = 0.22 + 0.42 * v + strands * 0.62 + 0.22 * np.exp(-((v + strands * 0.2 - 0.70) / 0.09) ** 2)
    if name == "face" and body in OPEN_FACES:
        t = 0.45 + 0.30 * v + (cell.noise(3, 1, 3.0) - 0.5) * 0.05
    if name in ("metal", "gold"):
        t = 0.22 + 0.46 * v + 0.40 * np.exp(-((v - 0.70) / 0.09) ** 2) - 0.26 * np.exp(-((v - 0.52) / 0.08) ** 2)
    if name == "lens":
        t = 0.05 + 0.55 * v + 0.75 * (np.abs((u * 0.9 + v * 0.5) % 0.5 - 0.2) < 0.05)
    col = P.ramp(np.clip(t, 0, 1), dark if name != "lens" else dark * 0.35, mid, light)
    draw = dict(face=_face, skin=None, shirt=_shirt, trousers=_trousers, vest=_webbing, sleeve=_sleeve, hat=_panels, boots=_scuffs).get(name)
    return draw(cell, col, body, P.rgb(blush)) if draw else col


def _line(col, mask, strength=0.42):
    """A seam: a dark groove with a light lip below it."""
    lip = np.roll(mask, 2, axis=0) * (1 - mask)
    return col * (1 - strength * mask)[..., None] + 0.10 * lip[..., None]


def _stitches(cell, along, count):
    return (np.sin(along * count * 2 * np.pi) > -0.2).astype(float)


def _shirt(cell, col, body, _):
    front = cell.around(FRONT)
    col = _line(col, band(front, 0, 0.0045, 0.002))
    col = _line(col, band(cell.around(0.0), 0, 0.003, 0.002) + band(cell.around(0.5), 0, 0.003, 0.002), 0.3)
    return _line(col, band(cell.v, 0.66, 0.006, 0.004) * (cell.around(0.25) < 0.22), 0.28)


def _sleeve(cell, col, body, _):
    return _line(_line(col, band(cell.v, 0.115, 0.007, 0.004)), band(cell.around(0.25), 0, 0.006, 0.003), 0.25)


def _trousers(cell, col, body, _):
    col = _line(col, band(cell.around(0.0), 0, 0.005, 0.003) + band(cell.around(0.5), 0, 0.005, 0.003), 0.34)
    knee = band(cell.around(FRONT), 0, 0.15, 0.006) * band(cell.v, 0.36, 0.085, 0.004)
    rim = knee - band(cell.around(FRONT), 0, 0.142, 0.006) * band(cell.v, 0.36, 0.078, 0.004)
    return _line(col * (1 + 0.06 * knee)[..., None], np.clip(rim, 0, 1), 0.35)


def _webbing(cell, col, body, _):
    """Rows of sewn loops, as on a load vest; the masked one wears a coat instead."""
    if body == 8:
        return _line(col, band(cell.around(FRONT), 0.03, 0.0045, 0.002))
    for at in (0.24, 0.42, 0.60):
        row = band(cell.v, at, 0.050, 0.006)
        loops = 0.5 + 0.5 * _stitches(cell, cell.u, 18)
        col = col * (1 + row * (0.10 * loops - 0.02))[..., None]
        col = _line(col, band(cell.v, at - 0.056, 0.006, 0.004), 0.34)
    return col


def _panels(cell, col, body, _):
    for at in (0.0, 0.25, 0.5, 0.75):
        col = _line(col, band(cell.around(at), 0, 0.0035, 0.002), 0.26)
    return col * (0.82 + 0.18 * P.smooth(0.0, 0.14, cell.v))[..., None]


def _scuffs(cell, col, body, _):
    return col * (0.90 + 0.16 * P.smooth(0.40, 0.62, cell.noise(7, 9)))[..., None]


# Faces that nothing hides are evenly lit
OPEN_FACES = (2, 4, 6)

# Faces: strength of the cheeks' red, of the stubble, of the shade under the goggles
FACES = [(0.45, 0.0, 0.5), (0.0, 0.0, 0.1), (0.40, 0.35, 0.5), (0.30, 0.0, 0.1), (0.50, 0.55, 0.5), (0.45, 0.0, 0.1), (0.75, 0.25, 0.5),
         (0.3, 0.0, 0.5)]


def _face(cell, col, body, blush):
    red, stubble, shade = FACES[body - 1]
    v, front = cell.v, cell.around(FRONT)
    cheeks = np.exp(-(((front - 0.115) / 0.045) ** 2 + ((v - 0.33) / 0.085) ** 2)) + 0.5 * np.exp(-((front / 0.03) ** 2 + ((v - 0.36) / 0.06) ** 2))
    col = P.mix(col, blush, np.clip(red * cheeks, 0, 1))
    jaw = P.smooth(0.34, 0.20, v) * P.smooth(0.30, 0.24, front) + 0.6 * np.exp(-((front / 0.07) ** 2 + ((v - 0.27) / 0.03) ** 2))
    col = P.mix(col, P.rgb("#4c3c40"), np.clip(stubble * jaw, 0, 0.7))
    under = np.exp(-((v - 0.475) / 0.05) ** 2) * P.smooth(0.26, 0.16, front)
    col = col * (1 - 0.30 * shade * under)[..., None]
    if body == 2:                                        # freckles
        for x, y, size in np.random.default_rng(5).uniform((-0.125, 0.345, 0.0022), (0.125, 0.425, 0.0036), (34, 3)):
            spot = np.hypot(cell.u - FRONT - x, (v - y) * cell.height / cell.inner)
            col = P.mix(col, P.rgb("#c07850"), 0.6 * P.smooth(size + 0.0015, size, spot))
    if body == 7:                                        # wrinkles of a long life
        lines = sum(band(v + 0.012 * np.cos(front * 30), at, 0.005, 0.006) for at in (0.72, 0.765, 0.81)) * P.smooth(0.16, 0.10, front)
        col = col * (1 - 0.20 * np.clip(lines, 0, 1))[..., None]
    if body == 5:                                        # an old scar
        scar = band(front - 0.11 - (v - 0.8) * 0.10, 0, 0.006, 0.004) * band(v, 0.80, 0.12, 0.02) * (cell.u > FRONT)
        col = P.mix(col, P.rgb("#f0c0a8"), np.clip(scar, 0, 1) * 0.8)
    return col


# ---------- patterns: (cell, painted surface, inks) -> surface ----------

def _ink(col, ink, mask, strength=1.0):
    """Dye keeps the light and the folds of the cloth."""
    grey = col @ np.array([0.30, 0.59, 0.11])
    lum = np.clip(grey / max(float(np.median(grey)), 0.05), 0.35, 1.55)
    return P.mix(col, np.clip(ink * (0.30 + 0.70 * lum[..., None]), 0, 1), np.clip(mask, 0, 1) * strength)


def camo(cell, col, inks):
    fields = (cell.noise(5, 11, 2.8, (0.7, 1.2)), cell.noise(6, 12, 2.8, (0.7, 1.2)), 1 - cell.noise(5, 11, 2.8, (0.7, 1.2)))
    for ink, field, level in zip(inks, fields, (0.56, 0.60, 0.66)):
        col = _ink(col, ink, P.smooth(level, level + 0.02, field))
    return col


def jungle(cell, col, inks):
    for i, (ink, level) in enumerate(zip(inks, (0.58, 0.68, 0.64))):
        col = _ink(col, ink, P.smooth(level, level + 0.03, cell.noise(8, 21 + i, 3.2, (0.32, 1.5))))
    return col


def tiger(cell, col, inks):
    wave = cell.v * (7 if cell.height > 200 else 4) + (cell.noise(3, 31, 2.2) - 0.5) * 1.5 + 0.10 * np.cos(cell.around(FRONT) * 12)
    stripe = np.abs((wave % 1) - 0.5)
    width = 0.10 + 0.16 * P.smooth(0.10, 0.34, cell.around(FRONT)) * cell.noise(5, 33, 2)
    col = _ink(col, inks[1], P.smooth(0.15, 0.08, cell.around(FRONT)) if cell.name == "shirt" else np.zeros_like(stripe))
    return _ink(col, inks[0], P.smooth(width + 0.02, width, stripe) * P.smooth(0.02, 0.10, cell.around(FRONT)))


def hazard(cell, col, inks):
    """Slanted bars in a band."""
    bars = P.smooth(0.0, 0.06, np.abs(((cell.u * 12 + cell.v * cell.height / cell.inner * 12) % 1) - 0.5) - 0.24)
    zone = band(cell.v, dict(sleeve=0.28, trousers=0.56, shirt=0.44).get(cell.name, 0.16), 0.070, 0.004)
    return _ink(_ink(col, inks[0], zone), inks[1], zone * bars)


def rust(cell, col, inks):
    patches = cell.noise(5, 41, 2.6)
    return _ink(_ink(col, inks[1], P.smooth(0.60, 0.72, 1 - patches), 0.6), inks[0], P.smooth(0.60, 0.66, patches), 0.75)


def windows(cell, col, inks):
    """A skyline at night: lit windows, denser towards the ground."""
    columns, rows = 28, int(28 * cell.height / cell.inner)
    x, y = np.floor(cell.u * columns).astype(int), np.floor(cell.v * rows).astype(int)
    lots = np.random.default_rng(cell.seed).random((3, columns, rows + 1))
    tall = 0.25 + 0.65 * np.random.default_rng(cell.seed + 1).random(columns // 4 + 1)[x // 4]
    pane = (np.abs(cell.u * columns % 1 - 0.5) < 0.28) & (np.abs(cell.v * rows % 1 - 0.5) < 0.32) & (cell.v < tall) & (x % 4 != 3)
    lit = pane * (lots[0][x, y] < 0.62)
    col = col * np.where(cell.v < tall, 0.80, 1.0)[..., None]
    for ink, share in ((inks[0], lots[1][x, y] < 0.5), (inks[1], lots[1][x, y] >= 0.5)):
        col = P.mix(col, ink, lit * share * (0.55 + 0.45 * lots[2][x, y]))
    return col


def diamonds(cell, col, inks):
    n = 12
    a, b = cell.u * n, cell.v * n * cell.height / cell.inner
    a = a + 0.5 * (np.floor(b) % 2)
    small = P.smooth(0.20, 0.15, np.abs(a % 1 - 0.5) * 1.2 + np.abs(b % 1 - 0.5))
    return _ink(_hem(cell, col, inks[0]), inks[0], small)


def _hem(cell, col, ink, wide=0.030):
    line = band(cell.v, 0.055, wide, 0.004) + band(cell.v, 0.93, wide * 0.7, 0.004) * (cell.name != "trousers")
    return _ink(col, ink, line)


def trim(cell, col, inks):
    """Golden cords along hems and seams."""
    sides = band(cell.around(0.0), 0, 0.016, 0.004) + band(cell.around(0.5), 0, 0.016, 0.004)
    cords = sides if cell.name in ("trousers", "sleeve") else band(cell.around(FRONT), 0.045, 0.008, 0.003)
    bars = band(cell.around(FRONT), 0, 0.045, 0.004) * band((cell.v * 7) % 1, 0.5, 0.10, 0.03) if cell.name == "shirt" else 0
    return _ink(_hem(cell, col, inks[0]), inks[0], cords + bars)


def bones(cell, col, inks):
    """The skeleton of the wearer, as on a carnival costume."""
    v, front, mask = cell.v, cell.around(FRONT), 0
    if cell.name in ("shirt", "vest"):
        for at in (0.30, 0.42, 0.54, 0.66, 0.78):
            mask = mask + band(v + 0.9 * front ** 1.4, at + 0.06, 0.026, 0.006) * P.smooth(0.20, 0.18, front) * P.smooth(0.018, 0.022, front)
        mask = mask + band(front, 0, 0.014, 0.004) * band(v, 0.5, 0.36, 0.01) * band((v * 12) % 1, 0.5, 0.36, 0.05)
    if cell.name in ("trousers", "sleeve"):
        for low, high in ((0.06, 0.32), (0.40, 0.82)) if cell.name == "trousers" else ((0.14, 0.42), (0.50, 0.86)):
            side = front if cell.name == "trousers" else np.minimum(front, cell.around(0.25))
            middle, half = (low + high) / 2, (high - low) / 2
            knob = np.exp(-((np.abs(v - middle) - half * 0.90) / 0.030) ** 2)
            mask = mask + band(side, 0, 0.035 + 0.040 * knob, 0.006) * band(v, middle, half, 0.006)
    return _ink(col, inks[0], np.clip(mask, 0, 1)) if np.ndim(mask) else _hem(cell, col, inks[0], 0.02)


def candy(cell, col, inks):
    k = cell.height / cell.inner
    swirl = (cell.u * 8 + cell.v * 8 * k) % 1
    col = _ink(col, inks[0], band(swirl, 0.5, 0.20, 0.02))
    return _ink(col, inks[1], band(swirl, 0.5, 0.055, 0.02))


ALL = dict(camo=camo, jungle=jungle, tiger=tiger, hazard=hazard, rust=rust, windows=windows, diamonds=diamonds, trim=trim, bones=bones, candy=candy)


def with_edge(cell, col, colours):
    """The strip at the right to which bevels are mapped: bright where an edge looks up."""
    dark, mid, light, edge = colours
    lit = P.ramp(P.smooth(0.1, 0.95, cell.v), (dark + mid) / 2, light, edge)
    x = np.tile((np.arange(cell.width) + 0.5) / cell.width, (cell.height, 1))
    return np.where((x > cell.edge)[..., None], lit, col)
