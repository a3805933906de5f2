"""Hands on weapons: metal, wood, springs, cloth. The marks of a reload fit the clips, which are stretched with the sound."""
import numpy as np

from artkit.sound import band, decay, drive, mix, noise, sweep
from .matter import air, grains, metal, place, press, struck, torn, wood

LOOSE = 0.006


def slide(seconds, seed, low=1100, high=6000, peak=0.35):
    """One part runs along another, and catches on the way."""
    scrape = torn(band(noise(seconds, seed), low, high), seed, 0.9, 20, 140)
    return mix((0, 0.6, scrape * np.interp(np.arange(len(scrape)) / len(scrape), (0, peak, 1), (0, 1, 0)) ** 1.5),
               (0, 0.4, grains(seconds, seed + 1, int(220 * seconds), low, high, 0.0012)))


def cloth(seconds, seed):
    fold = torn(band(noise(seconds, seed), 250, 2600), seed, 0.9, 10, 70)
    return fold * np.interp(np.arange(len(fold)) / len(fold), (0, 0.3, 1), (0, 1, 0)) ** 1.5


def slap(seed):
    """A hand on something hard."""
    return mix((0, 1, torn(band(noise(0.09, seed), 180, 2800) * decay(0.09, 0.009, 0.0004), seed, 0.7)),
               (0, 0.7, sweep(0.08, 230, 110, 0.01) * decay(0.08, 0.014)), (0, 0.5, struck(0.1, seed, 300, 3500, 0.004, 70)))


def rattle(seed, seconds, count, pitch=1.0, half=0.005):
    """Small parts knock on each other, never in time."""
    r = np.random.default_rng(seed + 60)
    return mix(*[(float(at), float(r.uniform(0.15, 0.8) ** 1.5), metal(int(r.integers(1 << 20)), pitch * r.uniform(0.8, 1.5), half, 0.1))
                 for at in np.sort(r.uniform(0, seconds, count))])


def beep(pitch, seconds=0.09):
    return drive(sweep(seconds, pitch, pitch), 1.5) * decay(seconds, seconds, 0.004)


def whine(seconds, start, end, seed):
    """A coil that charges: it sings, and spits sparks."""
    tone = sweep(seconds, start, end, seconds * 0.5) + 0.5 * sweep(seconds, start * 1.51, end * 1.49, seconds * 0.5)
    return mix((0, 0.7, torn(drive(tone, 3), seed, 0.5, 30, 120) * decay(seconds, seconds, seconds * 0.6)),
               (0, 0.5, grains(seconds, seed, int(150 * seconds), 2500, 9000, 0.001, (0, 1, 2))))


def creak(seconds, seed, pitch=1.0):
    """Wood under load sticks and slips, faster and faster."""
    r, at, parts = np.random.default_rng(seed), 0.0, []
    while at < seconds - 0.06:
        parts.append((at, float(0.5 + 0.5 * at / seconds) * r.uniform(0.5, 1.2), struck(0.05, seed, 200 * pitch * (1 + 0.4 * at / seconds), 2200 * pitch, 0.005,
            24)))
        at += (0.030 - 0.016 * at / seconds) * r.uniform(0.6, 1.5)
    return mix(*parts)


def tin(seed, pitch=1.0):
    """Something hollow: a shell, a cell, a tube."""
    return mix((0, 1, struck(0.16, seed, 380 * pitch, 5200 * pitch, 0.008, 80)),
               (0, 0.8, torn(band(noise(0.05, seed), 600 * pitch, 6000) * decay(0.05, 0.004, 0.0002), seed)),
               (0, 0.3, sweep(0.05, 300 * pitch, 160 * pitch, 0.01) * decay(0.05, 0.01)))


def near(seed, *parts):
    """In one's hands, among walls; no two hands are equally quick."""
    r = np.random.default_rng(seed + 300)
    moved = [(max(0, at + r.uniform(-LOOSE, LOOSE)), gain * r.uniform(0.8, 1.2), part) for at, gain, part in parts]
    return place(band(press(mix(*moved), 2.2), 0, 4500, 1), 0.25, 0.035, 0.003, 0.25)


