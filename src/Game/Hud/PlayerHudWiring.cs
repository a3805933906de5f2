namespace Ferrowind;

/// Joins players to the interface, which outlives them.
public static class PlayerHudWiring
{
    /// Everybody's death is told, to the living and to the dead.
    public static void ShowDeaths(PlayerManager player)
    {
        var hud = InGamePlayUi.Instance;
        player.onePlayerDied += hud.deadInformationPanel.AddDeadEntry;
        player.onePlayerDied += hud.respawningUiPanel.deadInformationPanelRespawn.AddDeadEntry;
    }

    /// An arrow over his head and a mark on the map.
    public static void ShowOther(PlayerManager player)
    {
        var (arrow, mark) = (PlayerScreen.BuildArrow(player), MapLayout.Mark(player));
        player.playerDied += mark.OnPlayerDied;
        player.playerRespawned += mark.OnPlayerRespawn;
        GameManager.gameRestart += mark.OnGameRestart;
        player.presence.changed += mark.Show;
        mark.Show(!player.isPlayerHidden);
        player.becameTeamMate += ShowAsTeamMate;
        if (player.isTeamMate) ShowAsTeamMate();

        void ShowAsTeamMate()
        {
            arrow.Live()?.HuLocalPlayerniRoomNoArroChu(Skin.Sky);
            mark.Live()?.ShowAsTeamMate(Skin.Sky);
        }
    }

    /// The human at this computer.
    public static void Join(PlayerManager player)
    {
        var hud = InGamePlayUi.Instance;
        var (weapons, selector) = (player.weaponManager, player.weaponManager.weaponselector);

        // What he does with the controls
        hud.nonLauncherWeaponRequested += weapons.OnWeaponRequested;
        hud.medKitUsed += player.playerHealth.MedKitUsed;
        hud.explosionPickupUi.throwRequested += weapons.ThrowExplosive;
        WeaponSetManager.Instance.gunTaken += hud.OnGunTaken;
        weapons.explosiveThrown += MainMenuManager.Instance.OnNonLauncherWeaponFired;
        MainMenuManager.Instance.weaponAmmoPurchased += weapons.AmmoPurchased;
        MainMenuManager.Instance.propackTimer.propackTimerStart += player.propackEffector.OnPropackTimerStart;
        MainMenuManager.Instance.propackTimer.propackTimerStop += player.propackEffector.OnPropackTimerStop;
        MainMenuManager.Instance.gunSelectScript.upgradeWeapon += weapons.UpgradeWeapon;
        TimerConnection.Instance.rentOver += weapons.OnRentOver;
        if (player.fpsController is { } movement) hud.autoRunButtonDabavyu += movement.AutoRunButtonPressThayu;

        // What the display shows of him; these events go with him
        player.playerHealth.healthValueChanged += hud.ShowHealth;
        player.playerHealth.kevlarHealthValueChanged += hud.ShowKevlarHealth;
        player.playerDied += hud.OnLocalPlayerDied;
        player.playerRespawned += hud.OnLocalPlayerSpawned;
        player.onePlayerDied += MainMenuManager.Instance.inGameRespawn.DeadEntry;
        player.notificationCall += hud.ShowNotificationBlink;
        player.climbingAction += hud.EnableFullGamePlayControls;
        selector.switchWeaponAbilityChanged += hud.SwitchWeaponAbilityChanged;
        selector.ammoChanged += hud.gunStatus.SetGunAmmoText;
        selector.ammoPicked += hud.gunStatus.ShowPicked;
        selector.ammoChanged += () => ShowClip(player);
        weapons.reloadStarted += hud.OnWeaponIntrecttableFalse;
        weapons.weaponChanged += () => ShowWeapon(player, hud);

        // Around his cross-hair
        var own = player.playerUiManager = PlayerScreen.Build(player);
        weapons.reloadStarted += own.StartReloading;
        weapons.fired += own.FireEvent;
        player.playerDied += own.OnLocalPlayerDied;
        player.damageHandler.hurt += own.DamageTaken;
        player.climbingAction += hasFreeHands => own.EnableLadderIcon(!hasFreeHands);

        player.kills.counted += isHeadShot => ShowKill(player, hud, isHeadShot);
        player.kills.streakGrew += InGameEvents.Instance!.EventKillSet;
        player.gamePlayEventSync.earned += InGameEvents.Instance.Announce;
        player.playerDied += InGameEvents.Instance.ResetAllValues;
        if (player.fpsController is { } legs) legs.autoRunEnded += hud.AutorunOffButtonClicked;
        if (player.thirdPersonCamera is { } camera) camera.deadCameraEffectCompleted += hud.respawningUiPanel.OnDeadCameraEffectCompleted;
        hud.minimap.SetMinimap(player.Transform);
        if (weapons.laserBeam is { } sight) hud.minimap.minimapSwitched += sight.OnMinimapSwitched;
        hud.ShowPlayer(player);
        ShowWeapon(player, hud); // the first one is in his hands already
    }

    static void ShowKill(PlayerManager player, InGamePlayUi hud, bool isHeadShot)
    {
        if (player.IsThisFirstBlood()) InGameEvents.Instance?.FirstBloodEventCall();
        hud.ShowKillCount(player.playerMissionProgress.NoOfKills);
        player.playerUiManager.Live()?.YouKilledEnemy(isHeadShot);
    }

    static void ShowWeapon(PlayerManager player, InGamePlayUi hud)
    {
        if (player.weaponManager.currentWeapon is not { } weapon) return;
        hud.OnChangePickUpGunImage(weapon.weaponId);
        hud.ShowGrip(weapon.weaponType);
        ShowClip(player);
    }

    static void ShowClip(PlayerManager player)
    {
        if (player.weaponManager.currentWeapon is { } weapon) player.playerUiManager.Live()?.OnWeaponChanged(weapon.ClipSize, weapon.CurrentAmmo, weapon.weaponType);
    }

    public static void Part(PlayerManager player)
    {
        player.playerUiManager.Live()?.Object.Destroy();
        if (InGamePlayUi.Instance.Live() is not { } hud) return;
        hud.nonLauncherWeaponRequested -= player.weaponManager.OnWeaponRequested;
        hud.medKitUsed -= player.playerHealth.MedKitUsed;
        hud.explosionPickupUi.throwRequested -= player.weaponManager.ThrowExplosive;
        if (player.weaponManager.laserBeam is { } sight) hud.minimap.minimapSwitched -= sight.OnMinimapSwitched;
        WeaponSetManager.Instance.gunTaken -= hud.OnGunTaken;
        MainMenuManager.Instance.weaponAmmoPurchased -= player.weaponManager.AmmoPurchased;
        MainMenuManager.Instance.propackTimer.propackTimerStart -= player.propackEffector.OnPropackTimerStart;
        MainMenuManager.Instance.propackTimer.propackTimerStop -= player.propackEffector.OnPropackTimerStop;
        MainMenuManager.Instance.gunSelectScript.upgradeWeapon -= player.weaponManager.UpgradeWeapon;
        TimerConnection.Instance.rentOver -= player.weaponManager.OnRentOver;
        if (player.fpsController is { } movement) hud.autoRunButtonDabavyu -= movement.AutoRunButtonPressThayu;
    }
}
