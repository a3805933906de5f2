"""What stands in an arena but doesn't belong to its walls: things that break, open or fly. Origin = the middle, forward -Y, metres.

The game puts them on the marks of an arena's model.
"""
from math import cos, pi, sin
from mathutils import Vector

CRATE = 1.0
SIDEWAYS = Vector((-1, 0, 0)), Vector((0, 0, 1))


def crate(m):
    """Thin slats round an empty inside: one sees that it won't stand many shots."""
    half, post, slat = CRATE / 2, 0.10, 0.035
    m.box("darkwood", (CRATE - 0.12,) * 3, bevel=0)
    for x in (-1, 1):
        for y in (-1, 1):
            m.box("wood", (post, post, CRATE), (x * (half - post / 2), y * (half - post / 2), 0), bevel=0.012)
    for k in range(3):
        z = -0.33 + 0.33 * k
        for side in (-1, 1):
            m.box("palewood", (CRATE - 2 * post, slat, 0.27), (0, side * (half - 0.045), z), bevel=0)
            m.box("palewood", (slat, CRATE - 2 * post, 0.27), (side * (half - 0.045), 0, z), bevel=0)
        m.box("palewood", (0.27, CRATE, slat), (z, 0, half - slat / 2), bevel=0)
    for side in (-1, 1):
        m.box("red", (0.30, slat, 0.10), (0, side * (half - 0.036), 0), (0, 35, 0), bevel=0)


def board(m):
    """A piece of a broken crate, splintered at one end."""
    outline = [(-0.36, -0.075), (0.26, -0.075), (0.34, -0.035), (0.24, -0.005), (0.38, 0.045), (0.30, 0.075), (-0.36, 0.075)]
    m.prism("palewood", outline, 0.035, rot=(0, 90, 0), bevel=0)


def lamp(m, shines=True):
    """Hangs from an arm; the origin is where the arm meets the wall."""
    m.box("gunmetal", (0.16, 0.04, 0.22), (0, -0.02, 0), bevel=0.008)
    m.tube("gunmetal", [(0, 0, 0), (0, -0.18, 0.10), (0, -0.34, 0.08), (0, -0.36, 0.02)], 0.018, 5)
    m.lathe("teal", [(0.035, 0.02), (0.06, -0.01), (0.17, -0.09), (0.16, -0.10)], (0, -0.36, 0), sides=9, caps=False)
    m.lathe("teal", [(0.16, -0.10), (0.05, -0.015)], (0, -0.36, 0), sides=9, caps=False)
    if shines:
        m.lathe("hot", [(0.03, -0.02), (0.075, -0.08), (0.075, -0.12), (0.03, -0.165)], (0, -0.36, 0), sides=7, glow=True)
    else:
        m.lathe("black", [(0.03, -0.02), (0.055, -0.05), (0.02, -0.06), (0.05, -0.09)], (0, -0.36, 0), sides=5)


def brokenlamp(m):
    lamp(m, shines=False)


def giftcrate(m):
    """Bright and bound in gold, with light in its gap: nobody takes it for scenery. It stands on its origin."""
    m.box("blue", (1.10, 0.74, 0.50), (0, 0, 0.27), bevel=0.03, taper=1.05)
    m.box("hot", (1.12, 0.76, 0.05), (0, 0, 0.545), bevel=0, glow=True)
    m.box("blue", (1.18, 0.82, 0.22), (0, 0, 0.68), bevel=0.05, taper=0.86)
    for x in (-0.38, 0.38):
        m.box("gold", (0.13, 0.80, 0.52), (x, 0, 0.27), bevel=0.012)
        m.box("gold", (0.14, 0.86, 0.24), (x, 0, 0.68), bevel=0.02, taper=0.88)
    for side in (-1, 1):
        m.box("gold", (0.20, 0.06, 0.24), (0, side * 0.41, 0.56), bevel=0.015)


def door(m):
    """A leaf of one metre in each direction; whoever hangs it stretches it. Its foot is the origin."""
    m.box("steel", (1, 0.6, 1), (0, 0, 0.5), bevel=0)
    for z in (0.12, 0.5, 0.88):
        m.box("gunmetal", (0.92, 0.9, 0.06), (0, 0, z), bevel=0)
    m.box("hazard", (0.92, 0.8, 0.10), (0, 0, 0.30), bevel=0)
    m.box("yellow", (0.16, 1.0, 0.05), (0.30, 0, 0.44), bevel=0)


def helicopter(m):
    """A gunship, seen from below and in the dark: what counts is its outline and its lamps."""
    hull = [(-2.6, 0.30, 0.34, -0.30), (-2.0, 0.62, 0.62, -0.20), (-0.9, 0.80, 0.85, 0), (0.9, 0.78, 0.85, 0.05), (1.9, 0.45, 0.50, 0.25), (2.8, 0.20, 0.24, 0.40), (5.0, 0.12, 0.15, 0.50)]
    m.loft("gunmetal", [dict(at=(0, y, z), r=(w, h), axes=SIDEWAYS, pow=3) for y, w, h, z in hull], sides=10)
    m.loft("glass", [dict(at=(0, y, z), r=(w, h), axes=SIDEWAYS, pow=3) for y, w, h, z in ((-2.3, 0.40, 0.30, 0.05), (-1.7, 0.62, 0.52, 0.16), (-1.0, 0.70, 0.55, 0.32))], sides=8)
    m.prism("gunmetal", [(4.6, 0.45), (5.1, 0.45), (5.5, 1.45), (5.1, 1.45)], 0.10, bevel=0)
    for side in (-1, 1):
        m.box("olive", (1.3, 0.7, 0.10), (side * 1.2, 0.1, -0.15), bevel=0.02)
        m.lathe("black", [(0.05, -0.55), (0.17, -0.35), (0.17, 0.55), (0.10, 0.60)], (side * 1.55, 0.1, -0.36), (90, 0, 0), 7)
        m.tube("black", [(side * 0.95, -1.7, -1.15), (side * 0.95, 1.3, -1.15)], 0.05, 5)
        m.rod("black", (side * 0.5, -0.8, -0.6), (side * 0.95, -0.8, -1.15), 0.04, sides=4)
        m.rod("black", (side * 0.5, 0.7, -0.6), (side * 0.95, 0.7, -1.15), 0.04, sides=4)
        m.lathe("hot" if side > 0 else "toxic", [(0.02, -0.05), (0.07, 0), (0.02, 0.05)], (side * 1.88, 0.1, -0.15), sides=5, glow=True)
    m.lathe("hot", [(0.02, -0.03), (0.15, 0.02), (0.15, 0.06)], (0, -2.3, -0.62), (60, 0, 0), 7, glow=True)
    m.lathe("black", [(0.20, 0.75), (0.12, 1.15)], sides=7)
    with m.part("rotor", (0, 0, 1.18), (-90, 0, 0)):
        m.lathe("black", [(0.16, -0.06), (0.16, 0.06)], (0, 0, 1.18), sides=7)
        for i in range(4):
            a = i * pi / 2
            m.box("gunmetal", (3.9, 0.26, 0.04), (1.95 * cos(a), 1.95 * sin(a), 1.18), (4, 0, 90 * i), bevel=0)
    with m.part("tailrotor", (0.16, 5.2, 1.30), (0, 0, 90)):
        for i in range(2):
            m.box("gunmetal", (0.03, 0.14, 1.3), (0.16, 5.2, 1.30), (90 * i, 0, 0), bevel=0)


ALL = dict(crate=crate, giftcrate=giftcrate, board=board, lamp=lamp, brokenlamp=brokenlamp, door=door, helicopter=helicopter)
