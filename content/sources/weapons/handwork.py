"""What both hands do by themselves: a pair of pistols, pistol and shield, blades, throws, and the bomb kit."""
from artkit.mesh import place
from artkit.timing import brake, keyed, path, rush
from . import hands
from .firing import KICKS
from .moves import even, fingers, shift

LEFT_GRIP = hands.grasp((0, 0.014, -0.050), (-0.06, -1, 0.10), (1, -0.12, 0.0), 0.019)       # the left hand on a pistol grip
AWAY = shift(0.30, -0.30, -0.52)                         # a free left hand, out of sight


# ---------- two pistols ----------

def pair(s):
    """They fire in turn. The second one is a part of the first, so it is placed against it."""
    rest = s.rest
    width = -2 * rest.translation.x
    second = shift(width, 0, 0) @ rest                   # its own frame before the eye
    lies = s.gun.spot("second")
    back, up, _ = KICKS["ClassPistol"]

    def both(right, left, **more):
        moved = right.inverted() @ left @ lies.inverted()
        return s.pose(right, left @ LEFT_GRIP, second=moved, **{"left_fingers": "trigger", **more})

    def kicked(t, at, side):
        k = keyed(t, (0, 0.0), (0.17, 1.0, brake), (0.58, -0.10), (1, 0.0))
        return shift(0.004 * side * k, back * k, 0) @ at @ place(rot=(-up * k, side * 3 * k, side * k))

    def slide(t):
        return shift(0, keyed(t, (0, 0), (0.17, 0.034, even), (0.5, 0, even)), 0)

    s.clip("fp_fire_right", lambda t: both(kicked(t, rest, -1), second, right_fingers="pull" if t < 0.4 else "trigger", bolt=slide(t)))
    s.clip("fp_fire_left", lambda t: both(rest, kicked(t, second, 1), left_fingers="pull" if t < 0.4 else "trigger", bolt_L=slide(t)))

    def reload(t):
        """Muzzles up, both magazines drop; down to the belt, where two new ones wait; up again, and both slides snap home."""
        def one(at, k):
            here = shift(*at.translation)
            up_ = here @ shift(-0.012 * k, -0.030, 0.070) @ place(rot=(-34, k * 16, k * -14))
            low = here @ shift(0.010 * k, 0.060, -0.300) @ place(rot=(10, k * 10, 0))
            ready = here @ shift(-0.020 * k, -0.020, 0.050) @ place(rot=(-16, k * 24, k * -10))
            return path(t, (0, at), (0.14, up_), (0.27, up_), (0.42, low), (0.50, low), (0.66, ready, brake), (0.80, ready),
                        (1, at)) @ s.knocked(t, (0.155, 0.8), (0.47, 2.0), (0.745, 1.6))

        drop = keyed(t, (0.15, 0), (0.30, 1, rush)) if t < 0.46 else 0
        fall = shift(0, 0.05 * drop, -0.55 * drop)
        open_ = shift(0, keyed(t, (0.10, 0), (0.14, 0.034), (0.72, 0.034), (0.75, 0, even)), 0)
        return both(one(rest, -1), one(second, 1), right_fingers="rest", left_fingers="rest", mag=fall, mag_L=fall, bolt=open_, bolt_L=open_)

    s.clip("fp_reload", reload)

    def raised(t, away=False):
        def one(at, k):
            low = shift(*at.translation) @ shift(0.05 * k, 0.10, -0.32) @ place(rot=(50, 0, k * 20))
            return path(t, (0, at), (1, low)) if away else path(t, (0, low), (0.66, shift(0, 0, 0.010) @ at, brake), (1, at))
        return both(one(rest, -1), one(second, 1))

    s.clip("fp_draw", raised)
    s.clip("fp_hide", lambda t: raised(t, True))


# ---------- pistol and shield ----------

