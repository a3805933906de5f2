using System.Diagnostics;
using Ferrowind.Engine.Services;
using Raylib_cs;

namespace Ferrowind.Engine.Hosting;

/// The desktop around the window.
internal sealed class WindowDesktop(Log log) : IDesktop
{
    readonly List<(string Path, Rect? Part)> wanted = [];

    public void Open(Uri address)
    {
        string target = address.IsFile ? address.LocalPath : address.AbsoluteUri; // not every desktop reads a path with coded letters
        try { Process.Start(new ProcessStartInfo(target) { UseShellExecute = true })?.Dispose(); }
        catch (Exception e) when (e is InvalidOperationException or System.ComponentModel.Win32Exception)
        {
            log.Warning($"Nothing here can open {address}: {e.Message}");
        }
    }

    public string Paste() => Raylib.GetClipboardText_();

    public void Copy(string text) => Raylib.SetClipboardText(text);

    public void Capture(string path, Rect? part = null) => wanted.Add((path, part));

    /// Saves the pictures that were asked for; to be called when the frame is drawn, before it shows.
    public void SavePictures()
    {
        foreach (var (path, part) in wanted) Save(Path.GetFullPath(path), part);
        wanted.Clear();
    }

    unsafe void Save(string path, Rect? part)
    {
        var (width, height) = WindowPixels.Size;
        var picture = new Image
            { Data = Rlgl.ReadScreenPixels(width, height), Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
        try
        {
            if (part is { } cut)
                Raylib.ImageCrop(&picture, new(cut.X * picture.Width, (1 - cut.Top) * picture.Height, cut.Width * picture.Width, cut.Height * picture.Height));
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            if (!Raylib.ExportImage(picture, path)) log.Error($"The picture {path} could not be saved.");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { log.Error($"The picture {path} could not be saved: {e.Message}"); }
        finally { Raylib.UnloadImage(picture); }
    }
}
