namespace Ferrowind;

/// Lets a body fall instead of moving by its animation, and gives it the push of the hit that killed it.
public sealed class RagdollController : MonobehaviorBase
{
    const float DelayForLocalPlayer = 0.1f;

    public Animator? myAnimator;

    /// Whoever dies in a run falls on in it.
    public CharacterMover? mover;
    public List<Collider> ragdollColliders = [];
    public List<RigidBody> bodies = [];
    public ForceKind forceMode = ForceKind.Impulse;
    public bool disableOnAwake;

    protected override void OnCreate()
    {
        if (disableOnAwake) DisableRagdoll();
    }

    public void DisableRagdoll() => Switch(isFalling: false);

    public void EnableRagdoll() => Switch(isFalling: true);

    /// The local player's own death shows a moment later, so that his last view is not from inside the falling body.
    public void EnableRagdoll(Vector3 direction, float force, bool isLocalPlayer)
    {
        if (direction == Vector3.Zero) direction = Utility.GetRandomDirection();
        if (isLocalPlayer) this.InvokeActionCancelOnDestroy(Fall, DelayForLocalPlayer);
        else Fall();

        void Fall()
        {
            EnableRagdoll();
            foreach (var body in bodies) body.Velocity = mover?.Velocity ?? default;
            ApplyForceToRagdoll(direction, force);
        }
    }

    public void ApplyForceToRagdoll(Vector3 direction, float force)
    {
        if (bodies.Count > 0) bodies[0].Push(FastImplementations.GetNormalize(direction) * force, forceMode);
    }

    void Switch(bool isFalling)
    {
        if (myAnimator != null) myAnimator.Enabled = !isFalling;
        foreach (var collider in ragdollColliders) collider.Enabled = isFalling;
        foreach (var body in bodies) body.Kinematic = !isFalling;
    }
}
