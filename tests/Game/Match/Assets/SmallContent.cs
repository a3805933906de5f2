using System.Text;

namespace Ferrowind.Tests;

/// A world whose content is one sound, one picture and one atlas.
sealed class SmallContent : IDisposable
{
    const int Rate = 8000;
    const string Dot = "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==";

    readonly TemporaryFolder folder = new();
    readonly IDisposable inside;

    public SmallContent()
    {
        Write("sounds/beep.wav", Beep(seconds: 1));
        Write("sounds/tune.wav", Beep(seconds: 1));
        foreach (string picture in new[] { "UI/star", "UI/moon", "GUI/Panel" }) Write(picture + ".png", Convert.FromBase64String(Dot));
        Write("data/sounds.json", Encoding.UTF8.GetBytes("""
            {"categories": [{"name": "Music"}, {"name": "SFX"}], "audio": [{"id": "beep", "category": "SFX"}, {"id": "tune", "category": "Music"}]}
            """));
        Write("data/sprites.json", Encoding.UTF8.GetBytes("""{"atlases": [{"path": "GUI/Panel", "size": [1, 1], "sprites": {"sun": "", "sun7": ""}}]}"""));
        World = Engine.World.Create(new() { ContentFolder = folder.Path, Setup = world => SoundHolder.Define(world.Audio) });
        inside = World.Enter();
    }

    public World World { get; }

    public void Dispose()
    {
        inside.Dispose();
        World.Dispose();
        folder.Dispose();
    }

    void Write(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(folder.File(path))!);
        File.WriteAllBytes(folder.File(path), bytes);
    }

    static byte[] Beep(int seconds)
    {
        byte[] sound = new byte[44 + seconds * Rate];
        using var file = new BinaryWriter(new MemoryStream(sound));
        file.Write("RIFF"u8);
        file.Write(sound.Length - 8);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write([1, 0, 1, 0]);
        file.Write(Rate);
        file.Write(Rate);
        file.Write([1, 0, 8, 0]);
        file.Write("data"u8);
        file.Write(seconds * Rate);
        return sound;
    }
}
