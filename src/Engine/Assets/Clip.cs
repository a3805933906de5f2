namespace Ferrowind.Engine.Assets;

/// A movement of named objects, from a model file or made in code.
public sealed class Clip
{
    const int FramesPerSecond = 30;

    /// A clip that holds a single pose lasts one frame.
    internal const float ShortestLength = 1f / FramesPerSecond;

    public string Name;
    public bool Loops;

    /// In order of time.
    public List<ClipEvent> Events = [];

    public float Length { get; }

    internal ClipTrack[] Tracks { get; private set; }

    /// At least two: the first and the last pose.
    internal int Frames { get; }

    public Clip(string name, float length) : this(name, length, FramesFor(length), []) { }

    internal Clip(string name, float length, int frames, ClipTrack[] tracks) =>
        (Name, Length, Frames, Tracks) = (name, Math.Max(length, ShortestLength), frames, tracks);

    /// Moves an object; each function gets the part of the clip that has passed, 0 to 1. An empty name means the playing object itself.
    public Clip Move(string target, Func<float, Vector3>? position = null, Func<float, Quaternion>? rotation = null, Func<float, Vector3>? scale = null)
    {
        Tracks = [.. Tracks, new(target, Sample(position), Sample(rotation), Sample(scale))];
        return this;
    }

    /// The same movement under another name, made longer or shorter.
    public Clip As(string name, float length) => new(name, length, Frames, Tracks)
    {
        Loops = Loops,
        Events = [.. Events.Select(e => e with { Time = e.Time * length / Length })],
    };

    internal Clip Share() => As(Name, Length);

    /// The frame that comes before a part of the clip, 0 to 1, and how far it is on to the next.
    internal (int Frame, float Blend) FrameAt(double part)
    {
        double place = part * (Frames - 1);
        int frame = Math.Min((int)place, Frames - 2);
        return (frame, (float)(place - frame));
    }

    internal static int FramesFor(float length) => Math.Max(2, (int)MathF.Round(length * FramesPerSecond) + 1);

    T[] Sample<T>(Func<float, T>? at)
    {
        if (at == null) return [];
        var values = new T[Frames];
        for (int i = 0; i < Frames; i++) values[i] = at(i / (Frames - 1f));
        return values;
    }
}
