namespace Ferrowind;

/// Reddens the edges of the view, the more the less health is left.
public sealed class BloodSplatEffectOnScreen : Component
{
    const float Full = 100, Strongest = 0.48f;

    public Image bloodSplatImage = null!;

    public void SetBloodSplatImage(int currentHealth) =>
        bloodSplatImage.Colour = bloodSplatImage.Colour.WithAlpha(Strongest * (1 - Math.Clamp(currentHealth / Full, 0, 1)));
}
