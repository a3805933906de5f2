"""The building set of the arenas: everything that more than one place may need."""
