using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Shows on the dashboard the gun to buy now, or the one to play for, and leads to it.
public sealed class RecommendedGun : Component
{
    const string Pictures = "GunImage/";
    const int None = -1;
    const float Filling = 0.7f;

    static readonly Vector2 size = new(270, 250), bar = new(132, 8);

    public Text gunName = null!, until = null!, level = null!;
    public Image picture = null!, power = null!, fireRate = null!, reload = null!;

    int shown;

    static DataManager Store => DataManager.Instance;

    public static RecommendedGun Build(RectTransform parent, MainMenuManager hub)
    {
        var card = Panel(parent, nameof(RecommendedGun), size);
        hub.mainMenuLoaded += () => card.Object.Active = true; // it hides itself while there is none to recommend
        return card.With<RecommendedGun>((gun, _) =>
        {
            gun.gunName = Box(card, "Name", new(size.X - 36, 34), new(18, -12), Anchor.TopLeft).Headline("", 30);
            gun.gunName.Fits = true;
            gun.until = Box(card, "Until", new(66, 18), new(18, -46), Anchor.TopLeft).Sentence("", 13, Quiet);
            gun.level = Box(card, "Level", new(120, 18), new(88, -46), Anchor.TopLeft).Sentence("", 13, Amber);
            gun.level.Bold = true;
            gun.picture = Box(card, "Picture", new(230, 104), new(0, -62), Anchor.Top).Picture(null);
            gun.picture.Fit = ImageFit.Whole;
            gun.power = Line("UiPower", 0);
            gun.fireRate = Line("UiFireRate", 1);
            gun.reload = Line("UiReload", 2);
            card.Clicks(gun.Open);
        });

        Image Line(string term, int row)
        {
            var line = Box(card, term, new(size.X - 36, 20), new(0, 58 - row * 21), Anchor.Bottom);
            Cover(line, "Label").Sentence(term, 14, Quiet);
            return Notched(Gauge(line, "Bar", bar, default, Anchor.Right), 7);
        }
    }

    /// A gift may pay for another one, or a new level open it.
    protected override void OnEnable()
    {
        Wallet.Changed += Show;
        shown = None;
        Show();
    }

    protected override void OnDisable() => Wallet.Changed -= Show;

    void Show()
    {
        int before = shown;
        shown = MainMenuRecommendItem.BestToBuyNow() ?? MainMenuRecommendItem.SetRecommendedItem(Store.Gamedata.Level + 1, Object, repeat: true);
        if (shown == None) return;
        var (data, scale) = (WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(shown), Store);
        var unlock = data.weaponUnlockParameters;
        bool isLocked = unlock.fixedLevel > Store.Gamedata.Level;
        gunName.Value = data.name ?? "";
        until.Value = World.Texts.Translate(isLocked ? "UiLocked" : "UiYoursFor");
        level.Value = isLocked ? $"{unlock.fixedLevel}" : Currency.Format(unlock.price);
        if (shown == before) return;
        picture.Load(Pictures + shown);
        Fill(power, 1 - data.defaultParameters.killTime / scale.killTimeAbsolute);
        Fill(fireRate, data.defaultParameters.fireRate / scale.fireRateAbsolute);
        Fill(reload, data.defaultParameters.reloadSpeed / scale.reloadSpeedAbsolute);
    }

    void Open()
    {
        MainMenuManager.Instance.OnWeaponButtonPressed();
        MainMenuRecommendItem.RecommendItems(shown);
    }

    void Fill(Image bar, float part)
    {
        bar.FillAmount = 0;
        Tweens.CancelAll(bar.Object);
        Tweens.Fill(bar, part, Filling).Ease(Ease.CubicOut);
    }
}
