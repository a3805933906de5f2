"""What soldiers carry: vests, belts, packs, and the trophies of those who earned them."""
from math import cos, pi, sin
from .shapes import FORWARD, ring, trunk

SIDES = (-1, 1)


# ---------- worn on the chest ----------

def plate_vest(m, f, surface="vest", deep=0.0):
    w = f.shoulders
    trunk(m, surface, ((1.075, 0.168 * f.waist, 0.140 + deep, -deep / 2), (1.100, 0.178 * f.waist, 0.148 + deep, -deep / 2),
                       (1.220, 0.194 * w, 0.160 + deep / 2, 0),
                       (1.330, 0.192 * w, 0.160, 0), (1.365, 0.167 * w, 0.140, 0)), pow=3.4, sides=16, bevel=0.008)


def braces(m, f, surface="vest", wide=0.027, buckle="metal"):
    """Straps over the shoulders."""
    for s in SIDES:
        x = 0.108 * f.shoulders
        m.tube(surface, [(s * x * 0.97, -0.142, 1.32), (s * x * 1.03, -0.098, 1.425), (s * x * 1.03, 0.02, 1.448), (s * x, 0.120, 1.402),
                         (s * x * 0.93, 0.150, 1.31)], wide, 6, squash=0.55)
        if buckle:
            m.box(buckle, (0.042, 0.014, 0.028), (s * x, -0.150, 1.352), (-18, 0, 0), bevel=0.004)


def magazines(m, f, z=1.165, count=3, out=0.0):
    for i in range(count):
        k = i - (count - 1) / 2
        x, y, a = k * 0.094 * f.shoulders, -0.172 + abs(k) * 0.012 - out, k * 12
        m.box("pouch", (0.084, 0.054, 0.120), (x, y, z), (0, 0, a), bevel=0.012, taper=1.06)
        m.box("strap", (0.088, 0.058, 0.036), (x, y - 0.001, z + 0.047), (0, 0, a), bevel=0.008)


def radio(m, f, s=-1):
    m.box("dark", (0.062, 0.032, 0.088), (s * 0.088 * f.shoulders, -0.168, 1.300), bevel=0.008)
    m.rod("dark", (s * 0.108 * f.shoulders, -0.165, 1.33), (s * 0.114 * f.shoulders, -0.160, 1.46), 0.005, 0.003, 5)


def patch(m, f, s=1, surface="accent"):
    m.box(surface, (0.088, 0.012, 0.050), (s * 0.074 * f.shoulders, -0.164, 1.315), bevel=0.004)


def cross(m, size, at, rot=(0, 0, 0), surface="accent"):
    """The medic's plus."""
    with m.at(at, rot):
        m.box(surface, (size, 0.012, size * 0.34), bevel=0.004)
        m.box(surface, (size * 0.34, 0.0125, size), bevel=0.004)


def chest_rig(m, f):
    """Light: a band with pouches under the breast."""
    trunk(m, "vest", ((1.120, 0.184 * f.waist, 0.143, 0), (1.135, 0.187 * f.waist, 0.147, 0), (1.205, 0.194 * f.shoulders, 0.152, 0),
                      (1.220, 0.188 * f.shoulders, 0.148, 0)), pow=2.8, sides=16)
    braces(m, f, "strap", 0.020, "accent")


def padded_armour(m, f):
    """Quilted plates, front and back, with a high collar."""
    for y, turn_, n in ((-0.136, 0, 3), (0.140, 180, 3)):
        for i in range(n):
            wide = (0.270, 0.310, 0.300)[i] * f.shoulders
            m.box("vest", (wide, 0.066, 0.098), (0, y * (0.97, 1.04, 1.0)[i], 1.125 + i * 0.092), ((4, 0, -12)[i] * (1 if y < 0 else -1), 0, 0),
                  bevel=0.024, taper=0.96)
    for s in SIDES:
        m.box("strap", (0.030, 0.190, 0.044), (s * 0.180 * f.shoulders, 0, 1.150), bevel=0.010)
        m.box("strap", (0.030, 0.190, 0.044), (s * 0.190 * f.shoulders, 0, 1.245), bevel=0.010)
    trunk(m, "vest", ((1.385, 0.150 * f.shoulders, 0.118, 0.008), (1.420, 0.128, 0.112, 0.006), (1.475, 0.112, 0.104, 0.004),
                      (1.482, 0.100, 0.094, 0.004)), pow=2.4, sides=12)
    m.box("accent", (0.100, 0.014, 0.034), (0, -0.178, 1.322), (-12, 0, 0), bevel=0.005)


