using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Assets.Files;

namespace Ferrowind.Engine.Audio;

/// Plays the game's sounds by id. What plays and for how long never depends on a sound device.
public sealed class Mixer : IDisposable
{
    /// More at a time are only noise; the quietest give way.
    const int MostHeard = 32;
    /// Longer ones, and those without an end, are read while they play.
    const float LongestPrepared = 5;
    /// Rays are cheap, but not in every frame.
    const float SecondsBetweenLooks = 0.2f;

    readonly World world;
    readonly RandomSource random;
    readonly Ear ear = new();
    readonly Categories categories = new();
    readonly Dictionary<string, Sound> sounds = [];
    readonly Dictionary<string, string> categoryOfClip = [];
    readonly List<Voice> voices = [], heard = [], ended = [];
    readonly Stack<Voice> free = []; // so that a shot needs no new ones
    Voice? music;

    internal Mixer(World world)
    {
        this.world = world;
        random = new(world.Options.Seed); // of its own: sounds must not change the game's luck
    }

    internal ISoundDevice? Device
    {
        get;
        set
        {
            field = value;
            foreach (var sound in sounds.Values) Prepare(sound);
        }
    }

    /// Where the player hears; without one it is where the main camera stands.
    public Transform? Listener { get; set; }

    /// The layers of what muffles a sound that comes from behind it.
    public int Walls { get; set; }

    public void Define(string id, SoundItem item)
    {
        var sound = sounds[id] = new(item);
        foreach (var clip in item.Clips) categoryOfClip[AssetPath.Name(clip)] = item.Category;
        Prepare(sound);
    }

    /// A parent has to be defined first.
    public void DefineCategory(string name, string? parent) => categories.Define(name, parent);

    /// Follows the transform; without one it sounds at the listener. The volume counts for this one play.
    public void Play(string id, Transform? at = null, float volume = 1)
    {
        if (Start(id, at) is { } voice) voice.Volume *= volume;
    }

    /// Ends the music that plays, even when it is the same.
    public void PlayMusic(string id)
    {
        music?.Stop();
        music = Start(id, null);
    }

    public bool IsPlaying(string id) => Newest(id) != null;

    /// Tells whether anything was stopped.
    public bool Stop(string id)
    {
        bool stopped = false;
        while (Newest(id) is { } voice)
        {
            voice.Stop();
            stopped = true;
        }
        return stopped;
    }

    /// From 0, the same everywhere, to 1, all from its place. Counts for every later play of the id.
    public void SetBlend(string id, float blend)
    {
        if (sounds.TryGetValue(id, out var sound)) sound.Blend = Math.Clamp(blend, 0, 1);
    }

    /// Of the newest sound with this id, without starting it again.
    public void SetPitch(string id, float pitch)
    {
        if (Newest(id) is { } voice) voice.Pitch = pitch;
    }

    /// Lets the newest sound with this id last so long, a little higher or lower.
    public void Stretch(string id, float seconds)
    {
        if (Newest(id) is { } voice && seconds > 0) voice.Pitch = voice.Clip.Length / seconds;
    }

    public void SetCategory(string name, float volume) => categories.SetVolume(name, volume);

    /// Holds everything that plays now where it is, or lets it go on.
    public void PauseAll(bool pause)
    {
        foreach (var voice in voices) voice.IsHeld = pause;
    }

    internal Voice Start(AudioClip clip, Transform at)
    {
        var voice = new Voice(world.Time);
        voice.Begin(clip, categoryOfClip.GetValueOrDefault(clip.Name, ""), at);
        voices.Add(voice);
        return voice;
    }

    /// Once a frame, after everything has moved.
    internal void Follow()
    {
        Clear();
        ear.Follow(Listener);
        heard.Clear();
        foreach (var voice in voices)
        {
            voice.Follow();
            Look(voice);
            ear.Hear(voice, categories.Volume(voice.Category));
            heard.Add(voice);
        }
        if (heard.Count > MostHeard)
        {
            heard.Sort(static (a, b) => b.Loudness.CompareTo(a.Loudness));
            heard.RemoveRange(MostHeard, heard.Count - MostHeard);
        }
        Device?.Play(heard);
        foreach (var voice in ended) // not before the device knows that it is over
        {
            voice.Forget();
            free.Push(voice);
        }
        ended.Clear();
    }

    /// For walls between it and the listener.
    void Look(Voice voice)
    {
        if (voice.Blend <= 0 || voice.Place is not { } place || world.Time.Now < voice.NextLook) return;
        voice.IsBehindWall = ear.IsBehindWall(place, world.Physics, Walls);
        voice.NextLook = voice.Loop ? world.Time.Now + SecondsBetweenLooks : double.PositiveInfinity;
    }

    /// Those of sources are still known to them.
    void Clear()
    {
        foreach (var voice in voices)
            if (voice.HasEnded && voice.Id != null && voice != music) ended.Add(voice);
        voices.RemoveAll(static voice => voice.HasEnded);
    }

    public void Dispose() => Device?.Dispose();

    Voice? Start(string id, Transform? at)
    {
        if (!sounds.TryGetValue(id, out var sound))
        {
            if (id.Length > 0) world.Log.WarningOnce($"There is no sound \"{id}\"");
            return null;
        }
        if (sound.Choose(world.Assets, random) is not { } clip) return null;
        var voice = free.TryPop(out var used) ? used : new(world.Time);
        voice.Begin(clip, sound.Item.Category, at);
        (voice.Id, voice.Loop, voice.Volume, voice.Blend) = (id, sound.Item.Loop, sound.Item.Volume, sound.Blend);
        voice.Pitch = random.Range(sound.Item.PitchMin, sound.Item.PitchMax);
        voices.Add(voice);
        return voice;
    }

    Voice? Newest(string id)
    {
        for (int i = voices.Count - 1; i >= 0; i--)
            if (voices[i].Id == id && !voices[i].HasEnded) return voices[i];
        return null;
    }

    void Prepare(Sound sound)
    {
        if (Device == null) return;
        foreach (var clip in sound.Clips(world.Assets))
            if (clip is { Length: < LongestPrepared } && !sound.Item.Loop) Device.Prepare(clip);
    }
}
