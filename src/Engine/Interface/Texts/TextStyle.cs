namespace Ferrowind.Engine.Interface;

/// How letters look; a tag in a text changes it for what stands between it and its end. Without a colour they take the text's.
internal readonly record struct TextStyle(float Size, bool Bold, Colour? Colour);
