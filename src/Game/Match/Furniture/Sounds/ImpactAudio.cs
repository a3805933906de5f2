namespace Ferrowind;

/// Sounds when it hits something.
public sealed class ImpactAudio : MonobehaviorBase
{
    const float LoudEnough = 2;

    public AudioClip[] impactSounds = [];

    protected override void OnContact(Contact contact)
    {
        if (contact.Speed > LoudEnough && CachedAudioSource is { IsPlaying: false } myaudio) RandomClip.Play(myaudio, impactSounds, once: true);
    }
}
