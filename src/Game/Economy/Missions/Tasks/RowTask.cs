namespace Ferrowind;

/// Kills without a death between them, in one round. What was reached last shows until the next kill.
public abstract class RowTask : CountingTask
{
    public override void RegisterMethods()
    {
        Player.playerDied += BeginAgain;
        Match.roundLimitReached += BeginAgain;
    }

    public override void DeregisterMethods()
    {
        Player.playerDied -= BeginAgain;
        Match.roundLimitReached -= BeginAgain;
    }

    void BeginAgain() => Count = 0;
}
