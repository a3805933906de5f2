"""How everything in first person moves with the player: clips of one object above all weapons."""
from math import cos, pi, sin
from artkit.mesh import place
from artkit.timing import RATE, brake, keyed


def breath(share):
    def pose(t):
        a = 2 * pi * t
        return place((share * 0.0008 * sin(a), 0, share * 0.0016 * sin(a + 0.8)), (share * 0.12 * sin(a + 0.4), 0, share * 0.10 * sin(a)))
    return pose


def steps(side, down, roll):
    """Two steps: the weapon swings from foot to foot and dips with each."""
    def pose(t):
        a = 2 * pi * t
        return place((side * sin(a), 0, -down * (0.5 - 0.5 * cos(2 * a))), (0.35 * roll * cos(2 * a), roll * sin(a + 0.5), 0.3 * roll * sin(a)))
    return pose


def air(t):
    """The weapon floats up while the player falls, and stays there."""
    k = keyed(t, (0, 0), (0.5, 1, brake), (1, 1))
    return place((0, 0, 0.013 * k), (-2.2 * k, 0, 0))


def land(t):
    k = keyed(t, (0, -0.55), (0.32, 1, brake), (0.72, -0.12), (1, 0))
    return place((0, 0, -0.022 * k), (3.0 * k, 0, 0))


CLIPS = dict(sway_idle=breath(1), sway_aim=breath(0.2), sway_walk=steps(0.0050, 0.0050, 0.7), sway_run=steps(0.0100, 0.0100, 1.5), sway_air=air, sway_land=land)


def write(file, seconds):
    """seconds: {clip: length}"""
    file.node("sway")
    for name, pose in CLIPS.items():
        n = round(seconds[name] * RATE)
        file.clip(name, [i / RATE for i in range(n + 1)], {"sway": [pose(i / n) for i in range(n + 1)]})
