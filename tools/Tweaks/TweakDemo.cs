/*
 * Builds a demo scene with an arena, a fixed camera, a walking soldier under a sign, a spawner of
 * crates and a fog setting. Build makes the objects first, since the bindings hold the ones they
 * change. Each binding names a component and a member by text, and says what happens to it when
 * its keys or its control are used.
 */
using Ostrikan;
using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind.Tools;

/// A square in which everything can be changed: by the panel, and by words that one types.
static class TweakDemo
{
    public const string SceneName = "TweakDemo";

    /// <summary>
    /// World units to a point of the canvas: the sign's 600 by 100 points become 3 by 0.5 units,
    /// before the walker's own scale.
    /// </summary>
    const float UnitsOfPoint = 0.005f;

    /// Of the village's square.
    static readonly Vector3 middle = new(2, 3.3f, 0);

    /// <summary>
    /// Clear comes first, so it is what Air reports until a weather is set.
    /// </summary>
    enum Weather { Clear, Hazy, Foggy }

    public static void Build(SceneBuilder scene)
    {
        Arena.Build(scene, MapHolder.Instance.Find("AfghanistanMaze")!);
        Eye(scene);
        var walker = Walker(scene);
        var spawner = Crates(scene);
        var air = scene.Add("Air").Add<Air>().Object;

        var column = new TweakColumn("TWEAKS", group: 6);
        column.Pager.showAll = true;
        // The operation decides whether repeating matters: typing "fast" twice takes moveSpeed
        // from 400 to 800 to 1600, while F3 sets it to 400, the value Walker starts with.
        scene.Add("Keys").Add<RunOnKey>(driver => driver.itemsToChangeOnUpdate =
        [
            // Typed words
            Bind<ScriptTest>(walker, "coins", "more", OperationType.Add, 100),
            Bind<MoveCharacter>(walker, "moveSpeed", "fast", OperationType.Mul, 2f),
            Bind<Spawner>(spawner, "repeatSpawn", "rain", OperationType.Equal, 0.2f),
            Bind<ScriptTest>(walker, "EnableCheats", "<LeftShift>+c", OperationType.Equal, null),

            // The panel; its bindings have keys, too, or they would be applied all the time
            Bind<ScriptTest>(walker, "coins", "<F2>", OperationType.Equal, 0, new(column.Number("Coins", 10), UiButtonType.NumberButtonInt)),
            Bind<MoveCharacter>(walker, "moveSpeed", "<F3>", OperationType.Equal, 400f, new(column.Number("Speed", 50), UiButtonType.NumberButtonFloat)),
            Bind<Spawner>(spawner, "repeatSpawn", "<F4>", OperationType.Equal, 2f, new(column.Number("Crate every", 0.5f), UiButtonType.NumberButtonFloat)),
            Bind<SceneObject>(spawner, "Active", "<F5>", OperationType.Equal, true, new(column.Switch("Crates"), UiButtonType.BoolButton)),
            Bind<Air>(air, "Weather", "<F6>", OperationType.Equal, Weather.Foggy, new(column.Choice<Weather>("Weather"), UiButtonType.EnumButton)),
            Bind<ScriptTest>(walker, "ReplaceGraphics", "<F7>", OperationType.Equal, "wood", new(column.Line("Graphics"), UiButtonType.StringFunc)),
            Bind<ScriptTest>(walker, "ActivateGodMode", "<F8>", OperationType.Equal, null, new(column.Call("God mode"), UiButtonType.Button)),
        ]);
        // Being a factor, this builds on the rotateSpeed it finds: applied twice, it would give
        // 2.25 times. It stands apart from the list that the keys drive.
        scene.Add("Overrides").Add<Override>(o => o.itemsToChange = [Bind<MoveCharacter>(walker, "rotateSpeed", "", OperationType.Mul, 1.5f)]);
    }

    /// <summary>
    /// T names the component on the target, or SceneObject for the object itself. The member is
    /// plain text, so renaming it in its class still compiles and leaves the binding behind.
    /// </summary>
    static ItemsToChange Bind<T>(SceneObject target, string member, string keys, OperationType operation, object? value, UiButton? control = null) => new()
    {
        go = target, Component = typeof(T).FullName!, Variable = member, Sequence = keys, operation = operation, Input = value, Button = control,
    };

    static void Eye(SceneBuilder scene)
    {
        var eye = scene.Add("Eye");
        eye.Transform.Position = middle + new Vector3(-1, 7, -13);
        // The position has to be set before, since the direction is reckoned from it: from (1,
        // 10.3, -13) towards (2, 4.3, 0).
        eye.Transform.LookAt(middle + Vector3.UnitY);
        eye.Add<Camera>(camera => camera.FieldOfView = 55);
    }

    static SceneObject Walker(SceneBuilder scene)
    {
        var start = scene.Add("Start");
        start.Transform.Position = middle + new Vector3(-4, 0, -5);
        var walker = scene.Add("Walker");
        walker.Transform.LocalScale = new(BodyControllers.PlayerScale);
        var moves = World.Current.Assets.Load<AnimatorController>("controllers/body/default");
        // If no figure is built, only the animator is skipped; the mover and the sign are still
        // added.
        SoldierFigure.Build(walker.Transform, soldier: 1, clothes: 1, weapon: 0)?.Add<Animator>(body => body.Controller = moves);
        var legs = walker.Add<CharacterMover>(mover => mover.Centre = Vector3.UnitY);
        walker.Add<MoveCharacter>(mover => (mover.chr, mover.spawn, mover.moveSpeed) = (legs, start.Transform, 400));
        walker.Add<ScriptTest>(test => test.coinsText = Sign(walker.Transform));
        return walker;
    }

    static Text Sign(Transform above)
    {
        var sign = SceneObject.Element("Sign", above);
        sign.Add<Canvas>(canvas => canvas.InWorld = true);
        var place = (RectTransform)sign.Transform;
        (place.SizeDelta, place.LocalScale, place.LocalPosition) = (new(600, 100), new(UnitsOfPoint), new(0, 2.3f, 0));
        sign.Add<CameraFacingBillboard>();
        return Cover(place, "Coins").Words("", 80, align: TextAlign.Centre);
    }

    static SceneObject Crates(SceneBuilder scene)
    {
        var crate = scene.Add("Crate");
        crate.Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = World.Current.Assets.Load<Mesh>("shapes/box");
            renderer.Material = World.Current.Assets.Load<Material>("textures/arena_wood")!;
        });
        crate.Add<BoxCollider>();
        crate.Add<RigidBody>();
        // The crate serves as the spawner's template. Left active, it would be a rigid body of its
        // own in the scene. F5 switches the spawner, not this.
        crate.Active = false;
        var spawner = scene.Add("Spawner");
        spawner.Transform.Position = middle + new Vector3(4, 6, 1);
        spawner.Add<Spawner>(s => (s.template, s.spawnPoint, s.repeatSpawn) = (crate, spawner.Transform, 2));
        return spawner;
    }

    /// How far one sees.
    sealed class Air : Component
    {
        /// <summary>
        /// Setting it moves both fog distances together: Foggy starts the fog at 5 and ends it at
        /// 45. Until the first assignment the atmosphere keeps the fog it had, whatever the getter
        /// says.
        /// </summary>
        public Weather Weather
        {
            get;
            set => (field, World.Atmosphere.FogStart, World.Atmosphere.FogEnd) = value switch
            {
                Weather.Foggy => (value, 5, 45),
                Weather.Hazy => (value, 15, 120),
                _ => (value, 150, 500),
            };
        }
    }
}
