"""Painted steel from near: folds, weld seams, bolts, and what years do to paint. Sizes are in parts of a tile, whose rims fit together."""
import numpy as np
from artkit import paint as P

PRIMER, RUST = "#b8aa98", ("#5c3020", "#84482c", "#a8623c")


def grid(n):
    """Across, and height above the foot."""
    y, x = np.mgrid[0:n, 0:n] / n
    return x, 1 - y


def within(far, half, n):
    """1 where a distance is less than that, with a rim as sharp as so many points allow."""
    return np.clip((half - far) * n + 0.5, 0, 1)


def folded(x, count, n, crest=0.42, foot=0.64):
    """Sheets bent into so many ribs: (height, light on it, nearness of a fold that stands out). The light comes from the left."""
    at = (x * count) % 1 - 0.5
    far, side = np.abs(at) * 2, np.sign(at)
    height = np.clip((foot - far) / (foot - crest), 0, 1)
    slope = np.clip(np.minimum(far - crest, foot - far) * n / count / 2 + 0.5, 0, 1)
    shadow = np.clip(1 - (far - foot) * np.where(side > 0, 3.2, 9), 0, 1) * np.where(side > 0, 1, 0.3) * (far > foot)
    light = 0.38 + 0.24 * height - side * np.where(side > 0, 0.50, 0.44) * slope - 0.24 * shadow
    return height, light, within(np.abs(far - crest) / 2 / count, 0.8 / n, n)


def bolts(x, up, r, n):
    """Light on round heads at these distances, and their shadows."""
    far = np.hypot(x, up)
    head, shadow = within(far, r, n), within(np.hypot(x - r * 0.4, up + r * 0.5), r * 1.15, n)
    return head * np.clip((up - x) / r, -1, 1) * 0.35 - (shadow - head).clip(0) * 0.45


def running(mask, n, seed, reach):
    """What rain washes down from there, in fine threads."""
    thread = P.noise(n, 60, seed, 2.2)[0]
    fade = np.exp(-1 / (n * reach * (0.06 + 1.6 * thread ** 3)))
    out, now = np.zeros((n, n)), np.zeros(n)
    for row in range(2 * n):
        now = np.maximum(mask[row % n], now * fade)
        out[row % n] = now
    return out


def edge(field, level, n):
    """1 where the field is higher, with a rim one point wide."""
    steep = np.hypot(np.roll(field, -1, 0) - np.roll(field, 1, 0), np.roll(field, -1, 1) - np.roll(field, 1, 1)) / 2
    return np.clip((field - level) / np.maximum(steep, 0.15 / n) + 0.5, 0, 1)


def scratches(n, seed, count, longest=0.22):
    """Thin lines, mostly along the way that people and carts take."""
    rng, out = np.random.default_rng(seed), np.zeros((n, n))
    for _ in range(count):
        long, turn = longest * rng.random() ** 2 + 0.01, rng.normal(0, 0.35) + (np.pi / 2 if rng.random() < 0.2 else 0)
        t = np.arange(int(long * n * 4)) / n / 4                          # else lines aslant are dotted
        x, y = rng.random() + t * np.cos(turn), rng.random() + t * np.sin(turn) + 0.02 * rng.normal() * (t / long) ** 2
        depth = rng.uniform(0.3, 1) * np.sin(np.pi * np.clip(t / long, 0.05, 0.95)) ** 0.5
        for right, below in ((0, 0), (1, 0), (0, 1), (1, 1)):         # a point's share of the four round it
            share = np.abs(1 - right - x * n % 1) * np.abs(1 - below - y * n % 1)
            np.maximum.at(out, ((np.floor(y * n).astype(int) + below) % n, (np.floor(x * n).astype(int) + right) % n), depth * np.sqrt(share))
    return out


