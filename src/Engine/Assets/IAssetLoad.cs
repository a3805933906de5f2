namespace Ferrowind.Engine.Assets;

internal interface IAssetLoad
{
    /// With wait it finishes in any case, reading the rest at once.
    bool TryFinish(bool wait);
}
