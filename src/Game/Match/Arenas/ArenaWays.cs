namespace Ferrowind;

/// Finds out where one can walk and climb in an arena.
sealed class ArenaWays : Component
{
    const float Beyond = 2, Deepest = 4;

    public Vector3 size;

    /// Foot and head of each.
    public List<(Vector3 Foot, Vector3 Head)> ladders = [];

    /// The ways up and down towers.
    public List<(Vector3 Entry, Vector3 Arrival)> passages = [];

    protected override void OnStart()
    {
        var half = new Vector3(size.X / 2 + Beyond, 0, size.Y / 2 + Beyond);
        World.Navigation.Build(new(-half - new Vector3(0, Deepest, 0), half + new Vector3(0, size.Z + Beyond, 0)), 1 << Object.Layer);
        foreach (var (foot, head) in ladders) World.Navigation.Link(foot, head, CrossingKind.Ladder);
        foreach (var (entry, arrival) in passages) World.Navigation.Link(entry, arrival, CrossingKind.Passage);
    }
}
