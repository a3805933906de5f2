namespace Ferrowind;

/// The map in the corner: it follows the player and turns with him, so that ahead is always up. Large, it shows the whole arena.
public sealed class bl_MiniMap : Component
{
    const float Follow = 10, LerpRotation = 8, LerpTransition = 7, Edge = 1.1f, LargeIcon = 1.6f;
    const string MMHeightKey = "MinimapCameraHeight";

    /// The masked area on the screen, and what lies in it.
    public RectTransform MMUIRoot = null!, MItemUIRoot = null!, PlayerIcon = null!;
    public Image picture = null!;

    public Vector2 FullMapSize = new(620);
    public float maxHeight = 80, minHeight = 5, scrollSensitivity = 3;

    readonly MapPhoto photo = new();
    readonly List<bl_MiniMapItem> items = [];

    Transform? m_Target;
    Vector2 centre, smallPlace, smallSize;
    float yaw, reach;

    /// Units from the middle of the small map to its edge.
    public float height = 45;
    public bool isFullScreen { get; private set; }

    protected override void OnCreate()
    {
        (smallPlace, smallSize) = (MMUIRoot.Anchored, MMUIRoot.SizeDelta);
        height = reach = World.Preferences.GetFloat(MMHeightKey, height);
    }

    /// A match has begun: whom the map follows, and in which arena.
    public void SetMinimap(Transform target)
    {
        m_Target = target;
        photo.Take(GameManager.Instance?.maze.Live()?.mazeName ?? "");
        picture.Sprite = photo.Sprite;
        (centre, yaw) = (Flat(target.Position), target.Angles.Y);
    }

    public void Add(bl_MiniMapItem item) => items.Add(item);
    public void Remove(bl_MiniMapItem item) => items.Remove(item);

    public void ToggleSize() => isFullScreen = !isFullScreen;

    public void ChangeHeight(bool b)
    {
        height = Math.Clamp(height + (b ? scrollSensitivity : -scrollSensitivity), minHeight, maxHeight);
        World.Preferences.Set(MMHeightKey, height);
    }

    protected override void OnLateFrame()
    {
        if (m_Target.Live() is not { } target) return;
        MoveView(target);
        MoveFrame();
        float scale = MMUIRoot.Size.Y / 2 / reach;
        var place = (RectTransform)picture.Transform;
        place.SizeDelta = new(2 * photo.Reach * scale);
        place.LocalAngles = new(0, 0, yaw);
        place.Anchored = OnMap(Vector2.Zero) * scale;
        PlayerIcon.Anchored = OnMap(Flat(target.Position)) * scale;
        PlayerIcon.LocalScale = new(isFullScreen ? LargeIcon : 1);
        PlayerIcon.LocalAngles = new(0, 0, yaw - target.Angles.Y);
        var half = MItemUIRoot.Size / 2;
        foreach (var item in items) item.Place(OnMap(Flat(item.Position)) * scale, half, PlayerIcon.LocalScale);
    }

    void MoveView(Transform target)
    {
        float turn = Utility.ShortestTurn(yaw, target.Angles.Y);
        yaw += turn * Step(LerpRotation);
        centre = Vector2.Lerp(centre, isFullScreen ? Vector2.Zero : Flat(target.Position), Step(Follow));
        reach = FastImplementations.Lerp(reach, isFullScreen ? photo.Reach * Edge : height, Step(LerpTransition));
    }

    void MoveFrame()
    {
        var middle = new Vector2(World.Screen.Width, -World.Screen.Height) / 2;
        MMUIRoot.Anchored = Vector2.Lerp(MMUIRoot.Anchored, isFullScreen ? middle : smallPlace, Step(LerpTransition));
        MMUIRoot.SizeDelta = Vector2.Lerp(MMUIRoot.SizeDelta, isFullScreen ? FullMapSize : smallSize, Step(LerpTransition));
    }

    float Step(float speed) => Math.Clamp(Time.Delta * speed, 0, 1);

    /// From the middle of the map, with the player's heading upwards.
    Vector2 OnMap(Vector2 place) => Vector2.Transform(place - centre, Matrix3x2.CreateRotation(float.DegreesToRadians(yaw)));

    static Vector2 Flat(Vector3 place) => new(place.X, place.Z);
}
