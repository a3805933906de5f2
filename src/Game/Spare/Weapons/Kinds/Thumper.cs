/*
 * Throws out spent shells through EjectSpent once waitTime has passed.
 */
namespace Ferrowind;

public partial class Thumper
{
    public IEnumerator<Wait> ejectshell(float waitTime) => EjectSpent(ShotEffects.Shell, waitTime);
}
