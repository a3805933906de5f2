namespace Ferrowind.Tests;

/// Matches for tests.
static class Play
{
    const int Rifle = 0, Pistol = 22;
    const float UntilAllMayShoot = 7;

    /// A match that has just been chosen in the menu: its arena has loaded.
    public static MatchRun Match(string arena = "AfghanistanMaze", GameMode mode = GameMode.DeathMatch, int minutes = 1, int seed = 1) =>
        new(arena, mode, minutes, seed);

    /// The player alone, with these two guns, which fire only when he wants it. At first he has to wait until everybody may shoot.
    public static MatchRun Armed(int primary = Rifle, int secondary = Pistol, bool begin = true)
    {
        var match = Match(minutes: 5).InPeace();
        match.Do(() => (DataManager.Instance.Gamedata.equipedPrimaryGunId, DataManager.Instance.Gamedata.equipedSecondaryGunId) = (primary, secondary));
        match.Begin();
        match.Do(() => MatchRun.Manager.AutoFireOn = false);
        if (begin) match.Run(UntilAllMayShoot);
        return match;
    }

    /// A host and his guests, all in the menus.
    public static Together Together(int players) => new(players);
    public static OnlinePlayers Online(int players, bool lastHasOtherServer = false) => new(players, lastHasOtherServer);

    /// For questions from outside the match.
    extension(MatchRun match)
    {
        public PlayerManager Player => match.Ask(() => MatchRun.Me);
        public WeaponManager Weapons => match.Player.weaponManager;
        public WeaponCommonProperties Weapon => match.Weapons.currentWeapon!;
    }
}
