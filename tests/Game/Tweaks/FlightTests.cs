namespace Ferrowind.Tests;

public sealed class FlightTests
{
    [Fact]
    public void Who_flies_looks_and_moves_about_while_the_player_rests()
    {
        using var match = Play.Armed();
        var keys = match.World.Input.Script;
        var eye = match.Ask(CameraFly.Build).Transform[0].Object;
        var (place, ammo) = (Place(), match.Weapon.CurrentAmmo);
        keys.Tap(Key.F12);
        match.Run(0.2f);
        var start = match.Ask(() => (eye.Transform.Position, eye.Transform.Angles.Y));
        keys.Down(Key.Up);
        keys.Down(Key.W);
        keys.Look(300, 0);
        match.Run(0.5f);
        Assert.True(match.Ask(() => Vector3.Distance(eye.Transform.Position, start.Position)) > 3);
        Assert.InRange(match.Ask(() => Utility.ShortestTurn(start.Y, eye.Transform.Angles.Y)), 10, 50);
        Assert.True(Vector3.Distance(place, Place()) < 0.1f);

        keys.Up(Key.Up);
        keys.Up(Key.W);
        keys.Tap(Key.F);
        match.Run(0.3f);
        Assert.True(match.Weapon.CurrentAmmo < ammo);
        keys.Tap(Key.M);
        match.Run(0.1f);
        Assert.True(Vector3.Distance(place, Place()) > 2);
        keys.Tap(Key.D);
        match.Run(0.2f);
        Assert.False(match.Player.IsAlive());
        keys.Tap(Key.F12);
        match.Run(0.2f);
        Assert.False(match.Ask(() => eye.Active));

        Vector3 Place() => match.Ask(() => MatchRun.Me.Transform.Position);
    }
}
