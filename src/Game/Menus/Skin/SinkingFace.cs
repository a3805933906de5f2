namespace Ferrowind;

/// Lets a button sink while it is pressed, and all that stands on it.
public sealed class SinkingFace : Component, IPointerEvents
{
    const float Depth = 3;

    public Image face = null!;
    public RectTransform content = null!;
    public Sprite? raised, sunken;

    bool isDown;

    void IPointerEvents.OnPointerDown(Pointer p) => Sink(true);
    void IPointerEvents.OnPointerUp(Pointer p) => Sink(false);
    protected override void OnDisable() => Sink(false);

    void Sink(bool down)
    {
        if (isDown == down) return;
        isDown = down;
        face.Sprite = down ? sunken : raised;
        content.Anchored += new Vector2(0, down ? -Depth : Depth);
    }
}
