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
}
