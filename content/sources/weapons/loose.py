"""What flies, falls and glows by itself: rockets, arrows, the placed bomb, cartridge cases, the mark under a dropped weapon.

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


ALL = dict(rocket=rocket, gasbomb=gasbomb, arrow=arrow, quarrel=quarrel, charge=charge, case=case, spent=spent, mark=mark)