# ---------- belts ----------

def belt(m, f, pouches=((0.150, -0.085, 50), (0.178, 0.045, 95), (-0.165, 0.055, -100), (0.06, 0.145, 175)), surface="pouch", wide=1.0, over=0.0):
    """over: how much thicker than a shirt the cloth below is."""
    with m.at(bone="hips"):
        ring(m, "strap", 0.975, 0.021, (0.180 * f.hips + over, 0.140 + over), (0, 0.004), 14, 2.5)
        m.box("metal", (0.056, 0.020, 0.046), (0, -0.144 - over, 0.975), bevel=0.006)
        for x, y, a in pouches:
            m.box(surface, (0.085 * wide, 0.056, 0.094), (x * f.hips, y, 0.942), (0, 0, a), bevel=0.013, taper=1.05)
            m.box("strap", (0.088 * wide, 0.059, 0.026), (x * f.hips, y, 0.976), (0, 0, a), bevel=0.006)


def sash_of_bombs(m, f):
    """A leather belt across the chest with five round bombs."""
    w = f.shoulders
    path = [(0.150 * w, -0.020, 1.418), (0.122 * w, -0.118, 1.372), (0.050 * w, -0.168, 1.290), (-0.046 * w, -0.168, 1.190),
            (-0.142 * w, -0.112, 1.086), (-0.182 * w, -0.010, 1.020)]
    back = [(-0.150 * w, 0.110, 1.070), (-0.030 * w, 0.160, 1.200), (0.090 * w, 0.140, 1.340), (0.150 * w, 0.050, 1.420)]
    m.tube("boots", path + back + path[:1], 0.034, 6, caps=False, squash=0.42)
    for i, (x, y, z) in enumerate(((0.106, -0.166, 1.352), (0.046, -0.204, 1.282), (-0.020, -0.214, 1.212), (-0.088, -0.196, 1.140),
                                   (-0.150, -0.142, 1.072))):
        with m.at((x * w, y, z), (20, -38, 0)):
            m.lathe("dark", [(0.012, -0.037), (0.029, -0.026), (0.038, 0.0), (0.030, 0.025), (0.014, 0.036)], sides=9)
            m.lathe("metal", [(0.013, 0.032), (0.013, 0.046)], sides=6)
            m.box("accent", (0.010, 0.010, 0.020), (0.002, 0, 0.055), (0, 16, 0), bevel=0.003)


# ---------- packs ----------

def headphones(m, f):
    """Around the neck."""
    m.tube("dark",
           [(-0.096, -0.086, 1.452), (-0.112, -0.010, 1.492), (-0.076, 0.076, 1.508), (0, 0.104, 1.512), (0.076, 0.076, 1.508),
            (0.112, -0.010, 1.492), (0.096, -0.086, 1.452)], 0.012, 6)
    for s in SIDES:
        with m.at((s * 0.088, -0.112, 1.436), (70, 0, s * 30)):
            m.lathe("dark", [(0.034, -0.016), (0.041, -0.010), (0.041, 0.010), (0.032, 0.018)], sides=10)
            m.lathe("accent", [(0.026, 0.014), (0.026, 0.024), (0.012, 0.027)], sides=10)


def bottle(m, f, x=-0.185, y=0.060):
    """Water at the belt."""
    with m.at((x * f.hips, y, 0.905), bone="hips"):
        m.lathe("accent", [(0.030, -0.070), (0.038, -0.062), (0.038, 0.030), (0.022, 0.056), (0.022, 0.064)], sides=10)
        m.lathe("dark", [(0.025, 0.060), (0.025, 0.082), (0.016, 0.088)], sides=8)
        m.lathe("strap", [(0.041, -0.010), (0.041, 0.012)], sides=10)


