namespace Ferrowind;

/// Whoever stands in it climbs.
public sealed class Ladder : Component
{
    const float SecondsOfGrip = 1, Facing = 0.7f, JumpReach = 1.6f, OntoRoof = 0.5f;
    const float RoomForBody = 0.9f, Reach = 2, LowestEdge = 1.2f, BetweenLooks = 0.2f;

    public Transform ladderTop = null!, ladderBottom = null!;

    playercontroller? controller;
    float sinceContact;

    /// It is climbed far enough from the wall that one passes the edge above on the way down.
    protected override void OnStart()
    {
        var ahead = Transform.Forward;
        float room = Reach;
        for (float below = BetweenLooks / 2; below < LowestEdge; below += BetweenLooks)
            if (Physics.CastRay(ladderTop.Position - Vector3.UnitY * below - ahead * Reach, ahead, Reach * 2, World.Layers.Mask("Default"), out var edge))
                room = MathF.Min(room, edge.Distance - Reach);
        var back = ahead * MathF.Max(0, RoomForBody - room);
        ladderTop.Position -= back;
        ladderBottom.Position -= back;
    }

    /// He would climb by walking on.
    public bool IsFacedBy(Transform climber) => Vector3.Dot(climber.Forward, Transform.Forward) > Facing;

    /// No higher than one jumps from its foot.
    public bool IsLeftByStepping(Transform climber) => climber.Position.Y < ladderBottom.Position.Y + JumpReach;

    /// He would be on the roof by now, if nobody stood in his way.
    public bool IsClimbed(Transform climber) => climber.Position.Y > ladderTop.Position.Y - OntoRoof;

    protected override void OnPhysicsStep()
    {
        sinceContact += Time.Delta;
        if (sinceContact > SecondsOfGrip && controller != null) controller.climbladder = false;
    }

    protected override void OnTriggerStay(Collider other)
    {
        if (other.Object.Tag != Constants.PlayerTag || other.Object.Get<playercontroller>() is not { } climber) return;
        (controller, sinceContact) = (climber, 0);
        var (top, bottom) = (ladderTop.Position, ladderBottom.Position);
        float height = other.Transform.Position.Y, part = (height - bottom.Y) / (top.Y - bottom.Y);
        climber.ladderposition = new(bottom.X + (top.X - bottom.X) * part, height, bottom.Z + (top.Z - bottom.Z) * part);
        (climber.ladder, climber.climbdirection) = (this, Vector3.Normalize(top - bottom));
        climber.climbladder = true;
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Object.Tag == Constants.PlayerTag && controller != null) controller.climbladder = false;
    }
}
