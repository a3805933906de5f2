/*
 * Checks the card that explains a gift crate, or the gate in survival, when the player first has
 * to do with it. GoTo puts him at a chosen distance from a crate and Die kills a player; after
 * either the world has to run before the card is read, since the game reacts in its own steps.
 */
namespace Ferrowind.Tests;

public sealed class FirstMeetingTests
{
    static InstructionPanel Card => MainMenuManager.Instance.inGamePlayui.firstMeetings.panel;
    static CrateManager Crates => World.Current.Scenes.First<CrateManager>()!;

    /// Where nothing stands between him and the crate.
    static void GoTo(MatchRun match, int crate, float distance)
    {
        match.Do(() =>
        {
            var (me, place) = (MatchRun.Me.Transform, Crates.crateItems[crate].Transform.Position);
            // Twelve directions, half a radian apart from 0 to 5.5, lead nearly once around the
            // crate. The first whose line, 3 above the crate, hits nothing is taken; if all are
            // blocked, First throws and the test fails.
            var ways = Enumerable.Range(0, 12).Select(hour => new Vector3(MathF.Sin(hour * 0.5f), 0, MathF.Cos(hour * 0.5f)));
            me.Position = place + Vector3.UnitY * 0.3f
                + distance * ways.First(way => !match.World.Physics.CastLine(place + 3 * Vector3.UnitY, place + 3 * Vector3.UnitY + way * distance, ~0, out _));
            me.LookAt(place with { Y = me.Position.Y });
        });
        match.Run(0.5f);
    }

    /// <summary>
    /// Damage is enabled first, so that the death doesn't depend on whether the player can be hurt
    /// at this moment.
    /// </summary>
    static void Die(PlayerManager player)
    {
        player.damageHandler.EnableTakeDamage();
        player.playerHealth.TakeFullDamage();
    }

    [Fact]
    public void The_first_gift_crate_explains_itself_until_one_had_time_to_read_it()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(6);
        Assert.False(IsShown());
        GoTo(match, crate: 0, distance: 5);
        Assert.True(IsShown());
        match.Do(() => Die(MatchRun.Me));
        match.RunUntil(() => MatchRun.Me.IsAlive(), limit: 30);
        match.Run(1);
        Assert.False(IsShown()); // he may have appeared elsewhere
        GoTo(match, crate: 1, distance: 5);
        Assert.True(IsShown());
        // These four seconds are the time to read. The earlier showing was cut short by his death,
        // so it didn't count and the card came again at the second crate.
        match.Run(4);
        GoTo(match, crate: 1, distance: 1.9f);
        match.World.Input.Script.Tap(Key.E);
        match.Run(1);
        Assert.False(IsShown());
        GoTo(match, crate: 0, distance: 5);
        Assert.False(IsShown());

        bool IsShown() => match.Ask(() => Card.Object.ActiveInHierarchy);
    }

    [Fact]
    public void The_last_one_standing_is_told_where_to_go()
    {
        using var match = Play.Match(mode: GameMode.SurvivalMatch, minutes: 3).InPeace().Begin();
        match.Run(6);
        match.Do(() =>
        {
            foreach (var rival in MatchRun.Manager.playerList.Values.Where(player => player != MatchRun.Me).ToArray()) Die(rival);
        });
        match.Run(0.5f);
        Assert.Equal((true, match.World.Texts.Translate("UiFirstGate")), match.Ask(() => (Card.Object.ActiveInHierarchy, Card.title.Value)));
        match.Run(1);
        match.Do(() => MatchRun.Me.Transform.Position = match.World.Scenes.FindTag(Constants.GateTag)!.Transform.Position);
        match.Run(1);
        Assert.False(match.Ask(() => Card.Object.ActiveInHierarchy)); // he is through
    }
}
