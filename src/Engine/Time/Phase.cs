namespace Ferrowind.Engine;

/// When in a frame a timed routine takes its steps: after all OnFrame, or after all OnLateFrame.
public enum Phase { Frame, Late }
