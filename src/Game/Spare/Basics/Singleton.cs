namespace Ferrowind;

/// A manager that is found, or made, when it is first asked for, and lives across scenes.
public abstract class Singleton<T> : Component where T : Component
{
    static readonly WorldValue<T?> _instance = new();
    static readonly WorldValue<bool> applicationIsQuitting = new();

    public static T? Instance
    {
        get
        {
            if (applicationIsQuitting.Value) return null;
            if (_instance.Value == null) _instance.Value = World.Current.Scenes.First<T>() ?? Make();
            return _instance.Value;
        }
    }

    static T Make()
    {
        var home = new SceneObject($"(singleton) {typeof(T).FullName}");
        home.KeepAcrossScenes();
        return home.Add<T>();
    }

    protected override void OnDestroy() => applicationIsQuitting.Value = true;
}
