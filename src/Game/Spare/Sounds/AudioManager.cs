/*
 * Hands the pause flag on to Audio.PauseAll and keeps no state.
 */
namespace Ferrowind;

public sealed partial class AudioManager
{
    public void PauseAllAudio(bool pause) => Audio.PauseAll(pause);
}
