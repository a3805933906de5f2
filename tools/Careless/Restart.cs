using System.Text.Json.Nodes;

namespace Ferrowind.Careless;

/// A game is closed and opened again: all that the player had must still be there.
static class Restart
{
    /// What a new day changes by right isn't looked at.
    public static void Take(Life life, int player, int hours = 0)
    {
        var seat = life.Seats[player];
        if (!seat.HasProfile) return;
        string seen = $"closed at {seat.Sight}";
        var (had, now) = (seat.Record(), seat.World.Time.UtcNow);
        var saved = had;
        seat.World.Closing += () => saved = seat.Record(); // what was due to him is paid when he goes
        seat.Dispose();
        life.TakeErrors(seat);
        Compare("lost by closing", had, saved, mayGain: true);

        var next = life.Reopen(player, now.AddHours(hours));
        if (!next.HasProfile)
        {
            life.Blame("doesn't start again", seen);
            return;
        }
        if (hours == 0) Compare("not kept", saved, next.Record(), mayGain: false);
        life.AwaitMenu([next]);
        if (next.Sight.HasMenus) next.CountMoney();

        void Compare(string fault, JsonNode before, JsonNode after, bool mayGain)
        {
            var changes = Differences(before, after).Where(each => !mayGain || !IsGain(each.Before, each.After)).ToList();
            if (mayGain && IsGain($"{before["Level"]}", $"{after["Level"]}")) changes.RemoveAll(each => each.Path == "/Experience"); // the new level took it
            if (changes.Count == 0) return;
            string details = string.Join(", ", changes.Select(each => $"{each.Path}: {each.Before} became {each.After}"));
            life.Blame($"{fault}: {string.Join(", ", changes.Select(each => each.Path.Split('/')[1]).Distinct())}", $"{details}; {seen}");
        }
    }

    /// He has answered the question whether he wants to go.
    public static void TakeWhoQuit(Life life)
    {
        for (int i = 0; i < life.Seats.Count; i++)
            if (life.Seats[i] is { IsOpen: true, World.Device.IsQuitting: true }) Take(life, i);
    }

    static IEnumerable<(string Path, string Before, string After)> Differences(JsonNode before, JsonNode after)
    {
        Dictionary<string, string> had = [], has = [];
        Flatten(before, "", had);
        Flatten(after, "", has);
        return from path in had.Keys.Union(has.Keys)
            let change = (path, Before: had.GetValueOrDefault(path, "none"), After: has.GetValueOrDefault(path, "none"))
            where change.Before != change.After
            select change;
    }

    static bool IsGain(string before, string after) => before == "none" || int.TryParse(before, out int had) && int.TryParse(after, out int has) && has > had;

    static void Flatten(JsonNode? node, string path, Dictionary<string, string> to)
    {
        if (node is JsonObject fields)
            foreach (var (name, value) in fields) Flatten(value, $"{path}/{name}", to);
        else if (node is JsonArray list)
            for (int i = 0; i < list.Count; i++) Flatten(list[i], $"{path}/{(list[i] is JsonObject entry && entry["key"] is { } key ? key : i)}", to);
        else to[path] = node?.ToJsonString() ?? "null";
    }
}
