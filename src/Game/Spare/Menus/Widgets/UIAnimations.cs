/*
 * Runs Glowdown with 0 for callers that give no argument.
 */
namespace Ferrowind;

public sealed partial class UIAnimations
{
    public void Glowdown() => Glowdown(0);
}
