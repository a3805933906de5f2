namespace Ferrowind;

/// Sets up a match in an arena: the map, its places, the rules and the players.
public static class ArenaScene
{
    const float Metre = 2, AboveTheMap = 60;

    public static void Build(SceneBuilder scene, string mazeName, string model)
    {
        LastingRoot.Build(scene);
        DesertLight.Build(scene);
        // Before the arena looks for its ways: those lead round the barrels.
        scene.Add("Explosions").Add<ExplosionManager>();
        var arena = World.Current.Assets.Model(model)?.Copy() ?? scene.Add(mazeName);
        arena.Add<Scenery>();
        arena.Add<Ground>();
        var maze = arena.Add<Maze>(m => (m.mazeName, m.spawnPointsParent) = (mazeName, Places(scene, "SpawnPoints", arena, _ => true)));

        scene.Add("Maze").Add<MazeManager>();
        scene.Add("Teams").Add<TeamManager>(teams =>
        {
            teams.teamOneSpawnPoints = Places(scene, "Team1Points", arena, place => place.Z < 0);
            teams.teamTwoSpawnPoints = Places(scene, "Team2Points", arena, place => place.Z >= 0);
        });
        scene.Add("GameManager").Add<GameManager>(match => match.maze = maze);
        scene.Add("Rules").Add<GameModeInjector>();
        scene.Add("Wiring").Add<GameManagerEventRegister>();
        scene.Add("BotController").Add<BotController>();
        scene.Add("Spawner").Add<PlayerSpawner>();
        scene.Add("CameraManager").Add<CameraManager>(cameras => cameras.playerCamera2D = Above(scene));
    }

    /// The marks "spawn" of the arena's model, numbered from 1.
    static Transform Places(SceneBuilder scene, string name, SceneObject arena, Func<Vector3, bool> belongs)
    {
        var parent = scene.Add(name).Transform;
        foreach (var mark in arena.GetAllBelow<Transform>(hidden: true).Where(t => t.Object.Name.StartsWith("spawn", StringComparison.Ordinal) && belongs(t.Position)))
            new SceneObject($"{parent.Count + 1}", parent).Transform.Position = mark.Position;
        return parent;
    }

    static TopViewCameraFollow Above(SceneBuilder scene)
    {
        var eye = scene.Add("TopCamera");
        eye.Transform.Position = new(0, AboveTheMap, 0);
        eye.Transform.Angles = new(90, 0, 0);
        var camera = eye.Add<Camera>(c => (c.Orthographic, c.Enabled) = (true, false));
        return eye.Add<TopViewCameraFollow>(follow => follow.camera2D = camera);
    }
}
