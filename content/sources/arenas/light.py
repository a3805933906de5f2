"""The light of an arena: sun and fog as the game's data says, sky and colours of the shade as the surfaces need them."""
import math


class Light:
    def __init__(self, row, sky, strength, panorama):
        """row = "light" in maps.json; sky, strength = what shines into the shade; panorama: see paint.sky."""
        self.pitch, self.yaw = row["sunAngles"]
        self.colour = "#%02x%02x%02x" % tuple(round(255 * min(c, 1)) for c in row["sunColor"])
        self.strength, self.sky, self.panorama = row["sunStrength"] * math.pi, (sky, strength), panorama

    @property
    def turn(self):
        """Of a sun lamp in Blender."""
        return 90 - self.pitch, 0, -self.yaw
