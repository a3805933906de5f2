"""Narrow streets by night after the rain: a tram street from end to end, shops with a roof to fight on, a car park of two floors, alleys behind."""
from weapons.gear import ATLAS
from . import surfaces
from .kit import gates, masonry as m, neon, things
from .kit.houses import house
from .kit.land import land
from .kit.site import Site

HALF = 27.5
STREET = 2.7                       # half the width between the kerbs
KERB = 0.12
DECK = 3.0                         # from floor to floor in the car park
SHOP = 3.5
PARK = (7.0, -9.0, 21.0, 9.0)      # the car park
SHOPS = (-16.5, -12.0, -4.2, 3.2)


def height(x, y):
    return 0.0 if abs(x) < STREET or abs(y - 11.6) < 1.5 and x > 0 else KERB


def surface(x, y):
    return "FLOOR" if height(x, y) == 0 or abs(x) > 17 or abs(y) > 24 else "PAVING"


def ground(a):
    kerbs = [v + e for v in (-STREET, STREET) for e in (-0.02, 0.02)] + [-17, 17, 0.02, 0]
    with a.node("ground"):
        land(a, (-HALF, -HALF, HALF, HALF), height, surface, (kerbs, [v + e for v in (10.1, 13.1) for e in (-0.02, 0.02)] + [-24, 24]), 1.0)


def rim(a):
    """Tall fronts on all sides; the street ends at a gate in the south."""
    e = HALF
    for x0, x1, high, surf in ((-27.5, -18, 9, "WALL"), (-18, -9, 11, "WALL2"), (-9, -2.4, 8.5, "TOWER"), (2.4, 10, 9.5, "WALL"), (10, 19, 12, "TOWER"), (19, 27.5, 9, "WALL2")):
        neon.tower(a, x0, -e - 3, x1, -e, high, surf, sides="n", lit=0.35)
    m.wall(a, "TOWER", [(2.4, -e - 0.5), (-2.4, -e - 0.5)], 7.5, 1.0, 0, [m.door(2.4, 2.1, 3.4)])
    for x0, x1, high, surf in ((-27.5, -17, 10, "WALL2"), (-17, -6, 8.5, "WALL"), (-6, 6, 12, "TOWER"), (6, 16, 9, "WALL2"), (16, 27.5, 11, "WALL")):
        neon.tower(a, x0, e, x1, e + 3, high, surf, sides="s", lit=0.35)
    for y0, y1, high, surf in ((-27.5, -15, 9, "WALL"), (-15, -3, 11.5, "TOWER"), (-3, 9, 8.5, "WALL2"), (9, 18, 10.5, "WALL"), (18, 27.5, 9, "TOWER")):
        neon.tower(a, -e - 3, y0, -e, y1, high, surf, sides="e", lit=0.3)
        neon.tower(a, e, -y1, e + 3, -y0, high + 0.7, surf, sides="w", lit=0.3)
    for at, size in (((0, e + 0.5, 12), (60, 1, 26)), ((-e - 0.5, 0, 12), (1, 60, 26)), ((e + 0.5, 0, 12), (1, 60, 26)), ((0, -e - 0.5, 16), (60, 1, 18))):
        a.solid(at, size)
    with a.far():                                            # towers behind
        for k, (x, y) in enumerate(((-44, 20), (-38, -34), (-14, 46), (12, 42), (40, 30), (46, -8), (30, -46), (-6, -48), (-50, -8), (52, 50), (-52, 52))):
            high = a.rng.uniform(16, 30)
            a.model(x, y).box("TOWER", (9, 9, high), (x, y, high / 2), bevel=0)
            for i in range(7):
                side = a.rng.choice((-1, 1))
                a.model(x, y).box(a.rng.choice(("hot", "pink", "plasma", "hot")), (1.4, 9.2, 0.8) if x * side < 0 else (9.2, 1.4, 0.8),
                                  (x + a.rng.uniform(-3, 3), y + a.rng.uniform(-3, 3), a.rng.uniform(8, high - 1)), bevel=0, glow=True)


