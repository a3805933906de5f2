"""What must hold of the built arenas. Where players appear, and whether they can walk there, is tested by the game."""
import glob
import os
from artkit.glb import Glb

EVENLY_LIT = ("gateleft", "gateright")  # they swing, so that no light may be baked in from one side


def faults(built):
    for path in sorted(glob.glob(os.path.join(built, "models", "arenas", "*.glb"))):
        g = Glb(path)
        wrong = [fault for fault in g.faults() if not (fault.startswith(EVENLY_LIT) and "flat" in fault)]
        if not any(n.startswith("col_") for n in g.nodes):
            wrong.append("nothing to stand on")
        yield from (g.name + ": " + w for w in wrong)
