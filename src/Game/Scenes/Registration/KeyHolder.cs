namespace Ferrowind;

/// Which keys press which controls.
public sealed class KeyHolder
{
    const string FreeCursor = "FreeCursor";

    public List<KeyRow> inputs = [], controls = [];
    public KeyRow freeCursor = new();

    public static KeyHolder Table => DataTable.Read<KeyHolder>("input", table => table.inputs, table => table.controls);

    public static void Bind(InputMap input)
    {
        var table = Table;
        foreach (var row in table.inputs) Bind(input, row.name, row);
        foreach (var row in table.controls)
            foreach (string control in row.control.Split(", ")) Bind(input, control, row);
        Bind(input, FreeCursor, table.freeCursor);
    }

    /// The mouse itself needs no binding: look areas follow it.
    static void Bind(InputMap input, string name, KeyRow row) =>
        input.Bind(name, [.. row.keys.Select(KeyNames.Parse).Where(key => key != Key.None)]);
}

public sealed class KeyRow
{
    /// What the game asks for; or the element that the keys press.
    public string name = "", control = "";

    /// For an axis backwards, forwards.
    public string[] keys = [];
}
