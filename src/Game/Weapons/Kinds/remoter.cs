namespace Ferrowind;

/// A kit of bombs that lie where they are put until their owner sets them off.
public class remoter : WeaponKind
{
    const float PlaceSpeed = 2, SecondsToPlace = 0.5f;

    Transform? bombposition;
    SceneObject? handbomb;

    public override bool UsesAim => false;
    public override bool UsesReload => false;

    /// With a bomb out, the trigger of the kit in a body's hands sets it off.
    protected virtual bool DetonatesByFire => false;

    RemoteBombs Bombs => player.Object.Get<RemoteBombs>()!;
    bool HasBomb => properties.CurrentAmmo > 0 && !Bombs.IsAnyOut;

    public override void SetReferences(GunData gun)
    {
        base.SetReferences(gun);
        (bombposition, handbomb) = (gun.Part("place"), gun.Part("bomb").Live()?.Object);
    }

    public override void doNormal()
    {
        Hold.Play("fp_draw", PlaceSpeed);
        Sound("readySound");
    }

    public override void fire()
    {
        if (Acts && IsBusy) return;
        if (DetonatesByFire && Bombs.IsAnyOut) Bombs.Detonate();
        else if (HasBomb) placebomb();
    }

    /// The next one comes out of the bag.
    public override void reload()
    {
        int next = Math.Min(properties.ClipSize, properties.TotalAmmo);
        Weapons.UpdateAmmoCount(next, properties.TotalAmmo - next, properties.weaponId);
        Sound("reloadSound");
    }

    protected override void Step()
    {
        Hold.Move(Retract ? HoldPose.Retracted : HoldPose.Normal);
        if (handbomb != null) handbomb.Active = HasBomb;
        if (properties.CurrentAmmo <= 0 && properties.TotalAmmo > 0 && !Bombs.IsAnyOut && !IsBusy) reload();
        if (FireInput) fire();
    }

    void placebomb()
    {
        BeginUse();
        Hold.Play("fp_place", PlaceSpeed);
        Hold.Signal(Constants.ReloadTrigger);
        Sound("placeSound");
        this.InvokeActionCancelOnDestroy(() =>
        {
            Bombs.Place(properties, properties.InWorld((bombposition ?? Transform).Position));
            Weapons.UpdateAmmoCount(properties.CurrentAmmo - 1, properties.TotalAmmo, properties.weaponId);
        }, SecondsToPlace / 2);
    }
}

public sealed class remoterThirdPerson : remoter
{
    protected override bool DetonatesByFire => true;
}
