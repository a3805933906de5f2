namespace Ferrowind.Tools;

/// A number of the game that one turns up and down. When the game itself gives it another value, that is the usual one from then on.
sealed class Knob(Component owner, Func<float> read, Action<float> write)
{
    float usual, given = float.NaN;

    public void Turn(float times)
    {
        if (owner.IsDestroyed) return;
        if (read() != given) usual = read();
        if (usual * times != read()) write(usual * times);
        given = read();
    }
}
