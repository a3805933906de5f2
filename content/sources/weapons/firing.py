"""Guns with a magazine, a belt or a cell: shots, pumps, bolts and reloads."""
from mathutils import Vector
from artkit.mesh import place
from artkit.timing import brake, keyed, path, rush
from . import hands
from .moves import even, fingers, shift

BELT = shift(0.24, -0.34, -0.46)                         # where the left hand fetches what it needs, out of sight

# Where the left hand takes hold, in the weapon's frame.
MAGAZINE = dict(point=(0, -0.130, -0.072), along=(-0.45, -0.86, 0.10), back=(0.86, -0.45, -0.10), radius=0.022)
IN_GRIP = dict(point=(0, 0.040, -0.132), along=(-0.62, -0.60, 0.50), back=(0.42, -0.30, -0.86), radius=0.010)
HANDLE = dict(point=(0.064, -0.058, 0.046), along=(-0.92, -0.30, 0.22), back=(0.26, -0.95, 0.10), radius=0.008)  # hooked round the bolt's handle
# thumb and fingers on both sides of a slide
SLIDE = dict(point=(0.020, 0.034, 0.050), along=(-0.62, -0.34, 0.70), back=(0.52, -0.84, 0.06), radius=0.016)

PISTOLS = "ClassPistol", "ClassShield"

# metres back, degrees up, degrees to the side
KICKS = dict(ClassRifle=(0.026, 1.7, 0.5), ClassSmg=(0.018, 1.3, 0.6), ClassMachineGun=(0.030, 1.6, 0.9), ClassMarksman=(0.042, 3.4, 0.4),
             ClassPistol=(0.026, 8.5, 0.8), ClassRevolver=(0.034, 15.0, 1.6), ClassShotgun=(0.075, 7.0, 1.2), ClassSniper=(0.050, 5.5, 0.8),
             ClassShield=(0.026, 8.5, 0.8), ClassBlaster=(0.060, 5.0, 1.0), ClassLauncher=(0.090, 5.0, 1.0))


def shot(s, name="fp_fire", kick=None, travel=0.034, peak=0.17):
    """Kick, bolt back and home, finger on the trigger."""
    back, up, side = kick or KICKS[s.row["gunClass"]]

    def pose(t):
        moves = dict(bolt=shift(0, keyed(t, (0, 0), (0.17, travel, even), (0.5, 0, even)), 0)) if "bolt" in s.gun.parts else {}
        return s.pose(s.kicked(t, back, up, side, peak), right_fingers=fingers(t, (0, "pull"), (0.3, "pull"), (0.6, "trigger")), **moves)

    s.clip(name, pose)


def magazine(s, name="fp_reload", rack=True):
    """Tilt, magazine out, a new one in, a slap, the bolt, and back on target. The rounds count at half time."""
    gun, rest = s.gun, s.rest
    inside = gun.spot("mag").translation.y > -0.02 and not gun.take         # the magazine sits in the grip
    take = hands.grasp(**(gun.take or (IN_GRIP if inside else MAGAZINE)))
    out = shift(*(gun.pull or ((0, 0.040, -0.150) if inside else (0, 0.004, -0.115))))
    handle = hands.grasp(**(gun.rack or (SLIDE if s.row["gunClass"] in PISTOLS else HANDLE)))
    here, travel = shift(*rest.translation), 0.036
    near = shift(0.012, -0.075, 0.085) if not (inside or gun.show) else shift(0.024, -0.190, 0.128)  # farther off when the hands would hide it
    show = here @ near @ place(rot=gun.show or ((-24, -34, 24) if not inside else (-30, -30, 26)))
    level = here @ shift(0.010, -0.060, 0.052) @ place(rot=(-10, -16, 16))

    def pose(t):
        end = ((0.56, show), (0.67, level), (0.80, level)) if rack else ((0.68, show),)
        at = path(t, (0, rest), (0.13, show), *end, (1, rest))
        at = at @ s.knocked(t, (0.20, -0.6), (0.525, 1.6), (0.765, 1.0) if rack else (0.60, 1.2))
        held, pulled = at @ take, at @ out @ take
        slap = at @ shift(0.010, 0, -0.045) @ take
        keys = [(0, at @ s.left), (0.15, held), (0.19, held), (0.27, pulled, rush), (0.37, BELT @ take, even), (0.41, BELT @ take),
                (0.485, pulled, brake), (0.53, held, rush)]
        below = at @ shift(0.070, 0.02, -0.070) @ s.left
        if rack:
            back = shift(0, travel, 0)
            keys += [(0.560, held), (0.69, at @ handle), (0.705, at @ handle), (0.765, at @ back @ handle, brake),
                     (0.80, at @ back @ shift(0.030, 0.014, 0) @ handle), (0.88, below), (0.97, at @ s.left)]
        else:
            keys += [(0.570, slap), (0.610, held, rush), (0.66, held), (0.78, below), (0.90, at @ s.left)]
        left, parts = path(t, *keys), {}
        if 0.18 < t < 0.545:
            parts["mag"] = s.carried(at, left, take)
        if "bolt" in gun.parts and rack:
            parts["bolt"] = shift(0, keyed(t, (0.705, 0), (0.765, travel, brake), (0.79, 0, even)), 0)
        own = gun.left_fingers
        pull = "hook" if handle_is_hook(gun, s) else "hold"
        closed = fingers(t, (0, own), (0.07, "relaxed"), (0.14, "relaxed"), (0.18, "hold"), (0.55, "hold"), (0.60, "relaxed"), (0.66, "relaxed"),
                         (0.70, pull if rack else "relaxed"),
                         (0.78, pull if rack else "relaxed"), (0.84, "relaxed"), (0.97, own))
        return s.pose(at, left, left_fingers=closed, right_fingers="rest" if 0.04 < t < 0.95 else "trigger", **parts)

    s.clip(name, pose)