def worn(colour, n, seed, exposed, amount, scratched, wet=0, reach=0.05, tiles=1):
    """Chips down to the rust with a rim of primer, and what runs out of them. exposed: where paint is hit first, wet: from where
    rusty water runs, 0 to 1; tiles: so many lie side by side in the picture."""
    big, fine = P.noise(n, 13 * tiles, seed, 2.3, (1, 1.4)), P.noise(n, 40 * tiles, seed + 1, 2.3)
    field = 0.80 * big + 0.20 * fine + 0.03 * exposed + 0.16 * P.noise(n, 4 * tiles, seed + 6, 2.0)
    level = np.quantile(field, 1 - amount)
    chip, rim = edge(field, level, n), edge(field, level - 0.018, n)
    stain = P.blur(running(np.maximum(chip * P.smooth(0.45, 0.6, fine), wet), n, seed + 2, reach / tiles), 0.7) * (1 - chip)
    colour = P.mix(colour, 0.6 * colour * P.rgb("#b47c54") + 0.4 * P.rgb("#8c5a3c"), stain * 0.55)
    colour = P.mix(colour, 0.45 * colour + 0.55 * P.rgb(PRIMER), scratched * 0.9)
    colour = P.mix(colour, 0.55 * colour + 0.45 * P.rgb(PRIMER), rim * 0.7)
    rust = P.ramp(np.clip(0.45 + 1.3 * (P.noise(n, 70 * tiles, seed + 3, 1.5) - 0.5), 0, 1), *RUST)
    colour = P.mix(colour, rust, chip)
    sunk = np.clip(chip - np.roll(chip, (1, 1), (0, 1)), 0, 1)  # the paint's thickness: its upper rim throws a shadow
    return colour * (1 - 0.3 * sunk)[..., None]


def panels(n, nx, ny, colours, seed, rusty, stripes=None):
    """Bevelled plates, bolted along their upright sides; stripes = the colour of a warning across the middle."""
    x, up = grid(n)
    to_right, to_top = np.ceil(x * nx + 1e-9) / nx - x, np.ceil(up * ny + 1e-9) / ny - up
    from_left, from_foot = 1 / nx - to_right, 1 / ny - to_top
    dx, dy = np.minimum(to_right, from_left), np.minimum(to_top, from_foot)
    tone = np.random.default_rng(seed).random((ny, nx))[(up * ny).astype(int) % ny, (x * nx).astype(int) % nx]
    big, fine = P.noise(n, 5, seed + 1, 2.6), P.noise(n, 16, seed + 2, 2.6)
    colour = P.ramp(np.clip(0.48 + 0.35 * (tone - 0.5) + 0.45 * (big - 0.5) + 0.25 * (fine - 0.5), 0, 1), *colours)
    if stripes:
        aslant = np.abs((x * 8 - up * 8) % 1 - 0.5) / 8 / 2 ** 0.5
        tape = P.mix(np.broadcast_to(P.rgb("#2a2a2c"), colour.shape), P.rgb(stripes), within(aslant, 0.25 / 8 / 2 ** 0.5, n))
        colour = P.mix(colour, tape * (0.92 + 0.16 * big[..., None]), within(np.abs(up - 0.5), 0.09, n))
    gap, bevel = 0.0055, 0.010
    rim = lambda far: within(far, bevel, n)
    light = 0.22 * np.maximum(rim(to_top), rim(from_left)) - 0.28 * np.maximum(rim(from_foot), rim(to_right))
    shine = bolts(np.where(to_right < from_left, 0.03 - to_right, from_left - 0.03), (up * ny * 4 % 1 - 0.5) / (ny * 4), 0.0068, n)
    wet = (to_top < bevel) * P.smooth(0.55, 0.8, P.noise(n, 30, seed + 4, 1.5))
    exposed = 3 * P.smooth(0.03, 0, np.minimum(dx, dy))
    colour = worn(colour * (1 + light + shine)[..., None], n, seed, exposed, rusty, scratches(n, seed + 5, 60, 0.15), wet, 0.08)
    return P.mix(colour, np.broadcast_to(P.rgb("#1d1c1f"), colour.shape), within(np.minimum(dx, dy), gap, n)), tone
