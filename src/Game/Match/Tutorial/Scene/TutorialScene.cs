namespace Ferrowind;

/// The foundry's container yard: a lane between walls that nobody sees, with all that a newcomer shall meet there.
static class TutorialScene
{
    const string Place = "IndustrialMaze";
    const int Rifle = 10;
    const float WallHeight = 24, WallWidth = 1;

    static readonly Vector3 start = new(-29.4f, 0.05f, -9.6f), barrel = new(-31, 0, 1.2f), crate = new(-34.3f, 0, 7.2f);
    static readonly Vector3 firstRing = new(-31.3f, 0, -3.4f), secondRing = new(-32.8f, 0, 4.5f), lastRing = new(-31.3f, 0, 13.4f);
    static readonly (Vector3 At, float Heading)[] enemies = [(new(-28, 0.05f, 3.4f), 190), (new(-30.4f, 0.05f, 23.2f), 100), (new(-25.8f, 0.05f, 24.2f), 258)];

    /// West, east, south and north.
    static readonly (Vector3 Middle, float Wide, float Long)[] walls =
        [(new(-36, 0, 7), WallWidth, 44), (new(-23.4f, 0, 7), WallWidth, 44), (new(-29.6f, 0, -13.4f), 14, WallWidth), (new(-29.6f, 0, 27), 14, WallWidth)];

    public static void Build(SceneBuilder scene)
    {
        ArenaScene.Build(scene, MapHolder.Instance.Find(Place)!);
        foreach (var (middle, wide, length) in walls) Wall(scene, middle, new(wide, WallHeight, length));

        var controls = scene.Add("Controls").Add<TutorialControls>();
        var panels = TutorialScreen.Build(controls, out var arrow);
        scene.Add("TutorialManager").Add<TutorialManager>(manager => manager.tutorialGamePlay = scene.Add("TutorialGamePlay").Add<TutorialGamePlay>(play =>
        {
            (play.controls, play.panels, play.arrow) = (controls, panels, arrow);
            play.playerOflinePlayerSetup = scene.Add("Player").Add<OfflinePlayerSetup>(setup =>
                (setup.spawnPoint, setup.playerManagerWaitTime, setup.weaponManagerWaitTime) = (Point(scene, "Start", start, 28), 0, 0));
            play.cinematicCamera = TutorialFlight.Build(scene);
            play.cinematicPlayerObject = Figure(scene);
            play.steadyHeliSource = TutorialFlight.Helicopter(scene, "SteadyHelicopter", new(-51, 15.5f, 9.5f), 75);
            play.chaltuHeliSource = TutorialFlight.Helicopter(scene, "Helicopter", new(-34, 21, 110), 180);
            play.enemySpawnPoint = [.. enemies.Select((enemy, number) => Point(scene, $"Enemy{number + 1}", enemy.At, enemy.Heading))];
            play.firstBarrelExplosionHealth = Barrels.Build(World.Current, barrel);
            play.tipdu = play.firstBarrelExplosionHealth.Transform;
            play.firstBarrelCollider = AimTarget(scene);
            play.circle1 = TutorialRing.Build(scene, 4, firstRing, start);
            play.circle2 = TutorialRing.Build(scene, 9, secondRing, firstRing);
            play.circle3 = TutorialRing.Build(scene, 11, lastRing, secondRing);
            (play.crateGunItem, play.gunCrateObject) = (Rifle, GiftCrates.Stand(crate, Quaternion.Identity, $"GunImage/{Rifle}", out var marker));
            marker.Active = true;
            play.tutorial2xButtonScreen = TutorialScreen.Ask("TutorialDouble", new(PlayerRows.Width / 2 - 144, 120), Anchor.Bottom, ButtonKind.Good, "gift");
            play.tutorialNextButtonScreen = TutorialScreen.Ask("TutorialNext", new(0, 14), Anchor.Bottom, ButtonKind.Primary, "next");
        }));
    }

    /// It stops people, but neither looks nor shots.
    static void Wall(SceneBuilder scene, Vector3 middle, Vector3 size)
    {
        var wall = scene.Add("Wall");
        (wall.Layer, wall.Transform.Position) = (World.Current.Layers.Number(Constants.GateTriggerLayer), middle + Vector3.UnitY * WallHeight / 2);
        wall.Add<BoxCollider>(box => box.Size = size);
    }

    static Transform Point(SceneBuilder scene, string name, Vector3 at, float heading)
    {
        var point = scene.Add(name).Transform;
        (point.Position, point.Angles) = (at, new(0, heading, 0));
        return point;
    }

    static SceneObject Figure(SceneBuilder scene)
    {
        var figure = Point(scene, "Figure", start, 0);
        figure.LocalScale = new(BodyControllers.PlayerScale);
        figure.Object.Add<MenuSoldier>();
        return figure.Object;
    }

    /// Somewhat larger than the barrel: who looks at it has aimed well enough.
    static SceneObject AimTarget(SceneBuilder scene)
    {
        var target = scene.Add("firstBarrelCollider");
        (target.Layer, target.Transform.Position) = (World.Current.Layers.Number(PlayerDetector.TargetLayer), barrel + new Vector3(0.3f, 1.2f, -1));
        target.Add<BoxCollider>(box => box.Size = new(2.4f, 2.6f, 0.4f));
        return target;
    }
}
