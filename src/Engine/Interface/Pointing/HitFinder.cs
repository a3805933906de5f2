namespace Ferrowind.Engine.Interface;

/// Finds the elements that a ray meets and that take the pointer.
internal sealed class HitFinder
{
    readonly List<SceneObject> hits = [];

    /// Adds them to the front of the list: what is found later covers what was found before.
    public void Find(Canvas canvas, Ray ray, List<SceneObject> found)
    {
        hits.Clear();
        Visit(canvas.Element, canvas, ray);
        hits.Reverse();
        found.InsertRange(0, hits);
    }

    void Visit(RectTransform element, Canvas top, Ray ray)
    {
        bool takes = false, masks = false;
        foreach (var part in element.Object.Components)
        {
            if (part is Graphic { IsRunning: true } graphic)
            {
                takes |= graphic.TakesPointer;
                masks |= graphic is Image { Masks: true };
            }
            else if (part is Canvas canvas && !ReferenceEquals(canvas, top) && (!canvas.IsRunning || canvas.IsLayer)) return;
        }
        if (takes || masks)
        {
            bool isHit = Meets(element, ray, out var point) && element.Rect.Contains(point);
            if (masks && !isHit) return;
            if (takes && isHit) hits.Add(element.Object);
        }
        for (int i = 0; i < element.Count; i++)
            if (element[i] is RectTransform { Object.ActiveInHierarchy: true } child) Visit(child, top, ray);
    }

    /// Where the ray crosses the element's plane, in the element's space.
    public static bool Meets(Transform element, Ray ray, out Vector2 point)
    {
        var m = element.WorldMatrix;
        Vector3 right = new(m.M11, m.M12, m.M13), up = new(m.M21, m.M22, m.M23), normal = Vector3.Cross(right, up);
        float area = normal.LengthSquared(), towards = Vector3.Dot(ray.Direction, normal);
        point = default;
        if (area == 0 || towards == 0) return false;
        float distance = Vector3.Dot(m.Translation - ray.Origin, normal) / towards;
        var way = ray.At(distance) - m.Translation;
        point = new(Vector3.Dot(Vector3.Cross(way, up), normal) / area, Vector3.Dot(Vector3.Cross(right, way), normal) / area);
        return distance >= 0;
    }
}
