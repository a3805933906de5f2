"""The interface speaks in wood and coins; what deserves trumpets is in scores."""
import numpy as np

from artkit.sound import band, decay, drive, mix, noise, sweep
from .handling import cloth
from .matter import air, grains, snap, struck, torn, wood


def tick(seed, pitch=1.0):
    """A small block of hard wood."""
    return mix((0, 1, struck(0.08, seed, 420 * pitch, 3800 * pitch, 0.004, 80)), (0, 0.35, snap(seed, 0.001, 1200, 7000)),
               (0, 0.3, wood(seed, 1.6 * pitch, 0.004, 0.2)))


def coins(seed):
    """They fall onto each other, faster and faster."""
    r, at, gap, parts = np.random.default_rng(seed), 0.0, 0.085, []
    for i in range(7):
        parts.append((at * float(r.uniform(0.95, 1.05)), float(r.uniform(0.5, 1)), mix((0, 1, struck(0.13, seed + i, 1800, 10500, 0.022, 34)),
            (0, 0.6, snap(seed + i, 0.0012, 1500, 8000)))))
        at, gap = at + gap, gap * 0.8
    return mix(*parts)


RECIPES = {
    "Ok and Save": lambda s: tick(s),
    "Gold & Cash": coins,
}
