namespace Ferrowind;

/// What a player's weapon does in his hands. On the local network every copy may say it and all hear it; the feature leaves out its own.
public abstract class PlayerAnimationControllerBinding : PlayerBinding, IPlayerAnimationControllerParticipant
{
    [field: NotCopied] public PlayerAnimationControllerMediator? Mediator { get; set; }

    public void SendAnimationParametersClientMethod(float horizontal, float vertical) => Send(SetReceivedAnimationParameterValues, horizontal, vertical);
    public void ChangeAnimationClientMethod(string trigger) => Send(ChangeAnimation, trigger);

    [Lan("CmdSendAnimationParameters", "EventAnimationValuesChanged", By = By.Anybody, To = To.All)]
    [Room]
    public void SetReceivedAnimationParameterValues(float horizontal, float vertical) => Mediator?.SetReceivedAnimationParameterValues(horizontal, vertical);

    [Lan("CmdChangeAnimation", "EventanimationChanged", By = By.Anybody, To = To.All)]
    [Room]
    public void ChangeAnimation(string trigger) => Mediator?.ChangeAnimation(trigger);
}

public sealed class PlayerAnimationControllerUnet : PlayerAnimationControllerBinding, ILanBehaviour;

public sealed class PlayerAnimationControllerPhoton : PlayerAnimationControllerBinding, IRoomBehaviour;