def backpack(m, f, roll=True):
    m.box("pack", (0.272 * f.shoulders, 0.125, 0.300), (0, 0.208, 1.245), bevel=0.036, taper=0.9, taper_y=0.8)
    m.box("pouch", (0.190 * f.shoulders, 0.062, 0.130), (0, 0.280, 1.175), bevel=0.018)
    for s in SIDES:
        m.box("strap", (0.024, 0.136, 0.220), (s * 0.075, 0.214, 1.270), bevel=0.008, taper_y=0.82)
    if roll:
        m.lathe("scarf", [(0.046, -0.150), (0.052, -0.142), (0.052, 0.142), (0.046, 0.150)], (0, 0.195, 1.435), (0, 90, 0), 10)
        for s in SIDES:
            m.lathe("strap", [(0.055, -0.012), (0.055, 0.012)], (s * 0.085, 0.195, 1.435), (0, 90, 0), 10)


def slim_pack(m, f):
    m.box("pack", (0.210, 0.074, 0.270), (0, 0.182, 1.250), bevel=0.026, taper=0.86)
    m.box("accent", (0.030, 0.012, 0.150), (0.055, 0.218, 1.250), bevel=0.004)
    m.box("strap", (0.130, 0.018, 0.070), (-0.010, 0.214, 1.170), bevel=0.006)


def sling_bag(m, f):
    """A messenger bag on the hip, its strap across the chest; a spray can sticks out."""
    w = f.shoulders
    path = [(-0.142 * w, 0.0, 1.424), (-0.100 * w, -0.124, 1.360), (0.000, -0.166, 1.230), (0.100 * w, -0.142, 1.090), (0.176 * w, -0.040, 0.990)]
    back = [(0.176 * w, 0.060, 1.000), (0.090 * w, 0.146, 1.110), (-0.040 * w, 0.156, 1.280), (-0.130 * w, 0.090, 1.400)]
    m.tube("strap", path + back + path[:1], 0.026, 6, caps=False, squash=0.45)
    m.box("accent", (0.050, 0.016, 0.040), (0.0, -0.176, 1.232), (0, 42, 0), bevel=0.005)
    with m.at(bone="hips"):
        m.box("pack", (0.084, 0.210, 0.180), (0.232, 0.048, 0.900), (0, -6, 0), bevel=0.022)
        m.box("vest", (0.092, 0.216, 0.084), (0.234, 0.048, 0.962), (0, -6, 0), bevel=0.018)
        m.box("metal", (0.014, 0.040, 0.030), (0.284, 0.048, 0.925), (0, -6, 0), bevel=0.005)
        m.lathe("accent", [(0.022, 0), (0.024, 0.006), (0.024, 0.090), (0.010, 0.104)], (0.226, 0.120, 0.962), sides=8)
        m.lathe("metal", [(0.009, 0.104), (0.009, 0.122)], (0.226, 0.120, 0.962), sides=6)


def medic_pack(m, f):
    m.box("pack", (0.260, 0.120, 0.270), (0, 0.205, 1.250), bevel=0.034, taper=0.94)
    m.box("strap", (0.266, 0.126, 0.030), (0, 0.206, 1.330), bevel=0.010)
    cross(m, 0.110, (0, 0.270, 1.235))
    for s in SIDES:
        m.box("pouch", (0.080, 0.096, 0.170), (s * 0.172, 0.196, 1.215), bevel=0.022)
        m.box("strap", (0.084, 0.100, 0.030), (s * 0.172, 0.196, 1.262), bevel=0.008)


def shells(m, f):
    """Two mortar shells in a rack; their tips look over the shoulders."""
    m.box("boots", (0.290, 0.050, 0.200), (0, 0.170, 1.260), bevel=0.018)
    for s in SIDES:
        with m.at((s * 0.098, 0.235, 1.340), (0, s * 10, 0)):
            m.lathe("pack", [(0.020, -0.190), (0.026, -0.180), (0.032, -0.120), (0.066, -0.064), (0.070, 0.070), (0.042, 0.170), (0.012, 0.214)],
                    sides=10)
            m.lathe("accent", [(0.072, 0.010), (0.072, 0.040)], sides=10)
            m.lathe("metal", [(0.014, 0.206), (0.014, 0.232)], sides=6)
            for a in (45, 135):
                m.box("metal", (0.100, 0.008, 0.064), (0, 0, -0.160), (0, 0, a), bevel=0.003)
    m.box("strap", (0.330, 0.070, 0.032), (0, 0.206, 1.250), bevel=0.010)


