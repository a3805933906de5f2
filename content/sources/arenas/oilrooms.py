"""The houses of the oil harbour, and what their people have left in them."""
from .kit import dock, fronts, harbour, masonry as m, things, works
from .kit.houses import house
from .kit.steel import catwalk

DOOR = 2.4
BRIDGE = 4.2                        # height of the pipe bridge


def lamp_at(a, walls, side, d, z=2.75):
    """A lamp that can be shot out."""
    x, y, yaw = walls.at(side, d)
    a.mark("lamp", x, y, walls.z + z, yaw + 180)


def signs(a, walls, *rows):
    """On the outside: (name, side, distance, height, width, height of the sign)."""
    for name, side, d, z, wide, high in rows:
        x, y, yaw = walls.at(side, d, 0.03)
        works.board(a, name, x, y, walls.z + z, yaw, wide, high)


def greens(a, walls, *sides):
    """Grass along a wall: (side, from, to)."""
    for side, low, high in sides:
        (ax, ay, _), (bx, by, _) = walls.at(side, high, 0.02), walls.at(side, low, 0.02)
        dock.green(a, (ax, ay), (bx, by))


def hoarding(a, start, end, z, name, high=2.5):
    """Sheets of steel on a frame, with a poster towards the harbour."""
    (ax, ay), (bx, by) = start, end
    x, y, along = (ax + bx) / 2, (ay + by) / 2, abs(bx - ax) > abs(by - ay)
    long = abs(bx - ax) + abs(by - ay)
    m.block(a, "SHEET", (x, y, z), (long, 0.1, high) if along else (0.1, long, high), bevel=0)
    with a.at(x, y, z, 0 if along else -90) as g:
        fronts.paper(g, name, min(long - 0.4, 2.2), 2.0, (0, -0.07, 0.25), parts=(2, 2))
        for s in (-1, 1):
            g.box("gunmetal", (0.12, 0.18, high + 0.12), (s * (long / 2 - 0.05), 0, high / 2), bevel=0)
            g.rod("gunmetal", (s * (long / 2 - 0.3), 0.05, high * 0.75), (s * (long / 2 - 0.3), 0.75, 0.0), 0.04, sides=4, caps=False)


# ----- north -----

def pump_house(a):
    """A control room, the pumps, and a flat roof that two ladders and the pipe bridge lead to."""
    x0, y0, x1, y1 = 18.6, 12.4, 30.4, 21.2
    doors, windows = (("s", 3.0), ("s", 9.4, 2.4), ("w", 4.4), ("n", 8.6)), (("s", 6.9, 1.2), ("e", 3.0, 1.6))
    walls = house(a, x0, y0, x1, y1, 0, 3.5, "BAND", doors, windows, (("w", 4.4), ("e", 2.2, 1.4), ("n", 3.0, 1.4)), parapet=1.2, frame="TRIM", roof="WALL",
                  plinth="TRIM")
    m.wall(a, "BAND", [(24.4, y0), (24.4, y1)], 3.2, 0.3, 0, [m.door(3.0, 2.4, 2.7)])
    catwalk(a, "DECK", (14.2, 16.8), (x0 - 0.2, 16.8), BRIDGE, 1.7)
    m.stairs(a, "DECK", (x0 + 1.6, 16.8, 3.5), 90, 1.6, BRIDGE - 3.5, 1.5)
    things.ladder(a, x1 + 0.75, 14.6, 0, 3.5, 90, "yellow")
    things.ladder(a, x1 - 3.0, y1 + 0.75, 0, 3.5, 180, "yellow")
    for side, d in (("s", 4.75), ("w", 2.5), ("n", 10.5)):
        lamp_at(a, walls, side, d)
    for side, d, *_ in doors:
        works.porch(a, walls, side, d, "red")
    works.gutters(a, walls)
    for points in ([(x0 - 0.42, 13.2, 0.2), (x0 - 0.42, 13.2, 3.9), (x0 - 0.42, 15.0, 3.9)], [(x1 + 0.42, 16.6, 0.2), (x1 + 0.42, 16.6, 3.3),
            (x1 + 0.42, 20.4, 3.3), (x1 + 0.42, 20.4, 0.2)]):
        works.wall_pipes(a, points, 0.13, "red")
    signs(a, walls, ("drop", "s", 5.3, 2.3, 1.1, 1.1), ("volt", "w", 6.6, 1.3, 0.8, 0.8), ("arrow", "e", 6.4, 1.5, 1.4, 0.7),
          ("panes_lit", "n", 5.6, 1.1, 2.0, 1.4), ("hose", "s", 11.1, 1.0, 0.8, 0.8), ("vent", "w", 7.6, 1.9, 0.9, 0.9))
    greens(a, walls, ("e", 3.8, 8.6), ("n", 0.2, 2.0), ("n", 4.2, 7.2), ("s", 4.4, 8.0))
    _control_room(a, y0, y1)
    harbour.pump(a, 27.6, 18.6)
    harbour.pump(a, 27.6, 15.0)
    works.lamp(a, 28.6, 16.9, 2.75)
    for y in (16.0, 17.6):
        a.model(27.6, y).rod("PIPE", (24.6, y, 2.3), (30.1, y, 2.3), 0.17, sides=8)
    works.board(a, "plan", 26.6, y1 - 0.36, 1.2, 0, 1.9, 1.4)
    works.board(a, "gauges", 30.06, 19.2, 1.2, -90, 1.9, 0.76)
    dock.marks(a, ("drips", 26.2, 16.6, 30, 1.5, 1.5), ("spill", 28.9, 17.0, 80, 1.4, 1.4))
    _roof(a, x0, y0)


