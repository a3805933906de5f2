"""What priests, guards and monks left in the temple, and those who dig for it now. Each thing brings its collision."""
from math import cos, pi, radians, sin
from mathutils import Vector
from . import masonry as m, things
from .temple import SMOOTH


# ----- the temple's people -----

def bowl(a, x, y, z=0.0, fire=False):
    """Incense burns in it, on a stand as high as a man's hip."""
    g = a.model(x, y)
    g.lathe("gold", [(0.30, 0), (0.30, 0.06), (0.06, 0.16), (0.05, 0.86), (0.40, 1.10), (0.36, 1.10), (0.10, 0.98)], (x, y, z), sides=9)
    if fire:
        g.lathe("hot", [(0.26, 1.04), (0.18, 1.26), (0.02, 1.52)], (x, y, z), sides=6, glow=True)
        a.light(x, y, z + 1.9, "#ffa050", 60)
    a.solid((x, y, z + 0.55), (0.6, 0.6, 1.1), kind="cylinder")


def shield(g, at, rot=(0, 0, 0), cell="red", band="gold"):
    """Round, with a boss; it looks towards the local -y."""
    x, y, z = at
    g.lathe(cell, [(0.46, 0), (0.44, 0.05), (0.16, 0.12), (0.02, 0.13)], at, (90 + rot[0], rot[1], rot[2]), 10)
    g.lathe(band, [(0.48, 0), (0.48, 0.05), (0.40, 0.065)], at, (90 + rot[0], rot[1], rot[2]), 10, caps=False)
    g.lathe(band, [(0.15, 0.11), (0.10, 0.19), (0.01, 0.21)], at, (90 + rot[0], rot[1], rot[2]), 6, caps=False)


def trophy(a, x, y, z, yaw, cell="red"):
    """Two spears behind a shield, on a wall; z = the middle of the shield."""
    with a.at(x, y, z, yaw) as g:
        for s in (-1, 1):
            g.rod("darkwood", (-s * 0.75, -0.05, -1.0), (s * 0.75, -0.05, 1.0), 0.03, sides=5)
            g.lathe("steel", [(0.05, 0), (0.075, 0.08), (0.005, 0.32)], (s * 0.75, -0.05, 1.0), (0, s * 37, 0), 4)
        shield(g, (0, -0.09, 0), cell=cell)


def spears(a, x, y, z=0.0, yaw=0.0):
    """A rack with what is left of the guard's arms."""
    with a.at(x, y, z, yaw) as g:
        for s in (-1, 1):
            g.rod("darkwood", (s * 0.95, 0, 0), (s * 0.95, 0, 1.35), 0.06, sides=5)
        for high in (0.35, 1.25):
            g.box("wood", (2.1, 0.14, 0.1), (0, 0, high), bevel=0)
        for i in range(5):
            at = -0.72 + i * 0.36
            g.rod("palewood", (at, -0.16, 0), (at + 0.04, 0.02, 2.15), 0.028, sides=5)
            g.lathe("steel", [(0.05, 0), (0.075, 0.08), (0.005, 0.32)], (at + 0.04, 0.02, 2.15), (-5, 0, 0), 4)
        shield(g, (0.5, -0.32, 0.44), (-14, 0, 0), "teal")
    a.solid((x, y, z + 0.75), (2.1, 0.4, 1.5), (0, 0, yaw))


def dummy(a, x, y, z=0.0, yaw=0.0, cell="red"):
    """A man of straw: recruits learn on him."""
    with a.at(x, y, z, yaw) as g:
        g.rod("darkwood", (0, 0, -0.1), (0, 0, 1.5), 0.07, sides=5)
        g.rod("darkwood", (-0.75, 0, 1.32), (0.75, 0, 1.32), 0.045, sides=5)
        g.lathe("rope", [(0.18, 0.62), (0.30, 0.80), (0.26, 1.10), (0.32, 1.38), (0.10, 1.50)], sides=8)
        g.lathe("rope", [(0.10, 1.50), (0.20, 1.64), (0.17, 1.82), (0.04, 1.90)], sides=7)
        g.lathe(cell, [(0.31, 0.96), (0.29, 1.06)], sides=8, caps=False)
        shield(g, (-0.55, -0.12, 1.22), cell=cell)
        g.rod("palewood", (0.62, -0.3, 1.3), (0.62, 0.42, 1.36), 0.025, sides=4)
        for k in range(2):
            g.rod("palewood", (0.1 - 0.2 * k, -0.62, 1.32 - 0.28 * k), (0.05 - 0.1 * k, -0.1, 1.22 - 0.25 * k), 0.014, sides=4)
    a.solid((x, y, z + 0.95), (0.6, 0.6, 1.9), kind="cylinder")


