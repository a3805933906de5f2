namespace Ferrowind;

/// How far one can walk straight ahead, on firm ground and past whatever stands there.
public static class OpenGround
{
    const float Step = 1, HalfWidth = 0.7f, KneeHeight = 0.8f, Drop = 1.5f;

    public static float Ahead(World world, Vector3 place, Vector3 way, float most)
    {
        int mask = world.Layers.Mask("Default");
        var aside = Vector3.Cross(Vector3.UnitY, way) * HalfWidth;
        for (float walked = 0; walked < most; walked += Step)
        {
            var knee = place + Vector3.UnitY * KneeHeight;
            if (Meets(knee) || Meets(knee - aside) || Meets(knee + aside)) return walked;
            if (!world.Physics.CastRay(knee + way * Step, -Vector3.UnitY, KneeHeight + Drop, mask, out var ground)) return walked;
            place = ground.Point;
        }
        return most;

        bool Meets(Vector3 from) => world.Physics.CastRay(from, way, Step + HalfWidth, mask, out _);
    }
}
