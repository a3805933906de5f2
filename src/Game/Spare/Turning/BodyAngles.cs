namespace Ferrowind;

/// Angles as a body's animation wants them, in degrees.
public static class BodyAngles
{
    extension(PlayerAnimationController)
    {
        /// How far it is off the straight line, to whichever side.
        public static float NormalizeAngle0To90(float angle) => angle switch
        {
            > 90 => 180 - angle,
            < -90 => angle + 180,
            _ => MathF.Abs(angle),
        };
    }

    extension(ThirdPersonAnimationController)
    {
        /// A turn beyond the limit is none.
        public static float ResetIfTooHigh(float r, float lim)
        {
            if (r > 180) r -= 360;
            return MathF.Abs(r) <= lim ? r : 0;
        }
    }
}
