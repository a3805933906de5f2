namespace Ferrowind;

/// Joins players to the interface, which outlives them.
public static class PlayerHudWiring
{
    /// Everybody's death is told, to the living and to the dead.
    public static void ShowDeaths(PlayerManager player)
    {
        var hud = InGamePlayUi.Instance;
        player.onePlayerDied += WithCause(player, hud.deadInformationPanel.AddDeadEntry);
        player.onePlayerDied += WithCause(player, hud.respawningUiPanel.deadInformationPanelRespawn.AddDeadEntry);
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
            arrow.Live()?.HuLocalPlayerniRoomNoArroChu(Skin.Friend);
            mark.Live()?.ShowAsTeamMate(Skin.Friend);
        }
    }

    /// The human at this computer.
    public static void Join(PlayerManager player, Ties ties)
    {
        var (hud, hub) = (InGamePlayUi.Instance, MainMenuManager.Instance);
        var (weapons, selector) = (player.weaponManager, player.weaponManager.weaponselector);
        JoinControls(player, hud, ties);
        JoinShops(player, hud, hub, ties);

        // These events go with him.
        player.playerHealth.healthValueChanged += hud.ShowHealth;
        player.playerHealth.kevlarHealthValueChanged += hud.ShowKevlarHealth;
        player.playerDied += hud.OnLocalPlayerDied;
        player.playerRespawned += hud.OnLocalPlayerSpawned;
        player.wonRound += hud.firstMeetings.OnGatePassed;
        weapons.explosiveThrown += hub.OnNonLauncherWeaponFired;
        player.onePlayerDied += WithCause(player, hub.inGameRespawn.DeadEntry);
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
        ties.WhenParting(() => own.Live()?.Object.Destroy());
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
        hud.ShowPlayer(player);
        ShowWeapon(player, hud); // the first one is in his hands already
    }

    /// Who falls or drowns has a gun in his hand, but it wasn't that.
    static PlayerManager.OnePlayerDied WithCause(PlayerManager player, PlayerManager.OnePlayerDied show) => (victim, shooter, weapon, isHeadShot) =>
        show(victim, shooter, (int?)player.playerHealth.GetDamageParameters().mishap ?? weapon, isHeadShot);

    static void JoinControls(PlayerManager player, InGamePlayUi hud, Ties ties)
    {
        var (weapons, selector) = (player.weaponManager, hud.explosionPickupUi);
        ties.Join(weapons.OnWeaponRequested, on => hud.nonLauncherWeaponRequested += on, off => hud.nonLauncherWeaponRequested -= off);
        ties.Join(weapons.ThrowExplosive, on => selector.throwRequested += on, off => selector.throwRequested -= off);
        ties.Join(player.playerHealth.MedKitUsed, on => hud.medKitUsed += on, off => hud.medKitUsed -= off);
        if (player.fpsController is { } legs)
            ties.Join(legs.AutoRunButtonPressThayu, on => hud.autoRunButtonDabavyu += on, off => hud.autoRunButtonDabavyu -= off);
        if (weapons.laserBeam is { } sight)
            ties.Join(sight.OnMinimapSwitched, on => hud.minimap.minimapSwitched += on, off => hud.minimap.minimapSwitched -= off);
    }

    /// What he buys, rents and improves while he plays reaches his hands.
    static void JoinShops(PlayerManager player, InGamePlayUi hud, MainMenuManager hub, Ties ties)
    {
        var (weapons, armour) = (player.weaponManager, player.propackEffector);
        var (guns, set, rents, pack) = (hub.gunSelectScript, WeaponSetManager.Instance, TimerConnection.Instance, hub.propackTimer);
        ties.Join(hud.ShowLoadout, on => set.roundBegun += on, off => set.roundBegun -= off);
        ties.Join(hud.OnGunTaken, on => set.gunTaken += on, off => set.gunTaken -= off);
        ties.Join(weapons.AmmoPurchased, on => hub.weaponAmmoPurchased += on, off => hub.weaponAmmoPurchased -= off);
        ties.Join(weapons.UpgradeWeapon, on => guns.upgradeWeapon += on, off => guns.upgradeWeapon -= off);
        ties.Join(weapons.OnRentOver, on => rents.rentOver += on, off => rents.rentOver -= off);
        ties.Join(armour.OnPropackTimerStart, on => pack.propackTimerStart += on, off => pack.propackTimerStart -= off);
        ties.Join(armour.OnPropackTimerStop, on => pack.propackTimerStop += on, off => pack.propackTimerStop -= off);
    }

    static void ShowKill(PlayerManager player, InGamePlayUi hud, bool isHeadShot)
    {
        if (player.IsThisFirstBlood()) InGameEvents.Instance?.FirstBloodEventCall();
        hud.ShowKillCount(player.playerMissionProgress.NoOfKills);
        if (player.isTutorialPlayer && TutorialPass.WasDone) return; // it pays no more
        player.playerUiManager.Live()?.YouKilledEnemy(isHeadShot && !player.isTutorialPlayer);
    }

    static void ShowWeapon(PlayerManager player, InGamePlayUi hud)
    {
        if (player.weaponManager.currentWeapon is not { } weapon) return;
        hud.OnChangePickUpGunImage(weapon.weaponId);
        hud.ShowGrip(weapon);
        ShowClip(player);
    }

    static void ShowClip(PlayerManager player)
    {
        if (player.weaponManager.currentWeapon is { } weapon)
            player.playerUiManager.Live()?.OnWeaponChanged(weapon.ClipSize, weapon.CurrentAmmo, weapon.weaponType);
    }
}
