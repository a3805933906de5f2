namespace Ferrowind;

/// What becomes of a game whose own files are damaged: a plain sentence, rather than a loading screen or a match without end.
static class DamagedContent
{
    const string Advice = "Please install the game again.";

    /// Without these tables nobody can play.
    public static void RefuseEmptyTables()
    {
        object[] _ =
        [
            KeyHolder.Table, SoundHolder.Table, LayerHolder.Instance, MapHolder.Instance, PlayerCombinationsHolder.Instance, BodyItems.Table, BotNames.All,
            WeaponPlans.All, WeaponUpgradeDataHolder.Instance, LevelDataHolder.Instance, CountryDataHolder.Instance,
            DataTable.Read<BodyAnimations>("animations", table => table.LegsLayer, table => table.ChestLayer),
        ];
        if (DataTable.Empty is [var first, ..]) throw new InvalidDataException($"Its table \"{first}\" is missing or damaged. {Advice}");
    }

    /// From an arena one comes back to the menu; without a menu there is nothing to come back to.
    public static void LeaveBrokenScene(string scene)
    {
        if (MainMenuManager.Instance is { } hub && StartScreenUIManager.Instance.loadingPanel.Object.ActiveInHierarchy && scene != Constants.MainMenuSceneName)
        {
            hub.BackButtonPressed(useFader: false, clearAll: false);
            hub.errorPopup.OpenErrorPopup("BrokenArena");
        }
        else World.Current.Device.Quit($"The scene \"{scene}\" is damaged. {Advice}");
    }
}
