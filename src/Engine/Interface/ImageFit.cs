namespace Ferrowind.Engine.Interface;

/// How a picture of another shape fills its element: out of shape, whole with free room beside it, or cut off at two sides.
public enum ImageFit { Stretched, Whole, Cut }
