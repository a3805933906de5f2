namespace Ferrowind;

/// Picks sounds so that none is heard twice in a row.
static class RandomClip
{
    const float LowestPitch = 0.9f, PitchSpread = 0.1f;

    /// Slot 0 holds the one that was played last.
    public static void Play(AudioSource source, AudioClip[] clips, bool once)
    {
        if (clips.Length == 0) return;
        int next = clips.Length == 1 ? 0 : World.Current.Random.Range(1, clips.Length);
        source.Clip = clips[next];
        source.Pitch = LowestPitch + PitchSpread * World.Current.Random.Range(0f, 1f);
        if (once) source.PlayOnce(source.Clip);
        else source.Play();
        (clips[0], clips[next]) = (clips[next], clips[0]);
    }
}
