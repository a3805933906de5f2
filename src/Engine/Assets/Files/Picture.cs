namespace Ferrowind.Engine.Assets.Files;

/// Red, green, blue and opacity of each pixel, a byte each, in rows from the top left corner.
internal sealed record Picture(int Width, int Height, byte[] Pixels);
