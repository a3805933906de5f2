namespace Ferrowind.Engine.Interface;

/// Where lines stand in their rectangle. Capital letters count as the height of a line, so that they look centred on a button.
public enum TextHeight { Top, Middle, Bottom }
