"""What lies flat on the ground of the oil harbour and clings to its walls: paint, oil, tyre marks, weeds, nets. One sees the ground through it."""
import random
import numpy as np
from artkit import paint as P
from artkit.sprite import Sprite
from .worksfronts import AMBER, CHALK, INK

SIZE, CELL = 1024, 64
# name: column, row, width, height in cells; the first row is on top
PLACES = dict(
    spill=(0, 0, 4, 4), drips=(4, 0, 4, 4), tyres=(8, 0, 4, 4), hatch=(12, 0, 4, 4),
    weeds=(0, 4, 8, 2), clover=(8, 4, 4, 4), drain=(12, 4, 2, 2), manhole=(14, 4, 2, 2), leak=(12, 6, 2, 4), soot=(14, 6, 2, 4),
    tank1=(0, 6, 2, 3), tank2=(2, 6, 2, 3), tank3=(4, 6, 2, 3), tank4=(6, 6, 2, 3), ahead=(8, 8, 2, 4), stop=(10, 8, 2, 2), keep=(10, 10, 2, 2),
    net=(0, 9, 6, 4), planks=(6, 9, 2, 4), puddle_rim=(12, 10, 4, 4), moss=(0, 13, 8, 2), scraps=(8, 12, 4, 4),
)
DIGITS = dict(tank1="bc", tank2="abged", tank3="abgcd", tank4="fgbc")
BARS = dict(a=(0.14, 0.04, 0.86, 0.17), g=(0.14, 0.435, 0.86, 0.565), d=(0.14, 0.83, 0.86, 0.96), f=(0.10, 0.06, 0.32, 0.50), b=(0.68, 0.06, 0.90, 0.50),
            e=(0.10, 0.50, 0.32, 0.94), c=(0.68, 0.50, 0.90, 0.94))


class Mark(Sprite):
    cell = CELL

    def __init__(self, name, seed=1, places=PLACES):
        _, _, width, height = places[name]
        super().__init__(width * self.cell, height * self.cell)
        self.rng, self.seed = random.Random(seed), seed

    def noise(self, scale, more=0, falloff=1.8, stretch=(1, 1)):
        n = max(self.w, self.h)
        return P.noise(n, scale, self.seed * 7 + more, falloff, stretch)[:self.h, :self.w]

    def block(self, x0, y0, x1, y1, colour, r=2.0, **kw):
        return self.fill(self.box(x0 * self.w, y0 * self.h, x1 * self.w, y1 * self.h, r), colour, **kw)

    def worn(self, much=0.5):
        """Feet and wheels have taken some of the paint."""
        self.px *= (1 - P.smooth(0.50, 0.66, 0.6 * self.noise(12, 1) + 0.4 * self.noise(40, 2)) * much)[..., None] * 0.9
        return self

    def faded(self, margin=6):
        """Nothing touches the rim: neighbours in the picture would shine through."""
        edge = np.minimum(np.minimum(self.x, self.w - self.x), np.minimum(self.y, self.h - self.y))
        self.px *= P.smooth(2, margin, edge)[..., None]
        return self


def spill(name, seed, cut):
    """Oil: black in the middle, with the colours of a thin film round it."""
    m = Mark(name, seed)
    far = np.hypot(m.x / m.w - 0.5, m.y / m.h - 0.5) * 2 + 0.8 * (m.noise(4, 0, 2.8) - 0.5) + 0.10 * (m.noise(12, 3, 2.4) - 0.5)
    film = P.ramp((far * 5) % 1, "#9c5c84", "#c08a54", "#5c9080", "#4c649c", "#9c5c84")
    m.over(film, P.smooth(cut + 0.22, cut + 0.1, far) * 0.42)
    m.over(np.broadcast_to(P.rgb("#1c1614"), film.shape), P.smooth(cut + 0.08, cut - 0.05, far) * 0.86)
    m.over(P.ramp(m.noise(3, 5), "#6c4a5c", "#e09a70"), P.smooth(cut - 0.22, cut - 0.34, far) * P.smooth(0.46, 0.6, m.noise(3, 6)) * 0.45)
    return m.faded(14)


