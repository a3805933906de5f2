namespace Ferrowind.Tests;

public sealed class KnobTests
{
    [Fact]
    public void What_one_turns_while_one_plays_holds_for_all_and_ends_with_the_knobs()
    {
        using var match = Play.Armed();
        var legs = match.Ask(() => MatchRun.Me.Object.GetBelow<playercontroller>(hidden: true)!);
        var gun = match.Weapon;
        var usual = (legs.runspeed, legs.gravity, gun.Parameters.spreadNormal, gun.CurrentAmmo);
        var knobs = match.Ask(Knobs.Build);
        match.Run(0.5f);
        match.World.Input.Script.Tap(Key.F3);
        match.Do(() => (knobs.Gravity, knobs.Spread) = (0.5f, 3));
        match.Run(0.5f);
        Assert.Equal((usual.runspeed * 2, usual.gravity / 2, usual.spreadNormal * 3, usual.CurrentAmmo),
            (legs.runspeed, legs.gravity, gun.Parameters.spreadNormal, gun.CurrentAmmo));

        legs.gravity = 8; // the game's own wish
        match.Run(0.5f);
        Assert.Equal(4, legs.gravity);
        match.Do(() => knobs.Object.DestroyNow());
        Assert.Equal((usual.runspeed, 8, usual.spreadNormal), (legs.runspeed, legs.gravity, gun.Parameters.spreadNormal));
    }
}
