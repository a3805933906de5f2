using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The card has the shape of a video, whatever the window's shape: that fits everywhere where one shows pictures.
static class PlayerCard
{
    const float Left = 64, SlotGap = 12;
    const int Slots = 5;

    static readonly Vector2 size = new(1280, 720), slot = new(150, 84);

    public static ScreenShot Build(RectTransform popups)
    {
        var place = Cover(popups, nameof(ScreenShot));
        place.Surface(colour: Night);
        place.Object.Add<Blocks>();
        place.Object.Add<Page>();
        place.Object.Active = false;
        return place.With<ScreenShot>((shot, _) =>
        {
            var card = shot.card = Box(place, "Card", size);
            shot.BGImage = Cover(card, "BGImage").Picture(null);
            var frame = Cover(card, "Frame", 22, 22, 22, 22);
            ShadeLeft(frame, 900, 0.95f);
            ShadeBottom(frame, 220, 0.7f);
            Soldier(card);
            Who(card, shot);
            shot.roundPlayedText = Deed(card, 0, "UiRounds", "clock");
            shot.killValueText = Deed(card, 1, "UiKills", "skull");
            shot.roundWonText = Deed(card, 2, "UiWins", "cup");
            BestWeapon(card, shot);
            var guns = Box(card, "Guns", new(0, slot.Y), new(Left, 52), Anchor.BottomLeft).Row(SlotGap);
            (guns.Pivot, guns.Anchored) = (Anchor.BottomLeft, new(Left, 52));
            shot.unlockedGunsImage = [.. Enumerable.Range(0, Slots).Select(_ => Slot(guns))];
        });
    }

    static void Soldier(RectTransform card)
    {
        Halo(card, 900, Amber.WithAlpha(0.35f), new(340, 0));
        var picture = Box(card, "Soldier", new(504, 672), new(340, -2)).Picture(null);
        card.Object.Add<SoldierPhoto>(photo => photo.image = picture);
        Wordmark(card, 170).Hang(Anchor.TopRight, new(-130, -76), new(170, 85));
    }

    static void Who(RectTransform card, ScreenShot shot)
    {
        shot.levelImage = Box(card, "Medal", new(140), new(Left - 10, -48), Anchor.TopLeft).Picture(null);
        shot.playerNameText = Box(card, "Name", new(520, 92), new(Left + 150, -56), Anchor.TopLeft).Headline("", 92);
        shot.playerNameText.Plain = shot.playerNameText.Fits = true;
        shot.playerLevelText = Box(card, "Level", new(300, 40), new(Left + 152, -142), Anchor.TopLeft).Headline("", 38, Amber);
        shot.countryFlag = Box(card, "Flag", new(54, 36), new(Left + 290, -144), Anchor.TopLeft).Picture(null);
    }

    static Text Deed(RectTransform card, int number, string term, string sign)
    {
        var place = Box(card, term, new(170, 96), new(Left + number * 186, -216), Anchor.TopLeft);
        Sign(place, sign, 30, new(0, 16), Anchor.Left, Amber);
        Cover(place, "Label", top: 66).Sentence(term, 18, Quiet);
        return Cover(place, "Value", left: 42, bottom: 32).Headline("", 60);
    }

    static void BestWeapon(RectTransform card, ScreenShot shot)
    {
        var place = Box(card, "BestWeapon", new(560, 190), new(Left, -336), Anchor.TopLeft);
        Box(place, "Title", new(260, 24), default, Anchor.TopLeft).Sentence("UiBestWeapon", 18, Quiet);
        shot.bestWeaponName = Box(place, "Name", new(260, 60), new(0, -26), Anchor.TopLeft).Headline("", 54);
        shot.bestWeaponName.Fits = true;
        shot.bestWeapon = Box(place, "Picture", new(380, 190), new(230, 0), Anchor.TopLeft).Picture(null);
        shot.bestWeapon.Fit = ImageFit.Whole;
    }

    static Image Slot(RectTransform row)
    {
        var tile = Box(row, "Gun", slot);
        tile.Picture(null, Night.WithAlpha(0.75f));
        Box(tile, "Edge", new(slot.X, 3), default, Anchor.Bottom).Picture(null, Amber);
        var picture = Cover(tile, "Picture", 8, 8, 8, 6).Picture(null);
        picture.Fit = ImageFit.Whole;
        return picture;
    }
}
