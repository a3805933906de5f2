using System.Globalization;
using Ferrowind.Engine.Network;
using Ferrowind.Engine.Rendering;
using Ferrowind.Rooms;

namespace Ferrowind.Engine.Hosting;

/// What the program was asked for when it was started.
public sealed record LaunchOptions
{
    public const string Help = """
        --scene NAME     start in this scene
        --data FOLDER    keep preferences and saves there
        --seed NUMBER    the same number gives the same dice
        --size WxH       the window's size, 1280x720 at first
        --lan PORT       host and join local matches there; games near by are found on the port before it
        --minutes NUMBER let rounds last so long
        --rooms ADDRESS  play online there, HOST:PORT; "local" has the rooms on this computer
        --frames NUMBER  end after so many frames; tell how long they took, but for the first two seconds
        --capture FILE   save a picture of the last frame
        --play FILE      play by a script of timed input
        --quality NAME   full, standard, lean or plain; else the game chooses
        """;

    const int SmallestSide = 100, LargestSide = 16384, LongestRound = 60;
    const int SmallestPort = 1025, LargestPort = 65535; // the port before it must be free for all, too

    public string? Scene { get; init; }
    public string? Data { get; init; }
    public int Seed { get; init; } = Environment.TickCount;
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;
    public int LanPort { get; init; } = LanLayer.UsualPort;
    public int? Minutes { get; init; }
    public string? Rooms { get; init; }
    public int? Frames { get; init; }
    public string? Capture { get; init; }
    public string? Play { get; init; }
    internal Quality? Quality { get; init; }

    /// Throws FormatException with a sentence for the player.
    public static LaunchOptions Parse(IReadOnlyList<string> arguments)
    {
        var options = new LaunchOptions();
        for (int i = 0; i < arguments.Count; i += 2)
        {
            string name = arguments[i];
            string value = i + 1 < arguments.Count ? arguments[i + 1] : throw new FormatException($"{name} needs a value.\n{Help}");
            options = name switch
            {
                "--scene" => options with { Scene = value },
                "--data" => options with { Data = value },
                "--seed" => options with { Seed = Number(name, value) },
                "--lan" => options with { LanPort = Port(name, value) },
                "--minutes" => options with { Minutes = MinutesOf(name, value) },
                "--rooms" => options with { Rooms = RoomAddress.Read(value) != null
                    ? value : throw new FormatException($"{name} needs an address like HOST:PORT, not {value}.") },
                "--frames" => options with { Frames = Number(name, value) },
                "--capture" => options with { Capture = value },
                "--play" => options with { Play = value },
                "--size" => options.WithSize(value),
                "--quality" => options with { Quality = Quality.Named(value) ?? throw new FormatException("--quality is full, standard, lean or plain.") },
                _ => throw new FormatException($"There is no option {name}.\n{Help}"),
            };
        }
        return options;
    }

    LaunchOptions WithSize(string value)
    {
        string[] sides = value.Split('x');
        if (sides.Length != 2) throw new FormatException("--size needs a width and a height, such as 1280x720.");
        return this with { Width = Side(sides[0]), Height = Side(sides[1]) };
    }

    static int Side(string value) => Number("--size", value) is >= SmallestSide and <= LargestSide and var side
        ? side
        : throw new FormatException($"--size needs sides of {SmallestSide} to {LargestSide}, not {value}.");

    static int MinutesOf(string name, string value) => Number(name, value) is >= 1 and <= LongestRound and var minutes
        ? minutes
        : throw new FormatException($"{name} takes 1 to {LongestRound}.");

    static int Port(string name, string value) => Number(name, value) is >= SmallestPort and <= LargestPort and var port
        ? port
        : throw new FormatException($"{name} needs a port from {SmallestPort} to {LargestPort}, not {value}.");

    static int Number(string name, string value) => int.TryParse(value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number)
        ? number
        : throw new FormatException($"{name} needs a whole number, not \"{value}\".");
}
