namespace Ferrowind.Rooms;

/// Who finds no room is about to create one. As many others as fit into it wait for that, or friends who click together would play alone.
sealed class ExpectedRooms
{
    const int CreationLasts = 1000;

    readonly List<(string Kind, Guest Creator, long Until)> creators = [];
    readonly List<Search> waiting = [];

    /// True for who has to create a room himself.
    public bool IsUpTo(Search search, long now)
    {
        creators.RemoveAll(c => IsOver(c, now));
        if (now < search.Until && waiting.Count(s => s.Kind == search.Kind) < SeatsToCome(search))
        {
            Wait(search);
            return false;
        }
        creators.Add((search.Kind, search.Guest, now + CreationLasts));
        return true;
    }

    /// From now on nobody expects him to create one.
    public void Wait(Search search)
    {
        creators.RemoveAll(c => c.Creator == search.Guest);
        waiting.Add(search);
    }

    /// The first who waited for a room like this one and may look again.
    public IReadOnlyList<Search> Offered(string kind, int seats) => Take(waiting.Where(search => search.Kind == kind).Take(seats));

    /// Those who have waited long enough, or for somebody who created nothing.
    public IReadOnlyList<Search> Overdue(long now)
    {
        if (waiting.Count == 0) return [];
        creators.RemoveAll(c => IsOver(c, now));
        var tooMany = waiting.GroupBy(search => search.Kind).SelectMany(group => group.Skip(SeatsToCome(group.First())));
        return Take(waiting.Where(search => now >= search.Until).Union(tooMany));
    }

    int SeatsToCome(Search search) => creators.Count(c => c.Kind == search.Kind) * (search.Maximum - 1);

    static bool IsOver((string Kind, Guest Creator, long Until) creation, long now) =>
        creation.Creator.IsGone || creation.Creator.Room != null || now >= creation.Until;

    List<Search> Take(IEnumerable<Search> which)
    {
        var taken = which.ToList();
        waiting.RemoveAll(taken.Contains);
        return taken;
    }
}
