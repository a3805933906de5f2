"""The soldiers: eight bodies with exchangeable parts, twenty textures each, one skeleton, one set of clips."""

BODIES = range(1, 9)
TEXTURES = 20
MODELS = ["clips"] + ["body %d" % n for n in BODIES]
FILES = ["textures %d" % n for n in BODIES]
