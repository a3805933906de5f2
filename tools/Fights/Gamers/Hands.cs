/*
 * Turns wishes into key and mouse input for the world's script. Hold remembers which keys are down
 * and sends something just on a change, so that callers can repeat a wish in every frame. AimAt
 * adds an error to the direction of the foe and gives both to TurnTo, which goes a part of the way
 * in each call and so has to be called again and again.
 */
namespace Ferrowind.Fights;

/// A player's hands at keys and mouse. His aim is off at first, and gets better the longer he follows somebody.
sealed class Hands(PlayerManager me, Skill skill)
{
    const float CountsPerDegree = 10, ShortestSlip = 0.15f, LongestSlip = 0.35f, ChestHeight = 2.2f;

    readonly HashSet<Key> held = [];

    Vector2 error;
    double nextError, aimsSince;

    InputScript Script => me.World.Input.Script;
    RandomSource Random => me.World.Random;
    double Now => me.World.Time.Now;

    /// Else at chests, which are easier to hit.
    public bool AimsAtHeads { get; set; }

    public static Vector3 Chest(PlayerManager player) => player.Transform.Position + Vector3.UnitY * ChestHeight;

    public void Hold(Key key, bool on)
    {
        if (on && held.Add(key)) Script.Down(key);
        else if (!on && held.Remove(key)) Script.Up(key);
    }

    public void LetGo()
    {
        foreach (var key in held) Script.Up(key);
        held.Clear();
    }

    public void Tap(Key key) => Script.Tap(key);
    public void Jump() => Tap(Key.Space);

    public void Walk(int ahead, int aside, bool runs)
    {
        Hold(Key.W, ahead > 0);
        Hold(Key.S, ahead < 0);
        Hold(Key.A, aside < 0);
        Hold(Key.D, aside > 0);
        Hold(Key.LeftShift, runs);
    }

    /// Returns by how many degrees he is off, as far as he can tell.
    public float AimAt(PlayerManager foe, double since)
    {
        // A foe with another since gets a new error at once, not the one left from the last foe.
        if (Now > nextError || since != aimsSince)
        {
            // A middling player starts with 5 degrees, has 1.2 + 3.8 / 2 = 3.1 after 0.35 s, and
            // nears 1.2.
            float size = skill.LastError + (skill.FirstError - skill.LastError) * MathF.Pow(0.5f, (float)(Now - since) / skill.ErrorHalvesIn);
            error = new(Slip() * size, Slip() * size / 2);
            (nextError, aimsSince) = (Now + Random.Range(ShortestSlip, LongestSlip), since);
        }
        return TurnTo((AimsAtHeads ? foe.eyeTransform!.Position : Chest(foe)) - me.fpsCamera!.Transform.Position, error);
    }

    public float TurnTo(Vector3 way, Vector2 mistake = default)
    {
        var ahead = me.fpsCamera!.Transform.Forward;
        float yaw = Utility.ShortestTurn(Yaw(ahead), Yaw(way) + mistake.X), pitch = Pitch(way) + mistake.Y - Pitch(ahead);
        // For a middling player and a frame of 0.02 s, share is 0.18 and most is 8.4 degrees: 10
        // degrees off turns him by 1.8, 90 degrees off by 8.4 instead of 16.2.
        float time = me.World.Time.Delta, share = MathF.Min(1, skill.Sharpness * time), most = skill.FastestTurn * time;
        Script.Look(Math.Clamp(yaw * share, -most, most) * CountsPerDegree, Math.Clamp(pitch * share, -most, most) * CountsPerDegree);
        // Measured before this turn and with the mistake included, so it can be near 0 while he
        // aims beside the foe.
        return MathF.Sqrt(yaw * yaw + pitch * pitch);
    }

    /// Mostly small, seldom large.
    float Slip() => MathF.Sqrt(-2 * MathF.Log(Random.Range(float.Epsilon, 1f))) * MathF.Cos(Random.Range(0, MathF.Tau));

    static float Yaw(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
    static float Pitch(Vector3 way) => MathF.Atan2(way.Y, (way with { Y = 0 }).Length()) * 180 / MathF.PI;
}
