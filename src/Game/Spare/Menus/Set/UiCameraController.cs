/*
 * Moves the menu camera to its places, with a field of view for each.
 */
namespace Ferrowind;

public sealed partial class UiCameraController
{
    const float EquipmentView = 60;

    public void SwitchToEquipmentSelection()
    {
        camera.FieldOfView = EquipmentView;
        SwitchToEquipmentSelection123();
    }

    public void SwitchToGunselectToMission()
    {
        camera.FieldOfView = DashboardView;
        TurnPivot(Slow);
        GoTo(missionPosition);
    }

    /// <summary>
    /// Moves only: the field of view stays as it was, while SwitchToEquipmentSelection sets it
    /// first.
    /// </summary>
    public void SwitchToEquipmentSelection123() => GoTo(equipmentSelectionPosition);
}
