using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

/// The screen from which matches are started.
public sealed partial class MissionPanelUI : Component
{
    public SelectGameMode selectGamemodeScreen = null!;

    static MainMenuManager Hub => MainMenuManager.Instance;

    public static MissionPanelUI Build(RectTransform screen, MainMenuManager hub)
    {
        var place = Cover(screen, nameof(MissionPanelUI));
        place.Object.Active = false;
        return place.With<MissionPanelUI>((panel, _) => panel.selectGamemodeScreen = PlayPanel.Build(place, hub));
    }

    public void EnableInUi()
    {
        Object.Active = true;
        Hub.useFaderForBackButton = false;
        Hub.SetBackButtonPressEvent(ReturnToDashboard, clearAll: true);
        Hub.popupSequencers.OpenPopupInSequence();
        selectGamemodeScreen.Object.Active = true;
    }

    public void DisableInUi()
    {
        Object.Active = false;
        selectGamemodeScreen.Object.Active = false;
    }

    public void On2xClaimButtonPressedForMainMenu()
    {
        Hub.twoXBonusPanel.onBackButtonAction = null;
        Hub.twoXBonusPanel.Object.Active = true;
    }

    void ReturnToDashboard()
    {
        Hub.uiCameraController.Live()?.SwitchedToDashboard();
        Hub.EnableInUi();
        DisableInUi();
    }
}
