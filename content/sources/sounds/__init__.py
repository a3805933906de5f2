"""Sounds and music: for every id of data/sounds.json as many files as it has takes, named like it.

matter knows how things sound that burst, break or meet; animals, guns, handling, hits, steps, machines and signals make single sounds of it, places the air of
the arenas, scores the music. RECIPES of a module: id -> function that makes one take from a seed. figures measures them, for want of ears.
"""

FILES = ["effects", "places", "music"]
