namespace Ferrowind.Tests;

public sealed class ChatTests
{
    static ChatPanel Chat => InGamePlayUi.Instance.chat;

    [Fact]
    public void What_one_writes_all_read_as_it_was_typed()
    {
        using var all = Play.Online(2);
        foreach (var game in all.Games) OnlinePlayers.Play(game);
        all.RunUntil(() => all.Games.All(OnlinePlayers.CanAct), limit: 15);
        foreach (string line in new[] { "  <size=99>Hello ", "   ", "Two\nlines", new('a', 999) }) Write(line);
        all.Run(0.5f);
        string long200 = new('a', 200);
        Assert.Equal($"Me : <size=99>Hello\nMe : Twolines\nMe : {long200}", all.Games[0].Ask(() => Chat.lines.Value));
        Assert.Equal($"Kestrel : <size=99>Hello\nKestrel : Twolines\nKestrel : {long200}", all.Games[1].Ask(() => Chat.lines.Value));
        Assert.True(all.Games[1].Ask(() => Chat.lines.Plain));
        all.Run(11);
        Assert.All(all.Ask(() => Chat.lines.Value), Assert.Empty);

        void Write(string line) => SeveralGames.Do(all.Games[0], () =>
        {
            Chat.ChatButtonClicked();
            Chat.messageInputField.Value = line;
            Chat.SendMessageButtonClicked();
        });
    }

    [Fact]
    public void Escape_puts_the_line_away_and_only_then_opens_the_options()
    {
        using var all = Play.Online(1);
        var game = all.Games[0];
        OnlinePlayers.Play(game);
        all.RunUntil(() => OnlinePlayers.CanAct(game), limit: 15);
        SeveralGames.Do(game, () => Chat.ChatButtonClicked());
        all.Run(0.5f);
        Assert.Equal((false, false), AfterEscape());
        Assert.Equal((false, true), AfterEscape());

        (bool Writes, bool HasOptions) AfterEscape()
        {
            game.Input.Script.Tap(Key.Escape);
            all.Run(0.5f);
            return game.Ask(() => (Chat.messageInputField.Object.Active, MainMenuManager.Instance.optionMenuPanel.Object.Active));
        }
    }

    /// Dead, or with the scoreboard before him, he has a pointer to click with.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_interrupts_a_line_neither_sends_nor_loses_it(bool isRoundOver)
    {
        using var all = Play.Online(2);
        foreach (var each in all.Games) OnlinePlayers.Play(each);
        all.RunUntil(() => all.Games.All(OnlinePlayers.CanAct), limit: 15);
        all.Run(8);
        var game = all.Games[0];
        Press(Key.U);
        game.Input.Script.Type("one mom");
        all.Run(0.5f);
        SeveralGames.Do(game, () =>
        {
            if (isRoundOver) GameManager.Instance!.RestartGame();
            else GameManager.Instance!.LocalPlayer!.playerHealth.TakeFullDamage();
        });
        all.Run(3);
        game.Input.Script.Point(640, 360);
        Press(Key.MouseLeft);
        Assert.Equal((false, "one mom"), game.Ask(() => (Chat.messageInputField.Object.Active, Chat.messageInputField.Value)));
        Press(Key.U);
        game.Input.Script.Type("ent");
        Press(Key.Enter);
        Assert.Equal("Kestrel : one moment", all.Games[1].Ask(() => Chat.lines.Value));
        Press(Key.U);
        Press(Key.Escape);
        Assert.False(game.Ask(() => Chat.messageInputField.Object.Active || MainMenuManager.Instance.optionMenuPanel.Object.Active));

        void Press(Key key)
        {
            game.Input.Script.Tap(key);
            all.Run(0.5f);
        }
    }

    /// The game leaves the room two seconds after the last round, and the scoreboard stays.
    [Fact]
    public void After_the_last_round_one_writes_as_long_as_somebody_reads_it()
    {
        using var all = Play.Online(2);
        foreach (var each in all.Games)
        {
            SeveralGames.Do(each, () => DataManager.Instance.continousRoundsInQuickPlay = 1);
            OnlinePlayers.Play(each);
        }
        all.RunUntil(() => all.Games.All(OnlinePlayers.CanAct), limit: 15);
        all.Run(8);
        var game = all.Games[0];
        SeveralGames.Do(all.Games.First(each => each.Rooms.IsMaster), () => RoundClock.Instance.Correct(2));
        all.RunUntil(() => all.Ask(() => MainMenuManager.Instance.scoreboardPanel.Object.Active).All(shows => shows), limit: 10);
        Press(Key.U);
        game.Input.Script.Type("gg");
        Press(Key.Enter);
        Press(Key.U);
        game.Input.Script.Type("next ti");
        all.RunUntil(() => !game.Rooms.InRoom, limit: 5);
        game.Input.Script.Type("me");
        Press(Key.Enter);
        Press(Key.U);
        Assert.Equal((false, "", false, false),
            game.Ask(() => (Chat.messageInputField.Object.Active, Chat.messageInputField.Value, Chat.messageInputField.IsFocused, HasButton())));
        Assert.Equal(["Me : gg", "Kestrel : gg"], all.Ask(() => Chat.lines.Value));

        SeveralGames.Do(game, () => InGamePlayUi.Instance.OnDisconnectButton());
        all.RunUntil(() => game.Ask(() => game.Scenes.ActiveName == Constants.MainMenuSceneName && Visit.IsClear()), limit: 15);
        OnlinePlayers.Play(game);
        all.RunUntil(() => OnlinePlayers.CanAct(game), limit: 15);
        Assert.True(game.Ask(HasButton));

        static bool HasButton() => Chat.buttons.Exists(button => button.ActiveInHierarchy);

        void Press(Key key)
        {
            game.Input.Script.Tap(key);
            all.Run(0.3f);
        }
    }
}
