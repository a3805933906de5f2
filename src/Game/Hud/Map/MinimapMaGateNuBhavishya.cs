namespace Ferrowind;

/// Puts the gate on the map where the rules let players open it.
public sealed class MinimapMaGateNuBhavishya : Component
{
    protected override void OnCreate() => GameModeManager.Instance?.RegisterGameModeInitializationCallback(Decide, true);
    protected override void OnDestroy() => GameModeManager.Instance.Live()?.RegisterGameModeInitializationCallback(Decide, false);

    void Decide() => Object.Get<bl_MiniMapItem>()?.Show(new GameModePlayerAbilityParameters().CanPlayerOpenGate());
}
