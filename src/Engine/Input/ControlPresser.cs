using Ferrowind.Engine.Interface;

namespace Ferrowind.Engine.Input;

/// Lets keys press the elements that carry their controls, with the same events as a finger.
internal sealed class ControlPresser(InputMap input, KeyStates keys)
{
    readonly record struct Press(Key Key, SceneObject Element);

    readonly List<Press> presses = [];
    readonly List<SceneObject> reached = [];

    public void PressNew()
    {
        for (var key = Key.None + 1; (int)key < KeyNames.Count; key++)
        {
            if (!keys.WentDown(key) || input.IsTaken(key)) continue;
            FindControls(key);
            foreach (var element in reached)
                if (Reach.IsUsable(element)) Send(key, element);
        }
    }

    /// Keys that are up again, and those whose control has died.
    public void ReleaseOld()
    {
        for (int i = presses.Count - 1; i >= 0; i--)
        {
            if (i >= presses.Count) continue; // a callback has let go of more
            var (key, element) = presses[i];
            if (!keys[key] || input.IsTaken(key) || !Reach.IsUsable(element)) Release(i);
        }
    }

    public void ReleaseAll()
    {
        while (presses.Count > 0) Release(presses.Count - 1);
    }

    /// All are found before the first is pressed: what that one shows must not be pressed, too.
    void FindControls(Key key)
    {
        reached.Clear();
        foreach (var control in input.ControlKeys)
            if (input.Keys(control.Control).Contains(key) && !reached.Contains(control.Object) && Reach.IsUsable(control.Object)) reached.Add(control.Object);
    }

    void Send(Key key, SceneObject element)
    {
        presses.Add(new(key, element));
        var pointer = PointerOf(key, element);
        PointerCall.Down.Send(element, pointer);
        PointerCall.Click.Send(element, pointer);
    }

    void Release(int press)
    {
        var (key, element) = presses[press];
        presses.RemoveAt(press);
        PointerCall.Up.Send(element, PointerOf(key, element));
    }

    static Pointer PointerOf(Key key, SceneObject element)
    {
        var middle = element.Transform is RectTransform place ? place.Centre : element.Transform.Position;
        return new(new(middle.X, middle.Y), Vector2.Zero, (int)key, element);
    }
}
