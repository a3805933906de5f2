/*
 * Passes a given position and rotation to FireFrom, which fires.
 */
namespace Ferrowind;

public sealed partial class crossbowThirdPerson
{
    public void fire(Vector3 position, Quaternion rotation) => FireFrom(position, rotation);
}
