namespace Ferrowind;

/// Turns the marks in the arena's model into what one bumps into, and finds where soldiers can walk. A mark's scale is its full size in metres.
sealed class Ground : Component
{
    const float Metre = 2, Half = 42, Height = 20;

    protected override void OnCreate()
    {
        foreach (var mark in Object.GetAllBelow<Transform>(hidden: true))
        {
            if (mark.Object.Name.StartsWith("col_box", StringComparison.Ordinal)) mark.Object.Add<BoxCollider>(box => box.Size = new(Metre));
            if (mark.Object.Name.StartsWith("col_cylinder", StringComparison.Ordinal))
                mark.Object.Add<CylinderCollider>(c => (c.Radius, c.Height) = (Metre / 2, Metre));
        }
        Object.Add<BoxCollider>(box => (box.Centre, box.Size) = (new(0, -1, 0), new(Half * 2, 2, Half * 2)));
    }

    protected override void OnStart() => World.Navigation.Build(new(new(-Half, -1, -Half), new(Half, Height, Half)), 1 << Object.Layer);
}