def handle_is_hook(gun, s):
    return not gun.rack and s.row["gunClass"] not in PISTOLS


def generic(s):
    shot(s)
    magazine(s)
    s.draw(seconds=0.5)
    s.hide()


def blaster(s):
    """Every shot is followed by a pump."""
    shot(s, peak=0.2)
    pump(s)
    magazine(s, rack=False)
    s.draw()
    s.hide()


def pump(s, travel=0.075):
    """The left hand pulls the pump back and pushes it home; the muzzle answers."""
    def pose(t):
        k = keyed(t, (0, 0), (0.14, 0), (0.42, 1, brake), (0.50, 1), (0.74, 0, rush))
        at = s.rest @ shift(0, 0.020 * k, 0.004 * k) @ place(rot=(-3.5 * k, -7 * k, 2 * k)) @ s.knocked(t, (0.72, 1.3))
        slide = shift(0, travel * k, 0)
        return s.pose(at, at @ slide @ s.left, right_fingers="rest", pump=slide,
                      **({"bolt": shift(0, 0.034 * k, 0)} if "bolt" in s.gun.parts else {}))

    s.clip("fp_pump", pose)


def machinegun(s):
    """Belt-fed. A full reload opens the lid; a short one only changes the box.

    The game shows the new rounds at 35 % of the clip: the hand is out of sight then.
    """
    shot(s, kick=(0.030, 1.6, 0.9))
    belt(s, "fp_reload", lid=True)
    belt(s, "fp_reload_short", lid=False)
    s.draw()
    s.hide()


BOX = dict(point=(0.058, -0.095, -0.100), along=(-0.88, -0.30, 0.34), back=(0.36, -0.10, -0.93), radius=0.014)
LID = dict(point=(0.030, -0.150, 0.092), along=(-0.66, -0.34, 0.66), back=(0.56, -0.70, 0.44), radius=0.004)
SLACK = (0.060, -0.007), (0.083, -0.023), (0.100, -0.041), (0.114, -0.058)


def slack(k):
    """The belt's first rounds out of the feed (1): they hang over the outside of the box."""
    return {"bullet%d" % (4 - i): shift(x * k, 0, z * k) for i, (x, z) in enumerate(SLACK)}


def belt(s, name, lid):
    gun, rest = s.gun, s.rest
    box, cover, handle = hands.grasp(**BOX), hands.grasp(**LID), hands.grasp(**HANDLE)
    here, travel = shift(*rest.translation), 0.040
    show = here @ shift(0.005, -0.070, 0.050) @ place(rot=(-14, -20, 20))

    def pose(t):
        knocks = (0.185, -1.0), (0.505, 1.4), (0.665, 1.8 if lid else 0), (0.80, 1.0)
        at = path(t, (0, rest), (0.10, show), (0.84, show), (1, rest)) @ s.knocked(t, *knocks)
        swing = place(rot=(-64 * keyed(t, (0.09, 0), (0.145, 1, brake), (0.60, 1), (0.665, 0, rush)), 0, 0)) if lid else place()
        joint = gun.spot("lid")
        opened = joint @ swing @ joint.inverted()
        flick, away = at @ shift(0.020, 0, 0.040) @ cover, shift(0.060, 0, -0.115)
        keys = [(0, at @ s.left)]
        keys += [(0.085, at @ cover), (0.115, flick)] if lid else [(0.12, at @ box)]
        keys += [(0.205, at @ box), (0.225, at @ box), (0.28, at @ away @ box), (0.345, BELT @ box, even), (0.38, BELT @ box),
                 (0.455, at @ away @ box, brake), (0.51, at @ box, rush), (0.53, at @ box)]
        if lid:
            lay = at @ shift(-0.030, 0.004, 0.190) @ box  # the hand lays the belt into the feed
            keys += [(0.575, lay), (0.610, at @ shift(0.030, 0, 0.060) @ cover), (0.665, at @ cover, rush), (0.69, at @ cover)]
        keys += [(0.755, at @ handle), (0.80, at @ shift(0, travel, 0) @ handle, brake), (0.83, at @ shift(0.030, travel, 0) @ handle),
                 (0.90, at @ shift(0.070, 0.02, -0.070) @ s.left), (0.98, at @ s.left)]
        left = path(t, *keys)
        parts = dict(lid=opened, bolt=shift(0, keyed(t, (0.755, 0), (0.80, travel, brake), (0.825, 0, even)), 0))
        if 0.22 < t < 0.515:
            parts["mag"] = s.carried(at, left, box)
        parts.update(slack(keyed(t, (0.225, 0), (0.28, 1), (0.515, 1), (0.57, 0))))
        closed = fingers(t, (0, gun.left_fingers), (0.06, "relaxed"), (0.10, "hold"), (0.16, "hold"), (0.19, "wide"), (0.52, "wide"),
                         (0.57, "pinch"), (0.60, "flat"), (0.68, "flat"), (0.73, "relaxed"), (0.76, "hook"),
                         (0.82, "hook"), (0.86, "relaxed"), (0.98, gun.left_fingers))
        return s.pose(at, left, left_fingers=closed, right_fingers="rest" if 0.04 < t < 0.95 else "trigger", **parts)

    s.clip(name, pose)


