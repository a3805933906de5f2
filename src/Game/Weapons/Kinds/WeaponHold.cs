namespace Ferrowind;

/// How a weapon shows what it does: before the player's own eyes, or in the hands of a body. All else is the same for both.
public abstract class WeaponHold(WeaponKind kind)
{
    protected WeaponKind Kind { get; } = kind;

    /// The last movement must end before the next one.
    public abstract bool IsBusy { get; }

    /// Takes the parts of the model that it moves.
    public virtual void Take(GunData gun) { }

    public virtual void Appear() { }
    public virtual void Disappear() { }

    /// Towards a place, a little in each frame.
    public virtual void Move(HoldPose pose) { }

    /// A movement that only the player himself sees.
    public virtual void Play(string clip, float speed = 1) { }

    public abstract void Fire(string clip, float speed);

    /// Gives the seconds until the weapon is ready again.
    public abstract float Reload(string clip, float speed, float secondsInHands);
}
