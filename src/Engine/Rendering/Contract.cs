#pragma warning disable
// Signatures for those who build beside this module; each goes when its own file comes.
using Ferrowind.Engine.Assets;
namespace Ferrowind.Engine.Rendering;

/// What a window shows the pictures with; absent in a run without one.
internal interface IDisplay { void Draw(World world); }
internal sealed class Stage { internal Stage(World world) { } internal IDisplay? Display; internal void Draw() { } internal void NotifySeen() { } } // which renderers each camera sees; OnSeen, OnUnseen
public sealed class Camera : Component
{
    public int Order, Mask = -1; public float FieldOfView = 60, OrthographicSize = 5, Near = 0.1f, Far = 500; public bool Orthographic, ClearsColour = true; public Rect Viewport = new(0, 0, 1, 1); public Colour Background; public RenderTexture? Target;
    public static Camera? Main => null; public Ray ScreenRay(Vector2 point) => default; public Vector3 ToScreen(Vector3 world) => default; public Vector3 ToViewport(Vector3 world) => default;
}
public sealed class RenderTexture(int width, int height) { public Texture Texture { get; } }
public abstract class Renderer : Component { public bool IsSeen { get; } public Material Material { get; set; } public Material[] SharedMaterials { get; set; } }
public sealed class MeshRenderer : Renderer { public Mesh? Mesh; } public sealed class SkinnedMeshRenderer : Renderer { public Mesh? Mesh; public Transform[] Bones = []; public Transform? RootBone; }
public sealed class LineRenderer : Renderer { public IList<Vector3> Points; public float StartWidth, EndWidth; }
public sealed class Material
{
    public string Name = ""; public Texture? Texture; public Vector2 TextureOffset; public Colour Colour = Colour.White; public bool Transparent;
    public bool Has(string name) => false; public void Set(string name, float v) { } public void Set(string name, Colour v) { } public void Set(string name, Texture? v) { } public Material Copy() => this;
}
public enum LightKind { Sun, Point } public sealed class Light : Component { public LightKind Kind; public Colour Colour; public float Intensity, Range; }
public sealed class ParticleSystem : Renderer { public float Rate; public int ContactMask; public void Play() { } public void Stop() { } }
public readonly record struct ParticleContact(Vector3 Point, Vector3 Normal, SceneObject Object);
public sealed class Atmosphere { public Colour Ambient, Fog; public float FogStart, FogEnd; }
public static class TextureAtlas { public static (Texture Atlas, Rect[] Areas) Pack(IReadOnlyList<Texture> textures, int maxSize) => default; }
