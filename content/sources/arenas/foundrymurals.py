"""What the foundry's people painted on walls, cloth and boards: their goal, their strike, the way to the soup. One sees the wall through it."""
from math import cos, pi, sin
import numpy as np
from artkit import paint as P
from .harbourmarks import BARS
from .templemurals import Mural

SIZE, CELL = 2048, 128
# name: column, row, width, height in cells; the first row is on top
PLACES = dict(
    goal=(0, 0, 8, 4), crew=(8, 0, 8, 4), strike=(0, 4, 8, 3), hours=(8, 4, 8, 3), overalls=(0, 7, 8, 3), tally=(8, 7, 4, 2), accidents=(12, 7, 4, 2),
    derby=(8, 9, 2, 3), load=(10, 9, 2, 3), soup=(12, 9, 2, 3), kitten=(14, 9, 2, 3),
    to_yard=(0, 10, 2, 2), to_saws=(2, 10, 2, 2), to_rails=(4, 10, 2, 2), to_dock=(6, 10, 2, 2), to_fire=(0, 12, 2, 2), to_soup=(2, 12, 2, 2),
    to_pitch=(4, 12, 2, 2), beds=(6, 12, 2, 2), hound=(0, 14, 8, 2), anvil=(8, 12, 4, 4), imp=(12, 12, 4, 4),
)
INK, CHALK, RED, AMBER, BLUE, GREEN, TAN, SKIN = "#1c1c24", "#f2ead8", "#c8342a", "#f2b01e", "#2c68ac", "#3c9058", "#c89a5c", "#d89c70"
DIGITS = {"0": "abcdef", "3": "abgcd", "4": "fgbc", "5": "afgcd", "8": "abcdefg"}
FLAME = ((0.5, 0.05), (0.72, 0.36), (0.80, 0.30), (0.92, 0.62), (0.76, 0.95), (0.24, 0.95), (0.08, 0.64), (0.26, 0.42), (0.34, 0.52))


class Painting(Mural):
    cell = CELL

    def __init__(self, name, seed):
        super().__init__(name, seed, PLACES)
        self.wide, self.high = PLACES[name][2:]

    def line(self, colour, a, b, thick=0.1):
        """From one point to another, with round ends."""
        (ax, ay), (bx, by) = ((x * CELL, y * CELL) for x, y in (a, b))
        along = np.clip(((self.x - ax) * (bx - ax) + (self.y - ay) * (by - ay)) / ((bx - ax) ** 2 + (by - ay) ** 2), 0, 1)
        return self.fill(np.hypot(self.x - ax - along * (bx - ax), self.y - ay - along * (by - ay)) - thick * CELL / 2, colour)

    def digit(self, number, x, y, colour, wide=0.7, high=1.2):
        for bar in DIGITS[number]:
            x0, y0, x1, y1 = BARS[bar]
            self.part(x + x0 * wide, y + y0 * high, x + x1 * wide, y + y1 * high, colour)
        return self

    def flame(self, x, y, size, colour):
        return self.shape(colour, *((x + (u - 0.5) * size, y + (v - 0.5) * size) for u, v in FLAME))

    def ball(self, x, y, r):
        self.dot(x, y, r + 0.03, INK).dot(x, y, r, CHALK).dot(x, y, r * 0.34, INK)
        for k in range(5):
            t = k * 2 * pi / 5 + 0.3
            self.dot(x + cos(t) * r * 0.8, y + sin(t) * r * 0.8, r * 0.2, INK)
        return self

    def bowl(self, x, y, size, colour=CHALK):
        """Steaming."""
        self.shape(colour, (x - size, y), (x + size, y), (x + size * 0.55, y + size * 0.75), (x - size * 0.55, y + size * 0.75))
        for k in (-0.5, 0, 0.5):
            self.line(colour, (x + k * size - 0.05, y - 0.12), (x + k * size + 0.05, y - size * 0.8), 0.07)
        return self

    def spanner(self, x, y, length, colour):
        self.line(colour, (x, y), (x, y + length), 0.22).dot(x, y, 0.34, colour)
        return self.part(x - 0.11, y - 0.5, x + 0.11, y - 0.04, self.under)


