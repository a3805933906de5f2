namespace Ferrowind.Engine.Assets;

/// What an asset is known by. Templates of a model differ by their units a metre; all else has 0 there.
internal readonly record struct AssetKey(Type Kind, string Path, float Metre = 0);
