namespace Ferrowind;

public sealed partial class PlayerHealth
{
    const float SecondsUntilSet = 0.5f, PointsThen = 100;

    /// Tells nobody.
    public IEnumerator<Wait> SetHealthAfterSomeTime()
    {
        yield return Wait.Seconds(SecondsUntilSet);
        _health = PointsThen;
    }
}
