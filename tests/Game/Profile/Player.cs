namespace Ferrowind.Tests;

/// A running game with nothing in it but a player's profile.
sealed class Player : IDisposable
{
    readonly IDisposable inside;

    public Player(string? folder = null)
    {
        World = Engine.World.Create(new() { DataFolder = folder, Setup = GameContent.Register });
        inside = World.Enter();
        Store = new SceneObject("Profile").Add<DataManager>();
    }

    public World World { get; }
    public DataManager Store { get; }
    public GameData Data => Store.Gamedata;

    public void Dispose()
    {
        inside.Dispose();
        World.Dispose();
    }
}
