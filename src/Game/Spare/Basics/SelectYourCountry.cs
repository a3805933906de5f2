namespace Ferrowind;

/// The list from which one chooses one's country, at the first start or in the profile panel.
public sealed class SelectYourCountry : Component
{
    const float Fade = 0.5f;

    public SceneObject countryNamePrefab = null!;
    public ScrollView countryScrollRect = null!;

    /// Only at the first start.
    public LogoVideoPlayer? logoVideoPlayer;
    public Colour selectedLaguageColor, otherLanguageColor;

    readonly List<CountryNamePrefab> countryBtn = [];

    static GameData Profile => DataManager.Instance.Gamedata;

    protected override void OnCreate()
    {
        foreach (var country in CountryDataHolder.Instance.countryWisePlayers)
        {
            var row = countryNamePrefab.Copy(parent: countryScrollRect.Content).Get<CountryNamePrefab>()!;
            row.Object.Active = true;
            row.SetUI(country.countryId, country.countryFlag);
            row.btn!.Clicked += () => LanguageButtonClick(row);
            countryBtn.Add(row);
        }
        // A new player is from the first country, which is the profile's own choice; another one must not lose his.
        Highlight(Profile.CountryId);
    }

    public void LanguageButtonClick(CountryNamePrefab selected)
    {
        Profile.CountryId = selected.countryid;
        Highlight(selected.countryid);
    }

    public void OnOkButtonClicked()
    {
        Object.Active = false;
        DataManager.Instance.SaveGameData(false);
        LogoVideoPlayer.RememberFirstRun();
        ScreenFader.Instance.StartFadeInOut(Fade, Fade, null, logoVideoPlayer.Live() is { } logo ? logo.DecideLoadingScreen : null);
    }

    public void OnProfileOkButtonClicked()
    {
        var store = DataManager.Instance;
        store.SaveGameData(false);
        int place = store.topTenCountries.IndexOf(Profile.CountryId);
        if (place >= 0)
        {
            store.maraDeshNoNumber = place + 1;
            store.MaraDeshNoNumberSachvo();
        }
        Object.Active = false;
    }

    void Highlight(int countryId)
    {
        foreach (var row in countryBtn) row.btn!.Face!.Colour = row.countryid == countryId ? selectedLaguageColor : otherLanguageColor;
    }
}
