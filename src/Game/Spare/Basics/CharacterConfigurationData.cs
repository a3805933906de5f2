namespace Ferrowind;

/// The soldier that was chosen in the selection panel.
public static class CharacterConfigurationData
{
    public static bool IsDataSaved => SaveUtility.IsSaved(Constants.CharacterConfigurationDataString);

    public static string? ClothColorName
    {
        get => SaveUtility.LoadData<string>(Constants.CharacterConfigurationDataString);
        set => SaveUtility.SaveData(value ?? "", Constants.CharacterConfigurationDataString);
    }
}
