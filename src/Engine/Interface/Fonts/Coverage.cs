/*
 * Grow widens a glyph's coverage into an outline, and Soften blurs it into a shadow. Both take
 * pixels row by row, y * width + x, and leave the given array unwritten. With radius 0 they return
 * that same array, otherwise a new one.
 */
namespace Ferrowind.Engine.Interface;

/// Makes outlines and shadows of painted characters: how much each pixel is covered, 0 to 1.
internal static class Coverage
{
    public static float[] Grow(float[] covered, int width, int height, int radius)
    {
        if (radius == 0) return covered;
        var grown = new float[covered.Length];
        for (int dy = -radius; dy <= radius; dy++)
        {
            for (int dx = -radius; dx <= radius; dx++)
            {
                // A disc with a soft rim: for radius 2, the offset (2, 0) counts 0.5 and (2, 2)
                // nothing.
                float strength = Math.Clamp(radius + 0.5f - MathF.Sqrt(dx * dx + dy * dy), 0, 1);
                if (strength == 0) continue;
                // The bounds keep y + dy and x + dx inside the picture.
                for (int y = Math.Max(0, -dy); y < Math.Min(height, height - dy); y++)
                    for (int x = Math.Max(0, -dx); x < Math.Min(width, width - dx); x++)
                    {
                        ref float to = ref grown[y * width + x];
                        to = Math.Max(to, covered[(y + dy) * width + x + dx] * strength);
                    }
            }
        }
        return grown;
    }

    /// Two averages in a row look round enough.
    public static float[] Soften(float[] covered, int width, int height, int radius)
    {
        for (int pass = 0; radius > 0 && pass < 2; pass++)
        {
            covered = Average(covered, width, height, radius, 1, width);
            // Length and steps change places, so the same code runs down the columns.
            covered = Average(covered, height, width, radius, width, 1);
        }
        return covered;
    }

    static float[] Average(float[] from, int length, int lines, int radius, int step, int lineStep)
    {
        var to = new float[from.Length];
        for (int line = 0; line < lines; line++)
        {
            float sum = 0;
            // A running sum, so the cost does not grow with the radius. It starts at -radius to
            // fill the window before the first result. Pixels beyond the ends count as 0: 3, 6, 9
            // with radius 1 become 3, 6, 5.
            for (int i = -radius; i < length; i++)
            {
                if (i + radius < length) sum += from[line * lineStep + (i + radius) * step];
                if (i - radius - 1 >= 0) sum -= from[line * lineStep + (i - radius - 1) * step];
                if (i >= 0) to[line * lineStep + i * step] = sum / (radius * 2 + 1);
            }
        }
        return to;
    }
}
