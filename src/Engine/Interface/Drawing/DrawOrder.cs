namespace Ferrowind.Engine.Interface;

/// Which of two elements covers the other: canvas order first, then the hierarchy, where children cover parents and later siblings earlier ones.
internal static class DrawOrder
{
    /// Negative when the first one is drawn below the second.
    public static int Compare(RectTransform a, RectTransform b)
    {
        int byCanvas = CanvasOrder(a).CompareTo(CanvasOrder(b));
        return byCanvas != 0 ? byCanvas : CompareInHierarchy(a, b);
    }

    /// That of the nearest canvas with an order of its own.
    public static int CanvasOrder(Transform? element)
    {
        for (; element != null; element = element.Parent)
            if (element.Object.Get<Canvas>() is { Order: not 0 } canvas) return canvas.Order;
        return 0;
    }

    static int CompareInHierarchy(Transform a, Transform b)
    {
        int depthA = Depth(a), depthB = Depth(b);
        int deeper = depthA.CompareTo(depthB);
        for (; depthA > depthB; depthA--) a = a.Parent!;
        for (; depthB > depthA; depthB--) b = b.Parent!;
        if (ReferenceEquals(a, b)) return deeper;
        while (!ReferenceEquals(a.Parent, b.Parent)) (a, b) = (a.Parent!, b.Parent!);
        return a.Index.CompareTo(b.Index);
    }

    static int Depth(Transform element)
    {
        int depth = 0;
        for (var t = element; t.Parent != null; t = t.Parent) depth++;
        return depth;
    }
}
