using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Interface;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Tests;

/// What is on the screen, pixel by pixel.
public sealed class DrawingTests
{
    static readonly Colour Red = new(1, 0, 0), Green = new(0, 1, 0);

    [Fact]
    public void A_plain_image_covers_whole_pixels_in_every_window()
    {
        using var desk = new Desk(1000, 600);
        Elements.Box(desk.Top, "plate", new(101, 33.3f), new(7.7f, 3.1f), Anchor.BottomLeft).Picture(null, Red);
        for (int i = 0; i < 5; i++) Elements.Box(desk.Top, "hairline", new(101, 0.5f), new(7.7f, 60 + i * 10.3f), Anchor.BottomLeft).Picture(null, Red);
        var seen = new Snapshot(desk, 1000, 600);
        var (left, top, right, bottom) = seen.Painted;
        Assert.Equal(5, Enumerable.Range(top, bottom - top - 40).Count(y => seen.At(left, y).W == 1));
        Assert.Equal(1, seen.At(left, bottom - 1).W);
        Assert.Equal(1, seen.At(right - 1, top).W);
    }

    [Fact]
    public void Fills_show_a_part_from_the_left_from_the_bottom_or_round_from_the_top()
    {
        using var desk = new Desk();
        var image = Elements.Box(desk.Top, "image", new(100, 100)).Picture(null, Red);
        image.FillAmount = 0.25f;
        (int, int, int, int) Shown(FillKind fill)
        {
            image.Fill = fill;
            return new Snapshot(desk).Painted;
        }
        Assert.Equal((590, 310, 690, 410), Shown(FillKind.None));
        Assert.Equal((590, 310, 615, 410), Shown(FillKind.Horizontal));
        Assert.Equal((590, 385, 690, 410), Shown(FillKind.Vertical));
        Assert.Equal((640, 310, 690, 360), Shown(FillKind.Radial));
    }

    [Fact]
    public void A_panel_keeps_its_border_unstretched_and_round_it_goes()
    {
        using var desk = new Desk();
        var pixels = Enumerable.Range(0, 64).SelectMany(i => i % 8 is 0 or 7 || i / 8 is 0 or 7 ? new byte[] { 255, 0, 0, 255 } : [0, 255, 0, 255]).ToArray();
        var sprite = new Sprite(new Texture("frame", 8, 8, pixels), new(0, 0, 8, 8)) { Border = new(1, 1, 1, 1) };
        Elements.Box(desk.Top, "panel", new(100, 50)).Picture(sprite);
        var seen = new Snapshot(desk);
        foreach (var (x, y) in new[] { (590, 335), (590, 360), (689, 384), (640, 384) }) Assert.Equal(new(1, 0, 0, 1), seen.At(x, y));
        foreach (var (x, y) in new[] { (591, 336), (640, 360), (688, 383) }) Assert.Equal(new(0, 1, 0, 1), seen.At(x, y));
    }

    /// Squeezed, its edges would blur away.
    [Fact]
    public void A_panel_that_is_smaller_than_its_picture_shows_less_of_its_middle()
    {
        using var desk = new Desk();
        var pixels = Enumerable.Range(0, 64 * 64).SelectMany(i => new byte[] { (byte)(i % 64 * 4), (byte)(i / 64 * 4), 0, 255 }).ToArray();
        var sprite = new Sprite(new Texture("slopes", 64, 64, pixels), new(0, 0, 64, 64)) { Border = new(4, 4, 4, 4) };
        Elements.Box(desk.Top, "panel", new(24, 24)).Picture(sprite);
        var seen = new Snapshot(desk);
        var between = Vector4.Abs(seen.At(644, 364) - seen.At(636, 356)) * 255 / 4;
        Assert.Equal((8, 8), (MathF.Round(between.X), MathF.Round(between.Y)));
    }

    [Fact]
    public void A_rim_fades_towards_the_middle_alike_from_all_sides()
    {
        using var desk = new Desk();
        var image = Elements.Box(desk.Top, "edge", new(200, 100)).Picture(null, Red);
        image.Rim = 0.25f;
        var seen = new Snapshot(desk);
        foreach (var (part, left) in new[] { (0.01f, 0.92f), (0.125f, 0.25f), (0.2f, 0.04f), (0.3f, 0) })
        {
            int across = (int)(part * 200), down = (int)(part * 100);
            foreach (var (x, y) in new[] { (540 + across, 360), (739 - across, 360), (640, 310 + down), (640, 409 - down) })
                Assert.Equal(left, seen.At(x, y).W, 0.05f);
        }
        Assert.Equal((540, 310, 740, 410), seen.Painted);
    }

