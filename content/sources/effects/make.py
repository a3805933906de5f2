"""Tasks of the effects, see __init__.py."""


def particles(output):
    from . import particles as pictures
    for name, make in pictures.ALL.items():
        output.picture("effects/%s.png" % name, make())


def marks(output):
    from . import marks as pictures
    for name, make in pictures.ALL.items():
        output.picture("effects/%s.png" % name, make())
