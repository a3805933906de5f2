namespace Ferrowind;

/// Only drawn, by aiming, it shoots.
public class bow : crossbow
{
    const float SecondsToDraw = 0.4f;

    bool isaiming;
    double drawnAt = double.PositiveInfinity;

    protected override float ReloadSecondsInHands => 1.5f;
    protected override float ReloadSpeed => 1;
    protected override string Arrow => "arrow";

    public override void fire()
    {
        if (!Acts || isaiming && Time.Now >= drawnAt) base.fire();
    }

    protected override void Step()
    {
        if (CanAim && !Retract)
        {
            if (IsAiming != isaiming && !Hold.IsBusy) Draw(IsAiming);
        }
        else if (isaiming) Slacken();
        base.Step();
    }

    /// Hands that load or throw have let go of the string.
    protected virtual void Slacken() => (isaiming, drawnAt) = (false, double.PositiveInfinity);

    protected virtual void Draw(bool aims)
    {
        isaiming = aims;
        drawnAt = aims ? Time.Now + SecondsToDraw : double.PositiveInfinity;
        Hold.Play(aims ? "fp_aim" : "fp_unaim");
        Hold.Signal(aims ? Constants.AimTrigger : Constants.IdleTrigger);
        if (aims) Sound("aimSound");
    }
}
