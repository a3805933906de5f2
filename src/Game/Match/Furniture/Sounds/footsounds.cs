namespace Ferrowind;

/// Sounds when somebody steps on it or something falls on it; never the same sound twice in a row.
public sealed class footsounds : Component
{
    public AudioSource myaudio = null!;
    public AudioClip[] Sounds = [];

    protected override void OnContact(Contact contact) => Sound();

    /// Who walks makes no contacts.
    protected override void OnTriggerEnter(Collider other) => Sound();

    void Sound()
    {
        if (!myaudio.IsPlaying && Sounds.Length > 1) RandomClip.Play(myaudio, Sounds, once: true);
    }
}
