/*
 * Keeps a bool and the colour that shows it. A click on boolValueButton turns both over without
 * raising onValueChange; a click on callBackButton raises it with the value as it stands.
 * ChangeValue raises nothing, so it can show a member's value without applying it.
 */
namespace Ostrikan;

/// A switch: one button turns the shown value over, the other one reports it.
public sealed class BoolButton : Component
{
    public Button callBackButton = null!, boolValueButton = null!;
    public Text txtName = null!;
    public bool flipValueOnClick, booleanVal;

    Graphic boolValueImage = null!;

    public event Action<bool>? onValueChange;

    protected override void OnCreate()
    {
        boolValueImage = boolValueButton.Object.GetBelow<Image>(hidden: true)!;
        boolValueButton.Clicked += Flip;
        callBackButton.Clicked += () =>
        {
            if (onValueChange == null) World.Log.Info($"{Name} Button pressed");
            else onValueChange(booleanVal);
            // The flip follows the report: a switch at true reports true, then shows false and
            // reports that next time.
            if (flipValueOnClick) Flip();
        };
    }

    public void SetName(string name) => txtName.Value = name;

    public void ChangeValue(bool value)
    {
        booleanVal = value;
        SetColor(value);
    }

    public void SetColor(bool isOn) => boolValueImage.Colour = isOn ? new(0.2f, 0.8f, 0.3f) : new(0.85f, 0.2f, 0.2f);

    void Flip() => ChangeValue(!booleanVal);
}
