namespace Ferrowind;

/// The legs of a bot, and where it faces while it doesn't aim: to the enemy in sight, else ahead, or into the open where it stands.
public sealed class BotNavigation : Component
{
    const float TurnSpeed = 9, FastestTurn = 420, Walking = 1, Arrived = 1, SecondsBetweenGlances = 1.2f, Sight = 40, EyeHeight = 3, JumpSpeed = 7,
        Patience = 1.5f, Storey = 2.5f, SecondsBelow = 6;
    const int Directions = 8;

    public NavigationAgent agent = null!;
    public BaseScript myBaseScript = null!;

    Vector3 goal, openView;
    double nextGlance, staysBelowUntil;
    float still, below, pace = 1;
    bool isLow;
    [NotCopied] Crossing? link;

    public bool IsOn => agent.Enabled;
    public bool IsOnLink => agent.OnLink;

    /// Both hands on the rungs.
    public bool IsClimbing => agent is { Enabled: true, Link.Kind: CrossingKind.Ladder };

    /// It is there, not on the floor below, or gets no nearer.
    public bool HasArrived => still > Patience || IsThere(goal - Transform.Position);

    /// It has just come down from there, and would look as if it couldn't make up its mind.
    public bool HasJustLeft(Vector3 place) => Time.Now < staysBelowUntil && place.Y > below + Storey;

    PlayerManager Player => myBaseScript.playerManager;

    public void Enable()
    {
        agent.Enabled = true;
        Stand();
    }

    public void Disable() => agent.Enabled = false;

    /// Nobody walks far with bent knees.
    public void GoTo(Vector3 place, float speed)
    {
        agent.Speed = speed * pace;
        GoTo(place);
    }

    public void Stand() => GoTo(Transform.Position);
    public void IncreaseSpeedBy(float percent) => pace *= 1 + percent / 100;

    public void Crouch(bool on)
    {
        if (isLow != on) Player.Crouching(isLow = on);
    }

    public void Jump()
    {
        agent.Jump(JumpSpeed);
        Player.Jump();
    }

    protected override void OnFrame()
    {
        if (agent.Link != link) Cross(agent.Link);
        still = IsOnLink || agent.Velocity.LengthSquared() > Walking * Walking ? 0 : still + Time.Delta;
        if (!agent.Enabled || myBaseScript.headLookScript.IsAiming) return;
        var ahead = agent.Velocity;
        if (IsClimbing) ahead = Rungs(link!.Value);
        else if (myBaseScript.SeesTarget) ahead = TowardsEnemy(); // its gun may still be behind the corner
        else if (ahead.LengthSquared() < Walking * Walking) ahead = LookAround();
        else nextGlance = 0;
        if (ahead == default) return;
        float yaw = Transform.Angles.Y, most = FastestTurn * Time.Delta;
        float turn = Utility.ShortestTurn(yaw, MathF.Atan2(ahead.X, ahead.Z) * 180 / MathF.PI) * MathF.Min(1, TurnSpeed * Time.Delta);
        Transform.Angles = new(0, yaw + Math.Clamp(turn, -most, most), 0);
    }

    void GoTo(Vector3 place)
    {
        Crouch(false);
        (goal, still) = (place, 0);
        (agent.Destination, agent.StoppingDistance, agent.Stopped) = (place, 0, false);
    }

    void Cross(Crossing? next)
    {
        if (link is { Kind: CrossingKind.Ladder }) Player.Climbing(false);
        link = next;
        if (link is { Kind: CrossingKind.Ladder }) Player.Climbing(true);
        else if (link != null) Player.Jump();
        if (link is { } way && way.From.Y > way.To.Y + Storey) (below, staysBelowUntil) = (way.To.Y, Time.Now + SecondsBelow);
    }

    static bool IsThere(Vector3 left) => MathF.Abs(left.Y) < Storey && left.X * left.X + left.Z * left.Z < Arrived * Arrived;

    static Vector3 Rungs(in Crossing ladder) => (ladder.To.Y > ladder.From.Y ? ladder.To - ladder.From : ladder.From - ladder.To) with { Y = 0 };

    Vector3 TowardsEnemy() =>
        myBaseScript.targetTransform is { } enemy ? FastImplementations.GetNormalize((enemy.Position - Transform.Position) with { Y = 0 }) : default;

    /// Now and then another of the far views, rather towards the enemy. Nobody wants to look at a wall.
    Vector3 LookAround()
    {
        if (Time.Now < nextGlance || BotController.Instance is not { } controller) return openView;
        nextGlance = Time.Now + SecondsBetweenGlances * World.Random.Range(0.5f, 1.5f);
        var towardsEnemy = TowardsEnemy();
        float farthest = 0, aside = World.Random.Range(0f, 1f);
        for (int i = 0; i < Directions; i++)
        {
            var (sin, cos) = MathF.SinCos((i + aside) * MathF.Tau / Directions);
            var way = new Vector3(sin, 0, cos);
            float view = Physics.CastRay(Transform.Position + new Vector3(0, EyeHeight, 0), way, Sight, controller.SightMask, out var hit)
                ? hit.Distance : Sight;
            view *= World.Random.Range(0.4f, 1f) * (1.5f + Vector3.Dot(way, towardsEnemy));
            if (view > farthest) (farthest, openView) = (view, way);
        }
        return openView;
    }
}
