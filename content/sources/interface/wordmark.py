"""The game's name in letters of iron, swept by the wind, with its number on a plate in one of five tints."""
import os

import numpy as np
from PIL import Image, ImageDraw, ImageFont

from artkit import paint, sprite

FONT = os.path.join(os.path.dirname(__file__), "../../fonts/BebasNeue.ttf")
TINTS = (sprite.SKYBLUE, sprite.AMBER, sprite.RED, sprite.GREEN, "#c9a2ff")
WIDE, HIGH, FINE = 512, 256, 2
LEAN = 0.13


def letters(text, height, left, foot, fine):
    """How much of each pixel they cover; a little aslant."""
    w, h = WIDE * fine, HIGH * fine
    page = Image.new("L", (w, h))
    ImageDraw.Draw(page).text((left * fine, foot * fine), text, font=ImageFont.truetype(FONT, height * fine), fill=255, anchor="ls")
    leaning = page.transform((w, h), Image.AFFINE, (1, LEAN, -LEAN * foot * fine, 0, 1, 0), Image.BICUBIC)
    return np.asarray(leaning, dtype=float) / 255


def picture(tint, scale=1):
    fine = FINE * scale
    s = sprite.Sprite(WIDE * fine, HIGH * fine)
    x, y = s.x / fine, s.y / fine
    iron = paint.ramp((y - 84) / 84, "#fffdf6", "#9fb0cc")
    iron = iron * np.where(np.abs(y - 128 + (x - 256) * 0.03) < 1.6, 0.45, 1)[..., None]      # the edge where the light turns
    s.over(iron, letters("FERROWIND", 118, 34, 168, fine))
    for number, (top, length) in enumerate(((181, 300), (190, 365), (199, 250))):             # wind
        start = 412 - length
        part = np.clip((x - start) / length, 0, 1)
        streak = np.clip(0.5 + 1.5 * part - np.abs(y - top), 0, 1) * (x > start) * (x < 408 - number * 8)
        s.over(np.broadcast_to(paint.rgb(tint), (*x.shape, 3)), streak * part)
    s.fill(s.poly([(a * fine, b * fine) for a, b in ((424, 178), (482, 178), (474, 234), (416, 234))]), tint)
    s.over(np.broadcast_to(paint.rgb(sprite.NIGHT), (*x.shape, 3)), letters("2", 66, 434, 229, fine))
    return smaller(sprite.outline(s.picture(), width=4.5 * fine, shadow=0.5))


def smaller(px):
    solid = np.concatenate([px[..., :3] * px[..., 3:], px[..., 3:]], -1)
    solid = solid.reshape(px.shape[0] // FINE, FINE, px.shape[1] // FINE, FINE, 4).mean((1, 3))
    return np.concatenate([solid[..., :3] / np.maximum(solid[..., 3:], 1e-5), solid[..., 3:]], -1)


def make(output):
    for number, tint in enumerate(TINTS):
        output.picture("Logo/Loadingscreen_01%d.png" % number, picture(tint), colours=255)
    output.picture("Logo/Name.png", picture(sprite.AMBER, scale=2), colours=255)
