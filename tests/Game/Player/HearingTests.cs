namespace Ferrowind.Tests;

public sealed class HearingTests
{
    const float AboveAllRoofs = 60;

    [Theory]
    [InlineData(CameraMode.FPS, "Run", 0.25f, 0.32f)]
    [InlineData(CameraMode.ThirdPerson, "Run", 0.25f, 0.32f)]
    [InlineData(CameraMode.FPS, "Crouch", 0.6f, 0.8f)]
    [InlineData(CameraMode.ThirdPerson, "Crouch", 0.4f, 0.5f)]
    public void Each_step_of_the_legs_sounds_once(CameraMode view, string pace, float shortest, float longest)
    {
        using var match = Alone(out var ears);
        match.Do(() => MatchRun.Manager.SetCameraMode(view));
        if (pace == "Crouch") match.World.Input.Script.Tap(Key.C);
        else match.World.Input.Script.Down(Key.LeftShift);
        match.Run(0.5f);
        match.World.Input.Script.Down(Key.W);
        match.Run(0.5f);
        ears.All.Clear();
        match.Run(4 * longest);
        var steps = ears.Steps.ToList();
        Assert.All(steps, step => Assert.StartsWith($"Step {pace} sand", step.Clip, StringComparison.Ordinal));
        Assert.NotEmpty(steps.Skip(1));
        Assert.All(steps.Zip(steps.Skip(1), (one, next) => (float)(next.Time - one.Time)), gap => Assert.InRange(gap, shortest, longest));
        match.World.Input.Script.Up(Key.W);
        match.Run(0.3f);
        ears.All.Clear();
        match.Run(1);
        Assert.Empty(ears.Steps);
    }

    [Fact]
    public void Steps_sound_like_what_one_walks_on()
    {
        using var match = Alone(out var ears);
        match.Do(() =>
        {
            var me = MatchRun.Me.Transform;
            me.Position += Vector3.UnitY * AboveAllRoofs;
            new SceneObject("Roof") { Transform = { Position = me.Position - Vector3.UnitY } }.Add<BoxCollider>(box => box.Size = new(40, 1, 40));
        });
        match.Run(1);
        match.World.Input.Script.Down(Key.W);
        match.Run(1);
        Assert.All(ears.Steps, step => Assert.StartsWith("Step Walk wood", step.Clip, StringComparison.Ordinal));
        Assert.NotEmpty(ears.Steps);
    }

    [Fact]
    public void Others_are_heard_when_they_jump_and_come_down()
    {
        using var match = Play.Match("RuinMaze").InPeace().Begin();
        match.Run(3);
        var ears = new Hearing(match.World);
        match.Do(() => MatchRun.Manager.playerList.Values.First(player => player.IsAI).Object.Get<BaseScript>()!.navigation.Jump());
        match.Run(2);
        Assert.Equal(["Jump", "Land"], ears.All.Select(heard => heard.Clip).Where(clip => clip is "Jump" or "Land"));
    }

    [Fact]
    public void Nobody_is_heard_walking_behind_the_scoreboard()
    {
        using var match = Play.Match(minutes: 5).Begin();
        var ears = new Hearing(match.World);
        match.RunUntil(ears.Steps.Any, limit: 10);
        match.Do(() => GameModeManager.Instance!.EndRoundBeforeTimeCompletion());
        match.Run(2);
        ears.All.Clear();
        match.Run(2);
        Assert.Empty(ears.Steps);
    }

    [Fact]
    public void An_empty_gun_clicks_and_does_not_rattle()
    {
        using var match = Alone(out var ears);
        match.Do(() => MatchRun.Me.weaponManager.UpdateAmmoCount(0, 0, MatchRun.Me.weaponManager.currentWeaponId));
        match.World.Input.Script.Down(Key.MouseLeft);
        match.Run(1.5f);
        Assert.InRange(ears.All.Count(heard => heard.Clip.StartsWith("dryfire", StringComparison.Ordinal)), 3, 6);
    }

    /// The player looks down the longest way before him.
    static MatchRun Alone(out Hearing ears)
    {
        var match = Play.Match("AfghanistanMaze").InPeace().Begin();
        match.Run(3);
        match.Do(() =>
        {
            foreach (var bot in MatchRun.Manager.playerList.Values.Where(player => player.IsAI).ToArray()) bot.Object.DestroyNow();
            MatchRun.Me.LookIntoTheOpen();
        });
        ears = new(match.World);
        return match;
    }
}
