namespace Ferrowind.Engine.Interface;

/// The canvases that are switched on, and the order in which they cover each other.
internal sealed class CanvasList
{
    readonly List<Canvas> all = [];
    readonly List<Canvas> layers = [];

    public void Add(Canvas canvas) => all.Add(canvas);
    public void Remove(Canvas canvas) => all.Remove(canvas);

    /// The window has got another size.
    public void MarkMoved()
    {
        foreach (var canvas in all) canvas.Transform.MarkMoved();
    }

    /// Every object that answers to the pointer and shows, as they are now.
    public SceneObject[] Touchable() =>
    [
        .. all.Where(canvas => canvas.IsOutermost)
            .SelectMany(canvas => canvas.Object.GetAllBelow<IPointerEvents>())
            .Select(receiver => ((Component)receiver).Object)
            .Distinct()
            .Where(Reach.IsShown)
    ];

    /// Those drawn by themselves, lowest first; the others are drawn with the canvas around them. Valid until the next call.
    public List<Canvas> Layers(bool inWorld)
    {
        layers.Clear();
        foreach (var canvas in all)
        {
            if (!canvas.IsLayer || canvas.StandsInWorld != inWorld || !Reach.IsShown(canvas.Object)) continue;
            int at = layers.Count;
            while (at > 0 && DrawOrder.Compare(canvas.Element, layers[at - 1].Element) < 0) at--;
            layers.Insert(at, canvas);
        }
        return layers;
    }
}
