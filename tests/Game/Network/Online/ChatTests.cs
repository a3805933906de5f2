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
}
