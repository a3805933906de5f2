namespace Ferrowind.Engine.Interface;

/// How an image that shows only a part of itself fills: from the left, from the bottom, or clockwise from the top.
public enum FillKind { None, Horizontal, Vertical, Radial }
