"""Pictures of all weapons: for the shop, and as white silhouettes."""
from artkit import sprite

from .studio import Studio, half

UPRIGHT = (29, 34, 35, 36, 33, 31, 32)         # bombs, med-kit and blades stand


def make(output, family):
    from weapons import armoury
    studio = Studio(output)
    for number, draw in armoury.drawings([family]).items():
        px, bare = studio.shoot(armoury.solid(draw, studio.materials), (512, 256), 24 if number in UPRIGHT else -77, 6)
        output.picture("GunImage/%d.png" % number, px, colours=255)
        output.picture("MaskGun/%d.png" % number, half(half(sprite.silhouette(bare))), colours=64)
