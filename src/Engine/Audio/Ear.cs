using Ferrowind.Engine.Physics;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Audio;

/// Where the player hears, and which way the ears lie.
sealed class Ear
{
    /// Up to here a sound is at its loudest; twice as far it has half of that, or more if it blends less.
    const float FullDistance = 5;

    /// A wall takes so much of the loudness, too; what sounds so near it is no longer behind it.
    const float ThroughWall = 0.7f, AtWall = 1;

    /// Beyond each of these a sound is duller by one, and behind a wall by one more.
    static readonly float[] duller = [20, 50];

    Vector3 place, eyes, right = Vector3.UnitX;

    public void Follow(Transform? listener)
    {
        var camera = Camera.Main.Live();
        if ((listener.Live() ?? camera?.Transform) is { } where) place = where.Position;
        if (camera is not null) (eyes, right) = (camera.Transform.Position, camera.Transform.Right);
    }

    public bool IsBehindWall(Vector3 from, PhysicsSpace physics, int walls)
    {
        float distance = Vector3.Distance(eyes, from);
        return walls != 0 && distance > FullDistance && physics.CastRay(eyes, from - eyes, distance - AtWall, walls, out _);
    }

    public void Hear(Voice voice, float volume)
    {
        var way = (voice.Place ?? place) - place;
        float distance = way.Length();
        voice.Loudness = voice.Volume * volume * MathF.Pow(FullDistance / MathF.Max(FullDistance, distance), voice.Blend);
        voice.Dullness = 0;
        if (voice.Blend > 0)
            foreach (float far in duller)
                if (distance > far) voice.Dullness++;
        if (voice.IsBehindWall)
        {
            voice.Loudness *= ThroughWall;
            voice.Dullness++;
        }
        // What is very near sounds from both sides.
        voice.Pan = voice.Blend * Vector3.Dot(way, right) / MathF.Max(FullDistance / 2, distance);
    }
}
