namespace Ferrowind;

public sealed class UseMedkitTask : CountingTask
{
    public override void RegisterMethods() => Hub.inGamePlayui.medKitUsed += OnMedkitUsed;
    public override void DeregisterMethods() => Hub.inGamePlayui.medKitUsed -= OnMedkitUsed;

    void OnMedkitUsed() => Add();
}
