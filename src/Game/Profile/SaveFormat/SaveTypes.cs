namespace Ferrowind;

/// All records that the game saves.
static class SaveTypes
{
    public static void Register(SaveStore saves)
    {
        saves.Register(new GameDataSaveType());
        saves.Register(new GameSettingsSaveType());
        saves.Register(new PlayerItemDataSaveType());
        saves.Register(new PlayerItemDataContainerSaveType());
        saves.Register(new DictionaryAlternativeIntSaveType());
        saves.Register(new CustomDictionaryIntSaveType<IntValuedDictionary>());
        saves.Register(new CustomDictionaryIntSaveType<CompletedMissionsList>());
        saves.Register(new ObservableIntListSaveType());
        saves.Register(new TwoXClaimSaveType());
        saves.Register(new TwoXClaimDataSaveType());
        saves.Register(new MissionInPlaySaveType());
        saves.Register(new MissionTaskInPlaySaveType());
    }
}
