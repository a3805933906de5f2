"""Narrow streets by night after the rain. The tram street ends at a cinema; round it lie four quarters, each with a light of its own:
lanterns in the north-west, the arcade in the north-east, a building site in the south-east, the laundry in the south-west."""
from weapons.gear import ATLAS
from . import puddles, surfaces
from .kit import fronts, gates, masonry as m, neon, street, things, town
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
CINEMA = (-4.2, 11.5, 5.2, 19.5)
ARCADE = (10.5, 12.0, 18.0, 19.0)
LAUNDRY = (-19.0, -25.0, -12.0, -14.6)
SITE = (12.0, -24.5, 19.0, -14.0)
PUDDLES = ((-0.6, -21.4, 1.9, 75), (1.7, -15.6, 1.1, 60), (0.2, -11.6, 1.5, 100), (-1.6, -6.6, 1.2, 80), (1.9, -3.4, 1.0, 95), (1.9, 3.6, 1.1, 85), (0.4, 9.2, 1.3, 10), (-1.6, -25.6, 1.1, 60),
           (12.6, 10.5, 0.9, 5), (16.4, 10.5, 0.9, 175), (-20.2, 9.4, 1.1, 85), (-20.2, 16.8, 1.0, 95), (-14.6, 20.8, 1.1, 5), (-1.0, 20.8, 1.2, 175), (-20.2, -14.8, 1.1, 90), (-20.3, -21.0, 1.1, 85),
           (-26.2, -19.4, 1.0, 90), (22.6, -9.8, 1.2, 20), (26.2, -16.6, 1.1, 90), (22.6, 10.8, 1.0, 20), (14.4, 23.7, 1.2, 5), (26.2, 17.4, 1.0, 90))      # x, y, size, yaw
AWAY = dict(n=0, w=90, s=180, e=270)       # turns a lamp's arm away from its wall


def height(x, y):
    return 0.0 if abs(x) < STREET and y < 10 or 9.6 < y < 11.4 and x > 4 else KERB


def surface(x, y):
    return "FLOOR" if height(x, y) == 0 or x < -19 or x > 21 or y > 19.5 or y < -24.5 else "PAVING"


def ground(a):
    edge = lambda *lines: [v + e for v in lines for e in (-0.02, 0.02)]
    with a.node("ground"):
        land(a, (-HALF, -HALF, HALF, HALF), height, surface, (edge(-STREET, STREET, 4) + [-19, 21], edge(9.6, 11.4, 10) + [19.5, -24.5]), 1.0)
        land(a, (-4.2, -HALF - 6, 4.2, -HALF), lambda x, y: 0.0, lambda x, y: "FLOOR", step=1.5)
    for x in (-0.75, 0.75):
        a.model(x, 0).box("steel", (0.09, HALF + 10, 0.03), (x, 5 - HALF / 2, 0.015), bevel=0)
    for x, y, size, yaw in PUDDLES:
        puddles.place(a, x, y, size, yaw, height(x, y))
    for y in (-10.4, 7.9):
        for i in range(6):
            a.model(0, y).box("white", (0.42, 1.9, 0.02), ((i - 2.5) * 0.86, y, 0.008), bevel=0)


# ---------- houses ----------

def rim(a):
    """Tall fronts where the alleys touch the border; the street goes on behind the gate in the south."""
    e = HALF
    for area, high, surf, side in (
            ((-e - 3, -e, -e, -18), 9.5, "WALL2", "e"), ((-e - 3, -18, -e, -9.5), 11, "TOWER", "e"), ((-e - 3, 0.7, -e, 13), 10, "WALL", "e"), ((-e - 3, 13, -e, e), 12, "WALL2", "e"),
            ((e, -e, e + 3, -15), 10, "WALL2", "w"), ((e, -15, e + 3, -6), 12, "WALL", "w"), ((e, 6, e + 3, 16), 11, "TOWER", "w"), ((e, 16, e + 3, 25), 9.5, "WALL", "w"),
            ((-e, -e - 3, -9.5, -e), 10, "WALL", "n"), ((9.5, -e - 3, e, -e), 10.5, "TOWER", "n"), ((-e, e, -19, e + 3), 10, "TOWER", "s")):
        town.tall(a, area, high, surf, ("pipes", "posters", "shutter", "door"), KERB, sides=side)
    for side in (-1, 1):
        town.tall(a, (side * 6.7 - 2.5, -e - 6, side * 6.7 + 2.5, -e), 9, "WALL", ("shutter",), KERB, sides="ew")
    m.wall(a, "TRIM", [(4.2, -e - 0.5), (-4.2, -e - 0.5)], 5.4, 0.8, 0, [m.door(4.2, 2.1, 3.4)], coping="TRIM")
    town.sign(a, 0, -e - 0.1, 3.75, 180, "amber", 5.2, 1.3, "amber", 130)
    for at, size in (((0, e + 0.5, 12), (60, 1, 26)), ((-e - 0.5, 0, 12), (1, 60, 26)), ((e + 0.5, 0, 12), (1, 60, 26)), ((0, -e - 0.5, 16), (60, 1, 18))):
        a.solid(at, size)


def skyline(a):
    with a.far():
        for x, y in ((-44, 20), (-38, -34), (-14, 48), (14, 44), (40, 30), (46, -8), (30, -46), (-6, -50), (-50, -8), (52, 50), (-52, 52), (0, -62), (60, -36)):
            high = a.rng.uniform(17, 32)
            a.model(x, y).box("TOWER", (9, 9, high), (x, y, high / 2), bevel=0)
            for i in range(8):
                flat = a.rng.random() < 0.5
                a.model(x, y).box(a.rng.choice(("hot", "pink", "plasma", "hot")), (1.4, 9.2, 0.8) if flat else (9.2, 1.4, 0.8),
                                  (x + a.rng.uniform(-3, 3), y + a.rng.uniform(-3, 3), a.rng.uniform(8, high - 1)), bevel=0, glow=True)


