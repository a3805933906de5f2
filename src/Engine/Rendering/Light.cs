namespace Ferrowind.Engine.Rendering;

/// A sun shines along its object's forward direction, a point light all around up to its range.
public sealed class Light : Component
{
    public LightKind Kind = LightKind.Point;
    public Colour Colour = Colour.White;
    public float Intensity = 1;
    public float Range = 10;

    protected override void OnEnable() => World.Stage.Lights.Add(this);
    protected override void OnDisable() => World.Stage.Lights.Remove(this);
}
