namespace Ferrowind.Engine.Audio.Device;

/// Turns the whole mix down for the moment in which it would be too loud for the sound card, which would crackle.
/// It hears everything a little earlier than the player, so that it turns softly.
sealed class Limiter(float loudest)
{
    const int FramesAhead = 96, Sides = 2;

    /// Of the way back to full loudness, in each frame: most of it within a twentieth of a second.
    const float Recovery = 0.0005f;

    readonly float[] ahead = new float[FramesAhead * Sides];
    int next, held;
    float gain = 1, wanted = 1, fall;

    /// Left and right in turns.
    public void Apply(Span<float> sound)
    {
        for (int i = 0; i < sound.Length; i += Sides)
        {
            Listen(MathF.Max(MathF.Abs(sound[i]), MathF.Abs(sound[i + 1])));
            gain = gain > wanted ? MathF.Max(wanted, gain - fall) : wanted;
            for (int side = 0; side < Sides; side++) (sound[i + side], ahead[next + side]) = (ahead[next + side] * gain, sound[i + side]);
            next = (next + Sides) % ahead.Length;
        }
    }

    /// What is too loud has to be soft enough when the player hears it, and no sooner may the gain rise again.
    void Listen(float peak)
    {
        if (peak > loudest)
        {
            held = FramesAhead;
            wanted = MathF.Min(wanted, loudest / peak);
            fall = MathF.Max(fall, (gain - wanted) / FramesAhead);
        }
        else if (held > 0) held--;
        else (wanted, fall) = (wanted + (1 - wanted) * Recovery, 0);
    }
}
