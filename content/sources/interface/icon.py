"""The program's icon: an iron F in the wind. Small sizes are drawn anew, with thicker shapes, instead of shrunk."""
import io
import struct

import numpy as np
from PIL import Image

from artkit import paint, sprite

SIZES = (256, 64, 48, 32, 16)
MAC = {b"ic11": 32, b"ic12": 64, b"ic07": 128, b"ic08": 256, b"ic09": 512}
FINE = 4


def picture(size):
    w = size * FINE
    s = sprite.Sprite(w, w)
    u = w / 64
    bold = 1.2 if size < 64 else 1
    plate = s.cut(2 * u, 2 * u, 62 * u, 62 * u, 12 * u)
    s.fill(plate, None, grad=("#35486a", "#101724"))
    s.fill(plate, sprite.AMBER, width=2.2 * u * bold)

    def slanted(x0, y0, x1, y1):
        lean = lambda y: (40 - y) * 0.16
        return s.poly([((x + lean(y)) * u, y * u) for x, y in ((x0, y0), (x1, y0), (x1, y1), (x0, y1))])

    letter = np.minimum.reduce([slanted(19, 12, 19 + 9 * bold, 52), slanted(19, 12, 46, 12 + 8.5 * bold), slanted(19, 28, 41, 28 + 8 * bold)])
    s.glow(letter, "#000000", 3 * u, 0.6, int(u))
    s.fill(letter, None, grad=("#fffdf6", "#9fb0cc"))
    if size >= 32:
        for top, left, right in ((43, 33, 56), (48, 31, 51)):
            wind = s.box(left * u, top * u, right * u, (top + 2.6) * u, u)
            s.over(np.broadcast_to(paint.rgb(sprite.AMBER), (w, w, 3)), np.clip(0.5 - wind, 0, 1))
    return Image.fromarray((s.picture() * 255 + 0.5).astype("uint8")).resize((size, size), Image.LANCZOS)


def encoded(image):
    file = io.BytesIO()
    image.save(file, "PNG", optimize=True)
    return file.getvalue()


def make(output):
    pictures = [picture(size) for size in SIZES]
    output.picture("Logo/Icon.png", np.asarray(pictures[0], dtype=float) / 255)
    with output.file("Logo/Icon.icns") as path, open(path, "wb") as f:
        parts = [kind + struct.pack(">I", 8 + len(png)) + png for kind, png in ((kind, encoded(picture(size))) for kind, size in MAC.items())]
        f.write(b"icns" + struct.pack(">I", 8 + sum(map(len, parts))) + b"".join(parts))
    with output.file("Logo/Icon.ico") as path:
        pictures[0].save(path, format="ICO", sizes=[(size, size) for size in SIZES], append_images=pictures[1:])
