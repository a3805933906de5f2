namespace Ferrowind;

/// The mode decides; only where there are teams it matters who fires at whom. Somebody unknown can't be fired at there.
public sealed class GameModePlayerAbilityParameters : IPlayerAbilityParameters
{
    readonly PlayerObjectProviderFromGameManager players = new();

    static GameModeManager? Mode => GameModeManager.Instance;

    public float GetApplicableDamage(float damage) => Mode?.GetApplicableDamage(damage) ?? damage;
    public bool CanPlayerOpenGate() => Mode?.CanPlayerOpenGate() ?? true;
    public bool IsRespawnable() => Mode?.IsRespawnable() ?? true;

    public bool CanFire(SceneObject? myPlayer, SceneObject? otherPlayer) => CanFire(Find(myPlayer), Find(otherPlayer), Mode);
    public bool CanFire(PlayerManager myPlayer, SceneObject? otherPlayer) => CanFire(myPlayer, Find(otherPlayer), Mode);
    public bool CanFire(PlayerManager myPlayer, PlayerManager? otherPlayer) => CanFire(myPlayer, otherPlayer, Mode);

    static bool CanFire(PlayerManager? mine, PlayerManager? other, GameModeManager? mode) =>
        mode is not { HasTeams: true } || mine != null && other != null && mode.CanFire(mine.playerId.TeamId, other.playerId.TeamId);

    PlayerManager? Find(SceneObject? player) => player == null ? null : players.GetPlayer(player.Root.Name);
}
