namespace Ferrowind;

public sealed class GunUpgradeTask : MissionTasksCommon
{
    int _gunId, _requiredUpgradeLevel;
    TaskCompletionRules completionRule;

    public override void Initialize(int index, float requiredValue, TaskCompletionRules rule, int requiredGunId, int inRounds)
    {
        (_gunId, _requiredUpgradeLevel, completionRule) = (requiredGunId, (int)requiredValue, rule);
        base.Initialize(index, requiredValue, rule, requiredGunId, inRounds);
        if (!Profile.upgradeLevel.Contains(_gunId) || Profile.upgradeLevel[_gunId] < _requiredUpgradeLevel) return;
        DeregisterMethods();
        GunUpgraded(_gunId, _requiredUpgradeLevel);
    }

    public override void RegisterMethods() => GunTrade.Upgraded += GunUpgraded;
    public override void DeregisterMethods() => GunTrade.Upgraded -= GunUpgraded;

    void GunUpgraded(int gunId, int upgradeLevel)
    {
        if (gunId == _gunId && upgradeLevel >= _requiredUpgradeLevel)
            Report(upgradeLevel, MissionsManager.IsConditionSatisfied(completionRule, upgradeLevel, _requiredUpgradeLevel));
    }
}
