namespace Ferrowind;

/// Makes the present map known to everybody, and can exchange it for another.
public sealed class MazeManager : Component
{
    static readonly WorldValue<MazeManager?> instance = new();

    string currentMazeName = "";

    public static MazeManager? Instance => instance.Value;

    public Maze? _currentMaze { get; private set; }

    protected override void OnCreate() => instance.Value = this;

    public void SetCurrentMaze(Maze maze) => _currentMaze = maze;
    public Transform? GetCurrenMazeSpawnPointsParent() => _currentMaze.Live()?.spawnPointsParent;
    public Transform? GetCurrentGateTarget() => _currentMaze.Live()?.gate.Live()?.Transform;
    public string GetCurrentMazeName() => currentMazeName;

    /// An unknown name leaves the present map where it is.
    public void SpawnMaze(string mazeName)
    {
        currentMazeName = mazeName;
        if (Assets.Load<SceneObject>(mazeName) is not { } template) return;
        DestroyCurrentMaze();
        if (template.Copy().Get<Maze>() is not { } maze) return;
        _currentMaze = maze;
        World.Atmosphere.Ambient = maze.ambientLightColor;
    }

    public void DestroyCurrentMaze() => _currentMaze.Live()?.Object.Destroy();

    public void EnableReflectionProbe()
    {
        if (_currentMaze.Live()?.reflectionProbe is { } probe) World.Atmosphere.Probe = probe;
    }
}
