namespace Ferrowind;

/// Lets the copies of a player on other computers do with their weapons what he does with his.
public sealed class PlayerAnimationController : MonobehaviorBase, IPlayerAnimationControllerParticipant
{
    static readonly int hor = Animator.Id("hor"), ver = Animator.Id("ver");

    public PlayerManager playerManager = null!;

    public bool IsAI { get; set; }
    [field: NotCopied] public PlayerAnimationControllerMediator? Mediator { get; set; }

    /// Of the figure that is shown.
    public Animator? CurrentAnimator => playerManager.playerViewManager is { } views && views.currentActiveCharacter == views.thirdPersonCharacter
        ? views.thirdPersonAnimationController.Live()?.animator
        : playerManager.fpsController.Live()?.weaponanimator;

    protected override void OnCreate() => PlayerAnimationControllerMediator.CreateInstance(this);

    public bool IsLocalPlayer() => Mediator!.IsLocalPlayer();

    /// Only others see it: here the weapon has moved by itself.
    public void TriggerAnimation(string trigger) => ChangeAnimationClientMethod(trigger);

    public void StartReloadingAnimation()
    {
        if (CurrentAnimator != null) TriggerAnimation("Reload");
    }

    public void StartWinningCelebration() => TriggerAnimation("Win");

    public void SetAnimationParameters(float horizontal, float vertical)
    {
        CurrentAnimator?.SetFloat(ver, vertical);
        CurrentAnimator?.SetFloat(hor, horizontal);
    }

    public void SendAnimationParametersClientMethod(float horizontal, float vertical) => Mediator!.SendAnimationParametersClientMethod(horizontal, vertical);
    public void ChangeAnimationClientMethod(string trigger) => Mediator!.ChangeAnimationClientMethod(trigger);

    public void SetReceivedAnimationParameterValues(float horizontal, float vertical)
    {
        if (!IsLocalPlayer()) SetAnimationParameters(horizontal, vertical);
    }

    public void ChangeAnimation(string trigger)
    {
        if (!IsLocalPlayer()) playerManager.weaponManager.TriggerStateChange(trigger);
    }
}