def goal():
    """Their own goal, drawn with a broom; balls and bets have left their marks."""
    m = Painting("goal", 1)
    for k in range(1, 14):
        m.line(CHALK, (0.5 + k * 0.5, 0.6), (0.5 + k * 0.5, 4), 0.035)
    for k in range(1, 7):
        m.line(CHALK, (0.5, 0.5 + k * 0.5), (7.5, 0.5 + k * 0.5), 0.035)
    m.px *= 0.6
    m.line(CHALK, (0.5, 0.5), (7.5, 0.5), 0.24).line(CHALK, (0.5, 0.5), (0.5, 4.2), 0.24).line(CHALK, (7.5, 0.5), (7.5, 4.2), 0.24)
    for x, y in ((1.35, 1.3), (6.65, 1.3)):
        m.dot(x, y, 0.58, RED).dot(x, y, 0.42, CHALK).dot(x, y, 0.26, RED)
    for x, y, r in ((3.1, 2.9, 0.24), (4.9, 1.9, 0.22), (2.2, 3.3, 0.2), (5.6, 3.1, 0.24), (4.0, 1.2, 0.2)):
        m.fill(m.circle(x * CELL, y * CELL, r * CELL), "#4c4034", alpha=0.55)
    return m.worn(0.45).faded(3)


def crew():
    """Three of them before the rising sun."""
    m = Painting("crew", 2)
    m.part(0, 0, 8, 4, "#2c7080")
    for k in range(17):
        t, u = pi + k * pi / 16 - 0.06, pi + k * pi / 16 + 0.06
        m.shape("#e8a040", (4, 3.2), (4 + cos(t) * 6, 3.2 + sin(t) * 6), (4 + cos(u) * 6, 3.2 + sin(u) * 6))
    m.dot(4, 3.0, 1.95, "#f6c85c").dot(4, 3.0, 1.6, "#f08c34")
    for x, top, wide in ((0.5, 1.5, 0.34), (1.15, 1.9, 0.3), (6.7, 1.3, 0.36), (7.35, 1.8, 0.3)):
        m.shape("#243448", (x, 4), (x + 0.05, top), (x + wide - 0.05, top), (x + wide, 4)).part(x + 0.03, top + 0.2, x + wide - 0.03, top + 0.36, RED)
        for k in range(3):
            m.dot(x + wide / 2 + 0.16 * k, top - 0.2 - 0.24 * k, 0.15 + 0.05 * k, CHALK)
    m.part(0, 3.4, 8, 4, "#243448")
    for x, y, hat, skin, coat in ((2.75, 2.5, BLUE, "#a86a44", "#c84c30"), (5.25, 2.5, CHALK, SKIN, "#3c8058"), (4.0, 2.2, AMBER, "#7c4c34", "#2c5c9c")):
        m.shape(coat, (x - 0.85, 4), (x - 0.62, y + 0.8), (x + 0.62, y + 0.8), (x + 0.85, 4)).part(x - 0.2, y + 0.4, x + 0.2, y + 0.95, skin)
        m.dot(x, y + 0.1, 0.48, skin).shape(hat, (x - 0.52, y - 0.05), (x - 0.42, y - 0.42), (x, y - 0.6), (x + 0.42, y - 0.42),
                                            (x + 0.52, y - 0.05)).part(x - 0.64, y - 0.1, x + 0.64, y + 0.02, hat)
        for s in (-0.17, 0.17):
            m.dot(x + s, y + 0.16, 0.055, INK)
        m.part(x - 0.14, y + 0.34, x + 0.14, y + 0.39, INK)
    return m.flaked(0.1)


