namespace Ferrowind.Tests.Content;

public sealed class PeopleRules
{
    static readonly string[] effects =
        ["ppDamMinus", "headDamMinus", "extraMedkit", "extraGrenades", "extraSoundwave", "extraSmoke", "extraFlash", "healthPlus",
        "armourHealthPlus", "damageMinus", "speedPlus", "headDamMinusAfterKill", "healthAddPerKill", "damageMinusAfterKill"];

    [Fact]
    public void Soldiers_are_whole()
    {
        using var found = new Findings();
        var data = Row.File("characters");
        var terms = Row.File("texts.en")["terms"];
        var players = data["players"].List;
        var bodyOfItem = data["bodyItems"].List.ToLookup(i => i["itemId"].Int, i => i["body"].Int);
        var textures = data["textureData"].List.Select(t => t["textureId"].Int).ToHashSet();

        found.Expect(players.Select(p => p["playerCombinationId"].Int).SequenceEqual(Enumerable.Range(1, players.Length)) && players.Length >= 14,
            "soldiers are numbered from 1; 14 carries the rockets");
        found.Same("body models", players.Select(p => p["playerId"].Int), Enumerable.Range(1, 8));
        found.Unique("soldier's name", players.Select(p => p["name"].Text));
        found.Unique("body part", data["bodyItems"].List.Select(i => i["itemId"].Int));
        found.Same("textures", textures, data["textures"].List.Select(t => t["textureId"].Int));
        found.Expect(Enumerable.Range(1, 14).All(textures.Contains) && textures.Max() < 256, "textures 1 to 14 are open from the start; ids fit into a byte");
        foreach (var p in players)
        {
            int id = p["playerCombinationId"].Int;
            var kinds = p["functions"].List.Select(f => f["functions"].Text).ToArray();
            found.Expect(p["playerPrice"].Int == 0 == id <= 2, $"soldier {id}: 1 and 2 are free, nobody else");
            found.Expect(p["playerCombination"].List.All(i => bodyOfItem[i.Int].SequenceEqual([p["playerId"].Int])), $"soldier {id}: parts of another body");
            found.Expect(textures.Contains(p["defualtTextureId"].Int), $"soldier {id}: texture");
            found.Expect(kinds.Length is 1 or 2, $"soldier {id}: the menu has room for one or two talents");
            found.Expect(!kinds.Except(effects).Any(), $"soldier {id}: effect without effect");
            found.Expect(!(kinds.Contains("damageMinus") && kinds.Contains("damageMinusAfterKill")),
                $"soldier {id}: of two body damage effects only the last one counts");
            foreach (var f in p["functions"].List)
            {
                var text = terms[f["description"].Text].Text;
                // These are shown without their numbers, so the text holds them.
                bool isAlone = f["functions"].Text.EndsWith("AfterKill", StringComparison.Ordinal);
                found.Expect(text != ""
                    && (!isAlone || text.Contains($"{f["value"].Int} %", StringComparison.Ordinal)
                        && text.Contains($"{f["time"].Int} s", StringComparison.Ordinal)),
                    $"soldier {id}: text of {f["functions"].Text}");
            }
        }
    }

    [Fact]
    public void Bodies_can_be_hit()
    {
        using var found = new Findings();
        var boxes = Row.File("characters")["hitBoxes"]["boxes"].List;
        found.Unique("hit box", boxes.Select(b => b["bone"].Text));
        found.Same("tags of hit boxes", boxes.Select(b => b["tag"].Text).Where(t => t != ""), ["head", "Armour"]);
        foreach (var b in boxes)
        {
            bool isShape = b["box"].IsNone != b["radius"].IsNone && (b["height"].IsNone || b["height"].Number > 2 * b["radius"].Number);
            found.Expect(isShape && b["at"].List.Length == 3 && (b["mass"].IsNone || b["mass"].Number > 0), $"hit box {b["bone"].Text}: shape, place or mass");
        }
    }

    [Fact]
    public void Countries_and_names_are_in_order()
    {
        using var found = new Findings();
        var countries = Row.File("countries")["countryWisePlayers"].List;
        found.Expect(countries[0]["countryId"].Int == 1, "country 1 is everybody's first");
        found.Unique("country id", countries.Select(c => c["countryId"].Int));
        found.Unique("country", countries.Select(c => c["country"].Text));
        var names = Row.File("botnames")["names"].Texts;
        found.Expect(names.Length == 1989 && names.Distinct().Count() == 1529, "bot names: some come more often than others, by design");
        found.Expect(names.All(n => n.Length is >= 2 and <= 20 && !char.IsDigit(n[^1])),
            "bot names have 2 to 20 characters and end in a letter (a number follows them)");
    }
}
