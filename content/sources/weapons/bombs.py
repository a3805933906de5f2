"""What is thrown, placed or picked up: origin = the middle of the right hand's grip."""
from math import cos, pi, sin


def lever(m, top, r, surf="steel"):
    """Fuse head, safety lever and pin."""
    m.lathe("gunmetal", [(0.0130, 0), (0.0150, 0.003), (0.0150, 0.016), (0.0100, 0.022)], (0, 0, top), sides=8)
    m.prism(surf, [(-0.006, top + 0.016), (0.016, top + 0.022), (r + 0.008, top + 0.006), (r + 0.012, top - 0.050), (r + 0.007, top - 0.050),
                   (r + 0.002, top + 0.002), (0.014, top + 0.014)], 0.013, bevel=0.0018)
    m.tube("brass", [(0.018 + 0.011 * cos(a), -0.006, top + 0.012 + 0.011 * sin(a)) for a in [i * pi / 4 for i in range(9)]], 0.0020, 5, caps=False)


def frag(m):
    """Ribbed egg with a red band."""
    m.lathe("olive", [(0.0150, -0.046), (0.0300, -0.038), (0.0370, -0.014), (0.0370, 0.008), (0.0290, 0.030), (0.0150, 0.038)], sides=12)
    for z, r in ((-0.030, 0.0345), (-0.012, 0.0378), (0.022, 0.0338)):
        m.lathe("black", [(r - 0.002, -0.0018), (r, 0), (r - 0.002, 0.0018)], (0, 0, z), sides=12)
    m.lathe("red", [(0.0368, -0.006), (0.0386, -0.004), (0.0386, 0.004), (0.0368, 0.006)], (0, 0, 0.004), sides=12)
    for i in range(6):
        a = i * pi / 3
        m.box("black", (0.0030, 0.0030, 0.052), (cos(a) * 0.0355, sin(a) * 0.0355, -0.010), (0, 0, a * 180 / pi), bevel=0)
    lever(m, 0.034, 0.036)


def smoke(m):
    """Grey can with a white band."""
    m.lathe("concrete", [(0.0250, -0.062), (0.0300, -0.058), (0.0300, 0.036), (0.0240, 0.042), (0.0140, 0.044)], sides=14)
    m.lathe("white", [(0.0298, -0.011), (0.0312, -0.009), (0.0312, 0.009), (0.0298, 0.011)], (0, 0, -0.010), sides=14)
    for z in (-0.050, 0.028):
        m.lathe("gunmetal", [(0.0298, -0.003), (0.0314, -0.0015), (0.0314, 0.0015), (0.0298, 0.003)], (0, 0, z), sides=14)
    for i in range(4):
        a = i * pi / 2 + 0.4
        m.lathe("black", [(0.0042, 0), (0.0042, 0.001)], (cos(a) * 0.019, sin(a) * 0.019, 0.0415), sides=6)
    lever(m, 0.042, 0.030)


def flashbang(m):
    """Slotted tube with a yellow band; its core gleams through."""
    m.lathe("ice", [(0.0190, -0.040), (0.0190, 0.030)], sides=8, glow=True)
    for z in (-0.052, 0.030):
        m.lathe("gunmetal", [(0.0230, -0.010), (0.0275, -0.006), (0.0275, 0.006), (0.0230, 0.010)], (0, 0, z), sides=6)
    for i in range(6):
        a = (i + 0.5) * pi / 3
        m.box("gunmetal", (0.0080, 0.0130, 0.080), (cos(a) * 0.0215, sin(a) * 0.0215, -0.010), (0, 0, a * 180 / pi), bevel=0.0025)
    m.lathe("yellow", [(0.0250, -0.007), (0.0272, -0.005), (0.0272, 0.005), (0.0250, 0.007)], (0, 0, -0.010), sides=6)
    lever(m, 0.038, 0.028)


def soundwave(m):
    """A small ball of loudspeakers with a blue band."""
    m.lathe("polymer", [(0.0140, -0.040), (0.0310, -0.028), (0.0385, -0.006), (0.0385, 0.006), (0.0310, 0.028), (0.0140, 0.040)], sides=12)
    for i in range(4):
        a = i * pi / 2 + pi / 4
        with m.at((cos(a) * 0.034, sin(a) * 0.034, 0), (0, 90, a * 180 / pi)):
            m.lathe("gunmetal", [(0.0170, 0), (0.0175, 0.004), (0.0150, 0.007), (0.0060, 0.002)], sides=12)
            m.lathe("blue", [(0.0055, 0), (0.0055, 0.0030), (0.0030, 0.0048)], sides=8)
    m.lathe("blue", [(0.0200, -0.003), (0.0240, 0), (0.0200, 0.003)], (0, 0, 0.034), sides=12)
    m.lathe("blue", [(0.0200, -0.003), (0.0240, 0), (0.0200, 0.003)], (0, 0, -0.034), sides=12)
    lever(m, 0.038, 0.037)


