using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Hosting;

/// Draws less when frames stay slow. A new scene gets a new chance.
internal sealed class QualityKeeper(Quality standard)
{
    const int Watched = 90;
    const float TooSlow = 0.03f, SecondsToSettle = 3;

    readonly FrameTimes times = new(Watched);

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
        if (times.Count < Watched || times.Median < TooSlow) return;
        lowered = Quality.Lower ?? lowered;
        times.Clear();
    }
}