def _control_room(a, y0, y1):
    """Somebody watches the tanks from here, and has gone for a beer."""
    works.board(a, "flow", 24.2, 18.9, 1.25, -90, 3.6, 1.75)
    with a.at(24.2, 18.9, 1.25, -90) as g:
        fronts.paper(g, "flow", 3.5, 1.65, (0, -0.06, 0.05), glow=True)
    dock.console(a, 23.82, 18.9, -90, 3.8)
    dock.chair(a, 22.8, 19.5, -70, "red")
    dock.chair(a, 22.9, 17.9, -120, "blue")
    works.lamp(a, 21.6, 17.6, 2.75)
    works.board(a, "lockers", 19.94, y1 - 0.36, 0.05, 0, 1.9, 1.9)
    works.board(a, "files", 18.96, 19.5, 0.9, 90, 2.2, 1.65)
    works.clock(a, 18.96, 14.2, 2.0, 90)
    things.table(a, 19.4, 13.7, 0, 90, (1.4, 0.7))
    with a.at(19.4, 13.5, 0.75, 80) as g:
        fronts.box(g, "radio", (0.42, 0.2, 0.26))
        g.lathe("cream", [(0.05, 0), (0.06, 0.12)], (0.4, 0, 0), sides=6)


def _roof(a, x0, y0):
    """Two vents stand in the middle, posters look over the harbour."""
    hoarding(a, (18.8, 12.9), (18.8, 15.9), 3.5, "voyage")
    hoarding(a, (20.4, 12.8), (23.4, 12.8), 3.5, "drop")
    hoarding(a, (26.0, 12.8), (29.0, 12.8), 3.5, "anchor")
    hoarding(a, (19.0, 18.4), (19.0, 20.9), 3.5, "mug")
    for x, y, size in ((22.7, 16.4, (1.3, 2.6, 2.3)), (25.6, 16.6, (1.3, 2.6, 2.3)), (27.9, 15.2, (2.2, 1.3, 1.3))):
        with a.at(x, y, 3.5, 0) as g:
            g.box("concrete", (size[0] + 0.3, size[1] + 0.3, 0.14), (0, 0, 0.07), bevel=0)
            g.box("steel", size, (0, 0, 0.1 + size[2] / 2), bevel=0.05)
            for s in (-1, 1):
                fronts.paper(g, "fan", 1.1, 1.1, (0, s * (size[1] / 2 + 0.01), 0.2), (0, 0, 0 if s < 0 else 180))
                fronts.paper(g, "vent", 1.0, 1.0, (s * (size[0] / 2 + 0.01), 0, 0.2), (0, 0, s * 90))
        a.solid((x, y, 3.5 + size[2] / 2), size)
    for x, y, load, high in ((29.3, 18.6, "boxes", 1.2), (20.6, 14.0, "ingots", 0.7)):
        works.pallet(a, x, y, 3.5, 8, load, high)


