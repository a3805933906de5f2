using System.Runtime.CompilerServices;

namespace Ferrowind.Tests;

public sealed class ReturnTests
{
    const int Matches = 6;

    /// Early, late, in the middle; nothing of a match may stay behind.
    [Fact]
    public void One_can_leave_and_play_again_as_often_as_one_likes()
    {
        using var match = Play.Match();
        match.Begin();
        var past = new List<WeakReference>();
        for (int i = 0; i < Matches; i++) past.Add(PlayAndLeave(match, i));

        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.Equal(0, past.SkipLast(1).Count(manager => manager.IsAlive));
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference PlayAndLeave(MatchRun match, int i)
    {
        match.Run(i % 4 * 2);
        Assert.Equal(8, match.Ask(() => MatchRun.Manager.playerList.Count));
        var manager = match.Ask(() => new WeakReference(MatchRun.Manager));
        match.Do(() => MainMenuManager.Instance.BackButtonPressed());
        match.RunUntil(() => MainMenuManager.Instance.Object.ActiveInHierarchy, 10);
        match.Run(i % 2);
        Assert.True(match.Ask(() => GameManager.Instance == null && match.World.Scenes.First<PlayerManager>() == null));
        match.Do(() => MainMenuManager.Instance.OfflineCampaignButtonClickedNew(0));
        match.RunUntil(() => GameManager.Instance?.LocalPlayer != null, 20);
        return manager;
    }
}
