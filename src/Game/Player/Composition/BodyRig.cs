namespace Ferrowind;

/// The body that others see of a player: its moves, its aim, what can be hit and what falls.
static class BodyRig
{
    const float ShoulderHeight = 1.45f;

    public static ThirdPersonAnimationController Build(PlayerManager player, int body)
    {
        var root = player.Object;
        var assets = root.World.Assets;
        var model = assets.Model($"models/soldiers/body{body}", BodyControllers.Metre)?.Copy(parent: root.Transform) ?? new SceneObject("Body", root.Transform);
        model.Name = "BodyRig";
        player.playerConfig.bodyItems = BodyItems.Of(model, body);
        player.propackEffector.propackReplacementObjects = BodyItems.OnlyWithPropack(model);
        root.Add<RendererVisibilityManager>(v => (v.player, v.bodySkins) = (player, model.GetAllBelow<SkinnedMeshRenderer>(hidden: true)));
        var parts = BodyParts.Add(model, BodyControllers.Metre);
        player.playerBoneColliderManager =
            root.Add<PlayerBoneColliderManager>(m => (m.player, m.boneColliders) = (player, [.. parts.HitBoxes, .. parts.Ragdoll]));

        var aimTargets = PlayerTemplates.Point(root, "AimTargets", new(0, ShoulderHeight, 0));
        var bones = model.GetAllBelow<Transform>(hidden: true).GroupBy(t => t.Object.Name).ToDictionary(g => g.Key, g => g.First());
        var animator = model.Add<Animator>(a => a.Controller = assets.Load<AnimatorController>("controllers/body/default"));
        player.ragdollController = root.Add<RagdollController>(r =>
        {
            (r.myAnimator, r.mover, r.disableOnAwake) = (animator, root.Get<CharacterMover>(), true);
            (r.ragdollColliders, r.bodies) = (parts.Ragdoll, [.. parts.Bodies.OrderBy(b => b.Object.Name != "chest")]); // a hit throws the chest back
        });
        return model.Add<ThirdPersonAnimationController>(controller =>
        {
            (controller.player, controller.animator, controller.aimTargets) = (player, animator, aimTargets);
            if (!bones.TryGetValue("weapon", out var weapon)) return;
            (controller.rightHandWeapons, controller.leftHandWeapons) = (weapon.Object, bones.GetValueOrDefault("weapon_L").Live()?.Object);
            controller.aimIk = Aim(model, bones, animator, aimTargets);
            Stand(model, bones, animator);
        });
    }

    static BodyAim Aim(SceneObject model, Dictionary<string, Transform> bones, Animator animator, Transform aimTargets) => model.Add<BodyAim>(aim =>
    {
        (aim.animator, aim.aimTargets, aim.weapon) = (animator, aimTargets, bones["weapon"]);
        (aim.hips, aim.spine, aim.chest, aim.head) = (bones["hips"], bones["spine"], bones["chest"], bones["head"]);
        (aim.leftArm, aim.rightArm) = (Chain(bones, "arm", "forearm", "hand", "_L"), Chain(bones, "arm", "forearm", "hand", "_R"));
        aim.uprightHips = Quaternion.Conjugate(model.Transform.Rotation) * bones["hips"].Rotation;
    });

    static void Stand(SceneObject model, Dictionary<string, Transform> bones, Animator animator) => model.Add<BodyFeet>(feet =>
    {
        (feet.animator, feet.hips) = (animator, bones["hips"]);
        (feet.leftLeg, feet.rightLeg) = (Chain(bones, "thigh", "shin", "foot", "_L"), Chain(bones, "thigh", "shin", "foot", "_R"));
    });

    static Transform[] Chain(Dictionary<string, Transform> bones, string upper, string lower, string end, string side) =>
        [bones[upper + side], bones[lower + side], bones[end + side]];
}