def rucksack(m, f):
    """Old canvas, with a spade and a mess tin."""
    m.box("pack", (0.290, 0.130, 0.250), (0, 0.208, 1.215), bevel=0.042, taper=0.88, taper_y=0.86)
    m.box("vest", (0.290, 0.142, 0.096), (0, 0.210, 1.330), (6, 0, 0), bevel=0.030, taper=0.86)
    for s in SIDES:
        m.box("strap", (0.022, 0.150, 0.190), (s * 0.070, 0.212, 1.255), bevel=0.007, taper_y=0.9)
    m.lathe("metal", [(0.050, 0), (0.054, 0.006), (0.054, 0.030), (0.044, 0.040)], (0, 0.272, 1.190), (-90, 0, 0), 12)
    m.rod("trim", (-0.172, 0.220, 1.020), (-0.186, 0.215, 1.400), 0.012, sides=6)
    m.box("metal", (0.020, 0.092, 0.120), (-0.190, 0.215, 1.445), (0, -2, 0), bevel=0.007, taper_y=0.7)


def bottles(m, f):
    """Air for the mask."""
    m.box("dark", (0.210, 0.046, 0.210), (0, 0.172, 1.240), bevel=0.014)
    for s in SIDES:
        m.lathe("metal", [(0.020, -0.17), (0.052, -0.14), (0.055, -0.12), (0.055, 0.12), (0.045, 0.155), (0.020, 0.165)], (s * 0.062, 0.222, 1.25),
                sides=10)
        m.lathe("accent", [(0.057, -0.02), (0.057, 0.02)], (s * 0.062, 0.222, 1.29), sides=10)
    m.box("dark", (0.19, 0.060, 0.040), (0, 0.220, 1.135), bevel=0.012)


# ---------- trophies ----------

def medals(m, f, count=3, s=1):
    for i in range(count):
        x = s * (0.040 + i * 0.038) * f.shoulders
        m.box(("accent", "scarf", "trim")[i % 3], (0.026, 0.010, 0.036), (x, -0.163, 1.322), bevel=0.003)
        m.lathe("gold", [(0.017, 0), (0.017, 0.008), (0.010, 0.010)], (x, -0.160, 1.290), (90, 0, 0), 8)


def banner(m, f):
    """A captured flag, high above the shoulder."""
    m.box("strap", (0.120, 0.050, 0.190), (0.060, 0.168, 1.230), bevel=0.014)
    m.rod("trim", (0.072, 0.205, 1.060), (0.100, 0.260, 2.060), 0.013, sides=7)
    m.lathe("gold", [(0.010, 0), (0.026, 0.020), (0.008, 0.075)], (0.100, 0.260, 2.055), sides=7)
    top, low = [(0.098, 0.254, 2.020), (0.087, 0.232, 1.690)], []
    outline = [(0.0, 0.0), (0.0, 0.330), (0.110, 0.345), (0.230, 0.315), (0.350, 0.335), (0.270, 0.170), (0.350, 0.020), (0.230, -0.010),
               (0.110, 0.015)]
    m.prism("scarf", outline, 0.016, (0.093, 0.250, 1.690), (0, 3, 8), bevel=0.005)
    m.prism("gold", [(0.060, 0.175), (0.115, 0.240), (0.170, 0.175), (0.115, 0.110)], 0.024, (0.093, 0.250, 1.690), (0, 3, 8), bevel=0.005)


def crossed_blades(m, f):
    """Two long swords in golden sheaths."""
    m.box("strap", (0.150, 0.040, 0.150), (0, 0.165, 1.250), bevel=0.014)
    for s in SIDES:
        with m.at((0, 0.200 + 0.014 * s, 1.270), (0, s * 42, 0)):
            m.box("pack", (0.050, 0.026, 0.560), (0, 0, -0.080), bevel=0.010)
            m.box("gold", (0.056, 0.032, 0.050), (0, 0, -0.345), bevel=0.010)
            m.box("gold", (0.110, 0.034, 0.026), (0, 0, 0.212), bevel=0.009)
            m.box("scarf", (0.032, 0.028, 0.130), (0, 0, 0.290), bevel=0.009)
            m.box("gold", (0.042, 0.036, 0.030), (0, 0, 0.365), bevel=0.010)


