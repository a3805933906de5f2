/*
 * Keeps one maze at a time and takes the ambient light and reflection probe from it.
 */
namespace Ferrowind;

public sealed partial class MazeManager
{
    string currentMazeName = "";

    public Transform? GetCurrentGateTarget() => _currentMaze.Live()?.gate.Live()?.Transform;
    public string GetCurrentMazeName() => currentMazeName;

    /// An unknown name leaves the present map where it is.
    public void SpawnMaze(string mazeName)
    {
        // Noted before the load, so GetCurrentMazeName tells the name last asked for, even an
        // unknown one.
        currentMazeName = mazeName;
        if (Assets.Load<SceneObject>(mazeName) is not { } template) return;
        // The old maze goes only once the new template is found.
        DestroyCurrentMaze();
        if (template.Copy().Get<Maze>() is not { } maze) return;
        _currentMaze = maze;
        World.Atmosphere.Ambient = maze.ambientLightColor;
    }

    public void EnableReflectionProbe()
    {
        if (_currentMaze.Live()?.reflectionProbe is { } probe) World.Atmosphere.Probe = probe;
    }

    public void DestroyCurrentMaze() => _currentMaze.Live()?.Object.Destroy();
}
