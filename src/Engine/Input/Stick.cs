namespace Ferrowind.Engine.Input;

/// An element that is two axes at once, for walking. Each axis is moved by the keys that are bound to its name.
public sealed class Stick : Component
{
    [NotCopied] bool isPushed;

    public string XAxis { get; set; } = "";
    public string YAxis { get; set; } = "";

    /// With the first key, and with the last.
    public event Action? Pushed, Released;

    /// Off: deaf, while it stays in view.
    public bool Accepts { get; set; } = true;

    /// Never longer than 1, as on a round stick.
    [field: NotCopied] internal Vector2 Value { get; private set; }

    internal void Move(Vector2 value, bool isHeld)
    {
        Value = value.LengthSquared() > 1 ? Vector2.Normalize(value) : value;
        if (isHeld == isPushed) return;
        isPushed = isHeld;
        World.Log.Raise(isHeld ? Pushed : Released, this);
    }

    protected override void OnEnable() => Input.Sticks.Add(this);

    protected override void OnDisable()
    {
        Input.Sticks.Remove(this);
        Move(Vector2.Zero, false);
    }
}
