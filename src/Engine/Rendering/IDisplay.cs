namespace Ferrowind.Engine.Rendering;

/// What a window shows the pictures with; absent in a run without one.
internal interface IDisplay
{
    void Draw(World world);

    /// Whether a flat picture is ready to be drawn. Asking makes it ready, within some frames.
    bool Has(Assets.Texture picture);
}
