namespace Ferrowind;

/// A clip and what takes its place, both by name.
public readonly record struct AnimationClipsNamePair(string currentClipName, string overrideClipName);
