namespace Ferrowind;

/// A bombing run: it hangs still for a moment, then crosses the map.
public sealed class HelicopterNiGati : MonobehaviorBase
{
    const float BombInterval = 0.5f, LastBomb = 11, Departure = 3, SecondsToLeave = 10;

    /// Its speed in units a second.
    public int helicopterNiGati = 100;
    public SceneObject explosive = null!;
    public Transform spawnPosition = null!;

    float t;

    protected override void OnStart() => Routines.Run(Bomb(), Life.UntilDestroyed, Object);

    protected override void OnFrame()
    {
        if (t >= Departure) Transform.Position -= Transform.Right * (helicopterNiGati * Time.Delta);
    }

    IEnumerator<Wait> Bomb()
    {
        for (; t <= LastBomb; t += BombInterval)
        {
            Pools[Constants.BulletPoolName].Spawn(explosive, spawnPosition.Position, spawnPosition.Rotation);
            yield return Wait.Seconds(BombInterval);
        }
        yield return Wait.Seconds(SecondsToLeave);
        Object.Active = false;
    }
}
