namespace Ferrowind;

/// Addresses outside the game.
public sealed class GameLinks
{
    static readonly WorldValue<GameLinks> instance = new(() => (World.Current.Assets.Load<NewsFile>("data/news") ?? new()).links);

    public string feedbackMail = "", about = "", social = "", photos = "", forum = "", site = "", channel = "", support = "", feedback = "";

    public static GameLinks Instance => instance.Value;

    /// With the terms of their buttons.
    public (string Term, string Address)[] InSettings =>
        [("UiAbout", about), ("UiSocial", social), ("UiPhotos", photos), ("UiSite", site), ("UiChannel", channel), ("UiFeedback", feedback)];

    public (string Term, string Address)[] InNews =>
        [("UiSocial", social), ("UiPhotos", photos), ("UiForum", forum), ("UiSite", site), ("UiChannel", channel), ("UiSupport", support)];

    sealed class NewsFile
    {
        public GameLinks links = new();
    }
}
