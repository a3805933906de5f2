namespace Ferrowind;

/// Lets the player choose a country to fight for.
public sealed class CountryClickEvent : Component
{
    public Text selectedCountryText = null!;
    public Button battleButton = null!;

    /// None of the present choosers names one.
    readonly string _selectedCountryName = "";

    protected override void OnEnable() => (battleButton.Interactable, selectedCountryText.Value) = (false, "");

    public void EnableInUi() => Object.Active = true;
    public void DisableInUi() => Object.Active = false;

    public void OnClickCountry() => (battleButton.Interactable, selectedCountryText.Value) = (true, _selectedCountryName);

    public void OnBattleButtonClicked()
    {
        battleButton.Interactable = false;
        DataManager.Instance.SelectedCountryName = _selectedCountryName;
    }
}
