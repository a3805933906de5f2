namespace Ferrowind.Tests;

public sealed class ClearViewTests
{
    [Fact]
    public void No_wall_comes_between_a_player_and_the_camera_behind_him()
    {
        using var match = Play.Match().InPeace().Begin();
        match.Do(new NextCameraModeComand().Execute);
        match.Do(() => MatchRun.Me.Transform.Position += Vector3.UnitY * 50);
        match.Do(() => MatchRun.Me.fpsController!.Enabled = false);
        match.Run(2);
        float open = Behind();
        Assert.InRange(open, 3, 4);

        var wall = Wall(2);
        match.Run(0.1f);
        Assert.InRange(Behind(), 1.5f, 1.8f);
        match.Do(wall.DestroyNow);
        match.Run(0.1f);
        Assert.InRange(Behind(), 1.8f, open - 0.5f);
        match.Run(2);
        Assert.Equal(open, Behind(), 0.05f);

        wall = Wall(0.8f);
        match.Run(0.1f);
        Assert.False(IsBodyDrawn(), "So near his back would fill the picture");
        match.Do(wall.DestroyNow);
        match.Run(2);
        Assert.True(IsBodyDrawn());

        SceneObject Wall(float behind) => match.Ask(() =>
        {
            var wall = new SceneObject("Wall") { Layer = 0 };
            wall.Transform.Position = MatchRun.Me.playerVerticalRotation!.Transform.Position - MatchRun.Me.Transform.Forward * behind;
            wall.Transform.Rotation = MatchRun.Me.Transform.Rotation;
            wall.Add<BoxCollider>(box => box.Size = new(20, 20, 0.2f));
            return wall;
        });

        bool IsBodyDrawn() => match.Ask(() => MatchRun.Me.playerViewManager.thirdPersonCharacter!.GetAllBelow<Renderer>().Any(part => part.Enabled));
        float Behind() => match.Ask(() => Vector3.Dot(MatchRun.Me.Transform.Forward,
            MatchRun.Me.playerVerticalRotation!.Transform.Position - MatchRun.Me.thirdPersonCamera!.playerCamera.Transform.Position));
    }
}
