namespace Ferrowind.Engine.Assets;

/// Calls a method of the playing object, or of the nearest one above it that has such a method, at a time of the clip in seconds.
public readonly record struct ClipEvent(float Time, string Method, float? Number = null);
