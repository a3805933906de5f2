namespace Ferrowind;

/// Reddens the edges of the view, the more the less health is left.
public sealed class BloodSplatEffectOnScreen : Component
{
    const float Full = 100, Strongest = 0.6f;

    public Image bloodSplatImage = null!;

    public void SetBloodSplatImage(int currentHealth) =>
        bloodSplatImage.Colour = Colour.White.WithAlpha(Strongest * (1 - Math.Clamp(currentHealth / Full, 0, 1)));
}
