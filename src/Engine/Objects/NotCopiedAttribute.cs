namespace Ferrowind.Engine;

/// Marks a field that belongs to one instance: a copy keeps there what its own constructor made.
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotCopiedAttribute : Attribute;