def quarters(a):
    """Houses that nobody enters: (area, height, wall, sides that one sees)."""
    lantern, alley = ("door", "posters", "shutter", "parlour"), ("pipes", "door", "posters", "parlour")
    for area, high, surf, sides, wares in (
            ((-19, 5.8, -11.2, 12.5), 9, "WALL", "senw", lantern), ((-19, 15, -11.2, 19.5), 8.2, "WALL", "senw", lantern), ((-25, 3.2, -21.5, 13), 7.6, "WALL2", "senw", lantern),
            ((-25, 15.5, -21.5, 25), 9, "WALL", "senw", lantern), ((-19, 22, 8, HALF), 10.5, "WALL", "sew", lantern),
            ((-27.5, -9.5, -19, 0.7), 10, "WALL2", "sen", alley), ((-25, -25, -21.5, -12), 8, "WALL2", "senw", alley),
            ((-9.5, -19.5, -4.2, -14.6), 8.5, "WALL2", "nsw", alley), ((-9.5, -HALF, -4.2, -22), 10, "TOWER", "nw", alley),
            ((8, 11.5, 10.5, 13.8), 10, "WALL", "sn", alley), ((10.5, 19, 14.5, 22.5), 9, "TOWER", "new", alley), ((20.5, 12, 25, 22.5), 10, "TOWER", "senw", alley), ((8, 25, HALF, HALF), 9, "WALL2", "s", alley),
            ((23.5, -6, HALF, 6), 10.5, "TOWER", "nsw", alley),
            ((4.2, -17, 9.5, -11.5), 8, "WALL", "nse", alley), ((4.2, -HALF, 9.5, -19.5), 9.5, "WALL2", "ne", alley), ((21.5, -25, 25, -11.5), 7.5, "TRIM", "senw", alley)):
        town.tall(a, area, high, surf, wares, KERB, sides=sides)


def tram_street(a):
    """Its fronts are shops, one beside the other."""
    for area, high, surf, side in (((-8.7, 5.8, -4.2, 11.5), 8.6, "WALL", "swe"),):
        town.tall(a, area, high, surf, (), KERB, sides=side)
    for x, y, yaw, window, hue, name in ((-4.2, 8.7, 90, "noodles", "amber", "open"), (-4.2, -17.1, 90, "washers", "cyan", "green"), (4.2, -14.9, -90, "noodles", "amber", "red"), (4.2, -22.0, -90, "arcade", "pink", "cyan"),
                                         (-4.2, -24.6, 90, "arcade", "pink", "pink")):
        town.shop(a, x, y, KERB, yaw, window, hue, name)
    for (x0, y0, x1, y1), side in (((-9.5, -19.5, -4.2, -14.6), "e"), ((-9.5, -HALF, -4.2, -22), "e"), ((4.2, -17, 9.5, -11.5), "w"), ((4.2, -HALF, 9.5, -19.5), "w")):
        town.front(a, town.Walls(x0, y0, x1, y1, KERB, 0), side, y1 - y0, 8, (), 0.6)
    for x, y, z, yaw, hue in ((-4.2, -14.9, 4.0, 90, "green"), (-4.2, -22.4, 4.2, 90, "pink"), (4.2, -17.0, 3.9, -90, "amber"), (4.2, -19.8, 4.4, -90, "cyan"), (-4.2, 6.2, 4.0, 90, "red"), (4.2, -11.8, 4.2, -90, "pink")):
        town.blade(a, x, y, z, yaw, hue)
    town.wires(a, *(((-4.2, y), (4.2, y + 0.6), 6.4) for y in (-24, -16, -8, 3, 9)))
    tram(a)
    street.van(a, -2.75, -13.2, 0.06, 4)
    street.kiosk(a, 3.2, -9.0, KERB, -90)
    street.kiosk(a, -3.2, -20.8, KERB, 90)
    street.kiosk(a, 3.3, 10.3, 0.06, -60)
    things.crate(a, 1.6, -18.4, 0, 1.2, 12)
    things.crate(a, 1.4, -6.2, 0, 1.2, -8)
    street.bags(a, -3.6, -9.6, KERB, 90)
    street.dustbin(a, 3.5, -18.2, KERB, -90)


def tram(a):
    """It stopped in the middle of the street, and nobody came for it."""
    y, long = 1.5, 10.4
    with a.at(-0.1, y, 0, 2) as g:
        g.box("black", (2.0, long - 0.6, 0.5), (0, 0, 0.35), bevel=0.05)
        g.box("teal", (2.3, long, 1.1), (0, 0, 1.05), bevel=0.16)
        g.box("cream", (2.3, long, 1.25), (0, 0, 2.15), bevel=0.12)
        g.box("teal", (2.1, long - 0.3, 0.3), (0, 0, 2.85), bevel=0.12)
        for s in (-1, 1):
            for i in range(6):
                fronts.paper(g, "screen" if (i + s) % 4 == 0 else "asleep", 1.3, 0.9, (s * 1.165, (i - 2.5) * 1.56, 1.65), (0, 0, s * 90), glow=(i + s) % 4 == 0)
            g.box("glass", (1.8, 0.06, 0.9), (0, s * long / 2, 2.1), bevel=0)
            fronts.paper(g, "amber", 1.4, 0.35, (0, s * (long / 2 + 0.03), 2.58), (0, 0, 0 if s < 0 else 180), glow=True)
            g.box("hot", (0.3, 0.06, 0.2), (s * 0.7, -long / 2 - 0.01, 1.0), bevel=0, glow=True)
        g.rod("black", (0, 1, 3.0), (0, 2.2, 4.6), 0.04, sides=4)
    a.solid((-0.1, y, 1.5), (2.3, long, 3.0), (0, 0, 2))
    a.light(0, y - 6.4, 1.2, "#ffd08a", 80)
    for s in (-1, 1):
        a.light(s * 1.9, y, 2.2, "#8cd8ff", 40)


