namespace Ferrowind;

/// Everything hurts twice, and rounds pay half.
public sealed class HardcoreModeBehaviour : GameModeCommonBehaviour
{
    public HardcoreModeBehaviour() => (DamageMultiplier, RewardMultiplier) = (2, 0.5f);
}
