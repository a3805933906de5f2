using System;
using System.IO;
using System.Linq;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Build.Framework;
using Microsoft.Build.Utilities;

/// Publishing signs the program alone. This adds a seal over all files of its app:
/// without one, macOS calls a downloaded copy damaged, instead of asking whether it may run.
public class SealApp : Task
{
    const int HashSize = 32, Page = 4096, Alignment = 16384, Seals = 3;
    const int LoadSegment = 0x19, LoadSignature = 0x1d, FirstCommand = 32;

    const string Rules = @"
<key>rules2</key><dict>
<key>.*\.dSYM($|/)</key><dict><key>weight</key><real>11</real></dict>
<key>^(.*/)?\.DS_Store$</key><dict><key>omit</key><true/><key>weight</key><real>2000</real></dict>
<key>^.*</key><true/>
<key>^Info\.plist$</key><dict><key>omit</key><true/><key>weight</key><real>20</real></dict>
<key>^PkgInfo$</key><dict><key>omit</key><true/><key>weight</key><real>20</real></dict>
<key>^Resources/</key><dict><key>weight</key><real>20</real></dict>
<key>^[^/]+$</key><dict><key>nested</key><true/><key>weight</key><real>10</real></dict>
<key>^(Frameworks|SharedFrameworks|PlugIns|Plug-ins|XPCServices|Helpers|MacOS|Library/(Automator|Spotlight|LoginItems))/</key><dict><key>nested</key><true/><key>weight</key><real>10</real></dict>
</dict>";

    [Required] public string App { get; set; }
    [Required] public string Program { get; set; }

    string Contents => Path.Combine(App, "Contents");
    string Code => Path.Combine(Contents, "MacOS");

    public override bool Execute()
    {
        byte[] seal = Encoding.UTF8.GetBytes(SealOfFiles());
        Directory.CreateDirectory(Path.Combine(Contents, "_CodeSignature"));
        File.WriteAllBytes(Path.Combine(Contents, "_CodeSignature", "CodeResources"), seal);
        string program = Path.Combine(Code, Program);
        byte[] bound = Bind(File.ReadAllBytes(program), Hash(File.ReadAllBytes(Path.Combine(Contents, "Info.plist"))), Hash(seal));
        using (var file = File.OpenWrite(program)) file.Write(bound, 0, bound.Length); // keeps that it may be run
        return true;
    }

    /// Every file but the program and what describes it: signed libraries by their signature, all others by what is in them.
    string SealOfFiles()
    {
        var text = new StringBuilder("<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n");
        text.Append("<!DOCTYPE plist PUBLIC \"-//Apple//DTD PLIST 1.0//EN\" \"http://www.apple.com/DTDs/PropertyList-1.0.dtd\">\n");
        text.Append("<plist version=\"1.0\"><dict>\n<key>files2</key><dict>\n");
        foreach (string file in Directory.GetFiles(Contents, "*", SearchOption.AllDirectories).OrderBy(path => path, StringComparer.Ordinal))
        {
            string name = file.Substring(Contents.Length + 1).Replace('\\', '/');
            if (name == "Info.plist" || name == "MacOS/" + Program) continue;
            text.Append("<key>").Append(System.Security.SecurityElement.Escape(name)).Append("</key><dict>");
            byte[] content = File.ReadAllBytes(file);
            if (name.StartsWith("MacOS/", StringComparison.Ordinal) && Find(content, LoadSignature) >= 0)
            {
                byte[] mark = MarkOfCode(content);
                text.Append("<key>cdhash</key><data>").Append(Convert.ToBase64String(mark)).Append("</data><key>requirement</key><string>cdhash H\"")
                    .Append(string.Concat(mark.Select(part => part.ToString("x2")))).Append("\"</string>");
            }
            else text.Append("<key>hash2</key><data>").Append(Convert.ToBase64String(Hash(content))).Append("</data>");
            text.Append("</dict>\n");
        }
        return text.Append("</dict>").Append(Rules).Append("\n</dict></plist>\n").ToString();
    }

    /// The signature has a list of hashes: first those of things beside the program, the last of them its description, then those of its pages.
    byte[] Bind(byte[] program, byte[] about, byte[] files)
    {
        int command = Find(program, LoadSignature);
        if (command < 0) throw new InvalidDataException(Program + " isn't signed.");
        int start = BitConverter.ToInt32(program, command + 8), list = start + ListIn(program, start);
        int old = Big(program, list + 24), more = (Seals - old) * HashSize, pages = list + Big(program, list + 16) + more;
        if (old < 1 || more <= 0) throw new InvalidDataException(Program + " isn't signed as this expects.");

        byte[] all = new byte[program.Length + more];
        int first = pages - Seals * HashSize;
        Array.Copy(program, all, first);
        Array.Copy(program, first, all, first + more, program.Length - first);
        files.CopyTo(all, first);
        about.CopyTo(all, pages - HashSize);

        AddBig(all, list + 4, more);
        AddBig(all, list + 16, more);
        AddBig(all, list + 24, Seals - old);
        AddBig(all, start + 4, more);
        for (int i = 0, entry = start + 16; i < Big(all, start + 8); i++, entry += 8)
            if (start + Big(all, entry) > list) AddBig(all, entry, more);

        BitConverter.GetBytes(BitConverter.ToInt32(all, command + 12) + more).CopyTo(all, command + 12);
        int segment = Find(all, LoadSegment);
        long size = BitConverter.ToInt64(all, segment + 48) + more;
        BitConverter.GetBytes(size).CopyTo(all, segment + 48);
        BitConverter.GetBytes(Math.Max(BitConverter.ToInt64(all, segment + 32), (size + Alignment - 1) / Alignment * Alignment)).CopyTo(all, segment + 32);
        for (int page = 0; page * Page < FirstCommand + BitConverter.ToInt32(all, 20); page++) // no others have changed
            Hash(all.Skip(page * Page).Take(Page).ToArray()).CopyTo(all, pages + page * HashSize);
        return all;
    }

    static byte[] MarkOfCode(byte[] code)
    {
        int start = BitConverter.ToInt32(code, Find(code, LoadSignature) + 8), list = start + ListIn(code, start);
        return Hash(code.Skip(list).Take(Big(code, list + 4)).ToArray()).Take(20).ToArray();
    }

    /// Of all segments the last one, in which the signature lies. -1 when there is none.
    static int Find(byte[] code, int kind)
    {
        int found = -1;
        for (int i = 0, at = FirstCommand; i < BitConverter.ToInt32(code, 16); i++, at += BitConverter.ToInt32(code, at + 4))
            if (BitConverter.ToInt32(code, at) == kind) found = at;
        return found;
    }

    /// A signature is several parts behind a table of their kinds and places; the first one is the list.
    static int ListIn(byte[] code, int start) =>
        Big(code, start + 12) == 0 ? Big(code, start + 16) : throw new InvalidDataException("A signature begins with something unknown.");

    static byte[] Hash(byte[] text)
    {
        using (var sha = SHA256.Create()) return sha.ComputeHash(text);
    }

    static int Big(byte[] from, int at) => from[at] << 24 | from[at + 1] << 16 | from[at + 2] << 8 | from[at + 3];

    static void AddBig(byte[] to, int at, int more)
    {
        byte[] sum = BitConverter.GetBytes(Big(to, at) + more);
        for (int i = 0; i < 4; i++) to[at + i] = sum[3 - i];
    }
}
