namespace Ferrowind;

/// The questions of the first start: who one is, and in which language the game speaks.
public sealed class SelectLanguageBox : Component
{
    const float Fade = 0.5f;

    /// Its children are the buttons of the languages.
    public RectTransform content = null!;
    public LogoVideoPlayer logoVideoPlayer = null!;
    public Image male = null!, female = null!;
    public Colour selectedLaguageColor, otherLanguageColor;

    readonly List<Button> languageBtn = [];
    Gender _gender;

    protected override void OnStart()
    {
        SelectGender((int)Gender.Male);
        languageBtn.AddRange(content.Object.GetAllBelow<Button>());
        if (languageBtn.Count > 0) languageBtn[0].Click();
    }

    public void SelectGender(int gender)
    {
        _gender = (Gender)gender;
        bool isMale = _gender == Gender.Male;
        Mark(male, isMale);
        Mark(female, !isMale);
    }

    public void LanguageButtonClick(Button chosen)
    {
        foreach (var button in languageBtn)
            button.Face!.Colour = button.Object.Name == chosen.Object.Name ? selectedLaguageColor : otherLanguageColor;
    }

    public void OnOkButtonClicked()
    {
        DataManager.Instance.ChooseGender(_gender);
        DataManager.Instance.SaveGameData(false);
        DataManager.Instance.Gamedata.SavePlayerItemsToServer();
        Object.Active = false;
        LogoVideoPlayer.RememberFirstRun();
        ScreenFader.Instance.StartFadeInOut(Fade, Fade, null, logoVideoPlayer.DecideLoadingScreen);
    }

    void Mark(Image person, bool isChosen)
    {
        person.Colour = isChosen ? selectedLaguageColor : otherLanguageColor;
        Skin.Tick(person, isChosen);
    }
}
