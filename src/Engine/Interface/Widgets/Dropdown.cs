namespace Ferrowind.Engine.Interface;

/// One of several texts, chosen from a list that opens on a click.
public sealed class Dropdown : Widget
{
    int value;
    List<string> options = [];
    [NotCopied] readonly List<SceneObject> rows = [];

    public event Action<int>? Changed;

    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            options = [.. value];
            this.value = Math.Clamp(this.value, 0, Math.Max(0, options.Count - 1));
            ShowValue();
        }
    }

    public int Value
    {
        get => value;
        set
        {
            int wanted = Math.Clamp(value, 0, Math.Max(0, options.Count - 1));
            if (wanted == this.value) return;
            this.value = wanted;
            ShowValue();
            World.Log.Raise(Changed, wanted, this);
        }
    }

    /// Shows the chosen text.
    public Text? Caption { get; set; }

    /// A hidden panel with one hidden row in it: a button with a text, copied for each option.
    public SceneObject? List { get; set; }

    public bool IsOpen => List is { Active: true };

    private protected override void PressAndRelease()
    {
        if (IsOpen) Close();
        else Open();
    }

    private protected override void PressOutside() => Close();

    protected override void OnStart() => ShowValue();

    void Open()
    {
        if (List == null || List.Transform.Count == 0) return;
        var sample = List.Transform[0].Object;
        for (int i = rows.Count; i < options.Count; i++) rows.Add(MakeRow(sample, i));
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i].Active = i < options.Count;
            if (i < options.Count && rows[i].GetBelow<Text>(hidden: true) is { } text) text.Value = options[i];
        }
        List.Active = true;
    }

    SceneObject MakeRow(SceneObject sample, int option)
    {
        var row = sample.Copy(parent: List!.Transform);
        if (row.GetBelow<Button>(hidden: true) is { } button)
        {
            button.Clicked += () =>
            {
                Value = option;
                Close();
            };
        }
        return row;
    }

    void Close()
    {
        if (List != null) List.Active = false;
    }

    void ShowValue()
    {
        if (Caption != null) Caption.Value = value < options.Count ? options[value] : "";
    }
}
