namespace Ferrowind.Engine.Interface;

/// A letter in its line: X is where the pen stands, Baseline how far below the first line's top. Index: its place in the text.
internal record struct PlacedGlyph(FontFile Font, int Character, TextStyle Style, float X, float Baseline, int Index);
