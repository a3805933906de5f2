namespace Ferrowind;

public sealed partial class PrefabManager
{
    public PlayerManager GetLanBotPlayerPrefab(int playerId) => ReadyBot(playerId, lanScripts);
}
