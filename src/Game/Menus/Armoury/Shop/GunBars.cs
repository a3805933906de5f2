using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// What a gun can do, and behind it what the next upgrade brings.
public sealed class GunBars
{
    const float Height = 12, RowStep = 34, LabelWidth = 100;

    /// What an upgrade adds. Who can't tell green from amber sees that it is lighter.
    public static readonly Colour Gain = Colour.Parse("#d3f8ca");

    readonly Slider[] present = new Slider[4], next = new Slider[4];

    public GunBars(RectTransform parent, float width, float top)
    {
        string[] terms = ["UiPower", "UiClip", "UiFireRate", "UiReload"];
        for (int i = 0; i < terms.Length; i++)
        {
            var line = Box(parent, terms[i], new(width, 24), new(0, top - i * RowStep), Anchor.Top);
            Cover(line, "Label").Sentence(terms[i], 16);
            var behind = Gauge(line, "Bar", new(width - LabelWidth, Height), default, Anchor.Right, Gain);
            var before = Cover(behind.Transform.Parent!, "Present", 1, 1, 1, 1).Picture(null, Amber);
            before.Fill = FillKind.Horizontal;
            (present[i], next[i]) = (Follows(before), Follows(behind));
        }

        static Slider Follows(Image bar) => bar.Object.Add<Slider>(slider => slider.Filling = bar);
    }

    public void Show(GunWeaponUpgrader gun, WeaponUpgradeParameters now, WeaponUpgradeParameters later)
    {
        var scale = DataManager.Instance;
        float[] most = [scale.killTimeAbsolute, gun.GetlastLevelUpgradeParameters().clipsize, scale.fireRateAbsolute, scale.reloadSpeedAbsolute];
        float[] values = Values(now), laterValues = Values(later);
        for (int i = 0; i < most.Length; i++)
        {
            present[i].World.Tweens.CancelAll(present[i].Object);
            present[i].World.Tweens.CancelAll(next[i].Object);
            present[i].Max = next[i].Max = most[i];
            (present[i].Value, next[i].Value) = (values[i], laterValues[i]);
        }
    }

    /// Another gun has come: its bars run out from nothing.
    public void RunOut(float seconds)
    {
        foreach (var bar in present) Run(bar, 0, seconds);
    }

    /// What the new level brings is added to what was there.
    public void Grow(float seconds)
    {
        for (int i = 0; i < next.Length; i++) Run(next[i], present[i].Value, seconds);
    }

    static void Run(Slider bar, float from, float seconds) =>
        bar.World.Tweens.Value(bar.Object, from, bar.Value, seconds, value => bar.Value = value).Ease(Ease.CubicOut);

    static float[] Values(WeaponUpgradeParameters level) =>
        [DataManager.Instance.killTimeAbsolute - level.killTime, level.clipsize, level.fireRate, level.reloadSpeed];
}
