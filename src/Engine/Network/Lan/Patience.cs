using Ferrowind.Rooms;

namespace Ferrowind.Engine.Network;

/// How much the host bears of a guest. An honest game stays far below.
sealed class Patience
{
    const int MostDamaged = 20;
    const double MessagesASecond = 300, SecondsOfFlood = 2;

    readonly Lapses lapses = new(MostDamaged);
    double credit = MessagesASecond * SecondsOfFlood, last = double.MinValue;

    /// What piled up while this game stood still counts as sent in that time.
    public bool Takes(double now)
    {
        if (now > last) credit = Math.Min(credit, MessagesASecond * SecondsOfFlood) + (last < 0 ? 0 : (now - last) * MessagesASecond);
        last = now;
        return --credit >= 0;
    }

    /// What can't be read.
    public bool Forgives(double now) => lapses.Forgives(now);
}