def cinema(a):
    """The street's end, and the tower that one sees from everywhere. The film still runs."""
    x0, y0, x1, y1 = CINEMA
    top = 10.0
    town.hall(a, CINEMA, top, "WALL", (("s", 4.2, 2.2), ("n", 7.0, 2.0)), (), ("posters",), KERB, 0.2, "n")
    town.tall(a, (-8.7, y0, x0, y1), top, "WALL", ("posters", "door", "pipes"), KERB, 0.2, "wn")
    town.tall(a, (x1, y0, 8.0, y1), top, "WALL", ("posters", "door", "pipes"), KERB, 0.2, "en")
    auditorium(a)
    with a.at(0, y0, KERB) as g:
        g.box("red", (8.2, 1.7, 0.5), (0, -0.85, 3.5), bevel=0.05)
        g.box("hot", (7.8, 1.4, 0.04), (0, -0.85, 3.24), bevel=0, glow=True)
        fronts.paper(g, "film", 7.6, 2.5, (0, -1.74, 3.7), glow=True)
        g.box("black", (7.8, 0.12, 2.7), (0, -1.66, 5.0), bevel=0)
        for s in (-1, 1):
            g.box("hot", (0.14, 0.14, 5.0), (s * 3.95, -0.12, 7.2), bevel=0, glow=True)
        for x, name in ((-2.3, "singer"), (2.3, "boxing")):
            g.box("brass", (1.44, 0.08, 2.1), (x, -0.03, 1.6), bevel=0)
            fronts.paper(g, name, 1.3, 1.95, (x, -0.09, 0.62), glow=True)
        fronts.paper(g, "pink", 7.2, 1.8, (0, -0.1, 7.3), glow=True)
    for x in (-2.6, 0, 2.6):
        a.light(x, y0 - 0.9, 2.9, "#ffc870", 75, 0.3)
    town.shine(a, 0, y0 - 1.6, 5.2, 0, "white", 240, 1.6)
    town.shine(a, 0, y0, 8.2, 0, "pink", 260, 1.4)
    x, y, high = -5.6, 15.5, 15.0
    m.block(a, "TOWER", (x, y, top), (3.6, 3.6, high), bevel=0.1)
    for yaw, hue in ((0, "pink"), (90, "cyan"), (180, "pink"), (-90, "cyan")):
        with a.at(x, y, top, yaw) as g:
            g.box("black", (3.1, 0.2, 12.0), (0, -1.85, 7.6), bevel=0)
            fronts.paper(g, "up_" + hue, 2.9, 11.6, (0, -1.97, 1.8), glow=True)
            g.box("hot", (4.4, 0.16, 0.22), (0, -2.14, high + 0.3), bevel=0, glow=True)
    with a.at(x, y, top + high) as g:
        g.box("red", (4.2, 4.2, 0.7), (0, 0, 0.3), bevel=0.06)
        g.rod("steel", (0, 0, 0.6), (0, 0, 7), 0.12, 0.04, 5)
        for k in (2.2, 4.4):
            g.lathe("pink" if k < 3 else "plasma", [(2.0 - k * 0.3, k - 0.1), (2.15 - k * 0.3, k), (2.0 - k * 0.3, k + 0.1)], sides=12, caps=False, glow=True)


def auditorium(a):
    """A foyer, and behind it seats before a screen."""
    x0, y0, x1, y1 = CINEMA
    m.wall(a, "WALL2", [(x0 + 0.4, y0 + 3.4), (x1 - 0.4, y0 + 3.4)], town.GROUND_FLOOR, 0.3, KERB, [m.door(6.9, 1.9, 2.8)], frame="brass", bevel=0)
    street.counter(a, -2.6, y0 + 2.6, KERB, 0, 1.9)
    town.machine(a, x1 - 0.4, y0 + 1.4, KERB, -90, "snacks", 40)
    with a.at(x0 + 0.4, y0 + 5.6, KERB, 90) as g:
        g.box("black", (4.0, 0.08, 2.6), (0, -0.04, 1.75), bevel=0)
        fronts.paper(g, "bowl", 3.6, 2.4, (0, -0.09, 0.6), glow=True)
    for row in range(3):
        for i in range(3):
            with a.at(-0.4 + row * 1.5, y0 + 4.5 + i * 0.78, KERB, 90) as g:
                g.box("red", (0.66, 0.62, 0.2), (0, -0.05, 0.42), bevel=0.04)
                g.box("red", (0.66, 0.16, 0.72), (0, 0.3, 0.8), bevel=0.05)
                g.box("black", (0.7, 0.5, 0.32), (0, 0, 0.16), bevel=0)
        a.solid((-0.4 + row * 1.5, y0 + 5.28, KERB + 0.55), (0.8, 2.3, 1.1))
    town.shine(a, x0 + 0.4, y0 + 5.6, 1.9, 90, "red", 130, 1.0)
    for x, y, hue in ((-1.6, y0 + 1.8, "amber"), (2.6, y0 + 1.6, "amber"), (3.8, y0 + 6.6, "pink")):
        tube(a, x, y, KERB + 3.25, hue, 75)


