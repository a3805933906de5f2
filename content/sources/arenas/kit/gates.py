"""The way out of an arena. The game moves its leaves, each about its own hinge; ahead is outside."""
from math import cos, radians, sin
from . import fronts

HALF_LEAF = {"DoublePushDoor": 1.5, "DoubleSlide": 1.125}
"""Half the width of a gate with two leaves, in metres."""
LEAF = {"SingleSlide": 1.69, "Simple": 2.0}
SEAM = 0.015                                # from the middle to a leaf's edge: closer, each would count as buried in the other


def ahead(x, y, yaw, right, forward):
    """A place beside and before the gate."""
    c, s = cos(radians(yaw)), sin(radians(yaw))
    return x + c * right - s * forward, y + s * right + c * forward


def double(a, x, y, z, yaw, kind, front, height=3.6, thick=0.16, glow=False):
    """Two leaves between posts that stand there already."""
    half = HALF_LEAF[kind]
    a.mark("gate", x, y, z, yaw)
    for side, name in ((-1, "gateleft"), (1, "gateright")):
        hx, hy = ahead(x, y, yaw, side * half, 0)
        with a.node(name, ((hx, hy, z), (0, 0, yaw))):
            mx, my = ahead(x, y, yaw, side * half / 2, 0)
            fronts.board(a, front, mx, my, z + 0.04, yaw, half - 2 * SEAM, height - 0.06, thick, both=True, glow=glow)
            if side < 0:                    # a tongue that reaches into the other leaf: no light falls in between them
                for turn in (0, 180):
                    fronts.paper(a.model(x, y), front, 6 * SEAM, height - 0.06, (x, y, z + 0.04), (0, 0, yaw + turn), glow=glow)
            a.solid((mx, my, z + height / 2), (half, thick, height), (0, 0, yaw))
    trigger(a, x, y, z, yaw, 2 * half, height)


def trigger(a, x, y, z, yaw, width, height):
    """Who comes here opens the gate."""
    tx, ty = ahead(x, y, yaw, 0, -0.9)
    a.mark("gatetrigger", tx, ty, z + height / 2, yaw, (width, 1.8, height))
    bx, by = ahead(x, y, yaw, 0, 3.2)
    a.solid((bx, by, z + 3), (width + 6, 0.4, 6), (0, 0, yaw))       # as far as the winner gets


def single(a, x, y, z, yaw, kind, front, height=3.6, thick=0.16, sunk=0.0):
    """One leaf that slides away or turns. sunk = how much deeper it reaches; the light that falls in when it opens lies on the ground, at z."""
    wide = LEAF[kind]
    a.mark("gate", x, y, z, yaw)
    hx, hy = ahead(x, y, yaw, -wide / 2, 0)
    with a.node("gatedoor", ((hx, hy, z), (0, 0, yaw))):
        fronts.board(a, front, x, y, z + 0.04 - sunk, yaw, wide - 0.04, height - 0.06 + sunk, thick, both=True)
        a.solid((x, y, z + height / 2), (wide, thick, height), (0, 0, yaw))
    trigger(a, x, y, z, yaw, wide, height)
