namespace Ferrowind;

/// What has happened to an arena since the round began, for those who come late or have loaded for longer than the others.
/// A round that is over concerns nobody.
public static class ArenaNews
{
    public static void TellAll()
    {
        if (GameManager.Instance is { isRoundClosed: true }) return;
        ExplosionManager.Instance?.FutiGayelaIdMokalo();
        CrateManager.Instance?.KhuliCrateNaIdMokalo();
        if (PlayerTracesBinding.Own is not { } teller) return;
        foreach (var door in door1.All) teller.TellDoor(door);
        if (GameManager.Instance is { isNotificationGiven: true }) teller.TellLastOne();
        if (teller.World.Scenes.First<HelicopterCall>() is { HasCome: true } call) teller.TellHelicopter(call.SecondsAgo);
        foreach (var gun in GunPickupManager.Instance?.Guns ?? []) teller.TellLyingGun(gun);
    }
}
