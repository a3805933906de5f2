using Raylib_cs;

namespace Ferrowind.Engine.Rendering.Device;

/// Draws batches of flat pictures: as few draw calls as their textures allow.
internal sealed class QuadPainter(PictureStore pictures, Shaders shaders)
{
    const uint NoTexture = 0;

    readonly record struct Run(uint Texture, int First, int Count);

    readonly QuadBuffer buffer = new();
    readonly List<Run> runs = [];

    /// Finds the pictures on their pages and sends the corners; those still being read are left out, unless another one stands in.
    public void Load(QuadBatch batch)
    {
        runs.Clear();
        foreach (var run in batch.Runs)
        {
            if (ReferenceEquals(run.Texture, QuadBatch.Fading))
            {
                runs.Add(new(NoTexture, run.First, run.Count));
                continue;
            }
            var found = run.IsWide ? pictures.FindWide(run.Texture) : pictures.Find(run.Texture);
            if (found == null && run.Texture?.StandIn is { } other) found = pictures.Find(other);
            if (found is not { } place) continue;
            foreach (ref var corner in batch.Corners.Slice(run.First * 4, run.Count * 4)) corner.Uv = place.Map(corner.Uv);
            if (runs.Count > 0 && runs[^1] is var last && last.Texture == place.Texture && last.First + last.Count == run.First)
                runs[^1] = last with { Count = last.Count + run.Count };
            else runs.Add(new(place.Texture, run.First, run.Count));
        }
        buffer.Load(batch.Corners);
    }

    /// Draws a stretch of the loaded batch.
    public void Draw(in Matrix4x4 viewProjection, int first, int count)
    {
        Rlgl.ActiveTextureSlot(0);
        Gl.Enable(Gl.Blend);
        Gl.BlendFunction(Gl.One, Gl.OneMinusSourceAlpha);
        Gl.Disable(Gl.CullFace);
        ShaderProgram? current = null;
        foreach (var run in runs)
        {
            int from = Math.Max(first, run.First), to = Math.Min(first + count, run.First + run.Count);
            if (from >= to) continue;
            var program = run.Texture == NoTexture ? shaders.Fading : shaders.Quads;
            if (program != current) Use(current = program, viewProjection);
            if (run.Texture != NoTexture) Rlgl.EnableTexture(run.Texture);
            buffer.Draw(from, to - from);
        }
    }

    static void Use(ShaderProgram program, in Matrix4x4 viewProjection)
    {
        program.Use();
        program.Set("viewProjection", viewProjection);
        program.Set("picture", 0);
    }
}
