/*
 * Starts fades that overlap and checks, through the notes in done, that no callback is lost or out
 * of order and that the screen ends clear.
 */
namespace Ferrowind.Tests;

public sealed class ScreenFaderTests : IDisposable
{
    readonly Visit visit = Visit.Menu();
    readonly List<string> done = [];

    public void Dispose() => visit.Dispose();

    void Fade(string name, Action? inTheDark = null) => visit.World.Ask(() =>
    {
        // The note comes first and inTheDark after it; adding null changes nothing.
        ScreenFader.Instance.StartFadeInOut(0.2f, 0.2f, Note("start"), Note("middle") + inTheDark, Note("end"));
        return true;

        Action Note(string what) => () => done.Add($"{name} {what}");
    });

    [Fact]
    public void A_second_fade_takes_over_what_the_first_still_owes()
    {
        Fade("first");
        // Past the middle at 0.2 but before the end at 0.4, so the first fade still owes its
        // "end".
        visit.World.Run(0.3f);
        Fade("second");
        visit.World.Run(1);
        Assert.Equal(["first start", "first middle", "second start", "second middle", "first end", "second end"], done);
        Assert.True(visit.World.Ask(Visit.IsClear));
    }

    [Fact]
    public void A_fade_may_begin_in_the_dark_of_another()
    {
        Fade("outer", () => Fade("inner"));
        visit.World.Run(1);
        Assert.Equal(["outer start", "outer middle", "inner start", "inner middle", "outer end", "inner end"], done);
        Assert.True(visit.World.Ask(Visit.IsClear));
    }
}
