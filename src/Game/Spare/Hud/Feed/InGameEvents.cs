/*
 * Gives each feat a call without arguments that passes its fixed wording to Announce. The text
 * goes on exactly as it is written here.
 */
namespace Ferrowind;

public sealed partial class InGameEvents
{
    public void HeadShotKillEventCall() => Announce("Head Shot");
    public void SurvivorEventCall() => Announce("Survivor");
    public void RevengeEventCall() => Announce("Revenge");
    public void GrenadeKillEventCall() => Announce("Grenade Kill");
    public void SoundWaveKillEventCall() => Announce("SoundWave Kill");
    public void MeleeKilleEventCall() => Announce("Melee Kill");
    public void LongShotEventCall() => Announce("LongShot");
}