def boiler_house(a):
    """Warm and red inside; a short way along the north wall."""
    x0, y0, x1, y1 = -19.8, 20.6, -9.6, 27.15
    doors, windows = (("w", 3.4), ("s", 6.6), ("e", 3.2)), (("s", 2.4, 1.6), ("w", 5.5, 1.0))
    walls = house(a, x0, y0, x1, y1, 0, 3.6, "WALL2", doors, windows, parapet=0.1, thick=0.4, frame="TRIM", roof="SHEET", taper=0)
    works.gable(a, "PIPE", x0, y0, x1, y1, 3.7, 1.9, end="WALL2")
    x, y = -14.6, 25.3
    with a.at(x, y, 0, 90) as g:
        g.lathe("VESSEL", [(0.9, -2.0), (1.15, -1.8), (1.15, 1.8), (0.9, 2.0)], (0, 0, 1.45), (90, 0, 0), 14)
        for at in (-1.2, 0, 1.2):
            g.lathe("brass", [(1.17, -0.06), (1.17, 0.06)], (0, at, 1.45), (90, 0, 0), 14, caps=False)
        g.lathe("hot", [(0.5, 0), (0.46, 0.1)], (0, -2.0, 1.3), (90, 0, 0), 10, glow=True)
        for at in (-1.3, 1.3):
            g.box("concrete", (1.7, 0.5, 0.6), (0, at, 0.3), bevel=0.03)
    a.solid((x, y, 1.3), (4.1, 2.3, 2.6))
    a.light(x + 2.8, y, 1.3, "#ff8030", 90, 0.3)
    a.model(x, y).lathe("WALL2", [(0.85, 2.4), (0.6, 13), (0.75, 13), (0.75, 13.6), (0.5, 13.6)], (x - 1, y, 0), sides=10)
    a.solid((x - 1, y, 8.1), (1.5, 1.5, 11), kind="cylinder")
    works.lamp(a, -13.4, 22.6, 2.8, 110)
    things.firewood(a, -18.9, 25.6, 0, 90, 1.2)
    works.board(a, "gauges", -17.2, y1 - 0.32, 1.3, 0, 2.2, 0.88)
    works.board(a, "tools", -11.0, y1 - 0.32, 1.0, 0, 2.2, 1.65)
    lamp_at(a, walls, "s", 8.4)
    for side, d in doors:
        works.porch(a, walls, side, d, "orange")
    signs(a, walls, ("fire", "s", 4.5, 1.5, 0.8, 0.8), ("vent", "s", 9.4, 1.8, 0.8, 0.8), ("cabinet", "e", 5.2, 0.3, 1.1, 1.65),
          ("smoke", "w", 5.0, 2.5, 0.6, 0.6))
    greens(a, walls, ("s", 0.3, 5.0), ("s", 8.2, 10.0))
    dock.marks(a, ("soot", -12.0, 25.3, 90, 1.6, 2.2), ("drips", -16.6, 22.4, 0, 1.6, 1.6))


# ----- east -----

def customs(a):
    """A small office at the east wall, with a way through."""
    x0, y0, x1, y1 = 28.6, -4.4, 34.65, 1.4
    walls = house(a, x0, y0, x1, y1, 0, 3.2, "WALL", (("s", 4.2), ("n", 4.0), ("w", 3.8)), (("w", 1.5, 1.1), ("s", 1.7, 1.1)), parapet=0.1, thick=0.4,
                  frame="white", roof="WOOD", taper=0)
    works.gable(a, "PIPE", x0, y0, x1, y1, 3.3, 1.6)
    works.lamp(a, 31.6, -1.4, 2.4, 90)
    dock.bar(a, 33.1, -0.9, -90, 2.2)
    dock.chair(a, 34.0, -0.7, 90, "blue")
    works.board(a, "files", 34.4, -0.9, 0.9, -90, 2.4, 1.8)
    works.board(a, "chart", 29.5, y1 - 0.24, 1.2, 0, 1.3, 0.9)
    works.clock(a, 33.9, y1 - 0.24, 2.0, 0)
    for x, y, z in ((29.3, 0.6, 0), (29.35, 0.55, 0.72)):
        things.crate(a, x, y, z, 0.72, a.rng.uniform(-9, 9))
    for side, d in (("s", 4.2), ("n", 4.0), ("w", 3.8)):
        works.porch(a, walls, side, d, "blue")
    lamp_at(a, walls, "w", 5.3, 2.6)
    signs(a, walls, ("smoke", "n", 2.2, 1.5, 0.7, 0.7), ("anchor", "w", 2.45, 2.2, 0.9, 0.9), ("curtains", "n", 0.9, 0.9, 1.0, 1.5))
    greens(a, walls, ("w", 0.2, 2.4), ("s", 0.2, 2.8))


