namespace Ferrowind;

/// One thing that a bot does for a while.
public abstract class BotBehaviour(BaseScript bot)
{
    const float Foothold = 1.5f, EyeHeight = 3;

    protected BaseScript Bot => bot;
    protected BotNavigation Legs => bot.navigation;
    protected RandomSource Random => bot.World.Random;
    protected double Now => bot.World.Time.Now;
    protected Vector3 Place => bot.Transform.Position;

    /// Nothing interrupts it but death, a flash and the end of the round.
    public virtual bool IsHasty => false;

    /// False when there is nothing to do.
    public abstract bool Begin();

    /// Asked a few times a second; false when it is over.
    public abstract bool GoOn();

    public virtual void End() { }

    /// A place to the left or right, as the enemy's eyes go, with nothing in the way; rather where he can't see it.
    protected bool FindRoomAside(float width, out Vector3 place)
    {
        place = Place;
        if (bot.targetTransform == null) return false;
        var towards = FastImplementations.GetNormalize((bot.targetTransform.Position - Place) with { Y = 0 });
        var aside = new Vector3(towards.Z, 0, -towards.X) * (Random.Range(0, 2) == 0 ? width : -width);
        if (!HasRoom(aside, out place)) return HasRoom(-aside, out place);
        if (IsSeen(place) && HasRoom(-aside, out var other) && !IsSeen(other)) place = other;
        return true;
    }

    bool HasRoom(Vector3 aside, out Vector3 place) => bot.World.Navigation.Nearest(Place + aside, Foothold, out place) && IsFree(bot.EyePosition, place);

    bool IsSeen(Vector3 place) => IsFree(bot.targetTransform!.Position with { Y = bot.targetTransform.Position.Y + EyeHeight }, place);

    bool IsFree(Vector3 eye, Vector3 place) => !bot.World.Physics.CastLine(eye, place with { Y = bot.EyePosition.Y }, BotController.Instance!.SightMask, out _);
}
