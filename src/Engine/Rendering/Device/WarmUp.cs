using Ferrowind.Engine.Assets;
using Raylib_cs;

namespace Ferrowind.Engine.Rendering.Device;

/// Draws a speck with every shader while the game starts. Drivers finish a program only when it is first used, and that would hold up
/// the game: at the first shot, at the first blast.
internal static class WarmUp
{
    /// Drivers read a picture in another way when it has no smaller copies, and when its sides aren't powers of two.
    const int Plain = 1, Side = 2, Odd = 3;

    public static void Run(GpuKit kit)
    {
        int[] triangle = [0, 1, 2];
        var speck = new GpuMesh(new Vertex[3], triangle);
        var body = new GpuMesh(new Vertex[3], triangle, new VertexBones[3]);
        Gl.Enable(Gl.DepthTest);
        foreach (int side in (int[])[Plain, Side, Odd])
        {
            var picture = new GpuTexture(Empty(side), true, kit.Textures.Reducing);
            kit.Surfaces.BindShared(kit.Shadows);
            Rlgl.ActiveTextureSlot(0);
            Rlgl.EnableTexture(picture.Id);
            DrawSurfaces(kit, speck, body);
            DrawSky(kit, speck);
        }
        DrawFlat(kit);
    }

    static void DrawSurfaces(GpuKit kit, GpuMesh speck, GpuMesh body)
    {
        foreach (var kind in Shaders.AllKinds())
        {
            bool isShadow = kind.HasFlag(SurfaceKind.Shadow);
            if (isShadow) kit.Shadows.BeginMoving(Vector3.Zero, 1);
            kit.Shaders[kind].Use();
            kit.Shaders[kind].Set("standingShadows", SurfacePainter.StandingSlot);
            kit.Shaders[kind].Set("movingShadows", SurfacePainter.MovingSlot);
            kit.Shaders[kind].Set("grain", SurfacePainter.GrainSlot);
            var shape = kind.HasFlag(SurfaceKind.Skin) ? body : speck;
            Gl.Disable(Gl.Blend);
            shape.Draw(0, 3);
            if (isShadow) DepthMap.End();
            else if ((kind & (SurfaceKind.Outline | SurfaceKind.Holes | SurfaceKind.Grained)) == 0) DrawSeeThrough(shape);
        }
    }

    static void DrawSky(GpuKit kit, GpuMesh speck)
    {
        kit.Shaders.Sky.Use();
        Gl.Disable(Gl.Blend);
        Gl.DepthMask(false);
        speck.Draw(0, 3);
        Gl.DepthMask(true);
    }

    /// In the world, where surfaces may hide it, on the screen, and in a picture.
    static void DrawFlat(GpuKit kit)
    {
        var speck = new QuadBatch();
        Texture odd = new("odd speck", Odd, Odd), closeUp = new("speck", Side, Side);
        kit.Pictures.Show(odd, new(Empty(Odd), false, kit.Textures.Reducing));
        kit.Pictures.Show(closeUp, new(new(Side, Side, new byte[Side * Side * 4], 1), false, Gl.Nearest));
        speck.Add(null, default, default, default, default);
        speck.Add(odd, default, default, default, default);
        speck.Add(closeUp, default, default, default, default);
        speck.Add(QuadBatch.Fading, default, default, default, default);
        var painter = new QuadPainter(kit.Pictures, kit.Shaders);
        painter.Load(speck);
        Gl.DepthMask(false);
        painter.Draw(Matrix4x4.Identity, 0, 3);
        Gl.DepthMask(true);
        Gl.Disable(Gl.DepthTest);
        painter.Draw(Matrix4x4.Identity, 0, speck.Count);
        new PictureTarget(Side, Side, null).Begin();
        painter.Draw(Matrix4x4.Identity, 0, 2);
        PictureTarget.End();
    }

    static MipPixels Empty(int side) => new(side, side, new byte[side * side * 4], Math.Min(side, Side));

    /// Drivers finish it once more for each way of mixing colours.
    static void DrawSeeThrough(GpuMesh shape)
    {
        Gl.Enable(Gl.Blend);
        Gl.DepthMask(false);
        foreach (int background in (int[])[Gl.OneMinusSourceAlpha, Gl.One])
        {
            Gl.BlendFunction(Gl.SourceAlpha, background);
            shape.Draw(0, 3);
        }
        Gl.DepthMask(true);
    }
}
