namespace Ferrowind;

/// Keeps what a match brings while it goes on: no crash, power cut or lost screen takes more than the present fight.
public sealed class PassingSave : Component
{
    static readonly string[] fights = ["kill", "deaths"];

    public ScoreboardPanel scoreboard = null!;

    bool hasFought, isPaid;

    protected override void OnStart()
    {
        DataManager.Instance.propertyValueChanged += (name, _) => hasFought |= fights.Contains(name);
        scoreboard.xpClaimed += _ => isPaid = true;
    }

    /// When missions and all others have heard of it, too. A round that is over is kept together with its reward.
    protected override void OnLateFrame()
    {
        if (!isPaid && !(hasFought && GameManager.Instance is { isRoundClosed: false, isInTutorialScene: false })) return;
        hasFought = isPaid = false;
        using var _ = World.Saves.InPassing();
        DataManager.Instance.SaveGameData(true);
    }
}
