namespace Ferrowind;

/// What all animals are put together from: a body that walks and can be hit, its voice, and the one that it leaves behind.
static class Animals
{
    const string Models = "furniture/";
    const float SecondsToChange = 0.25f, SecondsDown = 8;

    /// How large and heavy the body is.
    public readonly record struct Stature(float Radius, float Height, float Weight);

    public static SceneObject Build<T>(string name, in Stature stature, AnimatorController moves, Action<T> set) where T : Creature
    {
        var (radius, height, _) = stature;
        var animal = new SceneObject(name) { Layer = World.Current.Layers.Number(Constants.BodyLayer) };
        Look(name, animal);
        animal.Add<CapsuleCollider>(body => (body.Radius, body.Height, body.Centre) = (radius, height, Vector3.UnitY * height / 2));
        animal.Add<Animator>(animator => animator.Controller = moves);
        animal.Add<NavigationAgent>(agent => (agent.Acceleration, agent.AngularSpeed) = (6, 150));
        animal.Add<AudioSource>(voice => voice.Blend = 1);
        animal.Add<T>(creature =>
        {
            (creature.mask, creature.hurtSounds) = (World.Current.Layers.Mask("Default", Constants.PlayerTag), FurnitureParts.Sounds(name, takes: 3));
            creature.spawnobject = World.Current.Assets.Load<SceneObject>(Fallen(name));
            set(creature);
        });
        animal.Add<BreaksForAll>();
        return animal;
    }

    /// It topples over, and lies there for a while.
    public static void RegisterFallen(AssetStore assets, string name, Stature stature) => assets.Register(Fallen(name), () =>
    {
        var (radius, height, weight) = stature;
        var fallen = new SceneObject("Fallen" + name) { Layer = World.Current.Layers.Number(Constants.DeadBodyLayer) };
        Look(name, fallen);
        fallen.Add<CapsuleCollider>(body => (body.Radius, body.Height, body.Centre) = (radius, height, Vector3.UnitY * height / 2));
        fallen.Add<RigidBody>(body => (body.Mass, body.Velocity, body.AngularVelocity) = (weight, new(0, 2, 0), new(4, 0, 0)));
        fallen.Add<waitAndDestroy>(wait => wait.waitTime = SecondsDown);
        return fallen;
    });

    /// It stands, and walks as soon as it has some speed.
    public static (AnimatorController Moves, AnimatorLayer Body, AnimatorState Stands) StandAndWalk(Clip stand, Clip walk)
    {
        var moves = new AnimatorController();
        moves.AddParameter("speed", ParameterKind.Float);
        moves.AddParameter("gethit", ParameterKind.Bool);
        var body = moves.AddLayer("Body");
        var (stands, walks) = (body.AddState(stand.Name, stand), body.AddState(walk.Name, walk));
        stands.To(walks).When("speed").Over(SecondsToChange);
        walks.To(stands).Unless("speed").Over(SecondsToChange);
        return (moves, body, stands);
    }

    public static float Wave(float part) => MathF.Sin(part * MathF.Tau);

    public static Quaternion Turned(float pitch = 0, float yaw = 0, float roll = 0) => Orientation.FromAngles(new(pitch, yaw, roll));

    static string Fallen(string name) => Models + "fallen" + name;

    /// Its steps carry what is called "root" along.
    static void Look(string name, SceneObject animal) => FurnitureParts.Look(name, new("root", animal.Transform));
}
