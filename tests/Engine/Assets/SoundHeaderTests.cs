/*
 * Checks the length of an AudioClip against sound files built byte by byte, with headers that
 * would mislead a careless reader. Each test writes its file into a ContentFolder, opens a world
 * on it and loads the clip by its path without the ending.
 */
using Ferrowind.Engine.Assets;

namespace Ferrowind.Tests.Assets;

public sealed class SoundHeaderTests
{
    const int Rate = 8000;

    [Fact]
    public void The_length_of_a_wav_leaves_out_its_other_chunks()
    {
        using var content = new ContentFolder();
        using var stream = new MemoryStream();
        using var file = new BinaryWriter(stream);
        file.Write("RIFF    WAVEfmt "u8);
        file.Write(16);
        file.Write([1, 0, 1, 0]);
        file.Write(Rate);
        file.Write(Rate * 2);
        file.Write([2, 0, 16, 0]);
        file.Write("LIST"u8);
        // The chunk names 3 bytes but fills 4, so a reader that skips just 3 misses "data".
        file.Write(3);
        file.Write(new byte[4]); // chunks take an even place
        file.Write("data"u8);
        // 8000 bytes at 16000 bytes a second make 0.5 s.
        file.Write(Rate);
        file.Write(new byte[Rate]);
        content.Write("sounds/step.wav", stream.ToArray());

        using var world = content.Open();
        Assert.Equal(0.5f, world.Assets.Load<AudioClip>("sounds/step")!.Length);
    }

    [Fact]
    public void The_length_of_an_ogg_stands_on_its_last_page()
    {
        using var content = new ContentFolder();
        byte[] beginning = Page(0, [1, .. "vorbis"u8, 0, 0, 0, 0, 2, .. BitConverter.GetBytes(Rate)]);
        // The pages end at samples 8000 and 24000. At 8000 a second only the last one gives 3 s.
        content.Write("music/menu.ogg", [.. beginning, .. Page(Rate, new byte[5000]), .. Page(Rate * 3, [1])]);

        using var world = content.Open();
        Assert.Equal(3, world.Assets.Load<AudioClip>("music/menu")!.Length);
    }

    static byte[] Page(long samples, byte[] data) =>
        [.. "OggS"u8, 0, 0, .. BitConverter.GetBytes(samples), .. new byte[12], 1, 0, .. data, .. new byte[40]];
}
