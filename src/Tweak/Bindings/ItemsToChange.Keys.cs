namespace Ostrikan;

public sealed partial class ItemsToChange
{
    public const char SpecialNameStart = '<', SpecialNameEnd = '>', CombineChar = '+';

    const char FirstCharacter = '!', LastCharacter = '~';

    string _sequence = "";

    /// What can stand in a sequence: keys by their names, and single characters.
    public static IReadOnlySet<string> Keys { get; } =
        new HashSet<string>([.. Enum.GetNames<Key>(),
            .. Enumerable.Range(FirstCharacter, LastCharacter - FirstCharacter + 1).Select(code => ((char)code).ToString())]);

    /// The simple form: all of them held together. None is an empty slot.
    public Key[] keys { get; set; } = [];

    /// On: the sequence is written as text. Off: it follows from the slots.
    public bool AdvancedInput
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) keys = [];
            else UpdateSequenceFromKeys();
        }
    }

    /// What is typed to apply the binding: "ab", "a+b", "<LeftShift>+a<Return>". An empty one applies it in every frame.
    public string Sequence
    {
        get
        {
            if (_sequence == "") UpdateSequenceFromKeys();
            return _sequence;
        }
        set => _sequence = value;
    }

    public void UpdateSequenceFromKeys() =>
        _sequence = string.Join(CombineChar, keys.Where(key => key != Key.None).Select(key => $"{SpecialNameStart}{key}{SpecialNameEnd}"));
}
