namespace Ferrowind;

/// The map in the corner: it follows the player and turns with him, so that ahead is always up. Large, it shows the whole arena.
public sealed partial class bl_MiniMap : Component
{
    const float Follow = 10, LerpRotation = 8, LerpTransition = 7, LargeMargin = 1.04f, LargeIcon = 1.6f, LargeStep = 10, UsualHeight = 45;
    const string MMHeightKey = "MinimapCameraHeight";

    /// The masked area on the screen, and what lies in it.
    public RectTransform MMUIRoot = null!, MItemUIRoot = null!, PlayerIcon = null!;
    public Image picture = null!, ground = null!;
    public CanvasGroup controls = null!;
    public MinimapCameraController hand = null!;

    /// Between the clock and the weapons. The position is that from the middle of the screen.
    public Vector2 FullMapSize = new(534), FullMapPosition = new(0, 12);

    public float maxHeight = 80, minHeight = 5, scrollSensitivity = 3;

    /// Far things lie on a ring instead of the edges.
    public bool useCompassRotation;

    readonly MapPhoto photo = new();
    readonly List<bl_MiniMapItem> items = [];

    Transform? m_Target;
    Vector2 centre, smallPlace, smallSize, usualSize;
    float yaw, reach, scale;

    /// Told whether the map is small again.
    public event Action<bool>? minimapSwitched;

    /// Units from the middle of the small map to its edge.
    public float height = UsualHeight;
    public bool isFullScreen { get; private set; }

    /// The map turns with the player; off, north is always up.
    public bool DynamicRotation { get; private set; } = true;

    public float IconScale => isFullScreen ? LargeIcon : 1;

    Vector2 MiddleOfScreen => new Vector2(World.Screen.Width, -World.Screen.Height) / 2;

    protected override void OnCreate()
    {
        height = reach = World.Preferences.GetFloat(MMHeightKey, height);
        ShowSize();
    }

    /// A match has begun: whom the map follows, and in which arena.
    public void SetMinimap(Transform target)
    {
        m_Target = target;
        photo.Take(GameManager.Instance?.maze.Live()?.mazeName ?? "");
        picture.Sprite = photo.Sprite;
        ground.Colour = Dimmed(photo.Ground);
        (centre, yaw) = (Flat(target.Position), target.Angles.Y);
        if (!isFullScreen) return;
        ToggleSize(); // he has left the last match with it
        (MMUIRoot.Anchored, MMUIRoot.SizeDelta) = (smallPlace, smallSize);
    }

    public void Add(bl_MiniMapItem item) => items.Add(item);
    public void Remove(bl_MiniMapItem item) => items.Remove(item);

    /// From the upper left corner of the screen to its middle. It glides there from its large place, else it is there at once.
    public void PlaceSmall(Vector2 place, float size)
    {
        if (usualSize == default) usualSize = MMUIRoot.SizeDelta;
        (smallPlace, smallSize) = (place, usualSize * size);
        if (!isFullScreen) (MMUIRoot.Anchored, MMUIRoot.SizeDelta) = (smallPlace, smallSize);
    }

    public void ToggleSize()
    {
        isFullScreen = !isFullScreen;
        height = isFullScreen ? maxHeight : World.Preferences.GetFloat(MMHeightKey, UsualHeight);
        ShowSize();
        minimapSwitched?.Invoke(!isFullScreen);
    }

    /// True: from farther away. Only the small map remembers it.
    public void ChangeHeight(bool b)
    {
        float step = isFullScreen ? LargeStep : scrollSensitivity;
        height = Math.Clamp(height + (b ? step : -step), minHeight, maxHeight);
        if (!isFullScreen) World.Preferences.Set(MMHeightKey, height);
    }

    public void RotationMap(bool mode) => DynamicRotation = mode;
    public void ResetMapRotation() => yaw = 0;

    /// North up at once and for good, or no longer.
    public void TurnNorth()
    {
        RotationMap(!DynamicRotation);
        if (!DynamicRotation) ResetMapRotation();
    }

    public void CameraPositionControllOnDrag(Vector2 moved)
    {
        if (isFullScreen) hand.Follow(-moved / scale);
    }

    /// A place in the world, in points from the middle of the map.
    public Vector2 ToMap(Vector3 place) => (Turned(Flat(place) - centre) - hand.LocalPosition) * scale;

    /// The same direction from the player, but on the ring.
    public Vector2 OnRing(Vector2 place) => FastImplementations.GetNormalize(place - PlayerIcon.Anchored) / 2 * MMUIRoot.Size.Y + new Vector2(0.5f);

    protected override void OnLateFrame()
    {
        if (m_Target.Live() is not { } target) return;
        MoveView(target);
        MoveFrame();
        scale = MMUIRoot.Size.Y / 2 / reach;
        var place = (RectTransform)picture.Transform;
        place.SizeDelta = new(2 * photo.Reach * scale);
        place.LocalAngles = new(0, 0, yaw);
        place.Anchored = ToMap(Vector3.Zero);
        PlayerIcon.Anchored = ToMap(target.Position);
        PlayerIcon.LocalScale = new(IconScale);
        PlayerIcon.LocalAngles = new(0, 0, yaw - target.Angles.Y);
        foreach (var item in items) item.Refresh(this);
    }

    void MoveView(Transform target)
    {
        yaw += Utility.ShortestTurn(yaw, DynamicRotation ? target.Angles.Y : 0) * Step(LerpRotation);
        centre = Vector2.Lerp(centre, isFullScreen ? Vector2.Zero : Flat(target.Position), Step(Follow));
        reach = FastImplementations.Lerp(reach, isFullScreen ? WholeArena() * height / maxHeight : height, Step(LerpTransition));
    }

    void MoveFrame()
    {
        MMUIRoot.Anchored = Vector2.Lerp(MMUIRoot.Anchored, isFullScreen ? MiddleOfScreen + FullMapPosition : smallPlace, Step(LerpTransition));
        MMUIRoot.SizeDelta = Vector2.Lerp(MMUIRoot.SizeDelta, isFullScreen ? FullMapSize : smallSize, Step(LerpTransition));
    }

    void ShowSize()
    {
        hand.Enabled = isFullScreen;
        controls.Alpha = isFullScreen ? 1 : 0;
    }

    Colour Dimmed(Colour colour)
    {
        var shade = picture.Colour;
        return new(colour.R * shade.R, colour.G * shade.G, colour.B * shade.B);
    }

    /// From the middle to the edge, so that the arena's corners stay in view as it turns.
    float WholeArena()
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(yaw));
        var half = photo.HalfArena * LargeMargin;
        (sin, cos) = (MathF.Abs(sin), MathF.Abs(cos));
        return MathF.Max(half.X * cos + half.Y * sin, half.X * sin + half.Y * cos);
    }

    float Step(float speed) => Math.Clamp(Time.Delta * speed, 0, 1);

    /// With the player's heading upwards.
    Vector2 Turned(Vector2 way) => Vector2.Transform(way, Matrix3x2.CreateRotation(float.DegreesToRadians(yaw)));

    static Vector2 Flat(Vector3 place) => new(place.X, place.Z);
}
