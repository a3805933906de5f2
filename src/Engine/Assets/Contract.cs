#pragma warning disable
// Signatures for those who build beside this module; each goes when its own file comes.

namespace Ferrowind.Engine.Assets;

public sealed class AssetStore
{
    internal AssetStore(World world) { } internal void FinishLoads() { } internal bool Owns(object asset) => false;
    public void Register(string path, Func<SceneObject> template) { } public SceneObject? Model(string path, float metre = 2) => null;
    public void Provide<T>(string prefix, Func<string, T?> make) where T : class { }
    public T? Load<T>(string path) where T : class => null; public T[] LoadAll<T>(string folder) where T : class => []; public AssetLoad<T> LoadInBackground<T>(string path) where T : class => throw new NotImplementedException();
    public void Unload(object asset) { } public void UnloadUnused() { }
}
public sealed class AssetLoad<T> { public bool Done { get; } public T? Result { get; } }
public sealed class PoolSet { internal PoolSet(World world) { } public void Define(string name) { } public bool Has(string name) => false; public Pool this[string name] => throw new NotImplementedException(); }
public sealed class Pool
{
    public SceneObject Spawn(SceneObject template, Vector3 position, Quaternion rotation, Transform? parent = null) => throw new NotImplementedException();
    public void Despawn(SceneObject copy) { } public int Out(SceneObject template) => 0; public bool Knows(SceneObject template) => false; public void Preload(SceneObject template, int count, int frames) { }
}
/// Four bones that move a vertex, and how much each does.
public readonly record struct BoneWeights(int A, int B, int C, int D, float WeightA, float WeightB, float WeightC, float WeightD);
public sealed class Mesh
{
    public string Name = ""; public Vector3[] Vertices = [], Normals = []; public Vector4[] Tangents = []; public Vector2[] Uv = []; public Colour[] Colours = [];
    public int[][] Parts = []; // triangles of each material
    public Matrix4x4[] BindPoses = []; public BoneWeights[] Weights = []; public Bounds Bounds { get; } public void ComputeNormals() { }
}
public sealed class Texture { public string Name = ""; public int Width { get; } public int Height { get; } }
/// A part of a texture in pixels from its top left corner; Border (left, bottom, right, top) stays unstretched in panels.
public sealed class Sprite { public string Name = ""; public Texture Texture; public Rect Area; public Vector4 Border; }
public sealed class Clip { public string Name = ""; public float Length { get; } public bool Loops; }
public sealed class AudioClip { public string Name = ""; public float Length { get; } }
