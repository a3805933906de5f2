"""How a weapon's file is written, with the clips of its kind."""
from artkit import gltf
from . import firing, handwork, kinds, loading
from .armoury import materials
from .gun import Gun
from .stance import Stance

CLIPS = dict(genericShooter=firing.generic, machinegun=firing.machinegun, minigun=firing.minigun, blaster=firing.blaster, sniper=firing.sniper,
             shotgun=loading.shotgun, revolver=loading.revolver, Thumper=loading.thumper, RPG=loading.launcher, bow=loading.bow,
             crossbow=loading.crossbow, akimboShooter=handwork.pair, shield=handwork.shield, knife=handwork.knife, baseballbat=handwork.axe,
             throwgrenade=handwork.throw, remoter=handwork.remoter)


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
