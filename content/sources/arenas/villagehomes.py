"""Who lived in the houses, and what they left when they went up to the summer pastures. No two rooms are alike."""
from .kit import fronts, masonry as m, things
from .kit.homes import bench, boards, box, cradle, cushions, hearth, loom, millstones, on_wall, pantry, rug, wheel
from .kit.rooftops import carpets, pile
from .kit.village import logs
from .terraces import HOUSES, ORCHARD, RIVER, TEA_HOUSE, VILLAGE


class Room:
    """Places on the inside of a house's walls."""

    def __init__(self, a, area, z, thick=0.26):
        self.a, self.z, (self.x0, self.y0, self.x1, self.y1), self.thick = a, z, area, thick

    def at(self, side, along, out=0.0):
        """(x, y, yaw) for what looks into the room; out = how far from the wall."""
        out += self.thick
        return dict(n=(along, self.y1 - out, 0), s=(along, self.y0 + out, 180), e=(self.x1 - out, along, -90), w=(self.x0 + out, along, 90))[side]

    def hang(self, front, side, along, up=0.9, size=(1.3, 1.3)):
        x, y, yaw = self.at(side, along, 0.03)
        on_wall(self.a, front, x, y, self.z + up, yaw, size)

    def stand(self, what, side, along, out=0.35, **kw):
        x, y, yaw = self.at(side, along, out)
        what(self.a, x, y, self.z, yaw, **kw)

    def carpet(self, side, along, blue=False, size=(1.2, 1.9)):
        x, y, yaw = self.at(side, along, 0.02)
        things.wall_rug(self.a, x, y, self.z + 0.7, yaw, size, blue)


def weaver(a):
    z, r = VILLAGE, Room(a, HOUSES["weaver"], VILLAGE)
    loom(a, -16.2, -14.5, z, 90)
    r.stand(loom, "s", -17.6, 0.3)
    for y, high in ((-12.2, 0.9), (-13.2, 0.6)):
        box(a, "wool", -19.4, y, z, 4, (0.9, 0.8, high))
    box(a, "quilts", -13.3, -18.6, z, 0, (1.3, 0.7, 1.3))
    r.hang("niche_pots", "e", -16.2)
    r.carpet("w", -17.6, True)
    r.carpet("s", -15.2)
    things.basket(a, -13.0, -17.5, z, 1.1, "red")
    things.basket(a, -13.6, -17.6, z, 0.9, "blue")
    things.carpet(a, -13.9, -15.2, z + 0.03, 0)


def widow(a):
    z, r = VILLAGE, Room(a, HOUSES["widow"], VILLAGE)
    carpets(a, (-2.5, -14.6), (-2.5, -17.0), z, 2, 2.4, 1.7)
    r.stand(hearth, "s", -5.6, 0.3)
    cradle(a, -1.2, -15.4, z, 20)
    things.bed(a, 0.0, -18.0, z, 0)
    box(a, "quilts", 0.1, -13.1, z, 0, (1.2, 0.7, 1.5))
    things.carpet(a, -5.4, -16.8, z + 0.03, 90, blue=True)
    cushions(a, (-7.4, -18.7), (-7.4, -16.6), z, (-1, 0))
    r.hang("niche_pots", "n", -6.7)
    r.hang("niche_lamp", "s", -3.5)
    r.carpet("e", -14.5)


def doctor(a):
    z, r = VILLAGE, Room(a, HOUSES["doctor"], VILLAGE)
    pantry(a, 9.0, -16.5, z, 90, both=True)
    things.bed(a, 11.8, -14.6, z, 0, False)
    things.table(a, 6.6, -12.6, z, 0, (1.5, 0.8))
    things.tea(a, 6.6, -12.6, z + 0.75)
    r.hang("niche_books", "w", -13.6)
    r.hang("niche_lamp", "s", 7.2)
    r.hang("niche_pots", "s", 11.0)
    r.stand(things.chest, "s", 9.2)
    r.carpet("e", -13.0, True)
    box(a, "quilts", 10.2, -13.3, z, 0, (1.3, 0.7, 1.9))
    things.carpet(a, 7.2, -14.6, z + 0.03, 90)
    things.pot(a, 12.0, -18.6, z, 1.1)


