/*
 * Opens the profile page and what can be reached from it, and compares the stored data in
 * visit.Profile with what the widgets of visit.Hub show. OnPage alters the profile before it
 * clicks the page open, so the page starts from the prepared values. Sharing a picture goes
 * through a Camera that takes the desktop's place and records what it is asked to do. The last two
 * tests follow a newcomer through the prompts and the name popup, where the preference "Tutorial"
 * decides whether it is a first run.
 */
using Ferrowind.Engine.Services;

namespace Ferrowind.Tests;

public sealed class ProfilePageTests
{
    /// <summary>
    /// Each case gives the typed text, the stored name and the shown name. Nothing typed keeps the
    /// old name. Two blanks do count as a name: they are stored as they are, and their first word
    /// is empty.
    /// </summary>
    [Theory]
    [InlineData("red fox", "red fox", "red")]
    [InlineData("", "Kestrel", "Kestrel")]
    [InlineData("  ", "  ", "")]
    public void A_name_is_kept_whole_and_shown_by_its_first_word(string typed, string kept, string shown)
    {
        using var visit = OnPage(_ => PlayerName.Change("Kestrel"));
        visit.Click("Edit");
        // One Backspace for each letter empties the box, which starts with the present name.
        for (int i = 0; i < "Kestrel".Length; i++) visit.Press(Key.Backspace);
        visit.World.Input.Script.Type(typed);
        // The first Escape only ends the typing and keeps the text; the second one, below, leaves
        // the page.
        visit.Press(Key.Escape);
        Assert.Equal((kept, shown), (visit.Profile.playerName, visit.Hub.profilePanel.playerName.Value));
        Assert.True(visit.Sees(nameof(ProfileScript)), "Escape has left the page, too");
        visit.Press(Key.Escape);
        // The dashboard shows the same first word in capitals: "red fox" is stored, the page shows
        // "red" and the dashboard "RED".
        Assert.Equal((false, true, shown.ToUpperInvariant()),
            (visit.Sees(nameof(ProfileScript)), visit.Sees("MainMenu"), visit.Hub.mainMenuHeading.playerName.Value));
    }

    [Fact]
    public void Who_only_looks_at_his_name_keeps_all_of_it()
    {
        // The page shows only "Kestrel". If editing began with that shown word, closing the box
        // untouched would store it and lose "Vane".
        using var visit = OnPage(_ => PlayerName.Change("Kestrel Vane"));
        visit.Click("Edit");
        visit.Press(Key.Escape);
        Assert.Equal(("Kestrel Vane", "Kestrel"), (visit.Profile.playerName, visit.Hub.profilePanel.playerName.Value));
    }

    [Theory]
    [InlineData(0, false, false, true)]
    [InlineData(29, false, true, false)]
    [InlineData(5, true, false, false)]
    public void The_best_weapon_is_the_one_with_the_most_kills(int weapon, bool fired, bool thrown, bool none)
    {
        using var visit = OnPage(profile =>
        {
            // Weapon 1 is the runner-up with 3 kills against 7. In the case without a best weapon
            // its entry exists with 0 kills, and that must not count as a best one. Of the other
            // two, 29 belongs in the picture for explosives and 5 in the one for guns.
            profile.killCount.AddOrUpdate(1, none ? 0 : 3);
            if (!none) profile.killCount.AddOrUpdate(weapon, 7);
        });
        var deeds = visit.Hub.profilePanel.Object.Get<PlayerProfileStatistics>()!;
        Assert.Equal((fired, thrown, none),
            (deeds.bestWeaponImage.Object.Active, deeds.explosiveBestWeaponImage.Object.Active, deeds.nobestWeaponText.Object.Active));
    }

    /// <summary>
    /// Level 50 is the last: 49 still names "50", while 50 leaves the text empty.
    /// </summary>
    [Theory, InlineData(49, "50"), InlineData(50, "")]
    public void The_next_level_is_named_as_long_as_there_is_one(int level, string next)
    {
        using var visit = OnPage(profile => profile.Level = level);
        Assert.Equal(next, visit.Hub.profilePanel.nextLevelNo.Value);
    }

