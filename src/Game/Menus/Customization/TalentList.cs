using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// What a soldier is better at than others, in plain words. It fades from one soldier to the next.
public sealed class TalentList : Component
{
    public const float Height = 78;

    const float Gap = 6, FadeOut = 0.2f, FadeIn = 0.5f, Letters = 32, SmallLetters = 25, SignSize = 38, SmallSign = 28;
    const int Most = 2;

    /// One label for each talent, on a plate of its own.
    readonly Text[] labels = new Text[Most];
    CanvasGroup informationCanvasGroup = null!;

    public static TalentList Build(RectTransform panel, float width, Vector2 at)
    {
        var column = Box(panel, "Talents", new(width, 0), default, Anchor.TopLeft).Column(Gap);
        (column.Pivot, column.Anchored) = (Anchor.TopLeft, at);
        return column.Object.Add<TalentList>(list =>
        {
            list.informationCanvasGroup = column.Object.Add<CanvasGroup>();
            for (int i = 0; i < Most; i++) list.labels[i] = Plate(column, width);
        });
    }

    public void Show(List<CustomizableItemFunction> talents)
    {
        Tweens.CancelAll(Object);
        Tweens.Alpha(informationCanvasGroup, 0, FadeOut).OnEnd(() =>
        {
            for (int i = 0; i < Most; i++) InformationUiSet(i, talents);
            Tweens.Alpha(informationCanvasGroup, 1, FadeIn);
        });
    }

    static Text Plate(RectTransform column, float width)
    {
        var plate = Box(column, "Talent", new(width, Height));
        plate.Picture(null, Steel.WithAlpha(0.45f));
        Sign(plate, "dot", SignSize, new(12, 0), Anchor.Left, Amber);
        var text = Cover(plate, "Text", 60, 4, 10, 4).Headline("", Letters);
        (text.Fits, text.Wraps, text.LineHeight) = (true, true, 0.95f);
        return text;
    }

    /// One has the whole place, two share it.
    void InformationUiSet(int number, List<CustomizableItemFunction> talents)
    {
        var plate = (RectTransform)labels[number].Transform.Parent!;
        plate.Object.Active = number < talents.Count;
        if (number >= talents.Count) return;
        bool isAlone = talents.Count == 1;
        labels[number].Value = Words(talents[number]);
        labels[number].Size = isAlone ? Letters : SmallLetters;
        plate.SizeDelta = plate.SizeDelta with { Y = isAlone ? Height : (Height - Gap) / Most };
        ((RectTransform)plate[0]).SizeDelta = new(isAlone ? SignSize : SmallSign);
        plate[0].Object.Get<Image>()!.Sprite = SignOf(TalentSigns.Of(talents[number].functions));
    }

    string Words(CustomizableItemFunction talent)
    {
        string description = World.Texts.Translate(talent.description!);
        bool saysAll = talent.functions is ItemFunction.headDamMinusAfterKill or ItemFunction.damageMinusAfterKill;
        return saysAll ? description : $"{talent.uiValue} {description}";
    }
}
