namespace Ferrowind;

/// Its belt shows how few rounds are left. While there are some, a shorter reload is enough.
public class machinegun : Firearm
{
    const int VisibleRounds = 8, FewRounds = 6;

    [NotCopied] readonly List<SceneObject> bullets = [];

    protected override float RoundsArriveAt => 0.35f;
    protected override (string, string) Loading => currentammo is > 0 and <= FewRounds || ammo < FewRounds ? ("fp_reload_short", "reload2Sound") : base.Loading;

    public override void SetReferences(GunData gun)
    {
        base.SetReferences(gun);
        for (int i = 1; i <= VisibleRounds; i++)
            if (gun.Part($"bullet{i}") is { } bullet) bullets.Add(bullet.Object);
    }

    protected override void Step()
    {
        for (int i = 0; i < bullets.Count; i++) bullets[i].Active = currentammo > 0 && i <= currentammo;
        base.Step();
    }
}

public sealed class machinegunThirdPerson : machinegun;
