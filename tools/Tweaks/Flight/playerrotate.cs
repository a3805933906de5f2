/*
 * Adds the mouse's sideways moves to the Y angle and sets X and Z to 0, so a pitch must be written
 * afterwards.
 */
namespace Ferrowind.Tools;

/// Turns with the mouse, slower while aiming.
public sealed class playerrotate : Component
{
    public float sensitivityX = 6, aimSens = 2, normalSens = 6, speed = 1, smooth = 0.5f;

    protected override void OnFrame()
    {
        sensitivityX = Input.Held("Aim") ? aimSens : normalSens;
        Transform.LocalAngles = new(0, Transform.LocalAngles.Y + Input.Axis("Mouse X") * sensitivityX * smooth * Time.Delta * speed, 0);
    }
}
