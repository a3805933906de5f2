namespace Ferrowind.Tests;

/// On a test that takes many times as long as most: it begins before them.
[AttributeUsage(AttributeTargets.Method)]
public sealed class LongAttribute : Attribute;
