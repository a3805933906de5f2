namespace Ferrowind;

/// Explosives are thrown past the weapon in hand.
public sealed partial class WeaponManager
{
    const float SecondsBetweenThrows = 1, SecondsOfThrow = 0.5f;

    [NotCopied] readonly Dictionary<int, double> lastThrows = [];
    double throwsUntil = double.NegativeInfinity;

    /// Whichever weapon is in the hands makes way.
    public bool IsThrowing => Time.Now < throwsUntil;

    /// One has left the hand of the human or of a bot here.
    public event Action<int>? explosiveThrown;

    public void GrenaeButtonPressed() => ThrowExplosive(DataManager.Instance.grenadeId);

    public void SendThrowGrenadeEvent() => Mediator!.SendThrowGrenadeEvent();
    public void SendThrowGrenadeEvent(int explosiveId, Vector3 origin, Vector3 lookDirection) =>
        Mediator!.SendThrowGrenadeEvent(explosiveId, origin, lookDirection);
    public void OnExplosiveThrown(int explosiveId) => explosiveThrown?.Invoke(explosiveId);

    /// Changes nothing: no weapon in hand is thrown.
    public void OnThrowGrenade() { }

    /// Repeats the throw of another computer's player.
    public void OnThrowGrenade(int explosiveId, Vector3 origin, Vector3 lookDirection)
    {
        if (this.RunsHere || currentWeapon == null || Thrower(weaponsThirdPerson, explosiveId) is not { } thrower) return;
        (thrower.origin, thrower.lookDirection) = (origin, lookDirection);
        Routines.Run(ShowThrow(thrower), Life.UntilDestroyed, Object);
    }

    /// What another computer's player has thrown or shot has burst there.
    public void OnBurst(int weaponId, Vector3 place)
    {
        if (this.RunsHere || !float.IsFinite(place.LengthSquared())) return;
        if (!Projectile.BurstAt(place, playerManager, weaponId)) Thrower(weaponsThirdPerson, weaponId)?.BurstWhenThrown(place);
    }

    /// Not more than one of a kind each second.
    public void ThrowExplosive(int explosiveId)
    {
        if (currentWeapon == null || !_isAlive || Time.Now <= lastThrows.GetValueOrDefault(explosiveId) + SecondsBetweenThrows) return;
        if (Thrower(currentWeapon.characterType == CharacterType.FPS ? weapons : weaponsThirdPerson, explosiveId) is not { } thrower) return;
        lastThrows[explosiveId] = Time.Now;
        Routines.Run(ShowThrow(thrower), Life.UntilDestroyed, Object);
    }

    static throwgrenade? Thrower(Dictionary<int, WeaponCommonProperties> models, int explosiveId) =>
        models.TryGetValue(explosiveId, out var model) ? model.Object.Get<throwgrenade>() : null;

    IEnumerator<Wait> ShowThrow(throwgrenade thrower)
    {
        throwsUntil = Time.Now + SecondsOfThrow;
        thrower.Object.Active = true;
        playerManager.playerViewManager.thirdPersonAnimationController.Live()?.SetTrigger(Constants.GrenadeThrowTrigger);
        thrower.throwstuff();
        yield return Wait.Seconds(SecondsOfThrow);
        thrower.Object.Active = false;
    }
}
