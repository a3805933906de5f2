namespace Ferrowind.Tests;

/// A running match in an arena, with the human in it and nothing else disturbing him.
sealed class Match : IDisposable
{
    const string Arena = "AfghanistanMaze";

    public Match(GameMode mode = GameMode.DeathMatch)
    {
        World = Engine.World.Create(new() { Setup = GameContent.Register, Seed = 7 });
        World.Scenes.Load(Arena);
        World.Step(1f / 60);
        World.Ask(() => { World.Scenes.First<BotController>()!.DestroyNow(); return 0; }); // without it bots do nothing
        World.Ask(() => { GameModeManager.Instance!.SetGameMode(mode); return 0; });
        World.RunUntil(() => GameManager.Instance?.LocalPlayer != null, limit: 15);
        Do(() => GameManager.Instance!.AutoFireOn = false);
    }

    public World World { get; }
    public PlayerManager Player => World.Ask(() => GameManager.Instance!.LocalPlayer!);
    public WeaponManager Weapons => Player.weaponManager;
    public WeaponCommonProperties Weapon => Weapons.currentWeapon!;

    public void Do(Action action) => World.Ask(() => { action(); return 0; });

    /// Keeps doing something in every frame.
    public void Hold(Action action, float seconds)
    {
        for (int frame = 0; frame < seconds * 60; frame++)
        {
            Do(action);
            World.Run(1f / 60);
        }
    }

    public void Dispose() => World.Dispose();
}
