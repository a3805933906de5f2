namespace Ferrowind;

/// How far a gun's foregrip lies from that of the rifle, for which bodies' moves are made. The hands before the eyes of a gun's own model tell.
static class LeftGrip
{
    const int Rifle = 0;

    /// In the gun's own axes and the units of a player.
    public static Vector3 Of(int weaponId, AssetStore assets) => Place(weaponId, assets) - Place(Rifle, assets);

    static Vector3 Place(int weaponId, AssetStore assets)
    {
        var model = assets.Model(GunPrefabManager.Models + weaponId, BodyControllers.Metre)?.Transform;
        return Utility.GetChildOfName(model, "hand_L") is { } hand && Utility.GetChildOfName(model, "weapon") is { } gun
            ? hand.Transform.LocalPosition - gun.Transform.LocalPosition : default;
    }
}
