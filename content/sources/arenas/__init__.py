"""The arenas: their ground, their houses, their light."""

NAMES = ["afghanistan", "ruin", "industrial", "oilfactory", "darkcity", "iceworld"]
SHARED = "arena"                         # owns the surfaces that several arenas use
MODELS = ["arena " + name for name in NAMES] + ["furniture"]
FILES = ["pictures " + name for name in [SHARED, *NAMES]] + ["sky " + name for name in NAMES]
"""Tasks of the arenas, see __init__.py."""
