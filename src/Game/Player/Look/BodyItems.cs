namespace Ferrowind;

/// Which parts the bodies of soldiers have.
public sealed class BodyItems
{
    public List<ItemRow> bodyItems = [];
    public PropackRow propack = new();

    public sealed class ItemRow
    {
        public int itemId, body;
        public string part = "";
        public string[] texturePrefix = [];
    }

    /// Worn over the body while the pro pack runs.
    public sealed class PropackRow
    {
        public List<string> replacement = [];
    }

    public static BodyItems Table => DataTable.Read<BodyItems>("characters", table => table.bodyItems);

    /// The parts of a model of that body. What only the pro pack shows is put away.
    public static List<PlayerItem> Of(SceneObject model, int body)
    {
        foreach (var part in OnlyWithPropack(model)) part.Active = false;
        var parts = model.GetAllBelow<SkinnedMeshRenderer>(hidden: true).ToDictionary(part => part.Object.Name);
        return [.. Table.bodyItems.Where(row => row.body == body && parts.ContainsKey(row.part))
            .Select(row => new PlayerItem(row.itemId, parts[row.part], row.texturePrefix[0]))];
    }

    public static List<SceneObject> OnlyWithPropack(SceneObject model)
    {
        var gear = Table.propack.replacement;
        return [.. model.GetAllBelow<Transform>(hidden: true).Select(part => part.Object).Where(part => gear.Contains(part.Name))];
    }
}
