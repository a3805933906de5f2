namespace Ferrowind;

public sealed class TotalKillTask : CountingTask
{
    public override void RegisterMethods() => Player.killedEnemy += OnKilledEnemy;
    public override void DeregisterMethods() => Player.killedEnemy -= OnKilledEnemy;

    void OnKilledEnemy() => Add();
}
