namespace Ferrowind;

/// A soldier to look at: dressed and armed, but no player yet.
public static class SoldierFigure
{
    const string HandBone = "weapon", Muzzle = "muzzle";

    /// For a parent with the scale of players. None when there is no such soldier.
    public static SceneObject? Build(Transform parent, int soldier, int clothes, int weapon)
    {
        var (body, parts) =
            (PlayerCombinationsHolder.Instance.GetPlayer(soldier).playerId, PlayerCombinationsHolder.Instance.GetplayerCombinationIdList(soldier));
        if (parts == null || World.Current.Assets.Model(PathOf(body), BodyControllers.Metre) is not { } model) return null;
        var figure = model.Copy(parent: parent);
        foreach (var part in BodyItems.Of(figure, body).Where(part => !parts.Contains(part.itemId))) part.item.Object.DestroyNow();
        Dress(figure, soldier, clothes);
        Arm(figure, weapon);
        return figure;
    }

    public static string PathOf(int body) => $"models/soldiers/body{body}";

    /// Again for other clothes.
    public static void Dress(SceneObject figure, int soldier, int clothes)
    {
        foreach (var part in BodyItems.Of(figure, PlayerCombinationsHolder.Instance.GetPlayer(soldier).playerId))
            if (World.Current.Assets.Load<Material>($"textures/{part.texturePrefix}{clothes}") is { } cloth) part.item.SharedMaterials = [cloth];
    }

    static void Arm(SceneObject soldier, int weapon)
    {
        if (World.Current.Assets.Model(GunPrefabManager.Models + weapon, BodyControllers.Metre) is not { } model) return;
        var gun = Bone(model, HandBone).Object.Copy(parent: Bone(soldier, HandBone));
        (gun.Transform.LocalPosition, gun.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        foreach (var flash in gun.GetAllBelow<Transform>(hidden: true).Where(t => t.Object.Name == Muzzle)) flash.Object.Active = false;
    }

    static Transform Bone(SceneObject of, string name) => of.GetAllBelow<Transform>(hidden: true).First(t => t.Object.Name == name);
}
