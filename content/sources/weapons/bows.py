"""Bow and crossbow. String and arrow are parts; the limbs bend with them."""
from . import parts as P


def arrow(m, y, z, x=0.0, long=0.62, shaft="palewood", tip="steel", feather="red"):
    """Nock at y, tip forward."""
    m.rod(shaft, (x, y, z), (x, y - long, z), 0.0042, sides=6)
    m.lathe(tip, [(0.0050, 0), (0.0060, 0.010), (0.0120, 0.016), (0.0015, 0.052)], (x, y - long + 0.006, z), (90, 0, 0), 4)
    m.lathe("black", [(0.0050, 0), (0.0058, 0.003), (0.0050, 0.012)], (x, y + 0.002, z), (90, 0, 0), 6)
    for i in range(3):
        with m.at():
            m.frame = m.frame @ P.about((x, y, z), i * 120)
            m.prism(feather if i else "white", [(-0.016, 0.003), (-0.022, 0.021), (-0.062, 0.017), (-0.086, 0.003)], 0.0024, bevel=0)


def willowbend(m):
    """Recurve bow of pale wood with rope. Origin = the left hand's grip behind the bow; the string lies 0.19 m nearer to the archer."""
    m.prism("palewood", [(0.010, -0.060), (0.014, 0.050), (0.000, 0.105), (-0.026, 0.110), (-0.022, 0.060), (-0.020, -0.050), (-0.026, -0.105),
                         (0.000, -0.100)], 0.034, bevel=0.010)
    for i in range(6):
        m.lathe("rope", [(0.0170, 0), (0.0205, 0.003), (0.0205, 0.009), (0.0170, 0.012)], (0, -0.004, -0.042 + i * 0.0135), sides=10)
    for side, k in (("top", 1), ("low", -1)):
        with m.part("limb_" + side, (0, -0.014, 0.100 * k)):
            line = [(0, -0.014, 0.092), (0, -0.022, 0.180), (0, -0.006, 0.290), (0, 0.050, 0.400), (0, 0.092, 0.452), (0, 0.094, 0.500),
                    (0, 0.070, 0.530)]
            m.tube("palewood", [(x, y, z * k) for x, y, z in line], [0.0150, 0.0135, 0.0120, 0.0100, 0.0085, 0.0072, 0.0050], 8, squash=0.62)
            for h in (0.118, 0.128, 0.138):
                m.box("rope", (0.0330, 0.0260, 0.0078), (0, -0.017, h * k), bevel=0.003)
            m.box("red", (0.0300, 0.0230, 0.0070), (0, -0.017, 0.152 * k), bevel=0.002)
            m.box("darkwood", (0.0200, 0.0170, 0.022), (0, 0.094, 0.492 * k), bevel=0.005)
    # the string in two halves that meet where the arrow sits
    for side, k in (("top", 1), ("low", -1)):
        with m.part("string_" + side, (0, 0.094, 0.492 * k)):
            # thinner towards the nock, which lies beside the eye when it is drawn
            m.rod("bone", (0, 0.094, 0.492 * k), (0, 0.094, 0.0), 0.0011, 0.0002, sides=5)
    m.box("leather", (0.012, 0.020, 0.010), (-0.018, -0.010, 0.054), bevel=0.003)                                        # arrow rest
    with m.part("arrow", (0, 0.094, 0.064)):
        arrow(m, 0.094, 0.064, -0.014)
    m.socket("launch", (0, -0.520, 0.064))
    m.socket("muzzle", (0, -0.520, 0.064))
    # a bead to aim by, clear of both hands
    m.tube("darkwood", [(0.014, -0.014, 0.100), (0.044, -0.014, 0.120), (0.050, -0.014, 0.142)], [0.0040, 0.0030, 0.0020], 6)
    m.lathe("red", [(0.0012, -0.0030), (0.0034, 0), (0.0012, 0.0030)], (0.050, -0.014, 0.146), sides=7)
    P.sight(m, -0.014, 0.146, 0.050)
    m.left = dict(point=(0, -0.002, -0.010), along=(-0.16, -0.98, 0.06), back=(0.98, -0.16, 0.00), radius=0.019)
    m.left_fingers, m.right_fingers = "grip", "hook"
    m.right = dict(point=(-0.004, 0.100, 0.058), along=(0.30, -0.94, 0.16), back=(-0.94, -0.32, 0.05), radius=0.006)
    m.reach, m.tilt = 0.62, (0, -26, 0)


