/*
 * Gives each supply a call without arguments, which passes the matching Hub entry to Buy.
 */
namespace Ferrowind;

public sealed partial class InGameRespawn
{
    public void FragGrenadeIncrease() => Buy(Hub.fragGrenade);
    public void SoundWaveIncrease() => Buy(Hub.sw);
    public void SmokeBombIncrease() => Buy(Hub.sb);
    public void FlashBombIncrease() => Buy(Hub.fb);
    public void MediKitIncrease() => Buy(Hub.medkit);
}
