namespace Ferrowind;

/// The eye of the menus: glides from one place of the set to the next as screens change.
public sealed partial class UiCameraController : Component
{
    const float Slow = 1, Fast = 0.5f, DashboardView = 52, FullScreenTurn = 8;
    const float EyeHeight = 1.95f, UsualShape = 16f / 9, FreeWay = 7.3f; // farther off, things stand in the way

    // Stations
    public Vector3 characterScreenPosition, characterScreenRotation;
    public Transform equipmentSelectionPosition = null!, missionPosition = null!;
    public Camera camera = null!;
    public Squad squad = null!;

    /// Circles the whole arena.
    public SceneObject flight = null!;

    /// The air before the soldiers, and the clearer one high above the roofs.
    public (float From, float To) haze, clearAir;

    /// The view of the dashboard: where everything stands at first.
    Vector3 startingLocalPosition, startingLocalRotation, cameraPivotRotation;

    Transform Pivot => Transform.Parent!;

    protected override void OnCreate() =>
        (startingLocalPosition, startingLocalRotation, cameraPivotRotation) = (Transform.LocalPosition, Transform.LocalAngles, Pivot.LocalAngles);

    /// Each menu scene brings an eye of its own.
    protected override void OnStart() => UiManager.instance.mainmenu.uiCameraController = this;

    public void SwitchedToDashboard()
    {
        camera.FieldOfView = DashboardView;
        squad.Disband();
        GoToDashboardPose(Slow);
    }

    /// Steps back as far as it can, and looks wider beyond that, so that all who play together are in view, on a narrow screen, too.
    public void SwitchToSquad(int comrades, float distance, IReadOnlyList<SoldierLook?>? looks = null)
    {
        float wider = MathF.Max(1, UsualShape * World.Screen.Height / World.Screen.Width) * MathF.Max(1, distance / FreeWay);
        camera.FieldOfView = float.RadiansToDegrees(2 * MathF.Atan(MathF.Tan(float.DegreesToRadians(DashboardView / 2)) * wider));
        squad.Gather(comrades, looks);
        TurnPivot(Slow);
        GoTo(new(squad.Middle(comrades), EyeHeight, -MathF.Min(distance, FreeWay)), default, Slow);
    }

    /// Seen from above, behind pages that one reads at leisure.
    public void ShowArena(bool shows)
    {
        (camera.Enabled, flight.Active) = (!shows, shows);
        (World.Atmosphere.FogStart, World.Atmosphere.FogEnd) = shows ? clearAir : haze;
    }

    public void SwitchToWeaponScreen() => GoToDashboardPose(Fast);

    public void SwitchedToCharacterCustomization()
    {
        TurnPivot(Slow);
        GoTo(characterScreenPosition, characterScreenRotation, Slow).OnEnd(OfferFullScreen);
    }

    /// A little aside for the whole soldier, and back.
    public Tween CustomizationUiEnabled(bool enable) =>
        World.Tweens.TurnAbout(Transform, Vector3.UnitY, enable ? FullScreenTurn : -FullScreenTurn, Slow).Ease(Ease.QuadOut).OnEnd(OfferFullScreen);

    public void MainmenuToMission() => GoTo(missionPosition);

    public void SwitchToGunselectToMission123()
    {
        TurnPivot(Fast);
        GoTo(missionPosition);
    }

    void GoToDashboardPose(float seconds)
    {
        TurnPivot(seconds);
        GoTo(startingLocalPosition, startingLocalRotation, seconds);
    }

    /// Only while the eye is at rest: two turns at once would end askew.
    static void OfferFullScreen() => UiManager.instance.mainmenu.playerCustomization.fullScreenButton.Active = true;

    void TurnPivot(float seconds) => Tweens.TurnLocal(Pivot, cameraPivotRotation, seconds).Ease(Ease.SineInOut);

    Tween GoTo(Vector3 place, Vector3 angles, float seconds)
    {
        Tweens.MoveLocal(Transform, place, seconds).Ease(Ease.SineInOut);
        return Tweens.TurnLocal(Transform, angles, seconds).Ease(Ease.SineInOut);
    }

    void GoTo(Transform station)
    {
        Tweens.Move(Transform, station.Position, Slow).Ease(Ease.SineInOut);
        var from = Transform.Rotation;
        Tweens.Value(Object, 0, 1, Slow, part => Transform.Rotation = Quaternion.Slerp(from, station.Rotation, part)).Ease(Ease.SineInOut);
    }
}
