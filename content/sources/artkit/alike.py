"""Another computer may write the same picture in other bytes. One that looks as before stays as it was, so that a commit holds only what has changed."""
import os
import struct
import zlib

import numpy as np

MOST, MEAN = 48, 0.1                                       # of 255: what reducing the colours may change in a point, and on average


class Before:
    """The pictures of a task before it is carried out again."""

    def __init__(self, folder, names):
        self.files = {}
        for path in (os.path.join(folder, name) for name in names if name.endswith(".png")):
            if os.path.exists(path):
                with open(path, "rb") as f:
                    self.files[path] = f.read()

    def bring_back(self):
        for path, old in self.files.items():
            with open(path, "rb") as f:
                new = f.read()
            if new != old and alike(old, new):
                with open(path, "wb") as f:
                    f.write(old)


def alike(one, other):
    a, b = points(one), points(other)
    if a is None or b is None or a.shape != b.shape:
        return False
    off = np.abs(a - b)
    return off.max() <= MOST and off.mean() <= MEAN


def points(png):
    """Rows of red, green, blue and alpha; None for kinds of PNG that pngquant doesn't write."""
    parts, at = {}, 8
    while at < len(png):
        length, kind = struct.unpack(">I4s", png[at:at + 8])
        parts[kind] = parts.get(kind, b"") + png[at + 8:at + 8 + length]
        at += length + 12
    width, height, depth, colours, *_, interlaced = struct.unpack(">IIBBBBB", parts[b"IHDR"])
    rows = np.frombuffer(zlib.decompress(parts[b"IDAT"]), np.uint8)
    if (depth, colours, interlaced) != (8, 3, 0) or (rows := rows.reshape(height, width + 1))[:, 0].any():
        return None
    tones = np.full((256, 4), 255)
    for channels, kind, size in ((slice(0, 3), b"PLTE", 3), (3, b"tRNS", 1)):
        values = np.frombuffer(parts.get(kind, b""), np.uint8)
        tones[:len(values) // size, channels] = values.reshape(-1, 3) if size == 3 else values
    return tones[rows[:, 1:]]
