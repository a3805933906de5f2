namespace Ferrowind;

/// Makes the present map known to everybody, and can exchange it for another.
public sealed partial class MazeManager : Component
{
    static readonly WorldValue<MazeManager?> instance = new();

    public static MazeManager? Instance => instance.Value;

    public Maze? _currentMaze { get; private set; }

    protected override void OnCreate() => instance.Value = this;

    public void SetCurrentMaze(Maze maze) => _currentMaze = maze;
    public Transform? GetCurrenMazeSpawnPointsParent() => _currentMaze.Live()?.spawnPointsParent;
}