def shield(s):
    """At rest the shield covers the left; on guard it closes the view but for its slit."""
    gun, rest = s.gun, s.rest
    aside = place((0.330, -0.560, -0.420), (0, 12, 10))
    up = place((0, -0.380, -0.215))                      # the slit lies before the eye
    lies = gun.spot("shield")
    bar = hands.grasp((0, 0.002, 0.0), (-0.10, -0.98, 0.10), (0.98, -0.10, 0.0), 0.0165)

    def hold(at, shell, **more):
        return s.pose(at, shell @ bar, shield=at.inverted() @ shell @ lies.inverted(),
                      **{"left_fingers": "grip", "elbows": {"_L": (0.46, -0.20, -0.60)}, **more})

    def fire(t):
        slide = shift(0, keyed(t, (0, 0), (0.17, 0.034, even), (0.5, 0, even)), 0)
        k = keyed(t, (0, 0), (0.2, 1), (1, 0))
        return hold(s.kicked(t, 0.028, 9.0, 0.8), shift(0, 0.006 * k, 0) @ aside, right_fingers="pull" if t < 0.4 else "trigger", bolt=slide)

    s.clip("fp_fire", fire)
    behind = shift(*rest.translation) @ shift(-0.020, 0.040, -0.060) @ place(rot=(-20, -14, 10))
    s.clip("fp_guard", lambda t: hold(path(t, (0, rest), (1, behind)), path(t, (0, aside), (0.75, shift(0, -0.020, 0.012) @ up, brake), (1, up))))
    s.clip("fp_unguard", lambda t: hold(path(t, (0, behind), (1, rest)), path(t, (0, up), (0.8, shift(0.010, 0, -0.010) @ aside), (1, aside))))
    show = shift(*rest.translation) @ shift(0.030, -0.060, 0.080) @ place(rot=(-28, -26, 20))

    def reload(t):
        """The magazine falls; the next one waits in the shield's own pouch, and its rim pushes the slide home."""
        pouch = shift(0.060, -0.040, -0.030) @ show
        at = path(t, (0, rest), (0.14, show), (0.30, show), (0.44, pouch), (0.51, shift(0.014, 0.0, -0.020) @ pouch, rush), (0.58, pouch),
                  (0.68, show), (0.76, shift(0.020, -0.050, 0.010) @ show, rush), (0.84, show), (1, rest))
        at = at @ s.knocked(t, (0.17, 0.8), (0.50, 1.8), (0.75, 1.4))
        near = shift(-0.080, 0.030, 0.060) @ aside
        drop = keyed(t, (0.16, 0), (0.31, 1, rush)) if t < 0.40 else keyed(t, (0.40, 0.16), (0.505, 0, rush))
        slide = shift(0, keyed(t, (0.10, 0), (0.14, 0.034), (0.74, 0.034), (0.77, 0, even)), 0)
        return hold(at, path(t, (0, aside), (0.34, near), (0.78, near), (1, aside)), right_fingers="rest", mag=shift(0, 0.14 * drop, -0.50 * drop),
                    bolt=slide)

    s.clip("fp_reload", reload)
    low, far = shift(*rest.translation) @ shift(-0.03, 0.12, -0.34) @ place(rot=(46, 10, 26)), shift(0.14, 0.06, -0.36) @ aside
    s.clip("fp_draw", lambda t: hold(path(t, (0, low), (0.7, shift(0, 0, 0.008) @ rest, brake), (1, rest)),
                                     path(t, (0, far), (0.7, shift(0, 0, 0.010) @ aside, brake), (1, aside))))
    s.clip("fp_hide", lambda t: hold(path(t, (0, rest), (1, low)), path(t, (0, aside), (1, far))))


# ---------- blades ----------

# the free hand, half open before the chest
GUARD = shift(0.190, -0.540, -0.215) @ hands.grasp((0, 0, 0), (-0.52, -0.62, 0.58), (0.62, -0.70, -0.16), 0.010)


def blows(s, name, *keys, guard=0.06, seconds=None, closed="grip"):
    """One stroke of the right hand through these frames; the left hand swings against it."""
    n = len(keys) - 1

    def pose(t):
        at = path(t, *keys)
        k = keyed(t, (0, 0), (keys[1][0], -0.6), (keys[min(3, n)][0], 1), (1, 0))
        left = shift(0.02 * k, guard * 0.5 * k, -guard * k) @ GUARD
        return s.pose(at, left, at @ s.right, left_fingers=fingers(t, (0, "relaxed"), (0.35, "open"), (1, "relaxed")), right_fingers=closed)

    s.clip(name, pose, seconds)


