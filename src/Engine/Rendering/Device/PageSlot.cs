namespace Ferrowind.Engine.Rendering.Device;

/// A picture's place on a page, in pixels with its margin; it is free again once nobody knows it.
internal sealed class PageSlot(PicturePage page, int x, int y, int width, int height)
{
    public int X => x;
    public int Y => y;
    public int Width => width;
    public int Height => height;
    public PicturePage Page => page;

    ~PageSlot() => page.Vacate(this);

    /// The part of the page that shows a picture of this size.
    public PicturePlace Of(int pictureWidth, int pictureHeight) => new(page.Id,
        new Vector2(x + PicturePage.Margin, y + PicturePage.Margin) / PicturePage.Width, new Vector2(pictureWidth, pictureHeight) / PicturePage.Width);
}
