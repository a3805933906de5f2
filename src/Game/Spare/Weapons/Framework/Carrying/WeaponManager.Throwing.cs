/*
 * Throws a smoke, flash or soundwave bomb by passing its id from DataManager on to ThrowExplosive.
 */
namespace Ferrowind;

public sealed partial class WeaponManager
{
    public void SmokeBombButtonPressed() => ThrowExplosive(DataManager.Instance.smokeBombId);
    public void FlashBombButtonPressed() => ThrowExplosive(DataManager.Instance.flashBombId);
    public void SoundwaveBombButtonPressed() => ThrowExplosive(DataManager.Instance.soundWaveId);
}
