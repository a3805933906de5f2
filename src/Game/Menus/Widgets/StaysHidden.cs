namespace Ferrowind;

/// Whoever was hidden with what he stands in doesn't come back with it.
public sealed class StaysHidden : Component
{
    protected override void OnDisable() => Object.Active = false;
}
