namespace Ferrowind.Tests;

public sealed class ViewTests
{
    static CameraManager Cameras => CameraManager.Instance!;

    [Fact]
    public void From_above_one_follows_the_player_then_whom_he_watches_or_looks_round()
    {
        using var match = Play.Match().InPeace().Begin();
        var above = match.Ask(() => Cameras.playerCamera2D!);
        match.Do(new TopViewCameraModeCommand().Execute);
        match.Run(2);
        var me = match.Ask(() => MatchRun.Me);
        Assert.True(IsOver(me));

        match.Do(() => above.EnableNavigation(true));
        match.World.Input.Script.Down(Key.D);
        match.Run(1);
        match.World.Input.Script.Up(Key.D);
        Assert.True(Distance(me) > 1);
        match.Do(() => above.EnableNavigation(false));

        match.Do(() => me.playerHealth.TakeFullDamage());
        match.Do(new TopViewCameraModeCommand().Execute);
        match.Do(new NextDeadCameraTargetCommand().Execute);
        match.Run(0.5f);
        var watched = match.Ask(() => Cameras.GetSpectatorTarget()!);
        Assert.True(watched.IsAI && IsOver(watched));
        match.Do(me.RespawnPlayer);
        match.Run(2);
        Assert.True(IsOver(me));

        bool IsOver(PlayerManager player) => Distance(player) < 0.5f;
        float Distance(PlayerManager player) => match.Ask(() => Utility.HorizontalVector(above.Transform.Position - player.Transform.Position).Length());
    }

    /// From far above, the eye would hang right under the roof over his head.
    [Fact]
    public void Whom_one_watches_stays_in_view_under_a_roof()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(2);
        match.Do(() =>
        {
            foreach (float height in new[] { 99.5f, 107 })
            {
                var slab = new SceneObject("Slab");
                slab.Transform.Position = new(0, height, 0);
                slab.Add<BoxCollider>().Size = new(80, 1, 80);
            }
            float x = -20;
            foreach (var player in MatchRun.Manager.playerList.Values) player.Transform.Position = new(x += 4, 100, 0);
            MatchRun.Me.playerHealth.TakeFullDamage();
        });
        match.Run(10);
        var watched = match.Ask(() => Cameras.GetSpectatorTarget()!);
        var eye = match.Ask(() => MatchRun.Me.GetCurrentCamera()!.Position);
        Assert.InRange(eye.Y, 100, 106.5f);
        Assert.True(Vector3.Distance(eye, watched.eyeTransform!.Position) > 6, $"The eye is at {eye}.");
    }

    [Fact]
    public void Bombs_of_others_show_from_above_only_while_allowed()
    {
        using var match = Play.Match();
        int bombs = 1 << match.World.Layers.Number(Constants.LandmineLayer);
        foreach (bool visible in new[] { false, true, false })
        {
            match.Do(() => Cameras.OnLandmineVisibilityChanged(visible));
            Assert.Equal(visible, match.Ask(() => (Cameras.playerCamera2D!.camera2D.Mask & bombs) != 0));
        }
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void A_free_camera_turns_as_far_at_any_frame_rate_and_stops_at_its_limits(int framesPerSecond)
    {
        using var match = Play.Match().InPeace().Begin();
        var orbit = match.Ask(() =>
        {
            var eye = new SceneObject("Eye", new SceneObject("Pivot").Transform);
            return eye.Add<Orbit_Camera>(camera => (camera.xSpeed, camera.ySpeed) = (10, 100));
        });
        match.World.Input.Script.Down(Key.D);
        match.World.Input.Script.Down(Key.W);
        match.World.Run(0.5f, 1f / framesPerSecond);
        var angles = match.Ask(() => orbit.Transform.Parent!.Angles);
        Assert.Equal(80, angles.X, 0.1f);
        Assert.InRange(angles.Y, 39, 43);
    }
}
