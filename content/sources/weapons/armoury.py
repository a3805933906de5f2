"""Every weapon by its id, and how it looks at rest. How it moves is known to handled.py, so that a new clip makes no picture old."""
import importlib
from artkit import stage
from . import FAMILIES
from .gun import Solid


def drawings(families=FAMILIES):
    """{weapon id: function that draws it into a Gun}"""
    return {number: draw for name in families for number, draw in importlib.import_module("weapons." + name).ALL.items()}


def materials():
    return dict(stage.atlas("gear"), scope_view=stage.material("scope_view"))


def solid(draw, materials):
    """A weapon as one Blender object, for pictures."""
    model = Solid()
    draw(model)
    (ob, _), = model.finish(materials).values()
    return ob
