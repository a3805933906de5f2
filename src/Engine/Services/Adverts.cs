namespace Ferrowind.Engine.Services;

/// Short cards about the game, one at a time. The game goes on behind them.
public sealed class Adverts
{
    const float Length = 5;

    readonly Clock clock;
    readonly Log log;
    AdvertKind kind;
    Stage stage;
    double openedAt;

    enum Stage { None, Asked, Open, Left }

    internal Adverts(Clock clock, Log log) => (this.clock, this.log) = (clock, log);

    /// Rewarded comes only when the player has stayed to the end.
    public event Action? Opened, Rewarded, Closed;

    public bool IsReady => stage == Stage.None;

    /// False while another one shows. The card appears in the next frame.
    public bool Show(AdvertKind kind)
    {
        if (!IsReady) return false;
        this.kind = kind;
        stage = Stage.Asked;
        return true;
    }

    /// The player doesn't want to see the rest.
    internal void Leave()
    {
        if (stage == Stage.Open) stage = Stage.Left;
    }

    internal void Advance()
    {
        if (stage == Stage.Asked)
        {
            stage = Stage.Open;
            openedAt = clock.Now;
            log.Raise(Opened);
        }
        bool isOver = stage == Stage.Open && clock.Now >= openedAt + Length;
        if (!isOver && stage != Stage.Left) return;
        stage = Stage.None;
        if (isOver && kind == AdvertKind.Rewarded) log.Raise(Rewarded);
        log.Raise(Closed);
    }
}
