namespace Ferrowind;

/// Addresses outside the game. Whoever leads to one that isn't set doesn't show.
public sealed class GameLinks
{
    static readonly WorldValue<GameLinks> instance = new(() => (World.Current.Assets.Load<NewsFile>("data/news") ?? new()).links);

    public string feedbackMail = "", about = "", social = "", photos = "", forum = "", site = "", channel = "", support = "", feedback = "";

    public static GameLinks Instance => instance.Value;

    /// With the terms of their buttons.
    public IEnumerable<(string Term, string Address)> InSettings =>
        Set(("UiAbout", about), ("UiSocial", social), ("UiPhotos", photos), ("UiSite", site), ("UiChannel", channel), ("UiFeedback", feedback));

    public IEnumerable<(string Term, string Address)> InNews =>
        Set(("UiSocial", social), ("UiPhotos", photos), ("UiForum", forum), ("UiSite", site), ("UiChannel", channel), ("UiSupport", support));

    /// Who likes the game comes to its page, who doesn't can write.
    public bool TakesRatings => site != "" && feedbackMail != "";

    public static void Open(string address)
    {
        if (address != "") World.Current.Device.Open(new(address));
    }

    static IEnumerable<(string Term, string Address)> Set(params (string Term, string Address)[] all) => all.Where(link => link.Address != "");

    sealed class NewsFile
    {
        public GameLinks links = new();
    }
}
