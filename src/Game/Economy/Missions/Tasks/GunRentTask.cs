namespace Ferrowind;

/// Buying the gun does, too, and whoever has it already is done.
public sealed class GunRentTask : MissionTasksCommon
{
    int _gunId;

    public override void Initialize(int index, float requiredValue, TaskCompletionRules rule, int requiredGunId, int inRounds)
    {
        _gunId = requiredGunId;
        base.Initialize(index, requiredValue, rule, requiredGunId, inRounds);
        if (GunTrade.Owns(_gunId)) GunRented(_gunId);
    }

    public override void RegisterMethods()
    {
        Hub.gunSelectScript.gunRented += GunRented;
        Hub.gunSelectScript.gunUnlocked += GunRented;
    }

    public override void DeregisterMethods()
    {
        Hub.gunSelectScript.gunRented -= GunRented;
        Hub.gunSelectScript.gunUnlocked -= GunRented;
    }

    void GunRented(int gunId)
    {
        if (gunId == _gunId) Report(1, isDone: true);
    }
}
