namespace Ferrowind;

/// An explosive that is thrown without being taken in hand: the weapon makes room for a moment.
public sealed class throwgrenade : WeaponKind
{
    const string ThrowClip = "throwAnim";
    const float Steepest = 0.999f, SizeInHand = 1.5f, Nearest = 4;

    static readonly Vector3 AboveFingers = new(0, 0.06f, 0);

    public float throwforce = 200, ejectdelay = 0.3f, deltaAngle = -10;

    /// A throw that another computer has reported.
    [NotCopied] public Vector3 origin, lookDirection;

    /// Where they have burst there before they leave the hand here: a game that has stood still hears of several at once.
    [NotCopied] readonly Queue<Vector3> bursts = [];

    SceneObject? held;
    int inHand;

    public override string? BodyController => null;
    public override HoldPose Stance => HoldPose.Normal;
    public override string DrawClip => ThrowClip;

    /// Thrown from the first moment on.
    protected override bool Acts => true;

    /// A body's fist would hide it.
    public override void SetReferences(GunData gun)
    {
        base.SetReferences(gun);
        if (properties.characterType == CharacterType.FPS) return;
        held = gun.Object;
        (gun.Transform.LocalPosition, gun.Transform.LocalScale) = (AboveFingers, new(SizeInHand));
    }

    public override void fire() => throwstuff();
    public override void reload() { }
    protected override void Draw() { }

    /// Shows the arm that throws; the projectile leaves it a little later.
    public void throwstuff()
    {
        PlaySound(Constants.Melee);
        Hold.Play(ThrowClip);
        inHand++;
        Routines.Run(throwprojectile(), Life.UntilDestroyed, Object);
    }

    public void BurstWhenThrown(Vector3 place)
    {
        if (bursts.Count < inHand) bursts.Enqueue(place);
    }

    protected override void Step() { }

    IEnumerator<Wait> throwprojectile()
    {
        var (from, way) = Weapons.RunsHere ? Aim() : (origin, Vector3.Normalize(lookDirection));
        if (!(MathF.Abs(way.Y) < Steepest)) // nobody looks straight up or down, or nowhere
        {
            inHand--;
            yield break;
        }
        // With nothing in hand he throws ahead, by his own size, and nobody else sees it
        Vector3? unaimed = Weapons.RunsHere && Weapons.currentWeapon == null
            ? Vector3.TransformNormal(new(0, throwforce / 2, throwforce), player.Transform.WorldMatrix) : null;
        if (Weapons.RunsHere && unaimed == null) Weapons.SendThrowGrenadeEvent(properties.weaponId, from, way);
        yield return Wait.Seconds(ejectdelay);

        inHand--;
        if (held != null) held.Active = false;
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way));
        Release(from, unaimed ?? Vector3.Transform(way, Quaternion.CreateFromAxisAngle(right, deltaAngle * MathF.PI / 180)) * throwforce);
        if (Weapons.RunsHere) Weapons.OnExplosiveThrown(properties.weaponId);
    }

    /// The human throws at what is in his cross-hair, also when he looks past his shoulder; a bot ahead. The others are told before it leaves the hand,
    /// so it begins for all where the hand will be if he runs on, and flies there however he turns meanwhile.
    (Vector3 From, Vector3 Way) Aim()
    {
        var hand = (player.eyeTransform ?? player.Transform).Position + player.Transform.Forward;
        if (!Weapons.IsLocalPlayer() || Weapons.laserBeam.Live() is not { } sight) return (hand, player.Transform.Forward);
        hand += player.fpsController!.controller.Velocity * ejectdelay;
        var (eyes, goal) = (sight.GetCorrectRay(), sight.FindGoal());
        hand = sight.FreeStart(hand, goal);
        return (hand, Vector3.Normalize(eyes.Origin + eyes.Direction * MathF.Max(Nearest, Vector3.Distance(eyes.Origin, goal)) - hand));
    }

    void Release(Vector3 from, Vector3 force)
    {
        var projectile = Pools[Constants.BulletPoolName].Spawn(Explosives.Template(properties.weaponId), from, Quaternion.Identity);
        var thrown = projectile.Get<grenade>()!;
        thrown.BelongTo(player, properties.weaponId, properties.GetDefaultDamage());
        var body = projectile.Get<RigidBody>()!;
        body.Push(force, ForceKind.Force);
        body.AngularVelocity = World.Random.InSphere() * 10;
        if (!bursts.TryDequeue(out var place)) return;
        projectile.Transform.Position = place;
        thrown.explode();
    }
}
