namespace Ferrowind;

/// Draws a line round a thrown thing once it has landed.
public sealed class OutlineController : MonobehaviorBase
{
    const string Width = "_Outline";

    public Material? outlineMaterial;
    public bool isCollided;

    /// A line of its own: others like it may still fly, or be out of view.
    protected override void OnCreate()
    {
        if (CachedRenderer is not { SharedMaterials: var materials } look) return;
        var shared = outlineMaterial ?? materials.ElementAtOrDefault(1);
        outlineMaterial = shared?.Copy();
        look.SharedMaterials = [.. materials.Select(material => material == shared ? outlineMaterial! : material)];
    }

    protected override void OnEnable()
    {
        isCollided = false;
        outlineMaterial?.Set(Width, 0f);
    }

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
