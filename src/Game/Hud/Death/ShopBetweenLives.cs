using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The upper edge of the shop during a match, where the menus' top bar doesn't show: the time left, what one owns, and the way back.
public sealed class ShopBetweenLives : Component
{
    const float Edge = 28;

    MoneyRow money = null!;
    SceneObject timeLeft = null!;
    Text secondsLeft = null!;

    public static ShopBetweenLives Build(RectTransform shop, Action leave)
    {
        var edge = Cover(shop, nameof(ShopBetweenLives));
        edge.Object.Active = false;
        return edge.With<ShopBetweenLives>((header, _) =>
        {
            edge.Object.Add<Blocks>(); // the keys of the match
            var time = Box(edge, "Time", new(240, 40), new(Edge + 12, -Edge), Anchor.TopLeft);
            Cover(time, "Label").Sentence("UiRespawnIn", 18, Quiet);
            header.secondsLeft = Cover(time, "Seconds", left: 106).Headline("", 36, Amber);
            header.timeLeft = time.Object;
            header.money = MoneyRow.Build(edge, new(0, -Edge), Anchor.Top);
            SignButton(edge, "UiLeaveShop", "close", 42, leave, new(-Edge, -Edge), Anchor.TopRight).GoesBack();
        });
    }

    protected override void OnEnable()
    {
        money.Show();
        Wallet.Changed += money.Count;
    }

    /// Who is out for the round has all the time.
    protected override void OnFrame()
    {
        var clock = MainMenuManager.Instance.inGamePlayui.respawningUiPanel.respawningText;
        (timeLeft.Active, secondsLeft.Value) = (clock.Object.Active, clock.Value);
    }

    protected override void OnDisable()
    {
        Wallet.Changed -= money.Count;
        MainMenuManager.Instance.Live()?.inGameRespawn.TopbarValuesSet();
    }
}