# ---------- shops, and the neon roof above them ----------

def shops(a):
    """Three rooms whose inner walls are broken."""
    x0, y0, x1, y1 = SHOPS
    walls = house(a, *SHOPS, KERB, SHOP, "WALL", (("w", 11.5), ("w", 4.0), ("s", 3.0), ("s", 9.0), ("e", 7.0, 2.2), ("e", 11.8, 2.4), ("n", 3.3, 2.2)),
                  (("e", 3.0, 2.4), ("e", 14.0, 1.0), ("n", 8.0, 1.8), ("w", 7.4)), (("w", 13.1), ("e", 11.9, 2.4), ("n", 3.2, 2.4)), parapet=0.9, roof="ROOF", frame="gunmetal")
    gap = lambda s, w: dict(s=s, w=w, lo=0, hi=2.8)
    m.wall(a, "WALL2", [(-10.6, -12.0), (-10.6, -3.4)], SHOP - 0.25, 0.3, KERB, [gap(4.4, 2.6)], frame="darkwood")
    m.wall(a, "WALL2", [(-16.5, -3.4), (-4.2, -3.4)], SHOP - 0.25, 0.3, KERB, [gap(3.4, 2.4), gap(9.0, 3.4)], frame="darkwood")
    for x, y in ((-13.5, -7.7), (-7.4, -7.7), (-13.0, 0.0), (-7.6, 0.0)):
        things.lantern(a, x, y, 2.9, "#ffb060", 130, 0.4)
    street.counter(a, -7.4, -9.2, KERB, 0)
    for i in range(3):
        street.stool(a, -8.4 + i, -8.3, KERB)
    street.shelves(a, -13.2, -11.4, KERB, 180)
    street.shelves(a, -14.9, -6.4, KERB, 90, 2.0)
    street.counter(a, -12.4, -6.4, KERB, 90, 2.4)
    street.shelves(a, -10.4, -2.0, KERB, 90)
    for x, y in ((-13.4, 0.4), (-8.2, 1.2), (-14.9, -1.6), (-6.2, -1.6)):
        things.table(a, x, y, KERB, a.rng.uniform(-20, 20), (1.1, 1.1), 0.8)
        for dx, dy in ((0.85, 0.1), (-0.85, -0.1)):
            street.stool(a, x + dx, y + dy, KERB)
    for x, y, yaw, name in ((-10.43, -10.6, 90, "menu"), (-10.43, -4.9, 90, "singer"), (-9.9, -3.57, 0, "menu"), (-5.0, -3.23, 180, "boxing")):
        town.paper(a, name, x, y, KERB + 1.2, yaw, 1.0, 0.67 if name == "menu" else 1.5)
    for side, d, name, wide in (("e", 4.9, "open", 5.4), ("e", 9.6, "amber", 3.2), ("n", 7.8, "red", 3.0), ("w", 9.4, "pink", 2.8)):
        x, y, yaw = walls.at(side, d)
        town.sign(a, x, y, KERB + 3.05, yaw, name, wide, wide / (6 if name == "open" else 4), "amber", 90)
    roof(a, SHOP + KERB)


def roof(a, z):
    things.ladder(a, -17.35, -9.9, KERB, SHOP, -90, "rust")
    for start, end, hue in (((-4.2, 1.2), (-4.2, 3.0), "cyan"), ((-4.2, -11.8), (-4.2, -1.6), "pink"), ((-12.0, 3.2), (-4.4, 3.2), "amber"), ((-16.3, -12.0), (-4.4, -12.0), "cyan")):
        neon.strip(a, start, end, z + 0.93, hue)
    with a.at(-8.2, 0.6, z, 0) as g:
        for s in (-1, 1):
            g.rod("gunmetal", (s * 1.7, 0, 0), (s * 1.7, 0, 4.4), 0.08, sides=5)
            g.rod("gunmetal", (s * 1.7, 0, 2.6), (s * 1.7, 1.4, 0), 0.05, sides=4)
            fronts.paper(g, "bowl", 5.1, 3.4, (0, s * 0.14, 1.3), (0, 0, 0 if s < 0 else 180), glow=True)
        g.box("black", (5.2, 0.2, 3.5), (0, 0, 3.0), bevel=0)
    a.solid((-8.2, 0.6, z + 2.6), (5.2, 0.3, 4.2))
    town.shine(a, -8.2, 0.6, z + 2.6, 0, "red", 170, 1.4)
    town.shine(a, -8.2, 0.6, z + 2.6, 180, "red", 110, 1.4)
    m.block(a, "WALL2", (-4.9, 0.7, z), (0.3, 4.0, 2.9), bevel=0)
    for yaw, x in ((90, -4.75), (-90, -5.05)):
        town.sign(a, x, 0.7, z + 1.9, yaw, "pink", 3.2, 0.8, "pink", 80, 0.08)
        town.sign(a, x, 0.7, z + 1.0, yaw, "cyan", 3.2, 0.8, "cyan", 60, 0.08)
    street.tank(a, -13.6, -9.0, z)
    street.fan(a, -6.2, -10.4, z)
    street.fan(a, -12.4, 0.4, z)
    x, y = -10.2, -3.6                                       # the head of a staircase that somebody bricked up
    m.block(a, "WALL2", (x, y, z), (3.0, 2.6, 2.5), bevel=0.06)
    m.block(a, "ROOF", (x, y, z + 2.5), (3.4, 3.0, 0.16), bevel=0, solid=False)
    town.paper(a, "door", x, y - 1.3, z, 0, 1.15, 2.2)
    town.paper(a, "scrawl", x + 1.5, y, z, 90, 2.2, 2.2)
    town.sign(a, x, y + 1.3, z + 1.4, 180, "cyan", 2.4, 0.6, "cyan", 80)
    town.cooler(a, x - 1.5, y, z + 1.2, -90)
    for x, y, high in ((-15.4, 1.8, 3.4), (-14.9, 2.2, 2.6), (-5.2, -7.4, 3.0)):
        street.aerial(a, x, y, z, high)
    town.laundry(a, (-15.8, -2.6), (-11.7, -3.6), z + 1.9, 5)
    things.crate(a, -5.6, -4.6, z, 1.1, 12)


