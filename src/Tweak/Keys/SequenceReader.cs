/*
 * Turns a binding's key sequence into steps, each an array of keys of which KeySequence wants the
 * last one pressed while the others are held. Read feeds the characters to Take, which gathers
 * letters in word and finished keys in step, and EndStep moves a finished step to steps. These
 * fields aren't reset by Read, so a reader serves for one reading.
 */
namespace Ostrikan;

/// Reads a key sequence: each character and each name in brackets is a step, and a plus joins the next key to the step before.
sealed class SequenceReader(ItemsToChange binding)
{
    readonly string text = binding.Sequence;
    readonly List<Key[]> steps = [];
    readonly List<Key> step = [];
    string word = "";
    bool inName, afterPlus;

    public Key[][] Read()
    {
        for (int at = 0; at < text.Length; at++) Take(text[at], at);
        if (inName) throw Wrong("word never ended", text.Length);
        if (afterPlus) throw Wrong("ended with add sign", text.Length);
        EndStep();
        return [.. steps];
    }

    /// <summary>
    /// The letters a, b, then CombineChar, then c give two steps: b ends the step of a, while the
    /// join keeps the step of b open for c.
    /// </summary>
    void Take(char c, int at)
    {
        switch (c)
        {
            case ItemsToChange.SpecialNameStart:
                if (inName) throw Wrong("word started twice", at);
                if (!afterPlus) EndStep();
                inName = true;
                break;
            case ItemsToChange.SpecialNameEnd:
                if (!inName) throw Wrong("word stoped without starting", at);
                // The key is added but the step stays open, because a CombineChar may still
                // follow; otherwise the next character ends it.
                step.Add(GetTypedKey(word, keyCode: true));
                (word, inName, afterPlus) = ("", false, false);
                break;
            case ItemsToChange.CombineChar:
                if (afterPlus) throw Wrong("add started twice", at);
                if (inName) throw Wrong("add started inside word", at);
                EndWord();
                afterPlus = true;
                break;
            default:
                if (!inName && !afterPlus) EndStep();
                word += c;
                afterPlus = false;
                break;
        }
    }

    void EndWord()
    {
        if (word != "") step.Add(GetTypedKey(word, keyCode: false));
        word = "";
    }

    void EndStep()
    {
        EndWord();
        // The keys are copied since step is cleared and used again. An empty step is dropped,
        // which lets the very first character call EndStep harmlessly.
        if (step.Count > 0) steps.Add([.. step]);
        step.Clear();
    }

    Key GetTypedKey(string name, bool keyCode)
    {
        if (!keyCode) return KeyNames.Parse(name);
        // The names are checked first because Enum.Parse would also take a number, such as 13, or
        // a list with commas.
        if (Enum.GetNames<Key>().Contains(name)) return Enum.Parse<Key>(name);
        throw new FormatException($"{binding} {text} >> Input isn't KeyCode {name}");
    }

    FormatException Wrong(string why, int at) => new($"{binding} >> Invalid input ({why}) {text} at {at}{(at < text.Length ? $" = {text[at]}" : "")}");
}
