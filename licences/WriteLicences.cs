/*
 * Builds one text in memory and writes it to Target at the end of the build step. Package items
 * become folders, and each folder gives either its own notice files or, when it has none, a text
 * from Known chosen by the licence its nuspec names. The texts of Others follow, titled by file
 * name. A package without a text logs an error, and any logged error keeps Target from being
 * written.
 */
using System;
using System.IO;
using System.Linq;
using System.Text;
using System.Xml.Linq;
using Microsoft.Build.Framework;
using Microsoft.Build.Utilities;

/// Puts the licences of all that is inside a published program into one file beside it.
public class WriteLicences : Task
{
    /// As "name/version" in the store, or a folder elsewhere.
    [Required] public ITaskItem[] Packages { get; set; }
    [Required] public string Store { get; set; }

    /// Texts of what comes in no package, each named like its thing.
    public ITaskItem[] Others { get; set; } = new ITaskItem[0];

    /// Has the texts of the licences that packages only name.
    [Required] public string Known { get; set; }
    [Required] public string Target { get; set; }

    public override bool Execute()
    {
        var all = new StringBuilder("What others have made for this program, and their terms.\n");
        // Distinct works on folders, so "Lib/1.0" and "lib/1.0" give one entry; sorting keeps the
        // order independent of the input's.
        foreach (string folder in Packages.Select(FolderOf).Distinct().OrderBy(folder => folder)) AddPackage(all, folder);
        foreach (var other in Others) Add(all, Path.GetFileNameWithoutExtension(other.ItemSpec), File.ReadAllText(other.ItemSpec));
        // Checked only after the loops, so one run reports all packages that lack a text.
        if (!Log.HasLoggedErrors) File.WriteAllText(Target, all.ToString());
        return !Log.HasLoggedErrors;
    }

    string FolderOf(ITaskItem package) =>
        Path.IsPathRooted(package.ItemSpec) ? package.ItemSpec.TrimEnd('/', '\\') : Path.Combine(Store, package.ItemSpec.ToLowerInvariant());

    void AddPackage(StringBuilder to, string folder)
    {
        // Single throws unless the folder holds exactly one nuspec; the root's first element holds
        // the metadata.
        var about = XDocument.Load(Directory.GetFiles(folder, "*.nuspec").Single()).Root.Elements().First();
        // Compares local names, since the nuspec's XML namespace would defeat a plain name; a
        // missing element gives "".
        string Tell(string name) => about.Elements().FirstOrDefault(element => element.Name.LocalName == name)?.Value ?? "";
        string title = Tell("id") + " " + Tell("version"), licence = Path.Combine(Known, Tell("license") + ".txt");

        var notices = Directory.GetFiles(folder).Where(file => IsNotice(Path.GetFileName(file))).OrderBy(file => file).ToArray();
        foreach (string notice in notices) Add(to, title, File.ReadAllText(notice));
        if (notices.Length > 0) return;
        string copyright = Tell("copyright") is { Length: > 0 } named ? named : "Copyright (c) " + Tell("authors");
        if (File.Exists(licence)) Add(to, title, copyright + "\n\n" + File.ReadAllText(licence));
        else Log.LogError(title + " has no licence text, and " + licence + " isn't there.");
    }

    static bool IsNotice(string name) =>
        name.StartsWith("LICENSE", StringComparison.OrdinalIgnoreCase) || name.StartsWith("THIRD-PARTY-NOTICES", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// The underline is as long as the title: "Lib 1.0" gets seven signs.
    /// </summary>
    static void Add(StringBuilder to, string title, string text) =>
        to.Append("\n\n").Append(title).Append('\n').Append('=', title.Length).Append("\n\n").Append(text.Replace("\r\n", "\n").Trim()).Append('\n');
}
