"""Painted fronts: doors, shutters, crates, signs. One picture for all arenas; a few triangles then look like many.

A front is painted as colour and height; the light of the height is painted in, as on all surfaces.
"""
import numpy as np
from artkit import paint as P
from artkit.sprite import Sprite

SIZE, CELL = 1024, 64
# name: column, row, width, height in cells; the first row is on top
PLACES = dict(
    door_blue=(0, 0, 2, 3), door_green=(2, 0, 2, 3), door_steel=(4, 0, 2, 3), shutter_blue=(6, 0, 2, 2), shutter_green=(8, 0, 2, 2), lattice=(10, 0, 2, 2),
    crate=(12, 0, 2, 2), gate_wood=(14, 0, 2, 4),
)


class Front:
    """A board that is painted in layers."""

    def __init__(self, cells_wide, cells_high, colours, seed=1, grain=0.0):
        self.w, self.h = cells_wide * CELL, cells_high * CELL
        n = max(self.w, self.h)
        self.shapes = Sprite(self.w, self.h)
        tone = P.noise(n, 6, seed, 1.8, (1, 7 if grain else 1))[:self.h, :self.w]
        self.colour = P.ramp(np.clip(tone + (1 - self.shapes.y / self.h) * 0.35 - 0.18, 0, 1), *colours)
        self.height = tone * (0.2 + 0.3 * grain)

    def add(self, d, colours=None, lift=0.6, soft=2.5, seed=2):
        """Raises (or sinks) the inside of a shape, and paints it."""
        inside = np.clip(0.5 - d, 0, 1)
        if colours:
            tone = P.noise(max(self.w, self.h), 7, seed, 1.8)[:self.h, :self.w]
            self.colour = P.mix(self.colour, P.ramp(np.clip(tone + 0.2 - 0.4 * self.shapes.y / self.h, 0, 1), *colours), inside)
        self.height = self.height + lift * np.clip(0.5 - d / soft, 0, 1)
        return self

    def planks(self, count, gap=1.5, across=False):
        at = (self.shapes.y if across else self.shapes.x) * count / (self.h if across else self.w)
        groove = np.abs((at + 0.5) % 1 - 0.5) * (self.h if across else self.w) / count < gap
        self.colour = np.where(groove[..., None], self.colour * 0.45, self.colour)
        self.height = self.height - 0.5 * groove
        return self

    def box(self, x0, y0, x1, y1, *args, r=2, **kw):
        """Corners in parts of the whole, from the top left."""
        return self.add(self.shapes.box(x0 * self.w, y0 * self.h, x1 * self.w, y1 * self.h, r), *args, **kw)

    def disc(self, x, y, r, *args, **kw):
        return self.add(self.shapes.circle(x * self.w, y * self.h, r * min(self.w, self.h)), *args, **kw)

    def painted(self):
        return np.clip(P.shade(self.colour, self.height, 2.4, 0.4), 0, 1)


IRON = ("#2a2c33", "#4a4e58", "#7a808c")


def door(colours, seed):
    f = Front(2, 3, colours, seed, grain=1).planks(4)
    for y in (0.04, 0.45, 0.86):
        f.box(0.02, y, 0.98, y + 0.10, colours, lift=0.8, seed=seed + 3)
        for x in (0.10, 0.37, 0.63, 0.90):
            f.disc(x, y + 0.05, 0.035, IRON, lift=0.8)
    for x0, x1 in ((0.0, 0.06), (0.94, 1.0)):
        f.box(x0, 0, x1, 1, colours, lift=0.7, seed=seed + 4)
    f.disc(0.84, 0.52, 0.075, ("#6d4a14", "#b8862c", "#ecca6a"), lift=0.9).disc(0.84, 0.52, 0.035, IRON, lift=-0.6)
    return f


def steel_door():
    f = Front(2, 3, ("#465060", "#5c6878", "#7c8a9a"), 4)
    f.box(0.06, 0.04, 0.94, 0.97, lift=0.6).box(0.16, 0.09, 0.84, 0.44, lift=-0.5).box(0.16, 0.54, 0.84, 0.91, lift=-0.5)
    f.box(0.28, 0.14, 0.72, 0.33, ("#12303f", "#2b6a86", "#7fc6dc"), lift=-0.4)
    return f.box(0.74, 0.47, 0.90, 0.51, ("#c08508", "#f8bd1c", "#ffda58"), lift=1.0)


def shutter(colours, seed):
    f = Front(2, 2, colours, seed, grain=1)
    for x0 in (0.0, 0.5):
        f.box(x0 + 0.02, 0.02, x0 + 0.48, 0.98, lift=0.5)
        for i in range(6):
            f.box(x0 + 0.09, 0.10 + i * 0.137, x0 + 0.41, 0.19 + i * 0.137, lift=0.9, soft=5)
    return f.box(0.49, 0, 0.51, 1, ("#101014",) * 3, lift=-0.8)


def lattice():
    f = Front(2, 2, ("#15121a", "#1c1824", "#2a2430"), 6)
    x, y = f.shapes.x / f.w, f.shapes.y / f.h
    for sign in (1, -1):
        bars = np.abs(((x + sign * y) * 4) % 1 - 0.5)
        f.add((bars - 0.13) * 22, ("#5c3a20", "#84562e", "#b07c48"), lift=0.6, seed=5 + sign)
    frame = np.minimum(np.minimum(x, 1 - x), np.minimum(y, 1 - y))
    return f.add((frame - 0.09) * f.w, ("#5c3a20", "#8c5c32", "#bc8850"), lift=1.0)


def crate():
    wood, light = ("#7a5230", "#a87844", "#cc9c62"), ("#8c6238", "#bc8a50", "#e2b478")
    f = Front(2, 2, wood, 8, grain=1).planks(5, across=True)
    x, y = f.shapes.x / f.w, f.shapes.y / f.h
    f.add((np.abs(x - y) - 0.085) * f.w * 0.7, light, lift=0.8, seed=4)
    frame = np.minimum(np.minimum(x, 1 - x), np.minimum(y, 1 - y))
    f.add((frame - 0.125) * f.w, light, lift=1.0, seed=5)
    for px in (0.06, 0.94):
        for py in (0.06, 0.94):
            f.disc(px, py, 0.022, IRON, lift=0.6)
    return f


def gate_wood():
    wood = ("#54341e", "#7a4f2e", "#a06e42")
    f = Front(2, 4, wood, 3, grain=1).planks(5)
    for i in range(5):
        y = 0.03 + i * 0.215
        f.box(0, y, 1, y + 0.08, ("#3a3c44", "#565a66", "#848a98"), lift=0.9)
        for x in (0.08, 0.29, 0.50, 0.71, 0.92):
            f.disc(x, y + 0.04, 0.05, ("#6a6e7a", "#9298a6", "#c4cad4"), lift=1.0)
    return f


FRONTS = dict(
    door_blue=lambda: door(("#17467c", "#2468a8", "#4a94cc"), 2), door_green=lambda: door(("#1c5848", "#2c7c62", "#58a888"), 5), door_steel=steel_door,
    shutter_blue=lambda: shutter(("#1a4c84", "#2a70b0", "#5c9cd0"), 3), shutter_green=lambda: shutter(("#205c48", "#328066", "#62ac8c"), 6),
    lattice=lattice, crate=crate, gate_wood=gate_wood,
)


def picture():
    whole = np.full((SIZE, SIZE, 3), 0.4)
    for name, (column, row, width, height) in PLACES.items():
        whole[row * CELL:(row + height) * CELL, column * CELL:(column + width) * CELL] = FRONTS[name]().painted()
    return whole
