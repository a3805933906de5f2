namespace Ferrowind;

/// The game's door to the log; shut when a scene's DebugHelper says so.
public sealed partial class DebugHelper : Component
{
    static readonly WorldValue<DebugHelper?> _instance = new();

    public bool isDebugLogEnabled = true;

    public static DebugHelper Instance
    {
        get
        {
            var instance = _instance.Value;
            if (instance == null) instance = World.Current.Scenes.First<DebugHelper>();
            if (instance == null) instance = new SceneObject(nameof(DebugHelper)).Add<DebugHelper>();
            return _instance.Value = instance;
        }
    }

    static Log? Gate => Instance.isDebugLogEnabled ? World.Current.Log : null;

    public static void Log(object? message) => Gate?.Info($"{message}");
    public static void LogWarning(object? message, EngineObject? context = null) => Gate?.Warning($"{message}", context);
    public static void LogWarning(object? message, string scriptName) => Gate?.Warning($"{message} : {scriptName}");
    public static void LogError(object? message, EngineObject? context = null) => Gate?.Error($"{message}", context);
    public static void LogError(object? message, string scriptName) => Gate?.Error($"{message} : {scriptName}");
    public static void LogException(Exception exception) => Gate?.Exception(exception);
}
