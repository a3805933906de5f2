using Ferrowind.Engine.Interface;

namespace Ferrowind.Engine;

/// Moves values over time: places, sizes, colours.
public sealed class Tweener
{
    readonly Clock clock;
    readonly Log log;
    readonly List<Tween> running = [];

    internal Tweener(Clock clock, Log log)
    {
        this.clock = clock;
        this.log = log;
    }

    public Tween Value(SceneObject? on, float from, float to, float time, Action<float> set) =>
        Add(on, time, () => { }, part => set(Between(from, to, part)));

    public Tween Move(Transform t, Vector3 to, float time) => Change(t, time, () => t.Position, value => t.Position = value, to);
    public Tween MoveLocal(Transform t, Vector3 to, float time) => Change(t, time, () => t.LocalPosition, value => t.LocalPosition = value, to);
    public Tween MoveLocalX(Transform t, float to, float time) =>
        Change(t, time, () => t.LocalPosition.X, value => t.LocalPosition = t.LocalPosition with { X = value }, to);
    public Tween MoveLocalY(Transform t, float to, float time) =>
        Change(t, time, () => t.LocalPosition.Y, value => t.LocalPosition = t.LocalPosition with { Y = value }, to);
    public Tween Scale(Transform t, Vector3 to, float time) => Change(t, time, () => t.LocalScale, value => t.LocalScale = value, to);

    /// The shorter way round on each axis.
    public Tween TurnLocal(Transform t, Vector3 angles, float time)
    {
        Vector3 from = default;
        return Add(t.Object, time, () => from = angles - Shorter(angles - t.LocalAngles), part => t.LocalAngles = Between(from, angles, part));
    }

    /// Any number of degrees about an axis of the object's own.
    public Tween TurnAbout(Transform t, Vector3 axis, float degrees, float time)
    {
        Quaternion from = default;
        return Add(t.Object, time, () => from = t.LocalRotation,
            part => t.LocalRotation = from * Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), float.DegreesToRadians(degrees * part)));
    }

    /// A smooth curve from the first point through all others.
    public Tween Along(Transform t, IReadOnlyList<Vector3> points, float time)
    {
        var curve = new Curve(points);
        return Add(t.Object, time, () => { }, part => t.Position = curve.At(part));
    }

    public Tween Anchored(RectTransform t, Vector2 to, float time) => Change(t, time, () => t.Anchored, value => t.Anchored = value, to);
    public Tween Colour(Graphic g, Colour to, float time)
    {
        Colour from = default;
        return Add(g.Object, time, () => from = g.Colour, part => g.Colour = Engine.Colour.Mix(from, to, part));
    }
    public Tween Alpha(Graphic g, float to, float time) => Change(g, time, () => g.Colour.A, value => g.Colour = g.Colour.WithAlpha(value), to);
    public Tween Alpha(CanvasGroup g, float to, float time) => Change(g, time, () => g.Alpha, value => g.Alpha = value, to);
    public Tween Fill(Image i, float to, float time) => Change(i, time, () => i.FillAmount, value => i.FillAmount = value, to);

    public void CancelAll(SceneObject on)
    {
        foreach (var tween in running)
            if (ReferenceEquals(tween.On, on)) tween.Cancel();
    }

    internal void Pass()
    {
        for (int i = 0, count = running.Count; i < count; i++) running[i].Advance(log);
        running.RemoveAll(tween => !tween.IsRunning);
    }

    Tween Change(Component of, float time, Func<float> read, Action<float> write, float to)
    {
        float from = 0;
        return Add(of.Object, time, () => from = read(), part => write(Between(from, to, part)));
    }

    Tween Change(Component of, float time, Func<Vector2> read, Action<Vector2> write, Vector2 to)
    {
        Vector2 from = default;
        return Add(of.Object, time, () => from = read(), part => write(part == 1 ? to : from + (to - from) * part));
    }

    Tween Change(Component of, float time, Func<Vector3> read, Action<Vector3> write, Vector3 to)
    {
        Vector3 from = default;
        return Add(of.Object, time, () => from = read(), part => write(Between(from, to, part)));
    }

    Tween Add(SceneObject? on, float time, Action begin, Action<float> write)
    {
        var tween = new Tween(clock, on, time, begin, write);
        running.Add(tween);
        return tween;
    }

    static float Between(float from, float to, float part) => part == 1 ? to : from + (to - from) * part;
    static Vector3 Between(Vector3 from, Vector3 to, float part) => part == 1 ? to : from + (to - from) * part;

    static Vector3 Shorter(Vector3 turn) =>
        new(MathF.IEEERemainder(turn.X, 360), MathF.IEEERemainder(turn.Y, 360), MathF.IEEERemainder(turn.Z, 360));
}
