namespace Ferrowind;

public sealed class breakablelight : Breakable
{
    public SceneObject? brokenobject;

    public breakablelight() => hitpoints = 50;

    protected override void Break() => Leave(brokenobject);
}
