namespace Ferrowind;

/// Joins the parts of a player to his life: who hears of his death, his return and the end of a round.
public sealed class EventRegister : Component
{
    public PlayerManager playerManager = null!;

    bool isLocal, isRegistered;

    public void RegisterEvent(bool isLocalPlayer)
    {
        var player = playerManager;
        (isLocal, isRegistered) = (isLocalPlayer && !player.IsAI, true);
        player.playerDied += player.playerId.OnPlayerDied;
        player.playerDied += player.playerHealth.OnPlayerDied;
        if (player.fpsController is { } movement)
        {
            player.playerDied += movement.OnPlayerDied;
            player.playerRespawned += movement.OnPlayerRespawn;
        }
        if (player.playerBoneColliderManager is { } bones)
        {
            player.playerDied += bones.OnPlayerDied;
            player.playerRespawned += bones.OnPlayerRespawned;
        }
        player.playerRespawned += player.playerHealth.OnPlayerSpawned;
        player.playerRespawned += player.playerId.OnPlayerSpawned;
        if (isLocal) RegisterLocal(player);
        Routines.Run(RegisterGameManagerEvents(), Life.UntilDestroyed, Object);
    }

    /// The player's own events go with him; those of others must forget him.
    public void UnRegisterEvent()
    {
        if (!isRegistered || GameManager.Instance is not { } match) return;
        match.roundLimitReached -= playerManager.OnRoundLimitReached;
        match.freezeTimePassed -= playerManager.OnFreezeTimePassed;
    }

    static void RegisterLocal(PlayerManager player)
    {
        if (GameModeManager.Instance is { } modes) player.playerDied += modes.OnLocalPlayerDied;
        if (player.fpsCamera is { } fps) player.playerRespawned += fps.OnPlayerRespawn;
        if (player.thirdPersonCamera is { } third)
        {
            player.playerRespawned += third.OnPlayerRespawn;
            third.deadCameraEffectCompleted += new NextDeadCameraTargetCommand().Execute;
        }
        if (CameraManager.Instance is { } cameras)
        {
            player.playerRespawned += cameras.OnLocalPlayerSpawned;
            player.playerRespawned += cameras.UndoCameraMode;
        }
        if (GameManager.Instance is { } match) player.playerRespawned += match.OnLocalPlayerRespawn;
    }

    IEnumerator<Wait> RegisterGameManagerEvents()
    {
        while (GameManager.Instance == null) yield return Wait.Frames(2);
        GameManager.Instance!.roundLimitReached += playerManager.OnRoundLimitReached;
        GameManager.Instance.freezeTimePassed += playerManager.OnFreezeTimePassed;
        if (GameModeManager.Instance?.GameMode != GameMode.TeamdeathMatch) yield break;
        while (TeamManager.Instance == null) yield return Wait.Frames(2);
        playerManager.teamPlayerKilled += TeamManager.Instance!.TeamPlayerDied;
    }
}
