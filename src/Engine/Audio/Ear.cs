using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Audio;

/// Where the player hears, and which way the ears lie.
sealed class Ear
{
    /// Up to here a sound is at its loudest; twice as far it has half of that, or more if it blends less.
    const float FullDistance = 5;

    Vector3 place, right = Vector3.UnitX;

    public void Follow(Transform? listener)
    {
        var camera = Camera.Main.Live();
        if ((listener.Live() ?? camera?.Transform) is { } where) place = where.Position;
        if (camera is not null) right = camera.Transform.Right;
    }

    public void Hear(Voice voice, float volume)
    {
        var way = (voice.Place ?? place) - place;
        float distance = way.Length();
        voice.Loudness = voice.Volume * volume * MathF.Pow(FullDistance / MathF.Max(FullDistance, distance), voice.Blend);
        // What is very near sounds from both sides.
        voice.Pan = voice.Blend * Vector3.Dot(way, right) / MathF.Max(FullDistance / 2, distance);
    }
}
