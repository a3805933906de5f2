"""Ways through time: t runs from 0 to 1 over a clip."""
from mathutils import Vector

RATE = 30                               # frames a second


def ease(t):
    return t * t * (3 - 2 * t)


def rush(t):
    """Slow, then fast: blows, falls."""
    return t * t * t


def brake(t):
    """Fast, then slow: recoil."""
    return 1 - (1 - t) ** 3


def between(t, keys, blend):
    """For anything that blend(a, b, share) can mix."""
    if t <= keys[0][0]:
        return keys[0][1]
    for (t0, a, *_), (t1, b, *way) in zip(keys, keys[1:]):
        if t <= t1:
            return blend(a, b, (way[0] if way else ease)((t - t0) / max(t1 - t0, 1e-6)))
    return keys[-1][1]


def keyed(t, *keys):
    """Value at time t from keys (time, value[, way to get there]): number or vector."""
    return between(t, keys, lambda a, b, k: a + (b - a) * k if isinstance(a, (int, float)) else Vector(a).lerp(Vector(b), k))


def path(t, *keys):
    """The same for frames: keys (time, matrix[, way]); places and turns are blended."""
    return between(t, keys, _blend)


def _blend(a, b, k):
    m = a.to_quaternion().slerp(b.to_quaternion(), k).to_matrix().to_4x4()
    m.translation = a.translation.lerp(b.translation, k)
    return m
