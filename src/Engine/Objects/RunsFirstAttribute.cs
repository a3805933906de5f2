namespace Ferrowind.Engine;

/// Components of this class come before all others in every phase of a frame.
[AttributeUsage(AttributeTargets.Class)]
public sealed class RunsFirstAttribute : Attribute;
