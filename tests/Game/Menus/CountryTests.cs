using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind.Tests;

public sealed class CountryTests
{
    [Theory]
    [InlineData(1, "Peru", 1, "Chile", true)]
    [InlineData(1, "Peru", 2, "Peru", true)]
    [InlineData(1, "", 2, "", false)]
    [InlineData(1, "Peru", 2, null, false)]
    public void A_country_is_known_by_its_number_or_its_name(int id, string name, int otherId, string? otherName, bool isSame) =>
        Assert.Equal(isSame, new CountryData { countryId = id, country = name } == new CountryData { countryId = otherId, country = otherName });

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    [InlineData(10, true)]
    [InlineData(11, false)]
    public void The_ten_best_countries_have_a_medal(int rank, bool hasMedal)
    {
        using var visit = Visit.Menu();
        var medal = visit.Ask(() => Box(FullScreen("Ranking"), "Row", new(200, 40)).With<CountryPrefab>((row, place) =>
        {
            (row.rankText, row.countryName) = (Cover(place, "Rank").Words("", 20), Cover(place, "Name").Words("", 20));
            (row.countrImage, row.medalImage) = (Cover(place, "Flag").Picture(null), Cover(place, "Medal").Picture(null));
            row.SetUI(rank, "Peru", null);
        }).medalImage);
        Assert.Equal((hasMedal, hasMedal), (medal.Object.Active, medal.Sprite != null));
    }

    [Fact]
    public void The_list_shows_where_one_is_from_and_changes_it()
    {
        using var player = new Player();
        player.Data.CountryId = 9;
        player.Store.topTenCountries = new() { [28] = 900, [4] = 800 };
        var panel = SceneObject.Build(() => Cover(FullScreen("Screen"), "Countries").With<SelectYourCountry>((list, place) =>
        {
            (list.selectedLaguageColor, list.otherLanguageColor) = (Colour.White, Colour.Black);
            Cover(place, "List").Scrolls(out list.countryScrollRect).Column();
            var sample = Box(place, "Country", new(200, 40));
            sample.Object.Active = false;
            sample.With<CountryNamePrefab>((row, _) =>
            {
                (row.countryFlag, row.countryNameText) = (Cover(sample, "Flag").Picture(null), Cover(sample, "Name").Words("", 20));
                row.btn = sample.Object.Add<Button>(button => button.Face = row.countryFlag);
            });
            list.countryNamePrefab = sample.Object;
        }));
        var rows = panel.countryScrollRect.Content!.Object.GetAllBelow<CountryNamePrefab>();
        Assert.Equal(29, rows.Length);
        Assert.Equal((9, "Germany"), Chosen());

        rows.First(row => row.countryid == 4).btn!.Click();
        panel.OnProfileOkButtonClicked();
        Assert.Equal((4, "Brazil"), Chosen());
        Assert.Equal((4, 2, false), (player.Data.CountryId, player.Store.maraDeshNoNumber, panel.Object.Active));

        (int, string) Chosen()
        {
            var row = Assert.Single(rows, row => row.btn!.Face!.Colour == Colour.White);
            return (row.countryid, row.countryNameText!.Value);
        }
    }
}