def tram(a):
    """It stopped in the middle of the street, and nobody came for it."""
    for x in (-0.75, 0.75):
        a.model(x, 0).box("steel", (0.09, 2 * HALF, 0.03), (x, 0, 0.015), bevel=0)
    y, long = 1.5, 10.4
    with a.at(-0.1, y, 0, 2) as g:
        g.box("black", (2.0, long - 0.6, 0.5), (0, 0, 0.35), bevel=0.05)
        g.box("teal", (2.3, long, 1.1), (0, 0, 1.05), bevel=0.16)
        g.box("cream", (2.3, long, 1.25), (0, 0, 2.15), bevel=0.12)
        g.box("teal", (2.1, long - 0.3, 0.3), (0, 0, 2.85), bevel=0.12)
        for s in (-1, 1):
            for i in range(6):
                lit = (i + s) % 4 == 0
                g.box("hot" if lit else "glass", (0.06, 1.2, 0.8), (s * 1.14, (i - 2.5) * 1.56, 2.1), bevel=0, glow=lit)
            g.box("glass", (1.8, 0.06, 0.9), (0, s * long / 2, 2.1), bevel=0)
            g.box("hot", (0.3, 0.06, 0.2), (s * 0.7, -long / 2 - 0.01, 1.0), bevel=0, glow=True)
        g.rod("black", (0, 1, 3.0), (0, 2.2, 4.6), 0.04, sides=4)
    a.solid((-0.1, y, 1.5), (2.3, long, 3.0), (0, 0, 2))
    a.light(0, y - 6.4, 1.2, "#ffd08a", 80)
    a.light(0, y + 1, 3.6, "#ffd08a", 50)


def shops(a):
    """Three rooms whose inner walls are broken, and the neon roof above them."""
    house(a, *SHOPS, KERB, SHOP, "WALL", (("w", 11.0), ("w", 3.3), ("s", 3.0), ("e", 2.6, 2.6), ("e", 11.8, 2.8), ("n", 9.0, 2.4)),
          (("s", 9.2, 1.8), ("e", 6.0, 1.8), ("n", 4.0, 1.8), ("w", 7.2)), (("w", 13.1), ("e", 11.9, 2.4), ("n", 3.2, 2.4)), parapet=0.9, roof="ROOF")
    gap = lambda s, w: dict(s=s, w=w, lo=0, hi=2.8)
    m.wall(a, "WALL2", [(-10.6, -12.0), (-10.6, -3.4)], SHOP - 0.25, 0.3, KERB, [gap(4.4, 2.6)], frame="darkwood")
    m.wall(a, "WALL2", [(-16.5, -3.4), (-4.2, -3.4)], SHOP - 0.25, 0.3, KERB, [gap(3.4, 2.4), gap(9.0, 3.4)], frame="darkwood")
    for x, y in ((-13.5, -7.7), (-7.4, -7.7), (-13.0, 0.0), (-7.6, 0.0)):
        things.lantern(a, x, y, 2.9, "#ffb060", 120, 0.4)
    counter(a, -7.4, -9.6, 0)
    counter(a, -13.6, -6.0, 90)
    for x, y in ((-12.4, 0.2), (-8.2, 1.4), (-14.6, 1.8)):
        things.table(a, x, y, KERB, a.rng.uniform(-20, 20), (1.1, 1.1), 0.8)
    things.ladder(a, -17.35, -9.9, KERB, SHOP, -90, "rust")
    neon.strip(a, (-4.0, -3.0), (-4.0, 2.8), SHOP + 0.95, "cyan")
    neon.strip(a, (-4.0, -11.6), (-4.0, -3.8), SHOP + 0.95, "pink")
    neon.strip(a, (-16.2, 3.45), (-4.6, 3.45), SHOP + 0.95, "amber")
    tank(a, -13.6, -9.0, SHOP + KERB)
    fan(a, -6.2, -10.6, SHOP + KERB)
    fan(a, -11.8, 0.6, SHOP + KERB)


def counter(a, x, y, yaw):
    with a.at(x, y, KERB, yaw) as g:
        g.box("wood", (2.8, 0.7, 1.0), (0, 0, 0.5), bevel=0.04)
        g.box("steel", (2.9, 0.85, 0.07), (0, 0, 1.03), bevel=0.02)
        for i in range(3):
            g.lathe(("red", "white", "teal")[i], [(0.06, 0), (0.13, 0.11), (0.12, 0.11), (0.05, 0.02)], (-0.9 + i * 0.8, 0, 1.07), sides=8)
    a.solid((x, y, KERB + 0.53), (2.9, 0.85, 1.06), (0, 0, yaw))


