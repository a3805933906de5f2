using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Audio;

/// One playing sound. How far it is follows from the game's clock alone, so that it is the same with and without a sound device.
sealed class Voice(Clock clock)
{
    double since, from;
    Transform? at;
    bool isStopped;

    public AudioClip Clip { get; private set; } = null!;
    public string Category { get; private set; } = "";
    public string? Id { get; set; }
    public bool Loop { get; set; }
    public float Volume { get; set; }
    /// 0 sounds the same everywhere, 1 sounds from its place.
    public float Blend { get; set; }

    /// Null for one that sounds at the listener.
    public Vector3? Place { get; private set; }

    public bool IsBehindWall { get; set; }

    /// A single sound is over before anybody has walked round a corner: one look is enough for it.
    public double NextLook { get; set; }

    // What the listener gets; a duller one has lost more of its high tones; pan goes from -1 at the left ear to 1 at the right.
    public float Loudness { get; set; }
    public float Pan { get; set; }
    public int Dullness { get; set; }

    public float Pitch
    {
        get;
        set
        {
            Mark();
            field = Math.Max(0, value);
        }
    }

    /// By its source.
    public bool IsPaused
    {
        get;
        set
        {
            Mark();
            field = value;
        }
    }

    /// With all others.
    public bool IsHeld
    {
        get;
        set
        {
            Mark();
            field = value;
        }
    }

    public bool HasEnded => isStopped || HasRunOut;
    /// It came to its end by itself.
    public bool HasRunOut => !isStopped && !Loop && Passed >= Clip.Length - Clock.Tolerance;
    /// Seconds into the clip.
    public float Position => Clip.Length > 0 ? (float)(Passed % Clip.Length) : 0;

    double Passed => IsPaused || IsHeld ? from : from + (clock.Now - since) * Pitch;

    /// From the clip's beginning. What has ended may sound again as something else.
    public void Begin(AudioClip clip, string category, Transform? at)
    {
        (Clip, Category, this.at, Place) = (clip, category, at.Live(), at.Live()?.Position);
        (Id, Loop, Volume, Pitch, Blend) = (null, false, 1, 1, 0);
        IsPaused = IsHeld = isStopped = IsBehindWall = false;
        (from, since, NextLook) = (0, clock.Now, 0);
    }

    public void Stop() => isStopped = true;

    /// Its place may belong to a scene that is gone.
    public void Forget() => at = null;

    /// A sound stays where its object was last seen: that may come back elsewhere as something new.
    public void Follow()
    {
        if (at is null) return;
        if (at != null && at.Object.ActiveInHierarchy) Place = at.Position;
        else at = null;
    }

    void Mark() => (from, since) = (Passed, clock.Now);
}
