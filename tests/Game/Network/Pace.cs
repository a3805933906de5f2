using System.Globalization;

namespace Ferrowind.Tests;

/// How long the pictures of one player's game take. FRAME_RATES=240,20,15-60 in the environment gives the first player 240 a second, the second one 20,
/// the third one now 15 and now 60, and so on in turn.
sealed class Pace
{
    const float Rounding = 0.0001f;

    static readonly float[][] rates = [.. (Environment.GetEnvironmentVariable("FRAME_RATES") ?? "60").Split(',')
        .Select(rate => rate.Split('-').Select(bound => float.Parse(bound, CultureInfo.InvariantCulture)).ToArray())];

    readonly World game;
    readonly float[] range;
    readonly Random chance;
    float frame, sinceLast;

    public Pace(World game)
    {
        this.game = game;
        range = rates[(game.Options.Seed - 1) % rates.Length];
        chance = new(game.Options.Seed);
        ChooseFrame();
    }

    public void Pass(float seconds)
    {
        for (sinceLast += seconds; sinceLast > frame - Rounding; ChooseFrame())
        {
            game.Run(frame, frame);
            sinceLast -= frame;
        }
    }

    void ChooseFrame() => frame = 1 / float.Lerp(range[0], range[^1], chance.NextSingle());
}
