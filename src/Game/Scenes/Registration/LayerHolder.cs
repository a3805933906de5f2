namespace Ferrowind;

/// Which layers there are, what touches what, and what rays meet.
public sealed class LayerHolder
{
    static readonly WorldValue<LayerHolder> instance = new(() => DataTable.Read<LayerHolder>("layers", table => table.layers));

    public List<LayerRow> layers = [];

    /// By the names of both; who isn't listed touches nothing.
    public Dictionary<string, string[]> contacts = [];

    /// By the purpose of the ray.
    public Dictionary<string, string[]> rayMasks = [];

    public static LayerHolder Instance => instance.Value;

    public static void Define(LayerTable table)
    {
        foreach (var layer in Instance.layers) table.Define(layer.number, layer.name);
        for (int a = 0; a < LayerTable.Count; a++)
            for (int b = 0; b < LayerTable.Count; b++)
                table.Meet(a, b, Instance.contacts.GetValueOrDefault(table.Name(a), []).Contains(table.Name(b)));
    }

    /// What a ray for this purpose meets, such as "hitTest" or "botSight".
    public static int RayMask(string purpose) => World.Current.Layers.Mask(Instance.rayMasks[purpose]);
}

public sealed class LayerRow
{
    public int number;
    public string name = "";
}