def bed(a, x, y, z=0.0, yaw=0.0, cloth="red"):
    """Stone, with a mat and a blanket: monks own no more."""
    with a.at(x, y, z, yaw) as g:
        g.box(SMOOTH, (0.95, 2.0, 0.42), (0, 0, 0.19), bevel=0.04)
        g.box("cloth", (0.84, 1.9, 0.10), (0, 0, 0.45), bevel=0.03)
        g.box(cloth, (0.90, 1.15, 0.08), (0, -0.34, 0.51), (0, 0, 3), bevel=0.03)
        g.box("cream", (0.56, 0.34, 0.14), (0, 0.72, 0.54), (0, 0, -6), bevel=0.05)
    a.solid((x, y, z + 0.25), (0.95, 2.0, 0.5), (0, 0, yaw))


def desk(a, x, y, z=0.0, yaw=0.0):
    """A scribe's: a low table with scrolls, ink and a candle, and what he sat on."""
    with a.at(x, y, z, yaw) as g:
        g.box("wood", (1.5, 0.75, 0.07), (0, 0, 0.52), bevel=0.015)
        for s in (-1, 1):
            g.box("darkwood", (0.1, 0.62, 0.5), (s * 0.62, 0, 0.25), bevel=0)
        for i, turn in enumerate((12, -20, 4)):
            g.lathe("cream", [(0.045, -0.26), (0.045, 0.26)], (-0.42 + i * 0.24, 0.14 - 0.05 * i, 0.60), (90, 0, turn), 7)
        g.box("cream", (0.46, 0.34, 0.012), (0.18, -0.12, 0.565), (0, 0, 8), bevel=0)
        g.lathe("teal", [(0.05, 0), (0.07, 0.06), (0.03, 0.10)], (0.52, 0.05, 0.555), sides=6)
        g.lathe("cream", [(0.03, 0), (0.03, 0.16)], (0.55, 0.24, 0.555), sides=5)
        g.lathe("hot", [(0.02, 0.16), (0.005, 0.24)], (0.55, 0.24, 0.555), sides=4, glow=True)
        g.box("red", (0.55, 0.5, 0.14), (0.05, -0.75, 0.07), (0, 0, 12), bevel=0.05)
    a.solid((x, y, z + 0.28), (1.5, 0.75, 0.56), (0, 0, yaw))


def bath(a, x, y, z=0.0, yaw=0.0, size=(4.6, 2.4), step=True):
    """Water up to the knee between low walls of stone, and a step to get in. The water looks clean."""
    wide, long = size
    with a.at(x, y, z, yaw) as g:
        for s in (-1, 1):
            g.box("TRIM", (wide, 0.36, 0.85), (0, s * (long / 2 - 0.18), 0.32), bevel=0.05)
            g.box("TRIM", (0.36, long - 0.7, 0.85), (s * (wide / 2 - 0.18), 0, 0.32), bevel=0.05)
        g.sheet("WATER", [(-wide / 2 + 0.2, -long / 2 + 0.2, 0.56), (wide / 2 - 0.2, -long / 2 + 0.2, 0.56), (wide / 2 - 0.2, long / 2 - 0.2, 0.56),
                          (-wide / 2 + 0.2, long / 2 - 0.2, 0.56)], 4, 2)
        if step:
            g.box("TRIM", (1.5, 0.45, 0.34), (0, -long / 2 - 0.2, 0.12), bevel=0.04)
    a.solid((x, y, z + 0.35), (wide, long, 0.8), (0, 0, yaw))


