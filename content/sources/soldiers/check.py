"""What must hold of the built soldiers."""
import glob
import os
from artkit.glb import Glb


def faults(built):
    for path in sorted(glob.glob(os.path.join(built, "models", "soldiers", "body*.glb"))):
        g = Glb(path)
        yield from (g.name + ": " + w for w in g.faults(skinned=True))
