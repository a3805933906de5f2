namespace Ferrowind;

public sealed class waitAndDestroy : Component
{
    public float waitTime = 5;

    protected override void OnStart() => Object.Destroy(waitTime);
}
