namespace Ferrowind;

/// Joins the human at this computer to the interface, which outlives him.
public static class PlayerHudWiring
{
    public static void Join(PlayerManager player)
    {
        var hud = MainMenuManager.Instance.inGamePlayui;
        var (weapons, selector) = (player.weaponManager, player.weaponManager.weaponselector);

        // What he does with the controls
        hud.nonLauncherWeaponRequested += weapons.OnWeaponRequested;
        hud.medKitUsed += player.playerHealth.MedKitUsed;
        if (player.fpsController is { } movement) hud.autoRunButtonDabavyu += movement.AutoRunButtonPressThayu;

        // What the display shows of him; these events go with him
        player.playerHealth.healthValueChanged += hud.ShowHealth;
        player.playerHealth.kevlarHealthValueChanged += hud.ShowKevlarHealth;
        player.playerDied += hud.OnLocalPlayerDied;
        player.playerRespawned += hud.OnLocalPlayerSpawned;
        player.wonRound += hud.StopRoundTimeCountDown;
        player.notificationCall += hud.ShowNotificationBlink;
        player.climbingAction += hud.EnableFullGamePlayControls;
        player.killedEnemy += () => hud.ShowKillCount(player.playerMissionProgress.NoOfKills);
        selector.switchWeaponAbilityChanged += hud.gunStatus.SwitchWeaponAbilityChanged;
        selector.ammoChanged += hud.gunStatus.SetGunAmmoText;
        weapons.reloadStarted += hud.OnWeaponIntrecttableFalse;
        weapons.weaponChanged += () => hud.OnChangePickUpGunImage(weapons.currentWeaponId);
        if (player.thirdPersonCamera is { } camera) camera.deadCameraEffectCompleted += hud.respawningUiPanel.OnDeadCameraEffectCompleted;
    }

    public static void Part(PlayerManager player)
    {
        if (MainMenuManager.Instance.Live()?.inGamePlayui is not { } hud) return;
        hud.nonLauncherWeaponRequested -= player.weaponManager.OnWeaponRequested;
        hud.medKitUsed -= player.playerHealth.MedKitUsed;
        if (player.fpsController is { } movement) hud.autoRunButtonDabavyu -= movement.AutoRunButtonPressThayu;
    }
}
