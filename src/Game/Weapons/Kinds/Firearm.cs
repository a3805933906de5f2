namespace Ferrowind;

/// A gun with a magazine. The other kinds say what they do otherwise.
public abstract class Firearm : WeaponKind
{
    bool isreloading;
    Transform? shellPos;

    protected int currentammo => properties.CurrentAmmo;
    protected int ammo => properties.TotalAmmo;

    /// The part of a reload after which the rounds are in.
    protected virtual float RoundsArriveAt => 0.5f;
    protected virtual float ReloadSecondsInHands => 1;

    public override void SetReferences(GunData gun)
    {
        base.SetReferences(gun);
        shellPos = gun.Part("eject");
    }

    public override void doNormal()
    {
        weaponfirer.Range = properties.plan.range;
        weaponfirer.projectilecount = properties.plan.projectilecount;
        if (isreloading) return;
        Draw();
        Sound("readySound");
        CanAim = true;
    }

    public override void fire()
    {
        if (Acts && Hold.IsBusy) return;
        if (Acts && currentammo <= 0) reload();
        else Shoot();
    }

    public override void reload()
    {
        if (Acts && (isreloading || Hold.IsBusy)) return;
        Sound("reloadSound");
        float seconds = Hold.Reload("fp_reload", 1, ReloadSecondsInHands);
        Weapons.ReloadWeapon(seconds);
        Routines.Run(setreload(seconds), Life.UntilDestroyed, Object);
    }

    protected override void Step()
    {
        if (ReloadInput && currentammo != properties.ClipSize && ammo > 0) reload();
        Hold.Move(Retract ? HoldPose.Retracted : IsAiming ? HoldPose.Aimed : HoldPose.Normal);
        weaponfirer.Inaccuracy = IsAiming ? properties.Parameters.spreadAim : properties.Parameters.spreadNormal;
        if (currentammo <= 0) NeedRounds();
        else if (FireInput && !isreloading && !Retract) fire();
        inventory.ShowAim();
    }

    protected bool IsAiming => AimInput && CanAim && !Retract;

    /// Comes up.
    protected virtual void Draw() { }

    protected virtual void Shoot()
    {
        Flash(Muzzle);
        weaponfirer.fire();
        PlaySound(properties.Record.fireSound ?? "");
        Hold.Fire("fp_fire", properties.Parameters.fireAnimSpeed);
        ejectshellMethod();
        SetRounds(currentammo - 1, ammo);
    }

    protected void Flash(Transform? muzzle)
    {
        if (muzzle == null) return;
        muzzle.LocalAngles = new(0, 0, World.Random.Range(0f, 360f));
        muzzle.Object.Active = true;
    }

    protected void ejectshellMethod()
    {
        if (Acts && shellPos != null) ShotEffects.ThrowCase(properties.InWorld(shellPos.Position), shellPos.Rotation);
    }

    protected void SetRounds(int loaded, int reserve) => Weapons.UpdateAmmoCount(loaded, reserve, properties.weaponId);

    /// The player can do nothing else with his hands meanwhile.
    protected void Occupy(bool isBusy)
    {
        isreloading = isBusy;
        CanAim = inventory.CanSwitch = !isBusy;
        if (player.fpsController is { } legs) legs.canclimb = !isBusy;
    }

    IEnumerator<Wait> setreload(float waitTime)
    {
        Occupy(true);
        yield return Wait.Seconds(waitTime * RoundsArriveAt);
        // More than fit, after a smaller clip: those go back to the others.
        int moved = Math.Min(properties.ClipSize - currentammo, ammo);
        SetRounds(currentammo + moved, ammo - moved);
        yield return Wait.Seconds(waitTime * (1 - RoundsArriveAt));
        Occupy(false);
    }

    void NeedRounds()
    {
        if (ammo > 0) reload();
        else if (FireInput) AudioManager.Instance.Live()?.PlaySFXIfNotPlaying(Constants.DryFire, Transform, NearSound);
    }
}
