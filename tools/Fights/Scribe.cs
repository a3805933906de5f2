/*
 * Fills the Tally of one round: frame by frame it has the Notes of the players count shots, and
 * when the mission ends it adds length, victory and the player's own score.
 */
namespace Ferrowind.Fights;

/// Counts what happens in a round, until it ends.
sealed class Scribe : Component
{
    const int SecondsPerMinute = 60;

    readonly Dictionary<PlayerManager, Notes> notes = [];
    double beganAt;

    public Tally Tally { get; } = new();
    public bool IsOver { get; private set; }

    protected override void OnStart()
    {
        beganAt = Time.Now;
        MatchRun.Manager.winMission += End;
    }

    protected override void OnFrame()
    {
        if (IsOver) return;
        foreach (var player in MatchRun.Manager.playerList.Values)
        {
            // Made once, when a player first turns up, because Notes subscribes to his events.
            if (!notes.TryGetValue(player, out var known)) notes[player] = known = new(player, Tally);
            known.CountShots();
        }
    }

    void End(bool isVictory)
    {
        if (IsOver) return;
        IsOver = true;
        (Tally.Rounds, Tally.Victories, Tally.Minutes) = (1, isVictory ? 1 : 0, (float)(Time.Now - beganAt) / SecondsPerMinute);
        var me = MatchRun.Me;
        (Tally.PlayerKills, Tally.PlayerDeaths) = (me.playerMissionProgress.NoOfKills, me.playerMissionProgress.NoOfDeaths);
        // Counts just when he has died and can't respawn, from his last death until now.
        if (!me.playerAbilityParameters.IsRespawnable() && notes.GetValueOrDefault(me)?.DiedAt is { } death) Tally.Waits.Add((float)(Time.Now - death));
    }
}
