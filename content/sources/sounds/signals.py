"""The interface speaks in wood and coins; what deserves trumpets is in scores."""
import numpy as np

from artkit.sound import band, decay, drive, mix, noise, sweep
from .handling import cloth
from .matter import air, grains, snap, struck, torn, wood


def tick(seed, pitch=1.0):
    """A small block of hard wood."""
    return mix((0, 1, struck(0.08, seed, 420 * pitch, 3800 * pitch, 0.004, 80)), (0, 0.35, snap(seed, 0.001, 1200, 7000)), (0, 0.3, wood(seed, 1.6 * pitch, 0.004, 0.2)))


def coins(seed):
    """They fall onto each other, faster and faster."""
    r, at, gap, parts = np.random.default_rng(seed), 0.0, 0.085, []
    for i in range(7):
        parts.append((at * float(r.uniform(0.95, 1.05)), float(r.uniform(0.5, 1)), mix((0, 1, struck(0.13, seed + i, 1800, 10500, 0.022, 34)), (0, 0.6, snap(seed + i, 0.0012, 1500, 8000)))))
        at, gap = at + gap, gap * 0.8
    return mix(*parts)


def zoom(seed, start, end):
    """A small motor turns the lens."""
    motor = torn(drive(sweep(0.2, start, end, 0.1), 3), seed, 0.5, 50, 190) * decay(0.2, 0.2, 0.015)
    return mix((0, 0.5, motor), (0, 0.6, torn(band(noise(0.2, seed), 1200, 4500) * decay(0.2, 0.1, 0.015), seed, 0.6)), (0, 0.5, tick(seed)), (0.165, 0.3, tick(seed + 1, 1.2)))


RECIPES = {
    "Ok and Save": lambda s: tick(s),
    "ProfileButton": lambda s: tick(s, 1.25),
    "ClanButtonClick": lambda s: tick(s, 0.8),
    "InviteButton": lambda s: mix((0, 1, tick(s)), (0.05, 0.9, tick(s + 1, 1.3))),
    "ClanScreenSound": lambda s: mix((0, 1, air(0.3, s, 700, 5000, 0.5)), (0, 0.3, grains(0.28, s, 120, 1200, 7000, 0.0015, (0.5, 2, 3, 1))), (0.16, 0.4, cloth(0.12, s))),
    "Zoomin": lambda s: zoom(s, 320, 760),
    "Zoomout": lambda s: zoom(s, 760, 320),
    "Gold & Cash": coins,
}
