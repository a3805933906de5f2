/*
 * Ties the panel's controls to the bindings in itemsToChangeOnUpdate. OnStart calls SetupCanvas,
 * which hands each valid binding that has a control to Connect; that finds the control's
 * component, shows the member's value where the type asks for it, and subscribes a handler. From
 * then on the control's event goes to Execute, which stores the value in the binding and applies
 * it. Setup, which rereads the key sequences, doesn't come here, so a binding added later gets its
 * keys but no control.
 */
namespace Ostrikan;

public sealed partial class RunOnKey
{
    /// The panel's controls come here: the binding gets their value, and is applied.
    public void Execute(ItemsToChange binding) => binding.Override(info: true);

    public void Execute(ItemsToChange binding, object value)
    {
        // Input has to be set first, because Override is given no value and works from the
        // binding.
        binding.Input = value;
        Execute(binding);
    }

    void SetupCanvas()
    {
        for (int i = 0; i < itemsToChangeOnUpdate.Length; i++)
        {
            var binding = itemsToChangeOnUpdate[i];
            if (!binding.IsValid)
            {
                World.Log.Error($"{Name} Skipping invalid binding {i}: its object or the binding may have changed since it was set up. {binding}");
                continue;
            }
            // A binding may be served by keys alone, so a missing control is passed over without a
            // message.
            if (binding.Button is not { } control || control.go == null) continue;
            // Connect throws when a component is missing or the member's value has another type;
            // caught here, that costs only this one control.
            try { Connect(binding, control.go, control.bType); }
            catch (Exception e) { World.Log.Error($"Problem with button for {binding}: {(e.InnerException ?? e).Message}"); }
        }
    }

    void Connect(ItemsToChange binding, SceneObject control, UiButtonType type)
    {
        switch (type)
        {
            case UiButtonType.Button:
                Part<Button>().Clicked += () => Execute(binding);
                break;
            case UiButtonType.NumberButtonInt or UiButtonType.NumberFuncInt:
                var whole = Part<InputFieldWithButtons>();
                whole.SetName(control.Name);
                // The value is shown before the handler is attached, so showing it doesn't apply
                // the binding. The cast unboxes and so needs exactly an int.
                if (type == UiButtonType.NumberButtonInt) whole.ChangeValue((int)binding.GetValue()!);
                // The control reports a float, and the cast cuts towards zero: 2.7 becomes 2 and
                // -2.7 becomes -2.
                whole.onValueChange += value => Execute(binding, (int)value);
                break;
            case UiButtonType.NumberButtonFloat or UiButtonType.NumberFuncFloat:
                var number = Part<InputFieldWithButtons>();
                number.SetName(control.Name);
                if (type == UiButtonType.NumberButtonFloat) number.ChangeValue((float)binding.GetValue()!);
                number.onValueChange += value => Execute(binding, value);
                break;
            case UiButtonType.BoolButton or UiButtonType.BoolFunc:
                var flag = Part<BoolButton>();
                flag.SetName(control.Name);
                if (type == UiButtonType.BoolButton) flag.ChangeValue((bool)binding.GetValue()!);
                flag.onValueChange += value => Execute(binding, value);
                break;
            case UiButtonType.EnumButton or UiButtonType.EnumFunc:
                var choice = Part<EnumButton>();
                // There is no name to set here, since the button's label shows the value.
                if (type == UiButtonType.EnumButton) choice.ChangeValue(binding.GetValue()!);
                choice.onValueChange += value => Execute(binding, value);
                break;
            case UiButtonType.StringButton or UiButtonType.StringFunc:
                var text = Part<InputString>();
                text.SetName(control.Name);
                if (type == UiButtonType.StringButton) text.ChangeValue((string?)binding.GetValue() ?? "");
                text.onValueChange += value => Execute(binding, value);
                break;
            default:
                throw new NotSupportedException($"Type not supported {type}");
        }

        T Part<T>() where T : Component => control.Get<T>() ?? throw new InvalidOperationException($"{control.Name} has no {typeof(T).Name}");
    }
}
