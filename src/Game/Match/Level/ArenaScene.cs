namespace Ferrowind;

/// Sets up a match in an arena: the map, its places, the rules and the players.
public static class ArenaScene
{
    const float AboveTheMap = 60, HalfViewFromAbove = 8, AmbienceVolume = 0.3f;

    public static void Build(SceneBuilder scene, MapRow map, MatchKind kind = MatchKind.Alone)
    {
        LastingRoot.Build(scene);
        // Before the arena looks for its ways: those lead round the barrels.
        var explosions = scene.Add("Explosions").Add<ExplosionManager>();
        var arena = Arena.Build(scene, map);
        if (arena.Places("spawn").Count == 0) throw new InvalidDataException($"The arena {map.mazeName} has no place for players");
        ArenaFurniture.Build(arena);
        var crates = GiftCrates.Build(scene, arena, map);
        var maze = arena.Root.Add<Maze>(m =>
        {
            (m.mazeName, m.ambientLightColor, m.ground, m.floor) = (map.mazeName, map.light.ambientLightColor, map.ground, map.floor);
            m.spawnPointsParent = arena.Points(scene, "SpawnPoints", "spawn");
            m.gate = ArenaGate.Build(arena, map.gate);
        });

        scene.Add("Ambience").Add<AudioSource>(air =>
            (air.Clip, air.Volume, air.Loop, air.PlaysWhenShown) =
                (World.Current.Assets.Load<AudioClip>("sounds/" + map.ambience), AmbienceVolume, true, true));
        scene.Add("Maze").Add<MazeManager>();
        scene.Add("Teams").Add<TeamManager>(teams =>
        {
            teams.teamOneSpawnPoints = arena.Points(scene, "Team1Points", "team1");
            teams.teamTwoSpawnPoints = arena.Points(scene, "Team2Points", "team2");
        });
        var match = scene.Add("GameManager").Add<GameManager>(match => match.maze = maze);
        if (kind == MatchKind.Lan)
        {
            Connect<LanObject, GameManagerUnet>(match.Object);
            Connect<LanObject, ExplosionManagerUnet>(explosions.Object);
            Connect<LanObject, CrateManagerUnet>(crates.Object);
        }
        else if (kind == MatchKind.Online)
        {
            Connect<RoomObject, GameManagerPhoton>(match.Object);
            Connect<RoomObject, ExplosionManagerPhoton>(explosions.Object);
            Connect<RoomObject, CrateManagerPhoton>(crates.Object);
            Connect<RoomObject, PhotonPlayerInstantiation>(scene.Add("OnlineSpawner"));
            Connect<RoomObject, PhotonChatPeer>(scene.Add("Chat"));
        }
        scene.Add("DroppedGuns").Add<GunPickupManager>();
        scene.Add("Rules").Add<GameModeInjector>();
        scene.Add("Wiring").Add<GameManagerEventRegister>();
        scene.Add("BotController").Add<BotController>();
        scene.Add("Spawner").Add<PlayerSpawner>();
        scene.Add("Pools").Add<PoolSizeController>(pools => pools.poolItems.AddRange([.. ShotEffects.Stock(map.ground), .. Explosives.Stock]));
        scene.Add("CameraManager").Add<CameraManager>(cameras => (cameras.playerCamera2D, cameras.orthographicSizeOf2DCam) = (Above(scene), HalfViewFromAbove));
    }

    /// What belongs to no player speaks for itself with the other games.
    static void Connect<TIdentity, TBinding>(SceneObject speaker) where TIdentity : Component where TBinding : NetworkBehaviour
    {
        speaker.Add<TIdentity>();
        speaker.Add<TBinding>();
    }

    static TopViewCameraFollow Above(SceneBuilder scene)
    {
        var eye = scene.Add("TopCamera");
        eye.Transform.Position = new(0, AboveTheMap, 0);
        eye.Transform.Angles = new(90, 0, 0);
        var camera = eye.Add<Camera>(c => (c.Orthographic, c.Enabled, c.Mask) = (true, false, Utility.RemoveLayerFromMask(c.Mask, Constants.LandmineLayer)));
        var follow = eye.Add<TopViewCameraFollow>(f => f.camera2D = camera);
        eye.Add<AimFromAbove>(aim => aim.view = camera);
        return follow;
    }
}
