namespace Ferrowind.Scenes;

/// All that the game brings to the engine: scenes, templates, controls, sounds.
public static class GameContent
{
    public static void Register(World world)
    {
        world.Scenes.Define("Showcase", Showcase.Build);
    }
}
