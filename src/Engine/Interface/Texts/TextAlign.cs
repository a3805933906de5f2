namespace Ferrowind.Engine.Interface;

public enum TextAlign { Left, Centre, Right }
