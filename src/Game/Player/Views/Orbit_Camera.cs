namespace Ferrowind;

/// Goes round its parent as the stick for free cameras says, and comes gently to rest.
public sealed class Orbit_Camera : Component
{
    const float StepsPerSecond = 60, FullTurn = 360;

    public float xSpeed = 100, ySpeed = 100, yMinLimit = -20, yMaxLimit = 80, lerpRate = 2;

    float rotationXAxis, rotationYAxis, velocityX, velocityY;

    protected override void OnStart() => ResetAllValues();

    protected override void OnLateFrame()
    {
        float share = Time.Delta * Constants.InputScaleFactor, steps = Time.Delta * StepsPerSecond;
        velocityX += Input.Axis(Constants.CnCamNavHorizontalInputString) * xSpeed * share;
        velocityY += Input.Axis(Constants.CnCamNavVerticalInputString) * ySpeed * share;
        rotationYAxis += velocityX * steps;
        rotationXAxis = Math.Clamp((rotationXAxis + velocityY * steps) % FullTurn, yMinLimit, yMaxLimit);
        Transform.Parent!.Angles = new(rotationXAxis, rotationYAxis, 0);
        velocityX = FastImplementations.Lerp(velocityX, 0, Time.Delta * lerpRate);
        velocityY = FastImplementations.Lerp(velocityY, 0, Time.Delta * lerpRate);
    }

    public void ResetAllValues()
    {
        (velocityX, velocityY) = (0, 0);
        (rotationXAxis, rotationYAxis) = (Utility.ShortestTurn(0, Transform.Parent!.Angles.X), Transform.Parent.Angles.Y);
    }
}
