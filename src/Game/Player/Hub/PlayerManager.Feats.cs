namespace Ferrowind;

/// What is special about a kill.
public sealed partial class PlayerManager
{
    public GamePlayEventSync gamePlayEventSync = null!;

    /// Kills since the last death.
    [field: NotCopied] public int EventKill { get; private set; }

    [NotCopied] SceneObject? _myLastKiller;

    void CountStreak() => gamePlayEventSync.EventKillSet(++EventKill);

    void ForgetFeats()
    {
        (EventKill, _myLastKiller) = (0, null);
        gamePlayEventSync.ResetEventData();
    }

    void CountFeats(PlayerManager victim)
    {
        var (feats, store) = (gamePlayEventSync, DataManager.Instance);
        if (playerHealth.Health <= store.survivorHelathValue) feats.NoOfSurvivor++;
        if (victim.Object == _myLastKiller)
        {
            feats.NoOfRevenge++;
            _myLastKiller = null;
        }
        if (victim.gonnaBeKilledByGrenade) feats.NoOfGrenadeKill++;
        else if (victim.gonnaBeKilledBySoundWave) feats.NoOfSoundWaveKill++;
        else if (victim.WeaponOfDeath == store.axeId || victim.WeaponOfDeath == store.knifeId) feats.NoOfMeleeKill++;
        if (Vector3.Distance(victim.Transform.Position, Transform.Position) >= store.longShotDistance) feats.NoOfLongShot++;
    }
}
