using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// Throws particles as its look says, from the moment it is switched on or played until it is stopped or has done its time.
public sealed class ParticleSystem : Renderer
{
    const int Most = 400, GroundMask = 1;
    const float FlutterSpeed = 1.7f, WideFrom = 2, GroundWithin = 8, AboveGround = 0.3f, Flattest = 0.5f;

    public ParticleLook Look = ParticleLook.Smoke;
    /// The layers that particles touch; each touch ends a particle and calls OnParticleContact.
    public int ContactMask;
    /// Whether it plays by itself when it is switched on.
    public bool PlaysWhenEnabled = true;

    float? ownRate;
    [NotCopied] readonly List<Particle> particles = [];
    [NotCopied] readonly List<ParticleContact> contacts = [];
    [NotCopied] float played, owed;
    [NotCopied] int thrown;
    [NotCopied] Bounds box;
    [NotCopied] Vector3 before;

    /// Particles a second.
    public float Rate
    {
        get => ownRate ?? Look.Rate;
        set => ownRate = value;
    }

    [field: NotCopied]
    public bool IsPlaying { get; private set; }

    /// What a wide cloud stands on.
    [field: NotCopied]
    internal Plane? Ground { get; private set; }

    internal ReadOnlySpan<Particle> Particles => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(particles);
    internal Texture? Picture => Look.Picture.Length > 0 ? Assets.Load<Texture>(Look.Picture) : null;

    public void Play()
    {
        if (IsPlaying) return;
        IsPlaying = true;
        played = owed = thrown = 0;
        Ground = !Look.Loops && Look.Size.Most * MathF.Max(1, Look.Growth) > WideFrom ? FindGround() : null;
        before = Transform.Position;
        for (int i = 0; i < Look.Burst; i++) Throw(before);
    }

    /// No new ones; those in the air live on.
    public void Stop() => IsPlaying = false;

    internal override bool Measure(out Bounds found)
    {
        found = box;
        return particles.Count > 0;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (PlaysWhenEnabled) Play();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Stop();
        particles.Clear();
    }

    protected override void OnLateFrame()
    {
        if (IsPlaying) Emit(Time.Delta);
        Move(Time.Delta);
        if (contacts.Count > 0) Report();
    }

    Plane? FindGround() =>
        Physics.CastRay(Transform.Position + Vector3.UnitY * AboveGround, -Vector3.UnitY, GroundWithin, GroundMask, out var hit) && hit.Normal.Y > Flattest
            ? new(hit.Normal, -Vector3.Dot(hit.Normal, hit.Point)) : null;

    void Emit(float seconds)
    {
        played += seconds;
        float due = Rate * seconds;
        var place = Transform.Position;
        // Along the way, or what flies fast would leave clumps.
        for (owed += due; owed >= 1; owed--) Throw(Vector3.Lerp(place, before, (owed - 1) / due));
        before = place;
        if (!Look.Loops && played >= Look.Seconds) Stop();
    }

    void Throw(Vector3 place)
    {
        if (particles.Count >= Most) return;
        var random = World.Random;
        float off = float.DegreesToRadians(Look.Spread) * MathF.Sqrt(random.Range(0f, 1f)), about = random.Range(0f, MathF.Tau);
        var direction = new Vector3(MathF.Sin(off) * MathF.Cos(about), MathF.Sin(off) * MathF.Sin(about), MathF.Cos(off));
        var start = new Vector3(random.Range(-1f, 1f), random.Range(-1f, 1f), random.Range(-1f, 1f)) * Look.Area;
        particles.Add(new()
        {
            Position = place + start,
            Velocity = Vector3.Transform(direction, Transform.Rotation) * Pick(Look.Speed),
            Life = Pick(Look.Life),
            Size = Pick(Look.Size),
            Angle = Look.Stretch > 0 ? 0 : random.Range(0f, MathF.Tau),
            Spin = float.DegreesToRadians(random.Range(-Look.Spin, Look.Spin)),
            Phase = random.Range(0f, MathF.Tau),
            Number = thrown++,
        });
    }

    float Pick(ParticleLook.Range range) => World.Random.Range(range.Least, range.Most);

    void Move(float seconds)
    {
        box = Bounds.Empty;
        float kept = MathF.Exp(-Look.Drag * seconds);
        for (int i = particles.Count - 1; i >= 0; i--)
        {
            var particle = particles[i];
            particle.Age += seconds;
            particle.Velocity = particle.Velocity * kept + Vector3.UnitY * (Look.Lift * seconds);
            particle.Angle += particle.Spin * seconds;
            var (swayX, swayZ) = MathF.SinCos(particle.Age * FlutterSpeed + particle.Phase);
            var next = particle.Position + (particle.Velocity + Look.Wind + new Vector3(swayX, 0, swayZ) * Look.Flutter) * seconds;
            if (particle.Age >= particle.Life || Touches(particle.Position, next))
            {
                particles[i] = particles[^1];
                particles.RemoveAt(particles.Count - 1);
                continue;
            }
            particle.Position = next;
            particles[i] = particle;
            box = box.With(next);
        }
        var margin = new Vector3(Look.Size.Most * MathF.Max(1, Look.Growth));
        box = new(box.Min - margin, box.Max + margin);
    }

    bool Touches(Vector3 from, Vector3 to)
    {
        if (ContactMask == 0 || !Physics.CastLine(from, to, ContactMask, out var hit) || hit.Object == null) return false;
        contacts.Add(new(hit.Point, hit.Normal, hit.Object));
        return true;
    }

    /// One call for each object that was touched in this frame.
    void Report()
    {
        foreach (var touched in contacts.GroupBy(c => c.Object).ToArray()) Object.ParticleContact([.. touched]);
        contacts.Clear();
    }
}
