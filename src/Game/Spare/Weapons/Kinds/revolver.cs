/*
 * Throws out spent cartridges through EjectSpent once waitTime has passed.
 */
namespace Ferrowind;

public partial class revolver
{
    public IEnumerator<Wait> ejectshell(float waitTime) => EjectSpent(ShotEffects.Cartridge, waitTime);
}
