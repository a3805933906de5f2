namespace Ferrowind;

/// Lets a picture run over its surface: water, belts, northern light.
public sealed class TextureOffsetter : MonobehaviorBase
{
    /// That of the object itself where none is given.
    public Material? material;

    /// Parts of the picture a second.
    public float offsetX, offsetY;

    [NotCopied] Vector2 _effectiveOffset;

    protected override void OnStart()
    {
        if (material != null || CachedRenderer is not { } renderer) return;
        material = renderer.Material;
        _effectiveOffset = material.TextureOffset;
    }

    protected override void OnFrame()
    {
        _effectiveOffset += new Vector2(offsetX, offsetY) * Time.Delta;
        if (material != null) material.TextureOffset = _effectiveOffset;
    }
}
