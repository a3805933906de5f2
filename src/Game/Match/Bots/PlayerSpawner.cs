namespace Ferrowind;

/// Fills an offline map: seven bots, then the player himself.
public sealed class PlayerSpawner : Component
{
    const int Bots = 7, FramesBetweenBots = 3, OwnId = 8, MostDraws = 100;

    static readonly WorldValue<PlayerSpawner?> instance = new();

    [NotCopied] readonly HashSet<string> namesTaken = new(StringComparer.OrdinalIgnoreCase);

    public static PlayerSpawner? Instance => instance.Value;

    protected override void OnCreate() => instance.Value = this;

    protected override void OnStart()
    {
        if (Scenes.ActiveName != Constants.TutorialSceneName && GameModeManager.Instance is { isOfflineCampaignMode: true })
            Routines.Run(SpawnPlayers(), Life.UntilDestroyed, Object);
    }

    /// Any entry of the list, in which frequent names stand several times. Nobody else here is called like that, however it is written.
    public string GetBotPlayerName()
    {
        namesTaken.Add(Called(DataManager.Instance.Gamedata.playerName));
        namesTaken.UnionWith(NetworkManager.Instance.GetPlayerList().Select(player => Called(player.Name)));
        for (int draw = 1; ; draw++)
        {
            string name = BotNames.All[World.Random.Range(0, BotNames.All.Count)];
            if (namesTaken.Add(Called(name)) || draw == MostDraws) return name;
        }
    }

    /// Most of the display has no room for more.
    static string Called(string name) => name.Split(' ', 2)[0];

    IEnumerator<Wait> SpawnPlayers()
    {
        for (var bots = SpawnBots(); bots.MoveNext();) yield return bots.Current;
        SpawnControlledPlayer();
    }

    IEnumerator<Wait> SpawnBots()
    {
        var soldiers = PlayerCombinationsHolder.Instance.players;
        for (int i = 1; i <= Bots; i++)
        {
            var template = PrefabManager.Instance.GetOfflineBotPlayerPrefab(soldiers[World.Random.Range(0, soldiers.Count)].playerId);
            Spawn(template, TeamManager.Instance?.GetRandomSpawnPoint() ?? default, i);
            yield return Wait.Frames(FramesBetweenBots);
        }
    }

    void SpawnControlledPlayer()
    {
        var template = PrefabManager.Instance.GetOfflinePlayerPrefab(DataManager.Instance.GetEquippedPlayerCombinationPlayerId());
        var player = Spawn(template, TeamManager.Instance?.GetRandomSpawnPoint() ?? default, OwnId);
        // Alone, nobody needs to be waited for.
        (player.waitTime, player.serverExtraWaitTime) = (1, 0);
    }

    static PlayerManager Spawn(PlayerManager template, Vector3 place, int id)
    {
        var player = template.Object.Copy(place, Quaternion.Identity).Get<PlayerManager>()!;
        player.playerId.Mediator!.Id = id;
        return player;
    }
}