def potter(a):
    z, r = VILLAGE, Room(a, HOUSES["potter"], VILLAGE)
    pantry(a, 21.5, -12.2, z, 90, both=True)
    wheel(a, 19.6, -16.9, z)
    things.oven(a, 24.2, -18.1, z)
    for i in range(5):
        things.pot(a, 18.4 + i * 0.85, -18.7, z, 1.0 + 0.15 * (i % 2))
    box(a, "grain", 24.6, -11.5, z, 0, (0.9, 0.9, 1.5))
    r.hang("niche_pots", "w", -16.6)
    r.hang("niche_pots", "n", 21.4)
    things.carpet(a, 22.6, -16.0, z + 0.03, 90, blue=True)


def carpenter(a):
    z, r = VILLAGE, Room(a, HOUSES["carpenter"], VILLAGE)
    m.wall(a, "WALL", [(-14.6, -3.6), (-14.6, 0.0)], 3.0, 0.3, z)
    boards(a, -14.95, -2.6, z, -90)
    boards(a, -14.2, -1.0, z, 90, 4)
    bench(a, -16.7, 0.6, z, 0)
    things.bed(a, -17.5, -5.6, z, 0)
    logs(a, -11.6, 1.4, z, 0, 1.2)
    r.stand(things.chest, "n", -13.4)
    r.hang("niche_lamp", "w", -3.9)
    r.hang("niche_pots", "n", -16.6)
    r.carpet("e", -3.6, True)
    things.carpet(a, -12.6, -4.6, z + 0.03, 0)


def merchant(a):
    """Guests sat here, drank tea and paid too much."""
    z, r = VILLAGE, Room(a, HOUSES["merchant"], VILLAGE)
    carpets(a, (16.0, -1.9), (16.0, 2.2), z, 2, 2.5, 2.0)
    cushions(a, (12.8, -5.5), (19.4, -5.5), z, (0, -1))
    things.carpet(a, 14.4, -3.4, z + 0.03, 90)
    things.carpet(a, 17.7, -3.4, z + 0.03, 90, blue=True)
    things.table(a, 16.0, -3.6, z, 0, (1.0, 1.0), 0.26)
    things.tea(a, 16.0, -3.6, z + 0.26)
    box(a, "quilts", 13.2, 2.2, z, 0, (1.3, 0.7, 1.7))
    r.stand(things.chest, "n", 18.4)
    r.hang("niche_lamp", "n", 14.9)
    r.hang("niche_books", "e", -2.4)
    r.carpet("n", 16.9, True)


def shepherd(a):
    z, r = VILLAGE, Room(a, HOUSES["shepherd"], VILLAGE)
    box(a, "wool", 26.9, -1.6, z, 4, (1.9, 1.0, 1.0))
    box(a, "wool", 26.8, -1.6, z + 1.0, -3, (1.7, 0.9, 0.95))
    for y, high in ((-5.1, 1.7), (-4.1, 1.4)):
        box(a, "grain", 31.4, y, z, 0, (0.9, 0.9, high))
    r.stand(hearth, "e", 0.0, 0.3)
    rug(a, "felt", 29.8, -0.4, z + 0.02)
    things.bed(a, 24.8, 1.0, z, 0, False)
    r.hang("niche_pots", "n", 30.0)
    r.carpet("w", -4.6)
    r.stand(things.chest, "s", 28.0)


def teacher(a):
    """The school of the village."""
    z, r = VILLAGE + 1.6, Room(a, HOUSES["teacher"], ORCHARD)
    m.wall(a, "WALL2", [(-25.2, 16.6), (-25.2, 19.4)], 3.0, 0.3, z)
    on_wall(a, "slate", -25.4, 18.0, z + 0.9, -90, (2.4, 1.5))
    for x in (-27.2, -28.9):
        for y in (16.6, 18.0, 19.4):
            things.table(a, x, y, z, 90, (0.9, 0.45), 0.26)
            fronts.box(a.model(x, y), ("cushion_red", "cushion_blue")[round(y) % 2], (0.5, 0.5, 0.12), (x - 0.55, y, z), edge=0.03)
    r.hang("niche_books", "n", -29.2)
    r.hang("niche_books", "n", -27.4)
    r.hang("niche_lamp", "w", 15.2)
    things.bed(a, -23.4, 15.0, z, 0)
    rug(a, "felt", -24.0, 17.0, z + 0.02, 0, 1.6)