def tank(a, x, y, z):
    """The water tank: a landmark above the signs."""
    g = a.model(x, y)
    for sx in (-0.8, 0.8):
        for sy in (-0.8, 0.8):
            g.rod("rust", (x + sx, y + sy, z), (x + sx * 0.8, y + sy * 0.8, z + 3.0), 0.08, sides=5)
    g.lathe("darkwood", [(1.3, 3.0), (1.35, 5.0), (1.5, 5.05), (0.1, 6.0)], (x, y, z), sides=12)
    for k in (3.3, 4.0, 4.7):
        g.lathe("gunmetal", [(1.36, k), (1.38, k + 0.09)], (x, y, z), sides=12, caps=False)
    a.solid((x, y, z + 1.5), (1.9, 1.9, 3.0))


def fan(a, x, y, z):
    with a.at(x, y, z) as g:
        g.box("steel", (1.5, 1.2, 1.2), (0, 0, 0.6), bevel=0.05)
        g.lathe("black", [(0.48, 0), (0.48, 0.03)], (0, 0, 1.2), sides=10)
        g.lathe("silver", [(0.5, 0), (0.55, 0.08), (0.46, 0.08)], (0, 0, 1.18), sides=10, caps=False)
    a.solid((x, y, z + 0.6), (1.5, 1.2, 1.2))


def slope(a, surf, at, yaw, width, height, run):
    x, y, z = at
    a.model(x, y).prism(surf, [(0, 0), (run, height), (run, 0)], width, at, (0, 0, yaw), bevel=0)
    m.ramp(a, at, yaw, width, height, run)


def car_park(a):
    """Low floors on pillars. One drives up in the west and down in the east."""
    x0, y0, x1, y1 = PARK
    top = KERB + DECK
    holes = ((x0, -1.6, x0 + 3.0, y1), (x1 - 3.0, y0, x1, 1.6))               # where the ramps come up
    west, east = holes
    with a.node("roof"):
        for xa, ya, xb, yb in ((x0, y0, x0 + 3.0, -1.6), (x0 + 3.0, y0, x1 - 3.0, y1), (x1 - 3.0, 1.6, x1, y1)):
            m.block(a, "TOWER", ((xa + xb) / 2, (ya + yb) / 2, top - 0.3), (xb - xa, yb - ya, 0.3), bevel=0)
    slope(a, "TOWER", (x0 + 1.5, y1 + 0.6, KERB), 180, 2.8, DECK, y1 + 2.2)
    slope(a, "TOWER", (x1 - 1.5, y0 - 0.6, KERB), 0, 2.8, DECK, 2.2 - y0)
    for x in (x0 + 3.3, 14.0, x1 - 3.3):
        for y in (-7.6, -2.6, 2.6, 7.6):
            m.block(a, "TRIM", (x, y, 0), (0.6, 0.6, top - 0.2), bevel=0.05)
            a.model(x, y).box("hazard", (0.64, 0.64, 0.5), (x, y, 0.65), bevel=0.03)
    rail = lambda path, holes=(): m.wall(a, "TRIM", path, 0.95, 0.25, top, [dict(s=s, w=w, lo=0, hi=0.95) for s, w in holes], bevel=0.04)
    rail([(x0 + 3.0, y1), (x0 + 3.0, -1.4)])
    rail([(x1 - 3.0, y0), (x1 - 3.0, 1.4)])
    rail([(x0 + 3.0, y1), (x1, y1), (x1, 1.8)], [(5.5, 2.4)])
    rail([(x0, -1.8), (x0, y0), (x1 - 3.0, y0)], [(3.4, 2.0), (12.6, 2.4)])
    m.wall(a, "WALL2", [(x1 - 3.2, 2.4), (x0 + 6.4, 2.4)], DECK - 0.3, 0.3, KERB, [m.door(1.6), m.door(5.0, 2.4, 2.6)])
    for x, y, yaw, colour in ((11.8, -4.8, 8, "red"), (16.0, -6.4, 96, "blue"), (12.2, 5.6, 88, "yellow")):
        car(a, x, y, KERB, yaw, colour)
    car(a, 14.2, 5.4, top, 4, "white")
    car(a, 11.6, -5.4, top, 94, "teal")
    things.crate(a, 16.2, -1.2, top, 1.2, 12)
    things.crate(a, 13.2, 0.4, top, 1.2, -8)
    for x, y, z in ((12.0, 0, top - 0.42), (16, 6, top - 0.42), (12, -7.4, top - 0.42)):
        neon.strip(a, (x - 0.7, y), (x + 0.7, y), z, "cyan", 45)
    neon.sign(a, x0 - 0.02, -6.2, top + 1.2, -90, "cyan", 4, False, 0.9, 180)
    m.block(a, "TRIM", (x0 + 0.1, -6.2, top), (0.3, 4.4, 2.6), bevel=0.04)


