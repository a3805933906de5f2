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
        player.playerDied += player.weaponManager.OnPlayerDied;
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
        player.playerViewManager.playerViewChanged += player.weaponManager.OnPlayerViewChanged;
        player.playerRespawned += player.playerHealth.OnPlayerSpawned;
        player.playerRespawned += player.playerId.OnPlayerSpawned;
        player.playerRespawned += player.weaponManager.OnPlayerSpawned;
        if (isLocalPlayer) RegisterWeapons(player);
        PlayerHudWiring.ShowDeaths(player);
        if (isLocal) RegisterLocal(player);
        else PlayerHudWiring.ShowOther(player);
        Routines.Run(RegisterGameManagerEvents(), Life.UntilDestroyed, Object);
    }

    /// The player's own events go with him; those of others must forget him.
    public void UnRegisterEvent()
    {
        if (isRegistered && isLocal) PlayerHudWiring.Part(playerManager);
        if (isLocal) WeaponSetManager.Instance.weaponChangeRequest -= playerManager.weaponManager.OnWeaponRequested;
        if (!isRegistered || GameManager.Instance is not { } match) return;
        if (playerManager.playerDetector is { } detector) match.playerLeft -= detector.PlayerLeft;
        match.roundLimitReached -= playerManager.OnRoundLimitReached;
        match.roundLimitReached -= playerManager.weaponManager.OnRoundLimitReached;
        match.freezeTimeStart -= playerManager.weaponManager.OnFreezeTimeStart;
        match.freezeTimePassed -= playerManager.weaponManager.OnFreezeTimePassed;
        match.freezeTimePassed -= playerManager.OnFreezeTimePassed;
    }

    static void RegisterLocal(PlayerManager player)
    {
        PlayerHudWiring.Join(player);
        player.wonRound += RoundClock.Instance.Stop;
        if (GameModeManager.Instance is { } modes) player.playerDied += modes.OnLocalPlayerDied;
        if (player.fpsCamera is { } fps) player.playerRespawned += fps.OnPlayerRespawn;
        if (player.thirdPersonCamera is { } third) player.playerRespawned += third.OnPlayerRespawn;
        WeaponSetManager.Instance.weaponChangeRequest += player.weaponManager.OnWeaponRequested;
        player.climbingAction += player.weaponManager.weaponselector.ShowWeapons;
        player.weaponManager.weaponselector.switchWeaponAbilityChanged += player.playerViewManager.OnViewChangeAbilityChanged;
        player.weaponManager.weaponChanged += player.inputTrigger.StopAimer;
        player.inputTrigger.cycleWeaponEvent += player.weaponManager.weaponselector.OnCycleWeaponPressed;
        if (player.weaponManager.laserBeam is { } sight)
        {
            player.playerDied += sight.OnPlayerDied;
            player.playerRespawned += sight.OnPlayerRespawned;
        }
        if (CameraManager.Instance is { } cameras)
        {
            player.weaponManager.weaponselector.switchWeaponAbilityChanged += cameras.OnCameraModeChangeAbilityChanged;
            player.playerRespawned += cameras.OnLocalPlayerSpawned;
            player.propackEffector.landmineVisibilityChanged += cameras.OnLandmineVisibilityChanged;
            if (cameras.playerCamera2D is { } above) player.playerRespawned += above.OnPlayerRespawn;
            player.playerRespawned += cameras.UndoCameraMode;
        }
        if (GameManager.Instance is { } match) player.playerRespawned += match.OnLocalPlayerRespawn;
    }

    /// Whoever fires by himself: the human here, and bots.
    static void RegisterWeapons(PlayerManager player)
    {
        var (weapons, trigger) = (player.weaponManager, player.inputTrigger);
        player.playerDied += weapons.weaponselector.OnPlayerDied;
        player.playerDied += trigger.OnPlayerDied;
        player.playerRespawned += weapons.weaponselector.OnPlayerRespawn;
        weapons.eventAutomaticFire += trigger.OnFirePressed;
    }

    IEnumerator<Wait> RegisterGameManagerEvents()
    {
        while (GameManager.Instance == null) yield return Wait.Frames(2);
        GameManager.Instance!.roundLimitReached += playerManager.OnRoundLimitReached;
        GameManager.Instance.roundLimitReached += playerManager.weaponManager.OnRoundLimitReached;
        GameManager.Instance.freezeTimeStart += playerManager.weaponManager.OnFreezeTimeStart;
        GameManager.Instance.freezeTimePassed += playerManager.weaponManager.OnFreezeTimePassed;
        GameManager.Instance.freezeTimePassed += playerManager.OnFreezeTimePassed;
        if (playerManager.playerDetector is { } detector) GameManager.Instance.playerLeft += detector.PlayerLeft;
    }
}
