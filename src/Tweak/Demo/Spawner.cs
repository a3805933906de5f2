namespace Ostrikan;

/// Makes a copy of something again and again.
public sealed class Spawner : Component
{
    /// Seconds. A copy lasts for half of them.
    public float repeatSpawn = 1;

    public Transform spawnPoint = null!;
    public SceneObject template = null!;

    protected override void OnStart() => RunHere(Repeat());

    public void RepeatSpawn()
    {
        var copy = template.Copy(spawnPoint.Position);
        copy.Active = true;
        copy.Destroy(repeatSpawn * 0.5f);
    }

    IEnumerator<Wait> Repeat()
    {
        while (true)
        {
            RepeatSpawn();
            yield return Wait.Seconds(repeatSpawn);
        }
    }
}
