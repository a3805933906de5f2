namespace Ferrowind;

/// Points at what the newcomer shall see, or tells him to which side to turn.
public sealed class TutorialTargetArrow : Component
{
    const float AtFirst = 1, OverHeads = 3, Behind = 120, PartOfScreen = 1 / 3f;

    public RectTransform canvasRectTransform = null!, targetPlayerArrow = null!, targetPlayerOffScreenArrowLeft = null!,
        targetPlayerOffScreenArrowRight = null!;
    public TutorialArrowAnimation tutorialArrowAnimation = null!;

    Transform? _temp;
    float above;

    static PlayerManager? Player => GameManager.Instance?.LocalPlayer;

    /// Counts from the next target on.
    public void Swing(float from, float to) =>
        (tutorialArrowAnimation.startingPosition, tutorialArrowAnimation.destinationPosition) = (new(0, from, 0), new(0, to, 0));

    public void Mark(string sign) => tutorialArrowAnimation.image.Sprite = Skin.SignOf(sign);

    /// So many metres above it.
    public void GetArrowPositionPoint(Transform target, float above = OverHeads)
    {
        Clear();
        (_temp, this.above) = (target, above);
        if (Player == null) return;
        Place(MathF.Min(AtFirst, above));
        Show(ahead: true, left: false, right: false);
    }

    public void Clear()
    {
        _temp = null;
        Show(false, false, false);
    }

    protected override void OnLateFrame()
    {
        if (_temp.Live() is not { } target || Player is not { } player) return;
        Place(above);
        float angle = Utility.AngleAroundAxis(player.Transform.Forward, target.Position - player.Transform.Position, Vector3.UnitY);
        bool isAside = MathF.Abs(targetPlayerArrow.Anchored.X) > World.Screen.Width * PartOfScreen || MathF.Abs(angle) > Behind;
        Show(!isAside, isAside && angle < 0, isAside && angle > 0);
    }

    void Place(float above)
    {
        if (Player?.weaponManager.laserBeam.Live()?.raycastCamera.Live() is not { } camera) return;
        var place = Utility.WorldToCanvasPosition(canvasRectTransform, camera, _temp!.Position + Vector3.UnitY * above);
        targetPlayerArrow.Anchored = new(place.X, place.Y);
    }

    void Show(bool ahead, bool left, bool right) =>
        (targetPlayerArrow.Object.Active, targetPlayerOffScreenArrowLeft.Object.Active, targetPlayerOffScreenArrowRight.Object.Active) = (ahead, left, right);
}
