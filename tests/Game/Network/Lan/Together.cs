using Prototype.NetworkLobby;

namespace Ferrowind.Tests;

/// A host and his guests.
sealed class Together : SeveralGames
{
    const float UntilConnected = 3, UntilAllPlay = 40;

    readonly int port = FreePort(), minutes;

    public Together(int players, int minutes = 1)
    {
        this.minutes = minutes;
        for (int i = 0; i < players; i++) Open();
    }

    /// His game comes first.
    public World Host => Games[0];

    public World Open()
    {
        var game = Open(minutes, lanPort: port);
        EnterLobbyScene(game);
        return game;
    }

    /// Everybody is in the host's lobby. The arenas count from 1.
    public Together Meet(int arena = 1)
    {
        Do(Host, () =>
        {
            UiManager.instance.lanGameDataSetPanel.EnableInUi();
            UiManager.instance.lanGameDataSetPanel.Choose(arena);
            UiManager.instance.lanGameDataSetPanel.OnCreateButtonClicked();
        });
        RunUntil(() => Host.Lan.ServerActive, UntilConnected);
        foreach (var guest in Games.Skip(1)) Join(guest);
        RunUntil(() => Games.All(game => game.Ask(() => Lobby.Players.Count(row => row.playerNameText.Value != "")) == Games.Count), UntilConnected);
        return this;
    }

    /// Everybody has come into the match and can act.
    public Together Begin()
    {
        Run(1);
        Do(Host, () => UiManager.instance.lanPlayerListPanel.OnJoinedButtonClicked());
        RunUntil(() => Games.All(game => game.Ask(() => GameManager.Instance is { LocalPlayer: not null } match && match.playerList.Count == Games.Count)),
            UntilAllPlay);
        return this;
    }

    public static LobbyPlayerList Lobby => UiManager.instance.lanPlayerListPanel.playerList;

    public void Join(World guest) => Do(guest, () =>
    {
        LobbyManager.s_Singleton!.StartClientRequested();
        UiManager.instance.lanPlayerListPanel.EnableInUi();
    });

    static void EnterLobbyScene(World game)
    {
        Do(game, () => game.Scenes.Load(Constants.LobbySceneName));
        game.Run(0.1f);
        Do(game, () => UiManager.instance.lanCreateJoinPanel.EnableInUi());
        game.Run(0.1f);
    }
}
