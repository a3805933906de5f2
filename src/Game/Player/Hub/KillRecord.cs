namespace Ferrowind;

/// What a player does to others and they do to him: counted for the match, his profile and his feats.
public sealed class KillRecord(PlayerManager player)
{
    int killsSinceDeath;
    SceneObject? lastKiller;

    /// Told of each kill of the human here: whether it was a head shot, and how many there were since his last death.
    public event Action<bool>? counted;
    public event Action<int>? streakGrew;

    static DataManager Store => DataManager.Instance;

    GamePlayEventSync Feats => player.gamePlayEventSync;

    public void CountKill(Transform victim, bool isHeadShot)
    {
        player.SendKillCount(++player.playerMissionProgress.NoOfKills);
        Feats.EventKillSet(++killsSinceDeath);
        if (player.IsAI) return;

        counted?.Invoke(isHeadShot);
        if (player.isTutorialPlayer) return; // practice is no part of his career
        Store.Gamedata.Kills++;
        Store.sessionKill++;
        if (player.playerObjectProvider.GetPlayer(victim.Object.Name) is not { } dead) return;
        if (isHeadShot && !dead.gonnaBeKilledByGrenade && !dead.gonnaBeKilledBySoundWave) CountHeadShot(dead);
        streakGrew?.Invoke(killsSinceDeath);
        int weapon = WeaponUsedOn(dead);
        player.OnYouKilledEnemyByWeapon(weapon);
        Store.Gamedata.AddKillCount(weapon, 1);
        CountFeats(dead);
    }

    /// Who kills himself has no killer, and it doesn't count.
    public void CountDeath(SceneObject killer)
    {
        if (killer != player.Object)
        {
            lastKiller = killer;
            if (!player.isTutorialPlayer) player.playerMissionProgress.NoOfDeaths++;
            if (player.IsLocalPlayer()) Store.Gamedata.Deaths++;
        }
        killsSinceDeath = 0;
        player.SendDeathCount(player.playerMissionProgress.NoOfDeaths);
    }

    /// Each round begins with nothing.
    public void Forget()
    {
        player.playerMissionProgress.ResetData();
        (killsSinceDeath, lastKiller) = (0, null);
        Feats.ResetEventData();
    }

    /// What explodes by itself counts for the weapon that has set it off.
    int WeaponUsedOn(PlayerManager victim) => victim.WeaponOfDeath == Store.explosionId ? player.weaponManager.currentWeaponId : victim.WeaponOfDeath;

    void CountHeadShot(PlayerManager victim)
    {
        player.SendHeadShotCount(++player.playerMissionProgress.NoOfHeadShots);
        Feats.noOfHeadShots++;
        Store.Gamedata.HeadShots++;
        player.OnKilledWithHeadshot(victim.WeaponOfDeath);
    }

    /// What is special about a kill.
    void CountFeats(PlayerManager victim)
    {
        if (player.playerHealth.Health <= Store.survivorHelathValue) Feats.NoOfSurvivor++;
        if (victim.Object == lastKiller)
        {
            Feats.NoOfRevenge++;
            lastKiller = null;
        }
        if (victim.gonnaBeKilledByGrenade) Feats.NoOfGrenadeKill++;
        else if (victim.gonnaBeKilledBySoundWave) Feats.NoOfSoundWaveKill++;
        else if (victim.WeaponOfDeath == Store.axeId || victim.WeaponOfDeath == Store.knifeId) Feats.NoOfMeleeKill++;
        if (Vector3.Distance(victim.Transform.Position, player.Transform.Position) >= Store.longShotDistance) Feats.NoOfLongShot++;
    }
}