def tyres():
    """Two wheels of a lorry that turned here."""
    m = Mark("tyres", 4)
    for middle in (0.24, 0.76):
        side = np.abs(m.x / m.w - middle - 0.03 * np.sin(m.y / m.h * 3))
        tread = ((m.y / m.h * 22 + np.abs(m.x / m.w - middle) * 16) % 1) < 0.6
        m.over(np.broadcast_to(P.rgb("#221e1e"), (m.h, m.w, 3)), P.smooth(0.095, 0.075, side) * (0.32 + 0.34 * tread) * P.smooth(0.30, 0.55, m.noise(6, 2)))
    m.px *= (P.smooth(0, 0.2, m.y / m.h) * P.smooth(1, 0.8, m.y / m.h))[..., None]
    return m.faded()


def hatch():
    m = Mark("hatch", 5)
    for i in range(-4, 5):
        m.fill(np.abs((m.x - m.y) / m.w - i * 0.25) * m.w * 0.7 - 11, AMBER)
    m.px *= (np.maximum(np.abs(m.x / m.w - 0.5), np.abs(m.y / m.h - 0.5)) < 0.42)[..., None]
    return m.block(0.05, 0.05, 0.95, 0.95, AMBER, 0, width=13).worn(0.8).faded()


def weeds():
    """Grass and a few yellow flowers that grow out of the joint below a wall."""
    m = Mark("weeds", 6)
    for i in range(230):
        x, high, lean = m.rng.uniform(0.02, 0.98), m.rng.uniform(0.2, 0.95) * (0.35 + 0.65 * m.rng.random()), m.rng.uniform(-0.035, 0.035)
        foot, wide = x * m.w, m.rng.uniform(2.5, 5)
        high *= 0.55 + 0.45 * np.sin(x * 17) ** 2
        m.fill(m.poly([(foot - wide, m.h + 2), (foot + wide, m.h + 2), (foot + lean * m.w, m.h * (1 - high))]),
               m.rng.choice(("#3c5a28", "#56782e", "#7a9a3c", "#a09a4a", "#4a6a2c")))
        if i % 17 == 0:
            m.fill(m.circle(foot + lean * m.w, m.h * (1 - high) + 2, 5.5), "#f0c030")
    return m


def clover():
    """Green that has found the cracks between the slabs."""
    m = Mark("clover", 7)
    d, who = P.cells(m.w, 16, 9, 0.95)
    crack = d + 0.3 * (m.noise(14) - 0.5)
    far = np.hypot(m.x / m.w - 0.5, m.y / m.h - 0.5) * 2 + 0.5 * (m.noise(4, 2) - 0.5)
    m.over(np.broadcast_to(P.rgb("#2c2a24"), (m.h, m.w, 3)), P.smooth(0.10, 0.03, crack) * P.smooth(0.95, 0.7, far) * 0.7)
    m.over(P.ramp(m.noise(40, 4, 1.4), "#3a5424", "#5c7c30", "#8ea448"), P.smooth(0.20, 0.08, crack + 0.25 * (m.noise(30, 3) - 0.5)) * P.smooth(0.85, 0.5,
        far) * 0.9)
    return m.faded()


def drain():
    m = Mark("drain", 8).block(0.04, 0.04, 0.96, 0.96, "#6c6c72", 6).block(0.12, 0.12, 0.88, 0.88, "#141418", 3)
    for i in range(6):
        m.block(0.14 + i * 0.125, 0.12, 0.21 + i * 0.125, 0.88, None, 2, grad=("#8c8c92", "#54545a"))
    return m.block(0.12, 0.47, 0.88, 0.54, "#6c6c72", 0).faded(3)


