namespace Ferrowind;

public static class ImageExtension
{
    /// Shows a picture, which is in memory only as long as the image is on the screen. None for no path.
    public static void Load(this Image image, string? path) => (image.Object.Get<LoadedPicture>() ?? image.Object.Add<LoadedPicture>()).Show(path);
}
