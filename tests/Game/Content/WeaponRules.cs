using static Ferrowind.Tests.Content.Arsenal;
using static Ferrowind.Tests.Content.WeaponArithmetic;

namespace Ferrowind.Tests.Content;

public sealed class WeaponRules
{
    const double Frame = 1 / 30.0;

    /// Saved profiles and other games know these by number, and rely on their place in the loadout. Others may stand among them.
    static readonly (string Category, int[] Weapons)[] lasting =
    [
        ("Primary", [0, 3, 4, 1, 12, 5, 2, 11, 7, 13, 6, 18, 17, 16, 14, 8, 19, 20, 21, 10, 9]), ("Secondary", [22, 24, 26, 27, 23, 28]),
        ("PremiumSecondary", [40]), ("PremiumPrimary", [30, 25, 45, 44, 38, 41, 43, 42, 15, 46, 39]), ("Explosive", [29, 34, 35, 36]),
        ("None", [MedKit, Knife, Axe, Rocket, Blast]),
    ];

    static readonly Row[] rows = Row.File("weapons")["weapons"].List;
    static readonly Row animations = Row.File("animations");

    [Fact]
    public void Every_weapon_is_there_and_named()
    {
        using var found = new Findings();
        var terms = Row.File("texts.en")["terms"].Names.ToHashSet();
        var sounds = Row.File("sounds")["audio"].List.Select(a => a["id"].Text).Append("").ToHashSet();
        var kinds = animations["firstPersonKinds"];

        found.Unique("weapon id", rows.Select(w => w["weaponId"].Int));
        found.Unique("weapon name", rows.Select(w => w["name"].Text));
        foreach (var (category, weapons) in lasting)
            found.Expect(rows.Where(w => w["weaponCategory"].Text == category).Select(w => w["weaponId"].Int).Intersect(weapons).SequenceEqual(weapons),
                $"{category} weapons that profiles know must stay, and in this order: {string.Join(' ', weapons)}");
        found.Expect(!kinds.Names.Except(rows.Select(w => w["kind"].Text)).Any(), "animations.json has a kind that no weapon is of");
        found.Expect(ById[4]["name"].Text == "MK18", "weapon 4 is the MK18");
        found.Expect(!rows.SkipWhile(IsForCash).Any(IsForCash), "guns for cash stand before all others");
        foreach (var w in rows)
        {
            var (me, kind) = (Label(w), w["kind"].Text);
            var moves = kinds[kind].IsNone && kind is not ("none" or nameof(RocketLauncher)) ? kinds[nameof(genericShooter)] : kinds[kind];
            found.Expect(kind == "none" || typeof(WeaponKind).Assembly.GetType($"{nameof(Ferrowind)}.{kind}") != null, $"{me}: there is no class {kind}");
            found.Same($"{me}, a {kind}: clips", w["clips"].Names, moves["clips"].Names);
            found.Expect(w["weaponId"].Int is >= 0 and <= byte.MaxValue or Blast, $"{me}: messages have no room for its number");
            found.Expect(terms.Contains(w["gunClass"].Text), $"{me}: class {w["gunClass"].Text} has no text");
            found.Expect(Math.Abs(w["deathImpactForce"].Number) <= short.MaxValue, $"{me}: deathImpactForce does not fit");
            found.Expect(w["bodyClips"].IsNone || !animations["clipSets"]["folders"][w["bodyClips"].Text].IsNone, $"{me}: bodyClips");
            found.Expect(w["weaponId"].Int == Blast || Row.IsBuilt($"models/weapons/{w["weaponId"].Int}.glb"), $"{me}: its model is not built");
            found.Expect(w["name"].Text.Length <= 16, $"{me}: name too long for its labels");
            foreach (var sound in w["sounds"].Fields.Select(s => s.Value.Text).Append(w["fireSound"].Text))
                found.Expect(sounds.Contains(sound), $"{me}: sound {sound} is missing");
            foreach (var (clip, seconds) in w["clips"].Fields)
                found.Expect(Math.Abs(seconds.Number / Frame - Math.Round(seconds.Number / Frame)) < 1e-6, $"{me}: {clip} is no whole number of frames");
            if (OfBots.Contains(w["weaponId"].Int))
                found.Expect(moves["controller"].Text == "default", $"{me}: bots use the default body controller only");
        }
    }

