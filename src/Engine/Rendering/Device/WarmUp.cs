using Ferrowind.Engine.Assets;
using Raylib_cs;

namespace Ferrowind.Engine.Rendering.Device;

/// Draws a speck with every shader while the game starts. Drivers finish a program only when it is first used, and that would hold up
/// the game: at the first shot, at the first blast.
internal static class WarmUp
{
    const int Side = 2;

    public static void Run(GpuKit kit)
    {
        int[] triangle = [0, 1, 2];
        var speck = new GpuMesh(new Vertex[3], triangle);
        var body = new GpuMesh(new Vertex[3], triangle, new VertexBones[3]);
        var picture = new GpuTexture(new(Side, Side, new byte[Side * Side * 4], Side), true, kit.Textures.Reducing);

        kit.Surfaces.BindShadows(kit.Shadows);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(picture.Id);
        Gl.Enable(Gl.DepthTest);
        foreach (var kind in Shaders.AllKinds())
        {
            bool isShadow = kind.HasFlag(SurfaceKind.Shadow);
            if (isShadow) kit.Shadows.BeginMoving(Vector3.Zero, 1);
            kit.Shaders[kind].Use();
            kit.Shaders[kind].Set("standingShadows", SurfacePainter.StandingSlot);
            kit.Shaders[kind].Set("movingShadows", SurfacePainter.MovingSlot);
            var shape = kind.HasFlag(SurfaceKind.Skin) ? body : speck;
            Gl.Disable(Gl.Blend);
            shape.Draw(0, 3);
            if (isShadow) DepthMap.End();
            else if ((kind & (SurfaceKind.Outline | SurfaceKind.Holes)) == 0) DrawSeeThrough(shape);
        }
        kit.Shaders.Sky.Use();
        Gl.Disable(Gl.Blend);
        speck.Draw(0, 3);
        DrawFlat(kit);
    }

    /// In the world, where surfaces may hide it, on the screen, and in a picture.
    static void DrawFlat(GpuKit kit)
    {
        var speck = new QuadBatch();
        var closeUp = new Texture("speck", Side, Side);
        kit.Pictures.Show(closeUp, new(new(Side, Side, new byte[Side * Side * 4], 1), false, Gl.Nearest));
        speck.Add(null, default, default, default, default);
        speck.Add(closeUp, default, default, default, default);
        speck.Add(QuadBatch.Fading, default, default, default, default);
        var painter = new QuadPainter(kit.Pictures, kit.Shaders);
        painter.Load(speck);
        Gl.DepthMask(false);
        painter.Draw(Matrix4x4.Identity, 0, 2);
        Gl.DepthMask(true);
        Gl.Disable(Gl.DepthTest);
        painter.Draw(Matrix4x4.Identity, 0, speck.Count);
        new PictureTarget(Side, Side, null).Begin();
        painter.Draw(Matrix4x4.Identity, 0, 1);
        PictureTarget.End();
    }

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