def towels(a, start, end, z, count=4):
    """They dry on a line between two poles."""
    p, q = Vector((*start, z + 1.9)), Vector((*end, z + 1.9))
    way = (q - p).normalized()
    for at in (p, q):
        things.post(a, at.x, at.y, z, 2.0, 0.05)
    g = a.model(*((p + q) / 2).xy)
    g.tube("rope", [p, (p + q) / 2 - Vector((0, 0, 0.12)), q], 0.015, 4)
    for i in range(count):
        middle = p.lerp(q, (i + 0.5) / count) - Vector((0, 0, 0.09))
        side, drop = way * a.rng.uniform(0.22, 0.36), Vector((0, 0, a.rng.uniform(0.7, 1.2)))
        g.sheet(("cream", "teal", "white", "red")[i % 4], [middle - side - drop, middle + side - drop, middle + side, middle - side], 2, 2, lambda u,
                v: (0.05 * sin(v * 4), 0.06 * sin(u * 5 + v * 3), 0), thick=0.02)


def sun_barge(a, x, y, z=0.0, yaw=0.0, long=7.0):
    """The ship in which the sun goes home. Sand fills it to the brim; both of its ends curl up. It lies along the local y."""
    n, half, sand = 10, long / 2, 0.68
    rib = lambda k: ((k / n * 2 - 1) * half, 1.08 * (1 - abs(k / n * 2 - 1) ** 2.6) ** 0.7, 0.95 + 1.5 * abs(k / n * 2 - 1) ** 3.2)
    bow = lambda part, wide: wide * (0.72 + 0.28 * max(part, 0) ** 0.5)
    with a.at(x, y, z, yaw, lean=(0, 7)) as g:
        for k in range(n):
            (p, w, h), (q, v, e) = rib(k), rib(k + 1)
            for s in (-1, 1):
                for low, high, cell, seen in ((-0.3, 0.62, "darkwood", s), (0.62, 0.86, "gold", s), (0.86, 1.0, "red", s),
                                              (-0.3, 0.87, "darkwood", -s)):              # the last one from inside
                    g.sheet(cell, [(s * bow(low, w), p, h * low), (s * bow(low, v), q, e * low), (s * bow(high, v), q, e * high),
                                   (s * bow(high, w), p, h * high)][::seen], 1, 1, thick=0.05 if high == 1.0 else 0)
        for s in (-1, 1):
            g.tube("gold", [(0, s * half, 1.9), (0, s * (half + 0.35), 2.7), (0, s * (half + 0.1), 3.3), (0, s * (half - 0.35), 3.2)], [0.16, 0.13, 0.10, 0.14],
                   7)
            g.box("wood", (2.0, 0.16, 0.12), (0, s * 1.3, 0.94), bevel=0)
        for k in range(1, n - 1):
            (p, w, h), (q, v, e) = rib(k), rib(k + 1)
            w, v = 0.97 * bow(sand / h, w), 0.97 * bow(sand / e, v)
            g.sheet("FLOOR", [(-w, p, sand), (w, p, sand), (v, q, sand), (-v, q, sand)], 2, 1, lambda u,
                    _: (0, 0, 0.24 * sin(pi * u)))
        g.rod("darkwood", (0, 0.3, 0.4), (0.5, 0.7, 3.5), 0.10, 0.07, 7)
        for r, cell, out in ((0.85, "gold", 0), (0.62, "red", 0.03), (0.36, "gold", 0.06)):
            g.lathe(cell, [(r, -0.06 - out), (r, 0.06 + out)], (0.56, 0.76, 3.9), (78, 0, 62), 16)
    a.solid((x, y, z + 0.45), (2.0, long * 0.8, 1.1), (0, 0, yaw))
    a.solid((x, y, z + 0.8), (0.7, long + 0.2, 2.2), (0, 0, yaw))


# ----- those who dig -----

