namespace Ferrowind;

/// A soldier who walks from place to place, shoots at others and falls when he is hit.
sealed class Guard : Component
{
    const float Speed = 5, ShotSeconds = 0.35f, Sight = 60, PushOfHit = 60, SecondsDown = 5, Half = 30;

    static readonly WorldValue<List<Guard>> all = new(() => []);

    public Animator? body;
    public NavigationAgent? agent;
    public RagdollController? ragdoll;

    bool isDown;
    double nextShot;

    public static void Build(SceneBuilder scene, int number, Vector3 place)
    {
        var world = World.Current;
        int look = number % 8 + 1;
        var root = scene.Add($"Guard {number}");
        (root.Transform.LocalScale, root.Transform.Position) = (new(BodyControllers.PlayerScale), place);
        if (SoldierFigure.Build(root.Transform, look, look, weapon: 0) is not { } soldier) return;
        var parts = BodyParts.Add(soldier, BodyControllers.Metre);
        root.Add<Guard>(guard =>
        {
            guard.body = soldier.Add<Animator>(a => a.Controller = world.Assets.Load<AnimatorController>("controllers/body/default"));
            guard.agent = root.Add<NavigationAgent>(a => (a.Speed, a.TurnsObject) = (Speed, true));
            guard.ragdoll = root.Add<RagdollController>(r => (r.myAnimator, r.ragdollColliders, r.bodies) = (guard.body, parts.Ragdoll, parts.Bodies));
        });
    }

    /// What a bullet does to a soldier, a crate or a wall.
    public static void Strike(Hit hit, Vector3 direction)
    {
        var guard = hit.Object?.GetAbove<Guard>();
        Puff(hit.Point, hit.Normal, guard == null ? ParticleLook.Dust : ParticleLook.Blood);
        if (guard != null) guard.Fall(direction);
        else hit.Body.Live()?.PushAt(direction * PushOfHit / 4, hit.Point, ForceKind.Impulse);
    }

    static void Puff(Vector3 point, Vector3 direction, ParticleLook look)
    {
        var puff = new SceneObject("Puff");
        puff.Transform.Position = point;
        puff.Transform.LookAt(point + direction);
        puff.Add<ParticleSystem>(p => p.Look = look);
        puff.Destroy(2);
    }

    protected override void OnEnable() => all.Value.Add(this);
    protected override void OnDisable() => all.Value.Remove(this);

    protected override void OnFrame()
    {
        if (isDown || body == null || agent == null) return;
        body.SetFloat(Constants.YFloatId, agent.Velocity.Length() / Speed);
        var wish = new Vector3(World.Random.Range(-Half, Half), Transform.Position.Y, World.Random.Range(-Half, Half));
        if (!agent.HasPath && World.Navigation.Nearest(wish, 8, out var goal)) agent.Destination = goal;
        if (Time.Now < nextShot) return;
        nextShot = Time.Now + World.Random.Range(ShotSeconds, ShotSeconds * 4);
        if (Target() is { } target) Shoot(target);
    }

    Guard? Target()
    {
        foreach (var other in all.Value)
            if (other != this && !other.isDown && Vector3.Distance(other.Transform.Position, Transform.Position) < Sight &&
                Vector3.Dot(Transform.Forward, other.Transform.Position - Transform.Position) > 0) return other;
        return null;
    }

    void Shoot(Guard target)
    {
        body!.SetTrigger(Constants.ShootTrigger);
        Audio.Play("fire_rifle", Transform);
        var chest = Vector3.UnitY * 2.4f;
        var from = Transform.Position + chest + Transform.Forward * 1.5f;
        var aim = Vector3.Normalize(target.Transform.Position + chest - from) + World.Random.InSphere() * 0.08f;
        if (Physics.CastRay(from, aim, Sight, ~0, out var hit)) Strike(hit, aim);
    }

    void Fall(Vector3 direction)
    {
        if (isDown) return;
        isDown = agent!.Stopped = true;
        ragdoll!.EnableRagdoll(direction, PushOfHit, isLocalPlayer: false);
        this.InvokeActionCancelOnDestroy(() =>
        {
            ragdoll.DisableRagdoll();
            isDown = agent.Stopped = false;
        }, SecondsDown);
    }
}
