namespace Ferrowind;

/// Says below the play button what was chosen last.
public sealed class BattlePlan : Component
{
    protected override void OnEnable()
    {
        int map = SelectGameMode.ChosenMap;
        var maps = MainMenuManager.Instance.mapName;
        string place = map >= 0 && map < maps.Count ? maps[map] : PlayPanel.AnyMap;
        Object.Get<Text>()!.Value = $"{World.Texts.Translate("Ui" + place)}  ·  {World.Texts.Translate("Ui" + SelectGameMode.ChosenMode)}";
    }
}
