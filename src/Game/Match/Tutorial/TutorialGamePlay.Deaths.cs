namespace Ferrowind;

/// What the end of the barrel and of each enemy leads to.
public sealed partial class TutorialGamePlay
{
    const float SecondsBeforeHits = 0.45f, FireSeconds = 0.5f, Deadly = 1000, SecondsAfterLastDeath = 2;
    const int FramesBetweenLooks = 5;

    /// The barrel has blown up.
    public void PeloPlayerMariGayo()
    {
        TutorialSwitchCash(3);
        if (Match is { } match) match.AutoFireOn = false;
        arrow.Clear();
        arrow.Swing(AboveEnemies, AboveEnemies + Swing);
        arrow.Mark("playerArrow");
    }

    /// The first enemy has fallen.
    public void BijoPlayerMariGayo()
    {
        TutorialSwitchCash(8);
        arrow.Swing(0, Swing);
        arrow.GetArrowPositionPoint(circle2.Transform);
    }

    /// The second one.
    public void TrijoPlayerMariGayo()
    {
        panels.Show(10);
        arrow.GetArrowPositionPoint(targetPlayer[2].Transform);
    }

    /// The last one.
    public void ChothoPlayerMariGayo()
    {
        steadyHeliSource.Object.Destroy();
        this.InvokeAction(() => TutorialSwitchCash(12), SecondsAfterLastDeath);
        arrow.Clear();
    }

    public IEnumerator<Wait> BarrelHealthCheck()
    {
        while (firstBarrelExplosionHealth.Health > 0) yield return Wait.Frames(FramesBetweenLooks);
        PeloPlayerMariGayo();
    }

    /// The last enemy shoots the one before him until he falls. Only every second frame counts.
    public IEnumerator<Wait> FireFromLastPlayer()
    {
        var (victim, shooter) = (targetPlayer[1], targetPlayer[2]);
        for (float t = 0; t < FireSeconds || victim.IsAlive(); t += Time.Delta)
        {
            shooter.inputTrigger.OnFirePressed();
            if (t > SecondsBeforeHits)
                victim.Damage(new() { damage = Deadly, originalSource = shooter.Transform, damageType = DamageParameters.DamageType.bullet });
            yield return Wait.NextFrame;
            yield return Wait.NextFrame;
        }
        if (Match is { } match) match.AutoFireOn = true;
    }
}
