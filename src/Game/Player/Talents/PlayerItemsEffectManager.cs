namespace Ferrowind;

/// Gives a player the talents of the soldier that is put on in the profile here, be he a bot or not. They last as long as the player's object.
public static class PlayerItemsEffectManager
{
    public static void ConfigureItemsFunctions(PlayerConfig playerConfig)
    {
        foreach (var talent in PlayerCombinationsHolder.Instance.GetPlayer(DataManager.Instance.GetEquippedPlayerId()).functions ?? [])
        {
            Configure(playerConfig.player, talent);
            if (playerConfig.IsLocalPlayer() && MainMenuManager.Instance.Live() is { } hub) Supply(hub, talent);
        }
    }

    static void Configure(PlayerManager player, CustomizableItemFunction talent)
    {
        var (health, hits) = (player.playerHealth, player.damageHandler);
        switch (talent.functions)
        {
            case ItemFunction.healthPlus: health.IncreaseHealthBy(talent.value); break;
            case ItemFunction.armourHealthPlus: health.IncreaseKevlarHealthBy(talent.value); break;
            case ItemFunction.speedPlus:
                player.fpsController.Live()?.IncreaseSpeedBy(talent.value);
                player.Object.Get<BotNavigation>()?.IncreaseSpeedBy(talent.value);
                break;
            case ItemFunction.damageMinus: hits.onDamageOccured += new DamageReductionEffect(talent.value).GetAffectedDamage; break;
            case ItemFunction.headDamMinus: hits.headShotOccured += new DamageReductionEffect(talent.value).GetAffectedDamage; break;
            case ItemFunction.ppDamMinus: hits.onPulsePistolDamage += new DamageReductionEffect(talent.value).GetAffectedDamage; break;
            case ItemFunction.damageMinusAfterKill: hits.onDamageOccured += new DamageReductionEffectAfterKill(player, talent).GetAffectedDamage; break;
            case ItemFunction.headDamMinusAfterKill: hits.headShotOccured += new DamageReductionEffectAfterKill(player, talent).GetAffectedDamage; break;
            case ItemFunction.healthAddPerKill: player.killedEnemy += () => health.IncreaseHealthByValue(talent.value); break;
        }
    }

    /// More to throw in each round; only the human here counts what he throws.
    static void Supply(MainMenuManager hub, CustomizableItemFunction talent)
    {
        int count = (int)talent.value;
        switch (talent.functions)
        {
            case ItemFunction.extraMedkit: hub.IncreaseMedkitUsageLimitBy(count); break;
            case ItemFunction.extraGrenades: hub.IncreaseFragGrenadeUsageLimitBy(count, ischk: true); break;
            case ItemFunction.extraSoundwave: hub.IncreaseSoundwaveUsageLimitBy(count, ischk: false); break;
            case ItemFunction.extraSmoke: hub.IncreaseSmokeUsageLimitBy(count, ischk: false); break;
            case ItemFunction.extraFlash: hub.IncreaseFlashUsageLimitBy(count, ischk: false); break;
        }
    }
}
