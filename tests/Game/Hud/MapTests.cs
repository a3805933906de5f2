/*
 * Checks the map of a match, small and large, and the icons on it. The tests press keys or move
 * the mouse through the input script, let the world run so that the map can follow, and read it
 * inside Ask. ToMap turns a place in the world into one on the map, counted from the map's middle,
 * and so tells how far the map has moved or turned. Icon finds what stands for a thing by that
 * thing's name.
 */
namespace Ferrowind.Tests;

public sealed class MapTests
{
    static bl_MiniMap Map => InGamePlayUi.Instance.minimap;

    [Fact]
    public void The_map_comes_nearer_and_goes_away_by_keys_and_remembers_it()
    {
        using var match = Play.Match().Begin();
        float before = match.Ask(() => Map.height);
        Assert.True(Press(Key.Minus) > before);
        // One press of each key has to cancel the other exactly, and the saved height has to be
        // the one after the last press.
        Assert.Equal(before, Press(Key.Equals));
        Assert.Equal(before, match.Ask(() => match.World.Preferences.GetFloat("MinimapCameraHeight", 0)));

        float Press(Key key)
        {
            match.World.Input.Script.Tap(key);
            match.Run(0.2f);
            return match.Ask(() => Map.height);
        }
    }

    [Fact]
    public void The_large_map_shows_the_whole_arena_and_follows_the_hand_until_it_is_small_again()
    {
        using var match = Play.Match().Begin();
        var input = match.World.Input.Script;
        match.Run(1);
        var small = Spot();
        input.Tap(Key.M);
        match.Run(3);
        // A place is on the map while both its coordinates, counted from the middle, are less than
        // half the map's size. With a size of 600 that is anything between -300 and 300.
        var (corner, edge) = match.Ask(() => (Map.ToMap(new(65, 0, 65)), Map.MItemUIRoot.Size / 2));
        Assert.True(MathF.Abs(corner.X) < edge.X && MathF.Abs(corner.Y) < edge.Y, $"The corner lies at {corner}.");

        var before = Spot();
        input.Down(Key.LeftAlt);
        input.Point(640, 360);
        match.Run(0.1f);
        input.Down(Key.MouseLeft);
        match.Run(0.1f);
        // Twenty small steps carry the hand from 640 to 740. The map has to follow by about these
        // 100; the range leaves room for the start of the drag and for movement of its own.
        for (int i = 1; i <= 20; i++)
        {
            input.Point(640 + 5 * i, 360);
            match.Run(0.02f);
        }
        input.Up(Key.MouseLeft);
        input.Up(Key.LeftAlt);
        match.Run(2);
        Assert.InRange(Spot().X - before.X, 80, 120);

        input.Tap(Key.M);
        match.Run(3);
        // Back to the small map, the middle of the arena has to lie where it was at first, so the
        // drag has left nothing behind.
        Assert.InRange(Vector2.Distance(small, Spot()), 0, 1);

        Vector2 Spot() => match.Ask(() => Map.ToMap(Vector3.Zero));
    }

    [Fact]
    public void Escape_puts_the_large_map_away_before_it_opens_the_options()
    {
        using var match = Play.Match().Begin();
        match.Run(1);
        match.World.Input.Script.Tap(Key.M);
        match.Run(0.2f);
        Assert.Equal((true, false), See());
        Assert.Equal((false, false), Escape());
        Assert.Equal((false, true), Escape());

        (bool Map, bool Options) See() => match.Ask(() => (Map.isFullScreen, MainMenuManager.Instance.optionMenuPanel.Object.Active));

        (bool Map, bool Options) Escape()
        {
            match.World.Input.Script.Tap(Key.Escape);
            match.Run(0.2f);
            return See();
        }
    }

    /// Opened in one view and left open while he goes on to others: V leads from his eyes over his shoulder to the top, and back.
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void No_cross_hair_lies_over_the_large_map(int viewsBefore)
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(8);
        Press(Key.V, viewsBefore);
        Press(Key.M);
        // Three presses of V lead through all the views and back to the one in which the map was
        // opened, so each view is seen with the map over it.
        for (int view = 0; view < 3; view++)
        {
            Assert.False(HasCrossHair());
            Press(Key.V);
        }
        // One more press, so that the map closes in another view than it was opened in. The cross
        // hair has to go by the present view: it returns unless he looks from the top.
        Press(Key.V);
        Press(Key.M);
        Assert.Equal(match.Ask(() => CameraManager.Instance!.cameraMode) != CameraMode.TopView, HasCrossHair());

        void Press(Key key, int times = 1)
        {
            for (int i = 0; i < times; i++)
            {
                match.World.Input.Script.Tap(key);
                match.Run(1);
            }
        }

