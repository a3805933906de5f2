/*
 * Respawns the local player through the running GameManager; without one nothing happens.
 */
namespace Ferrowind;

public sealed class LocalPlayerRespawnerCommand : ICommand
{
    public void Execute() => GameManager.Instance?.LocalPlayer.Live()?.RespawnPlayer();
}
