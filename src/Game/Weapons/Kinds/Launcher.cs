namespace Ferrowind;

/// A weapon whose shot one can see: it lies on the weapon until it flies, and the next one is set in its place.
public abstract partial class Launcher : Firearm
{
    const float SecondsOfShotInHands = 0.4f;

    Transform? projectilePos;
    SceneObject? loaded;

    public override bool UsesReload => false;

    /// Most of the time from shot to shot is for loading.
    protected override bool IsReadyToLoad => !Hold.IsBusy && Time.Now >= LoadsFrom;
    protected override double LoadsFrom => Handling.LastUse + Hold.SecondsOf(ShotClip, FireSpeed, SecondsOfShotInHands);

    /// The part of the model that is gone after a shot.
    protected abstract string LoadedPart { get; }

    public override void SetReferences(GunData gun)
    {
        base.SetReferences(gun);
        projectilePos = gun.Part("launch") ?? Muzzle;
        loaded = gun.Part(LoadedPart).Live()?.Object;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (loaded != null) loaded.Active = currentammo > 0 && !Hold.CarriesLoad;
    }

    protected override void Step()
    {
        ReloadInput = false;
        base.Step();
    }

    protected Vector3 LaunchPlace => projectilePos == null ? Transform.Position : properties.InWorld(projectilePos.Position);
}
