namespace Ferrowind;

/// Beeps for a moment, then bursts.
public sealed class remotebomb : Bomb
{
    const float waitdetonate = 0.8f;

    public bool HasLanded { get; private set; }

    protected override void OnEnable() => HasLanded = false;
    protected override void OnDisable() => ShowOnMap(false);
    protected override void OnContact(Contact contact) => HasLanded = true;

    /// On the map of whoever has placed it.
    public void ShowOnMap(bool shows) => Object.Get<bl_MiniMapItem>()?.Show(shows);

    public void detonate() => this.InvokeActionCancelOnDestroy(Burst, waitdetonate);
}
