namespace Ferrowind.Engine;

/// Place, rotation and scale of an object relative to its parent, and its place in the hierarchy.
public class Transform : Component
{
    [NotCopied] readonly List<Transform> children = [];
    Vector3 localPosition, localScale = Vector3.One;
    Quaternion localRotation = Quaternion.Identity, rotation = Quaternion.Identity;
    Matrix4x4 matrix = Matrix4x4.Identity;
    [NotCopied] bool isStale = true; // matrix, rotation and version are behind; then they are for all below, too
    int version;

    /// Raised once when the world pose changes after it has been read; the receiver may only take note of it.
    [NotCopied] internal Action? Moved;

    // ---- Hierarchy

    [field: NotCopied]
    public Transform? Parent { get; private set; }

    public int Count => children.Count;
    public Transform this[int child] => children[child];

    /// The place among the siblings; the last one is drawn on top in the interface.
    public int Index
    {
        get => IndexIn(Siblings);
        set
        {
            if (IsDestroyed) return;
            var siblings = Siblings;
            siblings.RemoveAt(IndexIn(siblings));
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent?.OnChildrenChanged();
        }
    }

    internal Transform Top => Parent is null ? this : Parent.Top;
    List<Transform> Siblings => Parent is null ? World.Objects.Roots : Parent.children;

    /// Hangs the object under another one, behind its children. With keepWorld it stays where it is in the world.
    public void SetParent(Transform? parent, bool keepWorld)
    {
        parent = parent.Live();
        if (IsDestroyed || Object.IsLeaving || ReferenceEquals(parent, Parent) || parent is not null && parent.IsWithin(this)) return;
        var (position, rotation, scale) = (Position, Rotation, WorldScale);
        Leave();
        Join(parent);
        if (keepWorld)
        {
            Position = position;
            Rotation = rotation;
            LocalScale = parent is null ? scale : Divide(scale, parent.WorldScale);
        }
        MarkMoved();
        World.Activation.Refresh(Object);
    }

    internal void Join(Transform? parent)
    {
        Parent = parent;
        Siblings.Add(this);
        parent?.OnChildrenChanged();
    }

    internal void Leave()
    {
        var siblings = Siblings;
        siblings.RemoveAt(IndexIn(siblings));
        Parent?.OnChildrenChanged();
    }

    // From both ends: scenes lose their oldest objects first, pools their newest.
    int IndexIn(List<Transform> siblings)
    {
        for (int first = 0, last = siblings.Count - 1; first <= last; first++, last--)
        {
            if (ReferenceEquals(siblings[first], this)) return first;
            if (ReferenceEquals(siblings[last], this)) return last;
        }
        return -1;
    }

    internal bool IsWithin(Transform top)
    {
        for (var t = this; t is not null; t = t.Parent)
            if (ReferenceEquals(t, top)) return true;
        return false;
    }

    /// Children came, went or changed places.
    internal virtual void OnChildrenChanged() { }

    // ---- Local pose

    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set => Change(ref localPosition, value);
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set => Change(ref localRotation, Orientation.Unit(value));
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set => Change(ref localScale, value);
    }

    public Vector3 LocalAngles
    {
        get => Orientation.Angles(localRotation);
        set => LocalRotation = Orientation.FromAngles(value);
    }

    internal void SetLocal(in Vector3 position, in Quaternion rotation, in Vector3 scale)
    {
        LocalPosition = position;
        LocalRotation = rotation;
        LocalScale = scale;
    }

    void Change<T>(ref T field, T value)
    {
        if (IsDestroyed) return;
        field = value;
        MarkMoved();
    }

    // ---- World pose

    public Vector3 Position
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get
        {
            Update();
            return rotation;
        }
        set => LocalRotation = Parent is null ? value : Quaternion.Conjugate(Parent.Rotation) * value;
    }

    public Vector3 Angles
    {
        get => Orientation.Angles(Rotation);
        set => Rotation = Orientation.FromAngles(value);
    }

    public Vector3 WorldScale
    {
        get
        {
            var m = WorldMatrix;
            return new(Vector3.Dot(new(m.M11, m.M12, m.M13), Right), Vector3.Dot(new(m.M21, m.M22, m.M23), Up), Vector3.Dot(new(m.M31, m.M32, m.M33), Forward));
        }
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Matrix4x4 WorldMatrix
    {
        get
        {
            Update();
            return matrix;
        }
    }

    /// Grows with every change of the world pose.
    internal int Version
    {
        get
        {
            Update();
            return version;
        }
    }

    public Vector3 ToWorld(Vector3 p) => Vector3.Transform(p, WorldMatrix);
    public Vector3 ToLocal(Vector3 p) => Matrix4x4.Invert(WorldMatrix, out var inverse) ? Vector3.Transform(p, inverse) : Vector3.Zero;

    /// Directions are turned, never scaled.
    public Vector3 DirectionToWorld(Vector3 d) => Vector3.Transform(d, Rotation);
    public Vector3 DirectionToLocal(Vector3 d) => Vector3.Transform(d, Quaternion.Conjugate(Rotation));

    public void LookAt(Vector3 point, Vector3? up = null)
    {
        if (point != Position) Rotation = Orientation.Towards(point - Position, up ?? Vector3.UnitY);
    }

    /// The world pose is no longer what it was, here and for all below.
    protected internal void MarkMoved()
    {
        if (isStale) return;
        isStale = true;
        Moved?.Invoke();
        foreach (var child in children) child.MarkMoved();
    }

    internal override void OnCopied(Component original) => MarkMoved();

    /// A destroyed object keeps its last pose, whatever its parent does from now on.
    internal void KeepPose() => Update();

    void Update()
    {
        if (!isStale) return;
        matrix = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        matrix.Translation = LocalPosition;
        rotation = localRotation;
        if (Parent is not null)
        {
            matrix *= Parent.WorldMatrix;
            rotation = Parent.rotation * localRotation;
        }
        version++;
        isStale = false;
    }

    static Vector3 Divide(Vector3 a, Vector3 b) => new(Divide(a.X, b.X), Divide(a.Y, b.Y), Divide(a.Z, b.Z));
    static float Divide(float a, float b) => b == 0 ? 0 : a / b;
}
