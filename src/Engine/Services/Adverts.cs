namespace Ferrowind.Engine.Services;

/// Short cards about the game, one at a time. The game goes on behind them.
public sealed class Adverts
{
    internal const float Length = 5;

    readonly World world;
    AdvertKind kind;
    Stage stage;
    double openedAt;
    int shown;
    AdvertPanel? panel;

    enum Stage { None, Asked, Open, Left }

    internal Adverts(World world) => this.world = world;

    /// Shown in turn.
    public List<AdvertCard> Cards { get; } = [];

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

    /// Seconds since the card opened.
    internal float Passed => (float)(world.Time.Now - openedAt);

    internal void Advance()
    {
        if (stage == Stage.Asked) Open();
        bool isOver = stage == Stage.Open && Passed >= Length - Clock.Tolerance;
        if (!isOver && stage != Stage.Left) return;
        panel.Live()?.Object.DestroyNow();
        stage = Stage.None;
        if (isOver && kind == AdvertKind.Rewarded) world.Log.Raise(Rewarded);
        world.Log.Raise(Closed);
    }

    void Open()
    {
        stage = Stage.Open;
        openedAt = world.Time.Now;
        panel = AdvertPanel.Build(Cards.Count > 0 ? Cards[shown++ % Cards.Count] : new("", ""), Leave);
        world.Log.Raise(Opened);
    }
}
