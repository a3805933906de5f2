"""The upper layer with firearms: aim, fire, reload. Weapons are moved; the hands follow."""
from mathutils import Matrix
from artkit.mesh import place
from artkit.timing import brake, keyed, path
from .. import skeleton as S
from .poses import bell, blade, fingers, hands, sway

BELT = S.hold((0.165, -0.150, 0.900), (-0.3, 0.2, -1), (0.6, -0.8, 0))          # where the left hand finds the next magazine


def shift(x=0.0, y=0.0, z=0.0):
    return Matrix.Translation((x, y, z))


class Hold:
    """How a class of weapon is held.

    aim = the weapon's frame in body space; left = the left hand in the weapon's frame; twist = how far the left shoulder comes forward;
    kick = (metres back, degrees up); mag, bolt = where the left hand goes to reload; low = the weapon's frame meanwhile.
    """

    def __init__(self, aim, left, twist, kick, mag, bolt, low=((0.02, 0.04, -0.075), (-24, 26, 14)), nod=0):
        self.rest, self.left, self.twist, self.kick, self.nod = aim, left, twist, kick, nod
        self.mag = S.hold(mag, (-0.5, -0.8, 0.3), (0.85, -0.5, -0.1))
        self.bolt = S.hold(bolt, (-0.85, -0.5, 0.1), (0.4, -0.3, 0.85))
        self.low = aim @ place(*low)

    def aim(self, p, t):
        blade(p, self.twist, self.nod + 0.5 * sway(t))
        hands(p, shift(0, 0, 0.003 * sway(t)) @ self.rest, self.left)

    def fire(self, p, t):
        """A fast kick back and up that settles exactly into the aim, so that the next shot may come at any time."""
        f = keyed(t, (0, 0.0), (0.22, 1.0, brake), (0.70, -0.08), (1, 0.0))
        back, up = self.kick
        blade(p, self.twist + 3 * f, self.nod - 3.5 * f)
        hands(p, shift(0, back * f, back * f / 4) @ self.rest @ place(rot=(-up * f, 0, 1.5 * f)), self.left)

    def reload(self, p, t):
        """Magazine out, to the belt, the next one in with a knock, bolt, back to the aim."""
        knock = bell(t, 0.66, 0.05)
        w = shift(0, 0, 0.014 * knock) @ path(t, (0, self.rest), (0.13, self.low), (0.76, self.low), (1, self.rest))
        out = shift(0.04, 0.02, -0.20) @ self.mag
        belt = w.inverted() @ BELT
        left = path(t, (0, self.left), (0.13, self.mag), (0.18, self.mag), (0.27, out, brake), (0.41, belt), (0.47, belt), (0.59, out),
                    (0.66, self.mag), (0.70, self.mag),
                    (0.79, self.bolt), (0.85, shift(0, 0.075, 0) @ self.bolt, brake), (0.89, self.bolt), (1, self.left))
        dip = keyed(t, (0, 0), (0.13, 1), (0.8, 1), (1, 0))
        blade(p, self.twist - 14 * dip * (self.twist > 20), self.nod + 8 * dip)
        p.turn("head", 10 * dip, -6, self.twist * 0.5 - 4 * dip)
        hands(p, w, left)
        fingers(p, "_L", max(bell(t, 0.06, 0.06), bell(t, 0.41, 0.05), bell(t, 0.74, 0.04), bell(t, 0.95, 0.05)) * 0.8)


RIFLE = Hold(place((-0.150, -0.345, 1.232)), S.hold_left((0, -0.270, 0.036)), 42, (0.040, 5), (0, -0.140, -0.085), (0.035, -0.040, 0.085))
PISTOL = Hold(place((-0.045, -0.440, 1.240)), S.hold((0.012, -0.010, -0.070), (-0.45, -0.9, 0.1), (0.9, -0.3, -0.3)), 6, (0.030, 18),
              (0, 0.020, -0.110), (0.02, 0.0, 0.09),
              ((0.02, 0.10, -0.06), (-20, 24, 10)))
LAUNCHER = Hold(place((-0.215, -0.215, 1.255)), S.hold((0, -0.190, -0.020), (-0.30, -0.95, 0.1), (0.9, -0.3, -0.1)), 24, (0.075, 9),
                (0.05, -0.46, 0.090), (0.04, -0.10, 0.10),
                ((0.04, -0.05, -0.12), (-30, 12, 16)))
