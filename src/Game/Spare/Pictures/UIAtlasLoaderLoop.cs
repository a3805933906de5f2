namespace Ferrowind;

/// Fills the images of equal rows from atlases as long as the panel shows.
public class UIAtlasLoaderLoop : Component
{
    public List<AtlasContainer> atlases = [];

    /// Its children are the rows.
    public Transform? parent;

    /// The picture of the row itself, and the place of its atlas.
    public string childImageName = "";
    public int panelAtlasIndex;

    public List<IndexImagenamePair> IndexImagenamePairs = [];

    /// With the first and the last row that take their numbered pictures from it.
    public sealed class AtlasContainer(string path, int minIndex, int maxIndex)
    {
        public readonly string atlasPath = path;
        public readonly int minIndex = minIndex, maxIndex = maxIndex;
        public Atlas? panelAtlas;
    }

    /// For the row's child at that index. With the row's number in its name a picture comes from that row's atlas.
    public readonly record struct IndexImagenamePair(int index, string imageName, int panelAtlasIndex = 0, bool appendIndexToName = false);

    public virtual void LoadAtlas()
    {
        foreach (var atlas in atlases) atlas.panelAtlas = AtlasManager.Instance.LoadAtlasAtPath(atlas.atlasPath);
        AssignImages();
    }

    public void UnloadAtlas()
    {
        foreach (var atlas in atlases)
        {
            if (atlas.panelAtlas == null) continue;
            AtlasManager.Instance.RemoveAtlas(atlas.atlasPath);
            atlas.panelAtlas = null;
        }
    }

    public void AssignImages()
    {
        if (atlases.Count == 0 || parent == null) return;
        for (int i = 0; i < parent.Count; i++)
        {
            Assign(parent[i], panelAtlasIndex, childImageName);
            foreach (var pair in IndexImagenamePairs)
            {
                if (pair.appendIndexToName) Assign(parent[i][pair.index], GetAtlasIndex(i), pair.imageName + i);
                else Assign(parent[i][pair.index], pair.panelAtlasIndex, pair.imageName);
            }
        }
    }

    /// The first for rows of which no atlas tells.
    public int GetAtlasIndex(int indexOfChild) =>
        Math.Max(0, atlases.FindIndex(atlas => atlas.minIndex <= indexOfChild && indexOfChild <= atlas.maxIndex));

    protected override void OnEnable() => LoadAtlas();
    protected override void OnDisable() => UnloadAtlas();

    void Assign(Transform element, int atlas, string name)
    {
        if (element.Object.Get<Image>() is { } image) atlases[atlas].panelAtlas?.AssignSprite(image, name);
    }
}
