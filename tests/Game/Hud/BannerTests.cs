/*
 * Plays short matches and reads what the display says about kills and finished tasks. The tests
 * cause kills or task progress inside Do, let the world run, and read the texts through Ask or
 * Hold. Banners take turns, so two tests watch for several seconds and list what they saw in the
 * order it appeared.
 */
namespace Ferrowind.Tests;

public sealed class BannerTests
{
    [Fact]
    public void Banners_come_one_after_the_other_in_the_order_of_the_deeds()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(1);
        var seen = new List<string>();
        match.Do(() =>
        {
            // A copy, so that the loop doesn't depend on what a kill does to the player list.
            var victims = MatchRun.Manager.playerList.Values.Where(player => player != MatchRun.Me).ToArray();
            foreach (var victim in victims.Take(2))
            {
                victim.Transform.Position = MatchRun.Me.Transform.Position - MatchRun.Me.Transform.Forward * 3; // near, but out of the gun's way
                MatchRun.Me.YouKilledEnemy(victim.Transform, true);
            }
        });
        // Seven seconds in steps of a tenth. A text is added when it differs from the last one
        // added, so a banner that stays for many steps counts once. An empty text would be listed
        // too and fail the comparison.
        for (int i = 0; i < 70; i++)
        {
            match.Run(0.1f);
            string shown = match.Ask(() => InGameEvents.Instance!.inGamePlayEventText.Value);
            if (seen.LastOrDefault() != shown) seen.Add(shown);
        }
        Assert.Equal(["FIRST BLOOD", "HEAD SHOT", "DOUBLE KILL"], seen); // the second head shot looks like the first
    }

    [Theory, InlineData(GameMode.DeathMatch, "+90XP"), InlineData(GameMode.HardcoreMode, "+45XP")]
    public void Kills_tell_what_they_pay(GameMode mode, string told)
    {
        using var match = Play.Match(mode: mode, minutes: 5).InPeace().Begin();
        match.Run(1);
        match.Do(() =>
        {
            // Both kills fall into one step. Hardcore mode has to tell half of what the death
            // match tells, 45 against 90.
            foreach (bool isHeadShot in new[] { false, true }) MatchRun.Me.YouKilledEnemy(MatchRun.Me.Transform, isHeadShot);
        });
        match.Run(0.5f);
        Assert.Equal(told, match.Ask(() => MatchRun.Me.playerUiManager!.killRewardShower.showXpText.Value));
    }

    [Fact]
    public void Tasks_that_one_kill_ends_are_announced_one_after_the_other()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(1);
        var banner = match.Ask(() => InGamePlayUi.Instance.Object.GetBelow<TaskBanner>(hidden: true)!);
        match.Do(() => MissionsManager.Instance!.ModifyTaskValue(1, 2, isTaskCompleted: true));
        Assert.True(banner.missionTaskComplition.Object.ActiveInHierarchy);
        // Hides and shows the display as a death and a new life do, which has to drop the banner
        // that was showing.
        match.Do(() => InGamePlayUi.Instance.EnableUIOnLocalPlayerDied(false));
        match.Do(() => InGamePlayUi.Instance.EnableUIOnLocalPlayerDied(true));
        Assert.Empty(Announced(seconds: 1)); // who died meanwhile reads it in the list

        match.Do(() => match.World.Routines.After(0.1f, () => // as a bomb kills
        {
            // Kills 9 and 10 are head shots, so the tenth kill ends both the count of kills and
            // that of head shots.
            for (int kill = 1; kill <= 10; kill++) MatchRun.Me.YouKilledEnemy(MatchRun.Me.Transform, isHeadShot: kill > 8);
        }));
        Assert.Equal([("TASK COMPLETE", "totalKill"), ("MISSION 1 COMPLETE", "headshots")], Announced(seconds: 8));

        // Lists the pairs of title and sprite name in the order they first showed. A banner that
        // is still fading doesn't count, as its Alpha isn't 1.
        List<(string, string)> Announced(float seconds)
        {
            var seen = new List<(string, string)>();
            match.Hold(() =>
            {
                var shown = (banner.title.Value, banner.completedTask.Sprite?.Name ?? "");
                if (banner.missionTaskComplition is { Object.ActiveInHierarchy: true, Alpha: 1 } && !seen.Contains(shown)) seen.Add(shown);
            }, seconds);
            return seen;
        }
    }
}