def road_sign(m, f):
    """Eight corners, torn off and worn as a shield."""
    corners = [(0.205 * cos(pi / 8 + i * pi / 4), 0.205 * sin(pi / 8 + i * pi / 4)) for i in range(8)]
    with m.at((0, 0.186, 1.240), (4, 0, 90)):
        m.prism("gold", corners, 0.020, bevel=0.006)
        m.prism("scarf", [(x * 0.88, y * 0.88) for x, y in corners], 0.032, bevel=0.005)
        m.box("trim", (0.042, 0.230, 0.052), (0, 0, 0), bevel=0.004)
    m.box("strap", (0.060, 0.060, 0.330), (0, 0.160, 1.250), bevel=0.010)


def cup(m, f):
    """The golden cup of the last season, strapped to the pack."""
    m.box("pack", (0.230, 0.084, 0.230), (0, 0.184, 1.200), bevel=0.028)
    with m.at((0, 0.245, 1.235)):
        m.box("dark", (0.110, 0.094, 0.046), (0, 0, -0.030), bevel=0.008, taper=0.86)
        m.lathe("gold", [(0.044, -0.008), (0.020, 0.014), (0.016, 0.050), (0.048, 0.082), (0.080, 0.130), (0.092, 0.215), (0.096, 0.220),
                         (0.080, 0.216), (0.050, 0.150)], sides=12)
        for s in SIDES:
            m.tube("gold", [(s * 0.078, 0, 0.195), (s * 0.128, 0, 0.185), (s * 0.122, 0, 0.125), (s * 0.066, 0, 0.100)], 0.010, 6)
    m.box("strap", (0.240, 0.110, 0.024), (0, 0.214, 1.300), bevel=0.008)


def big_bomb(m, f):
    """A bomb with fins, nearly as long as its bearer's back."""
    m.box("boots", (0.200, 0.050, 0.240), (0, 0.165, 1.240), bevel=0.018)
    with m.at((0, 0.275, 1.270), (0, 24, 0)):
        m.lathe("pack", [(0.030, -0.270), (0.050, -0.240), (0.092, -0.110), (0.108, 0.040), (0.090, 0.180), (0.046, 0.262), (0.012, 0.285)], sides=12)
        m.lathe("gold", [(0.110, 0.020), (0.110, 0.060)], sides=12)
        for a in (0, 90):
            m.box("accent", (0.210, 0.012, 0.110), (0, 0, -0.270), (0, 0, a + 45), bevel=0.004, taper=0.7)
    for z in (1.190, 1.330):
        m.box("strap", (0.250, 0.090, 0.026), (0, 0.205, z), (0, 24, 0), bevel=0.008)


def round_shield(m, f):
    """Painted wood with a golden boss and a star."""
    with m.at((0, 0.196, 1.230), (-86, 0, 0)):
        m.lathe("gold", [(0.214, -0.016), (0.226, -0.004), (0.222, 0.018), (0.204, 0.022)], sides=16)
        m.lathe("scarf", [(0.206, 0.0), (0.196, 0.024), (0.090, 0.044)], sides=16)
        m.lathe("gold", [(0.070, 0.036), (0.062, 0.062), (0.024, 0.080)], sides=10)
        for i in range(5):
            a = i * 2 * pi / 5 + pi / 2
            m.box("trim", (0.030, 0.070, 0.014), (0.135 * cos(a), 0.135 * sin(a), 0.036), (0, 0, i * 72), bevel=0.004, taper=0.8)
    m.box("strap", (0.200, 0.060, 0.040), (0, 0.160, 1.240), bevel=0.010)


