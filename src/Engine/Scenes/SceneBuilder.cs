namespace Ferrowind.Engine;

/// Puts a scene together; nothing in it runs before all of it is there.
public sealed class SceneBuilder
{
    readonly World world;

    internal SceneBuilder(World world) => this.world = world;

    public SceneObject Add(string name) => new(name);

    /// A copy of a template. An unknown one gives an empty object, so that the rest of the scene stands.
    public SceneObject Place(string template, Vector3 position = default, Quaternion? rotation = null) =>
        world.Assets.Load<SceneObject>(template)?.Copy(position, rotation) ?? new SceneObject(template);

    /// Builds a root object unless one of that name lives already: for what keeps itself across scenes.
    public void AddOnce(string root, Action<SceneObject> build)
    {
        if (!world.Objects.HasRoot(root)) build(new(root));
    }
}
