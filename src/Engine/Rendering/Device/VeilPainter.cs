using System.Runtime.InteropServices;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering.Device;

/// Draws what one can see through, from far to near: surfaces, particles, beams and canvases that stand in the world.
internal sealed class VeilPainter(GpuKit kit)
{
    /// A surface by its number, or a stretch of the flat pictures.
    readonly record struct Veil(float Distance, int Surface, int FirstQuad, int Quads);

    const string ShadePicture = "effects/spark";

    readonly List<Veil> veils = [];
    readonly Crowd crowd = new();
    readonly QuadBatch quads = new();
    readonly QuadPainter painter = new(kit.Pictures, kit.Shaders);

    public void Prepare(World world, CameraView view, Lighting lighting, List<Surface> surfaces, List<Renderer> flat)
    {
        quads.Clear();
        veils.Clear();
        crowd.Begin();
        for (int i = 0; i < surfaces.Count; i++) veils.Add(new(surfaces[i].Distance, i, 0, 0));
        foreach (var renderer in flat)
        {
            int first = quads.Count;
            var light = lighting.Flat(world.Atmosphere.Probe?.At(renderer.Box.Centre) ?? Vector3.One);
            if (renderer is ParticleSystem particles) ParticleShape.Add(particles, view, light, crowd, quads);
            if (renderer is LineRenderer line) LineShape.Add(line, view, light, quads);
            AddQuads(first, Vector3.Distance(view.Eye, renderer.Box.Centre));
        }
        if (view.Camera.ClearsColour) AddShades(world, view);
        foreach (var canvas in world.Screen.CanvasesInWorld)
        {
            if ((view.Camera.Mask & 1 << canvas.Object.Layer) == 0) continue;
            int first = quads.Count;
            world.Screen.DrawInWorld(canvas, quads);
            AddQuads(first, Vector3.Distance(view.Eye, canvas.Transform.Position));
        }
        veils.Sort(static (a, b) => b.Distance.CompareTo(a.Distance));
    }

    public void Draw(in Matrix4x4 viewProjection, int frontSide, Sight sight, List<Surface> surfaces)
    {
        painter.Load(quads);
        Gl.Enable(Gl.Blend);
        Gl.DepthMask(false);
        // What lies on a wall must not flicker with it.
        Gl.Enable(Gl.PolygonOffsetFill);
        Gl.PolygonOffset(-1, -2);
        foreach (ref readonly var veil in CollectionsMarshal.AsSpan(veils))
        {
            if (veil.Quads > 0)
            {
                painter.Draw(viewProjection, veil.FirstQuad, veil.Quads);
                kit.Surfaces.Interrupt();
                continue;
            }
            var surface = surfaces[veil.Surface];
            Gl.BlendFunction(Gl.SourceAlpha, surface.Material.Additive ? Gl.One : Gl.OneMinusSourceAlpha);
            kit.Surfaces.Draw(surface, frontSide, sight.CornersOf(surface));
        }
        Gl.Disable(Gl.PolygonOffsetFill);
        Gl.DepthMask(true);
    }

    void AddShades(World world, CameraView view)
    {
        var spot = world.Assets.Load<Texture>(ShadePicture);
        Transform? last = null; // a body may consist of several meshes on the same bones
        foreach (var renderer in view.Seen)
        {
            if (renderer is not SkinnedMeshRenderer body || ReferenceEquals(body.RootBone ?? body.Transform, last)) continue;
            last = body.RootBone ?? body.Transform;
            int first = quads.Count;
            FootShade.Add(body, view, spot, quads);
            AddQuads(first, Vector3.Distance(view.Eye, renderer.Box.Centre));
        }
    }

    void AddQuads(int first, float distance)
    {
        if (quads.Count > first) veils.Add(new(distance, 0, first, quads.Count - first));
    }
}
