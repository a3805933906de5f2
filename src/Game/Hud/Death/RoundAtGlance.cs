namespace Ferrowind;

/// What the dead want to know of the round: how long it lasts, and how many still live.
public sealed class RoundAtGlance : Component
{
    const int Unknown = -1;

    public Text time = null!, living = null!;

    int secondsShown, livingShown;

    protected override void OnEnable() => secondsShown = livingShown = Unknown;

    protected override void OnFrame()
    {
        int seconds = (int)RoundClock.Instance.Remaining.TotalSeconds;
        if (seconds != secondsShown) Utility.SetTimeInText(secondsShown = seconds, time);
        int alive = CountLiving();
        if (alive != livingShown) living.Value = $"{livingShown = alive}";
    }

    static int CountLiving()
    {
        int alive = 0;
        if (GameManager.Instance is not { } match) return alive;
        foreach (var player in match.playerList.Values)
            if (player.IsAlive()) alive++;
        return alive;
    }
}
