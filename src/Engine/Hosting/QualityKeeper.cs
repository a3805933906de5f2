using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Hosting;

/// Draws less when frames stay slow. A new scene gets a new chance.
internal sealed class QualityKeeper(Quality standard, int refreshRate)
{
    const int Watched = 90, SlowestRefresh = 24;
    const float TooSlow = 0.03f, SecondsToSettle = 3;

    readonly FrameTimes times = new(Watched);
    /// The quickest card waits for its screen, and some show but 30 pictures a second.
    readonly float tooSlow = refreshRate < SlowestRefresh ? TooSlow : MathF.Max(TooSlow, 1.5f / refreshRate);

    Quality? lowered;

    public Quality Quality => lowered ?? standard;

    public void Watch(float frame, double sinceSceneLoad)
    {
        if (sinceSceneLoad < SecondsToSettle)
        {
            if (sinceSceneLoad == 0) lowered = null;
            times.Clear();
            return;
        }
        times.Add(frame);
        if (times.Count < Watched || times.Median < tooSlow) return;
        lowered = Quality.Lower ?? lowered;
        times.Clear();
    }
}
