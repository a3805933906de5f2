namespace Ferrowind.Engine.Rendering.Device;

/// What a view shows nearer than some distance: a pyramid with its tip in the eye.
internal readonly struct CloseView
{
    readonly Vector3 eye, forward, lowLeft, highLeft, lowRight, highRight;
    readonly float reach;

    public CloseView(CameraView view, float reach)
    {
        (eye, this.reach) = (view.Eye, reach);
        var (place, lens) = (view.Camera.Transform, view.Camera.Lens);
        forward = place.Forward;
        Vector3 middle = eye + forward * reach, right = place.Right * (reach / lens.M11), up = place.Up * (reach / lens.M22);
        (lowLeft, highLeft, lowRight, highRight) = (middle - right - up, middle - right + up, middle + right - up, middle + right + up);
    }

    /// Of a triangle in view, whether it may come so near. The floor below a standing player doesn't.
    public bool Meets(Vector3 a, Vector3 b, Vector3 c)
    {
        if (MathF.Min(Depth(a), MathF.Min(Depth(b), Depth(c))) > reach) return false;
        var normal = Vector3.Cross(b - a, c - a);
        if (Vector3.Dot(normal, eye - a) < 0) normal = -normal;
        float plane = Vector3.Dot(normal, a);
        return Vector3.Dot(normal, lowLeft) < plane || Vector3.Dot(normal, highLeft) < plane
            || Vector3.Dot(normal, lowRight) < plane || Vector3.Dot(normal, highRight) < plane;
    }

    float Depth(Vector3 place) => Vector3.Dot(place - eye, forward);
}
