namespace Ostrikan;

/// What kind of control in the panel serves a binding. Those called Func call a method; the others show the member's value, too.
public enum UiButtonType
{
    Button, NumberButtonInt, NumberButtonFloat, NumberFuncInt, NumberFuncFloat, BoolButton, BoolFunc, EnumFunc, EnumButton, StringFunc, StringButton
}
