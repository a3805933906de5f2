"""Several small pictures in one file: cells of one size, in rows, in the order of the data."""
import numpy as np

WIDTH = 1024


def lay(output, path, draw, colours=0):
    """draw(name, what it shows) gives a Sprite or a straight picture of the cell's size."""
    row = output.data("sprites.json", "atlases", "path=" + path, "size sprites")
    wide, high = row["size"]
    per_line = min(max(1, WIDTH // wide), len(row["sprites"]))
    sheet = np.zeros((-(-len(row["sprites"]) // per_line) * high, per_line * wide, 4))
    for i, (name, what) in enumerate(row["sprites"].items()):
        px = draw(name, what)
        px = px.picture() if hasattr(px, "picture") else px
        top, left = i // per_line * high, i % per_line * wide
        sheet[top:top + high, left:left + wide] = px
    output.picture(path + ".png", sheet, colours)
