namespace Ferrowind;

/// What the framework asks of every kind of weapon.
public interface IWeaponFunctions
{
    /// Wishes for the coming frame; the kind clears them.
    bool FireInput { get; set; }
    bool ReloadInput { get; set; }
    bool AimInput { get; set; }

    /// Out of the way, while the hands throw something.
    bool Retract { get; }
    bool CanAim { get; }

    /// Acts by itself; otherwise it only repeats what its owner did elsewhere.
    bool HasAuthorityToUse { get; set; }

    Transform? Muzzle { get; }
    string FireSound { get; }
    float FireAnimSpeed { get; }
    float SpreadNormal { get; }
    float SpreadAim { get; }
    Vector3 NormalPosition { get; }
    Vector3 AimPosition { get; }
    Vector3 RetractPos { get; }

    /// Whether the player needs buttons for it.
    bool UsesAim { get; }
    bool UsesReload { get; }
    bool UsesGrip { get; }

    /// What it would strike now, with this in the cross-hair.
    Collider? Meets(in Hit aimed);

    void fire();
    void reload();

    /// Takes the parts of its model.
    void SetReferences(GunData gun);

    /// Brought up, and put away.
    void doNormal();
    void doRetract(float seconds);

    /// Whatever the hands were doing with it has ended half-way.
    void Interrupt();
}
