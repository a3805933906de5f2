namespace Ferrowind;

/// A button with a country's flag and name.
public sealed class CountryNamePrefab : Component
{
    public Button? btn;
    public Text? countryNameText;
    public Image? countryFlag;
    public int countryid;

    public void SetUI(int id, Sprite? flag)
    {
        countryid = id;
        countryNameText!.Value = CountryDataHolder.Instance.GetCountryNameById(id);
        countryFlag!.Sprite = flag;
    }
}
