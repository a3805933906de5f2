namespace Ferrowind.Engine.Rendering;

/// Turns particles into flat pictures that face a camera.
internal static class ParticleShape
{
    const float WidthsAway = 2, FarEnough = 1.5f;

    public static void Add(ParticleSystem system, CameraView view, in FlatLight light, QuadBatch batch)
    {
        var look = system.Look;
        var rotation = view.Camera.Transform.Rotation;
        Vector3 right = Vector3.Transform(Vector3.UnitX, rotation), up = Vector3.Transform(Vector3.UnitY, rotation);
        var picture = system.Picture;
        foreach (ref readonly var particle in system.Particles)
        {
            float age = particle.Age / particle.Life;
            float half = particle.Size * float.Lerp(1, look.Growth, age) / 2;
            var colour = Colour.Mix(look.Start, look.End, age);
            if (age < look.FadeIn) colour = colour.WithAlpha(colour.A * age / look.FadeIn);
            colour = colour.WithAlpha(colour.A * Room(view.Eye, particle.Position, half));
            if (colour.A <= 0) continue;
            uint shade = light.Shade(colour, look.Glow, particle.Position);

            Vector3 along, across;
            if (look.Stretch > 0) (along, across) = Stretched(particle, view.Eye, half, look.Stretch);
            else
            {
                var (sin, cos) = MathF.SinCos(particle.Angle);
                along = (right * sin + up * cos) * half;
                across = (right * cos - up * sin) * half;
            }
            // Nearer by its own depth, so that floors and walls don't cut through it.
            var centre = particle.Position + Towards(view.Eye, particle.Position, half);
            batch.Add(picture,
                new(centre - across + along, new(0, 0), shade),
                new(centre + across + along, new(1, 0), shade),
                new(centre + across - along, new(1, 1), shade),
                new(centre - across - along, new(0, 1), shade));
        }
    }

    /// A drop right before the eye would fill the picture: it fades as it comes near.
    static float Room(Vector3 eye, Vector3 place, float half) =>
        Math.Clamp(Vector3.Distance(eye, place) / MathF.Min(half * 2 * WidthsAway, FarEnough) * 2 - 1, 0, 1);

    static Vector3 Towards(Vector3 eye, Vector3 place, float depth)
    {
        var way = eye - place;
        float distance = way.Length();
        return distance > depth * 2 ? way * (depth / distance) : Vector3.Zero;
    }

    static (Vector3 Along, Vector3 Across) Stretched(in Particle particle, Vector3 eye, float half, float stretch)
    {
        float speed = particle.Velocity.Length();
        var way = speed > 0.01f ? particle.Velocity / speed : Vector3.UnitY;
        var across = Vector3.Cross(way, eye - particle.Position);
        return (way * (half + speed * stretch / 2), across.LengthSquared() > 1e-6f ? Vector3.Normalize(across) * half : Vector3.Zero);
    }
}