# ----- west -----

def workshop(a):
    """Benches, tools and half a pump; doors on three sides."""
    x0, y0, x1, y1 = -34.65, -13.4, -23.4, -5.0
    doors, windows = (("n", 8.2), ("e", 2.4), ("s", 3.4)), (("e", 6.2, 1.4), ("s", 8.8, 1.8))
    walls = house(a, x0, y0, x1, y1, 0, 3.3, "WALL2", doors, windows, parapet=0.1, thick=0.4, frame="darkwood", roof="WOOD", taper=0)
    works.gable(a, "SHEET", x0, y0, x1, y1, 3.4, 2.1, end="WALL2")
    m.wall(a, "WALL", [(-28.6, y1), (-28.6, y0)], 3.0, 0.3, 0, [m.door(5.6, DOOR, 2.7)])
    for x in (-31.6, -26.0):
        works.lamp(a, x, -9.2, 2.5, 110)
    for x, y, yaw in ((-25.9, -12.7, 0), (-26.4, -5.7, 0)):
        with a.at(x, y, 0, yaw) as g:
            g.box("wood", (2.6, 0.8, 0.12), (0, 0, 0.9), bevel=0.02)
            g.box("bluesteel", (0.5, 0.4, 0.4), (0.8, 0, 1.16), bevel=0.05)
            g.rod("silver", (-0.9, 0.1, 1.02), (0.2, -0.1, 1.02), 0.06, sides=6)
            for s in (-1.1, 1.1):
                g.box("darkwood", (0.12, 0.7, 0.85), (s, 0, 0.43), bevel=0)
        a.solid((x, y, 0.5), (2.6, 0.8, 1.0), (0, 0, yaw))
    harbour.pump(a, -24.4, -6.0)
    works.board(a, "tools", -26.6, y1 - 0.24, 1.15, 0, 2.3, 1.6)
    works.board(a, "notes", -28.4, -7.0, 1.2, 90, 1.8, 1.3)
    works.board(a, "lockers", -34.3, -9.4, 0.05, 90, 2.6, 2.0)
    works.board(a, "plan", -28.8, -7.2, 1.2, -90, 1.9, 1.4)
    works.pallet(a, -29.6, -12.5, 0, 4, "boxes", 1.2)
    dock.reel(a, -33.6, -12.3, 90)
    for side, d in (("n", 10.0), ("e", 4.2)):
        lamp_at(a, walls, side, d, 2.65)
    for side, d in doors:
        works.porch(a, walls, side, d, "teal")
    works.gutters(a, walls, 3.2)
    signs(a, walls, ("helmet", "e", 4.9, 1.5, 0.7, 0.7), ("hands", "n", 6.7, 1.5, 0.7, 0.7), ("panes", "n", 1.6, 1.0, 1.8, 1.4),
          ("hose", "s", 1.4, 0.9, 0.9, 0.9), ("gear", "s", 6.2, 1.0, 1.4, 1.4))
    greens(a, walls, ("s", 5.0, 11.0), ("e", 4.0, 8.2), ("n", 0.3, 6.6))
    dock.marks(a, ("spill", -30.9, -10.2, 0, 1.6, 1.6), ("drips", -26.2, -10.6, 0, 1.8, 1.8), ("scraps", -25.6, -8.0, 0, 2.0, 2.0))


