namespace Ferrowind;

/// What somebody did in the last moment of a round may be heard of only when the lists show already. In the end all read the same.
public sealed partial class ScoreboardPanel
{
    /// The medals of a kill follow it.
    const float SecondsForMedals = 0.5f;

    readonly List<PlayerManager> awaited = [];

    void AwaitLateKills()
    {
        awaited.AddRange(Everybody);
        foreach (var player in awaited) player.playerMissionProgress.killsChanged += ShowLateKill;
        GameManager.roundRenewed += IgnoreLateKills;
    }

    /// From here on kills belong to the next round.
    void IgnoreLateKills()
    {
        foreach (var player in awaited) player.playerMissionProgress.killsChanged -= ShowLateKill;
        awaited.Clear();
        GameManager.roundRenewed -= IgnoreLateKills;
    }

    void ShowLateKill() => this.InvokeActionCancelOnDestroy(() =>
    {
        if (awaited.Count > 0) FillLists();
    }, SecondsForMedals);
}