# ---------- car park ----------

def slope(a, surf, at, north, width, height, run):
    """Rises to the north or to the south; nobody gets inside."""
    (x, y, z), yaw, parts = at, 0 if north else 180, 6
    for i in range(1, parts):
        a.solid((x, y + (i + 0.5) / parts * run * (1 if north else -1), z + height * i / parts / 2), (width, run / parts, height * i / parts))
    a.model(x, y).prism(surf, [(0, 0), (run, height), (run, 0)], width, at, (0, 0, yaw), bevel=0)
    m.ramp(a, at, yaw, width, height, run)


def car_park(a):
    """Low floors on pillars. One drives up in the west and down in the east."""
    x0, y0, x1, y1 = PARK
    top = KERB + DECK
    with a.node("roof"):
        for xa, ya, xb, yb in ((x0, y0, x0 + 3.0, -1.6), (x0 + 3.0, y0, x1 - 3.0, y1), (x1 - 3.0, 1.6, x1, y1)):
            m.block(a, "TRIM", ((xa + xb) / 2, (ya + yb) / 2, top - 0.3), (xb - xa, yb - ya, 0.3), bevel=0)
    slope(a, "TRIM", (x0 + 1.5, y1 + 0.6, KERB), False, 2.8, DECK, y1 + 2.2)
    slope(a, "TRIM", (x1 - 1.5, y0 - 0.6, KERB), True, 2.8, DECK, 2.2 - y0)
    for x in (x0 + 3.3, x1 - 3.3):
        for y in (-7.6, -2.6, 2.6, 7.6):
            pillar(a, x, y, top)
    for y in (-6.2, 6.4):
        pillar(a, 14.0, y, top)
    low = lambda path, *doors: m.wall(a, "TOWER", path, DECK - 0.3, 0.3, KERB, [m.door(s, 2.4, 2.6) for s in doors], bevel=0)
    low([(x0 + 0.15, -1.6), (x0 + 0.15, y0 + 0.15), (x1 - 3.0, y0 + 0.15)], 1.9, 9.4, 15.0)
    low([(x1 - 0.15, 1.6), (x1 - 0.15, y1 - 0.15), (x0 + 3.0, y1 - 0.15)], 1.4, 5.6, 10.6, 14.9)
    rail = lambda path, holes=(): m.wall(a, "TRIM", path, 0.95, 0.25, top, [dict(s=s, w=w, lo=0, hi=0.95) for s, w in holes], bevel=0.04)
    rail([(x0 + 3.0, y1), (x0 + 3.0, -1.4)])
    rail([(x1 - 3.0, y0), (x1 - 3.0, 1.4)])
    rail([(x0 + 3.0, y1), (x1, y1), (x1, 1.8)], [(5.5, 2.4)])
    rail([(x0, -1.8), (x0, y0), (x1 - 3.0, y0)], [(3.4, 2.0), (12.6, 2.4)])
    core(a, top)
    for x, y, yaw in ((x0, -6.4, -90), (12.1, y0, 0), (15.4, y1, 180), (x1, 5.2, 90)):
        town.posters(a, x, y, KERB, yaw)
    for x, y, yaw in ((x0, -8.1, -90), (17.0, y0, 0)):
        town.machine(a, x, y, KERB, yaw)
    for x, y, z, yaw, colour in ((11.6, -5.0, KERB, 8, "red"), (16.0, -6.6, KERB, 96, "blue"), (12.2, 5.6, KERB, 88, "yellow"), (16.4, 4.6, KERB, 4, "purple"), (14.6, 6.2, top, 84, "white"), (12.0, -6.0, top, 94, "teal")):
        street.car(a, x, y, z, yaw, colour, colour == "yellow")
    town.sign(a, x0, -5.4, top + 1.1, -90, "cyan", 4.4, 1.1, "cyan", 170)
    town.sign(a, 14, y0, top + 1.1, 0, "white", 4, 1.0, "white", 110)
    for x, y in ((12.0, -8.0), (16.4, 8.0), (11.4, 0), (16.6, -1)):
        tube(a, x, y, top - 0.36, "cyan", 60)


def pillar(a, x, y, top):
    m.block(a, "TRIM", (x, y, 0), (0.6, 0.6, top - 0.2), bevel=0.05)
    a.model(x, y).box("hazard", (0.64, 0.64, 0.5), (x, y, 0.65), bevel=0.03)


def core(a, top):
    """Lifts and stairs, out of order."""
    m.block(a, "WALL", (14.0, 0.4, KERB), (2.8, 5.2, top + 2.4), bevel=0.06)
    for side in (-1, 1):
        town.machine(a, 14 + side * 1.4, 1.8, KERB, side * 90, "drinks")
        town.paper(a, "door", 14 + side * 1.4, -0.6, KERB, side * 90, 1.3, 2.3)
        town.paper(a, "door", 14 + side * 1.4, 0.4, top, side * 90, 1.2, 2.1)
        town.sign(a, 14 + side * 1.4, -1.2, top + 1.2, side * 90, "up_cyan", 0.5, 2.0, "cyan", 60, 0.1)
    town.sign(a, 14, -2.2, top + 1.1, 0, "amber", 2.4, 0.6, "amber", 60)