def car(a, x, y, z, yaw, colour):
    with a.at(x, y, z, yaw) as g:
        for sx in (-0.78, 0.78):
            for sy in (-1.25, 1.25):
                g.lathe("rubber", [(0.33, -0.11), (0.33, 0.11)], (sx, sy, 0.33), (0, 90, 0), 9)
        g.box(colour, (1.75, 4.1, 0.62), (0, 0, 0.68), bevel=0.14)
        g.box("glass", (1.5, 2.1, 0.55), (0, 0.2, 1.22), bevel=0.08, taper=0.78)
        g.box(colour, (1.2, 1.5, 0.1), (0, 0.2, 1.5), bevel=0.03)
        for s in (-1, 1):
            g.box("white", (0.36, 0.05, 0.16), (s * 0.58, -2.04, 0.74), bevel=0)
            g.box("red", (0.36, 0.05, 0.14), (s * 0.58, 2.04, 0.78), bevel=0)
    a.solid((x, y, z + 0.5), (1.75, 4.1, 1.0), (0, 0, yaw))
    a.solid((x, y, z + 1.25), (1.3, 1.9, 0.6), (0, 0, yaw))


def blocks(a):
    """Houses between the streets and the alleys."""
    for x0, y0, x1, y1, high, surf in ((-16.5, 7.4, -11.0, 15.4, 9, "WALL"), (-8.4, 7.4, -4.2, 15.4, 8, "WALL2"), (-16.5, 18.6, -4.2, 23.4, 9.5, "TOWER"), (-16.5, -23.4, -10.2, -16, 9.5, "WALL2"),
                                       (-7.6, -23.4, -4.2, -16, 8, "WALL"), (-24.0, -20.6, -20.2, -12.4, 7, "TOWER"), (-24.0, -8.6, -20.2, 1.6, 8, "WALL"), (-24.0, 5.4, -20.2, 13.0, 7, "WALL2"),
                                       (-24.0, 16.6, -20.2, 23.4, 8, "WALL"), (4.2, 14.2, 11.2, 23.4, 9, "WALL"), (14.2, 14.2, 20.4, 18.4, 8, "WALL2"), (14.2, 21.2, 20.4, 24.0, 6, "TOWER"),
                                       (4.2, -17.0, 9.6, -12.6, 7.5, "WALL2"), (4.2, -23.4, 9.6, -20.0, 9, "TOWER"), (12.6, -23.4, 20.4, -13.4, 9.5, "WALL")):
        neon.tower(a, x0, y0, x1, y1, high, surf, KERB, 0.25)


