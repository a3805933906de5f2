/*
 * Sets the outline width of a material: zero on enabling and while unseen, otherwise a width from
 * DataManager that depends on the camera mode. A contact sets isCollided, by which OnSeen knows
 * whether to bring the line back.
 */
namespace Ferrowind;

/// Draws a line round a thrown thing once it has landed.
public sealed class OutlineController : MonobehaviorBase
{
    const string Width = "_Outline";

    public Material? outlineMaterial;
    public bool isCollided;

    protected override void OnCreate()
    {
        // Without a given material the renderer's second one is taken. If it has fewer than two,
        // the field stays null and nothing is drawn.
        if (outlineMaterial == null && CachedRenderer?.SharedMaterials is [_, var second, ..]) outlineMaterial = second;
    }

    protected override void OnEnable()
    {
        isCollided = false;
        outlineMaterial?.Set(Width, 0f);
    }

    /// <summary>
    /// The event is static and would go on calling a destroyed object, so OnDestroy has to take the
    /// handler off.
    /// </summary>
    protected override void OnStart() => GameManager.cameraModeChanged += OnCameraModeChanged;
    protected override void OnDestroy() => GameManager.cameraModeChanged -= OnCameraModeChanged;

    protected override void OnContact(Contact contact)
    {
        isCollided = true;
        Show();
    }

    protected override void OnSeen()
    {
        if (isCollided) Show();
    }

    protected override void OnUnseen() => outlineMaterial?.Set(Width, 0f);

    void OnCameraModeChanged() => Show();

    void Show()
    {
        var widths = DataManager.Instance;
        bool isTopView = CameraManager.Instance?.cameraMode == CameraMode.TopView;
        outlineMaterial?.Set(Width, isTopView ? widths.remoterOutlineOrhoSize : widths.remoterOutlinePerspecSize);
    }
}