def knife(s):
    """Grip A holds the blade up, grip B down. A blow counts after 0.3 s of 0.5."""
    a = place((-0.140, -0.540, -0.108), (20, -16, 16))
    b = place((-0.140, -0.540, -0.095), (-150, 12, 24))
    off = place((-0.16, -0.32, -0.52), (60, 0, 30))
    blows(s, "fp_draw_a", (0, off), (0.55, shift(0, -0.02, 0.02) @ a @ place(rot=(-16, 0, 0)), brake), (1, a))
    blows(s, "fp_hide_a", (0, a), (1, off, rush))
    blows(s, "fp_hide_b", (0, b), (1, off @ place(rot=(180, 0, 0)), rush))

    def turned(t, start, end, spins):
        """The blade spins round the open hand and is caught."""
        at = path(t, (0, start), (0.30, shift(0, -0.010, 0.030) @ start), (0.72, shift(0, -0.010, 0.030) @ end), (1, end))
        spin = place(rot=(keyed(t, (0.18, 0), (0.78, spins, even)), 0, 0))
        hand = path(t, (0, start @ s.right), (0.30, shift(0, -0.010, 0.030) @ start @ s.right), (0.72, shift(0, -0.010, 0.030) @ end @ s.right),
                    (1, end @ s.right))
        grip = hand @ s.right.inverted()
        return s.pose(grip @ spin if 0.18 < t < 0.78 else at, GUARD, hand, left_fingers="relaxed",
                      right_fingers=fingers(t, (0, "grip"), (0.16, "relaxed"), (0.72, "relaxed"), (0.86, "grip")))

    s.clip("fp_switch_b", lambda t: turned(t, a, b, 360))
    s.clip("fp_switch_a", lambda t: turned(t, b, a, -360))
    # from the right shoulder to the left hip; then a backhand from the left
    blows(s, "fp_swing_a1", (0, a), (0.30, place((-0.225, -0.500, -0.070), (-6, -40, -20))),
          (0.46, place((-0.060, -0.600, -0.060), (40, -4, 12)), rush), (0.60, place((0.130, -0.560, -0.150), (62, 50, 60)), even),
          (0.72, place((0.180, -0.480, -0.260), (70, 66, 80)), brake), (1, a))
    blows(s, "fp_swing_a2", (0, a), (0.30, place((0.110, -0.500, -0.100), (20, 50, 60))), (0.46, place((0.000, -0.600, -0.070), (44, 14, 24)), rush),
          (0.60, place((-0.190, -0.560, -0.110), (58, -46, -30)), even),
          (0.72, place((-0.240, -0.480, -0.200), (60, -60, -44)), brake), (1, a))
    blows(s, "fp_swing_b1", (0, b), (0.32, place((-0.170, -0.500, 0.020), (-186, 8, 14))),
          (0.48, place((-0.080, -0.620, -0.040), (-140, 4, 10)), rush), (0.62, place((-0.040, -0.600, -0.170), (-104, 2, 6)), even),
          (0.74, place((-0.040, -0.540, -0.230), (-90, 0, 6)), brake), (1, b))
    blows(s, "fp_swing_b2", (0, b), (0.32, place((0.080, -0.500, -0.070), (-160, -34, 70))),
          (0.48, place((-0.020, -0.620, -0.070), (-140, 0, 26)), rush), (0.62, place((-0.200, -0.560, -0.110), (-126, 44, -20)), even),
          (0.74, place((-0.240, -0.500, -0.190), (-126, 56, -40)), brake), (1, b))


def axe(s):
    """Both hands on the handle. A blow counts after 0.3 s of 0.7."""
    rest = place((-0.130, -0.560, -0.250), (16, -20, 22))
    lower = hands.grasp((0, 0.002, -0.070), (0.10, -0.98, 0.12), (-0.98, -0.10, 0.0), 0.014)
    upper = hands.grasp((0, 0.000, 0.050), (-0.12, -0.98, 0.10), (0.98, -0.12, 0.0), 0.013)
    off = place((-0.10, -0.36, -0.70), (70, 0, 30))

    def swing(name, *keys):
        s.clip(name, lambda t: s.pose(path(t, *keys), path(t, *keys) @ upper, path(t, *keys) @ lower, left_fingers="grip", right_fingers="grip"))

    def blow(name, wind, hit, sunk):
        """A breath behind the shoulder, the blow at 43 %, the head stuck for a moment."""
        swing(name, (0, rest), (0.24, wind), (0.43, hit, rush), (0.52, sunk, brake), (0.62, sunk), (1, rest))

    blow("fp_swing_a1", place((-0.150, -0.540, -0.130), (-26, -14, 10)), place((-0.050, -0.700, -0.230), (56, 0, 12)),
         place((-0.040, -0.700, -0.290), (68, 0, 12)))
    blow("fp_swing_a2", place((-0.210, -0.560, -0.200), (-4, -56, -6)), place((-0.050, -0.720, -0.210), (58, -6, 30)),
         place((0.060, -0.680, -0.240), (66, 20, 56)))
    blow("fp_swing_a3", place((0.080, -0.560, -0.210), (-4, 50, 40)), place((-0.050, -0.720, -0.200), (58, 10, 6)),
         place((-0.170, -0.680, -0.230), (66, -20, -24)))
    swing("fp_draw", (0, off), (0.6, shift(0, -0.01, 0.02) @ rest, brake), (1, rest))
    swing("fp_hide", (0, rest), (1, off, rush))


# ---------- throws ----------

