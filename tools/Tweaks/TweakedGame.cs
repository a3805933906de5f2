namespace Ferrowind.Tools;

/// The game as players have it, but each match has knobs, and a camera that leaves the player; and money is no matter.
public static class TweakedGame
{
    public static void Start(World world)
    {
        GameContent.Start(world);
        Register(world);
    }

    public static void Register(World world)
    {
        world.Scenes.Define(TweakDemo.SceneName, TweakDemo.Build);
        world.Scenes.Loaded += _ =>
        {
            if (GameManager.Instance == null)
            {
                Riches.Build();
                return;
            }
            Knobs.Build();
            CameraFly.Build();
        };
    }
}
