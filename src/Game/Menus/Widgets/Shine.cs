using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

/// Light that runs over the one button of a page that leads on, as long as one can press it.
public sealed class Shine : Component
{
    const float Width = 90, Inset = 4, Pause = 4, Corner = 0.19f; // of the height, cut off at both ends of a button

    static readonly Colour light = Colour.White.WithAlpha(0.6f);

    Button button = null!;
    SceneObject glow = null!;

    /// Sweeps across now and then.
    public static Shine Over(Button button) => Over(button, (glow, way) => glow.Object.Add<UIAnimations>(sweep =>
        (sweep.Glowimage, sweep.GlowMoving, sweep.startValue, sweep.destinationValue, sweep.glowMovementDelay, sweep.maxAlpha) =
            (glow, true, -way, way, Pause / 2, light.A)));

    /// Runs to and fro.
    public static Shine OverJoin(Button button) => Over(button, (glow, way) => glow.Object.Add<JoinAnimation>(sweep =>
        (sweep.height, sweep.startValue, sweep.destinationValue, sweep.glowMovementTime, sweep.glowMovementDelay) = (0, -way, way, 1.4f, Pause)));

    protected override void OnFrame() => glow.Active = button.Interactable;

    static Shine Over(Button button, Action<Image, float> move)
    {
        var size = ((RectTransform)button.Transform).SizeDelta;
        var pane = Cover(button.Transform, nameof(Shine), size.Y * Corner, Inset, size.Y * Corner, Inset);
        pane.Object.Add<Image>(image => (image.Shows, image.Masks, image.TakesPointer) = (false, true, false));
        float way = (size.X + Width) / 2;
        var glow = Box(pane, "Light", new(Width, size.Y * 1.5f), new(-way, 0)).Picture(Skin.Lasting("UI/Glow"), light);
        move(glow, way);
        return pane.Object.Add<Shine>(shine => (shine.button, shine.glow) = (button, glow.Object));
    }
}
