namespace Ferrowind;

/// A launcher: where its shot leaves must be told to whoever repeats it.
public interface IWeaponFunctionsExtended : IWeaponFunctions
{
    void fire(Vector3 position, Quaternion rotation);
}
