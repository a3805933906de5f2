namespace Ferrowind;

/// Others are heard when they jump, come down again and climb. All that is known of them is where they are.
public sealed class MovesOfOthers : Component
{
    const float Volume = 0.6f, Falling = 1, Climbing = 0.4f, Above = 1, HighestStep = 1.5f;

    public playercontroller walker = null!;

    float height;
    bool isInAir, isFalling;

    PlayerManager Player => walker.playerManager;

    protected override void OnStart()
    {
        if (Player.playerId.IsLocalPlayer())
        {
            Enabled = false;
            return;
        }
        foreach (var source in new[] { walker.myAudioSource, walker.myAudioSource2 }) (source.Blend, source.Volume) = (1, Volume);
        Player.jumped += OnJumped;
    }

    protected override void OnDestroy() => Player.jumped -= OnJumped;

    protected override void OnFrame()
    {
        float rise = Time.Delta > 0 ? (Transform.Position.Y - height) / Time.Delta : 0;
        height = Transform.Position.Y;
        bool isThere = Player.IsAlive() && !Player.isPlayerHidden;
        bool isClimbing = Player.playerViewManager.thirdPersonAnimationController is { IsClimbing: true };
        walker.HearLadder(isThere && isClimbing && MathF.Abs(rise) > Climbing);
        if (!isThere || isClimbing) isInAir = false;
        else if (!isInAir && rise < -Falling) isInAir = HasLeftGround();
        if (!isInAir) return;
        if (rise < -Falling) isFalling = true;
        else if (isFalling) Land();
    }

    /// From a roof, not down the stairs.
    bool HasLeftGround() =>
        !Physics.CastRay(Transform.Position + Vector3.UnitY * Above, -Vector3.UnitY, Above + HighestStep, LayerHolder.RayMask("standUp"), out _);

    void OnJumped()
    {
        (isInAir, isFalling) = (true, false);
        walker.myAudioSource2.PlayOnce(walker.jumpclip);
    }

    void Land()
    {
        isInAir = false;
        walker.myAudioSource2.PlayOnce(walker.landclip);
    }
}