HEAVY = Hold(place((-0.225, -0.250, 0.905)), S.hold((0.135, -0.245, 0.035), (-0.20, -0.95, 0.15), (0.15, 0.2, 1)), 34, (0.016, 1.4),
             (0.10, -0.10, -0.05), (0.06, -0.05, 0.06),
             ((0.03, 0.02, 0.03), (-12, 20, 8)), nod=4)


# ---------- shells one by one ----------

TUBE = S.hold((0.010, -0.120, -0.020), (-0.62, -0.70, 0.30), (0.45, -0.30, -0.80))                 # below the shotgun's port
TILTED = RIFLE.rest @ place((0.015, 0.035, -0.050), (-14, 38, 10))


def shotgun_open(p, t):
    """Turned on its side; the left hand fetches the first shell."""
    w = path(t, (0, RIFLE.rest), (0.55, TILTED))
    hands(p, w, path(t, (0, RIFLE.left), (0.62, w.inverted() @ BELT), (1, w.inverted() @ BELT)))
    dip = keyed(t, (0, 0), (0.55, 1))
    blade(p, 42 - 10 * dip, 7 * dip)
    fingers(p, "_L", bell(t, 0.45, 0.3) * 0.6)


def shotgun_fire(p, t):
    """A hard kick, then one pump."""
    f = keyed(t, (0, 0.0), (0.08, 1.0, brake), (0.26, -0.08), (0.34, 0.0))
    pump = bell(t, 0.64, 0.28)
    w = shift(0, 0.055 * f + 0.008 * pump, 0.014 * f) @ RIFLE.rest @ place(rot=(-9 * f - 4 * pump, 0, 2 * f))
    hands(p, w, shift(0, 0.095 * pump) @ RIFLE.left)
    blade(p, 42 + 5 * f - 2 * pump, -5 * f)


def shotgun_round(p, t):
    """Belt, port, belt: begins and ends as the last frame of the opening."""
    belt = TILTED.inverted() @ BELT
    push = bell(t, 0.50, 0.16)
    left = path(t, (0, belt), (0.42, TUBE), (0.58, shift(0, -0.035, 0.012) @ TUBE, brake), (1, belt))
    hands(p, shift(0, 0.006 * push, 0.006 * push) @ TILTED, left)
    blade(p, 32, 7 + push)


def shotgun_close(p, t):
    """Back into the shoulder, one pump."""
    w = path(t, (0, TILTED), (0.45, RIFLE.rest))
    pump = bell(t, 0.74, 0.20)
    hands(p, shift(0, 0.010 * pump) @ w, shift(0, 0.095 * pump) @ path(t, (0, w.inverted() @ BELT), (0.48, RIFLE.left)))
    dip = keyed(t, (0, 1), (0.5, 0))
    blade(p, 42 - 10 * dip, 7 * dip)
    fingers(p, "_L", bell(t, 0.35, 0.15) * 0.6)


DRUM = PISTOL.rest @ place((0.02, 0.14, -0.10), (-38, 34, 6))
CHAMBER = S.hold((0.045, -0.050, 0.020), (-0.80, -0.45, 0.25), (0.30, -0.50, 0.80))


def revolver_open(p, t):
    """The drum swings out; a shake throws the cases to the ground."""
    shake = bell(t, 0.72, 0.22)
    w = shift(0, 0, 0.05 * shake) @ path(t, (0, PISTOL.rest), (0.5, DRUM)) @ place(rot=(-40 * shake, 0, 0))
    hands(p, w, path(t, (0, PISTOL.left), (0.6, CHAMBER), (1, CHAMBER)))
    blade(p, 6, keyed(t, (0, 0), (0.6, 9)))


def revolver_round(p, t):
    belt = DRUM.inverted() @ BELT
    hands(p, DRUM, path(t, (0, CHAMBER), (0.42, belt), (0.52, belt), (0.86, CHAMBER), (0.93, shift(0, -0.012, 0) @ CHAMBER), (1, CHAMBER)))
    blade(p, 6, 9)
    fingers(p, "_L", bell(t, 0.40, 0.10) * 0.5)


def revolver_close(p, t):
    """A flick of the wrist shuts it."""
    flick = bell(t, 0.30, 0.20)
    w = path(t, (0, DRUM), (0.30, DRUM), (0.85, PISTOL.rest)) @ place(rot=(0, -34 * flick, 0))
    hands(p, w, path(t, (0, CHAMBER), (0.25, shift(0.05, 0, -0.03) @ CHAMBER), (0.8, PISTOL.left)))
    blade(p, 6, keyed(t, (0, 9), (0.85, 0)))
    fingers(p, "_L", bell(t, 0.3, 0.25) * 0.7)


