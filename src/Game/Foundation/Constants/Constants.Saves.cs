namespace Ferrowind;

/// Keys under which records are kept.
public static partial class Constants
{
    public const string CurrencyDataString = "CurrencyData", WeaponDataString = "WeaponData", PlayerGameProgressDataString = "PlayerGameProgressData",
        GameConfigurationDataString = "GameConfiguration", CharacterConfigurationDataString = "CharacterConfiguration",
        PlayerProfileDataString = "PlayerProfileData";
}
