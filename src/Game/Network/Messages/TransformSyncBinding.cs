namespace Ferrowind;

/// Where a player is. Only the latest counts.
public abstract class TransformSyncBinding : PlayerBinding, ITransformSyncParticipant
{
    [field: NotCopied] public TransformSyncMediator? Mediator { get; set; }
    public bool RotationCompressed { get; set; }

    /// Where he was a moment ago is of no use later.
    protected override bool IsListening => true;

    public abstract void SendSyncData();
    public abstract void SendSyncData(float verticalRotation);

    public void SetTargetTransformData(Vector3 pos, Quaternion rot) => Mediator?.SetTargetTransformData(pos, rot);
    public void SetTargetTransformData(Vector3 pos, float yRot) => Mediator?.SetTargetTransformData(pos, yRot);
    public void SetTargetTransformData(Vector3 pos, float xRot, float yRot) => Mediator?.SetTargetTransformData(pos, xRot, yRot);
}

[LanChannel(3)]
public sealed class TransformSyncUnet : TransformSyncBinding, ILanBehaviour
{
    public override void SendSyncData()
    {
        if (RotationCompressed) Send(HeadingReceived, Transform.Position, Transform.Angles.Y);
        else Send(RotationReceived, Transform.Position, Transform.Rotation);
    }

    public override void SendSyncData(float verticalRotation)
    {
        if (RotationCompressed) Send(AnglesReceived, Transform.Position, verticalRotation, Transform.Angles.Y);
        else SendSyncData();
    }

    [Lan("CmdSyncTransformPositionRotation", "EventTSync", Newest = true)]
    public void RotationReceived(Vector3 pos, Quaternion rot) => SetTargetTransformData(pos, rot);

    [Lan("CmdSyncTransform", "EventTSyncCompressed", Newest = true)]
    public void HeadingReceived(Vector3 pos, float yRot) => SetTargetTransformData(pos, yRot);

    [Lan("CmdSyncTransform360", "EventTSyncCompressed360", Newest = true)]
    public void AnglesReceived(Vector3 pos, float xRot, float yRot) => SetTargetTransformData(pos, xRot, yRot);
}

/// In a room a place streams by itself; the feature only tells the pitch.
public sealed class TransformSyncPhoton : TransformSyncBinding, IRoomBehaviour, IRoomStream
{
    float _verticalRotation;

    public override void SendSyncData() { }
    public override void SendSyncData(float verticalRotation) => _verticalRotation = verticalRotation;

    /// The dead show nothing: whoever sees one slide or fall would take him for alive.
    public void Write(FrameWriter to)
    {
        if (Object.Get<PlayerManager>()?.IsAlive() == false) return;
        to.Write(Transform.Position);
        if (RotationCompressed) to.Write(_verticalRotation).Write(Transform.Angles.Y);
        else to.Write(Transform.Rotation);
    }

    public void Read(ref FrameReader from)
    {
        if (RotationCompressed) SetTargetTransformData(from.Vector(), from.Float(), from.Float());
        else SetTargetTransformData(from.Vector(), from.Rotation());
    }
}
