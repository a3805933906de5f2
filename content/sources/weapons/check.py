"""What must hold of the built weapons and first-person arms."""
import glob
import os
from artkit.glb import Glb


def faults(built):
    for path in sorted(glob.glob(os.path.join(built, "models", "weapons", "*.glb"))):
        g = Glb(path)
        yield from (g.name + ": " + w for w in g.faults() + ["socket missing: " + s for s in ("muzzle", "grip_l") if s not in g.nodes])
    for path in sorted(glob.glob(os.path.join(built, "models", "arms", "*.glb"))):
        g = Glb(path)
        wrong = g.faults(skinned=True) + ["clip missing: " + c for c in ("fp_idle", "fp_walk", "fp_fire", "fp_draw") if c not in g.clips]
        yield from (g.name + ": " + w for w in wrong)
