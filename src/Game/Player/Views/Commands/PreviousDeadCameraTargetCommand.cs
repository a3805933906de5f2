namespace Ferrowind;

public sealed class PreviousDeadCameraTargetCommand : ICommand
{
    public void Execute() => SpectatorStep.Take(cameras => cameras.GotoPreviousSpectatorTarget());
}
