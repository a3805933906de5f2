namespace Ferrowind;

/// Hides its object some seconds after it was shown.
public sealed class GunPickupObjectHandle : Component
{
    public float onTimeValue = 5;

    protected override void OnEnable() => RunHere(Hide());

    IEnumerator<Wait> Hide()
    {
        yield return Wait.Seconds(onTimeValue);
        Object.Active = false;
    }
}
