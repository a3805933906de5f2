namespace Ferrowind;

/// Knows how far the training has come, and hears what its player aims at.
public sealed class TutorialManager : Component
{
    const int AimsAtBarrel = 1, AimsAtEnemy = 4;

    static readonly WorldValue<TutorialManager?> instance = new();

    public TutorialGamePlay tutorialGamePlay = null!;

    /// Counts every step that was asked for, also one that had been taken before.
    public int tutorialStepNumber;

    public static TutorialManager? Instance => instance.Value;

    protected override void OnCreate() => instance.Value ??= this;

    /// None: something stands in the cross-hair that wants to be aimed at, but is no player.
    public void PlayerAimCallback(PlayerManager? targetPlayer)
    {
        if (tutorialStepNumber == AimsAtBarrel) tutorialGamePlay.AimedAtBarrel();
        else if (tutorialStepNumber == AimsAtEnemy && targetPlayer != null && targetPlayer == tutorialGamePlay.targetPlayer[0]) tutorialGamePlay.AimedAtEnemy();
    }
}
