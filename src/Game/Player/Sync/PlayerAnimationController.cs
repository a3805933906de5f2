namespace Ferrowind;

/// Lets the copies of a player on other computers do with their weapons what he does with his.
public sealed partial class PlayerAnimationController : MonobehaviorBase, IPlayerAnimationControllerParticipant
{
    const int ChestLayer = 1;

    public PlayerManager playerManager = null!;

    bool _isLocomotionAnimationSet, _isIdleAnimationSet;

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

    public void SetAnimationParameters(float horizontal, float vertical)
    {
        CurrentAnimator?.SetFloat(Constants.YFloatId, vertical);
        CurrentAnimator?.SetFloat(Constants.XFloatId, horizontal);
    }

    /// How a body without a ragdoll dies.
    public void StartDeadAnimation()
    {
        SetAnimationLayerWeight(ChestLayer, 0);
        CurrentAnimator?.SetTrigger(Constants.DeadTrigger);
    }

    public void StopAnimation()
    {
        if (CurrentAnimator is { } figure) figure.Speed = 0;
    }

    public void ResetAnimations()
    {
        if (CurrentAnimator is not { } figure) return;
        figure.Speed = 1;
        SetAnimationLayerWeight(ChestLayer, 1);
        _isLocomotionAnimationSet = _isIdleAnimationSet = false;
        figure.Rebind();
    }

    public void SetAnimationLayerWeight(int layer, float weight)
    {
        if (CurrentAnimator is { Object.ActiveInHierarchy: true } figure) figure.SetLayerWeight(layer, weight);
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