def minigun(s):
    """Its barrels are turned by the game. The stone drum is heavy: it is heaved off and on."""
    shot(s, kick=(0.012, 0.5, 0.9))
    gun, rest = s.gun, s.rest
    drum = hands.grasp((0.096, -0.070, -0.094), (-0.52, -0.76, 0.38), (0.62, -0.05, -0.78), 0.008)
    here = shift(*rest.translation)
    show = here @ shift(-0.010, -0.050, 0.035) @ place(rot=(-8, -26, 18))

    def pose(t):
        at = path(t, (0, rest), (0.10, show), (0.78, show), (1, rest)) @ s.knocked(t, (0.22, -1.4), (0.60, 2.4), (0.70, 1.6))
        away = shift(0.110, 0, -0.020)
        left = path(t, (0, at @ s.left), (0.12, at @ drum), (0.19, at @ drum), (0.27, at @ away @ drum), (0.37, BELT @ drum, rush),
                    (0.43, BELT @ drum), (0.55, at @ away @ drum, brake), (0.605, at @ drum, rush),
                    (0.64, at @ drum), (0.675, at @ shift(0.050, 0, 0.010) @ drum), (0.705, at @ drum, rush), (0.74, at @ drum), (0.92, at @ s.left))
        parts = dict(mag=s.carried(at, left, drum)) if 0.18 < t < 0.61 else {}
        closed = fingers(t, (0, gun.left_fingers), (0.07, "relaxed"), (0.14, "wide"), (0.64, "wide"), (0.67, "flat"), (0.74, "flat"),
                         (0.92, gun.left_fingers))
        return s.pose(at, left, left_fingers=closed, right_fingers="rest" if 0.04 < t < 0.95 else "trigger", **parts)

    s.clip("fp_reload", pose)
    s.draw()
    s.hide()


KNOB = dict(along=(0.52, -0.50, 0.69), back=(-0.66, -0.74, -0.04), radius=0.011)                # the right hand comes from below, clear of the sight


def sniper(s):
    """Heavy kick, then the right hand works the bolt: up, back, forward, down."""
    shot(s, kick=KICKS["ClassSniper"], peak=0.125)
    magazine(s, rack=False)
    gun, rest = s.gun, s.rest
    axis = gun.spot("bolt")

    def pose(t):
        lift = keyed(t, (0.20, 0), (0.32, 1), (0.70, 1), (0.82, 0))
        back = keyed(t, (0.32, 0), (0.46, 1, brake), (0.54, 1), (0.69, 0, rush))
        at = rest @ shift(0, 0.010 * back, -0.004 * back) @ place(rot=(-1.2 * back, 5 * lift, 0.8 * back)) @ s.knocked(t, (0.45, 0.5), (0.69, 0.9))
        turn = axis @ place((0, 0.074 * back, 0), (0, 62 * lift, 0)) @ axis.inverted()
        knob = at @ hands.grasp(turn @ axis @ Vector((-0.054, 0.038, -0.026)), **KNOB)
        right = path(t, (0, at @ s.right), (0.19, knob), (0.83, knob), (1, at @ s.right))
        return s.pose(at, right=right, right_fingers=fingers(t, (0, "trigger"), (0.08, "relaxed"), (0.18, "pinch"), (0.84, "pinch"),
                                                             (0.92, "relaxed"), (1, "trigger")), bolt=turn)

    s.clip("fp_bolt", pose)
    s.draw()
    s.hide()
