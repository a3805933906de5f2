using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

/// Shows who sees himself from above where he is, under whatever roof, and where his next shot ends.
public sealed class AimFromAbove : Component
{
    const int BelowTheDisplay = -5;
    const float Ring = 34, Arrow = 18, Thickness = 3, Farthest = 220;

    static readonly Colour red = Skin.Red.WithAlpha(0.7f);

    public Camera view = null!;

    [NotCopied] RectTransform screen = null!, end = null!, self = null!, line = null!;

    protected override void OnCreate()
    {
        screen = FullScreen("AimFromAbove", BelowTheDisplay);
        screen.Object.Active = false;
        line = Box(screen, "Line", new(0, Thickness));
        line.Picture(null, red);
        end = Marked("End", "ring", Ring, Skin.Red);
        self = Marked("Self", "playerArrow", Arrow, Skin.Amber);
    }

    protected override void OnDisable()
    {
        if (screen != null) screen.Object.Active = false;
    }

    protected override void OnDestroy() => screen.Live()?.Object.Destroy();

    protected override void OnLateFrame()
    {
        var player = GameManager.Instance?.LocalPlayer;
        screen.Object.Active = player != null && player.IsAlive();
        if (screen.Object.Active && player!.weaponManager.laserBeam.Live() is { } sight) Draw(OnScreen(player.Transform.Position), OnScreen(sight.FindGoal()));
    }

    /// The mark of a far shot stays in the picture, in its direction.
    void Draw(Vector2 from, Vector2 to)
    {
        to = from + FastImplementations.GetNormalize(to - from) * MathF.Min(Vector2.Distance(from, to), Farthest);
        float angle = MathF.Atan2(to.Y - from.Y, to.X - from.X) * 180 / MathF.PI;
        (self.Anchored, self.LocalAngles, end.Anchored) = (from, new(0, 0, angle + 90), to);
        (line.Anchored, line.LocalAngles, line.SizeDelta) = ((from + to) / 2, new(0, 0, angle), new(Vector2.Distance(from, to), Thickness));
    }

    Vector2 OnScreen(Vector3 place)
    {
        var seen = view.ToScreen(place);
        return new(seen.X - World.Screen.Width / 2, seen.Y - World.Screen.Height / 2);
    }

    /// With a dark edge, so that it shows on snow, too.
    RectTransform Marked(string name, string sign, float size, Colour colour)
    {
        var mark = Box(screen, name, new(size));
        Skin.Sign(mark, sign, size + 3, colour: Skin.Night);
        Skin.Sign(mark, sign, size, colour: colour);
        return mark;
    }
}
