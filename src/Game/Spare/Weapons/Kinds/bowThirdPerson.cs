/*
 * Fires from a given position and rotation by way of FireFrom.
 */
namespace Ferrowind;

public sealed partial class bowThirdPerson
{
    public void fire(Vector3 position, Quaternion rotation) => FireFrom(position, rotation);
}
