namespace Ferrowind;

/// Offline nobody else needs to see what a player's weapon does.
public sealed class PlayerAnimationControllerMediator : PlayerFeatureMediator<IPlayerAnimationControllerParticipant>
{
    PlayerAnimationControllerMediator(IPlayerAnimationControllerParticipant feature) : base(feature) { }

    public static PlayerAnimationControllerMediator CreateInstance(IPlayerAnimationControllerParticipant controller) => new(controller);

    public void SendAnimationParametersClientMethod(float horizontal, float vertical) => Twin?.SendAnimationParametersClientMethod(horizontal, vertical);
    public void ChangeAnimationClientMethod(string trigger) => Twin?.ChangeAnimationClientMethod(trigger);
    public void SetReceivedAnimationParameterValues(float horizontal, float vertical) => Feature.SetReceivedAnimationParameterValues(horizontal, vertical);
    public void ChangeAnimation(string trigger) => Feature.ChangeAnimation(trigger);

    protected override void Join(IPlayerAnimationControllerParticipant participant) => participant.Mediator = this;
}
