"""Small pictures of the soldiers' clothes: the cloth of the jacket, and that of the trousers below it."""
import numpy as np

from soldiers import outfits
from .atlas import lay

BODY, SIZE, JACKET = 1, 92, 62
# where the painted clothes show the most of their pattern: top, left, height, width
JACKET_PART, TROUSERS_PART = (30, 104, 126, 188), (28, 392, 62, 188)


def make(output):
    lay(output, "GUI/Colours", lambda name, what: swatch(outfits.paint(BODY, int(name))), colours=255)


def swatch(painted):
    cloth = np.concatenate([_shrunk(painted, JACKET_PART, JACKET), _shrunk(painted, TROUSERS_PART, SIZE - JACKET)])
    return np.concatenate([cloth, np.ones((SIZE, SIZE, 1))], -1)


def _shrunk(painted, part, height):
    """A part of the picture, made smaller: each pixel is the mean of those that it covers."""
    top, left, high, wide = part
    rows, columns = (np.linspace(0, size, count + 1).astype(int) for size, count in ((high, height), (wide, SIZE)))
    piece = painted[top:top + high, left:left + wide]
    sums = np.add.reduceat(np.add.reduceat(piece, rows[:-1], 0), columns[:-1], 1)
    return sums / (np.diff(rows)[:, None, None] * np.diff(columns)[None, :, None])
