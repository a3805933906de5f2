namespace Ferrowind;

/// Hands out the template of a soldier, made ready for the kind of match.
public sealed class PrefabManager : Component
{
    const int FirstSoldier = 1, LastSoldier = 8;

    static readonly WorldValue<PrefabManager?> instance = new();
    static readonly Type[] offlineScripts = [typeof(PlayerInitializer)];

    /// A match may load.
    public bool playerPrefabLoaded { get; private set; }

    public static PrefabManager Instance => instance.Value!;

    protected override void OnCreate() => Utility.InitializeSingleton(instance, this, dontDestroyOnLoad: true);

    public void LoadPlayerPrefab() => playerPrefabLoaded = true;

    public PlayerManager GetOfflinePlayerPrefab(int playerId) => Ready(Select(PlayerTemplates.PlayerFolder, playerId), isAi: false);

    /// An enemy that only stands there: marked as a bot, but without a bot's mind.
    public PlayerManager GetTutorialAIPlayerPrefab(int playerId) => Ready(Select(PlayerTemplates.PlayerFolder, playerId), isAi: true);

    public PlayerManager GetOfflineBotPlayerPrefab(int playerId)
    {
        var bot = Ready(Select(PlayerTemplates.BotFolder, playerId), isAi: true);
        BotParts.Add(bot);
        return bot;
    }

    /// An unknown soldier is played by the first one.
    PlayerManager Select(string folder, int playerId)
    {
        playerPrefabLoaded = true;
        int known = playerId is >= FirstSoldier and <= LastSoldier ? playerId : FirstSoldier;
        return Assets.Load<SceneObject>(folder + known)!.Get<PlayerManager>()!;
    }

    /// The template itself changes; copies that were made before keep what they have.
    static PlayerManager Ready(PlayerManager player, bool isAi)
    {
        foreach (var type in offlineScripts.Concat(BotParts.All))
            foreach (var old in player.Object.GetAll(type)) old.DestroyNow();
        player.Object.Add<PlayerInitializer>(initializer => initializer.player = player);
        foreach (var participant in InterfaceHelper.GetInterfaceComponents<IPlayerParticipant>(player)!) participant.IsAI = isAi;
        return player;
    }
}
