/*
 * Restores one row in place, from its own earlier bytes and the row above. Both must hold restored
 * values already, so rows go from top to bottom and bytes from left to right. Sums wrap around at
 * 256, as the format wants.
 */
namespace Ferrowind.Engine.Assets.Files;

/// Rows of a PNG file store differences to their neighbours; this gives the values back.
internal static class PngFilter
{
    public const int None = 0, Left = 1, Above = 2, Average = 3, Paeth = 4;

    /// Step is the number of bytes from one pixel to the next.
    public static void Undo(int filter, Span<byte> row, ReadOnlySpan<byte> above, int step)
    {
        switch (filter)
        {
            case None:
                break;
            case Left:
                // The first pixel has no left neighbour and stays as it is.
                for (int i = step; i < row.Length; i++) row[i] += row[i - step];
                break;
            case Above:
                for (int i = 0; i < row.Length; i++) row[i] += above[i];
                break;
            case Average:
                for (int i = 0; i < step; i++) row[i] += (byte)(above[i] / 2);
                // The sum is an int, so it doesn't wrap before it is halved.
                for (int i = step; i < row.Length; i++) row[i] += (byte)((row[i - step] + above[i]) / 2);
                break;
            case Paeth:
                // With nothing to the left, left and corner count as zero, and Nearest would
                // choose above anyway.
                for (int i = 0; i < step; i++) row[i] += above[i];
                for (int i = step; i < row.Length; i++) row[i] += Nearest(row[i - step], above[i], above[i - step]);
                break;
            default:
                throw new InvalidDataException("The PNG file is damaged");
        }
    }

    /// <summary>
    /// Picks the neighbour closest to left + above - corner; ties go to left, then above. For 10,
    /// 20 and 12 the distances are 8, 2 and 6, so it is 20.
    /// </summary>
    static byte Nearest(int left, int above, int corner)
    {
        int toLeft = Math.Abs(above - corner), toAbove = Math.Abs(left - corner), toCorner = Math.Abs(left + above - 2 * corner);
        if (toLeft <= toAbove && toLeft <= toCorner) return (byte)left;
        return (byte)(toAbove <= toCorner ? above : corner);
    }
}
