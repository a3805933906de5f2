namespace Ferrowind.Engine;

/// One line of the log. About names the object and component that it is about.
public readonly record struct LogEntry(LogLevel Level, string Text, string? About = null, Exception? Exception = null)
{
    public override string ToString() => $"{Level}: {(About == null ? "" : About + ": ")}{Text}{(Exception == null ? "" : "\n" + Exception)}";
}
