namespace Ferrowind;

/// A gun as it lies in the map: whose it was, its number, how good it is, and for how many seconds it has been there.
public readonly record struct DroppedGun(int OwnerId, string PickupId, int WeaponId, int UpgradeLevel, Vector3 Place, float Age = 0)
{
    const int LongestId = 20;

    /// It can lie somewhere, and has a number that its owner may give.
    public bool IsSound =>
        float.IsFinite(Place.LengthSquared()) && Age >= 0 && PickupId.Length <= LongestId && PickupId.StartsWith($"{OwnerId}", StringComparison.Ordinal);
}
