/*
 * Numbers the colour types as a PNG header stores them.
 */
namespace Ferrowind.Engine.Assets.Files;

internal enum PngColour { Grey = 0, Rgb = 2, Palette = 3, GreyAlpha = 4, Rgba = 6 }
