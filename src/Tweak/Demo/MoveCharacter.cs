using Ferrowind.Engine.Physics;

namespace Ostrikan;

/// Walks and turns by the arrow keys.
public sealed class MoveCharacter : Component
{
    const float Gravity = 20;

    public Transform? spawn;
    public CharacterMover chr = null!;

    /// Units a second for each second that a frame takes; degrees a second.
    public float moveSpeed = 100, rotateSpeed = 100;

    float fall;

    protected override void OnStart()
    {
        if (spawn != null) Transform.Position = spawn.Position;
    }

    protected override void OnFrame()
    {
        Transform.Rotation = Orientation.FromAngles(new(0, Input.Axis("Horizontal") * rotateSpeed * Time.Delta, 0)) * Transform.Rotation;
        fall = chr.Grounded ? 0 : fall + Gravity * Time.Delta;
        chr.Move((Transform.Forward * Input.Axis("Vertical") * moveSpeed * Time.Delta - Vector3.UnitY * fall) * Time.Delta);
    }

    public void ClearSpawnPoint()
    {
        World.Log.Info($"{Name} - Clear spawn point on player to avoid respawn on startpoint");
        spawn = null;
    }
}
