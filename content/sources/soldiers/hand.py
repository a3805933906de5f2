"""Hands, drawn in the frame of skeleton.hand_rest; the left one, mirrored() makes the right one."""
from math import atan2, degrees, hypot
from .skeleton import KNUCKLES, MIDDLE, THUMB, TIPS


def hand(m, glove="glove", fingers="glove", plate="pad", cuff="trim"):
    """A hand whose fingers and thumb are jointed, at rest closed around a bar. fingers="skin" wears the glove without them."""
    with m.at(bone="hand_L"):
        m.box(glove, (0.090, 0.086, 0.042), (0.0, 0.050, 0.002), bevel=0.013, taper=0.9)
        if plate:
            m.box(plate, (0.066, 0.046, 0.013), (0.0, 0.052, 0.0235), bevel=0.005, taper=0.85)
    for x, long in ((0.0225, 1.0), (-0.0225, 0.93)):
        _segment(m, fingers, KNUCKLES, MIDDLE, x, (0.043, 0.033), long, "fingers_L")
        _segment(m, fingers, MIDDLE, TIPS, x, (0.040, 0.028), long, "fingertips_L")
    with m.at(bone="thumb_L"):
        root, nail = THUMB
        m.tube(fingers, [root, (0.057, 0.052, -0.022), nail], [0.018, 0.0175, 0.012], 6, squash=0.9)
    if cuff:
        with m.at(bone="forearm_L"):
            m.lathe(cuff, [(0.041, -0.046), (0.048, -0.038), (0.048, 0.004), (0.040, 0.012)], (0, 0, 0), (-90, 0, 0), 10)


def _segment(m, surface, a, b, x, size, long, bone):
    (_, y0, z0), (_, y1, z1) = a, b
    length = hypot(y1 - y0, z1 - z0) * long
    with m.at((x, y0, z0), (degrees(atan2(z1 - z0, y1 - y0)), 0, 0), bone=bone):
        m.box(surface, (size[0], length + 0.014, size[1]), (0, length / 2, 0), bevel=0.009)
