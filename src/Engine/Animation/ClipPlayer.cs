using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Animation;

/// Plays one clip at a time on the objects below its own. Whether it plays is what fire and reload wait for.
public sealed class ClipPlayer : Component, IAnimated
{
    /// Plays by itself when the object first appears.
    public Clip? Default;

    [NotCopied] readonly Dictionary<Clip, ClipState> states = [];
    [NotCopied] readonly List<ClipEvent> calls = [];
    [NotCopied] ClipState? current;

    /// True from Play on until the clip has reached its end.
    [field: NotCopied]
    public bool IsPlaying { get; private set; }

    public ClipState this[Clip clip] => states.TryGetValue(clip, out var state) ? state : states[clip] = new(clip, Transform);

    /// Begins a clip at once, in place of the running one.
    public void Play(Clip? clip)
    {
        if (clip == null) return;
        current = this[clip];
        current.NormalizedTime = 0;
        IsPlaying = true;
    }

    public void Stop() => IsPlaying = false;

    /// Shows the clip as it is at this moment, without waiting for the next frame.
    public void Sample() => current?.Show();

    protected override void OnCreate()
    {
        World.Animations.Add(this);
        if (current == null) Play(Default);
    }

    /// A hidden player doesn't go on when it is shown again.
    protected override void OnDisable() => Stop();

    void IAnimated.Advance(float seconds)
    {
        if (!IsPlaying || !Enabled || !Object.ActiveInHierarchy || current == null) return;
        current.Advance(seconds, calls);
        current.Show();
        if (current.IsOver) IsPlaying = false;
        for (int i = 0; i < calls.Count; i++) ClipCalls.Make(calls[i], Object);
        calls.Clear();
    }
}