def medkit(m):
    """White case with a green cross."""
    m.box("white", (0.260, 0.100, 0.180), (0, 0, 0), bevel=0.018, seg=2)
    m.box("concrete", (0.264, 0.104, 0.012), (0, 0, 0.020), bevel=0.003)
    for s in (-1, 1):
        m.box("green", (0.100, 0.006, 0.032), (0, s * 0.050, -0.016), bevel=0.002)
        m.box("green", (0.032, 0.006, 0.100), (0, s * 0.050, -0.016), bevel=0.002)
        m.box("steel", (0.026, 0.012, 0.032), (s * 0.080, -0.050, 0.020), bevel=0.004)
        m.box("green", (0.010, 0.106, 0.150), (s * 0.124, 0, 0), bevel=0.004)
    m.tube("rubber", [(-0.046, 0, 0.086), (-0.044, 0, 0.112), (-0.032, 0, 0.120), (0.032, 0, 0.120), (0.044, 0, 0.112), (0.046, 0, 0.086)], 0.0095, 8)


def charge(m):
    """The flat bomb with its blinking lamp; it lies on its back, lamp up."""
    m.box("gunmetal", (0.150, 0.110, 0.026), (0, 0, 0.013), bevel=0.008)
    for y in (-0.034, 0.000, 0.034):                     # wrapped sticks
        m.box("clay", (0.126, 0.030, 0.026), (0, y, 0.034), bevel=0.008)
    for x in (-0.040, 0.040):
        m.box("black", (0.014, 0.106, 0.030), (x, 0, 0.034), bevel=0.004)
    m.box("polymer", (0.054, 0.062, 0.018), (0, 0, 0.054), bevel=0.006)
    m.lathe("brass", [(0.0170, 0), (0.0170, 0.004), (0.0130, 0.006)], (0, -0.006, 0.062), sides=12)
    m.lathe("hot", [(0.0120, 0), (0.0110, 0.008), (0.0060, 0.013)], (0, -0.006, 0.064), sides=10, glow=True)
    m.tube("red", [(0.020, 0.020, 0.060), (0.034, 0.030, 0.064), (0.050, 0.020, 0.050)], 0.0026, 5)
    m.tube("yellow", [(-0.020, 0.020, 0.060), (-0.034, 0.030, 0.064), (-0.050, 0.014, 0.050)], 0.0026, 5)


def doorbell(m):
    """A door-bell button on a handle sets off the bomb, which the left hand holds until it is placed."""
    m.prism("darkwood", [(0.020, -0.080), (0.022, 0.036), (-0.018, 0.036), (-0.016, -0.080)], 0.034, bevel=0.010)
    m.box("brass", (0.040, 0.012, 0.070), (0, -0.022, 0.050), bevel=0.006)
    m.box("darkwood", (0.044, 0.040, 0.078), (0, 0.002, 0.052), bevel=0.009)
    with m.part("button", (0, -0.030, 0.056)):
        m.lathe("brass", [(0.0160, 0), (0.0160, 0.003), (0.0135, 0.005)], (0, -0.026, 0.056), (90, 0, 0), 14)
        m.lathe("bone", [(0.0105, 0), (0.0105, 0.006), (0.0070, 0.009)], (0, -0.028, 0.056), (90, 0, 0), 12)
    m.box("white", (0.026, 0.002, 0.010), (0, -0.0285, 0.030), bevel=0.0008)                                              # name plate
    m.rod("steel", (0.012, 0.008, 0.088), (0.018, 0.010, 0.170), 0.0022, 0.0016, 5)
    m.lathe("red", [(0.0015, 0), (0.0045, 0.003), (0.0045, 0.006), (0.0015, 0.009)], (0.018, 0.010, 0.168), sides=7)
    m.socket("muzzle", (0.018, 0.010, 0.176))
    with m.at((0.190, -0.030, -0.030)), m.part("bomb"):
        charge(m)


ALL = {29: frag, 34: smoke, 35: flashbang, 36: soundwave, 33: medkit, 46: doorbell}
