"""Every weapon by its id, and how its file is written."""
import importlib
from artkit import gltf, stage
from . import FAMILIES, firing, handwork, kinds, loading
from .gun import Gun, Solid
from .stance import Stance

CLIPS = dict(genericShooter=firing.generic, machinegun=firing.machinegun, minigun=firing.minigun, blaster=firing.blaster, sniper=firing.sniper,
             shotgun=loading.shotgun, revolver=loading.revolver, Thumper=loading.thumper, RPG=loading.launcher, bow=loading.bow,
             crossbow=loading.crossbow, akimboShooter=handwork.pair, shield=handwork.shield, knife=handwork.knife, baseballbat=handwork.axe,
             throwgrenade=handwork.throw, remoter=handwork.remoter)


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


def write(path, row, draw, animations):
    """One file for all uses: first person with its clips, in a soldier's hands, on the ground."""
    gun = Gun()
    draw(gun)
    made = gun.finish(materials())
    first, body = kinds.objects(row)
    file = gltf.File(str(row["weaponId"]), dict(first=first, body=body))
    if move := CLIPS.get(kinds.model(row)):
        stance = Stance(gun, row, kinds.lengths(row, animations))
        move(stance)
        gun.write(file, made, stance.film.rest["weapon"])
        stance.film.write(file)
    else:
        gun.write(file, made)
    file.save(path)
