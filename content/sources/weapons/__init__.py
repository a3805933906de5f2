"""Weapons, the arms that hold them in first person, and the atlas that all gear shares."""

NAMES = ["rifle", "shotgun", "revolver", "sniper", "minigun", "launcher", "crossbow", "knife", "grenade", "shield"]
MODELS = ["model " + n for n in NAMES] + ["arms " + n for n in NAMES if n != "shield"]
FILES = ["textures"]
