#pragma warning disable
// Signatures for those who build beside this module; each goes when its own file comes.

namespace Ferrowind.Engine.Navigation;

public sealed class NavigationMap { internal NavigationMap(World world) { } internal void MoveAgents() { } public void Build(Bounds area, int mask) { } public bool Nearest(Vector3 point, float within, out Vector3 found) => throw new NotImplementedException(); public bool Path(Vector3 from, Vector3 to, List<Vector3> corners) => false; }
public sealed class NavigationAgent : Component
{
    public float Speed, Acceleration, AngularSpeed, StoppingDistance; public bool Stopped, TurnsObject; public Vector3 Destination { get; set; } public Vector3 Velocity { get; set; }
    public bool HasPath { get; } public bool OnLink { get; } public float Remaining { get; }
}
