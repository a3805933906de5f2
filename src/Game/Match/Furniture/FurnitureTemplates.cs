using static Ferrowind.FurnitureParts;

namespace Ferrowind;

/// The things that stand on an arena's marks, and what is left of them.
public static class FurnitureTemplates
{
    public const string Crate = Folder + "crate", Lamp = Folder + "lamp", LampAtNight = Folder + "lampatnight", Helicopter = Folder + "helicopter",
        Door = Folder + "door", Sheet = Folder + "sheet";

    const string Folder = "furniture/", BrokenCrate = Folder + "brokencrate", BrokenLamp = Folder + "brokenlamp";
    const int FlightSpeed = 14; // slow enough to bomb the arena and not what lies beyond it
    const float CrateSize = 2, CrateStrength = 60, LampReach = 8, RotorSpeed = 720, NearSound = 0.8f, HalfBoard = 0.72f, BoardMass = 0.4f, BoardSeconds = 6;

    static readonly Colour lampLight = new(1, 0.8f, 0.5f);
    static LightbeamSettings LampCone => new() { RadiusTop = 0.15f, RadiusBottom = 1.9f, Length = 4.6f, Subdivisions = 12, SubdivisionsHeight = 3 };

    static readonly Vector3[] boards =
        [new(-0.5f, -0.7f, 0.8f), new(0.5f, -0.1f, 0.8f), new(-0.4f, 0.5f, -0.8f), new(0.5f, -0.6f, -0.8f), new(0, 0.9f, 0), new(0.2f, 0, 0.1f)];

    public static void Register(AssetStore assets)
    {
        assets.Register(Crate, () => Thing("crate", o =>
        {
            o.Add<BoxCollider>(box => box.Size = new(CrateSize));
            o.Add<crate>(c => (c.hitpoints, c.spawnobject) = (CrateStrength, assets.Load<SceneObject>(BrokenCrate)));
            o.Add<BreaksForAll>();
        }));
        assets.Register(BrokenCrate, () => Remains("cratebreak", 3, ParticleLook.Dust, broken =>
        {
            foreach (var place in boards) Board(place).SetParent(broken.Transform, keepWorld: true);
            broken.Add<waitAndDestroy>(wait => wait.waitTime = BoardSeconds);
        }));
        assets.Register(Lamp, () => HangingLamp(assets));
        assets.Register(LampAtNight, () =>
        {
            var lamp = HangingLamp(assets);
            Haze.Fill(lamp.GetBelow<Light>(hidden: true)!.Object, LampCone, lampLight.WithAlpha(0.2f));
            return lamp;
        });
        assets.Register(BrokenLamp, () => Remains("glassbreak", 3, ParticleLook.Sparks, broken => Look("brokenlamp", broken)));
        assets.Register(Door, () => Thing("door", o => o.Add<BoxCollider>(box => (box.Centre, box.Size) = (new(0, 1, 0), new(2)))));
        assets.Register(Sheet, () => Thing("sheet", o =>
        {
            o.Layer = World.Current.Layers.Number(Constants.GateTriggerLayer);
            o.Add<BoxCollider>(box => (box.Centre, box.Size, box.IsTrigger) = (new(0, 0.4f, 0), new(3.3f, 0.8f, 2.2f), true));
            o.Add<footsounds>(iron => (iron.myaudio, iron.Sounds) = (o.Add<AudioSource>(source => source.Blend = 1), Sounds("sheet", 3)));
        }));
        assets.Register(Helicopter, () => Thing("helicopter", o =>
        {
            o.Add<HelicopterNiGati>(run => (run.explosive, run.spawnPosition, run.helicopterNiGati) =
                (assets.Load<SceneObject>(Explosives.Bomb)!, o.Transform, FlightSpeed));
            o.Add<AudioSource>(engine => (engine.Clip, engine.Loop, engine.Blend, engine.PlaysWhenShown) = (Sound("helicopter"), true, NearSound, true));
            o.Transform[0].LocalAngles = new(0, -90, 0); // it flies along its side
            foreach (var part in o.GetAllBelow<Transform>(hidden: true).Where(part => part.Object.Name.EndsWith("rotor", StringComparison.Ordinal)))
                part.Object.Add<HelicopterNaPankha>(rotor => rotor.pankhaniGati = RotorSpeed);
            Searchlight.Hang(o.Transform);
        }));
    }

    static SceneObject HangingLamp(AssetStore assets) => Thing("lamp", o =>
    {
        o.Add<BoxCollider>(box => (box.Centre, box.Size) = (new(0, -0.15f, 0.7f), new(0.45f, 0.5f, 0.6f)));
        o.Add<breakablelight>(lamp => lamp.brokenobject = assets.Load<SceneObject>(BrokenLamp));
        o.Add<BreaksForAll>();
        var glow = new SceneObject("Glow", o.Transform);
        glow.Transform.LocalPosition = new(0, -0.3f, 0.8f);
        glow.Add<Light>(light => (light.Colour, light.Range) = (lampLight, LampReach));
    });

    static Transform Board(Vector3 place)
    {
        var board = Thing("board", o =>
        {
            o.Layer = World.Current.Layers.Number(Constants.DeadBodyLayer);
            o.Add<BoxCollider>(box => box.Size = new(0.3f, 0.07f, 2 * HalfBoard));
            o.Add<RigidBody>(body => body.Mass = BoardMass);
            Clicks(o, "board");
        }).Transform;
        (board.Position, board.Angles) = (place, new(place.Y * 60, place.X * 90 + place.Z * 40, place.Z * 30));
        return board;
    }
}
