namespace Ferrowind.Tests;

/// One bot with the first rifle, and the player a few steps before it, who does nothing. All others have left.
sealed class Duel : IDisposable
{
    const float SecondsToExplore = 7, SecondsToMeet = 5, Nearest = 6, Farthest = 12, EyeHeight = 3, HalfWidth = 1.2f;
    const int FirstRifle = 0;

    readonly MatchRun match = Play.Match().Begin();
    int rounds;

    public Duel()
    {
        match.Run(SecondsToExplore);
        match.Do(() =>
        {
            var bots = MatchRun.Manager.playerList.Values.Where(player => player.IsAI).ToArray();
            // Nobody shoots from a ladder.
            Bot = bots.Where(bot => bot.IsAlive()).Select(bot => bot.Object.Get<BaseScript>()!).First(bot => !bot.navigation.IsOnLink);
            foreach (var other in bots)
                if (other != Shooter) other.Object.DestroyNow();
            Bot.navigation.Disable();
            Shooter.weaponManager.OnWeaponRequested(FirstRifle);
            MatchRun.Me.damageHandler.DisableTakeDamage();
            var places = BotController.Instance!.Places.WanderPoints;
            var (here, there) = places.SelectMany(a => places.Select(b => (a, b))).First(pair => IsOpen(pair.a, pair.b));
            (Shooter.Transform.Position, MatchRun.Me.Transform.Position) = (here, there);
        });
        match.Run(SecondsToMeet);
        match.Do(() =>
        {
            MatchRun.Me.damageHandler.EnableTakeDamage();
            Shooter.weaponManager.weaponsThirdPerson[FirstRifle].LoadWeaponData();
        });
    }

    public BaseScript Bot { get; private set; } = null!;
    public PlayerManager Shooter => Bot.playerManager;
    public float Health => match.Ask(() => MatchRun.Me.playerHealth.HealthPoints);

    /// Degrees between the bot's gun and the player.
    public float Off => match.Ask(() => FastImplementations.Angle(Bot.Muzzle!.Forward, MatchRun.Me.raycastTarget!.Position - Bot.Muzzle.Position));

    public void Do(Action action) => match.Do(action);

    /// True when the bot has fired in this frame.
    public bool Step(float seconds = 1f / 60)
    {
        match.World.Step(seconds);
        int before = rounds;
        rounds = match.Ask(() => Shooter.weaponManager.currentWeapon!.CurrentAmmo);
        return rounds < before;
    }

    public void Dispose() => match.Dispose();

    /// The gun is held beside the eyes, so the whole width must be free.
    bool IsOpen(Vector3 a, Vector3 b)
    {
        if (Vector3.Distance(a, b) is not (> Nearest and < Farthest) || MathF.Abs(a.Y - b.Y) > 0.1f) return false;
        var aside = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, b - a)) * HalfWidth;
        return new[] { -aside, Vector3.Zero, aside }.All(side => new[] { 1, EyeHeight }.All(height =>
            !match.World.Physics.CastLine(a + side + Vector3.UnitY * height, b + side + Vector3.UnitY * height, BotController.Instance!.SightMask, out _)));
    }
}
