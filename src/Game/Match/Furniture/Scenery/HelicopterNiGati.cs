namespace Ferrowind;

/// A bombing run: it hangs still for a moment, then crosses the map.
public sealed class HelicopterNiGati : MonobehaviorBase
{
    const float BombInterval = 0.5f, LastBomb = 11, Departure = 3, WholeFlight = 21.5f;

    /// Its speed in units a second.
    public int helicopterNiGati = 100;
    public SceneObject explosive = null!;
    public Transform spawnPosition = null!;

    float t, missed;
    double begun;

    /// For who comes when it has been there for so many seconds already.
    public void CatchUp(float seconds)
    {
        missed = seconds;
        t = MathF.Ceiling(seconds / BombInterval) * BombInterval;
        Transform.Position -= Transform.Right * (helicopterNiGati * MathF.Max(0, seconds - Departure));
    }

    protected override void OnStart() => Routines.Run(Bomb(), Life.UntilDestroyed, Object);

    protected override void OnFrame()
    {
        if (t >= Departure) Transform.Position -= Transform.Right * (helicopterNiGati * Time.Delta);
    }

    IEnumerator<Wait> Bomb()
    {
        begun = Time.Now - missed;
        if (t > missed) yield return Until(t);
        while (t <= LastBomb)
        {
            Pools[Constants.BulletPoolName].Spawn(explosive, spawnPosition.Position, spawnPosition.Rotation);
            yield return Until(t + BombInterval);
            t += BombInterval;
        }
        yield return Until(WholeFlight);
        Object.Active = false;
    }

    /// By the whole flight's time: however slow the pictures are, no bomb falls later than in other games.
    Wait Until(float seconds) => Wait.UntilTime(begun + seconds);
}
