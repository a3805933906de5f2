namespace Ferrowind.Careless;

/// Equal names are the same fault, whoever meets it.
sealed record Fault(string Name, string Details);
