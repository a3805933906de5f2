"""Measures sounds as the ear would judge them. Each function takes the signal and gives one figure."""
import numpy as np

from artkit.sound import RATE


def unevenness(x, frame=0.010, smooth=5, depth=30):
    """Decibels by which the fade of a shot flutters around its own trend: smooth ones sound like a machine."""
    n = int(RATE * frame)
    e = 10 * np.log10((x[:len(x) // n * n].reshape(-1, n) ** 2).mean(axis=1) + 1e-9)
    e = e[e.argmax():]
    over = np.nonzero(e < e[0] - depth)[0]
    e = e[:over[0]] if len(over) else e
    if len(e) < smooth + 2:
        return 0.0
    trend = np.convolve(np.pad(e, smooth // 2, mode="reflect", reflect_type="odd"), np.ones(smooth) / smooth, "valid")
    return float(np.sqrt(np.mean((e - trend) ** 2)))


def thirds(x, frame=0.025, low=100):
    """Decibels of each third of an octave, frame by frame."""
    n = int(RATE * frame)
    edges = np.unique(np.searchsorted(np.fft.rfftfreq(2 * n, 1 / RATE), low * 2 ** (np.arange(0, 6.4, 1 / 3))))
    window = np.hanning(2 * n)
    frames = [np.abs(np.fft.rfft(x[i:i + 2 * n] * window)) ** 2 for i in range(0, len(x) - 2 * n + 1, n)]
    sums = np.concatenate([np.zeros((len(frames), 1)), np.cumsum(frames, axis=1)], axis=1)
    return 10 * np.log10(np.diff(sums[:, edges], axis=1) + 1e-9)


def difference(x, y, depth=40):
    """Decibels by which two takes differ on average, wherever either is heard."""
    n = min(len(x), len(y))
    a, b = thirds(x[:n]), thirds(y[:n])
    heard = np.maximum(a, b) > max(a.max(), b.max()) - depth
    return float(np.abs(a - b)[heard].mean())


def loudest(x):
    """Milliseconds until the highest peak."""
    return float(np.abs(x).argmax() * 1000 / RATE)


def spectrum(x):
    x = np.pad(x, (0, max(0, 8192 - len(x))))
    return np.fft.rfftfreq(len(x), 1 / RATE), np.abs(np.fft.rfft(x))


def tones(x, low=300, high=10000, width=0.3):
    """Decibels by which the strongest single tone stands out from what lies around it: noise has 10, a bell 30 and more."""
    pitches, s = spectrum(x)
    s = 20 * np.log10(s + 1e-6)
    places = np.exp(np.arange(np.log(low), np.log(high), width / 2))
    parts = [s[i:j] for i, j in np.searchsorted(pitches, np.stack([places * np.exp(-width / 2), places * np.exp(width / 2)], axis=1))]
    return float(max(part.max() - np.median(part) for part in parts))


def bulk(x, share=0.95):
    """Pitch below which nearly all of the energy lies. A small speaker gives nothing under 200."""
    pitches, s = spectrum(x)
    return float(pitches[np.searchsorted(np.cumsum(s ** 2), share * np.sum(s ** 2))])


def hiss(x, above=6000):
    """Decibels of what lies above, compared to the whole."""
    pitches, s = spectrum(x)
    return float(10 * np.log10(np.sum(s[pitches > above] ** 2) / np.sum(s ** 2) + 1e-12))


def rolls(x, depth=50):
    """Seconds until it has sunk so many decibels below its loudest moment for good."""
    n = RATE // 50
    e = 10 * np.log10((x[:len(x) // n * n].reshape(-1, n) ** 2).mean(axis=1) + 1e-12)
    return float((np.nonzero(e > e.max() - depth)[0][-1] + 1) * n / RATE)


def lufs(both):
    """Loudness of a long sound as broadcasters measure it (ITU-R BS.1770); left and right in two columns."""
    f = np.fft.rfftfreq(len(both), 1 / RATE)
    head, rumble = 1j * f / 1682, 1j * f / 38.1
    gain = np.abs((1.585 * head ** 2 + 1.779 * head + 1) / (head ** 2 + 1.414 * head + 1) * rumble ** 2 / (rumble ** 2 + 2 * rumble + 1))
    heard = np.fft.irfft(np.fft.rfft(both, axis=0) * gain[:, None], len(both), axis=0)
    sums, n = np.concatenate([[0], np.cumsum((heard ** 2).sum(axis=1))]), min(len(both), int(0.4 * RATE))
    power = (sums[n:] - sums[:-n])[::n // 4] / n + 1e-12
    power = power[power > 10 ** -6.93]                       # silence doesn't count, and neither do much softer parts
    return float(10 * np.log10(power[power > power.mean() / 10].mean()) - 0.691) if len(power) else -70.0
