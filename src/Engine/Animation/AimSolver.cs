namespace Ferrowind.Engine.Animation;

/// Turns a chain of bones after the animation, so that an object at its end points at a target.
public sealed class AimSolver : Component, IAnimated
{
    const int Rounds = 3; // turning the chain moves the aimed object, too

    public Transform? Aimed, Target;

    /// The aimed object's own direction that is to point at the target.
    public Vector3 Axis = Vector3.UnitZ;

    /// The aimed object's own direction that is kept upwards, as far as PoleWeight tells.
    public Vector3 PoleAxis = Vector3.UnitY;

    /// 0 leaves the animation as it is, 1 aims exactly.
    public float Weight = 1, PoleWeight;

    /// The bones that share the turn, from the body outwards.
    public IReadOnlyList<Transform> Chain = [];

    [NotCopied] bool hasJoined;

    /// Aims at once.
    public void Solve()
    {
        if (Aimed == null || Target == null) return;
        var animated = Aimed.DirectionToWorld(Axis);
        for (int round = 0; round < Rounds; round++)
        {
            var wanted = Target.Position - Aimed.Position;
            if (wanted == Vector3.Zero) return;
            if (round == 1 && PoleWeight > 0) Level(wanted);
            TurnChain(Axis, Vector3.Transform(animated, Part(Between(animated, wanted), Weight)), 1);
        }
    }

    protected override void OnEnable()
    {
        if (!hasJoined) World.Animations.Add(this);
        hasJoined = true;
    }

    void IAnimated.Advance(float seconds)
    {
        if (Enabled && Object.ActiveInHierarchy) Solve();
    }

    void Level(Vector3 forward)
    {
        var up = Vector3.UnitY - forward * (forward.Y / forward.LengthSquared());
        if (up.LengthSquared() > 1e-4f) TurnChain(PoleAxis, up, PoleWeight);
    }

    /// Each bone takes an equal share of what is left.
    void TurnChain(Vector3 axis, Vector3 wanted, float weight)
    {
        for (int i = 0; i < Chain.Count; i++)
        {
            var bone = Chain[i];
            var turn = Between(Aimed!.DirectionToWorld(axis), wanted);
            bone.Rotation = Quaternion.Normalize(Part(turn, weight / (Chain.Count - i)) * bone.Rotation);
        }
    }

    static Quaternion Part(Quaternion turn, float weight) => Quaternion.Slerp(Quaternion.Identity, turn, Math.Clamp(weight, 0, 1));

    /// The shortest turn from one direction to another.
    static Quaternion Between(Vector3 from, Vector3 to)
    {
        (from, to) = (Vector3.Normalize(from), Vector3.Normalize(to));
        var halfway = from + to;
        if (halfway.LengthSquared() < 1e-8f) return Opposite(from);
        halfway = Vector3.Normalize(halfway);
        return new(Vector3.Cross(from, halfway), Vector3.Dot(from, halfway));
    }

    /// Half a turn, about the upright where possible.
    static Quaternion Opposite(Vector3 direction)
    {
        var upright = MathF.Abs(direction.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX;
        return new(Vector3.Normalize(upright - direction * Vector3.Dot(upright, direction)), 0);
    }
}
