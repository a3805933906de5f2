using System.Globalization;

namespace Ferrowind.Crowd;

/// How many play, how long, and on how many servers.
sealed record Plan(int Rooms = 250, double Minutes = 10, int Servers = 1, int Vandals = 0, int Knocks = 0, int Masks = 0, int Threads = 3)
{
    public const string Help = """
        Fills room servers with simulated players and tells how their messages fare.

            rooms=NUMBER    rooms of four, else 250
            minutes=NUMBER  else 10
            servers=NUMBER  with more than one they share a directory (needs redis-server), and the first is killed half-way
            vandals=NUMBER  connections that send damaged messages all the time
            knocks=NUMBER   requests a second to be let in, from one address, and never a word more
            masks=NUMBER    the same under false addresses
            threads=NUMBER  for the players, else 3
        """;

    /// Null when something in it makes no sense.
    public static Plan? Read(string[] wishes)
    {
        var plan = new Plan();
        foreach (string wish in wishes)
        {
            if (wish.Split('=') is not [var name, var text]) return null;
            if (!double.TryParse(text, CultureInfo.InvariantCulture, out double value) || value <= 0) return null;
            switch (name)
            {
                case "rooms": plan = plan with { Rooms = (int)value }; break;
                case "minutes": plan = plan with { Minutes = value }; break;
                case "servers": plan = plan with { Servers = (int)value }; break;
                case "vandals": plan = plan with { Vandals = (int)value }; break;
                case "knocks": plan = plan with { Knocks = (int)value }; break;
                case "masks": plan = plan with { Masks = (int)value }; break;
                case "threads": plan = plan with { Threads = (int)value }; break;
                default: return null;
            }
        }
        return plan;
    }
}