# ---------- bow and crossbow ----------

STOCK = S.hold((0.0, -0.325, 0.0), (-0.10, -1, 0.06), (1, -0.1, 0.0))           # also holds a bow upright


class Bow(Hold):
    """One pose for both: the left arm stretched out with the bow or under the crossbow, the right hand at the cheek with string or grip."""

    def idle(self, p, t):
        """A bow before it is drawn: held low and aslant, the right hand with the arrow on the slack string."""
        b = sway(t)
        low = self.rest @ place((0.050, 0.030, -0.200 + 0.004 * b), (30, 20, 0))
        blade(p, self.twist - 22, 3 + 0.6 * b)
        hands(p, low, self.left, shift(0, -0.200, 0.015) @ S.HOLD_R)

    def fire(self, p, t):
        loose = keyed(t, (0, 0.0), (0.25, 1.0, brake), (1, 0.0))
        blade(p, self.twist + 4 * loose, -2 * loose)
        hands(p, shift(0, 0.012 * loose, 0.004 * loose) @ self.rest, self.left, shift(-0.02 * loose, 0.05 * loose, 0) @ S.HOLD_R)
        fingers(p, "_R", 0.45 * loose)

    def reload(self, p, t):
        """An arrow from behind the shoulder, nocked and drawn."""
        quiver = self.rest.inverted() @ S.hold((-0.175, 0.120, 1.520), (0.15, 0.75, -0.65), (-0.2, 0.60, 0.75))
        nock = shift(0, -0.220, 0.02) @ S.HOLD_R
        low = self.rest @ place((0, 0, -0.045), (-10, 10, 0))
        w = path(t, (0, self.rest), (0.2, low), (0.68, low), (1, self.rest))
        hands(p, w, self.left, path(t, (0, S.HOLD_R), (0.30, quiver), (0.38, quiver), (0.62, nock), (0.70, nock), (1, S.HOLD_R)))
        dip = keyed(t, (0, 0), (0.3, 1), (0.7, 1), (1, 0))
        blade(p, self.twist - 16 * dip, 3 * dip)
        fingers(p, "_R", bell(t, 0.28, 0.10) * 0.8)


BOW = Bow(place((-0.120, -0.205, 1.265)), STOCK, 52, (0.02, 2), (0, 0, 0), (0, 0, 0))


# ---------- bombs and their switch ----------

SWITCH, BOMB = place((-0.130, -0.330, 1.120), (-12, 8, 14)), place((0.145, -0.285, 1.010), (0, 0, -24))


def kit(p, switch, bomb, loose=0.0):
    """The left hand holds the next bomb, or nothing, close to the body."""
    p.reach("arm_R", "forearm_R", "hand_R", switch @ S.HOLD_R, (-0.85, 0.25, -0.8))
    p.reach("arm_L", "forearm_L", "hand_L", bomb @ S.HOLD_BAR_L, (0.85, 0.25, -0.8))
    fingers(p, "_L", loose, 0.2)


def kit_aim(p, t):
    b = shift(0, 0, 0.005 * sway(t))
    blade(p, 6, 5 + 0.6 * sway(t))
    kit(p, b @ SWITCH, b @ BOMB, 0.2)


def kit_place(p, t):
    """A bomb leaves the hand at 0.28."""
    dip = keyed(t, (0, 0.0), (0.28, 1.0, brake), (0.40, 1.0), (0.80, 0.0))
    blade(p, 6 - 16 * dip, 5 + 14 * dip)
    kit(p, shift(0, 0.05 * dip) @ SWITCH, path(t, (0, BOMB), (0.28, place((0.110, -0.520, 1.000), (14, 0, -8)), brake), (0.80, BOMB)),
        keyed(t, (0, 0.2), (0.22, 0.2), (0.32, 0.9), (0.80, 0.2)))


def kit_press(p, t):
    f = bell(t, 0.45, 0.45)
    blade(p, 6, 5 - 3 * f)
    kit(p, shift(0, -0.03 * f, 0.05 * f) @ SWITCH @ place(rot=(-10 * f, 0, 0)), BOMB, 0.2)


# ---------- one in each hand ----------

PAIR = place((-0.155, -0.420, 1.215)), place((0.155, -0.420, 1.215))


