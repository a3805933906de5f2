namespace Ferrowind;

public static partial class Constants
{
    public const string CurrencyDataString = "CurrencyData", PlayerGameProgressDataString = "PlayerGameProgressData",
        GameConfigurationDataString = "GameConfiguration";
    public const string WeaponDataString = "WeaponData", CharacterConfigurationDataString = "CharacterConfiguration",
        PlayerProfileDataString = "PlayerProfileData";
}