def strike():
    """Hung up on the day when the people left."""
    m = Painting("strike", 3)
    m.part(0, 0, 8, 3, RED).part(0.14, 0.14, 7.86, 0.26, CHALK).part(0.14, 2.74, 7.86, 2.86, CHALK)
    m.under = RED
    m.spanner(4.0, 0.72, 1.2, CHALK)
    for k in range(4):
        m.part(3.46 + k * 0.27, 1.18, 3.70 + k * 0.27, 1.78, AMBER, 0.1)
    m.part(3.40, 1.62, 4.56, 1.98, AMBER, 0.14).shape(AMBER, (3.62, 1.9), (4.38, 1.9), (4.5, 2.74), (3.5, 2.74))
    for s in (-1, 1):
        for k, hat in enumerate((AMBER, CHALK, BLUE)):
            x = 4 + s * (1.45 + k * 0.85)
            m.shape(INK, (x - 0.42, 2.74), (x - 0.28, 1.86), (x + 0.28, 1.86), (x + 0.42, 2.74)).dot(x, 1.56, 0.28, SKIN).shape(hat, (x - 0.34, 1.5),
                (x - 0.2, 1.2), (x + 0.2, 1.2), (x + 0.34, 1.5))
            m.line(SKIN, (x + s * 0.3, 1.95), (x + s * 0.42, 1.2), 0.16)
    m.px[..., :3] *= (0.88 + 0.16 * np.sin(m.x / CELL * 2.6 + 0.5 * np.sin(m.y / CELL)))[..., None]
    return m.faded(2)


def hours():
    """What they asked for: eight to work, eight to sleep, eight to play."""
    m = Painting("hours", 4)
    m.part(0, 0, 8, 3, CHALK)
    for i, colour in enumerate(("#e08430", BLUE, GREEN)):
        x = 0.2 + i * 2.6
        m.part(x, 0.22, x + 2.4, 2.78, colour, 0.12).digit("8", x + 0.2, 0.7, CHALK, 0.85, 1.6)
    m.under = "#e08430"
    m.spanner(2.0, 0.95, 1.2, CHALK)
    m.dot(4.55, 1.5, 0.52, CHALK).dot(4.76, 1.36, 0.44, BLUE).ball(7.1, 1.5, 0.5)
    m.px[..., :3] *= (0.90 + 0.12 * np.sin(m.x / CELL * 2.2 + 1))[..., None]
    return m.faded(2)


def overalls():
    """The washing of the last shift; nobody has taken it in."""
    m = Painting("overalls", 5)
    for i in range(16):
        sag = lambda k: 0.14 + 0.34 * 4 * (k / 16) * (1 - k / 16)
        m.line(INK, (i / 2, sag(i)), (i / 2 + 0.5, sag(i + 1)), 0.05)
    for x, colour in ((1.0, BLUE), (5.2, "#d8702c")):                 # with a bib
        m.shape(colour, (x, 0.4), (x + 1.0, 0.45), (x + 1.1, 2.7), (x + 0.62, 2.7), (x + 0.5, 1.6), (x + 0.38, 2.7), (x - 0.1, 2.7)).part(x + 0.3, 0.7, x + 0.7,
            1.05, CHALK)
    m.shape(CHALK, (2.5, 0.46), (4.3, 0.5), (4.5, 1.1), (4.05, 1.15), (4.05, 1.9), (2.85, 1.9), (2.85, 1.15), (2.35, 1.1))
    for k in range(4):
        m.part(2.85, 0.75 + k * 0.3, 4.05, 0.86 + k * 0.3, RED)
    for x in (6.7, 7.15):
        m.part(x, 0.38, x + 0.26, 1.0, AMBER, 0.06).part(x, 0.9, x + 0.4, 1.12, AMBER, 0.08)
    return m.faded(2)


def tally():
    """Days of the strike."""
    m = Painting("tally", 6)
    for row in range(2):
        for group in range(4 - row):
            x, y = 0.3 + group * 0.92, 0.2 + row * 0.95
            for k in range(4):
                m.line(CHALK, (x + k * 0.16, y), (x + k * 0.16 + 0.03, y + 0.62), 0.05)
            m.line(CHALK, (x - 0.1, y + 0.5), (x + 0.6, y + 0.12), 0.05)
    return m.worn(0.5).faded(2)


def accidents():
    """Days without one."""
    m = Painting("accidents", 7)
    m.part(0, 0, 4, 2, GREEN).part(0.1, 0.1, 3.9, 1.9, CHALK, 0.1).part(0.16, 0.16, 3.84, 1.84, GREEN, 0.08)
    m.dot(0.95, 1.05, 0.5, CHALK).part(0.3, 1.08, 1.6, 1.7, GREEN).part(0.32, 1.08, 1.58, 1.24, CHALK, 0.05)
    for i, number in enumerate("003"):
        m.part(1.82 + i * 0.66, 0.42, 2.42 + i * 0.66, 1.58, INK, 0.05).digit(number, 1.93 + i * 0.66, 0.55, AMBER, 0.38, 0.9)
    return m.faded(2)


