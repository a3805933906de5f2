namespace Ferrowind;

/// Begins to shake anew each second, so that one sees it.
public sealed class InviteButton : Component
{
    const float SecondsBefore = 0.5f;

    public ShakingAnimation requestText = null!;

    RoutineHandle pulse;

    protected override void OnEnable() => pulse = Routines.Run(Pulse(), Life.UntilDestroyed, Object);

    protected override void OnDisable()
    {
        Routines.Stop(pulse);
        requestText.Enabled = false;
    }

    public void SetRequestText()
    {
        requestText.Enabled = false;
        requestText.Enabled = true;
    }

    IEnumerator<Wait> Pulse()
    {
        yield return Wait.Seconds(SecondsBefore);
        while (true)
        {
            SetRequestText();
            yield return Wait.Seconds(1);
        }
    }
}
