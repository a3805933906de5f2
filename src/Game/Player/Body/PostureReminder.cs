namespace Ferrowind;

/// Says again and again whether its player crouches or climbs: a game that hung may hear of it before it raises him from the dead.
public sealed class PostureReminder : Component
{
    const float BetweenWords = 3;

    public PlayerManager player = null!;

    protected override void OnStart() => Routines.Run(Remind(), Life.UntilDestroyed, Object);

    IEnumerator<Wait> Remind()
    {
        for (; ; )
        {
            yield return Wait.Seconds(BetweenWords);
            if (player.RunsHere && player.IsAlive()) player.SendPostureAgain();
        }
    }
}
