using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind.Tests;

public sealed class CountryTests
{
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
