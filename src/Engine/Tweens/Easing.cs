namespace Ferrowind.Engine;

static class Easing
{
    const float Overshoot = 1.70158f; // a tenth of the way
    const float Swing = 0.3f;         // part of the time that one swing takes

    /// The part of the way done after a part of the time.
    public static float At(this Ease ease, float time) => ease switch
    {
        Ease.SineIn => 1 - MathF.Cos(time * MathF.PI / 2),
        Ease.SineOut => MathF.Sin(time * MathF.PI / 2),
        Ease.SineInOut => (1 - MathF.Cos(time * MathF.PI)) / 2,
        Ease.QuadIn => time * time,
        Ease.QuadOut => 1 - QuadIn(1 - time),
        Ease.QuadInOut => InOut(QuadIn, time),
        Ease.CubicIn => CubicIn(time),
        Ease.CubicOut => 1 - CubicIn(1 - time),
        Ease.CubicInOut => InOut(CubicIn, time),
        Ease.BackOut => 1 - BackIn(1 - time),
        Ease.BackInOut => InOut(BackIn, time),
        Ease.ElasticIn => 1 - ElasticOut(1 - time),
        Ease.ElasticOut => ElasticOut(time),
        _ => time,
    };

    static float QuadIn(float time) => time * time;
    static float CubicIn(float time) => time * time * time;
    static float BackIn(float time) => time * time * ((Overshoot + 1) * time - Overshoot);
    static float ElasticOut(float time) => 1 - MathF.Pow(2, -10 * time) * MathF.Cos(time * MathF.Tau / Swing);

    static float InOut(Func<float, float> into, float time) => time < 0.5f ? into(2 * time) / 2 : 1 - into(2 - 2 * time) / 2;
}
