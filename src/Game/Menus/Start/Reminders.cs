using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Tells on a small card what has become ready, now or since the player was last here. Who fights hears of it when he falls, and who is on some page
/// when he comes back to the dashboard: there the card lies over nothing that one reads.
public sealed class Reminders : Component
{
    const float SecondsShown = 5, SecondsBetweenLooks = 1, Margin = 84, OnDashboard = -127, WhileDead = -165;

    static readonly Vector2 size = new(340, 62);

    readonly record struct Card(string Picture, string Title, string Words);

    public RectTransform place = null!, card = null!;
    public Image picture = null!;
    public Text title = null!, words = null!;

    readonly Queue<Card> waiting = [];

    MainMenuManager hub = null!;
    bool hadGift;

    /// The display of the match shows only while one plays.
    bool IsFighting => hub.inGamePlayui.Object.Active;

    bool IsDead => hub.inGamePlayui.respawningUiPanel.Object.ActiveInHierarchy;

    bool MayTell =>
        !IsFighting && (hub.Object.ActiveInHierarchy || IsDead) && !Pages.Instance.IsAnyOpen
        && !StartScreenUIManager.Instance.loadingPanel.Object.ActiveInHierarchy;

    public static void Build(Transform root, MainMenuManager hub) => FullScreen("Reminders", NoticeOrder, root).With<Reminders>((reminders, screen) =>
    {
        reminders.hub = hub;
        reminders.place = Box(screen, "Place", size, default, Anchor.Top);
        var card = reminders.card = Panel(reminders.place, "ReminderCard", size);
        card.Object.Add<Glides>(glides => glides.from = new(0, 60));
        reminders.picture = Box(card, "Picture", new(60, 46), new(14, 0), Anchor.Left).Picture(null);
        reminders.picture.Fit = ImageFit.Whole;
        reminders.title = Cover(card, "Title", Margin, 26, 10, 4).Headline("", 22, Amber);
        reminders.words = Cover(card, "Words", Margin, 8, 10, 34).Sentence("", 15);
        reminders.title.Fits = reminders.words.Fits = true;
        foreach (var graphic in card.Object.GetAllBelow<Graphic>(hidden: true)) graphic.TakesPointer = false;
        card.Object.Active = false;
    });

    protected override void OnStart()
    {
        hadGift = true; // the menu begins with it
        RunHere(Watch());
        GunTrade.Upgraded += (gun, _) =>
        {
            if (!hub.gunSelectScript.Object.ActiveInHierarchy) AddGun(gun, "Upgraded", "localN4"); // the shop tells it by itself
        };
        TimerConnection.Instance.rentOver += gun =>
        {
            if (!IsFighting) AddGun(gun, "Rent Period Expired", "Rent again"); // so does the display of the match
        };
        hub.cratePanelScript.freeCrateTimer.filled += () => Add("skin/signs/crate", "localN5", "Claim Your Free Gifts");
    }

    void AddGun(int gun, string what, string term) =>
        waiting.Enqueue(new($"GunImage/{gun}", $"{WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(gun).name} {World.Texts.Translate(what)}",
            World.Texts.Translate(term)));

    void Add(string picture, string titleTerm, string term) => waiting.Enqueue(new(picture, World.Texts.Translate(titleTerm), World.Texts.Translate(term)));

    IEnumerator<Wait> Watch()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsBetweenLooks);
            LookAtClock();
            if (!MayTell || !waiting.TryDequeue(out var next)) continue;
            (title.Value, words.Value) = (next.Title, next.Words);
            picture.Load(next.Picture);
            place.Anchored = new(0, IsDead ? WhileDead : OnDashboard);
            for (float left = SecondsShown; left > 0; left -= card.Object.Active ? Time.Delta : 0)
            {
                card.Object.Active = MayTell;
                yield return Wait.NextFrame;
            }
            card.Object.Active = false;
        }
    }

    void LookAtClock()
    {
        bool hasGift = DailyGift.IsDue;
        if (hasGift && !hadGift)
        {
            GiftOfToday.Offer();
            // Who stands on the dashboard at midnight gets it at once; a newcomer who has just signed in looks around first.
            if (!IsFighting && hub.Object.ActiveInHierarchy && !DailyGift.IsFirstDay) hub.popupSequencers.OpenWhenClear();
            else Add("skin/signs/gift", "localN6", "Free Gifts Available");
        }
        hadGift = hasGift;
        if (LNBase.TakeReturn()) Add("skin/signs/play", "localN2", "localN3");
    }
}
