using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// The game's name, the questions of the first start, and the first loading screen.
static class LogoScene
{
    static readonly Colour other = new(1, 1, 1, 0.45f);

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
        var view = World.Current.Assets.Load<Sprite>("BG/MainMenuBG");
        screen.Picture(view, view == null ? Night : Colour.White).Fit = ImageFit.Cut;
        Wordmark(screen, 820).Object.Add<Glides>(glides => glides.from = new(0, -30));
        scene.Add("Road").Add<LogoVideoPlayer>(road =>
        {
            (road.loadingScreen, road.internetTime) = (loading, time);
            road.languageSelectionBox = FirstRunBox(FullScreen("Questions", PopupOrder), road).Object;
        });
    }

    static SelectLanguageBox FirstRunBox(RectTransform screen, LogoVideoPlayer road) => Window<SelectLanguageBox>(screen, new(560, 440), (box, panel) =>
    {
        (box.logoVideoPlayer, box.selectedLaguageColor, box.otherLanguageColor) = (road, Amber, other);
        box.Object.Get<Image>()!.Colour = Night;
        PopupTitle(panel, "UiWelcome");
        box.male = Person("UiMale", "skin/man", Gender.Male, -120);
        box.female = Person("UiFemale", "skin/woman", Gender.Female, 120);
        Box(panel, "Language", new(480, 20), new(0, 156), Anchor.Bottom).Sentence("UiLanguage", 15, Quiet, TextAlign.Centre);
        box.content = Box(panel, "Languages", new(0, 40), new(0, 106), Anchor.Bottom).Row(gap: 10);
        var language = Box(box.content, "English", new(150, 40));
        language.Surface(World.Current.Assets.Load<Sprite>("boxstock"));
        var button = language.Clicks(() => World.Current.Texts.Language = "en");
        button.Clicked += () => box.LanguageButtonClick(button);
        Cover(language, "Label").Sentence("", 17, align: TextAlign.Centre).Value = language.Object.Name;
        PressButton(panel, "UiStart", new(220, 60), box.OnOkButtonClicked, new(0, 26), Anchor.Bottom, ButtonKind.Primary, "play");

        Image Person(string term, string picture, Gender gender, float x)
        {
            var tile = Box(panel, term, new(210, 170), new(x, 44));
            var frame = tile.Surface(World.Current.Assets.Load<Sprite>("boxstock"));
            Box(tile, "Picture", new(164), new(0, 3), Anchor.Bottom).Picture(World.Current.Assets.Load<Sprite>(picture));
            ShadeBottom(Cover(tile, "Foot", 3, 3, 3, 3), 60);
            Box(tile, "Label", new(190, 30), new(0, 6), Anchor.Bottom).Headline(term, 26, align: TextAlign.Centre);
            tile.Clicks(() => box.SelectGender((int)gender));
            return frame;
        }
    });
}
