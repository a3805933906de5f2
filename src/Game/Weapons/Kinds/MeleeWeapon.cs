namespace Ferrowind;

/// Something to swing: no rounds, no sight, and it hurts a moment after the swing begins.
public abstract class MeleeWeapon : WeaponKind
{
    const float SecondsToHit = 0.3f;

    public override bool UsesAim => false;
    public override bool UsesReload => false;
    protected override (float, float) SinksWithin => (0.2f, 0.8f);

    protected abstract IReadOnlyList<string> Swings { get; }

    protected override void Draw()
    {
        Hold.Play(DrawClip, from: RisesFrom);
        PlaySound(Constants.Melee);
    }

    public override void fire()
    {
        if (Acts && IsBusy) return;
        BeginUse();
        Weapons.FireWeapon();
        PlaySound(Constants.Melee);
        int swing = World.Random.Range(0, Swings.Count);
        Hold.Fire(Swings[swing], 1, swing == 0 ? Constants.Hit1Trigger : Constants.Hit2Trigger);
        Weapons.IsStriking = true;
        this.InvokeActionCancelOnDestroy(() =>
        {
            weaponfirer.fireMelee();
            Weapons.IsStriking = false;
        }, SecondsToHit);
    }

    public override void reload() { }
    public override Collider? Meets(in Hit aimed) => weaponfirer.FindBlow().Collider;

    protected override void Step()
    {
        Hold.Move(Stance);
        if (FireInput) fire();
    }
}
