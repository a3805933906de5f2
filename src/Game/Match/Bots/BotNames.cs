namespace Ferrowind;

/// How bots are called. Frequent names stand in the list several times.
public sealed class BotNames
{
    static readonly WorldValue<BotNames> instance = new(() => DataTable.Read<BotNames>("botnames", table => table.names));

    public List<string> names = [];

    public static List<string> All => instance.Value.names;
}
