namespace Ferrowind;

public sealed partial class DataManager
{
    static readonly WorldValue<Action?> dataChanged = new();

    /// What the interface shows of the profile has changed: its short name and the new value.
    public event Action<string, object>? propertyValueChanged;

    /// Anything that a copy of the profile elsewhere should have, too.
    public static event Action? DataChanged
    {
        add => dataChanged.Value += value;
        remove => dataChanged.Value -= value;
    }

    public void OnPropertyValueChanged(string key, object value)
    {
        if (!loadingDataFronDisk) propertyValueChanged?.Invoke(key, value);
    }

    public void OnDataChanged()
    {
        if (!loadingDataFronDisk) dataChanged.Value?.Invoke();
    }
}
