namespace Ferrowind;

/// Feet sound like what they walk on.
public sealed class Footing : Component
{
    const float SecondsBetweenLooks = 0.7f, Above = 1, Below = 2;
    const string Ground = "ground", Usual = "stone";

    string trodden = "";

    // Names of sounds, kept so that no step has to put them together
    public string Walk { get; private set; } = "";
    public string Run { get; private set; } = "";
    public string Crouch { get; private set; } = "";

    protected override void OnStart() => Routines.Run(Look(), Life.UntilDestroyed, Object);

    IEnumerator<Wait> Look()
    {
        while (true)
        {
            Tread(Underfoot());
            yield return Wait.Seconds(SecondsBetweenLooks);
        }
    }

    string Underfoot()
    {
        if (GameManager.Instance?.maze.Live() is not { } maze) return Usual;
        bool isThere = Physics.CastRay(Transform.Position + Vector3.UnitY * Above, -Vector3.UnitY, Above + Below, LayerHolder.RayMask("standUp"), out var hit);
        return !isThere ? trodden : hit.Object!.Name.StartsWith(Ground, StringComparison.Ordinal) ? maze.ground : maze.floor;
    }

    void Tread(string ground)
    {
        if (ground == trodden) return;
        trodden = ground;
        (Walk, Run, Crouch) = ($"Step Walk {ground}", $"Step Run {ground}", $"Step Crouch {ground}");
    }
}
