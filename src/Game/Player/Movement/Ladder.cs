namespace Ferrowind;

/// Whoever stands in it climbs.
public sealed class Ladder : Component
{
    const float SecondsOfGrip = 1;

    public Transform ladderTop = null!, ladderBottom = null!;

    playercontroller? controller;
    float sinceContact;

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
        climber.climbdirection = Vector3.Normalize(top - bottom);
        climber.climbladder = true;
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Object.Tag == Constants.PlayerTag && controller != null) controller.climbladder = false;
    }
}
