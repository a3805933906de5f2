using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind.Tests;

public sealed class WidgetTests : IDisposable
{
    readonly Visit visit = Visit.Menu();

    public void Dispose() => visit.Dispose();

    T Place<T>(Action<T, RectTransform> set) where T : Component =>
        visit.World.Ask(() => SceneObject.Build(() => Box(FullScreen("Test", 99), "Widget", new(100)).With(set)));

    [Fact]
    public void A_text_is_written_letter_by_letter()
    {
        Text text = null!;
        Place<TypeWritterEffect>((writer, box) => (text, writer.fullText, writer.delay) = (box.Words("", 20), "abc", 0.1f));
        visit.World.Run(0.45f);
        Assert.Equal("ab", text.Value);
        visit.World.Run(0.2f);
        Assert.Equal("abc", text.Value);
    }

    [Fact]
    public void Slow_frames_write_a_text_as_fast()
    {
        Text text = null!;
        Place<TypeWritterEffect>((writer, box) => (text, writer.fullText) = (box.Words("", 20), new('a', 100)));
        visit.World.Run(1.8f, 1f / 15);
        Assert.Equal(100, text.Value.Length);
    }

    [Fact]
    public void A_long_press_counts_once()
    {
        int presses = 0;
        var trigger = Place<LongPressEventTrigger>((press, box) =>
        {
            box.Surface();
            press.onLongPress += () => presses++;
        });
        visit.World.Input.Script.Click(trigger.Object);
        visit.World.Run(1.5f);
        Assert.Equal(0, presses);
        visit.World.Input.Script.Down(Key.MouseLeft);
        visit.World.Run(3);
        Assert.Equal(1, presses);
    }

    [Fact]
    public void A_reward_flashes_swells_and_tells_when_it_is_over()
    {
        int ends = 0;
        RectTransform reward = null!;
        var flash = Place<FlashAnimation>((flash, box) =>
        {
            reward = Box(box, "Reward", new(50));
            (flash.obj, flash.flashImage, flash.afterAnimation) = (reward, Cover(box, "Flash").Picture(null), () => ends++);
        });
        Assert.Equal(0, reward.LocalScale.X);
        visit.World.Run(0.3f);
        visit.World.Ask(() => { flash.StartAnimation(); return true; }); // begins anew, and ends once
        visit.World.Run(2);
        Assert.Equal((1, 1f, false), (ends, reward.LocalScale.X, flash.flashImage.Object.Active));
        visit.World.Ask(() => flash.Object.Active = false);
        Assert.Null(visit.World.Ask(() => AtlasManager.Instance.GetAtlasRefernce("GUI/FlashAnimation")));
    }

    [Fact]
    public void The_gift_of_today_is_enlarged_until_another_is_drawn_into_the_middle()
    {
        visit.World.Ask(() => (visit.Profile.DbMaxDayCount, visit.Profile.DayCount) = (4, 6)); // past the end begins anew
        ScrollView strip = null!;
        var lens = Place<Magnification>((lens, box) =>
        {
            box.SizeDelta = new(300, 100);
            var row = box.Scrolls(out strip, sideways: true, pages: true).Row(gap: 10);
            lens.Buttons = [.. Enumerable.Range(0, 4).Select(day =>
            {
                var gift = Box(row, $"{day}", new(100));
                gift.Surface();
                return gift.Object;
            })];
            (lens.horizontalScrollSnap, lens.showsDailyGifts) = (strip, true);
        });
        visit.World.Run(0.5f);
        Assert.Equal(("0", 1.15f, "Daily_Bonus_Hover"), Focus());
        strip.Page = 2;
        visit.World.Run(1);
        Assert.Equal(("2", 1.15f, "DailyBonus_Active"), Focus());
        Assert.Equal(1, lens.Buttons[0].Transform.LocalScale.X);

        (string, float, string?) Focus() => (lens.focalElement!.Name, lens.focalElement.Transform.LocalScale.X, lens.focalElement.Get<Image>()!.Sprite?.Name);
    }

