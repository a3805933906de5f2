namespace Ferrowind;

/// A part of a soldier's body. The prefix and the number of a texture name the material that it wears.
public readonly record struct PlayerItem(int itemId, SkinnedMeshRenderer item, string texturePrefix);
