namespace Ferrowind;

/// Something to be done once about one gun. Whoever has done it before is done at once.
public abstract class GunTask : MissionTasksCommon
{
    int _gunId;

    public override void Initialize(int index, float requiredValue, TaskCompletionRules rule, int requiredGunId, int inRounds)
    {
        _gunId = requiredGunId;
        base.Initialize(index, requiredValue, rule, requiredGunId, inRounds);
        if (IsDoneFor(_gunId)) OnGun(_gunId);
    }

    protected abstract bool IsDoneFor(int gunId);

    protected void OnGun(int gunId)
    {
        if (gunId == _gunId) Report(1, isDone: true);
    }
}
