using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Ferrowind.Engine.Assets;
using Raylib_cs;

namespace Ferrowind.Engine.Audio.Device;

/// The computer's sound card. A thread of its own feeds it, so that music goes on while the game loads.
sealed class SoundCard : ISoundDevice
{
    const int TickMilliseconds = 5;
    /// Longer sounds are streamed, not kept.
    const float LongestShot = 5;
    /// A short sound that comes later than this is left out: late is worse than never.
    const float LatestStart = 0.15f;
    /// Every file reaches full scale by itself: several guns at once need room above it, or they rattle.
    const float Headroom = 0.7f;
    /// Of full scale: what lies between two samples may be a little louder than both.
    const float Loudest = 0.97f;

    static readonly Limiter limiter = new(Loudest / Headroom);

    readonly SoundBank bank = new();
    readonly Dictionary<Voice, Channel?> channels = [];
    readonly List<Channel> started = [];
    readonly ManualResetEventSlim isClosing = new();
    readonly Thread thread;

    SoundCard()
    {
        Raylib.SetMasterVolume(Headroom);
        unsafe
        {
            Raylib.AttachAudioMixedProcessor(&Limit);
        }
        thread = new(Feed) { Name = "Sound", IsBackground = true, Priority = ThreadPriority.AboveNormal };
        thread.Start();
    }

    /// Null when the computer has none.
    public static SoundCard? Open()
    {
        Raylib.InitAudioDevice();
        return Raylib.IsAudioDeviceReady() ? new() : null;
    }

    public void Prepare(AudioClip clip) => bank.Get(clip.File);

    public void Play(IReadOnlyList<Voice> voices)
    {
        foreach (var (voice, channel) in channels)
        {
            if (Contains(voices, voice)) continue;
            if (channel != null) channel.IsReleased = !voice.HasRunOut;
            channels.Remove(voice);
        }
        for (int i = 0; i < voices.Count; i++)
        {
            if (!channels.TryGetValue(voices[i], out var channel)) channels[voices[i]] = channel = Start(voices[i]);
            if (channel != null) channel.Wanted = Tone.Of(voices[i]);
        }
    }

    public void Dispose()
    {
        isClosing.Set();
        thread.Join();
        bank.Dispose();
        Raylib.CloseAudioDevice();
        isClosing.Dispose();
    }

    /// On the library's own thread, for the whole mix.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static unsafe void Limit(void* sound, uint frames) => limiter.Apply(new((float*)sound, (int)frames * 2));

    static bool Contains(IReadOnlyList<Voice> voices, Voice wanted)
    {
        for (int i = 0; i < voices.Count; i++)
            if (voices[i] == wanted) return true;
        return false;
    }

    Channel? Start(Voice voice)
    {
        var (file, isLong) = (voice.Clip.File, voice.Clip.Length >= LongestShot);
        if (!isLong && !voice.Loop && voice.Position > LatestStart) return null;
        Channel channel = isLong ? new StreamChannel(file, voice.Loop, voice.Position)
            : voice.Loop ? new LoopChannel(file, voice.Position) : new ShotChannel(bank, file, voice.Dullness);
        channel.Wanted = Tone.Of(voice);
        lock (started) started.Add(channel);
        return channel;
    }

    void Feed()
    {
        var playing = new List<Channel>();
        while (!isClosing.Wait(TickMilliseconds))
        {
            lock (started)
            {
                playing.AddRange(started);
                started.Clear();
            }
            playing.RemoveAll(static channel =>
            {
                if (channel.Tick()) return false;
                channel.Close();
                return true;
            });
        }
        foreach (var channel in playing) channel.Close();
    }
}
