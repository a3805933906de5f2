namespace Ferrowind;

/// With whatever weapon.
public sealed class HeadshotTask : CountingTask
{
    public override void RegisterMethods() => Player.killedWithHeadshot += OnHeadShot;
    public override void DeregisterMethods() => Player.killedWithHeadshot -= OnHeadShot;

    void OnHeadShot(int weaponId) => Add();
}