def manhole():
    m = Mark("manhole", 9)
    m.fill(m.circle(64, 64, 60), "#2c2c32").fill(m.circle(64, 64, 55), None, grad=("#8a8078", "#5c5450"))
    pattern = ((m.x // 12 + m.y // 12) % 2 == 0) & (m.circle(64, 64, 46) < 0)
    m.over(np.broadcast_to(P.rgb("#403a38"), (m.h, m.w, 3)), pattern * 0.6)
    return m.fill(np.abs(m.circle(64, 64, 50)) - 1.5, "#403a38").fill(m.circle(64, 64, 13), "#7c746c").fill(m.circle(64, 64, 6), "#2c2c32")


def streaks(name, seed, colour):
    """Has run down from something above."""
    m = Mark(name, seed)
    down = m.y / m.h
    run = P.smooth(0.42, 0.72, m.noise(10, 1, 1.6, (1, 9)) + 0.25 * (1 - down) - 0.5 * np.abs(m.x / m.w - 0.5))
    m.over(np.broadcast_to(P.rgb(colour), (m.h, m.w, 3)), run * P.smooth(1, 0.25, down) * 0.72)
    return m.faded(10)


def number(name):
    m = Mark(name, 12)
    for bar in DIGITS[name]:
        m.block(*BARS[bar], CHALK, 0)
    for y in (0.28, 0.72):                                   # the bridges of a stencil
        m.px *= (np.abs(m.y / m.h - y) > 0.012)[..., None]
    return m.worn(0.75).faded(3)


def ahead():
    m = Mark("ahead", 13).block(0.40, 0.34, 0.60, 0.97, CHALK, 0)
    return m.fill(m.poly([(0.5 * m.w, 0.03 * m.h), (0.92 * m.w, 0.36 * m.h), (0.08 * m.w, 0.36 * m.h)]), CHALK).worn(0.7).faded(3)


def stop():
    m = Mark("stop", 14)
    m.fill(np.abs(m.circle(64, 64, 50)) - 7, "#d84a34").fill(np.maximum(np.abs(m.x - m.y) * 0.7 - 7, m.circle(64, 64, 48)), "#d84a34")
    return m.worn(0.7).faded()


def keep():
    """A flame in a triangle, sprayed through a stencil."""
    m = Mark("keep", 15)
    m.fill(np.abs(m.poly([(64, 8), (120, 112), (8, 112)]) + 7) - 6, AMBER)
    return m.fill(m.poly([(64, 42), (76, 62), (84, 60), (86, 84), (74, 100), (54, 100), (42, 84), (48, 66), (56, 70)]), AMBER).worn(0.6).faded(3)


def net():
    """Hung up to dry, with its floats along the upper rope."""
    m = Mark("net", 16)
    sag = 26 * np.sin(m.x / m.w * np.pi * 3) ** 2
    u, v = (m.x + (m.y + sag)) / 15, (m.x - (m.y + sag)) / 15
    thread = np.minimum(np.abs(u % 1 - 0.5), np.abs(v % 1 - 0.5))
    inside = (m.y > 14 + sag * 0.3) & (m.y < m.h - 40 + sag) & (m.x > 6) & (m.x < m.w - 6)
    m.over(P.ramp(m.noise(5), "#2c6c64", "#4c9484", "#78a890"), P.smooth(0.14, 0.07, thread) * inside)
    m.over(np.broadcast_to(P.rgb("#c8a870"), (m.h, m.w, 3)), P.smooth(4, 2.5, np.abs(m.y - 14 - sag * 0.3)) * (m.x > 6) * (m.x < m.w - 6))
    for i in range(9):
        x = 22 + i * 42
        m.fill(m.circle(x, 14 + 0.3 * 26 * np.sin(x / m.w * np.pi * 3) ** 2, 8), ("#e8742c", "#f0e8d8")[i % 2])
    return m


def planks():
    """Boards over a soft place."""
    m = Mark("planks", 17)
    for i in range(5):
        x, y0, y1 = 0.03 + i * 0.19, m.rng.uniform(0.01, 0.05), m.rng.uniform(0.94, 0.99)
        m.block(x + 0.012, y0 + 0.01, x + 0.185, y1 + 0.008, INK, 1, alpha=0.5).block(x, y0, x + 0.165, y1, None, 2,
            grad=m.rng.choice((("#a88458", "#8a6844"), ("#94744c", "#7c5c3c"))))
        m.fill(m.circle((x + 0.08) * m.w, 0.09 * m.h, 2.5), INK).fill(m.circle((x + 0.08) * m.w, 0.90 * m.h, 2.5), INK)
    m.px[..., :3] *= (0.78 + 0.4 * m.noise(24, 1, 1.5, (1, 9)))[..., None]
    return m.faded(3)


def rim():
    """Where water has stood and dried."""
    m = Mark("puddle_rim", 18)
    far = np.hypot(m.x / m.w - 0.5, m.y / m.h - 0.5) * 2 + 0.5 * (m.noise(4, 0, 2.6) - 0.5)
    m.over(np.broadcast_to(P.rgb("#3c342e"), (m.h, m.w, 3)), P.smooth(0.8, 0.55, far) * 0.42)
    m.over(np.broadcast_to(P.rgb("#e0d4c0"), (m.h, m.w, 3)), P.smooth(0.04, 0.0, np.abs(far - 0.74)) * 0.35)
    return m.faded(14)


def moss():
    """Damp green along the foot of a wall, seen from above."""
    m = Mark("moss", 19)
    from_wall = m.y / m.h + 0.7 * (m.noise(9) - 0.5)
    m.over(np.broadcast_to(P.rgb("#38322a"), (m.h, m.w, 3)), P.smooth(0.95, 0.35, from_wall) * 0.5)
    m.over(P.ramp(m.noise(50, 2, 1.4), "#3c5626", "#60802f", "#94a84c"), P.smooth(0.55, 0.30, from_wall + 0.3 * (m.noise(30, 4) - 0.5)) * 0.9)
    edge = np.minimum(m.x, m.w - m.x)
    m.px *= P.smooth(2, 40, edge)[..., None]
    return m


def scraps():
    """Paper, straps and a glove."""
    m = Mark("scraps", 20)
    for _ in range(7):
        x, y, t = m.rng.uniform(0.12, 0.88) * m.w, m.rng.uniform(0.12, 0.88) * m.h, m.rng.uniform(0, 3.1)
        a, b = m.rng.uniform(7, 20), m.rng.uniform(5, 15)
        c, s = np.cos(t), np.sin(t)
        corners = [(x + c * px - s * py, y + s * px + c * py) for px, py in ((-a, -b), (a, -b), (a, b), (-a, b))]
        m.fill(m.poly([(px + 2, py + 3) for px, py in corners]), INK, alpha=0.45).fill(m.poly(corners), m.rng.choice((CHALK, "#d8c8a4", "#c89c64", "#7ca4b4")))
    for _ in range(3):
        x, y, t = m.rng.uniform(0.2, 0.8) * m.w, m.rng.uniform(0.2, 0.8) * m.h, m.rng.uniform(0, 3.1)
        m.fill(np.maximum(np.abs((m.x - x) * np.sin(t) - (m.y - y) * np.cos(t)) - 2.2, np.abs((m.x - x) * np.cos(t) + (m.y - y) * np.sin(t)) - 34), "#2c5c9c")
    return m.faded()


MARKS = dict(
    spill=lambda: spill("spill", 2, 0.62), drips=lambda: spill("drips", 11, 0.34), tyres=tyres, hatch=hatch, weeds=weeds, clover=clover, drain=drain,
    manhole=manhole,
    leak=lambda: streaks("leak", 10, "#5c3420"), soot=lambda: streaks("soot", 21, "#1c1a1c"), **{name: lambda name=name: number(name) for name in DIGITS},
    ahead=ahead, stop=stop, keep=keep,
    net=net, planks=planks, puddle_rim=rim, moss=moss, scraps=scraps,
)


def picture():
    whole = np.zeros((SIZE, SIZE, 4))
    for name, (column, row, width, height) in PLACES.items():
        whole[row * CELL:(row + height) * CELL, column * CELL:(column + width) * CELL] = MARKS[name]().picture()
    return np.clip(whole, 0, 1)
