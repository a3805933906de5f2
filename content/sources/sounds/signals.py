"""The interface speaks in wood, bells and brass."""
from artkit.sound import band, decay, drive, mix, noise, ring, room, sweep
from .guns import swish
from .handling import cloth


def wood(pitch=1.0, seed=0):
    return mix((0, 1, ring(0.08, (620 * pitch, 1290 * pitch, 2410 * pitch), 0.010, seed)), (0, 0.4, band(noise(0.02, seed), 1500, 8000) * decay(0.02, 0.002)))


def bell(pitch, seconds=0.6, seed=0):
    return ring(seconds, (pitch, pitch * 2.0, pitch * 2.98, pitch * 5.02), seconds * 0.22, seed)


def brass(pitch, seconds, seed=0):
    """Many detuned driven sines swell together."""
    voices = [(0.004 * i, 1, drive(sweep(seconds, pitch * (1 + 0.003 * (i - 1)), pitch * (1 + 0.003 * (i - 1))), 3)) for i in range(3)]
    return band(mix(*voices), pitch * 0.9, pitch * 6) [:int(seconds * 44100)] * decay(seconds, seconds * 0.5, 0.06)


def coins():
    at, gap, parts = 0.0, 0.085, []
    for i in range(6):
        parts.append((at, 0.8, ring(0.12, (3300 + 90 * i, 5210 + 120 * i, 8020), 0.022, i)))
        at, gap = at + gap, gap * 0.82
    return mix(*parts)


def win():
    chord = [(0.0, 0.5, brass(p, 0.5)) for p in (294, 370)] + [(0.35, 0.5, brass(p, 0.5)) for p in (330, 415)] + [(0.7, 0.6, brass(p, 1.7)) for p in (294, 440, 587, 740)]
    claps = [(0.9 + 0.11 * i + 0.02 * (i * 5 % 3), 0.25, band(noise(0.05, 60 + i), 900, 4500) * decay(0.05, 0.008)) for i in range(13)]
    return room(mix(*chord, (0.7, 0.35, band(noise(1.6, 59), 3500, 14000) * decay(1.6, 0.3)), *claps), 0.9, 0.2, 0.25)


def gong():
    hit = ring(1.7, (98, 147, 233, 311, 466, 702), 0.6, 9)
    return mix((0, 0.25, (band(noise(0.3, 61), 300, 3000) * decay(0.3, 0.06))[::-1]), (0.3, 1, hit), (0.3, 0.3, band(noise(0.5, 62), 200, 1600) * decay(0.5, 0.1)))


RECIPES = {
    "Ok and Save": lambda: wood(1.0, 1),
    "ProfileButton": lambda: wood(1.25, 2),
    "ClanButtonClick": lambda: wood(0.8, 3),
    "InviteButton": lambda: mix((0, 1, wood(1.0, 4)), (0.05, 0.9, wood(1.3, 5))),
    "ClanScreenSound": lambda: mix((0, 1, swish(0.3, 63, 900, 7000, 0.5)), (0.16, 0.4, cloth(0.12, 7))),
    "Zoomin": lambda: sweep(0.2, 320, 760, 0.1) * decay(0.2, 0.2, 0.02) + 0.3 * band(noise(0.2, 64), 1500, 5000) * decay(0.2, 0.1, 0.02),
    "Zoomout": lambda: sweep(0.2, 760, 320, 0.1) * decay(0.2, 0.2, 0.02) + 0.3 * band(noise(0.2, 65), 1500, 5000) * decay(0.2, 0.1, 0.02),
    "Gold & Cash": coins,
    "Level Up": lambda: room(mix((0, 0.8, bell(587, 0.5, 1)), (0.13, 0.8, bell(740, 0.5, 2)), (0.26, 1.0, bell(880, 0.6, 3)),
                                 *[(0.3 + 0.05 * i, 0.15, ring(0.1, (3520 + 300 * (i * 3 % 5), 7100), 0.02, i)) for i in range(9)]), 0.5, 0.12, 0.25),
    "WIN - Congratulations": win,
    "Round Complete": gong,
}
