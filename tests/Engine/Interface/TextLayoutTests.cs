using Ferrowind.Engine.Interface;

namespace Ferrowind.Tests;

public sealed class TextLayoutTests
{
    static Text Write(Desk desk, string value, float width = 200, float height = 100)
    {
        var text = Elements.Box(desk.Top, "text", new(width, height)).Words(value, 20);
        text.Wraps = true;
        return text;
    }

    [Theory]
    [InlineData("one", 1)]
    [InlineData("one\ntwo\n", 3)]
    [InlineData("These words are too many for one line of this width", 3)]
    [InlineData("Averylongwordthatfitsonnolineatallandisbrokensomewhere", 3)]
    [InlineData("", 1)]
    public void Lines_break_at_the_width_of_the_element(string value, int lines)
    {
        using var desk = new Desk();
        var text = Write(desk, value);
        Assert.Equal(lines * 26, text.NaturalSize.Y, 0.01f);
        Assert.InRange(text.NaturalSize.X, 0, 200);
    }

    [Fact]
    public void Text_takes_the_same_room_in_every_window()
    {
        using var small = new Desk(800, 450);
        var size = Write(small, "The quick brown fox jumps over the lazy dog").NaturalSize;
        using var large = new Desk(3840, 2160);
        Assert.Equal(size, Write(large, "The quick brown fox jumps over the lazy dog").NaturalSize);
    }

    [Fact]
    public void Tags_change_the_letters_and_take_no_room_unless_the_text_is_plain()
    {
        using var desk = new Desk();
        float Width(string value, bool plain = false)
        {
            var text = Write(desk, value);
            text.Plain = plain;
            return text.NaturalSize.X;
        }
        Assert.Equal(Width("kill"), Width("<color=red>ki</color><color=#12ab34>ll</color>"));
        Assert.Equal(Width("kill") * 2, Width("<size=40>kill</size>"), 0.01f);
        Assert.True(Width("<b>kill</b>") > Width("kill"));
        Assert.True(Width("<kill>") > Width("kill"));
        Assert.True(Width("<color=red>x", plain: true) > Width("color=red x"));
    }

    [Fact]
    public void Letters_shrink_to_fit_and_no_further_than_half()
    {
        using var desk = new Desk();
        var text = Write(desk, "A player with a rather long name", 200, 24);
        text.Wraps = false;
        Assert.True(text.NaturalSize.X > 200);
        text.Fits = true;
        Assert.InRange(text.NaturalSize.X, 170, 200);
        text.Value = string.Concat(Enumerable.Repeat("endless ", 20));
        Assert.True(text.NaturalSize.X > 200);
    }

    [Theory]
    [InlineData("QUARTERMASTERGENERALOFALL")]
    [InlineData("WWWWWWWWWWWWWWWWWWWWWWWW")]
    [InlineData("\u6f22\u5b57\u6f22\u5b57\u6f22\u5b57\u6f22\u5b57\u6f22\u5b57\u6f22\u5b57\u6f22\u5b57\u6f22\u5b57\u6f22\u5b57\u6f22\u5b57\u6f22\u5b57\u6f22\u5b57")]
    public void A_name_never_leaves_its_place(string name)
    {
        using var desk = new Desk();
        var text = Elements.Box(desk.Top, "text", new(84, 28)).Words(name, 14);
        text.Plain = text.Fits = true;
        Assert.InRange(text.NaturalSize.X, 76, 84);
    }

    /// From the left, as they stand on the screen.
    [Theory]
    [InlineData("Zoë 7: 漢字", "Zoë 7: 漢字")]
    [InlineData("Ali: \u05d3\u05d5\u05d3 \u05dc\u05d1!", "Ali: \u05d1\u05dc \u05d3\u05d5\u05d3!")]
    [InlineData("\u0633\u0644\u0627\u0645", "\ufee1\ufefc\ufeb3")] // salam: the letters for l and a are one sign, and m stands alone after it
    [InlineData("\u0628\u0628\u0628", "\ufe90\ufe92\ufe91")]
    [InlineData("\u0939\u093f", "\u093f\u0939")]
    public void Letters_stand_as_they_are_read(string typed, string shown) => Assert.Equal(shown, FarLetters.Arrange(typed));

    [Fact]
    public void A_running_clock_does_not_tremble()
    {
        using var desk = new Desk();
        var clock = Write(desk, "04:31");
        clock.Align = TextAlign.Centre;
        float proportional = clock.PenAt(2).X;
        clock.Value = "14:00";
        Assert.NotEqual(proportional, clock.PenAt(2).X, 0.1f);

        clock.EvenDigits = true;
        float colon = clock.PenAt(2).X;
        clock.Value = "04:31";
        Assert.Equal(colon, clock.PenAt(2).X, 0.001f);
    }
}
