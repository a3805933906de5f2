namespace Ferrowind.Tests;

public sealed class SyncTests
{
    static PlayerManager Bot => MatchRun.Manager.playerList.Values.First(player => player.IsAI);

    [Fact]
    public void A_player_tells_where_he_looks_for_as_long_as_he_lives()
    {
        using var match = Play.Match().InPeace().Begin();
        var line = match.Ask(() => Connect(MatchRun.Me));
        line.isLocal = true;
        match.Do(() => MatchRun.Me.playerVerticalRotation!.Turn(-30));
        match.Run(1);
        Assert.InRange(line.pitches.Count, 15, 21);
        Assert.Equal(30, line.pitches[^1], 0.01f);
        match.Do(() => MatchRun.Me.MakePlayerDead(isHeadShot: false));
        int before = line.pitches.Count;
        match.Run(1);
        Assert.Equal(before, line.pitches.Count);
    }

    [Fact]
    public void A_copy_glides_to_where_its_player_is()
    {
        using var match = Play.Match().InPeace().Begin();
        var copy = match.Ask(() => Copied(Bot));
        var start = match.Ask(() => copy.Transform.Position);
        match.Do(() => copy.transformSync.Mediator!.SetTargetTransformData(start + Vector3.UnitX * 2, 0, 90));
        match.Run(0.1f);
        Assert.InRange(match.Ask(() => copy.Transform.Position.X) - start.X, 0.5f, 1.2f);
        match.Do(() => copy.transformSync.Mediator!.SetTargetTransformData(new(float.NaN, 0, 0), 0, 90));
        match.Run(3);
        Assert.Equal(start.X + 2, match.Ask(() => copy.Transform.Position.X), 0.01f);
        Assert.Equal(90, match.Ask(() => copy.Transform.Angles.Y), 0.1f);

        match.Do(() => copy.transformSync.Mediator!.SetTargetTransformData(start + Vector3.UnitY * 20, 0, 90)); // up a tower
        Assert.Equal(start.Y + 20, match.Ask(() => copy.Transform.Position.Y), 0.01f);
    }

    /// What was on its way at the moment of death brings nobody back, nor does a small step.
    [Theory]
    [InlineData(1, 5, false)]
    [InlineData(2.5f, 0.6f, false)]
    [InlineData(2.5f, 0.8f, true)]
    public void A_dead_copy_lives_again_once_it_moves(float secondsDead, float step, bool lives)
    {
        using var match = Play.Match().InPeace().Begin();
        var copy = match.Ask(() => Copied(Bot));
        match.Do(() => copy.MakePlayerDead(isHeadShot: false));
        match.Run(secondsDead);
        match.Do(() => copy.transformSync.Mediator!.SetTargetTransformData(copy.Transform.Position + Vector3.UnitX * step, 0));
        Assert.Equal(lives, copy.IsAlive());
    }

    /// His game tells his place all the time, here from the first seconds on, in which he can't have come back yet.
    [Fact]
    public void Who_comes_back_early_and_stands_still_lives_everywhere()
    {
        using var match = Play.Match().InPeace().Begin();
        var copy = match.Ask(() => Copied(Bot));
        var there = match.Ask(() => copy.Transform.Position + Vector3.UnitX * 3);
        match.Do(() => copy.MakePlayerDead(isHeadShot: false));
        for (int i = 0; i < 25; i++)
        {
            match.Do(() => copy.transformSync.Mediator!.SetTargetTransformData(there, 0));
            match.Run(0.1f);
        }
        Assert.True(copy.IsAlive());
    }

    /// Makes a bot what another computer's player is here.
    static PlayerManager Copied(PlayerManager bot)
    {
        bot.Object.Get<NavigationAgent>()!.Enabled = false;
        foreach (var participant in InterfaceHelper.GetInterfaceComponents<IPlayerParticipant>(bot)!) participant.IsAI = false;
        Connect(bot);
        return bot;
    }

    static Line Connect(PlayerManager player)
    {
        var line = player.Object.Add<Line>();
        TransformSyncMediator.CreateInstance(player.transformSync);
        return line;
    }

    sealed class Line : Component, ITransformSyncParticipant
    {
        public readonly List<float> pitches = [];
        public bool isLocal;

        public bool IsAI { get; set; }
        public bool RotationCompressed { get; set; }
        public TransformSyncMediator? Mediator { get; set; }

        public bool IsLocalPlayer() => isLocal;
        public void SendSyncData() { }
        public void SendSyncData(float verticalRotation) => pitches.Add(verticalRotation);
        public void SetTargetTransformData(Vector3 pos, Quaternion rot) { }
        public void SetTargetTransformData(Vector3 pos, float yRot) { }
        public void SetTargetTransformData(Vector3 pos, float xRot, float yRot) { }
    }
}