def both(p, right, left):
    p.reach("arm_R", "forearm_R", "hand_R", right @ S.HOLD_R, (-0.85, 0.2, -0.8))
    p.reach("arm_L", "forearm_L", "hand_L", left @ S.HOLD_BAR_L, (0.85, 0.2, -0.8))


def dual_aim(p, t):
    blade(p, 0, 2 + 0.6 * sway(t))
    both(p, shift(0, 0, 0.004 * sway(t)) @ PAIR[0], shift(0, 0, 0.004 * sway(t, 1, 0.15)) @ PAIR[1])


def dual_fire(side):
    def pose(p, t):
        f = keyed(t, (0, 0.0), (0.22, 1.0, brake), (0.7, -0.08), (1, 0.0))
        kicked = [shift(0, 0.035 * f, 0.012 * f) @ at @ place(rot=(-20 * f, 0, 0)) if i == side else at for i, at in enumerate(PAIR)]
        blade(p, (-4, 4)[side] * f, 2 - 2 * f)
        both(p, *kicked)
    return pose


def dual_reload(p, t):
    """Both drop their magazines, dip to the belt, and come up loaded."""
    frames = []
    for k, at in ((-1, PAIR[0]), (1, PAIR[1])):
        up = place((k * 0.170, -0.330, 1.150), (-48, k * 22, k * 14))
        belt = place((k * 0.215, -0.150, 0.900), (14, k * 10, k * -10))
        frames.append(path(t, (0, at), (0.16, up), (0.24, up), (0.42, belt), (0.54, shift(0, 0, -0.035) @ belt), (0.62, belt), (0.80, up), (1, at)))
    dip = keyed(t, (0, 0), (0.2, 0.6), (0.5, 1), (0.8, 0.4), (1, 0))
    blade(p, 0, 2 + 9 * dip)
    both(p, *frames)


# ---------- pistol and shield ----------

COVER = place((0.100, -0.400, 1.080))


def shield_aim(p, t):
    """Pistol beside the shield's edge."""
    b = 0.004 * sway(t)
    blade(p, 6, 5)
    both(p, place((-0.195, -0.400, 1.215 + b)), shift(0, 0, b) @ COVER)


def shield_guard(p, t):
    """Small behind the shield, the pistol close to the chest."""
    b = 0.005 * sway(t)
    blade(p, -10, 16)
    p.turn("head", 4, 0, 2)
    both(p, place((-0.205, -0.215, 1.090 + b), (-10, 0, -6)), place((0.015, -0.405, 1.130 + b), (0, 0, -4)))


def shield_reload(p, t):
    """Behind cover: the pistol goes to the shield hand, then to the belt."""
    gun = place((-0.195, -0.400, 1.215))
    near, belt = place((-0.110, -0.250, 1.080), (-40, 30, 34)), place((-0.230, -0.140, 0.900), (10, -12, 8))
    dip = keyed(t, (0, 0), (0.18, 1), (0.80, 1), (1, 0))
    blade(p, 6 - 12 * dip, 5 + 10 * dip)
    p.turn("head", 8 * dip, -6, 2)
    both(p, path(t, (0, gun), (0.18, near), (0.28, near), (0.46, belt), (0.58, belt), (0.74, near), (0.80, shift(0, 0, 0.03) @ near), (1, gun)),
         path(t, (0, COVER), (0.18, place((0.030, -0.395, 1.130))), (0.80, place((0.030, -0.395, 1.130))), (1, COVER)))


ALL = dict(up_dual_aim=dual_aim, up_dual_fire_right=dual_fire(0), up_dual_fire_left=dual_fire(1), up_dual_reload=dual_reload,
           up_shield_aim=shield_aim, up_shield_guard=shield_guard, up_shield_reload=shield_reload,
           up_revolver_open=revolver_open, up_revolver_round=revolver_round, up_revolver_close=revolver_close,
           up_kit_aim=kit_aim, up_kit_fire=kit_press, up_kit_reload=kit_place,
           up_shotgun_fire=shotgun_fire, up_shotgun_open=shotgun_open, up_shotgun_round=shotgun_round, up_shotgun_close=shotgun_close)
for _name, _hold in dict(rifle=RIFLE, pistol=PISTOL, launcher=LAUNCHER, heavy=HEAVY, bow=BOW).items():
    ALL.update({"up_%s_aim" % _name: _hold.aim, "up_%s_fire" % _name: _hold.fire, "up_%s_reload" % _name: _hold.reload})
ALL["up_bow_idle"] = BOW.idle
