using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// One of the crates. The chosen one grows, opens a crack, and has the button; the others say what they cost, or how long one has to wait.
public sealed class CratePlate : Component
{
    public const float Gap = 22;
    const float Chosen = 1.15f, ScaleSeconds = 0.1f, Bright = 0.6f, Dim = 0.2f, InsideWidth = 356;

    public static readonly Vector2 Size = new(388, 440);

    /// Colours a crate that can't be opened yet.
    static readonly Colour asleep = new(0.55f, 0.6f, 0.7f);

    public SceneObject SelectionObj = null!;
    public Button claimButton = null!;

    CrateLook look = null!;
    CrateCooldown? cooldown;
    ShakingAnimation shaking = null!;
    Image crate = null!, halo = null!, waited = null!;
    SceneObject offer = null!, clock = null!, allGuns = null!;
    Text left = null!;
    PriceTag? price;
    bool isChosen, isEmpty;
    int shownSeconds;

    /// Says whether there is nothing in it that the player lacks.
    public Func<bool> hasNothingNew = () => false;

    int SecondsLeft => cooldown == null ? 0 : (int)Math.Ceiling(cooldown.Left.TotalSeconds);
    bool IsReady => cooldown == null || cooldown.IsReady;

    public static CratePlate Build(RectTransform row, CrateScript crates, int number, CrateLook look, CrateCooldown? cooldown)
    {
        var place = Panel(row, look.Pictures, Size, new(number * (Size.X + Gap), -50), Anchor.TopLeft);
        place.Object.Add<Glides>(glides => (glides.from, glides.delay) = (new(0, -50), number * 0.06f));
        return place.With<CratePlate>((plate, _) =>
        {
            (plate.look, plate.cooldown) = (look, cooldown);
            var frame = Box(place, "Frame", Size);
            Frame(frame);
            plate.SelectionObj = frame.Object;
            plate.halo = Halo(place, 520, look.Light, new(0, 40));
            Box(place, "Name", new(340, 44), new(0, -14), Anchor.Top).Headline(look.Name, 38, align: TextAlign.Centre);
            plate.crate = Box(place, "Crate", new(300, 240), new(0, 48)).Picture(null);
            plate.shaking = plate.crate.Object.Add<ShakingAnimation>(crate => (crate.shakeObject, crate.destinationValue) =
                ((RectTransform)plate.crate.Transform, new(0, 0, 5)));
            Box(place, "Hint", new(350, 22), new(0, 142), Anchor.Bottom).Sentence(look.Hint, 16, Quiet, TextAlign.Centre);
            var inside = Box(place, "Inside", new(0, 46), new(0, 93), Anchor.Bottom).Row();
            foreach (string thing in look.Inside) Box(inside, "Thing", new(InsideWidth / look.Inside.Length, 46)).Picture(Lasting(thing)).Fit = ImageFit.Whole;
            plate.offer = Offer(place, number);
            plate.Clock(place);
            plate.allGuns = Box(place, "AllGuns", new(340, 60), new(0, 24), Anchor.Bottom).Object;
            ((RectTransform)plate.allGuns.Transform).Sentence("UiAllCrateGuns", 18, Amber, TextAlign.Centre);
            place.Clicks(() => crates.CrateButtonSelect(number));
            plate.claimButton = PressButton(place, look.Button, new(280, 66), () => crates.OnPressedClaimButton(number), new(0, 20), Anchor.Bottom,
                number == CrateScript.RentCrate ? ButtonKind.Good : ButtonKind.Primary, number == CrateScript.VideoCrate ? "view" : "gift", 40);
            if (number == CrateScript.RentCrate) plate.price = PriceTag.Add(plate.claimButton, ButtonKind.Good);
        });
    }

    public void Select(bool isChosen)
    {
        this.isChosen = isChosen;
        Tweens.Scale(crate.Transform, new(isChosen ? Chosen : 1), ScaleSeconds);
        Refresh();
    }

    /// What one can pay changes with one's money.
    protected override void OnEnable() => Wallet.Changed += Refresh;

    protected override void OnDisable() => Wallet.Changed -= Refresh;

    protected override void OnFrame()
    {
        if (SecondsLeft != shownSeconds || hasNothingNew() != isEmpty) Refresh();
    }

    void Refresh()
    {
        (shownSeconds, isEmpty) = (SecondsLeft, hasNothingNew());
        bool canOpen = IsReady && !isEmpty;
        price?.Show(new(Cash: DataManager.Instance.rentCratePrice));
        SelectionObj.Active = isChosen;
        shaking.Enabled = isChosen && canOpen;
        claimButton.Object.Active = isChosen && canOpen;
        offer.Active = !isChosen && canOpen;
        clock.Active = !IsReady;
        allGuns.Active = IsReady && isEmpty;
        crate.Sprite = Lasting($"CrateUi/{look.Pictures}{(isChosen && canOpen ? 2 : 1)}");
        crate.Colour = canOpen ? Colour.White : asleep;
        halo.Colour = look.Light.WithAlpha(isChosen && canOpen ? Bright : Dim);
        if (IsReady) return;
        left.Value = $"{shownSeconds / 3600:00} : {shownSeconds / 60 % 60:00} : {shownSeconds % 60:00}";
        waited.FillAmount = cooldown!.Waited;
    }

    static SceneObject Offer(RectTransform place, int number)
    {
        var offer = Box(place, "Offer", new(180, 52), new(0, 28), Anchor.Bottom);
        if (number == CrateScript.RentCrate)
        {
            Box(offer, "Picture", new(52), new(20, 0), Anchor.Left).Picture(Lasting(Constants.MaxCash));
            Cover(offer, "Price", left: 82).Headline("", 44).Value = $"{ContentPrices.Crates[number].rentCratePrice}";
        }
        else if (number == CrateScript.FreeCrate) Cover(offer, "Ready").Headline("Ready", 44, Green, TextAlign.Centre);
        else
        {
            Sign(offer, "view", 40, new(14, 0), Anchor.Left, Quiet);
            Cover(offer, "Watch", left: 66).Headline("UiWatch", 44, Quiet);
        }
        return offer.Object;
    }

    void Clock(RectTransform place)
    {
        var waiting = Box(place, "Clock", new(200, 52), new(0, 30), Anchor.Bottom);
        clock = waiting.Object;
        left = Cover(waiting, "Left").Headline("", 44, align: TextAlign.Centre);
        left.EvenDigits = true;
        waited = Gauge(waiting, "Waited", new(200, 6), new(0, -8), Anchor.Bottom, Green);
    }
}
