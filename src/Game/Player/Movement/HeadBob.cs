namespace Ferrowind;

/// How a walker's eyes move with his steps, and sink when he lands.
public sealed class HeadBob
{
    const float Aside = 0.014f, Up = 0.012f, FullPace = 8, StridesStanding = 0.55f, StridesPerPace = 0.15f, ChangeSpeed = 8;
    const float Stiffness = 120, Damping = 17, SinkPerFall = 0.3f, LongestStep = 0.02f;

    float amount, sunk, sinking;

    /// Sideways and up, in the player's own units.
    public Vector2 Offset { get; private set; }

    /// At every half a foot comes down, and the eyes are lowest.
    public double Strides { get; private set; }

    public void Rest() => (amount, sunk, sinking, Offset) = (0, 0, 0, default);

    public void Land(float fallSpeed) => sinking -= fallSpeed * SinkPerFall;

    public void Walk(float pace, bool isSteady, float seconds)
    {
        amount = FastImplementations.Lerp(amount, isSteady ? 0 : MathF.Min(1, pace / FullPace), seconds * ChangeSpeed);
        Strides += (StridesStanding + StridesPerPace * pace) * seconds;
        for (float left = seconds; left > 0; left -= LongestStep) Spring(MathF.Min(left, LongestStep));
        float stride = (float)(Strides % 1) * MathF.Tau;
        Offset = new Vector2(MathF.Cos(stride) * Aside, -MathF.Cos(2 * stride) * Up) * amount + new Vector2(0, sunk);
    }

    void Spring(float seconds)
    {
        sinking -= (Stiffness * sunk + Damping * sinking) * seconds;
        sunk += sinking * seconds;
    }
}
