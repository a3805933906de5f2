"""What shots do to things and people."""
import numpy as np

from artkit.sound import band, decay, drive, mix, noise, sweep
from .matter import air, gas, grains, heavy, hills, metal, place, press, pulse, snap, struck, torn, wood


def thud(seed, drop=(160, 55), dull=900, half=0.03, body=1.2):
    """Heavy and soft. The body between 200 and 900 Hz is what a laptop gives of it."""
    dull_part = torn(band(noise(0.25, seed), 200, dull) * decay(0.25, half * 0.7, 0.0008), seed, 0.6)
    return mix((0, 0.7, drive(sweep(0.3, *drop, 0.02) * decay(0.3, half), 2.5)), (0, body, dull_part), (0, 0.5, pulse(0.0016)))


def rubble(seed, seconds, count, low=120, high=5000):
    """Pieces of every size come down, the big ones first, in heaps."""
    r = np.random.default_rng(seed + 40)
    heaps = seconds * 0.8 * r.uniform(0, 1, 8) ** 1.4
    parts = []
    for _ in range(count):
        at, size = float(np.clip(r.choice(heaps) + r.exponential(0.07), 0, seconds - 0.12)), r.uniform(0.15, 1) ** 2
        pitch = low * (high / low / 4) ** (1 - size)
        stone = band(noise(0.12, int(r.integers(1 << 30))), pitch, pitch * 5) * decay(0.12, 0.004 + 0.02 * size, 0.0004)
        parts.append((at, float((0.25 + size) * 0.5 ** (at / seconds * 1.5)), stone / stone.std() * 0.1))
    return mix(*parts, (0, 0.25, grains(seconds, seed, count * 8, 900, high * 1.5, 0.0015, (0, 2, 3, 2, 1, 0.4, 0.1))))


def explosion(seed):
    blast = gas(1.6, seed, 0.10, (1.3, 28, 200, 1.5), (0.9, 200, 1200, 1.0), (0.35, 1200, 6000, 0.5))
    boom = drive(sweep(1.2, 130, 28, 0.06) * decay(1.2, 0.16, 0.0005), 3)
    burning = press(mix((0.001, 1.1, drive(blast, 2.5)), (0.001, 0.9, boom)), 2)
    near = mix((0, 0.7, snap(seed, 0.002)), (0, 2.0, pulse(0.0025)), (0, 0.75, burning), (0.22, 0.5, rubble(seed, 2.3, 90)))
    return heavy(hills(place(near, 0.45, 0.14, seconds=1.2, seed=seed), 2.2, 0.3, 0.35, 0.1), seed)


def smoke(seed):
    """A cap flies off, and what was pressed into the tin comes out."""
    hiss = torn(mix((0, 1, band(noise(2.9, seed), 900, 7000) * decay(2.9, 0.6, 0.06)), (0, 0.7, band(noise(2.9, seed + 1), 250, 900) * decay(2.9, 0.45, 0.03))),
                seed, 0.4, 8, 60)
    return place(mix((0, 0.9, snap(seed)), (0, 0.9, thud(seed, (240, 90), 1500, 0.02)), (0, 0.6, metal(seed, 0.9, 0.012)), (0.03, 0.55, hiss)), 0.3, 0.06)


def shards(seed, seconds, count, low=2200, high=12000):
    """Every shard has a few tones of its own, and no two are of one size."""
    r = np.random.default_rng(seed + 20)
    when = np.sort(r.beta(1.1, 2.6, count)) * (seconds - 0.1)
    return mix(*[(float(at), float(r.uniform(0.1, 1) ** 2 * 0.5 ** (at / seconds)), struck(0.09, int(r.integers(1 << 30)), low * r.uniform(0.8, 1.7), high,
        r.uniform(0.004, 0.013), 9)) for at in when])


def glass(seed):
    crack = mix((0, 1, snap(seed, 0.002, 1200, 11000)), (0, 0.8, torn(band(noise(0.2, seed), 1800, 9000) * decay(0.2, 0.022, 0.0003), seed, 0.9, 40, 300)),
                (0, 0.5, thud(seed, (240, 120), 1200, 0.012)))
    return place(band(press(mix((0, 1.2, crack), (0.006, 1.4, shards(seed, 0.68, 90)), (0.01, 0.25, grains(0.6, seed, 260, 2500, 9000, 0.002, (3, 2, 1, 0)))),
                            1.5), 0, 6500, 1), 0.25, 0.05, seconds=0.3)


def clay(seed, pitch=1.0):
    """A burnt piece of a pot meets stone."""
    return mix((0, 1.0, struck(0.09, seed, 650 * pitch, 5200, 0.004, 70)), (0, 0.5, snap(seed, 0.0015, 700, 6000)))


