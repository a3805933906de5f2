namespace Ferrowind;

public sealed class DictionaryAlternativeInt
{
    public int key, value;
}
