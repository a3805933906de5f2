namespace Ferrowind;

public sealed partial class WeaponSetManager
{
    /// Whoever asks next gets a new one, to which nobody listens yet.
    public void Destroy() => _instance.Value = new();
}
