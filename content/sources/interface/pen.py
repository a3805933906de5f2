"""Draws shapes as distance fields, which are joined and cut."""
import numpy as np

from artkit.sprite import Sprite


class Pen:
    """Draws distances on a grid of 64 units, whatever the picture's size."""

    def __init__(self, sprite, size, left=0.0, top=0.0):
        self.s, self.u, self.left, self.top = sprite, size / 64, left, top

    def at(self, x, y):
        return self.left + x * self.u, self.top + y * self.u

    def disc(self, x, y, r):
        return self.s.circle(*self.at(x, y), r * self.u)

    def ring(self, x, y, r, width):
        return np.abs(self.disc(x, y, r)) - width / 2 * self.u

    def box(self, a, b, c, d, r=0.0):
        return self.s.box(*self.at(a, b), *self.at(c, d), r * self.u)

    def poly(self, *points, round=0.0):
        return self.s.poly([self.at(*p) for p in points]) - round * self.u

    def line(self, *points, width=8.0):
        """A stroke with round ends."""
        d = np.full(self.s.x.shape, 1e9)
        for a, b in zip(points, points[1:]):
            (ax, ay), (bx, by) = self.at(*a), self.at(*b)
            ex, ey, wx, wy = bx - ax, by - ay, self.s.x - ax, self.s.y - ay
            t = np.clip((wx * ex + wy * ey) / max(ex * ex + ey * ey, 1e-6), 0, 1)
            d = np.minimum(d, np.hypot(wx - ex * t, wy - ey * t))
        return d - width / 2 * self.u

    def arc(self, x, y, r, width, start, end):
        """Part of a ring, in degrees clockwise from the top."""
        points = [(x + r * np.sin(a), y - r * np.cos(a)) for a in np.radians(np.linspace(start, end, 25))]
        return self.line(*points, width=width)

    def star(self, x, y, outer, inner, points=5):
        return self.poly(*[(x + r * np.sin(a), y - r * np.cos(a)) for i in range(points * 2) for r, a in [((outer, inner)[i % 2], i * np.pi / points)]],
                         round=1)


def join(*shapes):
    return np.minimum.reduce(shapes)


def less(shape, *holes):
    return np.maximum(shape, -join(*holes))


def white(draw, size, colour="#f4f1e8", shadow=True):
    """A sign for plates of any colour."""
    s = Sprite(size, size)
    d = draw(Pen(s, size * 0.84, size * 0.08, size * 0.08))
    if shadow:
        s.glow(d, "#000000", size * 0.07, 0.5, max(1, size // 48))
    return s.fill(d, colour)
