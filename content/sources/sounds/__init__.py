"""Sounds and music: one file for every id of data/sounds.json, named like it.

guns, handling, hits, signals and places hold the recipes, scores the music. RECIPES of a module: id -> function that gives the signal.
"""

FILES = ["effects", "places", "music"]
