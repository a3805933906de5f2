namespace Ferrowind;

/// The root of a map: its name, its gate and where players appear.
public sealed class Maze : Component
{
    /// Also the name of its picture from above.
    public string mazeName = "";
    public Transform? spawnPointsParent;
}
