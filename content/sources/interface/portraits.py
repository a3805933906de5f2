"""Soldiers on the player card and in gift boxes, taken from the built bodies."""
import numpy as np

from artkit import sprite
from soldiers import pictures

FINE = 2                                                      # pictures are taken larger and made smaller, for smooth edges
EDGE = 32
CORNER = 20                                                   # of a head, below right: its frame on the display has none


def take(output, body, clips, size, shadow=0.45, **kw):
    """Once on black and once on white: the difference tells how clear each pixel is."""
    cast, shots = pictures.Cast(output.folder, size * FINE, size * FINE), []
    for ground in (0, 1):
        pictures.GROUND = (ground,) * 3
        shots.append(np.asarray(cast.tile(body, cast.pose(body, *clips), **kw), dtype=float) / 255)
    black, white = (s.reshape(size, FINE, size, FINE, 3).mean((1, 3)) for s in shots)
    opaque = np.clip(1 - (white - black).mean(-1, keepdims=True), 0, 1)
    clear = np.concatenate([black / np.maximum(opaque, 1e-5), opaque], -1)
    wide = np.pad(clear, ((EDGE, EDGE), (EDGE, EDGE), (0, 0)))  # rims run on at the other side
    return sprite.outline(wide, width=size / 48, shadow=shadow)[EDGE:-EDGE, EDGE:-EDGE]


def head(output, body):
    picture = take(output, body, (("base_idle", 0.4),), 128, shadow=0, yaw=-24, up=4, height=0.5, middle=1.5, gun=0)
    below, aside = np.mgrid[127:-1:-1, 127:-1:-1]
    picture[..., 3] *= np.clip(below + aside - CORNER, 0, 1)
    return picture


def make(output):
    output.picture("UI/Character.png", take(output, 1, (("base_idle", 0.4), ("up_rifle_aim", 0.2)), 256, yaw=-28, up=4, height=1.1, middle=1.42, gun=0,
                                            shadow=0))
    output.picture("Popup/Player5.png", take(output, 5, (("base_win", 1.0),), 192, yaw=-18, height=1.9, middle=0.92))
    for name, body, yaw in (("man", 1, -22), ("woman", 2, 22)):
        output.picture("skin/%s.png" % name, take(output, body, (("base_idle", 0.4),), 224, yaw=yaw, up=3, height=1.0, middle=1.42, gun=0))
    for body in range(1, 9):
        output.picture("skin/heads/%d.png" % body, head(output, body))
