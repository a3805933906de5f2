namespace Ferrowind;

/// Gives an offline player his name, which starts everything else about him.
public sealed class PlayerInitializer : Component
{
    const float SecondsBeforeName = 0.5f;

    public PlayerManager player = null!;
    public bool isTutorialPlayer;

    /// The first weapon must not wait.
    protected override void OnCreate() => player.weaponManager.weaponselector.nextselect = 0;

    protected override void OnStart() => this.InvokeActionCancelOnDestroy(GiveName, SecondsBeforeName);

    void GiveName()
    {
        player.isTutorialPlayer = isTutorialPlayer;
        if (player.IsAI) player.playerId.PlayerName = PlayerSpawner.Instance?.GetBotPlayerName() ?? "";
        else if (!isTutorialPlayer) player.playerId.PlayerName = DataManager.Instance.Gamedata.playerName;
    }
}