    [Fact]
    public void The_chosen_tile_stays_large_wherever_the_pointer_is()
    {
        Image[] tiles = [];
        Place<CanvasGroup>((_, box) => tiles = [.. Enumerable.Range(0, 2).Select(i =>
        {
            var tile = Box(box, $"Tile{i}", new(40), new(i * 60, 0));
            var face = tile.Surface();
            tile.Clicks(() => Choose(i));
            return face;
        })]);
        foreach (int chosen in new[] { 0, 1 })
        {
            visit.World.Input.Script.Click(tiles[chosen].Object);
            visit.World.Run(0.5f);
            visit.World.Input.Script.Point(5, 5);
            visit.World.Run(0.5f);
            Assert.Equal((1.2f, 1), (tiles[chosen].Transform.LocalScale.X, tiles[1 - chosen].Transform.LocalScale.X));
        }

        void Choose(int number)
        {
            for (int i = 0; i < tiles.Length; i++) Skin.Enlarge(tiles[i], i == number);
        }
    }

    [Theory]
    [InlineData(null, 29f, 31f)]
    [InlineData(Key.Left, -34f, -30f)]
    [InlineData(Key.Right, 30f, 34f)]
    public void A_thing_on_show_turns_on_and_on_unless_one_pushes_it_back(Key? pushed, float least, float most)
    {
        var turntable = visit.World.Ask(() => new SceneObject("Turntable").Add<RotationGun>());
        if (pushed is { } key) visit.World.Input.Script.Down(key);
        visit.World.Run(1);
        Assert.InRange(visit.World.Ask(() => Utility.ShortestTurn(turntable.Transform.Angles.Y, 0)), least, most);
    }

    [Theory]
    [InlineData(null, "red", "red")]
    [InlineData("blue", "blue", "blue")]
    [InlineData("gone", "red", "gone")]
    public void A_chosen_cloth_is_found_again(string? saved, string shown, string kept)
    {
        if (saved != null) visit.World.Ask(() => CharacterConfigurationData.ClothColorName = saved);
        var panel = Place<CharacterSelectionPanel>((panel, box) =>
        {
            var grid = Box(box, "Cloths", new(100)).Scrolls(out panel.thumbnails, sideways: true);
            foreach (string name in new[] { "red", "blue" })
            {
                var thumbnail = Box(grid, name, new(40));
                for (int part = 0; part < 3; part++) Cover(thumbnail, "Part").Picture(null);
            }
            panel.currentlySelectedCharacter = grid[0].Object;
            panel.modelRenderer = new SceneObject("Model").Add<MeshRenderer>();
            (panel.topbarImage, panel.bottomBarImage, panel.okButton, panel.backButton) = (Picture(), Picture(), Picture(), Picture());

            Image Picture() => Cover(box, "Picture").Picture(null);
        });
        visit.World.Run(0.5f);
        Assert.Equal((shown, kept), visit.World.Ask(() => (panel.currentlySelectedCharacter!.Name, CharacterConfigurationData.ClothColorName!)));
    }

    [Fact]
    public void Inviting_all_friends_twice_leaves_the_marks_as_they_were()
    {
        var panel = Place<InviteFriendGunSelect>((panel, box) =>
        {
            (panel.content, panel.ClearSearch) = (Cover(box, "Friends"), Box(box, "Clear", new(20)).Surface().Object.Add<Button>());
            foreach (string friend in new[] { "a", "b" })
                Box(panel.content, friend, new(20)).With<FreeFriendInvite>((entry, place) => (entry.fid, entry.toggle) = (friend, place.Object.Add<Toggle>()));
        });
        visit.World.Ask(() => panel.content[0].Object.Get<FreeFriendInvite>()!.toggle.Value = true);
        InviteAll();
        Assert.Equal(["b"], panel.fidlist);
        InviteAll();
        Assert.Equal(["a"], panel.fidlist);

        void InviteAll() => visit.World.Ask(() => { panel.OnInviteAllButtonClicked(); return true; });
    }
}
