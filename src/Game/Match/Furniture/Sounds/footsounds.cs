namespace Ferrowind;

/// Sounds when somebody steps on it or something falls on it; never the same sound twice in a row.
public sealed class footsounds : Component
{
    const float LowestPitch = 0.9f, Pitches = 0.1f;

    public AudioSource myaudio = null!;
    public AudioClip[] Sounds = [];

    protected override void OnContact(Contact contact) => Sound();

    /// Who walks makes no contacts.
    protected override void OnTriggerEnter(Collider other) => Sound();

    void Sound()
    {
        if (myaudio.IsPlaying || Sounds.Length < 2) return;
        int chosen = World.Random.Range(1, Sounds.Length);
        myaudio.Pitch = LowestPitch + Pitches * World.Random.Range(0f, 1f);
        myaudio.PlayOnce(Sounds[chosen]);
        (Sounds[0], Sounds[chosen]) = (Sounds[chosen], Sounds[0]);
    }
}
