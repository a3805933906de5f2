namespace Ferrowind.Engine.Assets;

/// A sound file; its length in seconds is known without a sound device.
public sealed class AudioClip
{
    public string Name = "";

    public float Length { get; }

    /// The file's full name, for the sound device.
    internal string File { get; }

    internal AudioClip(string file, float length) => (File, Length) = (file, length);
}
