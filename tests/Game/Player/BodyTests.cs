namespace Ferrowind.Tests;

public sealed class BodyTests
{
    const float OnGround = 0.12f, Floor = 100;

    /// The part of his speed at which a foot slides over the ground it stands on.
    [Theory]
    [InlineData(0.2f, Key.W)]
    [InlineData(0.2f, Key.W, Key.LeftShift)]
    [InlineData(0.3f, Key.S)]
    [InlineData(0.35f, Key.A)]
    [InlineData(0.2f, Key.W, Key.D, Key.LeftShift)]
    public void Planted_feet_hardly_slide(float most, params Key[] way)
    {
        using var match = OnStage();
        foreach (var key in way) match.World.Input.Script.Down(key);
        match.Run(1);
        var feet = match.Ask(() => new[] { "toe_L", "toe_R" }.Select(name => Bone(name)).ToArray());
        float slid = 0, gone = 0;
        for (int frame = 0; frame < 60; frame++)
        {
            var before = match.Ask(() => feet.Select(foot => foot.Position).ToArray());
            match.World.Step(1f / 60);
            var after = match.Ask(() => feet.Select(foot => foot.Position).ToArray());
            int planted = before[0].Y < before[1].Y ? 0 : 1;
            if (before[planted].Y - Floor > OnGround || after[planted].Y - Floor > OnGround) continue;
            slid += Utility.HorizontalVector(after[planted] - before[planted]).Length();
            gone += match.Ask(() => MatchRun.Me.fpsController!.controller.Velocity.Length()) / 60;
        }
        Assert.True(gone > 0);
        Assert.InRange(slid / gone, 0, most);
    }

    [Theory]
    [InlineData(700)]
    [InlineData(-700)]
    public void Both_hands_keep_the_gun_wherever_one_looks(float sweep)
    {
        using var match = OnStage();
        float level = Reach();
        match.World.Input.Script.Look(0, sweep);
        match.Run(1);
        Assert.Equal(level, Reach(), 0.1f);
        Assert.Equal(MathF.Sign(sweep), match.Ask(() => MathF.Sign(Bone("weapon").Forward.Y)));

        float Reach() => match.Ask(() => Vector3.Distance(Bone("hand_L").Position, Bone("weapon").Position));
    }

    /// Neither when he changes the view, nor in his next life.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_flinches_at_a_hit_of_the_past(bool hasDied)
    {
        const float Jolt = 8;
        using var match = OnStage();
        match.Do(() =>
        {
            if (!hasDied) MatchRun.Manager.SetCameraMode(CameraMode.FPS);
            MatchRun.Me.damageHandler.EnableTakeDamage();
            MatchRun.Me.Damage(new() { damage = hasDied ? 50000 : 50, originalSource = MatchRun.Manager.Transform }, dontCheckCanfire: true);
        });
        match.Run(3);
        Assert.Equal(hasDied, !match.Ask(() => MatchRun.Me.IsAlive()));
        if (hasDied) match.World.Input.Script.Tap(Key.Enter);
        else match.Do(() => MatchRun.Manager.SetCameraMode(CameraMode.ThirdPerson));
        Quaternion? before = null;
        float widest = 0;
        for (int frame = 0; frame < 60; frame++)
        {
            match.World.Step(1f / 60);
            if (!match.Ask(() => MatchRun.Me.IsAlive() && Bone("chest").Object.ActiveInHierarchy)) continue;
            var chest = match.Ask(() => Bone("chest").LocalRotation);
            before ??= chest;
            widest = MathF.Max(widest, 2 * MathF.Acos(MathF.Min(1, MathF.Abs(Quaternion.Dot(before.Value, chest)))) * 180 / MathF.PI);
        }
        Assert.NotNull(before);
        Assert.InRange(widest, 0, Jolt);
    }

    [Fact]
    public void Each_foot_stands_on_its_own_step()
    {
        using var match = OnStage();
        match.Do(() =>
        {
            var step = new SceneObject("Step");
            step.Transform.Position = new(-5, Floor + 0.2f, 0);
            step.Add<BoxCollider>(box => box.Size = new(10, 0.4f, 10));
            MatchRun.Me.Transform.Position = new(0.3f, Floor + 0.4f, 0);
        });
        match.Run(1);
        var (left, right) = match.Ask(() => (Bone("foot_L").Position.Y, Bone("foot_R").Position.Y));
        Assert.Equal(0.4f, left - right, 0.1f);
    }

    [Fact]
    public void No_shot_passes_between_head_and_hips()
    {
        using var match = OnStage();
        match.Do(() =>
        {
            var bot = MatchRun.Manager.playerList.Values.First(player => player.IsAI);
            Transform head = Bone("head", bot), hips = Bone("hips", bot);
            for (float way = 0; way <= 1; way += 0.02f)
            {
                var aim = Vector3.Lerp(head.Position, hips.Position, way);
                var forward = bot.Transform.Forward;
                bool hits = World.Current.Physics.CastRay(aim + forward * 2, -forward, 4, LayerHolder.RayMask("laserSight"), out var hit);
                Assert.True(hits && hit.Collider!.Object.Root == bot.Object, $"A shot passes at {way:0.00} of the way");
            }
        });
    }

    static Transform Bone(string name, PlayerManager? player = null) =>
        (player ?? MatchRun.Me).playerViewManager.thirdPersonCharacter!.GetAllBelow<Transform>(hidden: true).First(bone => bone.Object.Name == name);

    /// The player alone on a wide floor high above the arena, seen from behind.
    static MatchRun OnStage()
    {
        var match = Play.Match().InPeace().Begin();
        match.Do(() =>
        {
            var floor = new SceneObject("Floor");
            floor.Transform.Position = new(0, Floor - 0.5f, 0);
            floor.Add<BoxCollider>(box => box.Size = new(400, 1, 400));
            (MatchRun.Me.Transform.Position, MatchRun.Me.Transform.Angles) = (new(0, Floor, 0), default);
            new NextCameraModeComand().Execute();
        });
        match.Run(1);
        return match;
    }
}