def drum(m, f):
    """A field drum from an old campaign, with its sticks, and a sabre."""
    with m.at((0.0, 0.275, 1.210), (0, 90, 0)):
        m.lathe("scarf", [(0.120, -0.095), (0.120, 0.095)], sides=14)
        for h in (-0.100, 0.100):
            m.lathe("gold", [(0.118, h - 0.014), (0.127, h - 0.010), (0.127, h + 0.010), (0.118, h + 0.014)], sides=14)
    for s in SIDES:
        m.rod("trim", (s * 0.030, 0.300, 1.330), (s * 0.130, 0.260, 1.560), 0.010, 0.008, 6)
        m.lathe("trim", [(0.008, 0), (0.018, 0.014), (0.006, 0.034)], (s * 0.130, 0.260, 1.556), sides=7)
    m.box("strap", (0.040, 0.160, 0.260), (0, 0.210, 1.220), bevel=0.010)


def scythe(m, f):
    """Long shaft, curved blade."""
    m.box("strap", (0.130, 0.040, 0.130), (0, 0.165, 1.250), bevel=0.012)
    with m.at((0, 0.205, 1.250), (0, -24, 0)):
        m.rod("trim", (0, 0, -0.560), (0, 0, 0.640), 0.014, sides=7)
        m.lathe("gold", [(0.022, 0.560), (0.022, 0.630)], sides=7)
        blade = [(0.0, 0.640), (0.150, 0.660), (0.300, 0.600), (0.420, 0.480), (0.300, 0.545), (0.150, 0.575), (0.0, 0.565)]
        with m.at(rot=(0, 0, -90)):
            m.prism("metal", blade, 0.018, bevel=0.006)


# ---------- the pro pack ----------

def propack_vest(m):
    """Armour that fits over everybody's own vest; painted with the gear atlas, so it looks the same on all."""
    rows = ((1.060, 0.196, 0.190, -0.004), (1.080, 0.208, 0.202, -0.004), (1.220, 0.224, 0.216, 0), (1.330, 0.222, 0.206, 0),
            (1.378, 0.190, 0.170, 0))
    trunk(m, "gunmetal", rows, pow=3.4, sides=16, bevel=0.010)
    m.prism("gold", [(-0.196, 1.120), (-0.236, 1.150), (-0.244, 1.270), (-0.222, 1.350), (-0.180, 1.370)], 0.220, bevel=0.018)
    m.lathe("black", [(0.056, 0), (0.056, 0.016), (0.046, 0.020)], (0, -0.238, 1.245), (90, 0, 0), 12)
    m.lathe("plasma", [(0.042, 0.010), (0.038, 0.026), (0.014, 0.030)], (0, -0.238, 1.245), (90, 0, 0), 12)
    for s in SIDES:
        m.box("gold", (0.100, 0.250, 0.044), (s * 0.150, 0.0, 1.428), (0, s * 20, 0), bevel=0.018, taper=0.86)
        m.box("black", (0.070, 0.040, 0.110), (s * 0.140, -0.206, 1.140), (0, 0, s * 18), bevel=0.012)
    m.box("gunmetal", (0.290, 0.110, 0.270), (0, 0.250, 1.245), bevel=0.034, taper=0.88)
    m.box("gold", (0.200, 0.030, 0.060), (0, 0.306, 1.330), bevel=0.010)
    for s in SIDES:
        m.box("plasma", (0.030, 0.016, 0.130), (s * 0.070, 0.306, 1.215), bevel=0.005)


def propack_visor(m):
    with m.at(bone="head"):
        m.loft("gold", [dict(at=(0, y, 1.655), r=(rx, rz), pow=3.6, axes=FORWARD)
                        for y, rx, rz in ((-0.120, 0.146, 0.044), (-0.186, 0.122, 0.048), (-0.196, 0.112, 0.040))],
               sides=14)
        m.loft("plasma", [dict(at=(0, y, 1.655), r=(rx, rz), pow=3.4, axes=FORWARD)
                          for y, rx, rz in ((-0.188, 0.104, 0.032), (-0.204, 0.092, 0.024))], sides=14)
        for s in SIDES:
            m.lathe("black", [(0.036, 0), (0.040, 0.006), (0.034, 0.026)], (s * 0.146, 0.006, 1.650), (0, s * 90, 0), 10)
            m.box("gunmetal", (0.016, 0.150, 0.030), (s * 0.152, -0.062, 1.654), (0, 0, s * -6), bevel=0.006)
