namespace Ferrowind;

public sealed class VictoriesTask : CountingTask
{
    public override void RegisterMethods() => Match.winMission += WonRound;
    public override void DeregisterMethods() => Match.winMission -= WonRound;

    void WonRound(bool isWinner)
    {
        if (isWinner) Add();
    }
}