def signs(a):
    for x, y, z, yaw, colour, letters, upright, size, power in (
            (-4.05, -9.9, 4.6, 90, "pink", 4, False, 0.9, 220), (-4.05, 0.0, 4.8, 90, "cyan", 4, False, 1.0, 220), (-4.05, 11.4, 3.2, 90, "amber", 4, True, 0.8, 200),
            (-4.05, -19.6, 3.0, 90, "cyan", 4, True, 0.8, 200), (4.05, 18.8, 3.0, -90, "pink", 4, True, 0.9, 220), (4.05, -14.8, 2.9, -90, "amber", 3, True, 0.8, 200),
            (4.05, -21.8, 3.2, -90, "pink", 3, True, 0.8, 180), (-10.4, 18.45, 3.4, 0, "pink", 4, False, 0.8, 160), (-16.65, 11.4, 2.8, -90, "cyan", 3, True, 0.7, 140),
            (-16.65, -19.6, 2.8, -90, "amber", 3, True, 0.7, 140), (-20.05, -3.4, 3.0, 90, "pink", 3, True, 0.7, 140), (20.55, 16.2, 3.0, 90, "amber", 3, True, 0.7, 140),
            (20.55, -18.6, 3.0, 90, "cyan", 3, True, 0.7, 140), (7.6, 14.05, 3.2, 0, "amber", 4, False, 0.8, 160), (8.0, -12.45, 3.2, 180, "pink", 3, False, 0.8, 160),
            (0, HALF - 0.06, 4.0, 0, "cyan", 5, False, 1.2, 260), (0, -HALF + 0.1, 4.4, 180, "amber", 3, False, 0.9, 160), (27.4, 0, 4, -90, "pink", 4, True, 0.8, 140),
            (-27.4, 20, 3.4, 90, "green", 3, True, 0.7, 120), (-27.4, -16, 3.4, 90, "cyan", 3, True, 0.7, 120), (16.4, -13.25, 3.2, 180, "green", 3, False, 0.8, 130)):
        neon.sign(a, x, y, z, yaw, colour, letters, upright, size, power)
    for x, y, z, yaw, colour in ((-4.2, 14.8, 4.2, 90, "green"), (4.2, 15.2, 4.4, -90, "cyan"), (-4.2, -16.6, 4.0, 90, "pink"), (4.2, -20.6, 4.4, -90, "green")):
        neon.blade(a, x, y, z, yaw, colour)


def street(a):
    """Lamps, wires, bins and boxes."""
    for x, y in ((-3.3, -13.8), (3.3, -7.4), (-3.3, 5.2), (3.3, 11.4), (-3.3, 17.0), (3.3, -25.4), (3.4, 25.6), (-18.3, -10.6), (-18.3, 3.6), (-18.3, 14.6), (22.2, -11.2), (22.2, 11.6), (-25.8, -10.5), (-25.8, 4.2), (11.8, 12.2), (11.0, -18.4)):
        things.post(a, x, y, KERB, 3.9, 0.07, "gunmetal")
        a.model(x, y).box("gunmetal", (0.5, 0.3, 0.1), (x, y, 4.05), bevel=0.02)
        a.model(x, y).box("hot", (0.4, 0.22, 0.06), (x, y, 3.98), bevel=0, glow=True)
        a.light(x, y, 3.7, "#ffdca8", 90, 0.2)
    for y in (-22, -12, 4, 14, 22):
        a.model(0, y).tube("black", [(-4.2, y, 6.6), (-2, y, 5.9), (0, y, 5.7), (2, y, 5.9), (4.2, y, 6.6)], 0.025, 4)
    for x, y, yaw in ((-9.7, 10.2, 0), (-9.6, 14.0, 90), (-5.6, 5.2, 20), (-12.8, -14.0, 5), (-8.9, -18.0, 90), (-18.2, -17.0, 0), (-18.0, 9.8, 10), (-26.0, -3.6, 4), (12.4, 17.0, 0), (12.7, 22.4, 90),
                      (22.6, 4.0, 3), (24.8, -8.0, 0), (6.2, -18.6, 5), (11.0, -14.6, 0), (23.2, 19.4, 40), (-1.4, -15.4, 15), (1.5, 18.4, -12), (1.6, -8.6, 5), (-25.6, 15.0, 0)):
        bin_(a, x, y, yaw) if a.rng.random() < 0.5 else things.crate(a, x, y, KERB, 1.2, yaw)
    for x, y in ((-9.8, -14.4), (22.6, -2.0), (-18.4, 18.0), (12.0, 13.6), (5.4, 10.6)):
        things.barrel(a, x, y, KERB, "barrel_blue")


def bin_(a, x, y, yaw):
    with a.at(x, y, KERB, yaw) as g:
        g.box("green", (1.5, 1.0, 1.1), (0, 0, 0.65), bevel=0.05, taper=1.1)
        g.box("black", (1.66, 1.14, 0.12), (0, 0, 1.26), (-5, 0, 0), bevel=0.03)
    a.solid((x, y, KERB + 0.65), (1.6, 1.1, 1.3), (0, 0, yaw))


def build():
    a = Site((2 * HALF, 2 * HALF), surfaces.sizes("darkcity"), ATLAS, grid=1.0, seed=8)
    ground(a)
    rim(a)
    blocks(a)
    shops(a)
    car_park(a)
    tram(a)
    signs(a)
    street(a)
    gates.single(a, 0, -HALF - 0.5, 0.02, 180, "Simple", "door_steel", 3.4)
    return a
