namespace Ferrowind;

/// A soldier to look at: dressed and armed, but no player yet.
public static class SoldierFigure
{
    const string HandBone = "weapon", Muzzle = "muzzle";

    /// For a parent with the scale of players. None when there is no such body.
    public static SceneObject? Build(Transform parent, int body, int clothes, int weapon)
    {
        if (World.Current.Assets.Model($"models/soldiers/body{body}", BodyControllers.Metre) is not { } model) return null;
        var soldier = model.Copy(parent: parent);
        Dress(soldier, body, clothes);
        Arm(soldier, weapon);
        return soldier;
    }

    static void Dress(SceneObject soldier, int body, int clothes)
    {
        foreach (var part in soldier.GetAllBelow<Renderer>(hidden: true))
        {
            if (part.Object.Name is "Trophy" or "PropackVest" or "PropackVisor") part.Object.DestroyNow();
            else part.SharedMaterials = [World.Current.Assets.Load<Material>($"textures/B{body}_{clothes}")!];
        }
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
