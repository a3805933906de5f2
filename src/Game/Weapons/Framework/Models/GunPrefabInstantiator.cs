namespace Ferrowind;

/// Gives a weapon its model when it is first shown: nobody carries the models of forty weapons that he never holds.
public sealed class GunPrefabInstantiator : MonobehaviorBase
{
    public WeaponCommonProperties weaponCommonProperties = null!;

    protected override void OnCreate()
    {
        bool isFps = weaponCommonProperties.characterType == CharacterType.FPS;
        if (GunPrefabManager.GetWeaponOfName(weaponCommonProperties.weaponId, isFps, Transform) is not { } model) return;
        weaponCommonProperties.player.playerConfig.DressArms(model);
        model.SetLayer(Object.Layer, includeChildren: true);
        weaponCommonProperties.SetReferencesInWeapon(model.Get<GunData>()!);
    }
}
