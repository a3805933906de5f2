using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Tells the player what befell his files. What he may want to look for waits for him in the menu; all else shows for a while on a plate
/// above the middle, in a match, too, and is in nobody's way.
public sealed class FileNotices : Component
{
    const string Terms = "File"; // and what befell them
    const float SecondsShown = 7;

    public SceneObject plate = null!;
    public Text words = null!;
    public OldFilesPopup oldFiles = null!;

    readonly Queue<(string Sentence, string Place)> forMenu = [];
    readonly Queue<string> forPlate = [];
    double shownUntil;

    static bool IsInMenu =>
        MainMenuManager.Instance is { Object.ActiveInHierarchy: true } && !StartScreenUIManager.Instance.loadingPanel.Object.ActiveInHierarchy;

    public static void Build(Transform root, Transform popups)
    {
        var screen = FullScreen("Notices", NoticeOrder, root);
        var plate = Panel(screen, "FileNotice", new(560, 42), new(0, -118), Anchor.Top);
        plate.Object.Add<Glides>(glides => glides.from = new(0, 40));
        foreach (var graphic in plate.Object.GetAllBelow<Graphic>(hidden: true)) graphic.TakesPointer = false;
        var words = Cover(plate, "Words", 16, 2, 16, 2).Sentence("", 16, align: TextAlign.Centre);
        words.Fits = true;
        plate.Object.Active = false;
        screen.Object.Add<FileNotices>(notices => (notices.plate, notices.words, notices.oldFiles) = (plate.Object, words, OldFilesPopup.Build(popups)));
    }

    protected override void OnFrame()
    {
        while (World.Saves.TryTakeReport(out var report)) Add(Terms + report.Trouble, report.Place);
        if (!oldFiles.Object.Active && IsInMenu) TellInMenu();
        if (Time.Now >= shownUntil) ShowPlate();
    }

    void Add(string term, string place)
    {
        string sentence = World.Texts.Translate(term);
        if (place == "") forPlate.Enqueue(sentence);
        else forMenu.Enqueue((sentence, place));
    }

    void TellInMenu()
    {
        if (forMenu.TryDequeue(out var old)) oldFiles.Open(old.Sentence, old.Place);
        else if (PlayGameServicesManager.Instance.TakeNews() is { } news)
            oldFiles.Open(World.Texts.Translate(news.Term), news.Place, news.Other == null ? null : news);
    }

    void ShowPlate()
    {
        plate.Active = false;
        if (!forPlate.TryDequeue(out string? sentence)) return;
        words.Value = sentence;
        plate.Active = true;
        shownUntil = Time.Now + SecondsShown;
    }
}
