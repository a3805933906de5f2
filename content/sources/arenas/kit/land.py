"""Uneven ground: one walks on the very triangles that one sees."""
from bisect import bisect
from math import floor
import bmesh
from mathutils import Matrix
from .masonry import _steps

TREAD = 0.2            # steps of the boxes under a slope


def land(a, area, height, surface, lines=((), ()), step=None, bevelled=False):
    """Ground within area = (x0, y0, x1, y1). height(x, y) in metres; surface(x, y) names what lies there;
    lines = (xs, ys) where the ground has an edge: terraces, the border of a pavement.
    bevelled: where two surfaces meet at a corner of the grid, the border cuts it off."""
    x0, y0, x1, y1 = area
    xs, ys = _corners(area, lines, step or a.grid * 1.25)
    meshes = {}
    for i, (xa, xb) in enumerate(zip(xs, xs[1:])):
        for j, (ya, yb) in enumerate(zip(ys, ys[1:])):
            name = surface((xa + xb) / 2, (ya + yb) / 2)
            if name is None:
                continue
            around = [(i, j), (i + 1, j), (i + 1, j + 1), (i, j + 1)]
            for part, whose in _cut(around, name, [surface(xs[k], ys[m]) for k, m in around] if bevelled else ()):
                bm, known = meshes.setdefault(whose, (bmesh.new(), {}))
                for k, m in part:
                    if (k, m) not in known:
                        known[k, m] = bm.verts.new((xs[k], ys[m], height(xs[k], ys[m])))
                bm.faces.new([known[corner] for corner in part])
    for name, (bm, _) in meshes.items():
        a.model((x0 + x1) / 2, (y0 + y1) / 2).add(bm, name, Matrix())
    _earth(a, xs, ys, height, surface)


def _corners(area, lines, step):
    x0, y0, x1, y1 = area
    return _steps({x0, x1, *(x for x in lines[0] if x0 < x < x1)}, step), _steps({y0, y1, *(y for y in lines[1] if y0 < y < y1)}, step)


def draped(area, height, lines, step):
    """-> f(x, y), the height of the very mesh that land() makes of the same ground: for what lies flat on it."""
    xs, ys = _corners(area, lines, step)

    def lying(x, y):
        i, j = (min(max(bisect(all_, at) - 1, 0), len(all_) - 2) for all_, at in ((xs, x), (ys, y)))
        u, v = (x - xs[i]) / (xs[i + 1] - xs[i]), (y - ys[j]) / (ys[j + 1] - ys[j])
        south, north = (height(xs[i], y) * (1 - u) + height(xs[i + 1], y) * u for y in ys[j:j + 2])
        return south * (1 - v) + north * v
    return lying


def _cut(around, name, corners):
    """(corners, surface) of the pieces of one field: two triangles where one of its corners lies on something else."""
    others = [k for k, other in enumerate(corners) if other not in (name, None)]
    if len(others) != 1:
        return [(around, name)]
    k = others[0]
    return [([around[k - 1], around[k], around[(k + 1) % 4]], corners[k]), ([around[(k + 1) % 4], around[(k + 2) % 4], around[k - 1]], name)]


def _earth(a, xs, ys, height, surface):
    """Fills the ground with boxes, so that nobody can get below it, whatever pushes him."""
    columns, rows = len(xs) - 1, len(ys) - 1
    tops = {}
    for i in range(columns):
        for j in range(rows):
            if surface((xs[i] + xs[i + 1]) / 2, (ys[j] + ys[j + 1]) / 2) is not None:
                low = min(height(x, y) for x in xs[i:i + 2] for y in ys[j:j + 2])
                tops[i, j] = floor((low - 0.04) / TREAD) * TREAD
    bottom = min(tops.values()) - 1.5
    while tops:
        i, j = min(tops)
        top = tops[i, j]
        n = 1
        while tops.get((i, j + n)) == top:
            n += 1
        w = 1
        while all(tops.get((i + w, j + k)) == top for k in range(n)):
            w += 1
        for k in range(w):
            for q in range(n):
                del tops[i + k, j + q]
        wide, long = xs[i + w] - xs[i], ys[j + n] - ys[j]
        if wide > 0.1 and long > 0.1:
            a.solid((xs[i] + wide / 2, ys[j] + long / 2, (top + bottom) / 2), (wide, long, top - bottom))


def smooth(low, high, x):
    """0 below low, 1 above high, a soft slope between."""
    t = min(max((x - low) / (high - low), 0.0), 1.0)
    return t * t * (3 - 2 * t)
