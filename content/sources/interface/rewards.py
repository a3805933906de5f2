"""Pictures of what one wins, buys and carries."""
from artkit.sprite import GREEN, Sprite

from . import plates, things
from .glyphs import GLYPHS
from .pen import Pen, join
from .studio import Studio, collage

SIZE = 192
FRAG, SMOKE, FLASH, SOUND, MEDKIT, RIFLE = 29, 34, 35, 36, 33, 4
CRATES = {"Yellow": "yellow", "Green": "green", "Blue": "blue"}


def arrow(size=96):
    s = Sprite(size, size)
    d = GLYPHS["up"](Pen(s, size))
    s.glow(d, "#000000", 6, 0.6, 2)
    s.fill(d, None, grad=("#b8ff90", GREEN))
    return s.fill(d, "#ffffff", 0.7, width=2).picture()


def question(size=96):
    s = Sprite(size, size)
    p = Pen(s, size)
    d = join(p.arc(32, 22, 12, 8, -90, 160), p.line((36, 33), (32, 42), width=8), p.disc(32, 54, 5))
    s.glow(d, "#000000", 6, 0.7, 2)
    return s.fill(d, "#ffd65c").picture()


def make(output):
    from weapons import armoury
    studio = Studio(output)
    guns = armoury.drawings()

    def thing(draw, *args, size=SIZE, yaw=24, tilt=14, **kw):
        return studio.shoot(studio.model(draw, *args, **kw), (size, size), yaw, tilt)[0]

    def gun(number, yaw=-62, tilt=6):
        return studio.shoot(armoury.solid(guns[number], studio.materials), (SIZE, SIZE), yaw, tilt)[0]

    frag, smoke, flash, sound, medkit, rifle = (gun(n, 30 if n != RIFLE else -90) for n in (FRAG, SMOKE, FLASH, SOUND, MEDKIT, RIFLE))
    gold, notes, vest = thing(things.bars), thing(things.notes), thing(things.vest, yaw=16)
    two = lambda a, b: collage(SIZE, SIZE, (a, -6, 4, 128), (b, 68, 62, 126))
    pictures = {
        "CashGold": two(thing(things.notes, 4), gold), "Exp": thing(things.experience, yaw=14), "Gold": gold, "Diamond": thing(things.diamond, yaw=0, tilt=6),
        "Grenade": frag,
        "Smokebomb": smoke, "Flashbomb": flash, "Soundwave": sound, "GunUpgrade": collage(SIZE, SIZE, (rifle, 0, 0, SIZE), (arrow(), 106, 90, 82)),
        "MaxCash": thing(things.notes, 8),
        "MedKit": medkit, "MedkitSmoke": two(medkit, smoke), "MedkitSoundwave": two(medkit, sound), "MinCash": notes, "MissonCoin": thing(things.coin, tilt=6),
        "Propack": vest,
        "RandomGun": collage(SIZE, SIZE, (thing(things.secret, tilt=20), 0, 6, SIZE), (question(), 54, 34, 84)),
        "SoundwaveGrenadeMedkit": collage(SIZE, SIZE, (sound, 34, -8, 120), (medkit, -6, 66, 122), (frag, 78, 72, 118)), "SmokeSoundwave": two(smoke, sound),
        "SurvivalPackage": thing(things.rucksack), "NoAdverts": thing(things.card, yaw=14),
    }
    for name, px in pictures.items():
        output.picture("Popup/%s.png" % name, px)

    small = lambda px: collage(128, 128, (px, 0, 0, 128))
    across = lambda n: small(gun(n, -90))
    for name, px in {"Booster": small(pictures["Exp"]), "Bow": across(45), "Crossbow": across(44), "Diamond": small(pictures["Diamond"]), "Minigun": across(25),
                     "Rocket": across(30),
                     "Shield": small(thing(things.shield)), "Smoke": small(smoke), "Sound": small(sound),
                     "Supplies": small(pictures["SurvivalPackage"])}.items():
        output.picture("CrateItems/%s.png" % name, px)

    light = plates.burst(4, 320).picture()
    for name, colour in CRATES.items():
        def shot(**kw):
            return studio.shoot(studio.model(things.crate, colour, **kw), (320, 256), 28, 16, span=2.1)[0]
        opened = shot(lid=62)
        for i, px in enumerate((shot(), shot(lid=5, lean=5), opened, collage(320, 256, (light, -10, -70, 340), (opened, 0, 0, 320), (light, 60, -30, 200)))):
            output.picture("CrateUi/%s%d.png" % (name, i + 1), px)
