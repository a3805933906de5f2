namespace Ferrowind;

/// A small dial beside the cross-hair that turns with each shot: how much of the clip is spent.
public sealed class GunClipIndicator : Component
{
    public RectTransform[] transformsToRotate = [];
    public Canvas canvas = null!;

    /// For a whole clip, in degrees.
    public float maxAngle = 40;
    public float disableTimeOut = 2;

    float angleForEachFire = 1, angle;
    double _tempTime;

    protected override void OnFrame()
    {
        if (canvas.Enabled && Time.Now - _tempTime > disableTimeOut) canvas.Enabled = false;
    }

    public void EnableGunClip(bool enableClip)
    {
        _tempTime = Time.Now;
        canvas.Enabled = enableClip;
    }

    public void FireEvent()
    {
        if (canvas.Enabled) RotateTransforms(angleForEachFire);
    }

    public void ReloadEvent() => ResetTransforms();

    public void OnWeaponChanged(int clipsize, int currentAmmo)
    {
        angleForEachFire = maxAngle / clipsize;
        ResetTransforms();
        RotateTransforms(angleForEachFire * (clipsize - currentAmmo));
    }

    /// A clip that is spent needs no dial.
    public void RotateTransforms(float angle)
    {
        Turn(this.angle + angle);
        if (this.angle > maxAngle - angleForEachFire / 2) canvas.Enabled = false;
    }

    public void ResetTransforms() => Turn(0);

    void Turn(float to)
    {
        angle = to;
        foreach (var part in transformsToRotate) part.LocalAngles = new(0, 0, to);
    }
}
