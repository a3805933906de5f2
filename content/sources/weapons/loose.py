"""What flies, falls and glows by itself: rockets, arrows, the placed bomb, the barrel that explodes, cartridge cases, the mark under a dropped weapon.

Origin = the middle, forward -Y.
"""
from math import cos, pi, sin
from . import bombs, bows, launchers
from .shotguns import shell


def rocket(m):
    launchers.rocket(m)


def gasbomb(m):
    launchers.gas(m)


def arrow(m):
    bows.arrow(m, 0.310, 0)


def quarrel(m):
    bows.arrow(m, 0.170, 0, 0, 0.340, "steel", "hot", "orange")


def charge(m):
    bombs.charge(m)


def case(m):
    """Of a rifle; pistols and machine guns throw the same."""
    m.lathe("brass", [(0.0052, 0), (0.0052, 0.0025), (0.0044, 0.0035), (0.0052, 0.0050), (0.0050, 0.034), (0.0032, 0.040), (0.0032, 0.046)],
            (0, 0.022, 0), (90, 0, 0), 7)
    m.lathe("black", [(0.0026, 0), (0.0026, 0.0004)], (0, -0.0240, 0), (90, 0, 0), 6)


def spent(m):
    """Of a shotgun."""
    shell(m, (0, 0.030, 0), rot=(90, 0, 0))


def mark(m):
    """Four arcs on the ground and arrow heads that point at the find."""
    for i in range(4):
        a = [pi * (i / 2 + 0.06 + 0.38 * k / 6) for k in range(7)]
        m.tube("yellow", [(0.360 * cos(x), 0.360 * sin(x), 0.012) for x in a], 0.0100, 5, glow=True)
        x = pi * (i / 2 + 0.25)
        m.lathe("hot", [(0.0020, 0), (0.0240, 0.050), (0.0020, 0.066)], (0.290 * cos(x), 0.290 * sin(x), 0.030), sides=4, glow=True)


def barrel(m):
    """Full of fuel, and says so: red, with a warning band, a flame on two sides and a cap that doesn't close well."""
    r, half = 0.34, 0.525
    ribs = [(r, -half + 0.02), (r + 0.012, -half), (r + 0.012, -half + 0.03), (r, -half + 0.05)]
    for z in (-0.19, 0.17):
        ribs += [(r, z - 0.03), (r + 0.018, z), (r, z + 0.03)]
    ribs += [(r, half - 0.05), (r + 0.012, half - 0.03), (r + 0.012, half), (r - 0.02, half), (r - 0.025, half - 0.02)]
    m.lathe("red", ribs, sides=14)
    m.lathe("yellow", [(r - 0.002, -0.115), (r + 0.005, -0.110), (r + 0.005, 0.090), (r - 0.002, 0.095)], sides=14)
    for side in (-1, 1):
        for x, low, high, width in ((-0.050, -0.085, 0.010, 0.060), (0.0, -0.085, 0.070, 0.070), (0.050, -0.085, 0.028, 0.055)):
            m.prism("black", [(x - width / 2, low), (x + width / 2, low), (x + width / 3, (low + high) / 2), (x, high), (x - width / 3, (low + high) / 2)],
                    0.016,
                    (0, side * (r - 0.001), 0), (0, 0, 90), bevel=0.001)
    m.lathe("steel", [(0.045, 0), (0.045, 0.018), (0.030, 0.024)], (0.18, 0.05, half - 0.021), sides=8)
    m.lathe("gunmetal", [(0.028, 0), (0.028, 0.012)], (-0.16, -0.10, half - 0.021), sides=8)


ALL = dict(rocket=rocket, gasbomb=gasbomb, arrow=arrow, quarrel=quarrel, charge=charge, case=case, spent=spent, mark=mark, barrel=barrel)
