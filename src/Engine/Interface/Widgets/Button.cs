namespace Ferrowind.Engine.Interface;

public sealed class Button : Widget
{
    public event Action? Clicked;

    /// Does what a click does, also on a button that is off or hidden.
    public void Click() => World.Log.Raise(Clicked, this);

    private protected override void PressAndRelease() => Click();
}
