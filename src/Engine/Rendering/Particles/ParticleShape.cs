namespace Ferrowind.Engine.Rendering;

/// Turns particles into flat pictures that face a camera.
internal static class ParticleShape
{
    const float WidthsAway = 2, FarEnough = 1.5f, LeastOpacity = 1 / 255f;

    /// Pictures of particles are round. Without its empty corners a wide one takes a quarter less to draw: what is left has eight sides.
    const float Edge = 0.97f, Corner = Edge * 0.414f;

    const float Wide = 0.15f;

    /// How wide particles look when every second one begins to leave its place to its neighbour and when it has gone, then the same for
    /// every second one of those that stay, and once more: half a width at a distance of 1.
    static readonly (float Begins, float Gone)[] leaving = [(Wide, 0.25f), (0.3f, 0.45f), (0.5f, 0.7f)];

    public static void Add(ParticleSystem system, CameraView view, in FlatLight light, Crowd crowd, QuadBatch batch)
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
            float width = half / Vector3.Distance(view.Eye, particle.Position) * view.Narrowness;
            if (colour.A < LeastOpacity) continue;
            crowd.Add(width);
            // Flames merge unseen; smoke would clump.
            colour = colour.WithAlpha(Merged(colour.A, particle.Number, look.Glow > 0 ? width * crowd.Closeness : width));
            if (colour.A < LeastOpacity) continue;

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
            Footing? footing = system.Ground is { } ground ? new(ground, centre, half) : null;
            if (footing is { } standing) (centre, colour) = (standing.Middle, colour.WithAlpha(colour.A * standing.Opacity));
            if (colour.A < LeastOpacity) continue;

            uint shade = light.Shade(colour, look.Glow, particle.Position);
            if (width < Wide) AddStretch(1, 1, -1, 1);
            else
            {
                AddStretch(Edge, Corner, Corner, Edge);
                AddStretch(Corner, Edge, -Corner, Edge);
                AddStretch(-Corner, Edge, -Edge, Corner);
            }

            void AddStretch(float top, float topWidth, float bottom, float bottomWidth) => batch.Add(picture,
                At(-topWidth, top), At(topWidth, top), At(bottomWidth, bottom), At(-bottomWidth, bottom), width >= Wide);

            QuadCorner At(float x, float y)
            {
                var corner = new QuadCorner(centre + across * x + along * y, new((1 + x) / 2, (1 - y) / 2), shade);
                footing?.Fit(ref corner);
                return corner;
            }
        }
    }

    /// A drop right before the eye would fill the picture: it fades as it comes near.
    static float Room(Vector3 eye, Vector3 place, float half) =>
        Math.Clamp(Vector3.Distance(eye, place) / MathF.Min(half * 2 * WidthsAway, FarEnough) * 2 - 1, 0, 1);

    /// Many layers over the whole picture take long to draw and look like few denser ones. So the wider they are, the fewer stay,
    /// and these cover as much as all did.
    internal static float Merged(float opacity, int number, float width)
    {
        float standsFor = 1;
        foreach (var (begins, gone) in leaving)
        {
            float left = Math.Clamp((width - begins) / (gone - begins), 0, 1);
            bool stays = number % 2 == 0;
            standsFor *= stays ? 1 + left : 1 - left;
            if (!stays) break;
            number /= 2;
        }
        return standsFor < 1 ? opacity * standsFor : 1 - MathF.Pow(1 - opacity, standsFor);
    }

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
