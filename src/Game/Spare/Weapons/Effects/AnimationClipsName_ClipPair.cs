namespace Ferrowind;

/// A clip by its name, and what takes its place.
public readonly record struct AnimationClipsName_ClipPair(string currentClipName, Clip? overrideClip);