        bool HasCrossHair() => match.Ask(() => match.World.Scenes.Find("Aim") is { ActiveInHierarchy: true });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_begins_a_life_behind_the_large_map(bool isNewRound)
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(8);
        match.World.Input.Script.Tap(Key.M);
        match.Run(1);
        if (isNewRound) match.Do(() => GameModeManager.Instance!.EndRoundBeforeTimeCompletion());
        else match.Do(() => MatchRun.Me.playerHealth.TakeFullDamage());
        match.Run(3);
        // Enter brings a dead player back. After the end of a round RunUntil waits for the display
        // of the next one.
        match.World.Input.Script.Tap(Key.Enter);
        match.RunUntil(() => InGamePlayUi.Instance.Object.ActiveInHierarchy, 25);
        Assert.False(match.Ask(() => Map.isFullScreen));
    }

    [Fact]
    public void North_stays_up_when_one_asks_for_it()
    {
        using var match = Play.Match().Begin();
        match.Run(1);
        match.World.Input.Script.Tap(Key.N);
        match.Run(0.2f);
        for (int turn = 0; turn < 2; turn++)
        {
            match.World.Input.Script.Look(500, 0);
            match.Run(0.5f);
            var (north, middle) = match.Ask(() => (Map.ToMap(new(0, 0, 30)), Map.ToMap(Vector3.Zero)));
            // A point 30 to the north has to lie straight above the middle, with the same X and a
            // larger Y, however far the player has turned.
            Assert.Equal(0, north.X - middle.X, 0.1);
            Assert.True(north.Y > middle.Y);
        }
    }

    [Fact]
    public void Who_has_left_with_the_large_map_open_begins_the_next_match_with_the_small_one()
    {
        using var match = Play.Match().Begin();
        match.Run(1);
        var small = match.Ask(() => Map.MMUIRoot.SizeDelta);
        match.World.Input.Script.Tap(Key.M);
        match.Run(2);
        Assert.NotEqual(small, match.Ask(() => Map.MMUIRoot.SizeDelta));
        // Set up for a player while it is still large, as a next match would do, the map has to
        // become small and take its first size again.
        match.Do(() => Map.SetMinimap(MatchRun.Me.Transform));
        Assert.Equal((false, small), match.Ask(() => (Map.isFullScreen, Map.MMUIRoot.SizeDelta)));
    }

    [Fact]
    public void What_is_far_away_sticks_to_the_edge_or_to_the_ring()
    {
        using var match = Play.Match().Begin();
        var thing = match.Ask(() =>
        {
            var far = new SceneObject("Thing");
            // At 200 to his right it lies far outside what the map covers, so the icon has to be
            // held at the border.
            far.Transform.Position = MatchRun.Me.Transform.Position + MatchRun.Me.Transform.Right * 200;
            far.Add<bl_MiniMapItem>();
            return far;
        });
        match.Run(1);
        var (size, edge) = match.Ask(() => (Map.MMUIRoot.Size.Y, Map.MItemUIRoot.Size.Y / 2));
        // On the square map the icon stops 6 inside the edge: for a half size of 100 at 94. With
        // the compass it sits on the ring, half a unit outside: for a size of 200 at 200 / 2 + 0.5
        // = 100.5.
        Assert.Equal(edge - 6, Place().X, 0.1);
        match.Do(() => Map.useCompassRotation = true);
        match.Run(0.1f);
        Assert.Equal(size / 2 + 0.5f, Place().X, 0.1);
        match.Do(() => thing.DestroyNow());
        match.Run(0.1f);
        Assert.Null(match.Ask(() => Icon("Thing")));

        Vector2 Place() => match.Ask(() => ((RectTransform)Icon("Thing")!.Transform).Anchored);
    }

    [Fact]
    public void A_placed_bomb_is_on_the_map_until_its_key_sets_it_off()
    {
        using var match = Play.Match().Begin();
        match.Run(1);
        // Null means that no icon has been made yet. After the blast the icon still exists but is
        // inactive, so the last check expects false and not null.
        Assert.Equal((false, null), See());
        match.Do(() =>
        {
            var me = MatchRun.Me;
            me.Object.Get<RemoteBombs>()!.Place(me.weaponManager.currentWeapon!, me.Transform.Position + 20 * me.Transform.Forward);
        });
        match.Run(0.2f);
        Assert.Equal((true, true), See());
        match.World.Input.Script.Tap(Key.B);
        match.Run(1.5f);
        Assert.Equal((false, false), See());

        (bool Button, bool? Icon) See() => match.Ask(() => (InGamePlayUi.Instance.detonateButton.Active, Icon("RemoteBomb")?.Object.Active));
    }

    [Theory]
    [InlineData(GameMode.SurvivalMatch, true)]
    [InlineData(GameMode.DeathMatch, false)]
    public void The_gate_is_on_the_map_where_players_may_open_it(GameMode mode, bool shows)
    {
        using var match = Play.Match(mode: mode).Begin();
        string gate = match.Ask(() => match.World.Scenes.First<GateController>()!.Name);
        // The icon has to exist in both modes; only whether it is active differs.
        Assert.Equal(shows, match.Ask(() => Icon(gate)!.Object.Active));
    }

    /// <summary>
    /// Hidden icons are searched too, so that a test can tell an inactive icon from none at all,
    /// which gives null.
    /// </summary>
    static bl_IconItem? Icon(string name) => Map.MItemUIRoot.Object.GetAllBelow<bl_IconItem>(hidden: true).FirstOrDefault(icon => icon.Name == name);
}
