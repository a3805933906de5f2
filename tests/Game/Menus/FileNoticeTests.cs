namespace Ferrowind.Tests;

public sealed class FileNoticeTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Who_plays_on_a_full_disk_reads_so_and_loses_nothing_once_there_is_room()
    {
        string obstacle = folder.File("player.data.new");
        Directory.CreateDirectory(obstacle);
        using (var visit = Visit.Menu(folder.Path))
        {
            using (visit.World.Enter())
            {
                DataManager.Instance.Gamedata.Cash = 70;
                DataManager.Instance.SaveGameData(true);
            }
            visit.WaitUntil(() => visit.World.Scenes.Find("FileNotice") != null);
            Assert.Contains("can't be saved", visit.Reads("FileNotice"));
            visit.Click("UiBattle"); // nobody is held up
            Directory.Delete(obstacle);
            visit.World.Run(6);
            Assert.True(SpinWait.SpinUntil(() => File.Exists(folder.File("player.data")), 60_000));
            visit.WaitUntil(() => visit.World.Scenes.Find("FileNotice")?.GetBelow<Text>()!.Value.Contains("saved again") == true);
            visit.World.Run(8);
            Assert.False(visit.Sees("FileNotice"));
        }
        using var player = new Player(folder.Path);
        Assert.Equal(70, player.Data.Cash);
    }

    [Fact]
    public void Who_lost_his_profile_reads_where_it_lies()
    {
        using (var player = new Player(folder.Path)) player.Store.SaveGameData(true);
        foreach (string key in Directory.GetFiles(folder.Path, "save.key*")) File.Delete(key);
        using var visit = Visit.Menu(folder.Path);
        visit.WaitUntil(() => visit.World.Scenes.Find("OldFilesPopup") != null);
        Assert.Equal(folder.File("old profile 1"), visit.Reads("Place"));
        visit.Press(Key.Escape);
        Assert.False(visit.Sees("OldFilesPopup"));
    }

    [Fact]
    public void A_second_window_asks_before_it_begins_another_player()
    {
        using var first = new Player(folder.Path);
        string name = first.Data.playerName;
        first.Store.SaveGameData(true);
        using var visit = new Visit(world => world.Scenes.Load(Constants.LogoRevealer), folder.Path);
        visit.WaitUntil(() => visit.World.Scenes.Find("AlreadyRunningPopup") != null);
        visit.World.Run(0.5f);
        visit.Click("UiRetry");
        Assert.True(visit.Sees("AlreadyRunningPopup"));
        first.Dispose();
        visit.Click("UiRetry");
        visit.Click("UiStart");
        visit.WaitForDashboard();
        Assert.Equal(name, visit.Profile.playerName);
    }
}
