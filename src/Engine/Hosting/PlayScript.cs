using System.Globalization;
using Ferrowind.Engine.Input;
using Ferrowind.Engine.Interface;

namespace Ferrowind.Engine.Hosting;

/// Timed input from a file, one line a step: "2.0 down W". Seconds count from the start of the program.
internal sealed class PlayScript
{
    const string Verbs = "down, up and tap with a key, look and point with two numbers, click with a name or label, type with a text, capture with a file, quit";

    readonly record struct Step(double Time, string Verb, string Words, Vector2 Numbers, Key Key);

    readonly Queue<Step> steps;

    /// Throws FormatException with a sentence for whoever wrote the file.
    public PlayScript(IEnumerable<string> lines)
    {
        var read = lines.Select((line, index) => (Line: line.Trim(), Number: index + 1)).Where(l => l.Line.Length > 0 && l.Line[0] != '#').Select(l => Read(l.Line, l.Number));
        steps = new(read.OrderBy(step => step.Time).ToArray());
    }

    /// Carries out what is due so many seconds after the start.
    public void Advance(World world, double time)
    {
        while (steps.TryPeek(out var step) && step.Time <= time) Do(world, steps.Dequeue());
    }

    static Step Read(string line, int number)
    {
        string[] parts = line.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        string verb = parts.ElementAtOrDefault(1) ?? "", words = parts.ElementAtOrDefault(2) ?? "";
        if (!TryNumber(parts[0], out float time)) throw Wrong("a line begins with a time in seconds");
        var step = new Step(time, verb, words, default, Key.None);
        switch (verb)
        {
            case "down" or "up" or "tap":
                var key = KeyNames.Parse(words);
                return key != Key.None ? step with { Key = key } : throw Wrong($"there is no key \"{words}\"");
            case "look" or "point":
                string[] pair = words.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                return pair.Length == 2 && TryNumber(pair[0], out float x) && TryNumber(pair[1], out float y) ? step with { Numbers = new(x, y) } : throw Wrong($"{verb} needs two numbers");
            case "click" or "type" or "capture":
                return words.Length > 0 ? step : throw Wrong($"{verb} needs a word");
            case "quit":
                return step;
            default:
                throw Wrong("known are " + Verbs);
        }

        FormatException Wrong(string why) => new($"Line {number} of the script, \"{line}\": {why}.");
    }

    static bool TryNumber(string text, out float number) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    static void Do(World world, Step step)
    {
        var input = world.Input.Script;
        switch (step.Verb)
        {
            case "down": input.Down(step.Key); break;
            case "up": input.Up(step.Key); break;
            case "tap": input.Tap(step.Key); break;
            case "look": input.Look(step.Numbers.X, step.Numbers.Y); break;
            case "point": input.Point(step.Numbers.X, step.Numbers.Y); break;
            case "type": input.Type(step.Words); break;
            case "capture": world.Device.Desktop?.Capture(step.Words); break;
            case "quit": world.Device.Quit(); break;
            case "click":
                if (Element(world, step.Words) is { } element) input.Click(element);
                else world.Log.Warning($"Nothing here is called \"{step.Words}\" or has that label.");
                break;
        }
    }

    /// The last one drawn lies on top.
    static SceneObject? Element(World world, string name)
    {
        using var _ = world.Enter();
        return world.Scenes.Find(name) ?? world.Objects.Roots.SelectMany(root => root.Object.GetAllBelow<Text>()).LastOrDefault(text => text.Value == name)?.Object;
    }
}
