/*
 * Flips the audio setting, so a second press undoes the first.
 */
namespace Ferrowind;

public sealed partial class StartScreenUIManager
{
    public void EnableAudio() => AudioManager.Instance.enableAudio = !AudioManager.Instance.enableAudio;
}
