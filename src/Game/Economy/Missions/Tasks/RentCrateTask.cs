namespace Ferrowind;

/// Who has every gun that could lie in the crate can't open it any more, and is done.
public sealed class RentCrateTask : MissionTasksCommon
{
    public override void Initialize(int index, float requiredValue, TaskCompletionRules rule, int requiredGunId, int inRounds)
    {
        base.Initialize(index, requiredValue, rule, requiredGunId, inRounds);
        OnGunAdded();
    }

    public override void RegisterMethods()
    {
        Hub.cratePanelScript.rentCrateClaimed += RentCrateClaimed;
        GunTrade.Bought += OnGunAdded;
        GunTrade.Lent += OnGunAdded;
    }

    public override void DeregisterMethods()
    {
        Hub.cratePanelScript.rentCrateClaimed -= RentCrateClaimed;
        GunTrade.Bought -= OnGunAdded;
        GunTrade.Lent -= OnGunAdded;
    }

    void RentCrateClaimed() => Report(1, isDone: true);

    void OnGunAdded(int gunId = -1)
    {
        if (DataManager.Instance.rentableGunsFromCrate.TrueForAll(GunTrade.Owns)) RentCrateClaimed();
    }
}
