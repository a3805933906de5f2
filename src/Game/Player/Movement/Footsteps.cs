namespace Ferrowind;

/// One sound for each step, at the moment when the legs that one sees set the foot down.
public sealed class Footsteps : Component
{
    const float Heard = 0.4f, Running = 6;

    /// One's own feet are near, but what matters is who else is about.
    const float Own = 0.2f, OwnCrouched = 0.12f, OfOthers = 0.6f;

    public PlayerManager player = null!;
    public Footing footing = null!;

    int made;

    protected override void OnLateFrame()
    {
        if (!player.IsAlive() || player.isPlayerHidden || player.playerViewManager.Legs is not { } legs) return;
        int steps = (int)(2 * legs.Strides % int.MaxValue);
        bool isStep = steps > made;
        made = steps;
        if (isStep && legs.Pace >= Heard) Sound(legs);
    }

    void Sound(Gait legs)
    {
        string step = legs.IsLow ? footing.Crouch : legs.Pace > Running ? footing.Run : footing.Walk;
        var audio = AudioManager.Instance.Live();
        if (player.IsLocalPlayer()) audio?.PlaySFX(step, null, 0, legs.IsLow ? OwnCrouched : Own);
        else audio?.PlaySFX(step, player.raycastTarget, 1, OfOthers);
    }
}
