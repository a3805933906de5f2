namespace Ferrowind;

/// Is heard once, when it appears.
public sealed class playrandomsound : MonobehaviorBase
{
    public AudioClip[] Sounds = [];

    protected override void OnStart()
    {
        if (CachedAudioSource is { } myaudio) RandomClip.Play(myaudio, Sounds, once: true);
    }
}
