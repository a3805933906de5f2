namespace Ferrowind;

/// Angles are in degrees, places in the world.
public interface ITransformSyncParticipant : IPlayerParticipant
{
    TransformSyncMediator? Mediator { get; set; }

    /// Pitch and heading travel instead of the whole rotation.
    bool RotationCompressed { get; set; }

    void SendSyncData();
    void SendSyncData(float verticalRotation);
    void SetTargetTransformData(Vector3 pos, Quaternion rot);
    void SetTargetTransformData(Vector3 pos, float yRot);
    void SetTargetTransformData(Vector3 pos, float xRot, float yRot);
}
