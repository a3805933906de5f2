namespace Ferrowind;

public sealed class NextDeadCameraTargetCommand : ICommand
{
    public void Execute() => SpectatorStep.Take(cameras => cameras.GotoNextSpectatorTarget());
}
