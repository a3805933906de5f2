namespace Ferrowind.Engine.Services;

/// What only a program with a window can do.
interface IDesktop
{
    string Paste();
    void Open(Uri address);
    void Copy(string text);
    /// Writes the next whole picture to a file, or a part of it.
    void Capture(string path, Rect? part = null);
}
