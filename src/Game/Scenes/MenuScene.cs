namespace Ferrowind;

/// The set behind the menus: a soldier on the square of an arena, and what moves about him.
static class MenuScene
{
    const string Place = "AfghanistanMaze";

    static readonly Vector3 soldierPlace = new(-1.4f, 3.22f, -7.2f), eyePlace = new(-1.5f, 5.5f, -12.4f);

    static readonly ParticleLook motes = new()
    {
        Picture = "effects/puff", Loops = true, Rate = 9, Life = new(5, 9), Speed = new(0.05f, 0.3f), Spread = 180, Size = new(0.02f, 0.05f), Area = new(6, 2.5f, 4),
        Start = new(1, 0.92f, 0.7f, 0.8f), End = new(1, 0.92f, 0.7f, 0), FadeIn = 0.3f, Glow = 0.6f, Wind = new(0.25f, 0.03f, 0), Flutter = 0.5f,
    };

    public static void Build(SceneBuilder scene)
    {
        LastingRoot.Build(scene);
        Arena.Show(scene, MapHolder.Instance.Find(Place)!);
        scene.Add("Clouds").Add<PassingClouds>();

        var soldier = scene.Add("Soldier");
        (soldier.Transform.Position, soldier.Transform.LocalScale) = (soldierPlace, new(BodyControllers.PlayerScale));
        soldier.Transform.LocalAngles = new(0, 188, 0);
        soldier.Add<MenuSoldier>();
        var air = scene.Add("Dust");
        air.Transform.Position = soldierPlace + new Vector3(0, 2.5f, 1);
        air.Add<ParticleSystem>(p => p.Look = motes);
        Eye(scene);
    }

    /// The pivot turns about the soldier; the hand that holds the camera is never quite still.
    static void Eye(SceneBuilder scene)
    {
        var pivot = scene.Add("Pivot");
        pivot.Transform.Position = soldierPlace;
        var eye = new SceneObject("Eye", pivot.Transform);
        eye.Transform.Position = eyePlace;
        eye.Transform.LookAt(new(-2.3f, 5.1f, 5));
        var hand = new SceneObject("Hand", eye.Transform);
        hand.Add<Drifts>();
        var camera = hand.Add<Camera>(c => c.FieldOfView = 52);
        eye.Add<UiCameraController>(controller =>
        {
            controller.camera = camera;
            controller.characterScreenPosition = new(-0.9f, 2, -5.6f);
            controller.characterScreenRotation = new(0, 0, 0);
            controller.equipmentSelectionPosition = Station(scene, "Equipment", new(-1.6f, 5.6f, -10), new(-1, 5.2f, 0));
            controller.missionPosition = Station(scene, "Mission", new(-16, 17, -26), new(2, 3, 6));
        });
    }

    static Transform Station(SceneBuilder scene, string name, Vector3 place, Vector3 towards)
    {
        var station = scene.Add(name + "Station").Transform;
        station.Position = place;
        station.LookAt(towards);
        return station;
    }
}
