namespace Ferrowind;

/// Pictures of a folder for the surfaces of models, lent by name and taken back together.
public sealed class TextureReferencesByName(string folder)
{
    readonly HashSet<Renderer> m_atlasReferences = [];
    readonly HashSet<Texture> m_assets = [];

    public Texture? GetTexture(string zSpriteName) => World.Current.Assets.Load<Texture>($"{folder}/{zSpriteName}");

    public void AssignTexture(Renderer renderer, string zSpriteName)
    {
        m_atlasReferences.Add(renderer);
        renderer.Material.Texture = GetTexture(zSpriteName);
        if (renderer.Material.Texture is { } texture) m_assets.Add(texture);
    }

    public void RemoveTexture(Renderer renderer)
    {
        if (m_atlasReferences.Remove(renderer)) renderer.Material.Texture = null;
    }

    public void CleanUp()
    {
        foreach (var renderer in m_atlasReferences) renderer.Material.Texture = null;
        foreach (var texture in m_assets) World.Current.Assets.Unload(texture);
        m_atlasReferences.Clear();
        m_assets.Clear();
    }
}
