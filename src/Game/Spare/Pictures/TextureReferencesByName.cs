namespace Ferrowind;

/// Pictures of a folder for the surfaces of models, lent by name and taken back together.
public sealed class TextureReferencesByName(string folder)
{
    readonly HashSet<Renderer> m_atlasReferences = [];
    readonly HashSet<Texture> m_assets = [];
    bool isDestroyed;

    /// None for a name that the folder lacks.
    public Texture? GetTexture(string zSpriteName) => isDestroyed ? null : World.Current.Assets.Load<Texture>($"{folder}/{zSpriteName}");

    public void AssignTexture(Renderer renderer, string zSpriteName) => SetTexture(renderer, zSpriteName);
    public void RemoveTexture(Renderer renderer) => DeleteTexture(renderer);

    public void SetTexture(Renderer renderer, string zSpriteName)
    {
        m_atlasReferences.Add(renderer);
        renderer.Material.Texture = GetTexture(zSpriteName);
        if (renderer.Material.Texture is { } texture) m_assets.Add(texture);
    }

    public void DeleteTexture(Renderer renderer)
    {
        if (m_atlasReferences.Remove(renderer)) renderer.Material.Texture = null;
    }

    public void CleanUp()
    {
        foreach (var renderer in m_atlasReferences)
            if (renderer != null) renderer.Material.Texture = null;
        foreach (var texture in m_assets) World.Current.Assets.Unload(texture);
        m_atlasReferences.Clear();
        m_assets.Clear();
    }

    /// From now on it lends nothing.
    public void DestroyAtlas()
    {
        CleanUp();
        isDestroyed = true;
    }
}
