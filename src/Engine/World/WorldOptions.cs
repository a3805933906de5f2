namespace Ferrowind.Engine;

public sealed record WorldOptions
{
    /// Registers the game's scenes, templates, layers, controls, sounds and texts.
    public required Action<World> Setup { get; init; }

    public int Seed { get; init; }

    /// Where the game's files lie; empty: the "content" folder beside the program.
    public string ContentFolder { get; init; } = "";

    /// Where preferences and saves are kept; null: in memory only.
    public string? DataFolder { get; init; }

    /// Where the wall clock starts in a run without a window.
    public DateTime Utc { get; init; } = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    public Vector2 Window { get; init; } = new(1280, 720);

    /// Where matches on the local network are hosted.
    public int LanPort { get; init; } = Network.LanLayer.UsualPort;

    /// The room server of all regions, as HOST:PORT; null: the one that "data/rooms" names.
    public string? Rooms { get; init; }

    public double StartTime { get; init; } = 10;

    /// For trials: how long a round lasts, whatever the game would choose.
    public int? RoundMinutes { get; init; }

    /// Lets WorldRun.Run throw when an error was logged.
    public bool FailOnError { get; init; } = true;
}
