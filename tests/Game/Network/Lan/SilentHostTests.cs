namespace Ferrowind.Tests;

public sealed class SilentHostTests
{
    const float LongestSilence = 10, UntilHostNotices = 6;

    /// His game has crashed, or his computer sleeps.
    [Fact]
    public void Who_hears_no_more_of_his_host_reads_why_and_can_host_at_once()
    {
        using var all = Play.Together(3).Meet().Begin();
        var host = all.Host;
        all.Sleep(host, LongestSilence);
        foreach (var guest in all.Games.Skip(1)) Assert.Equal((Constants.LobbySceneName, true, false), guest.Ask(Sees));

        all.RunUntil(() => host.Ask(() => GameManager.Instance!.playerList.Count) == 1, UntilHostNotices);
        all.Run(0.5f);
        Assert.Equal("ALL OTHERS HAVE LEFT", host.Ask(() => InGamePlayUi.Instance.notificationText) is { Object.ActiveInHierarchy: true } notice ? notice.Value : "");
        all.Close(host);
        all.Meet().Begin();

        static (string Scene, bool Reason, bool LoadingScreen) Sees() =>
            (World.Current.Scenes.ActiveName, MainMenuManager.Instance.errorPopup.Object.ActiveInHierarchy,
                StartScreenUIManager.Instance.loadingPanel.Object.Active);
    }
}
