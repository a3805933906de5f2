namespace Ferrowind.Engine.Interface;

/// An element that the player can use. Its face shows whether the pointer is over it, presses it, or can't.
public abstract class Widget : Component, IPointerEvents
{
    const float FadeTime = 0.07f;

    [NotCopied] bool isHovered, isPressed;

    /// Off: it ignores pointer and keys. Code still reaches it.
    public bool Interactable { get; set; } = true;

    public Graphic? Face { get; set; }
    public WidgetTints Tints { get; set; } = WidgetTints.Usual;

    /// A list around it doesn't take over when the pointer is dragged.
    internal virtual bool KeepsDrag => false;

    Colour WantedTint => !Reach.IsInteractable(Object) ? Tints.Off : isPressed ? Tints.Pressed : isHovered ? Tints.Hovered : Tints.Usually;

    void IPointerEvents.OnPointerEnter(Pointer p) => isHovered = true;
    void IPointerEvents.OnPointerExit(Pointer p) => isHovered = false;

    void IPointerEvents.OnPointerDown(Pointer p)
    {
        isPressed = true;
        Press(p);
    }

    void IPointerEvents.OnPointerUp(Pointer p)
    {
        isPressed = false;
        Release();
    }

    void IPointerEvents.OnPointerDrag(Pointer p) => Drag(p);
    void IPointerEvents.OnPointerClick(Pointer p) => PressAndRelease();
    void IPointerEvents.OnPointerOutside(Pointer p) => PressOutside();

    private protected virtual void Press(Pointer p) { }
    private protected virtual void Drag(Pointer p) { }
    private protected virtual void Release() { }
    private protected virtual void PressAndRelease() { }
    private protected virtual void PressOutside() { }

    protected override void OnEnable()
    {
        if (Face != null) Face.Tint = WantedTint;
    }

    protected override void OnDisable() => isHovered = isPressed = false;

    protected override void OnLateFrame()
    {
        if (Face != null) Face.Tint = Colour.Mix(Face.Tint, WantedTint, Time.Delta / FadeTime);
    }
}
