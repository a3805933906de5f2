namespace Ferrowind.Engine.Interface;

/// A block of a font's characters at one size; grown and softened for outlines and shadows. All sizes are pixels.
internal readonly record struct SheetKey(FontFile Font, int Pixels, int Block, int Grown = 0, int Softened = 0);
