"""Makes the game's font files from the original ones: only the characters that the game shows, outlines as TrueType curves, kerning as one flat table.

/usr/bin/python3 fonts.py OUT        needs Debian's python3-fonttools, fonts-bebas-neue, fonts-inter, fonts-droid-fallback and fonts-noto-core
"""
import sys
from fontTools import subset
from fontTools.pens.cu2quPen import Cu2QuPen
from fontTools.pens.ttGlyphPen import TTGlyphPen
from fontTools.ttLib import TTFont, newTable
from fontTools.ttLib.tables._k_e_r_n import KernTable_format_0

ORIGINALS = "/usr/share/fonts/opentype/"
FACES = {"BebasNeue": "bebas-neue/BebasNeue-Bold.otf", "Inter": "inter/Inter-Medium.otf", "Inter-Bold": "inter/Inter-Bold.otf"}
# Latin, Greek and Cyrillic letters for players' names; punctuation, currencies, arrows and marks for the game's own texts
CHARACTERS = [*range(0x20, 0x7F), *range(0xA0, 0x180), 0x1E9E, *range(0x386, 0x3CF), *range(0x400, 0x460), 0x490, 0x491, *range(0x2010, 0x2027),
    0x2030, 0x2039, 0x203A, 0x20AC, 0x20B9, 0x20BD, 0x2116, 0x2122, *range(0x2190, 0x2194), 0x2212, 0x221E, 0x2248, 0x2260, 0x2264, 0x2265,
    0x25CF, 0x2605, 0x2713, 0x2715, 0xFFFD]
NOTO = "/usr/share/fonts/truetype/noto/"
# What players far away write their names in. These have TrueType curves already, and their signs are composed of shared parts.
FAR_FACES = {"DroidSansFallback": ("/usr/share/fonts-droid-fallback/truetype/DroidSansFallback.ttf", range(0x2E80, 0xFFF0)),
    "NotoSansHebrew": (NOTO + "NotoSansHebrew-Regular.ttf", range(0x5D0, 0x5EB)),
    "NotoSansArabic": (NOTO + "NotoSansArabic-Regular.ttf", [0x60C, 0x61B, 0x61F, 0x640, *range(0x660, 0x66A), *range(0x6F0, 0x6FA), *range(0xFB56, 0xFC00),
        *range(0xFE80, 0xFEFD)]),
    "NotoSansDevanagari": (NOTO + "NotoSansDevanagari-Regular.ttf", range(0x900, 0x980)),
    "NotoSansThai": (NOTO + "NotoSansThai-Regular.ttf", range(0xE00, 0xE80))}
KERNED = [chr(c) for c in range(0x21, 0x7F)]


def pair_kerning(font, names):
    """The kerning of all pairs of the given glyphs; of several rules for a pair the first counts."""
    found = {}
    if "GPOS" not in font:
        return found
    table = font["GPOS"].table
    wanted = {i for f in table.FeatureList.FeatureRecord if f.FeatureTag == "kern" for i in f.Feature.LookupListIndex}
    for i in sorted(wanted):
        pairs = {}
        for part in table.LookupList.Lookup[i].SubTable:
            part = getattr(part, "ExtSubTable", part)
            if part.LookupType != 2:
                continue
            covered = set(part.Coverage.glyphs)
            if part.Format == 1:
                for first, rules in zip(part.Coverage.glyphs, part.PairSet):
                    for rule in rules.PairValueRecord:
                        pairs.setdefault((first, rule.SecondGlyph), rule.Value1.XAdvance if rule.Value1 else 0)
                continue
            for first in covered.intersection(names):
                row = part.Class1Record[part.ClassDef1.classDefs.get(first, 0)].Class2Record
                for second in names:
                    value = row[part.ClassDef2.classDefs.get(second, 0)].Value1
                    pairs.setdefault((first, second), getattr(value, "XAdvance", 0) if value else 0)
        for pair, value in pairs.items():
            if pair[0] in names and pair[1] in names:
                found.setdefault(pair, value)
    return {pair: value for pair, value in found.items() if value}


def cut(font, characters):
    options = subset.Options(layout_features=[], notdef_outline=True, name_IDs=[0, 1, 2, 4, 5, 7, 13, 14], drop_tables=["GPOS", "GSUB", "GDEF", "kern"],
        desubroutinize=True, hinting=False)
    cutter = subset.Subsetter(options)
    cutter.populate(unicodes=characters)
    cutter.subset(font)


def make_far(source, characters, target):
    font = TTFont(source, recalcTimestamp=False)
    cut(font, characters)
    for table in {"vhea", "vmtx", "gasp"}.intersection(font.keys()):
        del font[table]
    font["post"].formatType = 3.0
    font.save(target)
    print("%s: %d glyphs" % (target, len(font.getGlyphOrder())))


def make(source, target):
    font = TTFont(ORIGINALS + source)
    glyphs = font.getBestCmap()
    kerning = pair_kerning(font, {glyphs[ord(c)] for c in KERNED})
    cut(font, CHARACTERS)

    shapes, outlines = font.getGlyphSet(), newTable("glyf")
    outlines.glyphOrder, outlines.glyphs = font.getGlyphOrder(), {}
    for name in outlines.glyphOrder:
        pen = TTGlyphPen(shapes)
        shapes[name].draw(Cu2QuPen(pen, font["head"].unitsPerEm / 1500, reverse_direction=True))
        outlines.glyphs[name] = pen.glyph()
    font["glyf"], font["loca"] = outlines, newTable("loca")
    del font["CFF "]
    if "VORG" in font:
        del font["VORG"]
    top = font["maxp"]
    top.tableVersion = 0x00010000
    top.maxZones = 1
    for name in ("maxTwilightPoints", "maxStorage", "maxFunctionDefs", "maxInstructionDefs", "maxStackElements", "maxSizeOfInstructions",
            "maxComponentElements"):
        setattr(top, name, 0)
    font["post"].formatType = 3.0
    font.sfntVersion = "\000\001\000\000"

    flat = KernTable_format_0()
    flat.coverage, flat.apple, flat.kernTable = 1, False, kerning
    font["kern"] = newTable("kern")
    font["kern"].version, font["kern"].kernTables = 0, [flat]
    font.save(target)
    print("%s: %d glyphs, %d kerned pairs" % (target, len(outlines.glyphOrder), len(kerning)))


if __name__ == "__main__":
    for face, source in FACES.items():
        make(source, sys.argv[1] + "/" + face + ".ttf")
    for face, (source, characters) in FAR_FACES.items():
        make_far(source, characters, sys.argv[1] + "/" + face + ".ttf")