    [Fact]
    public void The_strip_shows_the_guns_that_one_owns()
    {
        using var visit = OnPage(_ => { });
        Assert.Equal(["0", "3", "4", "22"], Shown());
        visit.Press(Key.Escape);
        // Put at the front of the list, yet 12 is expected between 4 and 22. The order on the page
        // comes from its tiles, not from the order in which guns were gained.
        visit.Ask(() => { DataManager.Instance.Gamedata.Unlockgun.customList.Insert(0, 12); return 0; });
        visit.Click("UiProfile");
        Assert.Equal(["0", "3", "4", "12", "22"], Shown());

        // In the shop above the page, and for a minute.
        visit.Ask(() => { Wallet.Pay(default, () => GunTrade.Lend(13, minutes: 1)); return 0; });
        Assert.Contains("13", Shown());
        // Two minutes after noon the loan of one minute is over. The page stays open meanwhile and
        // has to drop the tile by itself.
        visit.World.Time.UtcNow = Visit.Noon.AddMinutes(2);
        visit.World.Run(1.5f);
        Assert.DoesNotContain("13", Shown());

        // A tile is the parent of its picture and bears the weapon's id as its name.
        string[] Shown() =>
            [.. visit.Hub.profilePanel.gunImage.Select(picture => picture.Transform.Parent!.Object).Where(tile => tile.Active).Select(tile => tile.Name)];
    }

    [Theory]
    [InlineData("UiOk")]
    [InlineData("")]
    public void A_click_on_the_flag_opens_all_countries_and_the_page_shows_the_chosen_one(string button)
    {
        using var visit = OnPage(profile => profile.CountryId = 9);
        var page = visit.Hub.profilePanel;
        Assert.Equal("Germany", page.countryName.Value);
        visit.Click("Country");
        var choice = visit.Ask(() => visit.World.Scenes.First<SelectYourCountry>()!);
        visit.Ask(() =>
        {
            choice.Object.GetAllBelow<CountryNamePrefab>().First(row => row.countryid == 4).btn!.Click();
            return 0;
        });
        // An empty button name stands for Escape. Both ways out keep the country, so the click on
        // the row is what chooses it.
        if (button != "") visit.Click(button);
        else visit.Press(Key.Escape);
        Assert.Equal((false, true), (choice.Object.Active, visit.Sees(nameof(ProfileScript))));
        Assert.Equal(("Brazil", 4), (page.countryName.Value, visit.Profile.CountryId));
        Assert.Equal(page.countryFlag.Sprite, visit.Ask(() => CountryDataHolder.Instance.GetCountryData(4).countryFlag));
    }

    [Fact]
    public void One_stands_alone_there_and_is_back_among_the_same_comrades()
    {
        using var visit = Visit.Menu();
        // Compared with itself later rather than with a fixed number, so the test holds for any
        // number of comrades on the dashboard.
        int before = Soldiers();
        visit.Click("UiProfile");
        Assert.Equal(1, Soldiers());
        visit.Press(Key.Escape);
        Assert.Equal(before, Soldiers());

        int Soldiers() => visit.Ask(() => visit.World.Scenes.Find("Stage")!.GetAllBelow<MenuSoldier>().Length);
    }

    [Fact]
    public void The_card_shows_five_guns_and_becomes_a_picture_to_send()
    {
        using var visit = OnPage(profile => profile.Unlockgun.customList = [22, 25, 29, 24, 0, 3, 4, 1]);
        var desktop = new Camera();
        // Has to be in place before the click on UiShare, which then captures, copies and opens
        // through it.
        visit.World.Device.Desktop = desktop;
        string file = Path.Combine(visit.World.Device.DataFolder, "screenshot.png");
        // A picture left from an earlier time. It must be deleted before the capture, which Camera
        // checks, since otherwise it would pass for the new one.
        File.WriteAllText(file, "an old one");
        visit.Click("UiShare");
        var card = visit.Hub.profilePanel.Object.Get<NativeShare>()!.myScreenShot;
        // The last part of the texture's name is the weapon's id. Of the eight guns owned, 25, 29
        // and 24 are left out, and 22 comes last although it is first in the list.
        Assert.Equal([0, 3, 4, 1, 22], card.unlockedGunsImage.Select(gun => int.Parse(gun.Sprite!.Texture.Name.Split('/')[^1])));
        Assert.False(card.bestWeapon.Transform.Parent!.Object.Active);
        visit.World.Run(1);
        Assert.Equal((file, false, true), (desktop.File, card.Object.Active, desktop.Opened));
        Assert.StartsWith("#BrasquellHeroes", desktop.Copied);
    }

