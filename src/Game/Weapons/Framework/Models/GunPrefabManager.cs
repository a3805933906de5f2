using System.Globalization;

namespace Ferrowind;

/// The models of the weapons. Each is built from its file when it is first asked for, and copied from then on.
public static partial class GunPrefabManager
{
    /// The gun itself, without the hands that hold it.
    public const string Held = "weapon";
    public const string Models = "models/weapons/";

    const string FirstPerson = "1stPerson/", ThirdPerson = "3rdPerson/", Arms = Models + "arms", Flash = "muzzle";
    const float FlashRange = 11, FlashIntensity = 0.8f;

    static readonly Colour flashColour = Colour.Parse("#ffc878");

    public static void Register(AssetStore assets)
    {
        ScopeCamera.Register(assets);
        foreach (var plan in WeaponPlans.All)
        {
            string id = plan.weaponId.ToString(CultureInfo.InvariantCulture);
            assets.Register(FirstPerson + id, () => BuildFirstPerson(assets, Models + id));
            assets.Register(ThirdPerson + id, () => BuildThirdPerson(assets, Models + id));
            assets.Register(Pickups + id, () => BuildPickup(assets, Models + id));
        }
    }

    public static SceneObject? GetWeaponOfName(int weaponId, bool isFps, Transform parent) =>
        World.Current.Assets.Load<SceneObject>((isFps ? FirstPerson : ThirdPerson) + weaponId.ToString(CultureInfo.InvariantCulture))?.Copy(parent: parent);

    /// The whole file: the gun, and hands that hold it.
    static SceneObject BuildFirstPerson(AssetStore assets, string path)
    {
        var model = assets.Model(path, BodyControllers.Metre)?.Copy() ?? new SceneObject(Held); // without its file one holds nothing, and shoots all the same
        model.Add<ClipPlayer>();
        model.Add<GunData>(gun => gun.path = path);
        Dress(model, assets);
        LightFlashes(model);
        return model;
    }

    /// Only the gun itself.
    static SceneObject BuildThirdPerson(AssetStore assets, string path)
    {
        var model = Utility.GetChildOfName(assets.Model(path, BodyControllers.Metre)?.Transform, Held)?.Copy() ?? new SceneObject(Held);
        (model.Transform.LocalPosition, model.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        model.Add<GunData>(gun => gun.path = path);
        LightFlashes(model);
        return model;
    }

    /// One skin for the hands of all weapons.
    static void Dress(SceneObject model, AssetStore assets)
    {
        if (assets.Model(Arms, BodyControllers.Metre)?.GetBelow<SkinnedMeshRenderer>() is not { } skin) return;
        var bones = model.GetAllBelow<Transform>(hidden: true).GroupBy(bone => bone.Object.Name).ToDictionary(group => group.Key, group => group.First());
        if (skin.Bones.Any(bone => !bones.ContainsKey(bone.Object.Name))) return;
        new SceneObject("Arms", model.Transform).Add<SkinnedMeshRenderer>(arms =>
        {
            (arms.Mesh, arms.SharedMaterials) = (skin.Mesh, skin.SharedMaterials);
            arms.Bones = [.. skin.Bones.Select(bone => bones[bone.Object.Name])];
        });
    }

    /// Each shot lights up the walls for a moment.
    static void LightFlashes(SceneObject model)
    {
        foreach (var muzzle in model.GetAllBelow<Transform>(hidden: true).Where(part => part.Object.Name.StartsWith(Flash, StringComparison.Ordinal)))
        {
            muzzle.Object.Add<MuzzleControl>();
            muzzle.Object.Add<Light>(light => (light.Colour, light.Intensity, light.Range) = (flashColour, FlashIntensity, FlashRange));
            muzzle.Object.Active = false;
        }
    }
}
