"""Pictures of the menus and of the display in play: every path of data/sprites.json. The game must be built for "views": it takes them itself."""

from weapons import FAMILIES

MODELS = ["guns " + name for name in FAMILIES] + ["rewards"]
FILES = ["sets", "colours", "medals", "flags", "signs", "mishaps", "panels", "portraits", "wordmark", "icon", "views"]
