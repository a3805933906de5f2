namespace Ferrowind;

/// Everything hurts twice.
public sealed class HardcoreModeBehaviour : GameModeCommonBehaviour
{
    public HardcoreModeBehaviour() => DamageMultiplier = 2;
}
