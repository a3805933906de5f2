using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The slides above the cards, of which one shows at a time.
static class NewsScreens
{
    const float Height = 190, Edge = 3, PictureWidth = 820, Left = 72, ArrowSize = 40;

    public static void Build(RectTransform page, NewsFeedPanel news)
    {
        var frame = Box(page, "Slides", new(NewsFeedPanel.Width, Height), default, Anchor.TopLeft);
        frame.Surface(colour: Steel);
        var slides = NewsHolder.Instance.slides;
        news.slidePanel = [.. slides.Select((slide, number) => Slide(frame, slide, number))];
        SignButton(frame, "Previous", "previous", ArrowSize, news.PreviousSlide, new(14, 0), Anchor.Left);
        SignButton(frame, "Next", "next", ArrowSize, news.NextSlide, new(-14, 0), Anchor.Right);
        var marks = Box(frame, "Marks", new(0, 6), new(0, 14), Anchor.Bottom).Row(gap: 8);
        news.panelSlider = [.. slides.Select(_ => Box(marks, "Mark", new(22, 6)).Picture(null))];
    }

    static SceneObject Slide(RectTransform frame, NewsSlide news, int number)
    {
        var slide = Cover(frame, $"Slide{number + 1}", Edge, Edge, Edge, Edge);
        slide.Picture(null, Night);
        var picture = Box(slide, "Picture", new(PictureWidth, Height - 2 * Edge), default, Anchor.Right);
        picture.Picture(Lasting(NewsHolder.Pictures + (number + 1))).Fit = ImageFit.Cut;
        ShadeLeft(picture, 460, 1);
        if (news.HasLogo) Wordmark(slide, 150, new(NewsFeedPanel.Width / 2 - 150, 30));
        Box(slide, "Title", new(600, 52), new(Left, -16), Anchor.TopLeft).Headline("", 48).Value = news.title;
        var words = Box(slide, "Text", new(440, 48), new(Left, -70), Anchor.TopLeft).Sentence("", 15);
        words.Wraps = true;
        words.Object.Add<TypeWritterEffect>(writer => writer.fullText = news.text);
        if (news.link != "")
            PressButton(slide, news.button, new(150, 46), () => GameLinks.Open(news.link), new(Left, 16), Anchor.BottomLeft, sign: news.HasIcon ? "play" : "");
        return slide.Object;
    }
}
