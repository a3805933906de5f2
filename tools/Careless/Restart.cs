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
        var (had, seen, wasInMatch, now) = (seat.Record(), $"{seat.Sight}", seat.Sight.IsInMatch, seat.World.Time.UtcNow);
        seat.Dispose();
        life.TakeErrors(seat);

        seat = life.Reopen(player, now.AddHours(hours));
        if (!seat.HasProfile)
        {
            life.Blame("doesn't start again", $"closed at {seen}");
            return;
        }
        if (hours == 0 && Differences(had, seat.Record()) is { Count: > 0 } lost)
            life.Blame($"{(wasInMatch ? "closed in a match: " : "")}not kept: {string.Join(", ", lost.Select(each => each.Name).Distinct())}",
                $"{string.Join(", ", lost.Select(each => each.Change))}; closed at {seen}");
        life.AwaitMenu([seat]);
        if (seat.Sight.HasMenus) seat.CountMoney();
    }

    /// He has answered the question whether he wants to go.
    public static void TakeWhoQuit(Life life)
    {
        for (int i = 0; i < life.Seats.Count; i++)
            if (life.Seats[i] is { IsOpen: true, World.Device.IsQuitting: true }) Take(life, i);
    }

    static List<(string Name, string Change)> Differences(JsonNode before, JsonNode after)
    {
        Dictionary<string, string> had = [], has = [];
        Flatten(before, "", had);
        Flatten(after, "", has);
        return [.. from path in had.Keys.Union(has.Keys)
            let values = (Before: had.GetValueOrDefault(path, "none"), After: has.GetValueOrDefault(path, "none"))
            where values.Before != values.After && !IsGain(values.Before, values.After)
            select (path.Split('/')[1], $"{path}: {values.Before} became {values.After}")];
    }

    /// What was due to him is paid when he goes.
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
