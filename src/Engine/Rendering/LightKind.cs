namespace Ferrowind.Engine.Rendering;

public enum LightKind { Sun, Point }
