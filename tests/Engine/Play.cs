namespace Ferrowind.Tests;

/// Small worlds for tests.
static class Play
{
    public static World World(Action<World>? setup = null, bool failOnError = true, int seed = 0) =>
        Engine.World.Create(new() { Setup = setup ?? (_ => { }), FailOnError = failOnError, Seed = seed });

    /// A world in which one scene is loaded.
    public static World Scene(Action<SceneBuilder> build)
    {
        var world = World(w => w.Scenes.Define("Test", build));
        world.Scenes.Load("Test");
        world.Step(0);
        return world;
    }
}
