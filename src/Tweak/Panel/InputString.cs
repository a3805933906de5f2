/*
 * Holds back onValueChange until the text has rested for delayedAction seconds. ValueChanged notes
 * time and text and starts a routine if none is waiting; EditChanged cuts the wait short and
 * reports at once. With a delay of 1, letters at 0, 0.4 and 0.9 seconds give one report at about
 * 1.9.
 */
namespace Ostrikan;

/// A text that is told of when one has stopped typing for a moment.
public sealed class InputString : Component
{
    public InputField input = null!;
    public Text txtName = null!;

    /// Seconds after the last letter.
    public float delayedAction = 1;

    double editTime;
    string argument = "";
    RoutineHandle? delay;

    public event Action<string>? onValueChange;

    protected override void OnStart()
    {
        input.Changed += ValueChanged;
        input.Ended += EditChanged;
    }

    public void SetName(string name) => txtName.Value = name;
    public void ChangeValue(string text) => input.Value = text;

    public void ValueChanged(string text)
    {
        (editTime, argument) = (Time.Real, text);
        delay ??= RunHere(DelayStart());
    }

    public void EditChanged(string text)
    {
        // Without this the waiting routine would report the text a second time.
        if (delay is { } running) Routines.Stop(running);
        delay = null;
        Report(text);
    }

    IEnumerator<Wait> DelayStart()
    {
        while (Time.Real - editTime < delayedAction) yield return Wait.NextFrame;
        // Cleared before the report, so that a change made by a handler can start a new wait.
        delay = null;
        Report(argument);
    }

    void Report(string text)
    {
        try { onValueChange?.Invoke(text); }
        catch (Exception e) { World.Log.Error($"Error on call: {e.Message}"); }
    }
}
