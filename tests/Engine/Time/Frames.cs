namespace Ferrowind.Tests;

/// The parts of a world that deal in time, stepped as a world steps them.
sealed class Frames
{
    public const float Length = 0.1f;

    public readonly Log Log = new();
    public readonly Clock Clock = new(10, new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc));
    public readonly Scheduler Routines;
    public readonly Tweener Tweens;
    public readonly List<LogEntry> Errors = [];

    public Frames()
    {
        Routines = new(Clock, Log);
        Tweens = new(Clock, Log);
        Log.Written += Errors.Add;
    }

    public void Step(int frames = 1, Action? onFrame = null)
    {
        for (int i = 0; i < frames; i++)
        {
            Clock.Advance(Length);
            onFrame?.Invoke();
            Routines.Pass(Phase.Frame);
            Tweens.Pass();
            Routines.Pass(Phase.Late);
            Routines.EndFrame();
        }
    }
}