def pot(seed):
    """Thick walls give way with a hollow knock; heavy pieces and then small ones come down."""
    r = np.random.default_rng(seed + 60)
    pieces = [(float(at), float(r.uniform(0.25, 1) * 0.5 ** (at / 0.3)), clay(seed + i, r.uniform(0.7, 1.9))) for i,
              at in enumerate(0.05 + np.sort(r.beta(1.2, 2.4, 26)) * 0.55)]
    knock = mix((0, 1.2, wood(seed, 1.1, 0.012)), (0, 1, snap(seed, 0.002, 500, 6000)), (0, 1.0, struck(0.14, seed + 90, 260, 3200, 0.012, 44)),
                (0, 0.7, thud(seed, (230, 110), 1500, 0.016)))
    return place(press(mix((0, 1.3, knock), (0.01, 0.3, grains(0.6, seed, 200, 900, 6000, 0.002, (4, 2, 1, 0.2))), *pieces), 1.6), 0.25, 0.05, seconds=0.3)


def crate(seed):
    """A crack, splinters, then boards that fall on each other."""
    r = np.random.default_rng(seed + 30)
    boards = [(float(at), float(r.uniform(0.3, 1) * 0.5 ** (at / 0.35)), wood(seed + i, r.uniform(0.6, 1.5), 0.007)) for i,
              at in enumerate(0.05 + np.sort(r.uniform(0, 0.6, 11)))]
    crack = mix((0, 1, snap(seed, 0.002, 500, 6000)), (0, 1.3, wood(seed + 50, 0.8, 0.010)), (0.004, 0.8, wood(seed + 51, 1.2)),
                (0, 0.9, thud(seed, (190, 80), 1600, 0.02)))
    return place(press(mix((0, 1.2, crack), (0.01, 0.5, grains(0.5, seed, 160, 700, 6000, 0.002, (4, 2, 1, 0.3))), *boards)), 0.3, 0.05, seconds=0.4)


def saw(seed):
    """Loops: the grinding is made of whole cycles."""
    n = noise(1.0, seed + 50)
    teeth = 0.7 + 0.3 * sweep(1.0, 24, 24) + 0.25 * sweep(1.0, 61, 61)
    return band(drive(torn(band(n, 700, 3600), seed, 0.5, 30, 200) * 3, 3), 0, 4500) * teeth + 0.3 * torn(drive(sweep(1.0, 210, 210), 5), seed + 1, 0.4, 20, 90)


def casing(seed):
    """Brass hops, ever faster, and falls on another edge every time."""
    r = np.random.default_rng(seed + 10)
    body = struck(0.12, seed, 1800, 10000, 0.007, 60)
    return mix(*[(at * float(r.uniform(0.93, 1.07)), 0.75 ** i * float(r.uniform(0.7, 1.2)),
                  mix((0, 0.4, body), (0, 1, struck(0.12, seed + i + 1, 1800, 10000, 0.007, 60)), (0, 0.9, snap(seed + i, 0.0012, 1500, 9000))))
                 for i, at in enumerate((0, 0.115, 0.185, 0.23, 0.258))])


RECIPES = {
    "impact": lambda s: place(press(mix((0, 1.2, snap(s, 0.002, 700, 8000)), (0, 0.8, struck(0.05, s, 700, 6000, 0.003, 40)),
                                        (0, 0.7, thud(s, (260, 110), 1500, 0.012)), (0.012, 0.35, grains(0.22, s, 60, 900, 7000, 0.0015, (5, 2, 1, 0.3)))),
                                        1.5), 0.25, 0.035, seconds=0.25),
    "fleshimpact": lambda s: press(mix((0, 1, thud(s, (170, 75), 1000, 0.022, 2.2)), (0.003, 0.5, grains(0.14, s, 50, 350, 2600, 0.003, (4, 2, 0.5))),
                                       (0, 0.3, snap(s, 0.003, 300, 2500))), 1.6),
    "glassbreak": glass,
    "cratebreak": crate,
    "potbreak": pot,
    "board": lambda s: press(mix((0, 1, wood(s, 1.1, 0.007)), (0.05, 0.35, wood(s + 1, 1.4, 0.005)))),
    "shard": lambda s: press(mix((0, 1, clay(s, 1.3)), (0.045, 0.4, clay(s + 1, 1.7)))),
    "sawimpact": saw,
    "smoke": smoke,
    "explosion": explosion,
    "bulletdrop": casing,
    "Kill sound": lambda s: mix((0, 1.1, thud(s, (190, 60), 1400, 0.045, 1.5)), (0, 0.4, metal(s, 0.8, 0.008)),
                                (0.02, 0.35, torn(sweep(0.45, 620, 196, 0.12) * decay(0.45, 0.10, 0.004), s, 0.4, 15, 60))),
    "Splash": lambda s: place(mix((0, 0.5, torn(band(noise(0.9, s), 1500, 9000) * decay(0.9, 0.16), s, 0.4)[::-1]),
                                  (0.9, 1.3, thud(s, (110, 32), 900, 0.16, 1.3)), (0.9, 0.9, struck(2.2, s, 180, 3500, 0.22, 40)),
                                  (0.9, 0.8, metal(s, 0.4, 0.02)), (0.9, 0.25, air(0.6, s))), 0.3, 0.2, seconds=0.9),
}
