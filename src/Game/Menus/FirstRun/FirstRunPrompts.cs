using static Ferrowind.Engine.Interface.Elements;
using static Ferrowind.Skin;

namespace Ferrowind;

/// Leads a newcomer from button to button: a first weapon, an upgrade, a mission, and into a match. Each prompt waits for its button.
public sealed partial class FirstRunPrompts(MainMenuManager hub, RectTransform screens)
{
    const string FirstMode = "TeamdeathMatch";

    SceneObject Template => field ??= Build();

    public void InstantiateTutorialUpgradeCloseScreen() =>
        Place("UiContinue", () => hub.gunSelectScript.gunUpgradePopup.Object.Active = false, InstantiateTutorialBack);

    public void InstantiateTutorialBack() => Place("UiBack", hub.BackButtonPressed, InstantiateTutorialBattel);

    public void InstantiateTutorialBattel() => Place("UiBattle", () =>
    {
        MissionsManager.Instance!.LoadCurrentMission();
        hub.OnBatteleButtonPressed();
        hub.missionPanelUi.missions.LoadMissionTasks(MissionsManager.Instance.CurrentMissionId);
    }, InstantiateTutorialMissionIntro);

    public void InstantiateTutorialMissionIntro() => Place("UiContinue", () => { }, InstantiateTutorialMission);

    public void InstantiateTutorialMission() => Place("UiPlay", () =>
    {
        GameModeManager.Instance?.SetGameMode(FirstMode);
        TutorialPass.Close();
        hub.isFromMission = true;
        hub.OfflineCampaignButtonClicked();
    }, () => { });

    void Place(string term, Action step, Action next)
    {
        if (!TutorialPass.IsOpen) return;
        var prompt = Template.Copy(parent: screens);
        prompt.GetBelow<LocalizedText>(hidden: true)!.Term = term;
        prompt.Active = true;
        prompt.Get<TutorialUIReference>()!.refrenceButton.Clicked += () =>
        {
            prompt.Destroy();
            step();
            next();
        };
    }

    SceneObject Build()
    {
        var cover = Cover(screens, nameof(FirstRunPrompts));
        cover.Surface(colour: Dusk);
        cover.Object.Active = false;
        cover.Object.Add<TutorialUIReference>(prompt => prompt.refrenceButton =
            PressButton(cover, "Prompt", new(320, 72), () => { }, kind: ButtonKind.Primary));
        return cover.Object;
    }
}
