"""What lies behind texts: panels, tiles, bars, buttons. Corners are cut at the top left and the bottom right, as everywhere."""
import numpy as np

from artkit.sprite import AMBER, INK, NIGHT, STEEL, Sprite

from .glyphs import GLYPHS
from .pen import Pen


def tile(w, h, tones=("#2c3950", "#192130"), edge=STEEL, lit=None, cut=0.16, margin=4):
    """A flat plate; lit ones glow in the given colour."""
    s = Sprite(w, h)
    d = s.cut(margin, margin, w - margin, h - margin, min(w, h) * cut)
    s.glow(d, lit or "#000000", margin * 1.6, 0.9 if lit else 0.45)
    s.fill(d, None, 0.95, grad=tones)
    s.fill(np.maximum(d, s.y - h * 0.45), "#ffffff", 0.05)
    return s.fill(d, lit or edge, 0.95, width=2)


def bar(w, h, edge=True):
    """A frame for a filling."""
    s = Sprite(w, h)
    d = s.cut(2, 2, w - 2, h - 2, h * 0.3)
    s.fill(d, INK, 0.75)
    return s.fill(d, "#93a9c8", 0.8, width=1.6) if edge else s


def solid(w, h, colour="#ffffff", cut=0.3):
    s = Sprite(w, h)
    return s.fill(s.cut(1, 1, w - 1, h - 1, h * cut), colour)


def lamp(colour, size=96):
    s = Sprite(size, size)
    p = Pen(s, size)
    s.glow(p.disc(32, 32, 20), colour, size * 0.2, 0.7)
    s.fill(p.disc(32, 32, 22), INK)
    s.fill(p.disc(32, 32, 19), colour)
    return s.fill(p.disc(26, 25, 7), "#ffffff", 0.45, soft=size * 0.03)


def slot(w, h, lit=False):
    return tile(w, h, ("#3a4a64", "#222c3d") if lit else ("#202a3b", "#121825"), lit=AMBER if lit else None)


def cup_in(colour, size=64):
    s = Sprite(size, size)
    d = GLYPHS["cup"](Pen(s, size))
    s.glow(d, "#000000", 5, 0.5, 2)
    s.fill(d, None, grad=colour)
    return s.fill(d, "#ffffff", 0.5, width=1.4)


def day_card(tones, edge, w=160, h=200):
    s = tile(w, h, tones, edge, cut=0.12)
    s.fill(s.box(14, 14, w - 14, 46, 3), "#000000", 0.28)
    return s


def frame(size=64):
    """Nine parts: keep 20 pixels at every side."""
    s = Sprite(size, size)
    d = s.cut(3, 3, size - 3, size - 3, 12)
    s.fill(d, NIGHT, 0.9)
    return s.fill(d, AMBER, 0.9, width=2)


def glass(size, round=False):
    """Dark glass behind the map."""
    s = Sprite(size, size)
    d = s.circle(size / 2, size / 2, size / 2 - 6) if round else s.box(6, 6, size - 6, size - 6, size * 0.04)
    s.glow(d, "#000000", 6, 0.6)
    s.fill(d, "#0e1622", 0.82)
    s.fill(d, "#5b7291", 0.9, width=3)
    return s.fill(d + 4, "#ffffff", 0.08, width=2)


def separator(w=512, h=4):
    s = Sprite(w, h)
    s.over(np.ones((h, w, 3)), np.clip(np.sin(s.x / w * np.pi) * 1.3, 0, 1) * 0.55)
    return s


def light(w=256, h=64):
    s = Sprite(w, h)
    r = np.hypot((s.x - w / 2) / (w / 2), (s.y - h / 2) / (h / 2))
    s.over(np.ones((h, w, 3)), np.clip(1 - r, 0, 1) ** 1.6)
    return s


def red_edge(size=64):
    """Stretched over the whole view when one is hit."""
    s = Sprite(size, size)
    away = np.maximum(np.abs(s.x / size * 2 - 1), np.abs(s.y / size * 2 - 1))
    s.over(np.broadcast_to(np.array((0.75, 0.04, 0.03)), (size, size, 3)), np.clip((away - 0.55) / 0.45, 0, 1) ** 2 * 0.8)
    return s


def burst(frame, size=256, frames=12):
    """A burst of light that opens, turns and fades."""
    s = Sprite(size, size)
    t = frame / (frames - 1)
    a, r = np.arctan2(s.y - size / 2, s.x - size / 2) + t * 0.7, np.hypot(s.x - size / 2, s.y - size / 2) / (size / 2)
    reach = 0.25 + 0.75 * np.sin(min(t * 1.7, 1) * np.pi / 2)
    rays = 0.55 + 0.45 * np.cos(a * 9) * np.cos(a * 4 + 1)
    core = np.exp(-(r / (0.16 + 0.2 * t)) ** 2)
    light = np.clip(rays * np.clip(1 - r / reach, 0, 1) ** 1.5 + core, 0, 1) * np.clip(1.25 * (1 - t), 0, 1)
    s.over(np.stack([np.ones_like(r), 0.93 - 0.15 * r, 0.72 - 0.5 * np.clip(r, 0, 1)], -1), light)
    return s


def veil(size=128, cut=24):
    """Thin dark glass for the match, painted at twice its size: keep 32 pixels at every side."""
    s = Sprite(size, size)
    d = s.cut(3, 3, size - 3, size - 3, cut)
    s.glow(d, "#000000", 4, 0.35)
    s.fill(d, None, 0.68, grad=("#2a3547", "#121824"))
    s.fill(d, "#8fa6c6", 0.38, width=2)
    return s.fill(np.maximum(d, s.y - 6), "#ffffff", 0.3)


def lens(size=128):
    """The round kind of the same glass, for what is pressed."""
    s = Sprite(size, size)
    d = s.circle(size / 2, size / 2, size / 2 - 6)
    s.glow(d, "#000000", 7, 0.4)
    s.fill(d, None, 0.66, grad=("#2c3850", "#111826"))
    return s.fill(d, "#9db2cf", 0.55, width=3)


def bar(width=64, height=32, slant=6):
    """White, for the bars of a match, which stretch it to almost twice its width: keep 10 pixels at both ends."""
    s = Sprite(width, height)
    return s.fill(s.poly([(1 + slant, 1), (width - 1, 1), (width - 1 - slant, height - 1), (1, height - 1)]), None, grad=("#ffffff", "#b4b4b4"))


def hoop(size=128, width=9):
    """Runs around a lens while something takes its time."""
    s = Sprite(size, size)
    return s.fill(s.circle(size / 2, size / 2, size / 2 - 5), "#ffffff", width=width)
