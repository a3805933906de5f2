namespace Ferrowind;

public sealed partial class LevelUpAnimations
{
    /// The light once more.
    public void RepeatAnimation()
    {
        if (glow.Live() is { } present) present.Colour = present.Colour.WithAlpha(1);
        if (glowAnimationEnable) Routines.After(glowAnimationStart, Glow, Life.StopsWithObject, Object);
    }
}
