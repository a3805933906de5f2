namespace Ferrowind;

public sealed class KillInRowTask : RowTask
{
    public override void RegisterMethods()
    {
        base.RegisterMethods();
        Player.killedEnemy += OnKilledEnemy;
    }

    public override void DeregisterMethods()
    {
        base.DeregisterMethods();
        Player.killedEnemy -= OnKilledEnemy;
    }

    void OnKilledEnemy() => Add();
}
