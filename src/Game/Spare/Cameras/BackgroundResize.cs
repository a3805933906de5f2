namespace Ferrowind;

/// Stretches a picture over all that the main camera sees, one without perspective.
public sealed class BackgroundResize : Component
{
    public MeshRenderer? spriteRenderer;

    protected override void OnEnable()
    {
        if (spriteRenderer is not { IsDestroyed: false, Mesh: { } picture } || Camera.Main is not { } camera) return;
        Transform.LocalScale = Vector3.One;
        var size = picture.Bounds.Moved(spriteRenderer.Transform.WorldMatrix).Size;
        float height = 2 * camera.OrthographicSize, width = height * World.Screen.Width / World.Screen.Height;
        Transform.LocalScale = new(width / size.X, height / size.Y, 1);
    }
}
