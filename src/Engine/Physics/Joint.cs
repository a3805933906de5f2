using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;
using JitterBody = Jitter2.Dynamics.RigidBody;

namespace Ferrowind.Engine.Physics;

/// Ties the body on its object to another, at its object's place: a bone of a ragdoll to the one above. Angles are degrees
/// from the pose that the two had when the joint was created.
public sealed class Joint : Component
{
    Vector3 restPlace;
    Quaternion restTurn;
    bool hasRest;

    [NotCopied] readonly List<Constraint> constraints = [];
    [NotCopied] MovingBody? joined, joinedTo;
    [NotCopied] RigidBody? body;

    public RigidBody? To { get; set; }

    /// Along the bone, or for a hinge the line about which it bends; in the object's own axes.
    public Vector3 Axis { get; set; } = Vector3.UnitY;

    /// How far the bone may lean to any side, and turn about itself either way.
    public float Cone { get; set; } = 45;
    public float Twist { get; set; } = 20;

    /// With Least below Most it is a hinge that bends between the two.
    public float Least { get; set; }
    public float Most { get; set; }

    protected override void OnCreate() => TakeRest();

    void TakeRest()
    {
        if (hasRest || To.Live() == null) return;
        hasRest = true;
        var to = To!.Transform;
        restPlace = Vector3.Transform(Transform.Position - to.Position, Quaternion.Conjugate(to.Rotation)) / to.WorldScale.X;
        restTurn = Quaternion.Conjugate(to.Rotation) * Transform.Rotation;
    }

    protected override void OnEnable() => World.Physics.Simulation.Add(this);

    protected override void OnDisable()
    {
        World.Physics.Simulation.Remove(this);
        Disconnect();
    }

    /// Ties the two as soon as both move. Their constraints go with either body.
    internal void Connect(Jitter2.World world)
    {
        body ??= Object.Get<RigidBody>();
        var (own, other) = (body.Live()?.Moving, To.Live()?.Moving);
        if (own != null && other != null && (own != joined || other != joinedTo)) Connect(world, own, other);
    }

    void Connect(Jitter2.World world, MovingBody own, MovingBody other)
    {
        TakeRest();
        Disconnect();
        (joined, joinedTo) = (own, other);
        own.Join();
        other.Join();

        // the limits count from the rest pose: both take it for a moment
        var to = other.Owner.Transform;
        var turn = to.Rotation * restTurn;
        var place = to.Position + Vector3.Transform(restPlace * to.WorldScale.X, to.Rotation);
        own.PoseFor(place, turn, () => Tie(world, other.Inner, own.Inner, place, Vector3.Transform(Axis, turn)));
    }

    void Tie(Jitter2.World world, JitterBody other, JitterBody own, Vector3 place, Vector3 axis)
    {
        Make<BallSocket>().Initialize(place);
        if (Least < Most)
        {
            Make<HingeAngle>().Initialize(axis, AngularLimit.FromDegree(Least, Most));
            return;
        }
        Make<ConeLimit>().Initialize(axis, AngularLimit.FromDegree(0, Cone));
        Make<TwistAngle>().Initialize(axis, axis, AngularLimit.FromDegree(-Twist, Twist));

        T Make<T>() where T : Constraint, new()
        {
            var constraint = world.CreateConstraint<T>(other, own);
            constraints.Add(constraint);
            return constraint;
        }
    }

    void Disconnect()
    {
        if (joined is { Inner.IsValid: true } && joinedTo is { Inner.IsValid: true })
            foreach (var constraint in constraints) joined.Inner.World.Remove(constraint);
        constraints.Clear();
        joined = joinedTo = null;
    }
}
