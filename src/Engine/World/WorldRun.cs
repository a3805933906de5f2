namespace Ferrowind.Engine;

/// Lets time pass in a world without a window and asks it questions.
public static class WorldRun
{
    public static void Run(this World w, float seconds, float frame = Clock.UsualFrame)
    {
        int frames = (int)MathF.Round(seconds / frame);
        for (int i = 0; i < frames; i++) w.Step(frame);
        ThrowFirstError(w);
    }

    /// Steps until the condition holds, at most for the given seconds.
    public static void RunUntil(this World w, Func<bool> condition, float limit)
    {
        for (float passed = 0; !w.Ask(condition); passed += Clock.UsualFrame)
        {
            if (passed >= limit)
            {
                ThrowFirstError(w);
                throw new TimeoutException($"Not within {limit} s");
            }
            w.Step(Clock.UsualFrame);
        }
        ThrowFirstError(w);
    }

    public static T Ask<T>(this World w, Func<T> question)
    {
        using var _ = w.Enter();
        return question();
    }

    static void ThrowFirstError(World w)
    {
        if (w.FirstError is not { } error || !w.Options.FailOnError) return;
        w.FirstError = null;
        throw new InvalidOperationException($"Logged by {error.About ?? "the world"}: {error.Text}", error.Exception);
    }
}