def tube(a, x, y, z, hue, power, yaw=0.0):
    """A bare lamp under a ceiling."""
    with a.at(x, y, z, yaw) as g:
        g.box("gunmetal", (1.6, 0.16, 0.08), bevel=0)
        g.box("plasma" if hue == "cyan" else "hot", (1.4, 0.09, 0.06), (0, 0, -0.06), bevel=0, glow=True)
    a.light(x, y, z - 0.4, town.HUES[hue], power, 0.3)


# ---------- what the quarters live on ----------

def arcade(a):
    """Machines that still play for nobody."""
    x0, y0, x1, y1 = ARCADE
    town.hall(a, ARCADE, 8.5, "TOWER", (("s", 2, 2.0), ("s", 6, 2.0), ("e", 4, 2.0), ("n", 2.5, 2.0), ("w", 1.8, 2.0)), (("e", 1.6, 1.4),), ("posters",), KERB, 0.5, "sew")
    for i in range(3):
        for side in (-1, 1):
            town.machine(a, 14.25, 14.2 + i * 1.1, KERB, side * 90, ("drinks", "snacks")[(i + side) % 2], 30)
    for y, yaw, x in ((16.4, 90, x0 + 0.42), (18.0, -90, x1 - 0.42)):
        with a.at(x, y, KERB, yaw) as g:
            fronts.paper(g, "arcade", 3.4 if yaw > 0 else 1.8, 2.0, (0, -0.05, 0.2), glow=True)
    for x, y, hue in ((12.2, 14.2, "pink"), (16.4, 14.2, "cyan"), (12.4, 17.6, "pink"), (16.4, 17.4, "pink")):
        tube(a, x, y, KERB + 3.25, hue, 90)
    town.sign(a, 14.6, y0, KERB + 3.5, 0, "pink", 5.6, 1.4, "pink", 200)
    town.blade(a, x1, 12.4, 3.9, 90, "cyan")
    town.blade(a, x0, 18.4, 3.9, -90, "pink")


def laundry(a):
    x0, y0, x1, y1 = LAUNDRY
    town.hall(a, LAUNDRY, 9, "WALL2", (("s", 2, 2.0), ("e", 7, 2.0), ("n", 2, 2.0), ("w", 4, 2.0)), (("e", 3, 1.6), ("w", 7.6, 1.6)), ("pipes", "posters"), KERB, 0.45)
    for x, y, yaw, wide in ((x0 + 0.42, -22.8, 90, 3.3), (x1 - 0.42, -16.0, -90, 2.2)):
        with a.at(x, y, KERB, yaw) as g:
            fronts.paper(g, "washers", wide, 2.0, (0, -0.05, 0.1), glow=True)
    with a.at(-15.4, -19.6, KERB) as g:
        g.box("white", (1.1, 5.0, 1.9), (0, 0, 0.95), bevel=0.05)
        for s in (-1, 1):
            for k in (-1.25, 1.25):
                fronts.paper(g, "washers", 2.45, 1.5, (s * 0.565, k, 0.2), (0, 0, s * 90))
    a.solid((-15.4, -19.6, KERB + 0.95), (1.1, 5.0, 1.9))
    for x, y in ((-17.2, -17), (-13.6, -17.4), (-17.2, -21.4), (-13.6, -22.4)):
        tube(a, x, y, KERB + 3.25, "white" if x < -15 else "cyan", 85)
    for x, y in ((-13.2, -24.2), (-17.4, -15.4)):
        things.basket(a, x, y, KERB, 1.3, "white")
    town.sign(a, x1, -21.6, KERB + 3.5, 90, "green", 4.0, 1.0, "green", 150)
    town.sign(a, -15.6, y1, KERB + 3.5, 180, "green", 4.4, 1.1, "green", 170)
    town.blade(a, x0, -15.2, 3.9, -90, "green")
    for start, end, z in (((-21.5, -14.2), (-19, -14.6), 4.6), ((-21.5, -18.4), (-19, -18.0), 5.2), ((-21.5, -22.6), (-19, -23), 4.4), ((-12, -16.4), (-9.5, -16), 5.0), ((-12, -24), (-9.5, -23.6), 4.8)):
        town.laundry(a, start, end, z)


