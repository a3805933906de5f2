namespace Ferrowind.Rooms.Tests;

/// Grants a name when the test says so, and answers nothing else.
sealed class SlowDirectory : IRoomDirectory
{
    readonly TaskCompletionSource<bool> claim = new();

    public List<string> Forgotten { get; } = [];

    public void Grant() => claim.SetResult(true);

    public Task<bool> Claim(string room) => claim.Task;
    public Task Tell(string room, string kind, bool isOffered) => new TaskCompletionSource().Task;
    public Task<string?> Find(string room) => new TaskCompletionSource<string?>().Task;
    public Task<(string Room, string Address)?> FindOffered(string kind) => new TaskCompletionSource<(string, string)?>().Task;

    public Task Forget(string room, string kind)
    {
        Forgotten.Add(room);
        return new TaskCompletionSource().Task;
    }
}
