namespace Ferrowind;

/// Paints the lens of a scope: a small and narrow second view of the world, while the player looks through.
public sealed class ScopeCamera : Component
{
    const string Lens = "textures/scope_view";
    const int Pixels = 360;
    const float FieldOfView = 7, SlowFrame = 0.02f;

    static readonly WorldValue<RenderTexture> film = new(() => new(Pixels, Pixels));

    Camera eye = null!;

    public bool IsLookedThrough { get; set; }

    public static void Register(AssetStore assets) => assets.Provide<Material>(Lens, _ =>
    {
        var lens = new Material { Texture = film.Value.Texture };
        lens.Set("_Unlit", 1f);
        return lens;
    });

    /// Looks where the player looks, however the weapon sways.
    public static ScopeCamera Add(CameraController view) =>
        new SceneObject("ScopeCamera", view.Transform).Add<ScopeCamera>(scope => scope.eye = scope.Object.Add<Camera>(c =>
        (c.Enabled, c.Target, c.Mask, c.Near, c.FieldOfView) = (false, film.Value, view.playerCamera.Mask, view.playerCamera.Near, FieldOfView)));

    /// A slow computer paints it in every other frame.
    protected override void OnLateFrame() => eye.Enabled = IsLookedThrough && (Time.Delta < SlowFrame || Time.Frame % 2 == 0);
}
