"""Pictures of the menus and of the display in play."""

MODELS = ["icons"]
FILES = ["panels"]
