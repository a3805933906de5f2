"""Tasks of the soldiers, see __init__.py."""
from . import TEXTURES

COLOURS = 160                           # of a texture: smooth paint needs no more

BRIGHT = 0.7                            # lifts the baked shade: soldiers must stand out from every wall


def body(output, number):
    from artkit import gltf, stage
    from . import bodies, skeleton
    stage.reset()
    number = int(number)
    soldier = bodies.BODIES[number - 1]
    parts = bodies.build(soldier, stage.atlas("B%d_1" % number))
    armour = bodies.build_armour(soldier, stage.atlas("gear"))
    shade = _shades(parts, {name: ob for name, (_, ob) in armour.items()})
    rig = skeleton.make_rig(soldier.figure.stature)
    file = gltf.File("body%d" % number)
    rig.write(file)
    bones = list(rig.rest)
    for name, ob in parts.items():
        file.node(name, mesh=file.mesh(name, gltf.surfaces(ob, light=shade[name], bones=bones)))
        file.skin(name, bones)
    for name, (bone, ob) in armour.items():
        file.node(name, parent=bone, mesh=file.mesh(name, gltf.surfaces(ob, light=shade[name])))
    with output.file("models/soldiers/body%d.glb" % number) as path:
        file.save(path)


def _shades(parts, armour):
    """{part: how light each vertex is}: parts that are worn together darken each other."""
    from artkit import stage
    worn = {name: ob for name, ob in parts.items() if name != "Trophy"}
    shade = dict(zip(worn, stage.occlusion(list(worn.values()))))
    bare = [parts[n] for n in ("Head", "Torso", "Legs")]
    shade["Trophy"] = stage.occlusion([parts["Trophy"], *bare])[0]
    shade.update(zip(armour, stage.occlusion([*armour.values(), *bare])))
    return {name: light ** BRIGHT for name, light in shade.items()}


def clips(output):
    """The clips are the same for all bodies and live in a file of their own."""
    from artkit import gltf
    from . import skeleton
    from .clips import motions
    rig, file = skeleton.make_rig(), gltf.File("clips")
    rig.write(file)
    for row in output.data("animations.json", "motions"):
        pose, bones = motions.ALL[row["motion"]], skeleton.UPPER if row["layer"] == "ChestLayer" else skeleton.MOVING
        rig.clip(file, row["motion"], row["length"], pose, bones, row["loop"])
    with output.file("models/soldiers/clips.glb") as path:
        file.save(path)


def textures(output, number):
    from . import outfits
    for texture in range(1, TEXTURES + 1):
        output.picture("textures/B%s_%d.png" % (number, texture), outfits.paint(int(number), texture), colours=COLOURS)