def elder(a):
    """Here they decided when to go."""
    z, r = ORCHARD, Room(a, HOUSES["elder"], ORCHARD)
    box(a, "quilts", -16.0, 18.6, z, 8, (1.7, 0.8, 2.0))
    cushions(a, (-10.7, 19.2), (-10.7, 21.9), z, (1, 0))
    cushions(a, (-17.8, 15.0), (-17.8, 19.6), z, (-1, 0))
    things.carpet(a, -13.2, 19.6, z + 0.03, 0)
    things.carpet(a, -13.2, 16.7, z + 0.03, 0, blue=True)
    things.table(a, -13.0, 18.4, z, 10, (1.0, 1.0), 0.26)
    things.tea(a, -13.0, 18.4, z + 0.26)
    r.stand(hearth, "n", -12.6, 0.3)
    r.hang("niche_lamp", "n", -14.5)
    r.hang("niche_books", "e", 15.6)
    r.carpet("w", 20.6, True)


def farmer(a):
    z, r = ORCHARD, Room(a, HOUSES["farmer"], ORCHARD)
    for y, high in ((23.6, 2.0), (24.7, 1.8)):
        box(a, "grain", -1.5, y, z, 0, (1.1, 1.0, high))
    r.stand(hearth, "n", -3.8, 0.3)
    things.bed(a, 2.5, 26.8, z, 0)
    for x, y, fill in ((-5.1, 21.2, "orange"), (-4.4, 21.3, "orange"), (-5.1, 21.9, "plum"), (2.6, 21.2, "orange")):
        things.basket(a, x, y, z, 1.2, fill)
    rug(a, "apricots", -3.6, 22.8, z + 0.02, 6, 1.6)
    things.carpet(a, -3.6, 25.8, z + 0.03, 90, blue=True)
    r.hang("niche_pots", "n", -0.6)
    r.hang("niche_pots", "w", 22.2)
    r.carpet("e", 25.2)


def travellers(a):
    """Two vaults beside the caravan gate: straw, saddlebags, a fire."""
    z = VILLAGE
    pile(a, "straw", -32.6, 8.2, z, (1.6, 1.4, 0.6))
    box(a, "wool", -29.2, 8.4, z, 10, (1.1, 0.9, 0.9))
    things.sacks(a, -32.5, 5.4, z, 90)
    rug(a, "felt", -30.4, 5.6, z + 0.03, 0, 1.8)
    box(a, "quilts", -23.2, 8.5, z, 0, (1.2, 0.7, 1.1))
    cushions(a, (-27.2, 8.7), (-24.2, 8.7), z, (0, 1))
    things.carpet(a, -25.4, 6.4, z + 0.04, 90, blue=True)


def tea_house(a):
    z, up = VILLAGE, VILLAGE + 3.3
    r = Room(a, TEA_HOUSE, z)
    r.stand(pantry, "n", -2.6, 0.24)
    cushions(a, (-0.9, 14.8), (3.9, 14.8), z, (0, 1))
    r.hang("niche_lamp", "n", 1.6)
    r.carpet("w", 12.4, True)
    pantry(a, 0.3, 12.3, up, 0, both=True)
    box(a, "quilts", -4.4, 11.0, up, 90, (1.2, 0.7, 1.2))
    cushions(a, (2.6, 14.7), (6.6, 14.7), up, (0, 1))


def mill(a):
    z = RIVER
    millstones(a, -1.3, -23.6, z - 0.05)
    things.sacks(a, -4.4, -20.6, z, 0)
    things.sacks(a, -4.6, -21.5, z, 10)
    box(a, "grain", 1.7, -25.4, z, 0, (0.9, 0.9, 1.6))


def build(a):
    for home in (weaver, widow, doctor, potter, carpenter, merchant, shepherd, teacher, elder, farmer, travellers, tea_house, mill):
        home(a)
