using Ferrowind.Engine.Rendering.Device;
using Raylib_cs;

namespace Ferrowind.Engine.Hosting;

/// Brings finished pictures to the window. A processor that draws them itself goes on for some time after the last command:
/// when that would make the next frame late, the world takes its next step meanwhile.
internal sealed class PictureShow(bool mayFinishLater)
{
    nint unfinished; // the mark behind the last command of a picture that doesn't show yet

    /// Shows the picture whose last command has just been given, unless that takes longer than this.
    public void End(float seconds)
    {
        if (!mayFinishLater)
        {
            Raylib.SwapScreenBuffer();
            return;
        }
        unfinished = Gl.Mark(Gl.AllCommandsDone, 0);
        if (Gl.AwaitMark(unfinished, Gl.BeginNow, (ulong)(Math.Max(0, seconds) * 1e9)) != Gl.TimeIsOver) ShowLast();
    }

    /// The last picture must show before the next one is begun in its place.
    public void ShowLast()
    {
        if (unfinished == 0) return;
        Gl.DeleteMark(unfinished);
        unfinished = 0;
        Raylib.SwapScreenBuffer();
    }
}
