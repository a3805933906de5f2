using Jitter2.Dynamics;
using Jitter2.LinearMath;
using JitterBody = Jitter2.Dynamics.RigidBody;

namespace Ferrowind.Engine.Physics;

/// A body while it moves freely: its part in the simulation, and the way from there to its object's place and back.
internal sealed class MovingBody
{
    const float Friction = 0.5f, Bounce = 0.1f;
    const float SpinLoss = 0.01f; // in each step; round things would roll for ever
    const float LimbLoss = 0.002f, LimbSpinLoss = 0.03f, LimbSpeedAtRest = 0.5f, LimbSpinAtRest = 1;
    const float Abyss = -500;
    static readonly TimeSpan RestBeforeSleep = TimeSpan.FromSeconds(0.5);

    readonly Jitter2.World world;
    readonly Transform transform;
    readonly List<Collider> carried = [];
    readonly List<Solid> solids = [];

    readonly Vector3 homePlace; // relative to the parent, when it was set free
    readonly Quaternion homeTurn;

    MassProperties weight;
    Vector3 scale;
    bool isMisshapen = true;
    Vector3? speedAfterHold;

    // of the object after the last step and the one before
    Vector3 place, lastPlace;
    Quaternion turn, lastTurn;

    // as left relative to the parent: anything else there has been written by the game
    Vector3 writtenPlace;
    Quaternion writtenTurn;
    int writtenVersion;

    public MovingBody(Jitter2.World world, RigidBody owner)
    {
        (this.world, Owner, transform) = (world, owner, owner.Transform);
        (homePlace, homeTurn) = (transform.LocalPosition, transform.LocalRotation);
        for (var above = transform.Parent; above is not null; above = above.Parent) Depth++;
        Inner = world.CreateRigidBody();
        Inner.Friction = Friction;
        Inner.Restitution = Bounce;
        Inner.Damping = (0, SpinLoss);
        Inner.DeactivationTime = RestBeforeSleep;
        TakePose();
    }

    public RigidBody Owner { get; }
    public JitterBody Inner { get; }

    /// How many parents it has: they are placed first.
    public int Depth { get; }

    /// Joined to another: bodies of one ragdoll pass through each other.
    public bool IsJoined { get; private set; }

    /// The collider that speaks for it when it flies into something.
    public Collider? Skin => carried.Count > 0 ? carried[0] : null;

    /// A ball of this radius fits into it.
    public float Girth { get; private set; }

    /// It moves so far in a step, for its size, that it could pass a thin wall or floor.
    public bool OutrunsItself => !IsJoined && Owner.Velocity.Length() * Clock.PhysicsStep > Girth / 2;

    public Vector3 CentreOfMass => transform.Position + Vector3.Transform(weight.Centre, transform.Rotation);

    public void Carry(Collider collider)
    {
        carried.Add(collider);
        isMisshapen = true;
    }

    public void Drop(Collider collider)
    {
        carried.Remove(collider);
        isMisshapen = true;
    }

    public void Reshape() => isMisshapen = true;

    // ---- Before a step

    public void Prepare()
    {
        if (isMisshapen || Vector3.DistanceSquared(scale, transform.WorldScale) > 1e-6f * scale.LengthSquared()) MakeShapes();
        if (!IsWhereWritten) TakePose();
        (lastPlace, lastTurn) = (place, turn);
        bool isLost = place.Y < Abyss; // fallen out of the world: there it stays
        if (isLost && Owner.Velocity != default) Owner.Velocity = default;
        Inner.AffectedByGravity = Owner.Gravity && !isLost;
        Owner.HandOver(Inner);
    }

    void TakePose()
    {
        (place, turn) = (transform.Position, transform.Rotation);
        (lastPlace, lastTurn) = (place, turn);
        Inner.Position = CentreOfMass;
        Inner.Orientation = turn;
        Inner.SetActivationState(true);
        NotePose();
    }

    void MakeShapes()
    {
        isMisshapen = false;
        scale = transform.WorldScale;
        Inner.ClearShapes(MassInertiaUpdateMode.Preserve);
        solids.Clear();
        foreach (var collider in carried) collider.AddSolids(default, solids);
        for (int i = 0; i < solids.Count; i++) solids[i] = solids[i].From(transform.Position, transform.Rotation);

        weight = MassProperties.Of(solids);
        Girth = float.MaxValue;
        foreach (var solid in solids)
        {
            var size = solid.Around().Size;
            Girth = MathF.Min(Girth, MathF.Min(size.X, MathF.Min(size.Y, size.Z)) / 2);
            Inner.AddShape(new SolidShape(solid.From(weight.Centre, Quaternion.Identity)), MassInertiaUpdateMode.Preserve);
        }
        Inner.SetMassInertia(weight.Inertia * Owner.Mass, Owner.Mass);
        TakePose();
    }

    /// Joints never quite rest by themselves: limbs lose speed and fall asleep sooner.
    public void Join()
    {
        IsJoined = true;
        Inner.Damping = (LimbLoss, LimbSpinLoss);
        Inner.DeactivationThreshold = (LimbSpinAtRest, LimbSpeedAtRest);
    }

    /// Does something while the body stands elsewhere.
    public void PoseFor(Vector3 place, Quaternion turn, Action action)
    {
        var (position, orientation) = (Inner.Position, Inner.Orientation);
        Inner.Position = place + Vector3.Transform(weight.Centre, turn);
        Inner.Orientation = turn;
        action();
        (Inner.Position, Inner.Orientation) = (position, orientation);
    }

    /// Stops it for this step at a point of its way; then it goes on at another speed.
    public void Hold(Vector3 way, Vector3 speedAfter)
    {
        Inner.Position += (JVector)way;
        Inner.Velocity = JVector.Zero;
        speedAfterHold = speedAfter;
    }

    // ---- After a step

    public void Follow()
    {
        Owner.TakeOver(Inner);
        if (speedAfterHold is { } speed) Owner.Velocity = speed;
        speedAfterHold = null;
        if (Inner.IsActive)
        {
            turn = Inner.Orientation;
            place = Inner.Position - Vector3.Transform(weight.Centre, turn);
            Write(place, turn);
        }
        else if (transform.Version != writtenVersion)
        {
            Write(place, turn); // a parent has moved
        }
    }

    public void ShowBetweenSteps(float part)
    {
        if (HasMoved) Write(Vector3.Lerp(lastPlace, place, part), Quaternion.Slerp(lastTurn, turn, part));
    }

    public void ShowLastStep()
    {
        if (HasMoved) Write(place, turn);
    }

    bool HasMoved => (place != lastPlace || turn != lastTurn) && IsWhereWritten;

    bool IsWhereWritten => transform.LocalPosition == writtenPlace && transform.LocalRotation == writtenTurn;

    void Write(Vector3 place, Quaternion turn)
    {
        transform.Position = place;
        transform.Rotation = turn;
        NotePose();
    }

    void NotePose() => (writtenPlace, writtenTurn, writtenVersion) = (transform.LocalPosition, transform.LocalRotation, transform.Version);

    /// Bones go back to where they were: what animates them next needn't write all of their pose.
    public void Remove()
    {
        if (IsJoined) (transform.LocalPosition, transform.LocalRotation) = (homePlace, homeTurn);
        foreach (var touching in Inner.Connections) touching.SetActivationState(true);
        world.Remove(Inner);
    }
}