def bar_room(a):
    """The workers' bar: its lights are on, and the beer on the counter is fresh."""
    x0, y0, x1, y1 = -18.6, -14.8, -10.2, -7.2
    doors = (("s", 2.6), ("e", 3.0), ("n", 4.6), ("w", 2.2))
    walls = house(a, x0, y0, x1, y1, 0, 3.3, "WALL2", doors, (("s", 5.8, 1.8),), parapet=0.1, thick=0.4, frame="palewood", roof="WOOD", taper=0)
    works.gable(a, "SHEET", x0, y0, x1, y1, 3.4, 2.0, end="WOOD")
    dock.bar(a, -12.5, -9.3, 0, 3.5)
    for x in (-13.6, -12.6, -11.6):
        dock.stool(a, x, -10.1)
    works.board(a, "bottles", -12.4, y1 - 0.24, 0.9, 0, 2.9, 2.1)
    works.board(a, "menu", -16.8, y1 - 0.24, 1.3, 0, 1.1, 1.1)
    for x, y, yaw in ((-13.4, -13.9, 0), (-17.9, -13.2, 90)):
        things.table(a, x, y, 0, yaw, (1.4, 0.7))
        a.model(x, y).lathe("cream", [(0.05, 0), (0.06, 0.16)], (x + 0.2, y + 0.1, 0.75), sides=6)
    dock.chair(a, -14.5, -13.8, 80, "green")
    dock.chair(a, -12.2, -13.6, -100, "green")
    works.board(a, "voyage", x0 + 0.24, -11.6, 1.0, 90, 1.1, 1.65)
    works.board(a, "ring", -13.2, y0 + 0.24, 2.35, 180, 0.8, 0.8)
    works.clock(a, x1 - 0.24, -10.2, 2.0, -90)
    for x, y in ((-12.6, -10.6), (-16.6, -11.4)):
        works.lamp(a, x, y, 2.55, 130)
    lamp_at(a, walls, "e", 4.5, 2.5)
    for side, d in doors:
        works.porch(a, walls, side, d, "green")
    signs(a, walls, ("mug", "e", 5.9, 1.3, 1.2, 1.2), ("mug", "s", 0.75, 1.5, 0.9, 0.9), ("curtains", "w", 4.4, 0.9, 1.1, 1.65),
          ("curtains", "w", 6.4, 0.9, 1.1, 1.65), ("menu", "s", 4.3, 1.2, 0.7, 0.8), ("curtains", "n", 1.6, 0.9, 1.1, 1.65),
          ("curtains", "n", 7.2, 0.9, 1.1, 1.65))
    dock.garland(a, (x1 + 0.3, y0 + 0.4), (x1 + 0.3, y1 - 0.4), 3.0, 7)
    dock.garland(a, (x0, y0 - 0.3), (x1, y0 - 0.3), 3.0, 8)
    greens(a, walls, ("n", 0.3, 3.2), ("s", 4.0, 8.2), ("w", 3.6, 7.4))


def nets_shed(a):
    """Where the fishermen keep what the sea has left them."""
    x0, y0, x1, y1 = -26.6, -24.1, -18.4, -18.6
    walls = house(a, x0, y0, x1, y1, 0, 3.2, "WOOD", (("w", 1.9), ("e", 1.8), ("n", 4.2)), (("n", 1.6, 1.1), ("s", 4.0, 2.2)), parapet=0.1, thick=0.3,
                  frame="white", roof="WOOD", taper=0)
    works.gable(a, "SHEET", x0, y0, x1, y1, 3.3, 1.7, end="WOOD")
    works.lamp(a, -22.5, -21.4, 2.4, 90)
    dock.reel(a, -25.5, -23.0, 0, 0.7, 0.9, "rope")
    works.board(a, "buoys", -20.2, y1 - 0.19, 0.9, 0, 2.6, 1.95)
    dock.hung_net(a, x0 + 0.18, -22.9, 90, 2.0, 1.8)
    dock.fish_boxes(a, -19.4, -19.4, 4, 4)
    dock.pots(a, -22.4, -23.5, 0, 4)
    signs(a, walls, ("fish", "n", 6.6, 1.5, 1.5, 1.0), ("ring", "e", 4.4, 1.2, 0.9, 0.9), ("porthole", "w", 4.3, 0.02, 1.1, 1.65))
    dock.hung_net(a, x1 + 0.2, -19.5, 90, 1.7, 1.7)
    for side, d in (("w", 1.9), ("e", 1.8), ("n", 4.2)):
        works.porch(a, walls, side, d, "blue")