def throw(s):
    """The left hand pulls the pin, the right one winds up and lets go at 60 %, open."""
    held = hands.grasp((0, 0, -0.004), (0.16, -0.98, 0.12), (-0.98, -0.16, 0.0), 0.030)
    ready = place((-0.080, -0.500, -0.120), (4, -8, 6))
    back = place((-0.215, -0.420, -0.020), (-40, -10, -10))
    free = place((-0.060, -0.660, 0.010), (36, 4, 10))
    pin = hands.tips((0.018, -0.006, 0.050), (-0.66, -0.40, 0.62), (0.62, -0.66, 0.42))

    def pose(t):
        arm = path(t, (0, ready), (0.36, back), (0.60, free, rush), (0.80, place((0.040, -0.560, -0.260), (74, 10, 26)), brake),
                   (1, place((0.02, -0.44, -0.52), (90, 10, 30))))
        bomb = arm if t <= 0.60 else free @ shift(0, -6.0 * (t - 0.60), 0.9 * (t - 0.60)) @ place(rot=(900 * (t - 0.60), 0, 0))
        left = path(t, (0, ready @ pin), (0.06, ready @ pin), (0.17, shift(0.10, 0.10, -0.05) @ ready @ pin, brake), (0.40, AWAY @ pin))
        return s.pose(bomb, left, arm @ held, left_fingers=fingers(t, (0, "pinch"), (0.2, "pinch"), (0.4, "relaxed")),
                      right_fingers=fingers(t, (0, "wide"), (0.54, "wide"), (0.62, "open"), (1, "relaxed")))

    s.clip("throwAnim", pose)


# ---------- the bomb kit ----------

def remoter(s):
    """Left the bomb, right the button. Placing counts at half time; the last frame of each clip is how the hands wait."""
    gun = s.gun
    rest = place((-0.125, -0.500, -0.150), (8, -10, 10))
    holds = hands.grasp((0, 0.010, -0.026), (0.08, -0.99, 0.10), (-0.99, -0.08, 0.0), 0.020)
    lies = gun.spot("bomb")
    tray = place((0.110, -0.520, -0.160), (18, -8, -12))                                                                # the bomb before the eye
    palm = hands.grasp((0.046, 0.010, -0.004), (-0.94, -0.30, 0.10), (0.02, -0.10, -0.99), 0.004)
    empty = shift(0.03, 0.04, -0.10) @ tray @ palm
    down = place((0.040, -0.720, -0.200), (-4, 0, 0))

    def hold(at, bomb, left=None, **more):
        return s.pose(at, left or bomb @ palm, at @ holds, bomb=at.inverted() @ bomb @ lies.inverted(),
                      **{"left_fingers": "flat", "right_fingers": "push", **more})

    low, far = shift(*rest.translation) @ shift(-0.03, 0.12, -0.34) @ place(rot=(46, 10, 26)), shift(0.06, 0.10, -0.36) @ tray
    s.clip("fp_draw", lambda t: hold(path(t, (0, low), (0.7, shift(0, 0, 0.008) @ rest, brake), (1, rest)),
                                     path(t, (0, far), (0.75, shift(0, 0, 0.012) @ tray, brake), (1, tray))))
    s.clip("fp_hide", lambda t: hold(path(t, (0, rest), (1, low)), path(t, (0, tray), (1, far))))

    def put(t):
        bomb = path(t, (0, tray), (0.20, shift(0, 0.030, 0.020) @ tray), (0.50, down, rush), (1, down))
        left = path(t, (0, tray @ palm), (0.20, shift(0, 0.030, 0.020) @ tray @ palm), (0.50, down @ palm, rush), (0.58, down @ palm), (1, empty))
        return hold(path(t, (0, rest), (0.5, shift(-0.02, 0.02, -0.03) @ rest), (1, rest)), bomb, left,
                    left_fingers=fingers(t, (0, "flat"), (0.52, "flat"), (0.60, "open"), (1, "relaxed")))

    s.clip("fp_place", put)

    def ring(t):
        """Held up, the finger comes down on the bell, and a look whether it went off."""
        high = shift(0.050, -0.040, 0.050) @ rest
        k = keyed(t, (0.22, 0), (0.34, 1, rush), (0.50, 1), (0.62, 0))
        return hold(path(t, (0, rest), (0.22, high), (0.62, high), (1, rest)) @ s.knocked(t, (0.32, 0.6)), tray, empty, left_fingers="relaxed",
                    right_fingers=("push", "trigger", k), button=shift(0, 0.005 * k, 0))

    s.clip("fp_fire", ring)
    gun.socket("place", (rest.inverted() @ down).translation)


