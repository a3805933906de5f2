using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The player's place among all others, and whether it went up. Closes by itself.
public sealed class GlobalRank : Component
{
    const float CountingSeconds = 1, SecondsToRead = 2, Fade = 0.5f;

    // Heights of the arrows: where they wait, and where they come to rest
    const float UpArrowsFrom = -325, UpArrowsTo = -225, DownArrowsFrom = 75, DownArrowsTo = -75, Middle = 150;

    public Text rankText = null!;
    public RectTransform upArrows = null!, downArrows = null!;
    public Colour greenColor = Green, redColor = Red;

    /// Runs once, when the panel has closed.
    public Action? postRankPanelAction;

    public static GlobalRank Build(Transform screen) => Window<GlobalRank>(screen, new(420, 420), (panel, box) =>
    {
        PopupTitle(box, "UiGlobalRank");
        panel.rankText = Cover(box, "Rank").Headline("", 76, align: TextAlign.Centre);
        var arrows = Box(box, "Arrows", new(120, 0), new(0, Middle));
        panel.upArrows = Arrow("up", Green);
        panel.downArrows = Arrow("down", Red);

        RectTransform Arrow(string sign, Colour colour) => (RectTransform)Sign(arrows, sign, 64, colour: colour).Transform;
    });

    public void EnableInUi() => Object.Active = true;
    public void DisableInUi() => Object.Active = false;

    protected override void OnEnable()
    {
        upArrows.Object.Active = downArrows.Object.Active = false;
        upArrows.LocalPosition = new(0, UpArrowsFrom, 0);
        downArrows.LocalPosition = new(0, DownArrowsFrom, 0);
        SetRankInUi();
    }

    public void SetRankInUi()
    {
        rankText.Colour = Colour.White;
        var (store, last, current) = (DataManager.Instance, DataManager.Instance.LastGlobalRank, DataManager.Instance.currentGlobalRank);
        UpdateGlobalRankInUi(last);
        if (last == current)
        {
            OnRankAnmiationCompleted();
            return;
        }
        Tweens.Value(Object, last, current, CountingSeconds, UpdateGlobalRankInUi).OnEnd(OnRankAnmiationCompleted);
        rankText.Colour = last < current ? redColor : greenColor;
        MoveArrows(last < current);
        store.LastGlobalRank = current;
    }

    /// A larger number is a worse place.
    public void MoveArrows(bool increased)
    {
        var arrows = increased ? downArrows : upArrows;
        arrows.Object.Active = true;
        Tweens.MoveLocalY(arrows, increased ? DownArrowsTo : UpArrowsTo, CountingSeconds);
    }

    public void UpdateGlobalRankInUi(float value) => rankText.Value = $"{(int)value}";
    public void OnRankAnmiationCompleted() => this.InvokeActionCancelOnDisable(CloseThisPanel, SecondsToRead);

    public void CloseThisPanel() => ScreenFader.Instance.StartFadeInOut(Fade, Fade, null, () =>
    {
        DisableInUi();
        var after = postRankPanelAction;
        postRankPanelAction = null;
        after?.Invoke();
    });
}
