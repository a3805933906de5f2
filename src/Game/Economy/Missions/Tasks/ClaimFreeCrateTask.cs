namespace Ferrowind;

public sealed class ClaimFreeCrateTask : MissionTasksCommon
{
    public override void RegisterMethods() => Hub.cratePanelScript.freeCrateClaimed += FreeCrateClaimed;
    public override void DeregisterMethods() => Hub.cratePanelScript.freeCrateClaimed -= FreeCrateClaimed;

    void FreeCrateClaimed() => Report(1, isDone: true);
}
