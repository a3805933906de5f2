namespace Ferrowind;

/// What was shot to pieces in one game is gone in all games of the match: whoever hits it tells the others how much it has taken so far.
public sealed class BreaksForAll : Component
{
    const int Nobody = 0;

    /// Its number among the things of the arena, the same on every computer.
    public int id { get; private set; }

    float taken;
    bool isTold;

    protected override void OnCreate() => id = ExplosionManager.Instance?.Add(this) ?? 0;

    /// The message of shots, which the thing itself hears, too.
    public void Damage(float amount)
    {
        taken += amount;
        if (!isTold) GameManager.Instance?.LocalPlayer?.SendExplosionHealth(id, (int)taken, Nobody);
    }

    public void Hear(int takenElsewhere)
    {
        if (takenElsewhere <= taken) return;
        isTold = true;
        Object.Send("Damage", takenElsewhere - taken);
        isTold = false;
    }
}
