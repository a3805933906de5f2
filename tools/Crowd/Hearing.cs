namespace Ferrowind.Crowd;

/// Notices when a message of somebody else is missing: they carry numbers.
sealed class Hearing
{
    readonly Dictionary<int, int> last = [];

    public void Forget() => last.Clear();
    public void Forget(int sender) => last.Remove(sender);

    /// So many are missing before this one. Negative: it was believed to be.
    public int Missing(int sender, int number)
    {
        int missing = last.TryGetValue(sender, out int before) ? number - before - 1 : 0;
        if (missing < 0) return -1;
        last[sender] = number;
        return missing;
    }
}