def sheet(name, ground, seed):
    """A poster: paper with a rim and lines that are too small to read."""
    m = Painting(name, seed)
    m.part(0, 0, 2, 3, CHALK).part(0.08, 0.08, 1.92, 2.92, ground)
    for k in range(2):
        m.part(0.3 + 0.1 * k, 2.5 + 0.18 * k, 1.7 - 0.1 * k, 2.6 + 0.18 * k, CHALK)
    return m


def derby():
    """Furnace against saw line, on Sunday."""
    m = sheet("derby", "#246c48", 8)
    for x, colour in ((0.55, RED), (1.45, AMBER)):
        m.shape(colour, (x - 0.34, 0.3), (x + 0.34, 0.3), (x + 0.34, 0.8), (x, 1.2), (x - 0.34, 0.8))
    m.flame(0.55, 0.66, 0.5, CHALK)
    return m.dot(1.45, 0.62, 0.2, CHALK).dot(1.45, 0.62, 0.08, AMBER).ball(1.0, 1.8, 0.46).faded(2)


def load():
    """Look up!"""
    m = sheet("load", AMBER, 9)
    m.line(INK, (1.0, 0.1), (1.0, 0.7), 0.07).part(0.45, 0.7, 1.55, 1.25, INK).dot(1.0, 1.85, 0.26, INK)
    m.shape(INK, (0.6, 2.42), (0.72, 2.12), (1.28, 2.12), (1.4, 2.42))
    return m.faded(2)


def soup():
    return sheet("soup", "#b84c30", 10).bowl(1.0, 1.4, 0.62).dot(0.7, 0.5, 0.2, AMBER).faded(2)


def kitten():
    """Has anybody seen it?"""
    m = sheet("kitten", "#6c88a0", 11)
    m.dot(1.0, 1.3, 0.55, INK).shape(INK, (0.48, 1.2), (0.52, 0.5), (0.95, 0.85)).shape(INK, (1.52, 1.2), (1.48, 0.5), (1.05, 0.85))
    for s in (-0.2, 0.2):
        m.dot(1 + s, 1.25, 0.13, AMBER).dot(1 + s, 1.25, 0.05, INK)
    return m.shape("#e89c94", (0.93, 1.5), (1.07, 1.5), (1.0, 1.6)).faded(2)


def way(name, ground):
    """A sign that names a quarter by what stands there."""
    m = Painting(name, len(name))
    m.part(0, 0, 2, 2, INK).part(0.07, 0.07, 1.93, 1.93, CHALK, 0.1).part(0.15, 0.15, 1.85, 1.85, ground, 0.08)
    return m


def to_yard():
    m = way("to_yard", BLUE).part(0.35, 0.62, 1.65, 1.42, CHALK)
    for k in range(5):
        m.part(0.48 + k * 0.24, 0.72, 0.56 + k * 0.24, 1.32, BLUE)
    return m


def to_saws():
    m = way("to_saws", "#a8743c")
    for k in range(10):
        t = k * pi / 5
        m.shape(CHALK, *((1 + cos(t + d) * r, 1 + sin(t + d) * r) for d, r in ((-0.3, 0.5), (0.15, 0.72), (0.3, 0.5))))
    return m.dot(1, 1, 0.54, CHALK).dot(1, 1, 0.16, INK)


def to_rails():
    m = way("to_rails", "#6c4438").part(0.4, 0.5, 1.6, 1.15, CHALK).part(0.3, 1.5, 1.7, 1.58, CHALK)
    for x in (0.65, 1.35):
        m.dot(x, 1.3, 0.2, CHALK).dot(x, 1.3, 0.08, INK)
    return m


def to_dock():
    m = way("to_dock", RED).part(0.35, 0.55, 1.15, 1.2, CHALK).shape(CHALK, (1.2, 0.75), (1.45, 0.75), (1.66, 0.98), (1.66, 1.2), (1.2, 1.2))
    for x in (0.62, 1.4):
        m.dot(x, 1.28, 0.18, CHALK).dot(x, 1.28, 0.07, INK)
    return m


