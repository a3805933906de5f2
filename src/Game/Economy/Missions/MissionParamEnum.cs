namespace Ferrowind;

/// Kinds of mission tasks; the names are those of their icons, too.
public enum MissionParamEnum
{
    killWithGun, killInRounds, killInRow, killInRowWithGun, killWithAxe, killWithKnife,
    useMedkit, useKnife, useRemoteC4, useGrenade, usePulsePistol,
    rentCrate, claimFreeCrate,
    victory, headshots, gainExp, totalKill,
    gunRent, gunUnlock, gunUpgrade,
    useSmokeBomb, useFlashBomb, useSoundwaveBomb,
}
