namespace Ferrowind;

/// A lent gun doesn't count.
public sealed class GunUnlockTask : MissionTasksCommon
{
    int _gunId;

    public override void Initialize(int index, float requiredValue, TaskCompletionRules rule, int requiredGunId, int inRounds)
    {
        _gunId = requiredGunId;
        base.Initialize(index, requiredValue, rule, requiredGunId, inRounds);
        if (GunTrade.Owns(_gunId) && !Profile.RentgunsList.Contains(_gunId)) GunUnlocked(_gunId);
    }

    public override void RegisterMethods() => Hub.gunSelectScript.gunUnlocked += GunUnlocked;
    public override void DeregisterMethods() => Hub.gunSelectScript.gunUnlocked -= GunUnlocked;

    void GunUnlocked(int gunId)
    {
        if (gunId == _gunId) Report(1, isDone: true);
    }
}
