namespace Ferrowind;

/// Sends the helicopter over the arena, once in a match and when nobody expects it.
public sealed class HelicopterCall : Component
{
    const float Earliest = 45, Latest = 200;

    public SceneObject helicopter = null!;

    protected override void OnStart() => this.InvokeActionCancelOnDestroy(() => helicopter.Active = true, World.Random.Range(Earliest, Latest));
}
