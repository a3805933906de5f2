namespace Ferrowind.Tests;

public sealed class SurvivalTests
{
    static bool IsRoundOver => MainMenuManager.Instance.scoreboardPanel.Object.ActiveInHierarchy;
    static bool HasCrossHair => World.Current.Scenes.Find("Cross") != null;
    static GateController Gate => MazeManager.Instance!._currentMaze!.gate!;

    [Fact]
    public void The_last_one_standing_leaves_through_the_gate_and_wins()
    {
        using var match = Play.Match(mode: GameMode.SurvivalMatch, minutes: 3).Begin();
        match.Run(6);
        match.Do(() => Enter(MatchRun.Me)); // too early
        match.Run(0.5f);
        Assert.False(match.Ask(() => Gate.isGateOpened));

        match.Do(() =>
        {
            Enter(MatchRun.Me, 20);
            foreach (var rival in MatchRun.Manager.playerList.Values.Where(player => player != MatchRun.Me).ToArray()) Kill(rival);
        });
        match.Run(10);
        Assert.Equal(1, match.Ask(() => MatchRun.Manager.playerList.Values.Count(player => player.IsAlive()))); // nobody comes back
        int told = 0;
        match.Do(() =>
        {
            MatchRun.Me.wonRound += () => told++;
            Enter(MatchRun.Me);
        });
        match.RunUntil(() => Gate.isGateOpened, 1);
        Assert.Equal(2, told); // before the gate moves, and after
        Assert.True(match.Ask(() => InGamePlayUi.Instance.dMRoundCountDowntext.Object.ActiveInHierarchy));
        match.RunUntil(() => IsRoundOver, 10);
        Assert.False(match.Ask(() => HasCrossHair));
        Assert.Equal((1, 1), match.Ask(() => (DataManager.Instance.Gamedata.Victories, DataManager.Instance.Gamedata.GamesPlayed)));
        match.RunUntil(() => !IsRoundOver, 25);
        match.Run(2);
        Assert.False(match.Ask(() => Gate.isGateOpened));
        Assert.Equal(8, match.Ask(() => MatchRun.Manager.playerList.Values.Count(player => player.IsAlive())));
        Assert.True(match.Ask(() => HasCrossHair));
    }

    [Fact]
    public void Who_waits_in_the_gate_wins_as_the_last_opponent_falls()
    {
        using var match = Play.Match(mode: GameMode.SurvivalMatch, minutes: 3).InPeace().Begin();
        match.Run(6);
        match.Do(() => Enter(MatchRun.Me));
        match.Run(1);
        Assert.False(match.Ask(() => MatchRun.Me.HasWonRound()));
        match.Do(() =>
        {
            foreach (var rival in MatchRun.Manager.playerList.Values.Where(player => player != MatchRun.Me).ToArray()) Kill(rival);
        });
        match.RunUntil(() => MatchRun.Me.HasWonRound() && Gate.isGateOpened, 0.5f);
    }

    /// There is no ground behind a gate.
    [Theory]
    [InlineData("RuinMaze")]
    [InlineData("IceworldMaze")]
    [InlineData("OilfactoryMaze")]
    public void The_winner_who_walks_on_stays_in_the_open_gate(string arena)
    {
        using var match = Play.Match(arena, GameMode.SurvivalMatch, minutes: 3).InPeace().Begin();
        match.Run(6);
        match.Do(() =>
        {
            foreach (var rival in MatchRun.Manager.playerList.Values.Where(player => player != MatchRun.Me).ToArray()) Kill(rival);
            var gate = Gate.Transform;
            (MatchRun.Me.Transform.Position, MatchRun.Me.Transform.Rotation) = (gate.Position - gate.Forward * 5 + Vector3.UnitY * 0.3f, gate.Rotation);
        });
        match.Run(1);
        match.World.Input.Script.Down(Key.W);
        match.RunUntil(() => Gate.isGateOpened, 3);
        match.Run(5);
        Assert.InRange(match.Ask(() => MatchRun.Me.Transform.Position.Y - Gate.Transform.Position.Y), -0.2f, 1);
        Assert.True(match.Ask(() => MatchRun.Me.IsAlive()));
    }

    [Fact]
    public void The_dead_see_the_winner_cheer_until_the_next_round()
    {
        using var match = Play.Match(mode: GameMode.SurvivalMatch, minutes: 3).InPeace().Begin();
        match.Run(6);
        var winner = match.Ask(() => MatchRun.Manager.playerList.Values.Last(player => player.IsAI));
        match.Do(() =>
        {
            foreach (var player in MatchRun.Manager.playerList.Values.Where(player => player != winner).ToArray()) Kill(player);
            Enter(winner);
        });
        match.Run(2);
        Assert.True(Cheers());
        match.RunUntil(() => IsRoundOver, 10);
        match.RunUntil(() => !IsRoundOver, 25);
        match.Run(2);
        Assert.False(Cheers());

        bool Cheers() => match.Ask(() => winner.playerViewManager.thirdPersonAnimationController!.animator.State(0) == Animator.Id("LegsLayer.Win"));
    }

    [Fact]
    public void A_round_without_survivors_is_over()
    {
        using var match = Play.Match(mode: GameMode.SurvivalMatch, minutes: 3).Begin();
        match.Run(6);
        match.Do(() =>
        {
            foreach (var player in MatchRun.Manager.playerList.Values.ToArray()) Kill(player);
        });
        match.RunUntil(() => IsRoundOver, 5);
    }

    static void Kill(PlayerManager player)
    {
        player.damageHandler.EnableTakeDamage();
        player.Damage(new() { damage = 5000, originalSource = MatchRun.Manager.playerList.Values.First(other => other != player).Transform });
    }

    /// Into the gate, or so many units before it.
    static void Enter(PlayerManager player, float before = 0)
    {
        var trigger = player.World.Scenes.FindTag(Constants.GateTag)!.Transform.Position;
        player.Transform.Position = trigger + Vector3.Normalize(-trigger with { Y = 0 }) * before;
    }
}
