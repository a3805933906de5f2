namespace Ferrowind;

/// Snow falls wherever the player looks.
public sealed class IceWorldSnowAttachment : Component
{
    const int FramesBetweenLooks = 5;

    protected override void OnStart() => Routines.Run(FindPlayer(), Life.UntilDestroyed, Object);

    IEnumerator<Wait> FindPlayer()
    {
        Camera? eye;
        while ((eye = GameManager.Instance?.LocalPlayer?.weaponManager.laserBeam.Live()?.raycastCamera.Live()) == null)
            yield return Wait.Frames(FramesBetweenLooks);
        Transform.SetParent(eye.Transform, keepWorld: true);
        Transform.LocalPosition = Vector3.Zero;
    }
}
