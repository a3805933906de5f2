namespace Ferrowind;

/// Minutes until one may watch a card again, by the place that offers it.
public sealed class CardRules
{
    public Dictionary<string, float> waitMinutes = [];
}