    [Fact]
    public void Prices_fit_what_rounds_pay()
    {
        using var found = new Findings();
        foreach (var w in rows)
        {
            var (me, id, unlock) = (Label(w), w["weaponId"].Int, w["weaponUnlockParameters"]);
            int level = unlock["fixedLevel"].Int, price = unlock["price"].Int, rent = unlock["rentPrice"].Int;
            var upgrades = w["weaponUpgradeParameters"].List;
            if (OwnedAtFirst.Contains(id)) found.Expect(level == 1 && price == 0, $"{me}: owned from the start, so level 1 and free");
            else if (Special.Contains(id) || Premium.Contains(id))
                found.Expect(level > TopLevel + 3 && price == 0 && rent == 0 && upgrades.Length == 0, $"{me}: given away or sold for diamonds, never for cash");
            else if (Primary.Contains(id) || Secondary.Contains(id))
            {
                found.Expect(level is >= 2 and <= TopLevel && price > 0 && rent > 0 && rent < price,
                    $"{me}: for sale, so fixedLevel is 2 to {TopLevel}, and rentPrice lies between 0 and price");
                found.Expect(price <= 45 * Round.Cash && rent <= 6 * Round.Cash, $"{me}: costs more rounds than anybody plays for it");
            }
            if (Equipment.Contains(id))
            {
                var ammo = w["defaultParameters"]["ammoParameters"];
                found.Expect(ammo["ammoToPurchase"].Int == 1 && ammo["ammoPrice"].Int > 0, $"{me}: one unit for its price, in the menus and in the match");
            }
            if (upgrades.Length == 0) continue;
            var prices = upgrades.Select(u => u["price"].Int).ToArray();
            found.Expect(prices.Length == 4 && prices.SequenceEqual(prices.Order().Distinct()) && upgrades.All(u => u["minutes"].Int <= 1440),
                $"{me}: upgrade prices and times");
            found.Expect(prices[0] <= 7 * Round.Gold, $"{me}: first upgrade too dear");
        }
        found.Expect(ById[4]["weaponUpgradeParameters"].List[0]["price"].Int == 200, "the first upgrade of weapon 4 costs 200 gold: that sum is paid back");
        var levels = rows.Where(w => w["weaponUnlockParameters"]["price"].Int > 0).Select(w => w["weaponUnlockParameters"]["fixedLevel"].Int).ToArray();
        found.Same("levels that bring a gun", levels, Enumerable.Range(2, levels.Max() - 1));
        found.Expect(new[] { OfBots, OfTutorial, OfCrates, OfRentCrate, OfDailyGifts }.All(guns => guns.All(ById.ContainsKey)),
            "a gun that the game hands out is missing");
    }

    [Fact]
    public void Magazines_and_upgrades_make_sense()
    {
        using var found = new Findings();
        foreach (var w in rows)
        {
            var (me, kind, steps) = (Label(w), w["kind"].Text, Steps(w));
            foreach (var step in steps)
            {
                int clip = step["clipsize"].Int;
                found.Expect(kind != "revolver" || clip <= 8, $"{me}: a revolver shows eight chambers");
                found.Expect(kind != "Thumper" || clip % 2 == 0, $"{me}: two barrels need an even clip");
                found.Expect(!Pace(w).IsLoadedByShot && kind != "remoter" || clip == 1, $"{me}: holds one round");
                found.Expect(!Pace(w).IsGun || w["weaponType"].Text == "Melee" || clip > 0, $"{me}: empty clip");
                found.Expect(step["ammoParameters"]["defaultAmmo"].Int >= clip, $"{me}: fewer rounds than a clip");
            }
            foreach (var (before, after) in steps.Zip(steps.Skip(1)))
            {
                bool worse = after["damage"].Number <= before["damage"].Number || after["clipsize"].Int < before["clipsize"].Int
                    || after["spreadNormal"].Number > before["spreadNormal"].Number;
                found.Expect(!worse && Felt(after).CompareTo(Felt(before)) > 0, $"{me}: an upgrade that is worse or that nobody feels");
            }
        }
        static (int, int, int) Felt(Row step) => (-Hits(Human, step), step["clipsize"].Int, step["ammoParameters"]["defaultAmmo"].Int);
    }

    [Fact]
    public void No_weapon_kills_too_fast_or_too_slowly()
    {
        using var found = new Findings();
        var first = ById[0];
        double human = KillTime(first, Steps(first)[0], Human), bot = KillTime(first, Steps(first)[0], Bot);
        found.Expect(Hits(Human, Steps(first)[0]) == 15 && Hits(Bot, Steps(first)[0]) == 6, "the first rifle needs 15 body hits for a human and 6 for a bot");
        found.Expect(Math.Abs(human - 1.7) <= 0.15 && Math.Abs(bot - 0.7) <= 0.15,
            $"the first rifle kills in {human:0.00} and {bot:0.00} s instead of 1.7 and 0.7");
        foreach (var w in rows.Where(w => w["weaponType"].Text == "Range"))
        {
            var (me, step, last, interval) = (Label(w), Steps(w)[0], Steps(w)[^1], w["fireInterval"].Number);
            double cycle = Cycle(w) ?? interval, time = KillTime(w, step, Human), early = 1 - interval * 60 % 1;
            int hits = Hits(Human, step);
            found.Expect(Math.Abs(cycle - interval) < 0.002, $"{me}: clips give {cycle:0.000} s from shot to shot, the row says {interval}");
            found.Expect(Cycle(w) != null || early is > 0 and < 0.13, $"{me}: just above a frame at 60 a second, a frame is lost each shot");
            if (hits >= 4)
            {
                var (least, most, upgraded, leastUpgraded) = (0.6 * human, 1.2 * human, KillTime(w, last, Human), 0.55 * human);
                found.Expect(time >= least && time <= most, $"{me}: kills a human in {time:0.00} s instead of {least:0.00} to {most:0.00}");
                found.Expect(upgraded >= leastUpgraded, $"{me}: fully upgraded it kills a human in {upgraded:0.00} s instead of {leastUpgraded:0.00} or more");
                found.Expect(step["clipsize"].Int >= hits, $"{me}: a clip does not kill a human");
            }
            else found.Expect(interval >= 0.6 || step["clipsize"].Int <= 2, $"{me}: hits this hard must come slowly");
            found.Expect(w["kind"].Text != "shotgun" || Reach(w) <= 50, $"{me}: a shotgun must not reach farther than 25 metres");
            found.Expect(step["ammoParameters"]["defaultAmmo"].Number / hits is >= 4 and <= 32, $"{me}: rounds of one life kill too few or too many humans");
        }
    }
}
