namespace Ferrowind.Tools;

/// A running match without a window, played as fast as the machine can.
public sealed class MatchRun : IDisposable
{
    const string Hall = "Hall";
    const float SecondsToBegin = 10;
    const int FramesPerSecond = 60;

    public MatchRun(string arena, GameMode mode, int minutes, int seed, string? data = null)
    {
        World = Engine.World.Create(new()
        {
            Seed = seed, DataFolder = data,
            Setup = world =>
            {
                GameContent.Register(world);
                world.Scenes.Define(Hall, LastingRoot.Build);
            },
        });
        World.Scenes.Load(Hall);
        World.Step(0);
        Do(() =>
        {
            GameModeManager.Instance!.SetGameMode(mode);
            StartData.Instance.gameStartData.RoundTime = minutes;
            World.Scenes.Load(arena);
        });
        World.Step(0);
    }

    public World World { get; }

    public static GameManager Manager => GameManager.Instance!;
    public static PlayerManager Me => Manager.LocalPlayer!;

    public static IEnumerable<PlayerManager> OthersAlive(PlayerManager player) =>
        Manager.playerList.Values.Where(other => other != player && other.IsAlive());

    /// Until the player takes part.
    public MatchRun Begin()
    {
        RunUntil(() => Manager.LocalPlayer != null, SecondsToBegin);
        return this;
    }

    /// The bots stand about and do nothing.
    public MatchRun InPeace()
    {
        Do(() => World.Scenes.First<BotController>()!.DestroyNow());
        return this;
    }

    public void Run(float seconds) => World.Run(seconds);
    public void RunUntil(Func<bool> condition, float limit) => World.RunUntil(condition, limit);

    /// Keeps doing something in every frame.
    public void Hold(Action action, float seconds)
    {
        for (int frame = 0; frame < seconds * FramesPerSecond; frame++)
        {
            Do(action);
            Run(1f / FramesPerSecond);
        }
    }

    public T Ask<T>(Func<T> question) => World.Ask(question);

    public void Do(Action action)
    {
        using var _ = World.Enter();
        action();
    }

    public void Dispose() => World.Dispose();
}
