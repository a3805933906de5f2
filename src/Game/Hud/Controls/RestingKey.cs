namespace Ferrowind;

/// For what a key uses only now and then: while a press would do nothing, the element is faint and names no key.
public sealed class RestingKey : Component
{
    const float Faint = 0.45f;

    public Func<bool> isUseful = null!;
    public CanvasGroup look = null!;
    public SceneObject? keyName;

    protected override void OnEnable() => Show();
    protected override void OnLateFrame() => Show();

    void Show()
    {
        bool rests = !isUseful();
        look.Alpha = rests ? Faint : 1;
        keyName?.Active = !rests;
    }
}
