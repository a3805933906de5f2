namespace Ferrowind;

/// A row in a ranking of countries. The first ten have a medal.
public sealed class CountryPrefab : Component
{
    const int Medals = 10;

    public Text rankText = null!, countryName = null!;
    public Image countrImage = null!, medalImage = null!;

    public void SetUI(int rank, string country, Sprite? flag)
    {
        (rankText.Value, countryName.Value, countrImage.Sprite) = ($"{rank}", country, flag);
        medalImage.Object.Active = rank is >= 1 and <= Medals;
        if (medalImage.Object.Active) MainMenuManager.Instance.LoadSprite(medalImage, $"Medal/{rank}");
    }

    protected override void OnDisable()
    {
        MainMenuManager.Instance.UnloadResourceImage(medalImage);
        countrImage.Sprite = null;
    }
}
