using Ferrowind.Engine.Interface;

namespace Ferrowind.Tests;

public sealed class LayoutTests
{
    [Theory]
    [InlineData(1280, 720, 1280, 720, false)]
    [InlineData(2560, 1440, 1280, 720, false)]
    [InlineData(1000, 1000, 1280, 1280, false)]
    [InlineData(1720, 720, 2102.2, 880, true)]
    [InlineData(1439, 720, 1439, 720, false)]
    public void The_virtual_screen_is_never_smaller_than_its_reference(int width, int height, float virtualWidth, float virtualHeight, bool wide)
    {
        using var desk = new Desk(width, height);
        Assert.Equal(virtualWidth, desk.World.Screen.Width, 0.1f);
        Assert.Equal(virtualHeight, desk.World.Screen.Height, 0.1f);
        Assert.Equal(wide, desk.World.Screen.IsWide);
    }

    [Fact]
    public void Elements_hang_on_their_anchors_and_follow_the_window()
    {
        using var desk = new Desk();
        var corner = Elements.Box(desk.Top, "corner", new(100, 50), new(-10, -20), Anchor.TopRight);
        var side = Elements.Cover(desk.Top, "side", left: 100, bottom: 50);
        var inside = Elements.Box(side, "inside", new(10, 10), on: Anchor.BottomLeft);
        Assert.Equal(new Vector3(1280 - 10 - 50, 720 - 20 - 25, 0), corner.Position);
        Assert.Equal(new Vector2(1180, 670), side.Size);
        Assert.Equal(new Vector3(105, 55, 0), inside.Position);

        desk.World.Screen.Resize(1280, 960);
        Assert.Equal(new Vector3(1280 - 10 - 50, 960 - 20 - 25, 0), corner.Position);
        Assert.Equal(new Vector2(1180, 910), side.Size);
    }

    [Fact]
    public void A_written_position_is_kept_whatever_the_anchors()
    {
        using var desk = new Desk();
        var element = Elements.Box(desk.Top, "element", new(100, 50), on: Anchor.TopLeft);
        element.Position = new(300, 200, 0);
        Assert.Equal(new Vector3(300, 200, 0), element.Position);
        Assert.Equal(new Vector2(300, 200 - 720), element.Anchored);

        element.LocalAngles = new(0, 0, 90); // counter-clockwise: the right side turns up
        var tip = element.ToWorld(new(50, 0, 0));
        Assert.Equal(300, tip.X, 0.01f);
        Assert.Equal(250, tip.Y, 0.01f);
    }

    [Fact]
    public void A_column_puts_shown_children_below_each_other_and_grows_with_them()
    {
        using var desk = new Desk();
        var column = Elements.Box(desk.Top, "column", new(200, 0)).Column(gap: 5, margin: new(10));
        var rows = new[] { 20f, 30, 40 }.Select((height, i) => Elements.Box(column, "row " + i, new(50, height))).ToArray();
        rows[1].Object.Active = false;
        desk.Frames(1);
        Assert.Equal(10 + 20 + 5 + 40 + 10, column.Size.Y);
        Assert.Equal(180, rows[0].Size.X);
        Assert.Equal(10 + 5 + 20, rows[0].Position.Y - rows[2].Position.Y, 0.01f);

        rows[1].Object.Active = true;
        rows[1].Index = 2;
        desk.Frames(1);
        Assert.True(rows[1].Position.Y < rows[2].Position.Y);
    }

    [Fact]
    public void A_list_makes_room_for_texts_of_several_lines()
    {
        using var desk = new Desk();
        var list = Elements.Box(desk.Top, "list", new(200, 0)).Column(gap: 4);
        var message = Elements.Box(list, "message", default).Column();
        var words = Elements.Box(message, "words", default).Words("Somebody has a lot to say here", 20);
        words.Wraps = true;
        var next = Elements.Box(list, "next", new(0, 30));
        desk.Frames(1);
        Assert.Equal(2 * 26 + 4 + 30, list.Size.Y, 0.01f);
        Assert.Equal(2 * 26 + 4 + 15, list.ToWorld(new(0, list.Rect.Top, 0)).Y - next.Position.Y, 0.01f);
    }

    [Fact]
    public void A_grid_breaks_its_lines()
    {
        using var desk = new Desk();
        var grid = Elements.Box(desk.Top, "grid", default, on: Anchor.BottomLeft).Grid(3, new(10, 20));
        for (int i = 0; i < 7; i++) Elements.Box(grid, "cell", new(50, 30));
        desk.Frames(1);
        Assert.Equal(new Vector2(3 * 50 + 2 * 10, 3 * 30 + 2 * 20), grid.Size);
        Assert.Equal(grid[0].Position.X, grid[6].Position.X);
        Assert.Equal(grid[0].Position.Y - 100, grid[6].Position.Y);
    }

    [Fact]
    public void A_copy_hangs_on_its_new_parent_as_the_original_did_on_its_own()
    {
        using var desk = new Desk();
        var row = Elements.Box(desk.Top, "row", new(100, 50), new(-10, -20), Anchor.TopRight);
        row.Words("one", 20).Align = TextAlign.Right;
        var panel = Elements.Box(desk.Top, "panel", new(400, 300));
        var copy = row.Object.Copy(parent: panel);
        copy.Get<Text>()!.Value = "two";
        Assert.Equal(new Vector3(640 + 200 - 10 - 50, 360 + 150 - 20 - 25, 0), copy.Transform.Position);
        Assert.Equal(("one", TextAlign.Right), (row.Object.Get<Text>()!.Value, copy.Get<Text>()!.Align));
    }
}
