using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The game's name, the questions of the first start, and the first loading screen.
static class LogoScene
{
    static readonly Colour other = new(1, 1, 1, 0.45f), dimmed = new(0.62f, 0.66f, 0.75f);

    public static void Build(SceneBuilder scene)
    {
        scene.Add("Profile").Add<DataManager>();
        scene.AddOnce("Audio", audio => audio.Add<AudioManager>());
        Fader();
        var loading = LoadingScreen.Build();
        var time = scene.Add("Time");
        time.Active = false;
        time.Add<InternetTime>();

        var screen = FullScreen("Logo");
        Background(screen.Picture(null), Colour.White);
        Wordmark(screen, 820).Object.Add<Glides>(glides => glides.from = new(0, -30));
        scene.Add("Road").Add<LogoVideoPlayer>(road =>
        {
            (road.loadingScreen, road.internetTime) = (loading, time);
            var questions = FullScreen("Questions", PopupOrder);
            road.languageSelectionBox = FirstRunBox(questions, road).Object;
            road.alreadyRunningPopup = AlreadyRunningPopup.Build(questions, road.AskNewPlayer).Object;
        });
    }

    static void Background(Image image, Colour colour)
    {
        image.Sprite = World.Current.Assets.Load<Sprite>("BG/MainMenuBG");
        (image.Colour, image.Fit) = (image.Sprite == null ? Night : colour, ImageFit.Cut);
    }

    static SelectLanguageBox FirstRunBox(RectTransform screen, LogoVideoPlayer road) => Window<SelectLanguageBox>(screen, new(640, 510), (box, panel) =>
    {
        (box.logoVideoPlayer, box.selectedLaguageColor, box.otherLanguageColor) = (road, Amber, other);
        Background(box.Object.Get<Image>()!, dimmed);
        PopupTitle(panel, "UiWelcome");
        box.male = Person("UiMale", "skin/man", Gender.Male, -140);
        box.female = Person("UiFemale", "skin/woman", Gender.Female, 140);
        Box(panel, "Language", new(480, 20), new(0, 160), Anchor.Bottom).Sentence("UiLanguage", 15, Quiet, TextAlign.Centre);
        box.content = Box(panel, "Languages", new(0, 40), new(0, 106), Anchor.Bottom).Row(gap: 10);
        var language = Box(box.content, "English", new(150, 40));
        language.Surface(World.Current.Assets.Load<Sprite>("boxstock")).BorderScale = 0.6f;
        var button = language.Clicks(() => World.Current.Texts.Language = "en");
        button.Clicked += () => box.LanguageButtonClick(button);
        Cover(language, "Label").Sentence("", 17, align: TextAlign.Centre).Value = language.Object.Name;
        PressButton(panel, "UiStart", new(220, 60), box.OnOkButtonClicked, new(0, 26), Anchor.Bottom, ButtonKind.Primary, "play");

        Image Person(string term, string picture, Gender gender, float x)
        {
            var tile = Box(panel, term, new(256, 236), new(x, 48));
            var frame = tile.Surface(World.Current.Assets.Load<Sprite>("boxstock"));
            Box(tile, "Picture", new(224), new(0, 3), Anchor.Bottom).Picture(World.Current.Assets.Load<Sprite>(picture));
            ShadeBottom(Cover(tile, "Foot", 3, 3, 3, 3), 60);
            Box(tile, "Label", new(230, 34), new(0, 8), Anchor.Bottom).Headline(term, 30, align: TextAlign.Centre);
            AddTick(tile, new(-6, -6));
            tile.Clicks(() => box.SelectGender((int)gender));
            return frame;
        }
    });
}
