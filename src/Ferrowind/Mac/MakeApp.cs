using System.IO;
using Microsoft.Build.Framework;
using Microsoft.Build.Utilities;

/// Lays what was published for macOS out as an app that one double-clicks. The game finds its folder "content" above its program.
public class MakeApp : Task
{
    [Required] public string Published { get; set; }
    [Required] public string Program { get; set; }
    [Required] public string About { get; set; }
    [Required] public string Icon { get; set; }

    /// The app's folder.
    [Required] public string Target { get; set; }

    public override bool Execute()
    {
        if (Directory.Exists(Target)) Directory.Delete(Target, true);
        string code = Folder("MacOS");
        File.Copy(About, Path.Combine(Folder(""), "Info.plist"));
        File.Copy(Icon, Path.Combine(Folder("Resources"), Path.GetFileName(Icon)));
        Directory.Move(Path.Combine(Published, "content"), Path.Combine(Folder(""), "content"));
        File.Move(Path.Combine(Published, Program), Path.Combine(code, Program));
        foreach (string library in Directory.GetFiles(Published, "*.dylib")) File.Move(library, Path.Combine(code, Path.GetFileName(library)));
        return true;
    }

    string Folder(string name) => Directory.CreateDirectory(Path.Combine(Target, "Contents", name)).FullName;
}
