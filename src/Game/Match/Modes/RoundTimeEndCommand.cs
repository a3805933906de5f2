namespace Ferrowind;

/// Asks for the end of the round when its time is up.
public sealed class RoundTimeEndCommand : ICommand
{
    public void Execute()
    {
        if (GameManager.Instance is { } match && match.LocalPlayer != null) match.RpcRedirectToGameRestart();
    }
}
