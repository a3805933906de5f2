/*
 * Shows an advert as a full-screen overlay that is put together in code. Build lays out the
 * backdrop, the card, its words and the leave button, and hands the panel the two elements that
 * move. From then on OnFrame reads the passed time from World.Adverts and sets the fade and the
 * ring by it. The panel keeps no clock and doesn't close itself: a click on the button calls the
 * leave action it was given.
 */
using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Input;
using Ferrowind.Engine.Interface;

namespace Ferrowind.Engine.Services;

/// The card of an advert over everything else, with a ring that closes as its time passes. The cross in the ring leaves early.
sealed class AdvertPanel : Component
{
    const int Order = 30_000;
    const float WordsHeight = 132, FadeTime = 0.2f;
    static readonly Vector2 Size = new(896, 504);
    static readonly Colour Behind = new(0.01f, 0.02f, 0.03f, 0.82f), Panel = Colour.Parse("#16202a"), Band = new(0.03f, 0.05f, 0.07f, 0.86f);
    static readonly Colour Accent = Colour.Parse("#f2a33a"), Soft = Colour.Parse("#c3ccd4"), Button = new(0.03f, 0.05f, 0.07f, 0.75f),
        Track = Colour.White.WithAlpha(0.2f);

    /// <summary>
    /// Both are set in Build's callback; OnFrame relies on that and doesn't check for null.
    /// </summary>
    Image? ring;
    CanvasGroup? group;

    public static AdvertPanel Build(AdvertCard card, Action leave) => SceneObject.Build(() =>
    {
        var screen = Elements.FullScreen("Advert", Order);
        // Keeps the card standing when a scene changes beneath it.
        screen.Object.KeepAcrossScenes();
        screen.Object.Add<FreesCursor>();
        screen.Object.Add<Blocks>();
        screen.Surface(colour: Behind);
        return screen.With<AdvertPanel>((panel, _) =>
        {
            panel.group = screen.Object.Add<CanvasGroup>();
            var picture = card.Picture == null ? null : panel.World.Assets.Load<Sprite>(card.Picture);
            var box = Elements.Box(screen, "Card", Size);
            // Without a picture, or when it can't be loaded, the box is a plain panel in its own
            // colour, so the words still have a ground.
            box.Picture(picture, picture == null ? Panel : Colour.White);
            Words(box, card);
            panel.ring = LeaveButton(box, leave);
        });
    });

    protected override void OnFrame()
    {
        // Fades in over the first 0.2 seconds: at 0.05 the alpha is 0.25, and from 0.2 on Min
        // holds it at 1.
        group!.Alpha = Math.Min(1, World.Adverts.Passed / FadeTime);
        ring!.FillAmount = World.Adverts.Passed / Adverts.Length;
    }

    static void Words(RectTransform box, AdvertCard card)
    {
        // The heights must fit into the band's 132: the title takes 14 to 58 from the top, the
        // text 66 to 122. Taking 64 off the width leaves 32 on either side.
        var band = Elements.Box(box, "Band", new(Size.X, WordsHeight), on: Anchor.Bottom);
        band.Picture(null, Band);
        Elements.Box(band, "Edge", new(Size.X, 3), on: Anchor.Top).Picture(null, Accent);
        Elements.Box(band, "Title", new(Size.X - 64, 44), new(32, -14), Anchor.TopLeft).Words(card.Title, 40, font: "BebasNeue");
        var text = Elements.Box(band, "Text", new(Size.X - 64, 56), new(32, -66), Anchor.TopLeft).Words(card.Text, 19, Soft);
        (text.Wraps, text.Fits, text.Stands) = (true, true, TextHeight.Top);
    }

    static Image LeaveButton(RectTransform box, Action leave)
    {
        var round = Elements.Box(box, "Leave", new(52), new(-16, -16), Anchor.TopRight);
        var face = round.Surface(RoundSprites.Disc, Button);
        round.Object.Add<Button>(button =>
        {
            button.Face = face;
            button.Clicked += leave;
        });
        // The track is the whole ring, faint, and shows how far the bright one still has to go.
        Elements.Cover(round, "Track").Picture(RoundSprites.Ring, Track);
        var ring = Elements.Cover(round, "Ring").Picture(RoundSprites.Ring, Accent);
        // Radial, so that the FillAmount set in OnFrame runs around the circle.
        ring.Fill = FillKind.Radial;
        Elements.Cover(round, "Cross").Words("×", 30, align: TextAlign.Centre);
        return ring;
    }
}
