namespace Ferrowind.Engine.Interface;

/// A letter in its line. X: where it begins; Advance: from there to the next one; Baseline: how far below the first line's top it stands;
/// Index: its place in the text.
internal record struct PlacedGlyph(FontFile Font, int Character, TextStyle Style, float X, float Advance, float Baseline, int Index);
