namespace Ferrowind.Engine.Audio;

/// What one id of the game sounds like.
public sealed class SoundItem
{
    /// Paths of sound files; each play takes one of them, never the last one again.
    public string[] Clips = [];
    public bool Loop;
    public float Volume = 1;
    /// Each play takes a pitch between these two, so that a sound that comes often doesn't tire.
    public float PitchMin = 1, PitchMax = 1;
    public string Category = "";
}
