"""Pictures of sounds, since nobody has to listen to hundreds of them: time goes right, pitch goes up, loud is bright, and the wave lies below.

./pictures.py FOLDER sounds spectra [fire_rifle ...]     without names all short ones; a name stands for all of its takes
"""
import glob
import os

import numpy as np
from PIL import Image, ImageDraw

from artkit.sound import RATE, read

WIDTH, HEIGHT, WAVE, COLUMNS = 300, 150, 36, 6
LOWEST, HIGHEST, DEPTH = 40, 16000, 75
LONGEST = 5


def spectrum(x):
    """One tile: 40 Hz to 16 kHz in equal steps of pitch, 75 decibels deep."""
    size = 1024 if len(x) < RATE else 2048
    x = np.pad(x, size)
    at = np.linspace(size // 2, len(x) - size // 2 - 1, WIDTH).astype(int)
    frames = np.stack([x[i - size // 2:i + size // 2] for i in at]) * np.hanning(size)
    power = np.abs(np.fft.rfft(frames, 4 * size, axis=1))
    pitches = np.geomspace(HIGHEST, LOWEST, HEIGHT) * 4 * size / RATE
    shown = 20 * np.log10(np.stack([np.interp(pitches, np.arange(power.shape[1]), row) for row in power], axis=1) + 1e-6)
    light = np.clip(1 + (shown - shown.max()) / DEPTH, 0, 1)
    tile = np.stack([np.clip(light * 3 - i, 0, 1) for i in range(3)], axis=2) * (1, 0.9, 0.8)
    wave = np.zeros((WAVE, WIDTH, 3))
    for i, (a, b) in enumerate(zip(at, [*at[1:], len(x)])):
        high = int(np.abs(x[a:max(b, a + 1)]).max() * WAVE / 2)
        wave[WAVE // 2 - high:WAVE // 2 + high + 1, i] = 0.4, 0.8, 1
    return Image.fromarray((np.concatenate([tile, wave]) * 255).astype("u1"))


def spectra(built, path, *names):
    folder = os.path.join(built, "sounds")
    files = {f for n in names or ["*"] for f in glob.glob(os.path.join(folder, n + ".ogg")) + glob.glob(os.path.join(folder, n + " [0-9].ogg"))}
    files = [(f, x) for f in sorted(files, key=lambda f: f[:-4]) for x in [read(f)] if names or len(x) < LONGEST * RATE]
    rows = -(-len(files) // COLUMNS)
    sheet = Image.new("RGB", (COLUMNS * (WIDTH + 6), rows * (HEIGHT + WAVE + 18)), "#202020")
    draw = ImageDraw.Draw(sheet)
    for i, (file, x) in enumerate(files):
        left, top = i % COLUMNS * (WIDTH + 6), i // COLUMNS * (HEIGHT + WAVE + 18)
        sheet.paste(spectrum(x), (left, top + 14))
        draw.text((left + 2, top + 1), "%s  %.2f s" % (os.path.basename(file)[:-4], len(x) / RATE), "white")
    sheet.save(path)


ALL = {"spectra": spectra}
