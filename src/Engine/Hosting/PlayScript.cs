using System.Globalization;
using Ferrowind.Engine.Input;
using Ferrowind.Engine.Interface;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Hosting;

/// Timed input from a file, one line a step: "2.0 down W". Seconds count from the start of the program, in the game's own time: a slow machine takes longer.
internal sealed class PlayScript
{
    const string Verbs = "down, up and tap with a key, look with two numbers, point with two that count from the bottom left, " +
        "view with the places of a camera and of what it looks at, visit with the beginning of an object's name, click with a name or label, " +
        "await with the same (all later lines wait, too), type with a text, capture with a file, quit";

    const float VisitingDistance = 5, Patience = 30;

    readonly record struct Step(double Time, string Verb, string Words, float[] Numbers, Key Key);

    readonly Queue<Step> steps;
    double waited;
    double? complaint;

    /// Throws FormatException with a sentence for whoever wrote the file.
    public PlayScript(IEnumerable<string> lines)
    {
        var read = lines
            .Select((line, index) => (Text: line.Trim(), Number: index + 1))
            .Where(line => line.Text.Length > 0 && line.Text[0] != '#')
            .Select(line => Read(line.Text, line.Number));
        steps = new(read.OrderBy(step => step.Time).ToArray());
    }

    /// Carries out what is due so many seconds after the start.
    public void Advance(World world, double time)
    {
        while (steps.TryPeek(out var step) && step.Time <= time - waited)
        {
            if (step.Verb == "await")
            {
                waited = time - step.Time;
                if (Element(world, step.Words) == null)
                {
                    Complain(world, step.Words, time);
                    return;
                }
                complaint = null;
            }
            Do(world, steps.Dequeue());
        }
    }

    /// Once for each wait: perhaps it will never end.
    void Complain(World world, string name, double time)
    {
        complaint ??= time + Patience;
        if (time < complaint) return;
        complaint = double.MaxValue;
        world.Log.Warning($"The script still waits for \"{name}\".");
    }

    static Step Read(string line, int number)
    {
        string[] parts = line.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        string verb = parts.ElementAtOrDefault(1) ?? "", words = parts.ElementAtOrDefault(2) ?? "";
        if (!TryNumber(parts[0], out float time)) throw Wrong("a line begins with a time in seconds");
        var step = new Step(time, verb, words, [], Key.None);
        switch (verb)
        {
            case "down" or "up" or "tap":
                var key = KeyNames.Parse(words);
                return key != Key.None ? step with { Key = key } : throw Wrong($"there is no key \"{words}\"");
            case "look" or "point" or "view":
                float[] numbers =
                    [.. words.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word => TryNumber(word, out float number) ? number : float.NaN)];
                int needed = verb == "view" ? 6 : 2;
                return numbers.Length == needed && !numbers.Contains(float.NaN)
                    ? step with { Numbers = numbers } : throw Wrong($"{verb} needs {needed} numbers");
            case "visit" or "click" or "await" or "type" or "capture":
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
            case "look": input.Look(step.Numbers[0], step.Numbers[1]); break;
            case "point": input.Point(step.Numbers[0], step.Numbers[1]); break;
            case "view": View(world, new(step.Numbers), new(step.Numbers.AsSpan(3))); break;
            case "visit": Visit(world, step.Words); break;
            case "type": input.Type(step.Words); break;
            case "capture": world.Device.Desktop?.Capture(step.Words); break;
            case "quit": world.Device.Quit(); break;
            case "click":
                if (Element(world, step.Words) is { } element) input.Click(element);
                else Miss(world, step.Words);
                break;
        }
    }

    /// In place of all other cameras, and without the interface: for pictures of places.
    static void View(World world, Vector3 from, Vector3 to)
    {
        using var _ = world.Enter();
        world.Screen.IsHidden = true;
        world.Scenes.Find("View")?.DestroyNow();
        var eye = new SceneObject("View");
        eye.Transform.Position = from;
        eye.Transform.LookAt(to);
        foreach (var other in world.Objects.All<Camera>()) other.Enabled = false;
        eye.Add<Camera>(camera => camera.Order = int.MaxValue);
    }

    /// Who carries the camera stands before the other one and looks at him.
    static void Visit(World world, string name)
    {
        using var _ = world.Enter();
        // After a player's name comes his number, which nobody knows beforehand.
        if (world.Objects.Roots.Find(root => root.Object.ActiveInHierarchy && root.Name.StartsWith(name, StringComparison.Ordinal)) is not { } host
            || Camera.Main is not { } eye)
        {
            Miss(world, name);
            return;
        }
        var guest = eye.Object.Root.Transform;
        guest.Position = host.Position + host.Forward * VisitingDistance;
        guest.LookAt(host.Position);
    }

    static void Miss(World world, string name) => world.Log.Warning($"Nothing here is called \"{name}\" or has that label.");

    /// The last one drawn lies on top. Headlines show small letters as capitals, too.
    static SceneObject? Element(World world, string name)
    {
        using var _ = world.Enter();
        return world.Scenes.Find(name)
            ?? world.Objects.Roots.SelectMany(root => root.Object.GetAllBelow<Text>())
                .LastOrDefault(text => text.Value.Equals(name, StringComparison.OrdinalIgnoreCase) && !IsFaded(text.Transform))?.Object;
    }

    /// What waits unseen under the page that covers it.
    static bool IsFaded(Transform place)
    {
        for (var t = place; t is not null; t = t.Parent)
            if (t.Object.Get<CanvasGroup>() is { Alpha: 0 }) return true;
        return false;
    }
}