def stone_hand(a, x, y, z=0.0, yaw=0.0, size=1.0):
    """Somebody's right hand, as large as a hut, reaches out of the ground; its palm looks towards the local -y."""
    with a.at(x, y, z - 0.5 * size, yaw, size, (4, 5)) as g:
        g.box(SMOOTH, (1.15, 0.8, 1.3), (0, 0.05, 0.5), bevel=0.12)
        g.box("gold", (1.30, 0.95, 0.26), (0, 0.05, 0.95), bevel=0.04)
        g.box(SMOOTH, (1.62, 0.62, 1.35), (0, 0, 1.75), bevel=0.10, taper=1.08)
        for i, long in enumerate((0.82, 1.05, 1.12, 0.98)):
            foot = Vector((-0.63 + i * 0.42, 0, 2.36))
            for part, bend in ((0.55, 8), (0.5, 24)):
                tip = foot + Vector((0, -sin(radians(bend)), cos(radians(bend)))) * long * part
                g.box(SMOOTH, (0.37, 0.42, long * part + 0.12), (foot + tip) / 2, (bend, 0, 0), bevel=0.07)
                foot = tip
        g.box(SMOOTH, (0.42, 0.48, 0.75), (0.98, -0.08, 1.72), (8, 38, 0), bevel=0.08)
        g.box(SMOOTH, (0.38, 0.42, 0.62), (1.24, -0.16, 2.22), (14, 10, 0), bevel=0.08)
    a.solid((x, y, z + 1.4 * size), (1.8 * size, 0.8 * size, 2.8 * size), (0, 0, yaw))


def tripod(a, x, y, z=0.0, yaw=0.0, high=3.6, load=None):
    """Three poles with a rope. load: draws what hangs on it, from its upper end downwards."""
    with a.at(x, y, z, yaw) as g:
        for k in range(3):
            turn = k * 2 * pi / 3
            g.rod("wood", (1.25 * cos(turn), 1.25 * sin(turn), 0), (-0.1 * cos(turn), -0.1 * sin(turn), high + 0.25), 0.06, sides=5)
        g.lathe("rope", [(0.16, high - 0.16), (0.16, high + 0.06)], sides=7)
        g.rod("rope", (0, 0, high - 0.1), (0, 0, high - 1.1), 0.02, sides=4)
        if load:
            load(g, (0, 0, high - 1.1))
    for k in range(3):
        turn = radians(yaw) + k * 2 * pi / 3
        a.solid((x + cos(turn) * 0.95, y + sin(turn) * 0.95, z + 0.8), (0.2, 0.2, 1.6), kind="cylinder")


def spoil(a, x, y, z=0.0, size=1.0, surf="EARTH"):
    """What came out of the hole: a heap of earth with a spade in it."""
    a.model(x, y).lathe(surf, [(1.25 * size, -0.1), (0.85 * size, 0.45 * size), (0.35 * size, 0.85 * size), (0.03, 0.95 * size)], (x, y, z),
                        (0, 0, a.rng.uniform(0, 90)), 9)
    with a.at(x, y, z + 0.65 * size, a.rng.uniform(0, 360), lean=(22, 0)) as g:
        g.rod("palewood", (0, 0, 0.1), (0, 0, 1.15), 0.026, sides=5)
        g.box("steel", (0.24, 0.03, 0.32), (0, 0, 0), bevel=0)
        g.rod("palewood", (-0.12, 0, 1.15), (0.12, 0, 1.15), 0.026, sides=5)
    a.solid((x, y, z + 0.35 * size), (1.7 * size, 1.7 * size, 0.75 * size), kind="cylinder")


def barrow(a, x, y, z=0.0, yaw=0.0, load="FLOOR"):
    """A wheelbarrow full of sand."""
    with a.at(x, y, z, yaw) as g:
        g.box("barrel_green", (0.75, 1.0, 0.36), (0, 0, 0.55), bevel=0.04, taper=1.2)
        g.box(load, (0.72, 0.92, 0.2), (0, 0, 0.74), bevel=0.09)
        for s in (-1, 1):
            g.rod("wood", (s * 0.22, 0.75, 0.28), (s * 0.34, -1.1, 0.62), 0.03, sides=5)
            g.rod("wood", (s * 0.32, -0.4, 0.5), (s * 0.34, -0.5, 0), 0.03, sides=5)
        g.lathe("black", [(0.28, -0.05), (0.28, 0.05)], (0, 0.8, 0.28), (0, 90, 0), 10)
    a.solid((x, y, z + 0.45), (0.8, 1.6, 0.9), (0, 0, yaw))