RECIPES = {
    "reload_mag": lambda s: near(s, (0.19, 0.5, slide(0.1, s)), (0.27, 0.6, metal(s, 0.9)), (0.62, 0.6, slide(0.13, s + 1)),
                                 (0.735, 1.0, metal(s + 2, 0.6, heavy=1.0)), (0.75, 0.5, metal(s + 3, 0.75)), (0.84, 0.6, slap(s)),
                                 (0.96, 0.5, slide(0.09, s + 4)), (1.02, 0.7, metal(s + 5, 1.2)), (1.11, 1.0, metal(s + 6, 0.95)),
                                 (1.125, 0.4, metal(s + 7, 1.4))),
    "reload_belt": lambda s: near(s, (0.2, 0.9, metal(s, 0.55, 0.014, 0.9)), (0.32, 0.3, slide(0.2, s)), (0.6, 0.8, rattle(s, 0.6, 22)),
                                  (1.25, 0.6, rattle(s + 1, 0.3, 9, 0.8)), (1.66, 1.1, metal(s + 2, 0.5, 0.014, 1.0)),
                                  (1.7, 0.7, slap(s)), (2.08, 0.5, slide(0.15, s + 3)), (2.22, 0.8, metal(s + 4, 0.9)),
                                  (2.36, 1.0, metal(s + 5, 0.75, heavy=0.9))),
    "reload_belt_short": lambda s: near(s, (0.15, 0.8, metal(s, 0.6, 0.012, 0.8)), (0.25, 0.5, slide(0.2, s)), (0.85, 1.1, metal(s + 1, 0.5, 0.014, 1.0)),
                                        (0.9, 0.5, rattle(s, 0.25, 8)), (1.27, 0.5, slide(0.09, s + 2)), (1.35, 0.8, metal(s + 3, 0.9)),
                                        (1.5, 1.0, metal(s + 4, 0.75, heavy=0.9))),
    "reload_cell": lambda s: near(s, (0.05, 0.7, air(0.4, s, 1800, 9000, 0.1)), (0.33, 0.9, tin(s, 1.5)), (0.85, 1.0, tin(s + 1, 1.2)),
                                  (0.853, 0.9, metal(s + 2, 0.7, heavy=0.7)), (1.0, 0.22, whine(0.55, 300, 1500, s))),
    "reload_break": lambda s: near(s, (0.08, 1.0, metal(s, 0.6, heavy=0.9)), (0.12, 0.4, slide(0.12, s, 700, 4000)), (0.5, 0.7, tin(s + 1)),
                                   (0.74, 0.7, tin(s + 2, 1.05)), (1.12, 1.3, metal(s + 3, 0.5, heavy=1.0)), (1.13, 0.6, wood(s))),
    "reload_break_half": lambda s: near(s, (0.06, 1.0, metal(s, 0.6, heavy=0.9)), (0.38, 0.7, tin(s + 1)), (0.66, 1.3, metal(s + 2, 0.5, heavy=1.0)),
                                        (0.67, 0.6, wood(s))),
    "reload_shell": lambda s: near(s, (0.01, 0.5, slide(0.09, s, 700, 4500)), (0.1, 0.8, tin(s, 0.9)), (0.15, 0.6, metal(s + 1, 0.7, 0.006))),
    "reload_open": lambda s: near(s, (0.0, 0.9, metal(s, 1.1)), (0.12, 0.7, rattle(s, 0.2, 11, 1.3, 0.012))),
    "reload_round": lambda s: near(s, (0.01, 0.5, slide(0.06, s)), (0.07, 0.6, tin(s, 1.4)), (0.072, 0.7, metal(s, 1.0))),
    "reload_close": lambda s: near(s, (0.04, 0.5, slide(0.1, s)), (0.14, 1.0, metal(s, 0.85, heavy=0.7)), (0.152, 0.4, metal(s + 1, 1.2))),
    "reload_rocket": lambda s: near(s, (0.1, 0.8, slide(0.5, s, 400, 3200, 0.7)), (0.66, 1.2, metal(s, 0.42, 0.016, 1.2)), (0.67, 0.6, tin(s, 0.5)),
                                    (1.0, 0.08, beep(1320)), (1.2, 0.08, beep(1760))),
    "reload_arrow": lambda s: near(s, (0.0, 0.7, slide(0.17, s, 700, 5000)), (0.24, 0.7, wood(s, 1.3)), (0.27, 0.25, struck(0.12, s, 150, 1200, 0.012, 40))),
    "reload_crossbow": lambda s: near(s, *[(0.06 + 0.075 * i, 0.5 + 0.04 * i, metal(s + i, 0.8 + 0.03 * i, 0.005, 0.3)) for i in range(9)],
                                      (0.05, 0.3, creak(0.65, s)), (0.78, 1.0, metal(s + 9, 0.8, heavy=0.6)), (0.785, 0.6, wood(s))),
    "bolt": lambda s: near(s, (0.02, 0.8, metal(s, 1.1)), (0.05, 0.6, slide(0.09, s)), (0.15, 0.9, metal(s + 1, 0.9)), (0.29, 0.6, slide(0.09, s + 2)),
                           (0.38, 1.0, metal(s + 3, 0.8, heavy=0.8)), (0.46, 0.6, metal(s + 4, 1.3))),
    "pump": lambda s: near(s, (0.0, 0.7, slide(0.1, s, 700, 5000, 0.7)), (0.09, 1.0, metal(s, 0.65, heavy=0.8)), (0.19, 0.7, slide(0.1, s + 1, 700, 5000, 0.7)),
                           (0.28, 1.1, metal(s + 2, 0.55, heavy=1.0)), (0.285, 0.5, wood(s))),
    "pump_blaster": lambda s: near(s, (0.02, 0.9, metal(s, 0.6, heavy=0.8)), (0.05, 0.35, whine(0.3, 260, 1400, s)), (0.24, 0.9, metal(s + 1, 0.7, heavy=0.8))),
    "ready_gun": lambda s: near(s, (0.0, 0.5, cloth(0.2, s)), (0.12, 0.7, slap(s)), (0.17, 0.4, slide(0.07, s)), (0.24, 0.9, metal(s, 1.0, 0.007))),
    "ready_heavy": lambda s: near(s, (0.0, 0.6, cloth(0.3, s)), (0.14, 1.2, metal(s, 0.45, 0.016, 1.2)), (0.18, 0.6, rattle(s, 0.35, 13, 0.7))),
    "ready_bow": lambda s: near(s, (0.0, 0.4, cloth(0.2, s)), (0.1, 0.8, wood(s, 1.1)), (0.16, 0.3, struck(0.2, s, 140, 1200, 0.016, 40))),
    "bow_draw": lambda s: mix((0, 1, creak(0.4, s)), (0, 0.15, cloth(0.4, s))),
    "bomb_trigger": lambda s: near(s,
                                   *[(at, gain, mix(*[(0, 0.6 / k, torn(sweep(0.4, f * k, f * k), s + k, 0.15, 4, 12) * decay(0.4, 0.12 / k ** 0.5))
                                                      for k in (1, 2, 4)], (0, 0.5, metal(s, 1.4, 0.004)))) for at, gain,
                                                      f in ((0, 0.8, 1319), (0.24, 1.0, 1047))]),
    "bomb_place": lambda s: near(s, (0.0, 1.0, metal(s, 0.7, heavy=0.8)), (0.006, 0.5, metal(s + 1, 1.0)), (0.17, 0.12, beep(1570, 0.11))),
    "bomb_arm": lambda s: near(s, *[(0.05 * i, 0.7, metal(s + i, 0.9 + 0.05 * i, 0.005, 0.2)) for i in range(6)],
                               (0.34, 0.14, sweep(0.2, 900, 1900, 0.1) * decay(0.2, 0.2, 0.01))),
    "dryfire": lambda s: band(mix((0, 0.5, metal(s, 1.3, 0.003, 0.2)), (0.006, 1, metal(s + 1, 1.0, 0.004, 0.3))), 0, 4500, 1),
    "switchweapon": lambda s: near(s, (0.0, 0.7, slide(0.2, s, 800, 5000, 0.6)), (0.16, 0.7, metal(s, 1.0))),
    "Gun Change2": lambda s: near(s, (0.0, 0.4, cloth(0.2, s)), (0.03, 0.6, slide(0.15, s, 1000, 6000, 0.7)), (0.17, 1.0, metal(s, 1.1)),
                                  (0.2, 0.4, metal(s + 1, 0.8))),
    "medkit": lambda s: near(s, (0.0, 0.5, grains(0.24, s, 420, 900, 6500, 0.0016, (1, 2, 4, 3))), (0.02, 0.5, cloth(0.25, s)), (0.36, 0.8, tin(s, 1.6)),
                             (0.5, 0.7, metal(s, 1.3, 0.006, 0.2)), (0.51, 0.9, air(0.42, s, 1500, 8000, 0.08))),
    "HideDefault": lambda s: near(s, (0.0, 1.0, cloth(0.25, s)), (0.17, 0.4, metal(s, 1.1, 0.005, 0.2))),
}
