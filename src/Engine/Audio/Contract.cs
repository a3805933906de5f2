/*
 * Gives code outside the audio module the types and signatures it needs to compile. The methods
 * have empty bodies or answer false, so calls are accepted without any sound.
 */
#pragma warning disable
// Signatures for those who build beside this module; each goes when its own file comes.
using Ferrowind.Engine.Assets;
namespace Ferrowind.Engine.Audio;

/// <summary>
/// A new item is neutral: no clips, volume 1 and a pitch range from 1 to 1.
/// </summary>
public sealed class SoundItem { public string[] Clips = []; public bool Loop; public float Volume = 1, PitchMin = 1, PitchMax = 1; public string Category = ""; }
internal interface ISoundDevice { }
public sealed class Mixer
{
    internal Mixer(World world) { } internal ISoundDevice? Device; internal void Follow() { }
    /// <summary>
    /// Nothing is stored here: an item that was defined and played still gives false from
    /// IsPlaying, and from Stop.
    /// </summary>
    public void Define(string id, SoundItem item) { } public void Play(string id, Transform? at = null) { } public void PlayMusic(string id) { } public bool IsPlaying(string id) => false; public bool Stop(string id) => false; public void SetBlend(string id, float blend) { }
    /// <summary>
    /// Listener does keep what it is given, and is null until then.
    /// </summary>
    public void SetPitch(string id, float pitch) { } public void DefineCategory(string name, string? parent) { } public void SetCategory(string name, float volume) { } public void PauseAll(bool pause) { } public Transform? Listener { get; set; }
}
/// <summary>
/// The fields hold their values, but IsPlaying stays false, since nothing assigns it.
/// </summary>
public sealed class AudioSource : Component { public AudioClip? Clip; public float Volume = 1, Pitch = 1, Blend; public bool Loop, Mute; public void Play() { } public void Pause() { } public void Stop() { } public void PlayOnce(AudioClip clip) { } public bool IsPlaying { get; } }
