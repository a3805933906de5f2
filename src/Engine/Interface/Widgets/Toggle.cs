namespace Ferrowind.Engine.Interface;

/// A switch that shows its mark while it is on.
public sealed class Toggle : Widget
{
    bool value;
    SceneObject? mark;

    public event Action<bool>? Changed;

    public bool Value
    {
        get => value;
        set
        {
            if (this.value == value) return;
            this.value = value;
            ShowMark();
            World.Log.Raise(Changed, value, this);
        }
    }

    public SceneObject? Mark
    {
        get => mark;
        set
        {
            mark = value;
            ShowMark();
        }
    }

    private protected override void PressAndRelease() => Value = !value;

    void ShowMark()
    {
        if (mark != null) mark.Active = value;
    }
}
