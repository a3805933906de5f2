using System.Globalization;

namespace Ferrowind;

/// Gives a soldier's template all that he needs to carry weapons. They are light shells until he first holds them.
static class Armament
{
    const float NearestToEye = 0.02f, SecondsBetweenSwitches = 0.1f;

    public static void Add(PlayerManager player, bool isBot)
    {
        var root = player.Object;
        var shooter = root.Add<BasicLauncherShooter>(s => s.playerManager = player);
        player.inputTrigger = root.Add<WeaponsInputTrigger>(t => t.playerManager = player);
        var weapons = player.weaponManager = root.Add<WeaponManager>(w => w.playerManager = player);
        weapons.weaponselector = root.Add<weaponselector>(s => (s.weaponManager, s.selectInterval) = (weapons, SecondsBetweenSwitches));

        root.Add<RemoteBombs>(bombs => bombs.player = player);
        player.rocketLauncher = root.Add<RocketLauncher>(rocket => rocket.playerManager = player);
        root.Add<AimHelper>(helper => helper.player = player);
        var fromEye = Tester(player.fpsCamera!, shooter);
        var fromBehind = Tester(player.thirdPersonCamera!, shooter);
        weapons.laserBeam = root.Add<LaserBeam>(sight => sight.playerManager = player);

        var plans = WeaponPlans.All.Where(plan => !isBot || plan.kind == nameof(throwgrenade) || DataManager.Instance.aiNeApvaniGuns.Contains(plan.weaponId))
            .OrderBy(plan => plan.weaponId).ToArray();
        if (player.playerViewManager.thirdPersonAnimationController?.rightHandWeapons is { } hand)
            weapons.weaponselector.thirdPersonWeapons = Shells(player, plans, CharacterType.ThirdPerson, hand.Transform, fromBehind);
        if (!isBot) weapons.weaponselector.Weapons = Shells(player, plans, CharacterType.FPS, BeforeTheEyes(player), fromEye);
    }

    static raycastfire Tester(CameraController view, BasicLauncherShooter shooter) => view.Object.Add<raycastfire>(t => t.basicLauncherShooter = shooter);

    /// Where the player's own weapons hang: they lag behind his turns, sway with his steps, and a camera of their own shows them.
    static Transform BeforeTheEyes(PlayerManager player)
    {
        int layer = player.World.Layers.Number("FirstPerson");
        var (view, rig) = (player.fpsCamera!, player.playerViewManager.fpsCharacter);
        rig.Transform.SetParent(view.Transform, keepWorld: false);
        rig.Add<gunSpring>(spring => (spring.yrotator, spring.xrotator) = (player.Transform, view.Transform.Parent!));
        view.playerCamera.Mask &= ~(1 << layer);
        view.weaponCamera = new SceneObject("WeaponCamera", view.Transform).Add<Camera>(c =>
            (c.Enabled, c.Order, c.ClearsColour, c.Mask, c.Near, c.FieldOfView) = (false, 1, false, 1 << layer, NearestToEye, 32));
        view.scopeCamera = ScopeCamera.Add(view);

        var sway = player.World.Assets.Model(WeaponSway.Model, BodyControllers.Metre)?.Copy(parent: rig.Transform) ?? new SceneObject("view", rig.Transform);
        sway.SetLayer(layer, includeChildren: true);
        player.fpsController!.weaponanimator = sway.Add<Animator>(a => a.Controller = WeaponSway.Controller(player.World.Assets));
        return Utility.GetChildOfName(sway.Transform, "sway")?.Transform ?? sway.Transform;
    }

    static Transform[] Shells(PlayerManager player, WeaponPlan[] plans, CharacterType view, Transform parent, raycastfire tester) =>
        [.. plans.Select(plan => Shell(player, plan, view, parent, tester)).OfType<Transform>()];

    static Transform? Shell(PlayerManager player, WeaponPlan plan, CharacterType view, Transform parent, raycastfire tester)
    {
        if (KindOf(plan, view) is not { } type) return null;
        var shell = new SceneObject(plan.weaponId.ToString(CultureInfo.InvariantCulture), parent) { Active = false, Layer = parent.Object.Layer };
        var properties = shell.Add<WeaponCommonProperties>(p => (p.player, p.plan, p.characterType, p.weaponType) =
            (player, plan, view, Utility.ToEnum<WeaponType>(plan.weaponType)));
        shell.Add<GunPrefabInstantiator>(model => model.weaponCommonProperties = properties);
        var weapon = (WeaponKind)shell.Add(type);
        (weapon.properties, weapon.weaponfirer) = (properties, tester);
        return shell.Transform;
    }

    static Type? KindOf(WeaponPlan plan, CharacterType view) =>
        view == CharacterType.ThirdPerson && Kind(plan.kind + nameof(CharacterType.ThirdPerson)) is { } own ? own : Kind(plan.kind);

    static Type? Kind(string name) =>
        typeof(WeaponKind).Assembly.GetType($"{nameof(Ferrowind)}.{name}") is { } type && type.IsSubclassOf(typeof(WeaponKind)) ? type : null;
}
