namespace Ferrowind;

/// Hands out the template of a soldier, made ready for the kind of match.
public sealed partial class PrefabManager : Component
{
    const int FirstSoldier = 1, LastSoldier = 8;

    static readonly WorldValue<PrefabManager?> instance = new();

    /// What a template keeps of the last kind of match.
    static readonly Type[] removableScripts = [typeof(NetworkBehaviour), typeof(LanObject), typeof(RoomObject), typeof(PlayerInitializer), .. BotParts.All];

    /// The same order in all games: kept values travel in it.
    static readonly Type[] lanScripts =
    [
        typeof(LanObject), typeof(PlayerManagerUnet), typeof(TransformSyncUnet), typeof(BasicLauncherShooterUnet), typeof(WeaponManagerUnet),
        typeof(PlayerAnimationControllerUnet), typeof(PlayerHealthUnet), typeof(PlayerIdUnet), typeof(PropackEffectorUnet), typeof(PlayerConfigUnet),
        typeof(GamePlayEventSyncUnet), typeof(PlayerTracesLan),
    ];

    static readonly Type[] onlineScripts =
    [
        typeof(RoomObject), typeof(PlayerManagerPhoton), typeof(TransformSyncPhoton), typeof(BasicLauncherShooterPhoton), typeof(WeaponManagerPhoton),
        typeof(PlayerAnimationControllerPhoton), typeof(PlayerHealthPhoton), typeof(PlayerIdPhoton), typeof(PropackEffectorPhoton), typeof(PlayerConfigPhoton),
        typeof(GamePlayEventSyncPhoton), typeof(PlayerTracesOnline),
    ];

    int selected = FirstSoldier;

    /// A match may load.
    public bool playerPrefabLoaded { get; private set; }

    public static PrefabManager Instance => instance.Value!;

    protected override void OnCreate() => Utility.InitializeSingleton(instance, this, dontDestroyOnLoad: true);

    public void LoadPlayerPrefab() => playerPrefabLoaded = true;

    public PlayerManager GetOfflinePlayerPrefab(int playerId) => ReadyOffline(Select(PlayerTemplates.PlayerFolder, playerId), isAi: false);

    /// An enemy that only stands there: marked as a bot, but without a bot's mind.
    public PlayerManager GetTutorialAIPlayerPrefab(int playerId) => ReadyOffline(Select(PlayerTemplates.BotFolder, playerId), isAi: true);

    public PlayerManager GetOfflineBotPlayerPrefab(int playerId) => WithMind(GetTutorialAIPlayerPrefab(playerId));

    public PlayerManager GetLanPlayerPrefab(int playerId) => Ready(Select(PlayerTemplates.PlayerFolder, playerId), isAi: false, lanScripts);
    public PlayerManager GetOnlinePlayerPrefab(int playerId) => Ready(Select(PlayerTemplates.PlayerFolder, playerId), isAi: false, onlineScripts);

    /// For the game that runs the bot. In all others he is an ordinary player.
    public PlayerManager GetOnlineBotPlayerPrefab(int playerId) => ReadyBot(playerId, onlineScripts);

    /// Instead of an unknown soldier the last one comes again.
    PlayerManager Select(string folder, int playerId)
    {
        playerPrefabLoaded = true;
        if (playerId is >= FirstSoldier and <= LastSoldier) selected = playerId;
        return Assets.Load<SceneObject>(folder + selected)!.Get<PlayerManager>()!;
    }

    PlayerManager ReadyBot(int playerId, Type[] scripts) => WithMind(Ready(Select(PlayerTemplates.BotFolder, playerId), isAi: true, scripts));

    static PlayerManager WithMind(PlayerManager bot)
    {
        BotParts.Add(bot);
        return bot;
    }

    static PlayerManager ReadyOffline(PlayerManager player, bool isAi)
    {
        Ready(player, isAi, []).Object.Add<PlayerInitializer>(initializer => initializer.player = player);
        return player;
    }

    /// The template itself changes; copies that were made before keep what they have.
    static PlayerManager Ready(PlayerManager player, bool isAi, Type[] scripts)
    {
        foreach (var type in removableScripts)
            foreach (var old in player.Object.GetAll(type)) old.DestroyNow();
        foreach (var type in scripts) player.Object.Add(type);
        foreach (var participant in InterfaceHelper.GetInterfaceComponents<IPlayerParticipant>(player)!) participant.IsAI = isAi;
        return player;
    }
}
