namespace Ferrowind.Engine.Interface;

/// All that decides where the letters of a text stand. Room: the width at which lines break.
internal readonly record struct TextSetting(string Value, bool Plain, string Font, TextStyle Style, TextAlign Align,
    float Room, bool Wraps, float LineHeight, float Spacing, bool EvenDigits);
