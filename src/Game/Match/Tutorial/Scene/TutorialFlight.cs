namespace Ferrowind;

/// The camera's way over the yard down to the player's back, while rockets fall and two helicopters watch.
static class TutorialFlight
{
    const string State = "flight", Models = "models/furniture/";
    const float Seconds = 8, FieldOfView = 58, RotorSpeed = 720, RocketHeight = 34, NearSound = 0.6f;

    static readonly Vector3[] way = [new(-64, 24, 36), new(-66, 15, -16), new(-36, 13, -34), new(-30.4f, 5.6f, -15.6f)];
    static readonly Vector3[] looksAt = [new(-44, 2, 8), new(-40, 2, 2), new(-32, 3, 0), new(-29, 2.4f, 4)];
    static readonly Vector3[] rockets =
        [new(-46, RocketHeight, 20), new(-40, RocketHeight, 7), new(-44, RocketHeight, -16), new(-52, RocketHeight, -2), new(-39, RocketHeight, 17)];

    public static TutorialCinematicCamera Build(SceneBuilder scene)
    {
        var eye = scene.Add("CinematicCamera");
        (eye.Transform.Position, eye.Transform.Rotation) = (way[0], Looking(0));
        eye.Add<Camera>(camera => camera.FieldOfView = FieldOfView);
        var animator = eye.Add<Animator>(a => (a.Controller, a.Enabled) = (Controller(), false));
        eye.Add<RocketFall>(fall => fall.places = rockets);
        return eye.Add<TutorialCinematicCamera>(camera => (camera.animator, camera.title) = (animator, TutorialScreen.Title(camera.AnimationCompleted)));
    }

    public static AudioSource Helicopter(SceneBuilder scene, string name, Vector3 at, float heading)
    {
        var helicopter = scene.Add(name);
        (helicopter.Transform.Position, helicopter.Transform.Angles) = (at, new(0, heading, 0));
        var model = World.Current.Assets.Model(Models + "helicopter")?.Copy(parent: helicopter.Transform);
        foreach (var part in model?.GetAllBelow<Transform>(hidden: true)
            .Where(part => part.Object.Name.EndsWith("rotor", StringComparison.Ordinal)).ToList() ?? [])
            part.Object.Add<HelicopterNaPankha>(rotor => rotor.pankhaniGati = RotorSpeed);
        return helicopter.Add<AudioSource>(engine =>
            (engine.Clip, engine.Loop, engine.Blend, engine.PlaysWhenShown) =
                (World.Current.Assets.Load<AudioClip>("sounds/helicopter"), true, NearSound, true));
    }

    static AnimatorController Controller()
    {
        var flight = new Clip("tutorial_flight", Seconds).Move("", part => Along(way, Eased(part)), part => Looking(Eased(part)));
        flight.Events.Add(new(Seconds, nameof(TutorialCinematicCamera.AnimationCompleted)));
        var controller = new AnimatorController();
        controller.AddLayer("Camera").AddState(State, flight);
        return controller;
    }

    static Quaternion Looking(float part) => Orientation.Towards(Along(looksAt, part) - Along(way, part), Vector3.UnitY);

    static float Eased(float part) => part * part * (3 - 2 * part);

    /// A curve from the first point to the last, drawn to those between them.
    static Vector3 Along(Vector3[] p, float part)
    {
        float rest = 1 - part;
        return rest * rest * rest * p[0] + 3 * rest * rest * part * p[1] + 3 * rest * part * part * p[2] + part * part * part * p[3];
    }
}
