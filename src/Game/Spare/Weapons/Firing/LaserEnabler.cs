namespace Ferrowind;

/// Keeps the search along the line of fire on, whoever switches it off.
public sealed class LaserEnabler : Component
{
    protected override void OnStart()
    {
        if (Object.Get<LaserBeam>() is { } sight) sight.scriptDisable += () => sight.Enabled = true;
    }
}
