using System.Collections.Concurrent;

namespace Ferrowind.Engine;

/// What happened, for those who look after the game. May be written from any thread.
public sealed class Log
{
    readonly ConcurrentDictionary<string, bool> said = new();

    public event Action<LogEntry>? Written;

    public void Info(string text, EngineObject? about = null) => Written?.Invoke(new(LogLevel.Info, text, Name(about)));
    public void Warning(string text, EngineObject? about = null) => Written?.Invoke(new(LogLevel.Warning, text, Name(about)));
    public void Error(string text, EngineObject? about = null) => Written?.Invoke(new(LogLevel.Error, text, Name(about)));
    public void Exception(Exception e, EngineObject? about = null) => Exception(e, about, null);

    /// For missing things, which are asked for again and again.
    internal void WarningOnce(string text)
    {
        if (said.TryAdd(text, true)) Warning(text);
    }

    /// The routine or delegate that threw tells which component's code it was.
    internal void Exception(Exception e, EngineObject? about, object? thrownIn)
    {
        var names = new[] { Name(about), Code(thrownIn) }.Where(name => name != null);
        Written?.Invoke(new(LogLevel.Error, e.Message, string.Join(" / ", names) is { Length: > 0 } found ? found : null, e));
    }

    static string? Name(EngineObject? about) => about switch
    {
        null => null,
        Component component => $"{component.Name} / {component.GetType().Name}",
        _ => about.Name,
    };

    static string? Code(object? thrownIn)
    {
        var type = (thrownIn as Delegate)?.Method.DeclaringType ?? thrownIn?.GetType();
        while (type is { DeclaringType: not null } && type.Name.StartsWith('<')) type = type.DeclaringType; // what the compiler made of a lambda or routine
        return type?.Name;
    }
}