def building_site(a):
    """Bare concrete; from its roof one holds the south-east."""
    x0, y0, x1, y1 = SITE
    house(a, *SITE, KERB, SHOP, "TRIM", (("s", 5.5, 2.2), ("e", 7.0, 2.4), ("n", 1.6), ("w", 4.0, 2.4)), (("e", 2.6, 1.8), ("w", 7.8, 1.8)),
          (("n", 3.5, 3.0), ("w", 3.0, 2.4), ("e", 8.5, 2.0)), parapet=0.7, roof="TRIM", frame=None)
    z = SHOP + KERB
    m.wall(a, "TRIM", [(15.4, -19.0), (18.7, -19.0)], SHOP - 0.3, 0.25, KERB, [m.door(2.2, 1.8)], bevel=0)
    things.ladder(a, 11.15, -22.9, KERB, SHOP, -90, "yellow")
    for x, y in ((x0 + 0.4, y0 + 0.4), (x1 - 0.4, y0 + 0.4), (x0 + 0.4, y1 - 0.4), (x1 - 0.4, y1 - 0.4), (15.5, -19.2)):
        for k in range(3):                                  # steel for the next floor
            a.model(x, y).rod("rust", (x + k * 0.14 - 0.14, y, z), (x + k * 0.14 - 0.14, y + 0.05, z + 1.5), 0.025, sides=3, caps=False)
    things.crate(a, 14.2, -17.6, z, 1.2, 8)
    things.crate(a, 17.0, -21.2, z, 1.2, 30)
    street.shelves(a, 16.4, -16.4, z, 0)
    for x, y in ((13.6, -16.0), (17.0, -22.6)):
        things.sacks(a, x, y, KERB, a.rng.uniform(0, 90), "concrete")
    with a.at(13.2, -20.6, KERB, 15) as g:                   # mixer
        g.lathe("orange", [(0.25, 0.5), (0.5, 0.8), (0.5, 1.2), (0.3, 1.6), (0.26, 1.5)], (0, 0, 0), (18, 0, 0), sides=9)
        g.box("gunmetal", (0.7, 1.1, 0.12), (0, 0, 0.4), bevel=0)
    a.solid((13.2, -20.6, KERB + 0.8), (1.1, 1.1, 1.6))
    for x, y in ((14.0, -16.6), (17.2, -17.0), (14.0, -22.6), (17.2, -21.6)):
        tube(a, x, y, KERB + SHOP - 0.32, "amber", 85)
    m.block(a, "TRIM", (14.0, -26.0, KERB), (4.0, 3.0, 2.6), bevel=0.08)
    street.crane(a, 14.0, -26.0, KERB + 2.6, 15.5, 17, 8)
    for x, y, yaw, wide in ((16.0, -26.0, 90, 2.9), (12.0, -26.0, -90, 2.9), (9.5, -14.2, 90, 4.4), (21.5, -18.0, -90, 4.4), (21.5, -22.6, -90, 4.4), (9.5, -23.4, 90, 4.4)):
        town.paper(a, "hoarding", x, y, KERB, yaw, wide, wide / 2)
    for x, y, z in ((10.6, -17.8, 3.6), (20.2, -13.4, 3.6), (20.2, -23.6, 3.4), (10.8, -12.4, 3.6)):
        a.model(x, y).rod("black", (x, y - 1.2, z + 0.4), (x, y + 1.2, z + 0.4), 0.02, sides=3, caps=False)
        things.lantern(a, x, y, z, "#ffb040", 70, 0.1)


def lantern_lanes(a):
    """Tea, dumplings, and red paper lanterns from wall to wall."""
    for start, end, z in (((-21.5, 6.4), (-19, 7.4), 4.0), ((-21.5, 10.6), (-19, 10.0), 4.2), ((-19.5, 13), (-19, 14.6), 4.0), ((-16, 12.5), (-15.4, 15), 4.1), ((-12.6, 12.5), (-13.2, 15), 4.0),
                          ((-11.2, 8), (-8.7, 7.2), 4.0), ((-11.2, 11.4), (-8.7, 12), 4.3), ((-11.2, 17.4), (-8.7, 16.8), 4.0), ((-17, 19.5), (-16.4, 22), 4.0), ((-12.4, 19.5), (-13, 22), 4.2),
                          ((-6, 19.5), (-5.4, 22), 4.1), ((-1, 19.5), (-1.6, 22), 4.1), ((4.4, 19.5), (5, 22), 4.1), ((-15.4, 3.2), (-14.8, 5.8), 3.9), ((-7.4, 3.2), (-8, 5.8), 4.0), ((-21.5, 21), (-19, 23.6), 4.1)):
        town.lanterns(a, start, end, z, 3, power=34)
    town.shop(a, -15.2, 5.8, KERB, 0, "noodles", "amber", "red")
    town.shop(a, -14.4, 15.0, KERB, 0, "noodles", "amber", "amber")
    town.sign(a, 0.5, 22.0, 3.7, 0, "red", 4, 1, "red", 110)
    town.machine(a, -19, 7.2, KERB, -90, "snacks")
    town.blade(a, -19, 12.0, 3.9, -90, "red", 2.8)
    town.blade(a, -11.2, 15.5, 3.8, 90, "amber", 2.8)
    things.stall(a, -5.6, 20.4, KERB, 180)
    things.stall(a, -20.9, 20.6, KERB, 90, ("red", "orange", "cream"))
    for x, y in ((-12.2, 21.0), (3.6, 20.6)):
        things.table(a, x, y, KERB, 12, (1.1, 1.1), 0.8)
        street.stool(a, x + 0.9, y, KERB)