def beds():
    """Somebody lives here: knock."""
    return way("beds", "#503c74").part(0.35, 1.05, 1.65, 1.25, CHALK).part(0.35, 0.75, 0.43, 1.45, CHALK).part(1.57, 1.0, 1.65, 1.45, CHALK).part(0.5, 0.88,
        0.85, 1.05, CHALK, 0.05)


def anvil():
    """The mark of the crew, as large as a man."""
    m = Painting("anvil", 20).dot(2, 2, 1.92, CHALK).dot(2, 2, 1.74, "#d8641e")
    m.shape(CHALK, (0.5, 1.35), (1.25, 1.2), (3.2, 1.2), (3.2, 1.75), (2.5, 2.05), (2.35, 2.4), (2.85, 2.8), (2.85, 3.1), (1.15, 3.1), (1.15, 2.8), (1.65, 2.4),
            (1.55, 2.05), (1.1, 1.9))
    return m.worn(0.3).faded(2)


def imp():
    """Who keeps the fire going when nobody is here."""
    m = Painting("imp", 21).flame(2, 2.0, 3.8, INK).flame(2, 2.08, 3.5, RED).flame(2, 2.45, 2.5, AMBER)
    for s in (-1, 1):
        m.dot(2 + s * 0.5, 2.3, 0.36, CHALK).dot(2 + s * 0.42, 2.36, 0.16, INK).line(INK, (2 + s * 0.9, 1.78), (2 + s * 0.3, 1.98), 0.12)
    m.shape(INK, (1.2, 2.85), (2.8, 2.85), (2.4, 3.3), (1.6, 3.3))
    for k in range(4):
        m.shape(CHALK, (1.32 + k * 0.36, 2.85), (1.6 + k * 0.36, 2.85), (1.46 + k * 0.36, 3.06))
    return m.worn(0.25).faded(2)


def hound():
    """The longest dog in the works; a child of the night shift has drawn it along a whole container."""
    m, coat = Painting("hound", 23), "#c8743a"
    for x in (1.35, 1.75, 5.6, 6.0):
        m.line(coat, (x, 1.2), (x - 0.06, 1.72), 0.2).line(INK, (x - 0.16, 1.78), (x + 0.02, 1.78), 0.12)
    m.line(coat, (6.2, 0.95), (7.2, 0.3), 0.12).line(coat, (1.4, 1.05), (6.1, 1.05), 0.62)
    m.line("#e89c5c", (1.6, 1.24), (5.9, 1.24), 0.16).line(coat, (1.35, 0.95), (1.0, 0.62), 0.42).line(coat, (1.0, 0.68), (0.42, 0.78), 0.3)
    m.dot(0.27, 0.74, 0.1, INK).dot(0.86, 0.58, 0.09, CHALK).dot(0.84, 0.6, 0.05, INK).line("#7c3c1c", (1.2, 0.62), (1.32, 1.08), 0.22)
    m.shape(AMBER, (0.62, 0.46), (0.72, 0.2), (1.0, 0.1), (1.26, 0.22), (1.34, 0.5)).line(AMBER, (0.5, 0.47), (1.38, 0.5), 0.07)
    for k in range(3):
        m.line(RED, (2.4 + k * 1.1, 0.82), (2.4 + k * 1.1, 1.28), 0.13)
    return m.worn(0.08)


PAINTINGS = dict(
    goal=goal, crew=crew, strike=strike, hours=hours, overalls=overalls, tally=tally, accidents=accidents, derby=derby, load=load, soup=soup, kitten=kitten,
    to_yard=to_yard, to_saws=to_saws, to_rails=to_rails, to_dock=to_dock, to_fire=lambda: way("to_fire", "#e07020").flame(1, 1, 1.2, CHALK),
    to_soup=lambda: way("to_soup", GREEN).bowl(1, 1.05, 0.55),
    to_pitch=lambda: way("to_pitch", "#2c7c50").ball(1, 1, 0.55), beds=beds, anvil=anvil, imp=imp, hound=hound,
)


def picture():
    whole = np.zeros((SIZE, SIZE, 4))
    for name, (column, row, width, height) in PLACES.items():
        whole[row * CELL:(row + height) * CELL, column * CELL:(column + width) * CELL] = PAINTINGS[name]().picture()
    return np.clip(whole, 0, 1)
