"""Round things look round from half a metre, though they have few sides: light runs on over the edges between these."""
import math
from artkit.mesh import Model

WIDEST = 0.6                   # a side broader than that belongs to a tower or a roof, whose corners are meant
STEEPEST = math.radians(75)    # five sides meet at 72 degrees


class RoundedModel(Model):
    def loft(self, *what, soft=None, **how):
        super().loft(*what, soft=soft, **how)

    def add(self, bm, surf, *place, soft=False, **how):
        """soft: all of it is round, as fruit and leaves are; None: only its sides."""
        for f in bm.faces if soft is not False else ():
            edges = list(f.edges)
            if soft is None:                                              # of a loft's face every other edge runs round it
                narrow = len(edges) == 4 and max(e.calc_length() for e in edges[::2]) < WIDEST
                edges = edges[1::2] if narrow else []
            for e in edges:
                e.seam = True
        super().add(bm, surf, *place, **how)

    def finish(self, materials, smooth):
        for e in self.bm.edges:
            e.smooth = len(e.link_faces) == 2 and e.calc_face_angle(0) <= (STEEPEST if e.seam else math.radians(smooth))
        return super().finish(materials, 180)
