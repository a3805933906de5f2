"""Tasks of the weapons, see __init__.py."""
from . import gear


def textures(output):
    output.picture("textures/gear.png", gear.painted(), colours=255)
    output.picture("textures/scope_view.png", gear.view())


def family(output, name):
    """The weapons of one file of this folder."""
    from artkit import stage
    from . import armoury, handled, kinds
    animations = output.data("animations.json", "firstPersonKinds")
    for number, draw in armoury.drawings([name]).items():
        stage.reset()
        with output.file("models/weapons/%d.glb" % number) as path:
            handled.write(path, output.data("weapons.json", "weapons", "weaponId=%d" % number, kinds.FIELDS), draw, animations)


def arms(output):
    from artkit import gltf, stage
    from . import hands, moves
    from .gun import occlusion
    stage.reset()
    ob, pose, parent = hands.build(stage.atlas("B1_1")), hands.rest(), moves.parents({})
    file = gltf.File("arms")
    for bone in hands.BONES:
        file.node(bone, pose[bone], parent[bone])
    file.node("skin", mesh=file.mesh("arms", gltf.surfaces(ob, light=occlusion([ob])[0], bones=hands.BONES)))
    file.skin("skin", hands.BONES)
    with output.file("models/weapons/arms.glb") as path:
        file.save(path)


def sway(output):
    from artkit import gltf
    from . import sway as motions
    file = gltf.File("view")
    motions.write(file, {state["motion"]: state["length"] for state in output.data("animations.json", "weaponRoot", "states")})
    with output.file("models/weapons/sway.glb") as path:
        file.save(path)


def loose(output):
    from . import loose as things
    drawn(output, things.ALL, "models/weapons")


def drawn(output, things, folder):
    """Models of single things: {name: what draws it}."""
    from artkit import gltf, stage
    from . import armoury
    from .gun import Gun
    for name, draw in things.items():
        stage.reset()
        gun = Gun()
        draw(gun)
        file = gltf.File(name)
        gun.write(file, gun.finish(armoury.materials()))
        with output.file("%s/%s.glb" % (folder, name)) as path:
            file.save(path)
