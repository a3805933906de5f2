"""The arenas: their light, their surfaces, their walls."""

MODELS = ["arena desert"]
