namespace Ferrowind;

/// Offline nobody needs to hear where a player is.
public sealed class TransformSyncMediator : PlayerFeatureMediator<ITransformSyncParticipant>
{
    TransformSyncMediator(ITransformSyncParticipant feature) : base(feature) { }

    public bool RotationCompressed
    {
        get => Feature.RotationCompressed;
        set
        {
            if (Twin != null) Twin.RotationCompressed = value;
        }
    }

    public static TransformSyncMediator CreateInstance(ITransformSyncParticipant transformSync) => new(transformSync);

    public void SendSyncData() => Twin?.SendSyncData();
    public void SendSyncData(float verticalRotation) => Twin?.SendSyncData(verticalRotation);
    public void SetTargetTransformData(Vector3 pos, Quaternion rot) => Feature.SetTargetTransformData(pos, rot);
    public void SetTargetTransformData(Vector3 pos, float yRot) => Feature.SetTargetTransformData(pos, yRot);
    public void SetTargetTransformData(Vector3 pos, float xRot, float yRot) => Feature.SetTargetTransformData(pos, xRot, yRot);

    protected override void Join(ITransformSyncParticipant participant)
    {
        participant.Mediator = this;
        if (!ReferenceEquals(participant, Feature)) participant.RotationCompressed = Feature.RotationCompressed;
    }
}
