namespace Ferrowind;

/// What happens at each step, and what leads to the next.
public sealed partial class TutorialGamePlay
{
    const float AboveEnemies = 30, Swing = 10, UpOnBarrel = 0.55f;

    /// The first barrel, and the space before it at which one aims.
    public Transform tipdu = null!;
    public SceneObject firstBarrelCollider = null!;
    public ExplosionHealth firstBarrelExplosionHealth = null!;

    /// Rings on the ground, with the space within them.
    public SceneObject circle1 = null!, circle2 = null!, circle3 = null!;

    bool _once, _once1 = true, _step6;

    static GameManager? Match => GameManager.Instance;

    /// Takes a step. One that has been taken, or that there isn't, counts all the same.
    public void TutorialSwitchCash(int cashNo)
    {
        if (!TutorialPass.IsOpen) return;
        Take(cashNo);
        TutorialManager.Instance!.tutorialStepNumber++;
    }

    /// The arrow stays over what one has found, until it is gone.
    public void AimedAtBarrel()
    {
        TutorialSwitchCash(2);
        firstBarrelCollider.Active = false;
    }

    public void AimedAtEnemy() => TutorialSwitchCash(5);

    void Take(int step)
    {
        switch (step)
        {
            case 1: LookAround(); break;
            case 2 when !_once: Shoot(); break;
            case 3: Walk(); break;
            case 4 when _once1: FindEnemy(); break;
            case 5 when !_step6: OpenBombs(); break;
            case 6:
                panels.Show(5);
                controls.Looks = false;
                break;
            case 7:
                panels.Show(6);
                controls.Looks = true;
                arrow.GetArrowPositionPoint(targetPlayer[0].Transform);
                break;
            case 8: GoOn(); break;
            case 9: FindRifle(); break;
            case 10: FindLastRing(); break;
            case 11:
                circle3.Active = false;
                Run(FireFromLastPlayer());
                break;
            case 12: ScreenFader.Instance.StartFadeInOut(Half, Half, null, EndMatch); break;
        }
    }

    void LookAround()
    {
        panels.Show(0);
        if (Match is { } match) match.AutoFireOn = match.AutoAimOn = false;
        controls.Looks = true;
        arrow.Swing(0, Swing);
        arrow.Mark("aim");
        arrow.GetArrowPositionPoint(tipdu, above: UpOnBarrel); // who fires at the sign shall hit
    }

    void Shoot()
    {
        _once = true;
        panels.Show(1);
        (controls.Fires, controls.HasFireHint) = (false, true);
        Run(BarrelHealthCheck());
    }

    void Walk()
    {
        panels.Show(2);
        controls.HasFireHint = false;
        circle1.Active = controls.Walks = true;
    }

    void FindEnemy()
    {
        _once1 = false;
        targetPlayer[0].gameethaydamagenailevanu = false; // not before: the barrel's blast still comes, and he stands beside it
        panels.Show(3);
        circle1.Active = controls.Walks = false;
        controls.Fires = true;
        arrow.GetArrowPositionPoint(targetPlayer[0].Transform);
    }

    void OpenBombs()
    {
        _step6 = true;
        panels.Show(4);
        controls.Fires = false;
        controls.OfferBombs();
    }

    void GoOn()
    {
        panels.Show(7);
        controls.Looks = controls.Walks = circle2.Active = true;
        controls.WithdrawBombs();
    }

    void FindRifle()
    {
        panels.Show(8);
        controls.Looks = controls.Walks = circle2.Active = false;
        arrow.Clear();
        controls.OfferGun(crateGunItem, GiveGift);
    }

    void FindLastRing()
    {
        panels.Show(9);
        controls.Looks = controls.Walks = controls.Fires = circle3.Active = true;
        foreach (var dummy in targetPlayer) dummy.gameethaydamagenailevanu = false;
        arrow.Swing(AboveEnemies, AboveEnemies + Swing);
        arrow.GetArrowPositionPoint(circle3.Transform);
    }
}
