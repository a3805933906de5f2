namespace Ferrowind.Engine.Rendering;

/// What a window shows the pictures with; absent in a run without one.
internal interface IDisplay
{
    void Draw(World world);
}
