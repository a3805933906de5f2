namespace Ferrowind;

/// How a weapon shows what it does: before the player's own eyes, or in the hands of a body. All else is the same for both.
public abstract class WeaponHold(WeaponKind kind)
{
    protected WeaponKind Kind { get; } = kind;

    /// The last movement must end before the next one.
    public virtual bool IsBusy => false;

    /// Takes the parts of the model that it moves.
    public virtual void Take(GunData gun) { }

    public virtual void Appear() { }
    public virtual void Disappear() { }

    /// Towards a place, a little in each frame.
    public virtual void Move(HoldPose pose) { }

    /// A movement that only the player himself sees. Gives its length.
    public virtual float Play(string clip, float speed = 1) => 0;

    public virtual float LengthOf(string clip) => 0;

    /// A movement that only the body shows.
    public virtual void Signal(string trigger) { }

    /// Gives the seconds after which the hands are free for a pump or a bolt.
    public abstract float Fire(string clip, float speed, string trigger = Constants.ShootTrigger);

    /// One step of loading. Gives the seconds that it takes.
    public abstract float Load(string clip, float speed, float secondsInHands, string trigger = Constants.ReloadTrigger);
}
