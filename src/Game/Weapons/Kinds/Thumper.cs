namespace Ferrowind;

/// Two barrels, each with half of the load.
public partial class Thumper : Firearm
{
    protected const float LoadSpeed = 5;

    Transform? muzzleLeft, muzzleRight;

    bool IsEmpty => currentammo <= 0;

    protected override string? Case => null;

    public override void SetReferences(GunData gun)
    {
        base.SetReferences(gun);
        (muzzleLeft, muzzleRight) = (gun.Part("muzzle_left"), gun.Part("muzzle_right"));
        Muzzle = muzzleLeft;
    }

    protected override void FireExecution()
    {
        Muzzle = currentammo == 1 ? muzzleRight : muzzleLeft;
        base.FireExecution();
    }

    /// Half a load after the other.
    protected override IEnumerator<Wait> setreload()
    {
        bool isFull = IsEmpty;
        float seconds = Hold.Load(isFull ? "fp_reload" : "fp_reload_short", LoadSpeed, ReloadSecondsInHands);
        Sound(isFull ? "reloadSound" : "reload2Sound", seconds);
        BeginLoading(seconds);
        yield return Wait.Seconds(seconds * 0.5f);
        Fill(properties.ClipSize / 2);
        if (isFull)
        {
            yield return Wait.Seconds(seconds * 0.2f);
            Fill(properties.ClipSize / 2);
        }
        yield return Wait.Seconds(seconds * (isFull ? 0.3f : 0.5f));
        Occupy(false);
    }
}

public sealed class ThumperThirdPerson : Thumper
{
    protected override float ReloadSecondsInHands => 0.67f;
}
