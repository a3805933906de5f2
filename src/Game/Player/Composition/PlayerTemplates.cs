namespace Ferrowind;

/// Builds the eight soldiers as players and as bots.
public static class PlayerTemplates
{
    public const string PlayerFolder = "players/Player", BotFolder = "players/Bot";

    const int Soldiers = 8;
    const float EyeHeight = 1.75f, DetectorRadius = 0.45f;

    public static void Register(AssetStore assets)
    {
        for (int i = 1; i <= Soldiers; i++)
        {
            int body = i;
            assets.Register(PlayerFolder + i, () => Build($"Player{body}", body, isBot: false));
            assets.Register(BotFolder + i, () => Build($"Bot{body}", body, isBot: true));
        }
    }

    static SceneObject Build(string name, int body, bool isBot)
    {
        var layers = World.Current.Layers;
        var root = new SceneObject(name) { Tag = Constants.PlayerTag, Layer = layers.Number(Constants.PlayerTag) };
        root.Transform.LocalScale = new(BodyControllers.PlayerScale);
        var mover = root.Add<CharacterMover>(m => (m.Height, m.Radius, m.Centre) = (2, 0.35f, Vector3.UnitY));
        var capsule = root.Add<CapsuleCollider>(c => (c.Centre, c.Radius, c.Height) = (Vector3.UnitY, 0.3f, 2));

        var player = root.Add<PlayerManager>();
        player.playerPrefabId = body;
        player.playerHealth = root.Add<PlayerHealth>(h => h.playerManager = player);
        player.playerId = root.Add<PlayerId>(id => id.player = player);
        player.transformSync = root.Add<TransformSync>(sync => sync.playerManager = player);
        player.playerAnimationController = root.Add<PlayerAnimationController>(c => c.playerManager = player);
        player.gamePlayEventSync = root.Add<GamePlayEventSync>();
        player.eventRegister = root.Add<EventRegister>(e => e.playerManager = player);
        player.playerConfig = root.Add<PlayerConfig>(c => c.player = player);
        player.propackEffector = root.Add<PropackEffector>(e => e.player = player);
        root.Add<PlayerInjector>(i => i.player = player);
        root.Add<PostureReminder>(reminder => reminder.player = player);
        var stature = Point(root, "Stature", Vector3.Zero);
        player.head = Point(stature.Object, "Head", new(0, 1.8f, 0));
        player.eyeTransform = Point(stature.Object, "Eye", new(0, 1.7f, 0));
        player.raycastTarget = Point(stature.Object, "RaycastTarget", new(0, 1.2f, 0));
        player.targetScript =
            root.Add<TargetScript>(t => (t.playerManager, t.eyeTransform, t.myLOSTarget) = (player, player.eyeTransform, player.raycastTarget));
        player.aimTarget = Point(stature.Object, "AimTarget", Vector3.Zero);
        player.aimTarget.Object.Layer = layers.Number(PlayerDetector.TargetLayer);
        player.aimTarget.Object.Add<CapsuleCollider>(c => (c.Centre, c.Radius, c.Height) = (Vector3.UnitY, DetectorRadius, 2.1f));

        var views = player.playerViewManager = root.Add<PlayerViewManager>(v => (v.playerManager, v.capsuleCollider, v.stature) = (player, capsule, stature));
        views.fpsCharacter = new SceneObject("FpsRig", root.Transform);
        var bodyRig = BodyRig.Build(player, body);
        views.thirdPersonCharacter = bodyRig.Object;
        views.thirdPersonAnimationController = bodyRig;
        bodyRig.Object.Active = false;

        BuildSight(player, mover);
        Armament.Add(player, isBot);
        if (!isBot) PlayerCollisionResponse.Add(root);
        return root;
    }

    public static Transform Point(SceneObject root, string name, Vector3 place)
    {
        var point = new SceneObject(name, root.Transform).Transform;
        point.LocalPosition = place;
        return point;
    }

    /// His own eyes and ears, and the way he walks and turns.
    static void BuildSight(PlayerManager player, CharacterMover mover)
    {
        var root = player.Object;
        var assets = root.World.Assets;
        var pivot = Point(root, "CameraPivot", new(0, EyeHeight, 0));
        player.cameraShake = pivot.Object.Add<CameraShake>();
        player.playerVerticalRotation = pivot.Object.Add<PlayerVerticalRotation>(v => v.playerManager = player);
        player.fpsCamera = Rig(pivot, "FpsCamera", Vector3.Zero);
        player.thirdPersonCamera = RigBehind(player, pivot);
        player.playerRotation = root.Add<PlayerRotation>(r => (r.playerManager, r.playerVerticalRotation) = (player, player.playerVerticalRotation));
        root.Add<FallGuard>(guard => guard.player = player);
        player.playerDetector = root.Add<PlayerDetector>(d => d.player = player);
        player.fpsController = root.Add<playercontroller>(c =>
        {
            (c.playerManager, c.controller, c.mycamera) = (player, mover, player.fpsCamera.Transform);
            (c.myAudioSource, c.myAudioSource2) = (root.Add<AudioSource>(s => s.Loop = true), root.Add<AudioSource>());
            (c.climbloop, c.jumpclip, c.landclip) = (Sound("Ladder"), Sound("Jump"), Sound("Land"));
        });
        root.Add<MovesOfOthers>(moves => moves.walker = player.fpsController);
        var footing = root.Add<Footing>();
        root.Add<Footsteps>(steps => (steps.player, steps.footing) = (player, footing));

        AudioClip? Sound(string id) => assets.Load<AudioClip>("sounds/" + id);
    }

    static CameraController Rig(Transform pivot, string name, Vector3 place)
    {
        var rig = Point(pivot.Object, name, place);
        var camera = AddCamera(rig);
        return rig.Object.Add<CameraController>(c => c.playerCamera = camera);
    }

    /// Its camera is apart from the rig, which goes its way through walls.
    static CameraController RigBehind(PlayerManager player, Transform pivot)
    {
        var rig = Point(pivot.Object, "TpsCamera", new(0.35f, 0, -2));
        var lens = Point(rig.Object, "Lens", Vector3.Zero);
        var camera = AddCamera(lens);
        var clearView = lens.Object.Add<ClearView>(c => (c.player, c.pivot, c.view) = (player, pivot, camera));
        return rig.Object.Add<CameraController>(c => (c.playerCamera, c.clearView) = (camera, clearView));
    }

    static Camera AddCamera(Transform place) => place.Object.Add<Camera>(c => (c.Enabled, c.FieldOfView, c.Near) = (false, 60, 0.1f));
}
