using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// A new player's first gifts, revealed one after another. Only then comes the button.
public sealed class FirstDayBonus : Component
{
    const float Between = 0.9f, Gap = 18, Height = 320, Large = 470, Small = 206, GiftHeight = 44;
    const string Pictures = "GunImage/", Sound = "Gold & Cash", GunSound = "Level Up";
    const int Gifts = 4;

    public static FirstDayBonus Build(Transform popups) => GiftStage.Build<FirstDayBonus>(popups, (bonus, stage) =>
    {
        Sunburst(stage, 1700, Amber.WithAlpha(0.16f), new(0, 20));
        GiftStage.Title(stage, "UiFirstDay", "UiFirstDayHint");
        float left = -(Large + 3 * (Small + Gap)) / 2;
        int shown = 0;
        var (grant, texts) = (GiftHolder.Instance.firstDay.grant, World.Current.Texts);
        Gift($"{Pictures}{grant.gun}", Large, WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(grant.gun ?? 0).name ?? "", "UiFirstGun");
        Gift(Constants.Propack, Small, texts.Translate("UiProPack"), "UiFirstProPack");
        Gift(Constants.CashGold, Small, $"{grant.cash:N0} {texts.Translate("UiCash")}", "UiFirstCash");
        Gift(Constants.Diamond, Small, texts.Count(grant.diamonds, "UiDiamonds"), "UiFirstDiamonds");
        var collect = PressButton(stage, "Collect", new(320, 78), bonus.OnOkButtonClick, new(0, -232), kind: ButtonKind.Primary, letters: 46).GoesBack();
        collect.Object.Add<Glides>(glides => (glides.from, glides.delay) = (new(0, -40), Gifts * Between));

        void Gift(string picture, float width, string name, string hint)
        {
            float delay = ++shown * Between;
            var plate = Panel(stage, picture, new(width, Height), new(left + width / 2, 30));
            left += width + Gap;
            var content = Cover(plate, "Content");
            if (width == Large) Beams(content);
            Halo(content, width, Amber.WithAlpha(0.45f), new(0, GiftHeight));
            var gift = Box(content, "Gift", new(width - 40, 210), new(0, GiftHeight));
            gift.Picture(Lasting(picture)).Fit = ImageFit.Whole;
            var title = Box(content, "Name", new(width - 20, 42), new(0, 46), Anchor.Bottom).Headline("", width == Large ? 46 : 36, align: TextAlign.Centre);
            (title.Value, title.Fits) = (name, true);
            Box(content, "Hint", new(width - 20, 22), new(0, 20), Anchor.Bottom).Sentence(hint, 15, Quiet, TextAlign.Centre);
            content.Object.Add<Glides>(glides => (glides.from, glides.delay) = (Vector2.Zero, delay));
            if (width == Large) Glints(content, new(440, 220), new(0, GiftHeight));
            Flash(content, gift, width * 1.3f, new(0, GiftHeight)).animationStartTime = delay;
        }
    });

    public void OnOkButtonClick() => Object.Active = false;

    /// All of it is the player's before the first one is revealed.
    protected override void OnEnable()
    {
        if (DailyGift.Take() == null) OnOkButtonClick();
        else RunHere(Ring());
    }

    IEnumerator<Wait> Ring()
    {
        for (int i = 0; i < Gifts; i++)
        {
            yield return Wait.Seconds(Between);
            AudioManager.Instance.PlaySFX(i == 0 ? GunSound : Sound);
        }
    }

    static void Beams(RectTransform content)
    {
        var pane = Cover(content, "Pane", 3, 3, 3, 3);
        pane.Object.Add<Image>(image => (image.Shows, image.Masks, image.TakesPointer) = (false, true, false));
        Sunburst(pane, 620, Amber.WithAlpha(0.4f), new(0, GiftHeight));
    }
}
