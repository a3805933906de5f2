using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Audio;

/// Makes the voices heard; absent in a run without a window or without a sound card.
interface ISoundDevice : IDisposable
{
    /// Reads a sound beside the game, so that it is there when it is needed.
    void Prepare(AudioClip clip);

    /// Once a frame: all that is to be heard now.
    void Play(IReadOnlyList<Voice> voices);
}
