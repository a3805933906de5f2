namespace Ferrowind;

/// Beeps for a moment, then bursts.
public sealed class remotebomb : Bomb
{
    const float waitdetonate = 0.8f;

    protected override void OnDisable() => ShowOnMap(false);

    /// On the map of whoever has placed it.
    public void ShowOnMap(bool shows) => Object.Get<bl_MiniMapItem>()?.Show(shows);

    public void detonate() => this.InvokeActionCancelOnDestroy(Burst, waitdetonate);
}
