using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Tests;

/// Which flat pictures are drawn anew in each frame.
public sealed class StillPartsTests
{
    const int LongEnough = 30;

    static readonly Vector2 window = new(1280, 720);

    readonly HashSet<Texture> unread = [];
    readonly QuadBatch moving = new();
    readonly List<Rect> painted = [];
    readonly StillParts parts;

    public StillPartsTests() => parts = new(texture => texture == null || !unread.Contains(texture));

    [Fact]
    public void What_stays_the_same_is_painted_once_and_what_changes_beside_it_is_drawn_anew()
    {
        int paintings = 0;
        for (int frame = 0; frame < LongEnough; frame++)
        {
            Show((null, new(10, 10, 40, 40)), (null, new(30, 30, 40, 40)), (null, new(200, 10, 40 + frame, 40)));
            paintings += parts.FreshPlaces.Count;
        }
        Assert.Equal(1, paintings);
        Assert.Equal([new(10, 10, 60, 60)], painted);
        Assert.Equal(200, Assert.Single(Left()));

        Show((null, new(10, 10, 40, 40)), (null, new(31, 30, 40, 40)), (null, new(200, 10, 40, 40)));
        Assert.Empty(painted);
        Assert.Equal([10, 31, 200], Left());
    }

    [Fact]
    public void What_lies_below_something_large_stays_below_it()
    {
        for (int frame = 0; frame < LongEnough; frame++) Show((null, new(10, 10, 40, 40)), (null, new(0, 0, 1280, 100)), (null, new(10, 10, 20, 20)));
        Assert.Equal([10, 0], Left());
        Assert.Equal([new(10, 10, 20, 20)], painted);
    }

    [Fact]
    public void Pictures_that_cameras_paint_or_that_are_still_being_read_are_never_still()
    {
        var read = new Texture("read", 1, 1, new byte[4]);
        unread.Add(read);
        for (int frame = 0; frame < LongEnough; frame++) Show((new RenderTexture(8, 8).Texture, new(10, 10, 40, 40)), (read, new(200, 10, 40, 40)));
        Assert.Equal([10, 200], Left());
        unread.Clear();
        for (int frame = 0; frame < LongEnough; frame++) Show((read, new(200, 10, 40, 40)));
        Assert.Empty(Left());
    }

    [Fact]
    public void Another_size_of_the_window_begins_anew()
    {
        for (int frame = 0; frame < LongEnough; frame++) Show((null, new(10, 10, 40, 40)));
        parts.Split(Batch((null, new(10, 10, 40, 40))), window * 2, moving, painted);
        Assert.Empty(painted);
    }

    void Show(params (Texture?, Rect)[] pictures) => parts.Split(Batch(pictures), window, moving, painted);

    IEnumerable<float> Left() => moving.Corners.ToArray().Where((_, i) => i % 4 == 0).Select(corner => corner.Position.X);

    static QuadBatch Batch(params (Texture?, Rect)[] pictures)
    {
        var batch = new QuadBatch();
        foreach (var (texture, area) in pictures)
            batch.Add(texture, At(area.X, area.Y), At(area.X, area.Top), At(area.Right, area.Top), At(area.Right, area.Y));
        return batch;

        static QuadCorner At(float x, float y) => new(new(x, y, 0), default, uint.MaxValue);
    }
}
