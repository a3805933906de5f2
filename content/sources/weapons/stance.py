"""How a weapon lies before the eye, and what every kind does alike: it is drawn, put away, and kicks."""
from artkit.mesh import place
from artkit.timing import brake, keyed, path
from . import hands
from .moves import GRIP, Film, Pose, even, pulse, shift

LOW = place((-0.03, 0.12, -0.34), (46, 10, 26))          # out of sight, muzzle down


class Stance:
    """rest = the weapon's frame when ready; left and right = the hands in the weapon's frame. The clips collect in self.film."""

    def __init__(self, gun, row, lengths):
        self.gun, self.row, self.lengths = gun, row, lengths
        self.left = hands.grasp(**gun.left) if gun.left else GRIP
        self.right = hands.grasp(**gun.right) if gun.right else GRIP
        turn = place(rot=gun.tilt)
        sight = turn @ (gun.spot("sight") or shift()).translation
        x, y, _ = row["aimPosition"]                     # the way to the view axis: x to the right, y up
        self.rest = shift(x - sight.x, -gun.reach, -y - sight.z) @ turn
        self.film = Film(gun.parts)

    def pose(self, at=None, left=None, right=None, left_fingers=None, right_fingers=None, elbows=None, **parts):
        """Hands that are not given stay where they hold the weapon."""
        at = at or self.rest
        return Pose(at, left or at @ self.left, right or at @ self.right, left_fingers or self.gun.left_fingers,
                    right_fingers or self.gun.right_fingers, parts, elbows)

    def clip(self, name, pose, seconds=None):
        """Its length is that of the weapon's row, found by the clip's name."""
        self.film.shoot(name, seconds or self.lengths[name], pose)

    def carried(self, at, hand, grip):
        """A part that this hand holds: how far it has moved. grip = the hand's frame when the part sits in its place."""
        return at.inverted() @ hand @ grip.inverted()

    # ----- what all do -----

    def draw(self, name="fp_draw", seconds=None, **parts):
        """Up from below, a little too far, and home."""
        over = shift(0, 0.012, 0.010) @ self.rest @ place(rot=(-3, 0, -1.5))
        self.clip(name, lambda t: self.pose(path(t, (0, shift(*self.rest.translation) @ LOW), (0.62, over, brake), (1, self.rest)),
                                            right_fingers="rest" if t < 0.7 else None, **parts), seconds)

    def hide(self, name="fp_hide", seconds=None, **parts):
        self.clip(name, lambda t: self.pose(path(t, (0, self.rest), (0.22, shift(0, 0, 0.008) @ self.rest),
                                                 (1, shift(*self.rest.translation) @ LOW, even)), **parts), seconds)

    def kicked(self, t, back, up, side=0.5, peak=0.17):
        """The rest frame during a shot: fast back and up, slowly home with a small dip. back in metres, up in degrees."""
        k = keyed(t, (0, 0.0), (peak, 1.0, brake), (0.58, -0.10), (1, 0.0))
        return shift(0.003 * side * k, back * k, back * k * 0.10) @ self.rest @ place(rot=(-up * k, side * 1.6 * k, side * k))

    def knocked(self, t, *hits):
        """A shake of the whole weapon by blows at these moments (time, strength)."""
        k = sum(s * pulse(t, a, a + 0.09) for a, s in hits)
        return shift(0.002 * k, 0.004 * k, 0.010 * k) @ place(rot=(-1.6 * k, 0.8 * k, 0))


