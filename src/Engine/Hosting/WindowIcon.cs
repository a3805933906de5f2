using Ferrowind.Engine.Assets.Files;
using Raylib_cs;

namespace Ferrowind.Engine.Hosting;

/// The game's picture in the window's frame and in the list of programs.
internal static class WindowIcon
{
    const string Picture = "Logo/Icon", Ending = ".png";

    public static void Show(ContentFolders content)
    {
        if (content.Find(Picture, Ending) is not { } file) return;
        var icon = Raylib.LoadImageFromMemory(Ending, File.ReadAllBytes(file));
        if (Raylib.IsImageValid(icon)) Raylib.SetWindowIcon(icon);
        Raylib.UnloadImage(icon);
    }
}
