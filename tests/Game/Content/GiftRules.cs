using static Ferrowind.Tests.Content.Arsenal;

namespace Ferrowind.Tests.Content;

public sealed class GiftRules
{
    static readonly string[] openable = Enum.GetNames<CrateGiftItem>();

    static readonly Row terms = Row.File("texts.en")["terms"];

    [Fact]
    public void Crates_open_and_are_worth_it()
    {
        using var found = new Findings();
        var crates = Row.File("crates");
        found.Unique("gift crate", crates["crateDataList"].List.Select(c => c["crateId"].Int));
        foreach (var c in crates["crateDataList"].List)
            foreach (var i in c["crateItems"].List)
                found.Expect(openable.Contains(i["crateGiftItem"].Text) && (i["crateGiftItem"].Text != "Guns" || OfCrates.Contains(i["value"].Int)),
                    $"gift crate {c["crateId"].Int}: {i["crateGiftItem"].Text} has no row, so the crate cannot be opened");
        var rent = crates["menuCrates"].List[0];
        found.Expect(rent["guns"].List.Select(g => g.Int).SequenceEqual(OfRentCrate), "guns of the rent crate");
        found.Expect(rent["rentCratePrice"].Int <= 3 * OfRentCrate.Average(g => ById[g]["weaponUnlockParameters"]["rentPrice"].Int),
            "the rent crate costs far more than renting");
    }

    [Fact]
    public void Gifts_keep_what_their_texts_promise()
    {
        using var found = new Findings();
        var gifts = Row.File("gifts");
        found.Expect(gifts["freeCrate"].List.All(g => g["term"].IsNone || !terms[g["term"].Text].IsNone), "a gift of the free crate has no text");
        var days = gifts["days20"].List.Concat(gifts["days10"].List).ToArray();
        found.Expect((gifts["days20"].List.Length, gifts["days10"].List.Length, gifts["freeCrate"].List.Length) == (20, 10, 8), "20 days, 10 days, 8 outcomes");
        foreach (var g in days.SelectMany(d => d["term"].IsNone ? new[] { d["owned"], d["otherwise"] }.Where(x => !x.IsNone) : [d]))
        {
            string term = g["term"].Text, text = terms[term].Text;
            found.Expect(text != "" && !terms[g["button"].Text].IsNone, $"gift {term} has no text");
            foreach (var money in new[] { "cash", "gold" })
                found.Expect(g["grant"][money].IsNone || text.Contains($"{g["grant"][money].Int:N0} {money}", StringComparison.Ordinal),
                    $"gift {term}: the text promises another sum");
            var gun = g["grant"]["rentGun"];
            found.Expect(!gun.IsNumber || text.Contains(ById[gun.Int]["name"].Text, StringComparison.Ordinal), $"gift {term}: the text names another weapon");
        }
    }

    [Fact]
    public void The_shop_sells_what_it_should_and_news_can_be_read()
    {
        using var found = new Findings();
        var (shop, news) = (Row.File("shop"), Row.File("news"));
        found.Same("premium weapons sold for diamonds", shop["offers"].List.Where(o => o["offer"].Text == "weapon").Select(o => o["weaponId"].Int), Premium);
        double hourly = 60 / shop["cards"]["waitMinutes"]["freeCash"].Number * 250;
        found.Expect(hourly <= Round.Cash * 60 / 6 / 2, $"{hourly:0} cash an hour for watching cards: playing must pay at least twice as much");
        found.Expect(news["slides"].List.Select(s => s["flags"].Text).SequenceEqual(["00", "11", "00", "00"]), "flags of the news slides");
        foreach (var s in news["slides"].List)
            found.Expect(s.Fields.Count() == 5 && !s.Fields.Any(f => f.Value.Text.Contains('|', StringComparison.Ordinal)), $"news slide {s["title"].Text}");
        foreach (var c in news["cards"].List)
            found.Expect(!terms[c["heading"].Text].IsNone && !terms[c["description"].Text].IsNone, $"news card {c["kind"].Text} has no text");
    }
}
