"""What belongs to tanks: valves at their feet, pumps, hoses on the ground, pipes from one to the next above everybody's head."""
from math import atan2, cos, degrees, hypot, pi, sin
from . import fronts


def outlet(a, x, y, r, way, paint):
    """A pipe with a valve, out of a tank and into the ground. way = the direction in which it leaves, in degrees."""
    t = way * pi / 180
    px, py = x + cos(t) * r, y + sin(t) * r
    with a.at(px, py, 0, way + 90) as g:
        g.rod(paint, (0, 0.15, 0.6), (0, -0.95, 0.6), 0.17, sides=7, caps=False)
        g.rod(paint, (0, -0.95, 0), (0, -0.95, 0.78), 0.19, sides=7)
        _flange(g, (0, -0.3, 0.6), (90, 0, 0), 0.17)
        g.rod("silver", (0, -0.6, 0.6), (0, -0.6, 1.02), 0.045, sides=3, caps=False)
        g.lathe("yellow", [(0.26, 0), (0.26, 0.05)], (0, -0.6, 1.0), sides=8)
        g.box("concrete", (0.7, 0.7, 0.12), (0, -0.95, 0.05), bevel=0)
    a.solid((px + cos(t) * 0.5, py + sin(t) * 0.5, 0.5), (0.5, 1.4, 1.0), (0, 0, way + 90))


def pump_set(a, x, y, yaw=0.0, motor="blue", pipe="red"):
    """A motor that drives a pump; one crouches behind it."""
    with a.at(x, y, 0, yaw) as g:
        g.box("concrete", (2.5, 1.0, 0.36), (0, 0, 0.17), bevel=0)
        g.lathe(motor, [(0.22, -0.6), (0.4, -0.5), (0.4, 0.55)], (0.55, 0, 0.76), (0, 90, 0), 9)
        for k in (-0.2, 0.2):
            g.lathe("gunmetal", [(0.44, -0.05), (0.44, 0.05)], (0.55 + k, 0, 0.76), (0, 90, 0), 9, caps=False)
        g.lathe(pipe, [(0.46, -0.16), (0.46, 0.16)], (-0.6, 0, 0.74), (0, 90, 0), 10)
        g.rod("silver", (0, 0, 0.76), (-1.15, 0, 0.76), 0.12, sides=6, caps=False)
        g.rod(pipe, (-1.15, 0, 1.0), (-1.15, 0, 0.3), 0.2, sides=7)
        _flange(g, (-0.6, 0.3, 1.28), (0, 0, 0), 0.15)
        g.rod(pipe, (-0.6, 0.3, 0.74), (-0.6, 0.3, 1.28), 0.15, sides=6, caps=False)
        fronts.paper(g, "volt", 0.34, 0.34, (0.55, -0.45, 0.6))
    a.solid((x, y, 0.6), (2.5, 1.0, 1.2), (0, 0, yaw))


def hose(a, x, y, yaw=0.0, turns=1.5, r=0.62):
    """Somebody has coiled it up, nearly. Nobody stumbles over it."""
    n = round(turns * 8)
    coil = [(cos(k * pi / 4) * r * (1 - 0.2 * k / n), sin(k * pi / 4) * r * (1 - 0.2 * k / n), 0.07 + 0.1 * k / n) for k in range(n + 1)]
    with a.at(x, y, 0, yaw) as g:
        g.tube("rubber", [(r + 0.5, -2.1, 0.07), (r + 0.1, -1.2, 0.07), (r + 0.12, -0.5, 0.07), *coil], 0.08, 4, caps=False)
        g.rod("brass", (r + 0.64, -2.4, 0.09), (r + 0.5, -2.1, 0.08), 0.11, sides=5)


def overhead(a, start, end, z, paints, r=0.2):
    """Pipes side by side between two things."""
    (ax, ay), (bx, by) = start, end
    long, way = hypot(bx - ax, by - ay), degrees(atan2(by - ay, bx - ax))
    with a.at(ax, ay, 0, way) as g:
        for i, paint in enumerate(paints):
            side = (i - (len(paints) - 1) / 2) * 2.9 * r
            g.rod(paint, (0, side, z), (long, side, z), r, sides=7, caps=False)


def _flange(g, at, rot, r):
    g.lathe("gunmetal", [(r * 1.45, -0.05), (r * 1.45, 0.05)], at, rot, 7)
