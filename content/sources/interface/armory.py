"""Pictures of all weapons: for the shop, as white silhouettes, and small ones in an atlas."""
import numpy as np

from artkit import sprite

from .atlas import lay
from .studio import Studio, half, premultiplied, resized, straight

UPRIGHT = (29, 34, 35, 36, 33, 31, 32)         # bombs, med-kit and blades stand


def make(output):
    from weapons import armoury
    studio, drawings, small = Studio(output), armoury.drawings(), {}
    rows = {s["path"]: s for s in output.data("sprites.json")["sprites"]}
    shown, masked = rows["GunImage/{}"]["each"], rows["MaskGun/{}"]["each"]
    for number in [n for n in shown + masked if n in drawings]:
        if str(number) in small:
            continue
        px, bare = studio.shoot(armoury.solid(drawings[number], studio.materials), (512, 256), 24 if number in UPRIGHT else -77, 6)
        if number in shown:
            output.picture("GunImage/%d.png" % number, px, colours=255)
        if number in masked:
            output.picture("MaskGun/%d.png" % number, half(half(sprite.silhouette(bare))), colours=64)
        small[str(number)] = straight(resized(premultiplied(px), 256, 128))
    blast = sprite.Sprite(256, 128)
    from .glyphs import GLYPHS, Pen
    blast.fill(GLYPHS["detonate"](Pen(blast, 116, 70, 6)), "#ffffff")
    output.picture("MaskGun/500.png", blast.picture(), colours=64)
    lay(output, "GUI/GunWeapons", lambda name, what: small.get(name, np.zeros((128, 256, 4))))
