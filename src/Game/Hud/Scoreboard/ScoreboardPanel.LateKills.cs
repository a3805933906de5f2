namespace Ferrowind;

/// What somebody did in the last moment of a round may be heard of only when the lists show already. In the end all read the same.
public sealed partial class ScoreboardPanel
{
    /// The medals of a kill follow it.
    const float SecondsForMedals = 0.5f;

    /// The same in all games: who leaves while the others read stays in their lists, and who comes has no part in them.
    readonly List<PlayerManager> shown = [];

    bool awaitsDeeds;

    void AwaitLateKills()
    {
        shown.Clear();
        shown.AddRange(GameManager.Instance?.playersOfRound ?? []);
        foreach (var player in shown)
        {
            player.playerMissionProgress.killsChanged += ShowLateDeed;
            player.playerMissionProgress.deathsChanged += ShowLateDeed;
        }
        GameManager.roundRenewed += IgnoreLateKills;
        awaitsDeeds = true;
    }

    /// From here on what they do belongs to the next round.
    void IgnoreLateKills()
    {
        foreach (var player in shown)
        {
            player.playerMissionProgress.killsChanged -= ShowLateDeed;
            player.playerMissionProgress.deathsChanged -= ShowLateDeed;
        }
        GameManager.roundRenewed -= IgnoreLateKills;
        awaitsDeeds = false;
    }

    void ShowLateDeed(PlayerManager.PlayerMissionProgressData deeds) => this.InvokeActionCancelOnDestroy(() =>
    {
        if (awaitsDeeds) FillLists();
    }, SecondsForMedals);
}
