using Ferrowind.Engine.Assets.Files;

namespace Ferrowind.Engine.Interface;

/// The fonts of the content folder by the names of their files.
internal sealed class FontLibrary(World world)
{
    public const string Usual = "Inter";
    const int FirstFar = 0x590;
    const string Folder = "fonts/", Bold = "-Bold", Ending = ".ttf";

    /// Letters in which players write their names.
    static readonly string[] farFonts = ["NotoSansHebrew", "NotoSansArabic", "NotoSansDevanagari", "NotoSansThai", "DroidSansFallback"];

    readonly Dictionary<(string Name, bool Bold), FontFile> known = [];

    /// A font without a bold file of its own is bold enough.
    public FontFile Get(string name, bool bold = false)
    {
        if (known.TryGetValue((name, bold), out var font)) return font;
        font = (bold ? Read(name + Bold) : null) ?? Read(name);
        if (font == null)
        {
            world.Log.WarningOnce($"There is no font \"{name}\"");
            font = name == Usual ? FontFile.Empty : Get(Usual, bold);
        }
        return known[(name, bold)] = font;
    }

    /// Read only when somebody comes who needs it.
    public FontFile? FindFar(int character)
    {
        if (character < FirstFar) return null;
        foreach (string name in farFonts)
            if (Get(name) is var font && font.Has(character)) return font;
        return null;
    }

    FontFile? Read(string name)
    {
        if (world.Assets.Content.Find(Folder + name, Ending) is not { } file) return null;
        try
        {
            return FileCache.Get(file, FontFile.Read);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            world.Log.WarningOnce($"The font \"{name}\" is damaged: {e.Message}");
            return null;
        }
    }
}
