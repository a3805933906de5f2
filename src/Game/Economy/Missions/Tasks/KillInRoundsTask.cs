namespace Ferrowind;

/// So many kills within so many rounds, else one begins again. The rounds are counted across matches.
public sealed class KillInRoundsTask : CountingTask
{
    int completeInRounds, rounds;

    public override void Initialize(int index, float requiredValue, TaskCompletionRules rule, int requiredGunId, int inRounds)
    {
        completeInRounds = inRounds;
        rounds = MissionSaves.Rounds((int)requiredValue, inRounds);
        base.Initialize(index, requiredValue, rule, requiredGunId, inRounds);
    }

    public override void RegisterMethods()
    {
        Player.killedEnemy += OnKilledEnemy;
        Match.roundLimitReached += OnRoundCompleted;
    }

    public override void DeregisterMethods()
    {
        Player.killedEnemy -= OnKilledEnemy;
        Match.roundLimitReached -= OnRoundCompleted;
    }

    void OnKilledEnemy()
    {
        Add();
        if (IsReached) MissionSaves.ForgetRounds(Required, completeInRounds);
    }

    void OnRoundCompleted()
    {
        if (++rounds >= completeInRounds)
        {
            rounds = Count = 0;
            Report(0, isDone: false);
        }
        MissionSaves.SaveRounds(Required, completeInRounds, rounds);
    }
}
