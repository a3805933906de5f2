namespace Ferrowind;

/// Also what a doubled reward brings.
public sealed class GainXpTask : CountingTask
{
    public override void RegisterMethods() => Hub.scoreboardPanel.xpClaimed += OnXpEarned;
    public override void DeregisterMethods() => Hub.scoreboardPanel.xpClaimed -= OnXpEarned;

    void OnXpEarned(int amount) => Add(amount);
}