    [Fact]
    public void A_picture_that_is_never_written_leaves_nobody_waiting()
    {
        using var visit = OnPage(_ => { });
        visit.Click("UiShare");
        // No Camera is installed here and no picture turns up. After seven seconds the card must
        // have gone and a message be shown all the same.
        visit.World.Run(7);
        Assert.Equal((false, true), (visit.Sees(nameof(ScreenShot)), visit.Reads("Shared").Length > 0));
    }

    [Fact]
    public void A_first_run_leads_from_button_to_button_and_nobody_else_is_led()
    {
        using var visit = Visit.Menu();
        Ask();
        Assert.False(visit.Sees(nameof(TutorialUIReference)) || visit.Sees("Prompt"));
        // The value 0 marks a first run. Before it is set, the same call must show no prompt at
        // all.
        visit.World.Preferences.Set("Tutorial", 0);
        Ask();
        visit.Click("Prompt");
        // The click opens the choice of guns, where the next prompt is already waiting.
        Assert.Equal((true, true), (visit.Hub.gunSelectScript.Object.Active, visit.Sees("Prompt")));

        void Ask() => visit.Ask(() => { visit.Hub.firstRunPrompts.InstantiateTutorialWeaponScreen(); return 0; });
    }

    [Fact]
    public void A_newcomer_tells_his_name_and_gets_his_first_grenades()
    {
        using var visit = Visit.Menu();
        var popup = visit.Hub.enternamePopup;
        visit.Ask(() => { popup.OpenPopup(); return 0; });
        visit.World.Run(0.5f);
        // Emptied and focused by hand, so that the typed text is the whole name.
        visit.Ask(() => { popup.editBox.Value = ""; popup.editBox.Focus(); return 0; });
        visit.World.Input.Script.Type("red fox");
        visit.Press(Key.Enter);
        Assert.Equal(("red fox", "RED"), (visit.Profile.playerName, visit.Hub.mainMenuHeading.playerName.Value));
        visit.Click("UiOk");
        visit.World.Run(1);
        Assert.True(popup.Object.Active, "only a first run ends here");
        visit.World.Preferences.Set("Tutorial", 0);
        // Taken away so that a count above 0 afterwards can only come from the second click on
        // UiOk.
        visit.Profile.ammoCount.Remove(29);
        visit.Click("UiOk");
        visit.World.Run(1);
        Assert.Equal((false, true), (popup.Object.Active, visit.Profile.ammoCount[29] > 0));
    }

    /// <summary>
    /// Prepares the profile first and opens the page second. The caller owns the visit and has to
    /// dispose of it.
    /// </summary>
    static Visit OnPage(Action<GameData> prepare)
    {
        var visit = Visit.Menu();
        visit.Ask(() => { prepare(DataManager.Instance.Gamedata); return 0; });
        visit.Click("UiProfile");
        return visit;
    }

    sealed class Camera : IDesktop
    {
        public string File = "", Copied = "";
        public bool Opened;

        public void Open(Uri address) => Opened = address.IsFile;
        public void Copy(string text) => Copied = text;
        public string Paste() => Copied;

        /// <summary>
        /// The field File hides the class of the same name, hence the full System.IO.File. The
        /// assignment inside the call notes the path for the test, and part is ignored.
        /// </summary>
        public void Capture(string path, Rect? part)
        {
            Assert.False(System.IO.File.Exists(path), "the old picture would be taken for the new one");
            System.IO.File.WriteAllText(File = path, "a picture");
        }
    }
}
