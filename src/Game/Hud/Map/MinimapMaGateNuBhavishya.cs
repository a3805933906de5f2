namespace Ferrowind;

/// Puts the gate on the map where the rules let players open it.
public sealed class MinimapMaGateNuBhavishya : Component
{
    protected override void OnCreate() => GameModeManager.Instance?.RegisterGameModeInitializationCallback(Decide, true);
    protected override void OnDestroy() => GameModeManager.Instance.Live()?.RegisterGameModeInitializationCallback(Decide, false);

    void Decide()
    {
        if (new GameModePlayerAbilityParameters().CanPlayerOpenGate()) Object.Get<bl_MiniMapItem>()?.ShowItem();
        else Object.Get<bl_MiniMapItem>()?.HideItem();
    }
}
