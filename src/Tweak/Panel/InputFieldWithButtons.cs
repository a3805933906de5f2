/*
 * Lets a number be typed or stepped, with the field's text as the number's one store. The buttons
 * parse that text, add or take off valueChangeOnPress and write the result back. onValueChange is
 * raised from the field's own events: Changed normally, Ended if eventOnlyOnEdit is set.
 */
using System.Globalization;

namespace Ostrikan;

/// A number that one types, or changes by steps.
public sealed class InputFieldWithButtons : Component
{
    public Button increase = null!, decrease = null!;
    public InputField input = null!;
    public Text txtName = null!;

    /// Of the two buttons.
    public float valueChangeOnPress = 1;

    /// <summary>
    /// Rounds to two decimals at most, and the next step starts from the rounded text: 1.234 is
    /// kept as 1.23.
    /// </summary>
    public string format = "###,##0.##";

    /// Tells of a number only when it is typed to its end.
    public bool eventOnlyOnEdit;

    public event Action<float>? onValueChange;

    protected override void OnStart()
    {
        increase.Clicked += IncreaseButton;
        decrease.Clicked += DecreaseButton;
        input.Changed += ValueChanged;
        input.Ended += EditChanged;
    }

    public void SetName(string name) => txtName.Value = name;
    public void ChangeValue(float value) => input.Value = value.ToString(format, CultureInfo.CurrentCulture);
    public void IncreaseButton() => ChangeValue(Parse(input.Value) + valueChangeOnPress);
    public void DecreaseButton() => ChangeValue(Parse(input.Value) - valueChangeOnPress);

    public void ValueChanged(string text)
    {
        if (!eventOnlyOnEdit) onValueChange?.Invoke(Parse(text));
    }

    public void EditChanged(string text)
    {
        if (eventOnlyOnEdit) onValueChange?.Invoke(Parse(text));
    }

    /// <summary>
    /// Thousands separators have to be allowed because format writes them, and the culture must be
    /// the one that ChangeValue writes with.
    /// </summary>
    static float Parse(string text) => float.Parse(text, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.CurrentCulture);
}
