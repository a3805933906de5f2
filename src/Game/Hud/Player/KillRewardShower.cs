namespace Ferrowind;

/// Tells the experience for each kill, one after the other.
public sealed class KillRewardShower : Component
{
    const float Delay = 0.1f, Grows = 0.15f, Settles = 0.15f, Stays = 0.5f, Goes = 0.15f, Largest = 1.3f;

    public Text showXpText = null!;
    public Canvas canvas = null!;

    readonly Queue<bool> waiting = [];

    bool isRunning;

    public void ShowKillReward(bool isHeadShot)
    {
        waiting.Enqueue(isHeadShot);
        if (!isRunning) Routines.Run(ShowAll(), Life.UntilDestroyed, Object);
    }

    IEnumerator<Wait> ShowAll()
    {
        isRunning = true;
        yield return Wait.Seconds(Delay);
        while (waiting.TryDequeue(out bool isHeadShot))
        {
            showXpText.Value = $"+{(isHeadShot ? UpdateChecker.XpPerHeadShot : UpdateChecker.XpPerKill1)}XP";
            showXpText.Transform.LocalScale = Vector3.Zero;
            canvas.Enabled = true;
            Tweens.Scale(showXpText.Transform, new(Largest), Grows).Ease(Ease.QuadOut);
            yield return Wait.Seconds(Grows);
            Tweens.Scale(showXpText.Transform, Vector3.One, Settles).Ease(Ease.QuadOut);
            yield return Wait.Seconds(Settles + Stays);
            Tweens.Scale(showXpText.Transform, Vector3.Zero, Goes).Ease(Ease.QuadIn);
            yield return Wait.Seconds(Goes);
        }
        canvas.Enabled = isRunning = false;
    }
}
