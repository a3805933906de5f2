namespace Ferrowind;

/// Snow falls wherever the player looks, also while he watches others.
public sealed class IceWorldSnowAttachment : Component
{
    protected override void OnStart()
    {
        GameManager.cameraModeChanged += Follow;
        Follow();
    }

    protected override void OnDestroy() => GameManager.cameraModeChanged -= Follow;

    void Follow()
    {
        if (GameManager.Instance?.CurrentPlayerCamera.Live() is not { } eye) return;
        Transform.SetParent(eye, keepWorld: true);
        Transform.LocalPosition = Vector3.Zero;
    }
}
