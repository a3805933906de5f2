"""Views of the arenas, taken in the game itself: for the play panel, the loading screens and what lies behind other screens.

Build the game first; without a screen Debian's xvfb stands in for one.
"""
import os
import subprocess

import numpy as np
from PIL import Image, ImageDraw, ImageEnhance, ImageFilter

PROGRAM = os.path.join(os.path.dirname(__file__), "../../../artifacts/bin/Ferrowind/debug/Ferrowind2")
SCREEN = [] if os.environ.get("DISPLAY") else ["xvfb-run", "-a", "-s", "-screen 0 1280x720x24"]
SETTLED = 4                                                   # seconds until an arena is loaded and its people are about
LOOKS_AWAY = 0.2, 3.2                                         # until then nothing but sky is drawn, first instead of nobody's view, then of the player's
SKY = "0 300 0  0 900 1"
SIZE = "3840x2160"                                            # four dots for each that stays: smooth edges
TILE, LOADING, BACK, SOFT = (960, 540), (1920, 1080), (640, 360), (320, 180)
NIGHT = (14, 19, 28)

# In the order in which the arenas are offered: the place of the camera, and of what it looks at
VIEWS = {
    "Ruin": "34 14 30  2 20 0",
    "Industrial": "54 16 44  6 16 0",
    "Oilfactory": "8 12 40  46 13 -19",
    "Darkcity": "0 7 -22  0 7 0",
    "Afghanistan": "-24 17 -20  14 9.5 20",
    "Iceworld": "40 14 -36  22 9 0",
}


def take(output, arena, view):
    with output.scratch("view.png") as path:
        script = path[:-3] + "play"
        with open(script, "w", encoding="utf-8") as f:
            f.writelines("%s view %s\n" % (moment, SKY) for moment in LOOKS_AWAY)
            f.write("%s view %s\n%s capture %s\n%s quit\n" % (SETTLED, view, SETTLED + 0.1, path, SETTLED + 0.2))
        subprocess.run([*SCREEN, PROGRAM, "--scene", arena + "Maze", "--seed", "1", "--data", os.path.dirname(path), "--play", script,
                        "--quality", "full", "--size", SIZE], check=True, stdout=subprocess.DEVNULL, stderr=subprocess.DEVNULL)
        return Image.open(path).convert("RGB")


def save(output, name, picture, size, colours=255):
    small = picture.resize(size, Image.LANCZOS)
    output.picture(name + ".png", np.asarray(small, dtype=float) / 255, colours=colours, soft=not colours)


def blurred(picture, dark, radius=14):
    """Out of focus, and so dark that words stand out on it."""
    return ImageEnhance.Brightness(picture.resize((1280, 720), Image.LANCZOS).filter(ImageFilter.GaussianBlur(radius))).enhance(dark)


def make(output):
    views = {arena: take(output, arena, view) for arena, view in VIEWS.items()}
    words = {m["mazeName"]: m["word"] for m in output.data("maps.json", "maps", "mazeName word")}
    for number, (arena, view) in enumerate(views.items(), 1):
        save(output, "MapImage/" + words[arena + "Maze"], view, TILE, colours=0)
        save(output, "loadinScreenBg%d" % number, ImageEnhance.Brightness(view).enhance(0.72), LOADING, colours=0)
    save(output, "BG/MainMenuBG", blurred(views["Ruin"], 0.6), SOFT, colours=0)
    save(output, "BG/CreditsBG", blurred(views["Oilfactory"], 0.8, 4), BACK)
    save(output, "BG/GunSelectBG", blurred(views["Industrial"], 0.6), SOFT, colours=0)
    save(output, "BG/EquipmentsBG", blurred(views["Industrial"].transpose(Image.FLIP_LEFT_RIGHT), 0.5, 8), BACK)
    save(output, "BG/ScreenShotBG", framed(blurred(views["Afghanistan"], 0.8, 6)), BACK)
    save(output, "BG/ScoreboardBG", banner(), BACK)
    save(output, "UI/BG1", blurred(take(output, "Darkcity", "0 70 -40  0 0 -4"), 0.9, 3), BACK)


def framed(picture):
    w, h = picture.size
    draw = ImageDraw.Draw(picture)
    for inset, colour in ((0, NIGHT), (22, (255, 181, 46))):
        draw.rectangle((inset, inset, w - 1 - inset, h - 1 - inset), outline=colour, width=22 if inset == 0 else 4)
    return picture


def banner():
    """Dark blue, with confetti that gets thicker towards the top."""
    dice = np.random.default_rng(5)
    picture = Image.new("RGB", (1280, 720))
    draw = ImageDraw.Draw(picture)
    for y in range(720):
        draw.line((0, y, 1280, y), tuple(int(c * (1.9 - 1.1 * y / 720)) for c in (24, 34, 58)))
    for _ in range(420):
        x, y, size, turn = dice.uniform(0, 1280), 720 * dice.beta(1, 2.4), dice.uniform(5, 13), dice.uniform(0, np.pi)
        a, b = np.array((np.cos(turn), np.sin(turn))) * size, np.array((-np.sin(turn), np.cos(turn))) * size * 0.45
        colour = ((255, 181, 46), (76, 195, 255), (255, 74, 61), (111, 220, 90), (244, 241, 232))[dice.integers(5)]
        draw.polygon([tuple(np.array((x, y)) + p) for p in (a + b, a - b, -a - b, b - a)], fill=tuple(int(c * 0.62) for c in colour))
    return picture
