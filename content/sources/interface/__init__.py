"""Pictures of the menus and of the display in play: every path of data/sprites.json but the views of arenas, which the game itself takes."""

MODELS = ["guns", "rewards"]
FILES = ["sets", "medals", "flags", "panels", "portraits", "wordmark"]
