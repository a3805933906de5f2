namespace Ferrowind.Rooms;

/// How much a player may say: 200 messages a second, and some more at once.
sealed class Allowance(long now)
{
    const double PerMillisecond = 0.2, Most = 400, BytesOfOne = 512, Search = 20;

    double left = Most;
    long since = now;

    public bool Take(Request request, int bytes, long now)
    {
        left = Math.Min(Most, left + (now - since) * PerMillisecond);
        since = now;
        left -= 1 + bytes / BytesOfOne;
        if (request is Request.Create or Request.Join or Request.JoinRandom or Request.List) left -= Search;
        return left >= 0;
    }
}