def quarrelsome(m):
    """Short steel crossbow; a crank at the side winds the string back."""
    m.prism("darkwood", [(0.104, 0.004), (0.110, 0.040), (-0.330, 0.048), (-0.352, 0.040), (-0.352, 0.018), (-0.160, 0.002), (0.040, -0.004)], 0.046,
            bevel=0.010)
    m.prism("steel", [(0.100, 0.036), (0.090, 0.054), (-0.340, 0.060), (-0.346, 0.044)], 0.030, bevel=0.004)
    m.box("black", (0.010, 0.330, 0.004), (0, -0.170, 0.0585), (-0.8, 0, 0), bevel=0)                                    # groove
    P.slots(m, -0.200, -0.310, 3, 0.028, 0.0470, (0.024, 0.010), "steel")
    m.prism("steel", [(-0.330, 0.014), (-0.330, 0.064), (-0.366, 0.060), (-0.366, 0.018)], 0.066, bevel=0.009)
    m.lathe("red", [(0.0100, -0.0345), (0.0100, 0.0345)], (0, -0.348, 0.040), (0, 90, 0), 8)
    for side, k in (("left", 1), ("right", -1)):
        with m.part("limb_" + side, (0.028 * k, -0.350, 0.042)):
            m.tube("steel", [(0.018 * k, -0.350, 0.042), (0.090 * k, -0.372, 0.042), (0.160 * k, -0.356, 0.042), (0.214 * k, -0.306, 0.042)],
                   [0.0165, 0.0150, 0.0125, 0.0085], 8, squash=0.55)
            m.tube("red", [(0.060 * k, -0.3655, 0.0425), (0.078 * k, -0.3700, 0.0425)], [0.0172, 0.0168], 8, squash=0.66)
            m.lathe("gunmetal", [(0.0110, -0.010), (0.0135, -0.006), (0.0135, 0.006), (0.0110, 0.010)], (0.212 * k, -0.304, 0.042), sides=8)
    for side, k in (("left", 1), ("right", -1)):
        with m.part("string_" + side, (0.208 * k, -0.300, 0.062)):
            m.rod("bone", (0.208 * k, -0.300, 0.062), (0, -0.070, 0.064), 0.0028, sides=5)
    with m.part("crank", (-0.030, 0.030, 0.030)):
        m.lathe("gunmetal", [(0.0200, 0), (0.0230, 0.003), (0.0230, 0.010), (0.0160, 0.014)], (-0.023, 0.030, 0.030), (0, -90, 0), 12)
        m.box("steel", (0.0070, 0.012, 0.070), (-0.0400, 0.030, 0.056), bevel=0.003)
        m.lathe("wood", [(0.0070, 0), (0.0095, 0.004), (0.0095, 0.030), (0.0070, 0.034)], (-0.042, 0.030, 0.086), (0, -90, 0), 8)
    m.box("gunmetal", (0.034, 0.040, 0.022), (0, -0.060, 0.062), bevel=0.005)                                            # lock
    with m.part("arrow", (0, -0.075, 0.068)):
        arrow(m, -0.075, 0.068, 0, 0.340, "steel", "hot", "orange")
    m.prism("darkwood", [(0.100, 0.040), (0.108, 0.004), (0.160, -0.006), (0.215, -0.048), (0.290, -0.058), (0.292, 0.044), (0.190, 0.048)], 0.044,
            bevel=0.012)
    m.prism("steel", [(0.288, -0.062), (0.290, 0.048), (0.306, 0.044), (0.304, -0.058)], 0.046, bevel=0.005)
    P.grip(m, "darkwood", "steel")
    P.trigger(m, -0.045, -0.002, "steel")
    top = 0.112
    P.notch(m, 0.050, 0.056, top, "gunmetal", "red", 0.026)
    P.post(m, -0.350, 0.062, top, "gunmetal", "red")
    P.sight(m, 0.050, top)
    m.socket("launch", (0, -0.430, 0.068))
    m.socket("muzzle", (0, -0.430, 0.068))
    m.left = dict(along=(-0.66, -0.70, 0.26), back=(0.30, 0.10, -1), point=(0, -0.270, 0.024), radius=0.027)


ALL = {45: willowbend, 44: quarrelsome}