    [Fact]
    public void A_picture_keeps_its_shape_whole_or_cut()
    {
        using var desk = new Desk();
        var pixels = Enumerable.Range(0, 8).SelectMany(i => i is 0 or 3 or 4 or 7 ? new byte[] { 255, 0, 0, 255 } : [0, 255, 0, 255]).ToArray();
        var image = Elements.Box(desk.Top, "picture", new(100, 100)).Picture(new(new("stripes", 4, 2, pixels), new(0, 0, 4, 2)));
        Assert.Equal(new(1, 0, 0, 1), new Snapshot(desk).At(595, 360));
        image.Fit = ImageFit.Whole;
        Assert.Equal((590, 335, 690, 385), new Snapshot(desk).Painted);
        image.Fit = ImageFit.Cut;
        Assert.Equal(new(0, 1, 0, 1), new Snapshot(desk).At(595, 360));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    public void A_mask_cuts_off_also_what_is_turned(float angle)
    {
        using var desk = new Desk();
        var window = Elements.Box(desk.Top, "window", new(100, 60));
        window.Picture(null).Masks = true;
        window.Object.Get<Image>()!.Shows = false;
        var inside = Elements.Box(window, "inside", new(400, 400));
        inside.Picture(null, Red);
        inside.LocalAngles = new(0, 0, angle);
        Elements.Box(window, "words", new(400, 40)).Words("WWWWWWWWWWWWWWWWWWWWWWWW", 40, Green);
        Assert.Equal((590, 330, 690, 390), new Snapshot(desk).Painted);
    }

    [Fact]
    public void Groups_fade_what_is_in_them_unless_it_starts_anew()
    {
        using var desk = new Desk();
        var outer = Elements.Cover(desk.Top, "outer");
        outer.Object.Add<CanvasGroup>().Alpha = 0.5f;
        var inner = Elements.Cover(outer, "inner");
        var group = inner.Object.Add<CanvasGroup>();
        group.Alpha = 0.5f;
        inner.Picture(null, Red);
        Assert.Equal(0.25f, new Snapshot(desk).At(5, 5).W, 0.01f);
        group.IgnoresParents = true;
        Assert.Equal(0.5f, new Snapshot(desk).At(5, 5).W, 0.01f);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(2560, 1440)]
    [InlineData(1111, 700)]
    public void Capitals_stand_in_the_middle_and_their_stems_are_solid(int width, int height)
    {
        using var desk = new Desk(width, height);
        Elements.Box(desk.Top, "title", new(200, 60)).Words("HH", 60, align: TextAlign.Centre, font: "BebasNeue");
        var seen = new Snapshot(desk, width, height);
        var (left, top, right, bottom) = seen.Painted;
        float scale = desk.World.Screen.PixelScale;
        Assert.Equal(60 * 0.7f * scale, bottom - top, 1.5f);
        Assert.Equal(height / 2f, (top + bottom) / 2f, 1f);
        Assert.Equal(width / 2f, (left + right) / 2f, 1.5f);
        Assert.Equal(1, seen.At(left + (int)(4 * scale), height / 2).W);
    }

    [Fact]
    public void A_still_screen_is_drawn_without_allocating()
    {
        using var desk = new Desk();
        for (int i = 0; i < 20; i++)
        {
            var button = desk.Button("button " + i, new(0, i * 20));
            button.Face = button.Object.Get<Image>();
            Elements.Cover(button.Transform, "label").Words("Some <b>text</b>", 18).Shadow = TextShadow.Below;
        }
        _ = new Snapshot(desk);
        var batch = new QuadBatch();
        void Frame()
        {
            batch.Clear();
            desk.World.Step(1 / 60f);
            desk.World.Screen.Draw(batch);
        }
        Assert.InRange(Garbage.Of(() =>
        {
            for (int i = 0; i < 100; i++) Frame();
        }), 0, 1000);
    }

    /// What has no picture is a question mark, like the first.
    [Fact]
    public void Players_from_far_away_can_read_their_names()
    {
        using var desk = new Desk();
        var name = Elements.Box(desk.Top, "name", new(60, 60)).Words("", 40);
        var pictures = new HashSet<string>();
        const string letters = "?漢字さク김민กณשלעبजन";
        foreach (char letter in letters)
        {
            name.Value = $"{letter}";
            var seen = new Snapshot(desk);
            pictures.Add(string.Concat(Enumerable.Range(0, 60 * 60).Select(i => seen.At(610 + i % 60, 330 + i / 60).W > 0.5f ? '#' : ' ')));
        }
        Assert.Equal(letters.Length, pictures.Count);
    }
}
