namespace Ferrowind.Engine.Interface;

/// Where a painted character lies on its sheet (0 to 1), how large it is, and where it begins seen from the pen, in pixels, y down.
internal readonly record struct Glyph(Rect Uv, Vector2 Size, Vector2 Offset);
