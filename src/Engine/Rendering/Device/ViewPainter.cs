using Raylib_cs;

namespace Ferrowind.Engine.Rendering.Device;

/// Draws what one camera sees: solid things from near to far, the sky, then whatever can be seen through from far to near.
internal sealed class ViewPainter(GpuKit kit)
{
    /// Something that one can see through: a surface, or flat pictures of the batch.
    readonly record struct Veil(float Distance, int Surface, int FirstQuad, int Quads);

    readonly List<Surface> found = [], solid = [], clear = [];
    readonly List<Renderer> flat = [];
    readonly List<Veil> veils = [];
    readonly QuadBatch quads = new();
    readonly QuadPainter quadPainter = new(kit.Pictures, kit.Shaders.Quads);
    readonly Lighting lighting = new();

    public void Draw(World world, CameraView view)
    {
        lighting.Gather(world, view.Eye, kit.Quality.Lamps);
        Gather(world, view);
        kit.Surfaces.Begin(program =>
        {
            program.Set("viewProjection", view.ViewProjection);
            lighting.Apply(program);
            kit.Shadows.Apply(program);
        });
        kit.Surfaces.BindShadows(kit.Shadows);
        DrawSolid();
        if (view.Camera.ClearsColour && world.Atmosphere.Sky is { } sky) DrawSky(view, sky);
        DrawClear(world, view);
    }

    void Gather(World world, CameraView view)
    {
        solid.Clear();
        clear.Clear();
        flat.Clear();
        found.Clear();
        foreach (var scenery in world.Stage.Sceneries) kit.SceneryBatches.Add(scenery, view, kit.Quality, lighting, found);
        foreach (var surface in found) Sort(surface);
        foreach (var renderer in view.Seen)
        {
            if (renderer is ParticleSystem or LineRenderer)
            {
                flat.Add(renderer);
                continue;
            }
            float distance = renderer.Box.Distance(view.Eye);
            var around = world.Atmosphere.Probe?.At(renderer.Box.Centre) ?? Vector3.One;
            found.Clear();
            kit.Source.Add(renderer, distance > kit.Quality.FullDetailWithin, new() { Around = around, Distance = distance, Reached = ReachedBy(renderer.Box) | SurfaceKind.MovingShadows }, found);
            foreach (var surface in found) Sort(surface);
        }
        solid.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    SurfaceKind ReachedBy(in Bounds box) => lighting.HasLampAt(box) ? SurfaceKind.Lamps : SurfaceKind.None;

    void Sort(in Surface surface) => (surface.Material.Transparent || surface.Material.Additive ? clear : solid).Add(surface);

    void DrawSolid()
    {
        Gl.Disable(Gl.Blend);
        Gl.Enable(Gl.DepthTest);
        Gl.DepthMask(true);
        foreach (ref readonly var surface in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(solid))
        {
            if (!surface.IsOutlineOnly)
            {
                SetSides(surface.Material);
                kit.Surfaces.Draw(surface);
            }
            if (surface.Material.Outline > 0) DrawOutline(surface);
        }
        Gl.Enable(Gl.CullFace);
    }

    /// The back of a slightly bigger hull shows as a line around the thing.
    void DrawOutline(in Surface surface)
    {
        Gl.Enable(Gl.CullFace);
        Gl.CullSide(Gl.Back);
        kit.Surfaces.DrawOutline(surface, surface.Material.Outline, surface.Material.OutlineColour);
        Gl.CullSide(Gl.Front);
    }

    static void SetSides(Material material)
    {
        if (material.TwoSided) Gl.Disable(Gl.CullFace);
        else Gl.Enable(Gl.CullFace);
    }

    void DrawSky(CameraView view, Assets.Texture sky)
    {
        kit.Shaders.Sky.Use();
        kit.Shaders.Sky.Set("viewProjection", Projection.View(Vector3.Zero, view.Camera.Transform.Rotation) * view.Camera.Lens);
        kit.Shaders.Sky.Set("picture", 0);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(kit.Textures.IdOf(sky));
        Gl.Disable(Gl.CullFace);
        Gl.DepthMask(false);
        Gl.DepthFunction(Gl.LessOrEqual);
        kit.Sky.Draw();
        Gl.Enable(Gl.CullFace);
    }

    void DrawClear(World world, CameraView view)
    {
        ListVeils(world, view);
        Gl.Enable(Gl.Blend);
        Gl.DepthMask(false);
        Gl.Enable(Gl.PolygonOffsetFill);
        Gl.PolygonOffset(-1, -2);
        foreach (var veil in veils)
        {
            if (veil.Quads == 0) DrawThrough(clear[veil.Surface]);
            else
            {
                quadPainter.Draw(view.ViewProjection, veil.FirstQuad, veil.Quads);
                kit.Surfaces.Interrupt();
            }
        }
        Gl.Disable(Gl.PolygonOffsetFill);
        Gl.DepthMask(true);
    }

    void ListVeils(World world, CameraView view)
    {
        quads.Clear();
        veils.Clear();
        for (int i = 0; i < clear.Count; i++) veils.Add(new(clear[i].Distance, i, 0, 0));
        foreach (var renderer in flat)
        {
            int first = quads.Count;
            var light = lighting.Flat(world.Atmosphere.Probe?.At(renderer.Box.Centre) ?? Vector3.One);
            if (renderer is ParticleSystem particles) ParticleShape.Add(particles, view, light, quads);
            if (renderer is LineRenderer line) LineShape.Add(line, view, light, quads);
            if (quads.Count > first) veils.Add(new(Vector3.Distance(view.Eye, renderer.Box.Centre), 0, first, quads.Count - first));
        }
        foreach (var canvas in world.Screen.CanvasesInWorld)
        {
            if ((view.Camera.Mask & 1 << canvas.Object.Layer) == 0) continue;
            int first = quads.Count;
            world.Screen.DrawInWorld(canvas, quads);
            if (quads.Count > first) veils.Add(new(Vector3.Distance(view.Eye, canvas.Transform.Position), 0, first, quads.Count - first));
        }
        quadPainter.Load(quads);
        veils.Sort(static (a, b) => b.Distance.CompareTo(a.Distance));
    }

    void DrawThrough(in Surface surface)
    {
        Gl.BlendFunction(Gl.SourceAlpha, surface.Material.Additive ? Gl.One : Gl.OneMinusSourceAlpha);
        SetSides(surface.Material);
        kit.Surfaces.Draw(surface);
    }
}
