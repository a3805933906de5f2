namespace Ferrowind;

/// Cuts the menu's soldier out of his surroundings, for as long as it shows. What lies before or behind him is outside of what the lens sees.
public sealed class SoldierPhoto : Component
{
    const int Width = 1152, Height = 1536;
    const float Distance = 8, Depth = 1.25f, HalfHeight = 2.15f, Middle = 1.95f, Lower = 0.25f;

    public Image image = null!;

    readonly RenderTexture film = new(Width, Height) { Reduces = true };
    SceneObject? eye;

    protected override void OnCreate() => image.Sprite = new(film.Texture, new(0, 0, Width, Height));

    protected override void OnEnable()
    {
        var soldier = MainMenuManager.Instance.playerCustomization.playerBodyReference.Live();
        image.Object.Active = soldier != null && Camera.Main != null;
        if (soldier == null || Camera.Main is not { } main) return;
        eye = new SceneObject("SoldierPhoto");
        eye.Add<Camera>(camera =>
        {
            (camera.Orthographic, camera.OrthographicSize, camera.Target) = (true, HalfHeight, film);
            (camera.Near, camera.Far, camera.Background) = (Distance - Depth, Distance + Depth, Colour.Clear);
        });
        var (face, way) = (soldier.Transform.Position + new Vector3(0, Middle, 0), main.Transform.Forward with { Y = 0 });
        eye.Transform.Position = face - Vector3.Normalize(way) * Distance - new Vector3(0, Lower, 0); // from below, the ground doesn't show
        eye.Transform.LookAt(face);
    }

    protected override void OnDisable() => eye.Live()?.Destroy();
}
