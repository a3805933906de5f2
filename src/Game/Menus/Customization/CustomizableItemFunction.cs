namespace Ferrowind;

public struct CustomizableItemFunction
{
    public ItemFunction functions;

    /// A percentage or a number, by kind; then what the menus show.
    public float value, uiValue;

    /// Seconds, for what begins with a kill.
    public float time;

    /// The term of its text.
    public string? description;
}
