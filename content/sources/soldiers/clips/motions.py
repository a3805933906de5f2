"""Every motion of animations.json by its name; its length stands there."""
from . import blows, guns, legs

ALL = {**legs.ALL, **guns.ALL, **blows.ALL}
