namespace Ferrowind;

/// One thing that a bot does for a while.
public abstract class BotBehaviour(BaseScript bot)
{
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
}
