namespace Ferrowind;

/// How a weapon shows what it does: before the player's own eyes, or in the hands of a body. All else is the same for both.
public abstract class WeaponHold(WeaponKind kind)
{
    protected WeaponKind Kind { get; } = kind;

    /// The last movement must end before the next one.
    public virtual bool IsBusy => false;

    /// The other hand has the magazine, or whatever is loaded.
    public virtual bool CarriesLoad => false;

    /// Takes the parts of the model that it moves.
    public virtual void Take(GunData gun) { }

    /// A body holds this part in its other hand, the player himself as his clips say.
    public virtual SceneObject? PutIntoLeftHand(Transform? part) => null;

    public virtual void Appear() { }
    public virtual void Disappear() { }

    /// Towards a place, a little in each frame.
    public virtual void Move(HoldPose pose) { }

    /// A movement that only the player himself sees, from some part of it on. He can't fire before its end. Gives its length.
    public virtual float Play(string clip, float speed = 1, float from = 0) => 0;

    /// One that belongs to a shot or to loading: how long those take is known.
    public virtual float Work(string clip, float speed) => 0;

    public virtual float LengthOf(string clip) => 0;

    /// A movement that only the body shows. One that it hasn't answered yet can be taken back.
    public virtual void Signal(string trigger) { }
    public virtual void TakeBack(string trigger) { }

    /// Gives the seconds after which the hands are free for a pump or a bolt.
    public abstract float Fire(string clip, float speed, string trigger = Constants.ShootTrigger);

    /// The seconds of one step of loading.
    public abstract float SecondsOf(string clip, float speed, float secondsInHands);

    /// Shows the step, and gives its seconds.
    public abstract float Load(string clip, float speed, float secondsInHands, string trigger = Constants.ReloadTrigger);
}
