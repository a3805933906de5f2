namespace Ferrowind.Engine;

/// The game's time, which runs with the frames, and the time of day.
public sealed class Clock
{
    public const float PhysicsStep = 0.02f, UsualFrame = 1f / 60;
    const float LongestFrame = 0.1f;

    /// Frame lengths are floats and don't quite add up: what is due within this time is due now.
    internal const double Tolerance = 1e-4;

    static readonly DateTime beyond = new(9900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    readonly double start;
    DateTime utcAtStart;
    SteadyTime steady = new(default, default);
    TimeProvider? system;
    double sceneLoad;
    float frame, stood;

    internal Clock(double start, DateTime utc)
    {
        this.start = Now = Real = sceneLoad = start;
        utcAtStart = utc;
    }

    /// Seconds of this frame, 0.1 at most; 0.02 inside physics callbacks.
    public float Delta => InPhysics ? PhysicsStep : frame;
    /// As many as there would usually be in its time: what would overshoot in one long step is done in so many.
    public int UsualFrames => Math.Max(1, (int)MathF.Round(Delta / UsualFrame));
    /// The sum of all frames, across scenes.
    public double Now { get; private set; }
    public double SinceSceneLoad => Now - sceneLoad;
    public long Frame { get; private set; }
    /// Like Now, but slow frames count whole.
    public double Real { get; private set; }

    /// From when to count what begins now. What was due in the middle of this frame began then: a row of things takes as long in frames of any length.
    public double CountFrom(double due) => due <= Now && due > Now - frame ? due : Now;

    /// Read anew at each use, and later each time. Without a window it goes along with Real, and tests may set it.
    public DateTime UtcNow
    {
        get => steady.Read(ComputerNow);
        set
        {
            utcAtStart = value.AddSeconds(start - Real);
            steady = new(default, default);
        }
    }
    public DateTime LocalNow => UtcNow.ToLocalTime();

    /// What the player reads on his own clock, even after that was set to another date.
    public DateTime ShownNow => ComputerNow.ToLocalTime();

    /// How far the computer's own clock is counted: kept together with UtcNow, it lets the next start go on from both.
    public DateTime Counted => steady.Counted;

    DateTime ComputerNow => WithFuture(system == null ? utcAtStart.AddSeconds(Real - start) : system.GetUtcNow().UtcDateTime);

    internal bool InPhysics { get; set; }
    internal float FrameDelta => frame;

    internal void Advance(float seconds)
    {
        frame = Math.Clamp(seconds + stood, 0, LongestFrame);
        Now += frame;
        Real += Math.Max(0, seconds);
        Frame++;
        stood = 0;
    }

    /// The next frame is as much longer.
    internal void StandStill(float seconds)
    {
        stood += seconds;
        Real += seconds;
    }

    /// Where the last visit ended. What has passed since on the computer's clock is added, and when that was set back nothing is lost or gained.
    public void GoOnFrom(DateTime latest, DateTime counted) => steady = new(WithFuture(latest), WithFuture(counted));

    /// A clock that was set to the calendar's end runs a century earlier, or nothing could be due tomorrow.
    static DateTime WithFuture(DateTime time) => time < beyond ? time : time.AddYears(-100);

    internal void SceneLoaded() => sceneLoad = Now;

    /// With a window the time of day is the system's.
    internal void Follow(TimeProvider system) => this.system = system;
}
