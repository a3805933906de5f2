/*
 * Sums the mouse's vertical moves in rotationY and writes them, negated, as the X angle;
 * playerrotate sets X to 0 on the same object, so this has to write after it.
 */
namespace Ferrowind.Tools;

/// Looks up and down with the mouse.
public sealed class camerarotate : Component
{
    const float RecoilSpeed = 20;

    public float sensitivityY = 6, minimumY = -70, maximumY = 70, aimSens = 2, normalSens = 6, speed = 1, smooth = 0.5f;

    float rotationY;

    /// <summary>
    /// An X of 350 becomes 10 and is written back as -10, the same view, instead of running into a
    /// limit.
    /// </summary>
    protected override void OnEnable() => rotationY = Utility.ShortestTurn(Transform.LocalAngles.X, 0);

    protected override void OnFrame()
    {
        sensitivityY = Input.Held("Aim") ? aimSens : normalSens;
        rotationY = Math.Clamp(rotationY + Input.Axis("Mouse Y") * sensitivityY * smooth * Time.Delta * speed, minimumY, maximumY);
        Transform.LocalAngles = new(-rotationY, Transform.LocalAngles.Y, 0);
    }

    public void dorecoil(float recoil) => rotationY += Time.Delta * recoil * RecoilSpeed;
}