def campfire(a, x, y, z=0.0):
    """It still burns: a kettle, three logs to sit on, and a blanket that somebody forgot."""
    with a.at(x, y, z, a.rng.uniform(0, 90)) as g:
        for k in range(7):
            turn = k * 2 * pi / 7
            g.box("stone", (0.24, 0.18, 0.16), (0.48 * cos(turn), 0.48 * sin(turn), 0.06), (0, 0, k * 51 + 90), bevel=0)
        for k in range(3):
            turn = k * 2 * pi / 3
            g.rod("bark", (0.34 * cos(turn), 0.34 * sin(turn), 0.06), (-0.1 * cos(turn), -0.1 * sin(turn), 0.26), 0.06, sides=5)
            g.rod("wood", (0.62 * cos(turn + 1), 0.62 * sin(turn + 1), 0), (-0.05 * cos(turn + 1), -0.05 * sin(turn + 1), 1.35), 0.028, sides=4)
        g.lathe("hot", [(0.22, 0.1), (0.20, 0.28), (0.02, 0.62)], sides=6, glow=True)
        g.lathe("black", [(0.12, 0.72), (0.20, 0.80), (0.17, 1.0), (0.03, 1.06)], sides=8)
        for k, cell in enumerate(("bark", "bark", "red")):
            turn = k * 2.1 + 0.5
            g.rod("bark", (1.35 * cos(turn) - 0.5 * sin(turn), 1.35 * sin(turn) + 0.5 * cos(turn), 0.17),
                  (1.35 * cos(turn) + 0.5 * sin(turn), 1.35 * sin(turn) - 0.5 * cos(turn), 0.17), 0.18, sides=5)
            if cell != "bark":
                g.box(cell, (0.5, 0.7, 0.06), (1.35 * cos(turn), 1.35 * sin(turn), 0.36), (0, 0, turn * 57 + 8), bevel=0.02)
    a.solid((x, y, z + 0.3), (1.1, 1.1, 0.6), kind="cylinder")
    a.light(x, y, z + 1.4, "#ff9440", 70)


def finds(a, x, y, z=0.0, yaw=0.0):
    """A table on which everything has its number: a mask, jars, a broken plate, a brush."""
    things.table(a, x, y, z, yaw, (2.2, 0.95))
    with a.at(x, y, z + 0.75, yaw) as g:
        g.box("white", (2.0, 0.8, 0.012), (0, 0, 0.006), bevel=0)
        g.lathe("gold", [(0.02, 0.14), (0.15, 0.11), (0.21, 0)], (-0.7, 0.05, 0.01), sides=9)
        g.lathe("clay", [(0.07, 0), (0.13, 0.12), (0.05, 0.26), (0.08, 0.30)], (-0.25, 0.12, 0), sides=7)
        g.lathe("teal", [(0.05, 0), (0.10, 0.10), (0.04, 0.20)], (0.08, 0.18, 0), sides=7)
        g.lathe("clay", [(0.24, 0.03), (0.12, 0.0)], (0.45, 0.05, 0.01), sides=5)
        g.lathe("hot", [(0.05, 0.05), (0.05, 0.2)], (0.85, 0.2, 0), sides=6, glow=True)
        g.lathe("brass", [(0.09, 0), (0.09, 0.05), (0.06, 0.05)], (0.85, 0.2, 0), sides=6)
        g.lathe("brass", [(0.06, 0.2), (0.03, 0.27)], (0.85, 0.2, 0), sides=6)
        for i in range(4):
            g.box("yellow", (0.12, 0.08, 0.02), (-0.7 + i * 0.38, -0.28, 0.02), (0, 0, a.rng.uniform(-15, 15)), bevel=0)