def alleys(a):
    """What stands between the houses."""
    for x, y, yaw in ((-26.7, -17.0, 90), (-13.4, -13.9, 0), (-26.6, 10.2, 90), (12.4, 24.3, 0), (26.7, 14.0, 90), (23.0, -2.6, 90), (26.6, -12.6, 90), (-10.4, -22.4, 90), (16.4, 22.0, 90)):
        street.dustbin(a, x, y, KERB, yaw)
    for x, y, yaw in ((-26.9, -22.6, 90), (-20.6, -3.0, 0), (-17.2, -1.0, 90), (19.0, 24.4, 0), (9.2, 13.6, 90), (26.9, 20.6, 90), (11.0, -15.6, 90), (22.6, 10.0, 30), (-26.9, 18.4, 90)):
        street.bags(a, x, y, KERB, yaw)
    for x, y, yaw in ((-22.8, -10.8, 6), (-12.0, 4.6, 12), (17.6, -10.4, 10), (26.2, -20.0, 5), (26.4, 7.2, 20), (16.6, 20.6, 8), (-20.2, 26.4, 5), (-26.2, 3.0, 0)):
        things.crate(a, x, y, KERB, 1.2, yaw)
    street.kiosk(a, 24.6, 10.9, KERB, 0)
    for x, y, z, yaw, hue in ((-19, -6.0, 3.9, 90, "pink"), (-21.5, -16.4, 3.8, 90, "cyan"), (-25, 8.0, 3.8, -90, "amber"), (23.5, 3.4, 4.0, -90, "cyan"), (20.5, 20.4, 3.9, -90, "pink"), (25, 15.0, 3.9, 90, "cyan"),
                              (25, -16.0, 3.6, 90, "amber"), (21.5, -13.0, 3.6, -90, "amber"), (9.5, -21.0, 3.9, 90, "amber"), (-25, -14.0, 3.8, -90, "green"), (8, 13.4, 3.9, 90, "pink")):
        town.blade(a, x, y, z, yaw, hue, 2.8, 100)
    for start, end, z, name in (((-4.6, 3.3), (-4.6, 5.7), 2.75, "red"), ((-4.6, -21.9), (-4.6, -19.6), 2.75, "cyan"), ((4.6, -19.4), (4.6, -17.1), 2.75, "amber"), ((-4.6, -14.5), (-4.6, -12.1), 2.75, "green"),
                                ((4.6, -11.4), (4.6, -9.1), 2.75, "pink"), ((-19.4, 0.8), (-19.4, 3.1), 2.75, "amber"), ((20.9, 9.1), (20.9, 11.9), 2.75, "cyan")):
        town.arch(a, start, end, z, name)
    for x, y, yaw, hue, wide in ((-23.4, -9.5, 0, "cyan", 3.2), (-23.0, 0.7, 180, "amber", 3.2), (17.0, 25, 0, "cyan", 3.6), (25.4, 6, 180, "pink", 3.0), (25.4, -6, 0, "cyan", 3.0), (6.9, -11.5, 180, "pink", 3.6), (6.9, -19.5, 180, "green", 3.0),
                                 (-6.9, -14.6, 180, "green", 3.4), (-6.9, -22, 180, "pink", 3.2), (-6.9, -19.5, 0, "cyan", 3.0), (6.9, -17, 0, "amber", 3.0)):
        town.sign(a, x, y, 3.75, yaw, hue, wide, wide / 4, hue, 110)


def loose(a):
    """Places for what breaks, explodes, flickers and is found."""
    for x, y, way, *z in ((-4.2, -11.2, "e"), (-4.2, -26.4, "e"), (4.2, -25.0, "w"), (4.2, -18.6 - 1.4, "w"), (-16.5, -2.8, "w"), (-16.5, -6.0, "w"), (-19, -9.0, "e"), (-19, 0.0, "e"), (-12, -18.6, "e"), (-19, -19.6, "w"),
                          (-21.5, -24.2, "e"), (-25, -20.0, "w"), (-21.5, 12.4, "e"), (-25, 5.0, "w"), (-25, 21.6, "w"), (-19, 18.6, "w"), (-11.2, 6.6, "e"), (-2.6, 22, "s"), (8, 17.6, "e"), (18, 17.4, "e"),
                          (20.5, 13.4, "w"), (25, 19.6, "e"), (23.5, -2.6, "w"), (21.5, -15.6, "w"), (25, -22.0, "e"), (9.5, -16.4, "e")):
        a.mark("lamp", x, y, KERB + 2.8, AWAY[way])
        dx, dy = dict(n=(0, 1), s=(0, -1), e=(1, 0), w=(-1, 0))[way]
        a.light(x + dx * 0.5, y + dy * 0.5, 2.3, "#ffd08a", 42, 0.2)
    for x, y, z in ((14.0, -7.4, DECK - 0.5), (11.2, 3.6, DECK - 0.5), (17.0, 1.0, DECK - 0.5), (-9.9, 13.6, 3.4), (-26.2, -12.0, 3.2), (26.2, 23.6, 3.2), (22.2, 0.4, 3.2), (-20.2, -20.8, 3.4), (13.0, 13.2, 3.0)):
        a.mark("flicker", x, y, z)
    for x, y, z in ((-9.9, 19.0, KERB), (-26.7, -10.4, KERB), (22.0, -8.2, KERB), (9.2, 18.4, KERB), (-17.0, 4.6, KERB), (19.8, -11.0, KERB), (-3.6, -2.2, KERB), (17.2, -3.6, KERB)):
        a.mark("barrel", x, y, z)
    for x, y, z in ((-2.0, 9.2, 0), (2.2, -22.6, 0), (-10.8, -19.0, KERB), (-18.0, -10.8, KERB), (-24.2, 14.2, KERB), (5.6, 6.4, KERB), (18.9, 15.4, KERB), (13.4, 10.6, 0), (11.0, -19.2, KERB), (26.3, -8.8, KERB)):
        a.mark("crate", x, y, z, a.rng.uniform(0, 90))
    for x, y, z in ((-10.4, -10.6, SHOP + KERB), (11.6, 2.6, DECK + KERB), (-26.2, 26.2, KERB), (26.2, -26.2, KERB)):
        a.mark("gift", x, y, z)
    a.mark("helicopter", 1.2, 9.0, 17, 180)


def build():
    a = Site((2 * HALF, 2 * HALF), surfaces.sizes("darkcity"), ATLAS, grid=1.0, seed=8)
    ground(a)
    rim(a)
    skyline(a)
    quarters(a)
    tram_street(a)
    cinema(a)
    shops(a)
    car_park(a)
    arcade(a)
    laundry(a)
    building_site(a)
    lantern_lanes(a)
    alleys(a)
    loose(a)
    gates.single(a, 0, -HALF - 0.5, 0.02, 180, "Simple", "door_steel", 3.4)
    return a
