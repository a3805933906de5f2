namespace Ferrowind;

/// All that the game brings to the engine: scenes, templates, controls, sounds.
public static class GameContent
{
    public static void Register(World world)
    {
        SaveTypes.Register(world.Saves);
        Shapes.Provide(world.Assets);
        BodyControllers.Provide(world.Assets);
        world.Scenes.Define(Showcase.SceneName, Showcase.Build);
    }
}
