/*
 * Keeps the builders of scenes by name and switches between scenes on request. Load and Unload
 * merely queue a request through Ask; CarryOut later works through the queue, calling Leave and
 * Enter, which raise the events. At most one scene is active, and ActiveName tells which.
 */
namespace Ferrowind.Engine;

/// The game's scenes by name. Changes are carried out at the start of the next frame.
public sealed class SceneSet
{
    readonly World world;
    readonly Dictionary<string, Action<SceneBuilder>> builders = [];
    readonly List<string> names = [];
    List<Request> requests = [], carriedOut = [];

    internal SceneSet(World world) => this.world = world;

    public event Action<string>? Loaded, Unloaded;

    /// Raised when a scene could not be built to its end. What stands of it is loaded all the same.
    public event Action<string>? Failed;

    public IReadOnlyList<string> Names => names;

    /// Empty while no scene is loaded.
    public string ActiveName { get; private set; } = "";

    public void Define(string name, Action<SceneBuilder> build)
    {
        // Defining a name again replaces its builder, but lists the name once.
        if (!builders.ContainsKey(name)) names.Add(name);
        builders[name] = build;
    }

    public void Load(string name) => Ask(name, isLoad: true);
    public SceneLoad LoadInBackground(string name) => Ask(name, isLoad: true);
    public SceneLoad Unload(string name) => Ask(name, isLoad: false);

    /// Active objects only, those kept across scenes included, in order of creation.
    public T? First<T>() where T : Component => world.Objects.First<T>();
    public SceneObject? Find(string name) => world.Objects.Find(name);
    public SceneObject? FindTag(string tag) => world.Objects.FindTag(tag);

    SceneLoad Ask(string name, bool isLoad)
    {
        var load = new SceneLoad();
        // An unknown name is logged and done at once, so nobody waits for it.
        if (builders.ContainsKey(name)) requests.Add(new(name, isLoad, load));
        else
        {
            world.Log.WarningOnce($"There is no scene \"{name}\"");
            load.Done = true;
        }
        return load;
    }

    internal void CarryOut()
    {
        // The lists change places before anything runs, so a request made by a builder or an event
        // handler lands in the other list and waits for the next call.
        if (requests.Count == 0) return;
        (requests, carriedOut) = (carriedOut, requests);
        // Of several loads the last one wins: after Load A and Load B, A is marked done without
        // being built. With unloads alone this is -1 and nothing is entered.
        int lastLoad = carriedOut.FindLastIndex(r => r.IsLoad);
        for (int i = 0; i < carriedOut.Count; i++)
        {
            var (name, isLoad, load) = carriedOut[i];
            if (!isLoad && name == ActiveName) Leave();
            if (i == lastLoad) Enter(name);
            load.Done = true;
        }
        carriedOut.Clear();
    }

    void Enter(string name)
    {
        // Loading the active scene again also passes here, so it is taken down and built afresh.
        if (ActiveName != "") Leave();
        ActiveName = name;
        world.Time.SceneLoaded();
        bool isWhole = true;
        world.Activation.Build(() => isWhole = Build(name));
        world.Log.Raise(Loaded, name);
        if (!isWhole) world.Log.Raise(Failed, name);
    }

    bool Build(string name)
    {
        // An exception ends the building but not the frame; Enter then raises Loaded and after it
        // Failed.
        try
        {
            builders[name](new SceneBuilder(world));
            return true;
        }
        catch (Exception e)
        {
            world.Log.Exception(e);
            return false;
        }
    }

    void Leave()
    {
        // The name is remembered because ActiveName is already empty when the handlers of Unloaded
        // run.
        string name = ActiveName;
        world.Destruction.RemoveScene(keptToo: false);
        ActiveName = "";
        world.Log.Raise(Unloaded, name);
    }

    readonly record struct Request(string Name, bool IsLoad, SceneLoad Load);
}
