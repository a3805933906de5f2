namespace Ferrowind;

public interface IPlayerAnimationControllerParticipant : IPlayerParticipant
{
    PlayerAnimationControllerMediator? Mediator { get; set; }

    void SendAnimationParametersClientMethod(float horizontal, float vertical);
    void ChangeAnimationClientMethod(string trigger);
    void SetReceivedAnimationParameterValues(float horizontal, float vertical);
    void ChangeAnimation(string trigger);
}
