"""Weapons for first person, soldiers' hands and the ground, the arms that hold them, what flies and falls, and the atlas that all gear shares."""

FAMILIES = ["rifles", "smgs", "shotguns", "blasters", "snipers", "machineguns", "pistols", "launchers", "bows", "blades", "bombs"]
MODELS = ["family " + name for name in FAMILIES] + ["arms", "sway", "loose"]
FILES = ["textures"]
