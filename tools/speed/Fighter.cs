/*
 * Drives the local player through scripted input. The first frame sets the mode and loads the
 * arena. After that, each frame with a player taps Enter at intervals while he is dead or hidden,
 * or else picks the nearest living foe, fights him if nothing blocks the line to his chest, and
 * otherwise hunts him along a planned path. Held keys, path and timers carry over between frames.
 */
namespace Ferrowind.Speed;

/// Plays a match in its window as a busy player would: hunts the nearest enemy, shoots at whom he sees and throws grenades.
/// The same seed gives the same fight.
sealed class Fighter : Component
{
    public const string SceneName = "Fight";
    const float Chest = 2.2f, NearCorner = 1.3f, OnTarget = 5, TooNear = 6, SharesPerSecond = 9, CountsPerDegree = 10;
    const float PlanEvery = 2, ThrowEvery = 5, AskEvery = 0.5f, DodgeEvery = 0.7f;

    readonly HashSet<Key> held = [];
    readonly List<Vector3> way = [];
    string arena = "";
    int corner;
    bool hasBegun;
    double nextPlan, nextThrow, nextAsk;

    static GameManager? Match => GameManager.Instance;

    public static void Register(World world, string arena)
    {
        GameContent.Start(world);
        world.Scenes.Define(SceneName, scene =>
        {
            LastingRoot.Build(scene);
            var fighter = scene.Add("Fighter");
            // The fighter loads the arena himself, and has to outlast this scene to play there.
            fighter.KeepAcrossScenes();
            fighter.Add<Fighter>(f => f.arena = arena);
        });
    }

    protected override void OnFrame()
    {
        if (!hasBegun)
        {
            hasBegun = true;
            GameModeManager.Instance!.SetGameMode(GameMode.DeathMatch);
            World.Scenes.Load(arena);
            return;
        }
        if (Match?.LocalPlayer is not { } me) return;
        if (!me.IsAlive() || me.isPlayerHidden)
        {
            // Goes through a copy, since Hold takes keys out of the set.
            foreach (var key in held.ToArray()) Hold(key, false);
            if (IsTime(ref nextAsk, AskEvery)) World.Input.Script.Tap(Key.Enter);
            return;
        }
        var eye = me.fpsCamera!.Transform;
        if (Nearest(me) is not { } foe) return;
        bool sees = !Physics.CastLine(eye.Position, Middle(foe), LayerHolder.RayMask("visibility"), out _);
        if (sees) Fight(eye, Middle(foe) - eye.Position);
        else Hunt(me, eye, foe);
        if (IsTime(ref nextThrow, ThrowEvery)) World.Input.Script.Tap(Key.G);
    }

    void Fight(Transform eye, Vector3 towards)
    {
        // Forgets the path, so that the next hunt plans afresh from where the fight ended.
        way.Clear();
        Hold(Key.MouseLeft, TurnTo(eye, towards) < OnTarget);
        // Changes sides every 0.7 s: at 1.5 s the quotient is cut to 2, which is even, so left.
        bool left = (int)(Time.Now / DodgeEvery) % 2 == 0;
        Hold(Key.A, left);
        Hold(Key.D, !left);
        Hold(Key.W, towards.Length() > TooNear);
    }

    void Hunt(PlayerManager me, Transform eye, PlayerManager foe)
    {
        Hold(Key.MouseLeft, false);
        Hold(Key.A, false);
        Hold(Key.D, false);
        var place = me.Transform.Position;
        if (way.Count == 0 || IsTime(ref nextPlan, PlanEvery))
        {
            corner = 0;
            World.Navigation.Path(place, foe.Transform.Position, way);
        }
        while (corner < way.Count && Flat(way[corner] - place).Length() < NearCorner) corner++;
        // The index check comes first, so TurnTo runs only while a corner is left. At 50 degrees
        // or more off, he turns without walking on.
        Hold(Key.W, corner < way.Count && TurnTo(eye, Flat(way[corner] - place)) < 50);
    }

    PlayerManager? Nearest(PlayerManager me) => Match!.playerList.Values
        .Where(other => other != me && other.IsAlive() && !other.isPlayerHidden)
        .MinBy(other => Vector3.Distance(other.Transform.Position, me.Transform.Position));

    /// Returns by how many degrees the view is off.
    float TurnTo(Transform eye, Vector3 towards)
    {
        float yaw = Utility.ShortestTurn(Yaw(eye.Forward), Yaw(towards)), pitch = Pitch(towards) - Pitch(eye.Forward);
        // Turns by a share of the error: at 60 frames a second 9 / 60 = 0.15, so 20 degrees off
        // give 30 counts. The cap at 1 keeps a frame longer than 1/9 s from asking for more than
        // the whole error.
        float counts = MathF.Min(1, SharesPerSecond * Time.Delta) * CountsPerDegree;
        World.Input.Script.Look(yaw * counts, pitch * counts);
        // This is the error before the turn just made: 3 and 4 degrees give 5, which is not yet
        // below OnTarget.
        return MathF.Sqrt(yaw * yaw + pitch * pitch);
    }

    /// <summary>
    /// Sends a key only when its state changes, so callers can repeat their wish every frame.
    /// </summary>
    void Hold(Key key, bool on)
    {
        if (on && held.Add(key)) World.Input.Script.Down(key);
        else if (!on && held.Remove(key)) World.Input.Script.Up(key);
    }

    /// <summary>
    /// Counts on from now, not from the time that was due, so a late frame brings no burst to catch
    /// up.
    /// </summary>
    bool IsTime(ref double next, float every)
    {
        if (Time.Now < next) return false;
        next = Time.Now + every;
        return true;
    }

    static Vector3 Middle(PlayerManager player) => player.Transform.Position + Vector3.UnitY * Chest;
    static Vector3 Flat(Vector3 v) => v with { Y = 0 };
    static float Yaw(Vector3 v) => float.RadiansToDegrees(MathF.Atan2(v.X, v.Z));
    static float Pitch(Vector3 v) => float.RadiansToDegrees(MathF.Atan2(v.Y, Flat(v).Length()));
}
