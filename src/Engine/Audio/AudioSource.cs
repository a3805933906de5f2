using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Audio;

/// Lets an object sound: a motor, steps. Its sound ends when the object is hidden.
public sealed class AudioSource : Component
{
    public AudioClip? Clip;
    public float Volume = 1, Pitch = 1;
    /// 0 sounds the same everywhere, 1 sounds from the object's place.
    public float Blend;
    public bool Loop, Mute;
    /// Begins by itself whenever the object shows.
    public bool PlaysWhenShown;

    [NotCopied] Voice? voice, once;

    public bool IsPlaying => voice is { HasEnded: false, IsPaused: false } || once is { HasEnded: false };

    /// From the beginning, or on from where it was paused.
    public void Play()
    {
        if (voice is { HasEnded: false, IsPaused: true })
        {
            voice.IsPaused = false;
            return;
        }
        Stop();
        if (Clip != null) voice = Start(Clip, Loop);
    }

    public void Pause()
    {
        if (voice != null) voice.IsPaused = true;
    }

    public void Stop() => voice?.Stop();

    /// Beside what else plays here, and to its end whatever becomes of the object.
    public void PlayOnce(AudioClip? clip)
    {
        if (clip != null) once = Start(clip, loop: false);
    }

    protected override void OnEnable()
    {
        if (PlaysWhenShown) Play();
    }

    protected override void OnLateFrame()
    {
        if (voice != null) Apply(voice);
    }

    protected override void OnDisable() => Stop();

    Voice? Start(AudioClip clip, bool loop)
    {
        if (!Enabled || !Object.ActiveInHierarchy) return null;
        var started = Audio.Start(clip, Transform);
        started.Loop = loop;
        Apply(started);
        return started;
    }

    void Apply(Voice to)
    {
        to.Volume = Mute ? 0 : Volume;
        to.Blend = Blend;
        if (to.Pitch != Pitch) to.Pitch = Pitch;
        if (to == voice) to.Loop = Loop;
    }
}
